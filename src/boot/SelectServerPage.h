/*
 * Declares the page that sorts servers into groups, shows one group at a time and takes the
 * player's choice.
 */
#pragma once
#include <string>
#include <vector>

#include "core/ui/UIFramwork.h"

struct ServerInforDT;

// All game servers in groups of ten, after those where the player was last.
class SelectServerPage : public UIFramwork {
public:
    void UI_OPEN(const Value& oData) override;

private:
    struct ServerGroupDT {
        std::string mGroupName;
        // Plain pointers own nothing: the rows must outlive this list.
        std::vector<const ServerInforDT*> mListServer;
    };

    void f_CustomAwake() override { f_RegClickEvent("Close", &SelectServerPage::f_Close); }
    void selectGroup(int index);
    void showGroup(UIPart& tab, const ServerGroupDT& group, int index);
    void showServer(UIPart& cell, const ServerInforDT& server);
    void selectServer(const ServerInforDT* server);

    std::vector<ServerGroupDT> listSelectServerData;
    // Index of the group on show in listSelectServerData.
    int selectServerIndex = 0;
};
