/*
 * Sorts the open servers into tabs and shows the servers of one tab in a grid. f_RegEvent builds
 * the groups and picks the first tab to show, and selectGroup redraws both lists. A click on a
 * server reaches selectServer, which passes it to ServerList::f_Select, closes the page and
 * broadcasts the change.
 */
#include <string>
#include <vector>

#include "boot/PageNames.h"
#include "boot/ServerList.h"
#include "core/Messages.h"
#include "core/net/GameSocket.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIFramwork.h"
#include "core/ui/UIMessageDef.h"
#include "core/util/GameTools.h"

namespace {
constexpr int kNear = 2213, kGroup = 2214;
constexpr std::size_t kGroupSize = 10;

struct ServerGroupDT {
    std::string mGroupName;
    std::vector<RowRef<ServerInforDT>> mListServer;
};

// All game servers in groups of ten, after those where the player was last.
class SelectServerPage : public UIFramwork {
    void f_RegEvent() override {
        listSelectServerData.clear();
        ServerGroupDT near{tr(kNear), {}};
        // Either one is null when its stored id matches no suitable server.
        for (const auto server : {ServerList::mNearSelectServer1(), ServerList::mNearSelectServer2()})
            if (server) near.mListServer.push_back(server);
        if (!near.mListServer.empty()) listSelectServerData.push_back(near);
        int number = 0;
        for (const auto server : ServerList::f_GetAll()) {
            // Number 0 starts the group labelled 1 to 10, number 10 the one labelled 11 to 20. The
            // label gives the full range even if the last group holds fewer.
            if (number % kGroupSize == 0)
                listSelectServerData.push_back({tr(kGroup, number + 1, number + kGroupSize), {}});
            listSelectServerData.back().mListServer.push_back(server);
            ++number;
        }
        f_SetActive("NullTip", listSelectServerData.empty());
        // The recent servers, at index 0, come up first. Without them it is the last group, and
        // with no groups at all the index is -1.
        selectGroup(near.mListServer.empty() ? static_cast<int>(listSelectServerData.size()) - 1 : 0);
        f_GetObject("ItemRoot")->scrollTo(selectServerIndex);
    }
    void selectGroup(int index) {
        f_CheckNetwork();
        // Must be set before the tabs are filled, because showGroup compares each index with it to
        // mark the chosen tab.
        selectServerIndex = index;
        f_Fill("ItemRoot", listSelectServerData, &SelectServerPage::showGroup);
        // At -1 there is no group to read from.
        if (index >= 0)
            f_Fill("ItemGrid", listSelectServerData[index].mListServer, &SelectServerPage::showServer);
    }
    void showGroup(UIPart& tab, const ServerGroupDT& group, int index) {
        tab.f_SetText("", group.mGroupName);
        tab.f_Set("", "checked", index == selectServerIndex);
        tab.f_RegClickEvent("", &SelectServerPage::selectGroup, index);
    }
    void showServer(UIPart& cell, const ServerInforDT& server) {
        ServerList::f_ShowServer(&server, cell, "LabelServerState", "SprState");
        cell.f_RegClickEvent("", &SelectServerPage::selectServer, &server);
    }
    void selectServer(RowRef<ServerInforDT> server) {
        f_CheckNetwork();
        // Such a server is listed but can't be entered yet; the page stays open for another
        // choice.
        if (ServerList::f_GetServerState(*server) == EM_ServerState::Preheat)
            return Ui_Trip("Máy chủ sẽ sớm mở，hãy đợi");
        GameSocket::GetInstance().f_Logout();  // a login that is still being tried is for another one
        // Comes before the broadcast, so that listeners already find the new server.
        ServerList::f_Select(*server);
        f_Close();
        uiMessages().f_Broadcast(UIMessageDef::UI_LOGINSERVERNAME);
    }

    std::vector<ServerGroupDT> listSelectServerData;
    int selectServerIndex = 0;
};

const PageOf<SelectServerPage> page(UIPageName::SelectServerPage, UIPlace::Login);
}  // namespace
