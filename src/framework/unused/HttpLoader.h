#pragma once
#include <string>

#include "engine/Routine.h"
#include "framework/core/zqCallback.h"

// Fetches a file from the web as a task.
class HttpLoader {
public:
    // Calls back with the file as std::string, or with nothing when it didn't come.
    static void f_HttpLoad(const std::string& strUrl, zqCallback CallBack_LoadSuc);
    static Routine HttpLoading(std::string strUrl, zqCallback CallBack_LoadSuc);
};
