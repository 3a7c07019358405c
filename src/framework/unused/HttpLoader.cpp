/*
 * Runs a download as a routine of the task manager and calls back once it has ended, with an empty
 * value after an error or for too short a body.
 */
#include "framework/unused/HttpLoader.h"

#include "engine/Http.h"
#include "framework/unused/zqTaskManager.h"
#include "framework/util/MessageBox.h"

void HttpLoader::f_HttpLoad(const std::string& strUrl, zqCallback CallBack_LoadSuc) {
    zqTaskManager::GetInstance().f_Add(HttpLoading(strUrl, std::move(CallBack_LoadSuc)));
}

// Takes both by value, since the routine goes on after its caller has returned.
Routine HttpLoader::HttpLoading(std::string strUrl, zqCallback CallBack_LoadSuc) {
    constexpr std::size_t shortest = 4;  // no file of the game is smaller, only a server's excuse
    const HttpGet get(strUrl);
    co_yield get;
    if (!get.error().empty()) {
        MessageBox::DEBUG("网络错误{}", get.error());
        CallBack_LoadSuc({});
    } else if (get.body().size() < shortest) {
        MessageBox::DEBUG("网络错误2 ERO Data Format Ero");
        CallBack_LoadSuc({});
    } else {
        CallBack_LoadSuc(get.body());
    }
}
