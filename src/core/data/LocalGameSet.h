#pragma once

// Remembers the account of the last login between runs.
class LocalGameSet {
public:
    static void f_SaveAccountInfor();
    static void f_ReadAccountInfor();
};
