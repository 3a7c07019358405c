#include "boot/SelectServerPage.h"

#include "boot/ServerList.h"
#include "core/Messages.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIMessageDef.h"
#include "core/util/GameTools.h"

namespace {
constexpr int kGroupSize = 10;
}

void SelectServerPage::UI_OPEN(const Value& oData) {
    UIFramwork::UI_OPEN(oData);
    listSelectServerData.clear();
    ServerGroupDT near{tr(2213), {}};
    for (const auto* server : {ServerList::mNearSelectServer1(), ServerList::mNearSelectServer2()})
        if (server) near.mListServer.push_back(server);
    if (!near.mListServer.empty()) listSelectServerData.push_back(near);
    int number = 0;
    for (const auto* server : ServerList::f_GetAll()) {
        if (number % kGroupSize == 0)
            listSelectServerData.push_back({tr(2214, number + 1, number + kGroupSize), {}});
        listSelectServerData.back().mListServer.push_back(server);
        ++number;
    }
    selectGroup(near.mListServer.empty() ? static_cast<int>(listSelectServerData.size()) - 1 : 0);
    f_GetObject("ItemRoot")->scrollTo(selectServerIndex);
}

void SelectServerPage::selectGroup(int index) {
    f_CheckNetwork();
    selectServerIndex = index;
    f_Fill("ItemRoot", listSelectServerData, &SelectServerPage::showGroup);
    if (index >= 0)
        f_Fill("ItemGrid", listSelectServerData[index].mListServer, &SelectServerPage::showServer);
}

void SelectServerPage::showGroup(UIPart& tab, const ServerGroupDT& group, int index) {
    tab.f_SetText("", group.mGroupName);
    tab.f_Set("", "checked", index == selectServerIndex);
    tab.f_RegClickEvent("", &SelectServerPage::selectGroup, index);
}

void SelectServerPage::showServer(UIPart& cell, const ServerInforDT& server) {
    ServerList::f_ShowServer(&server, cell, "LabelServerState", "SprState");
    cell.f_RegClickEvent("", &SelectServerPage::selectServer, &server);
}

void SelectServerPage::selectServer(const ServerInforDT* server) {
    f_CheckNetwork();
    if (ServerList::f_GetServerState(*server) == EM_ServerState::Preheat)
        return Ui_Trip("Máy chủ sẽ sớm mở，hãy đợi");
    ServerList::f_Select(*server);
    f_Close();
    uiMessages().f_Broadcast(UIMessageDef::UI_LOGINSERVERNAME);
}

static const PageOf<SelectServerPage> page(UIPageName::SelectServerPage);
