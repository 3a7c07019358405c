#pragma once

// So many of one resource of any kind: money, goods, heroes, equipment ...
struct ResourceTriple {
    int iType;  // 0 = nothing here
    int iId;
    int iNum;
};
