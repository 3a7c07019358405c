#pragma once

// What the server told us, by feature: each pool has its place here, and its own header names it. They live
// until the next login.
namespace DataPool {
// Makes all of them anew, so that they hear the sockets of that time.
void f_InitPool();
}  // namespace DataPool
