#pragma once

class SCPool;

// Lets this thread read other tables meanwhile: a server in the game's process has its own.
class UseTables {
public:
    explicit UseTables(SCPool& others);
    UseTables(const UseTables&) = delete;
    ~UseTables();

private:
    SCPool* before_;
};
