/*
 * Supplies the chat and friend menu entries, which are registered only once registerSocialPages is
 * called.
 */
#include "social/registerSocialPages.h"

#include "core/ui/MenuEntry.h"

namespace {
using enum EM_ReddotMsgType;

MenuEntries entries() {
    return {
        {.widget = "BtnStore",
         .grid = MenuGrid::Side,
         .text = "Trò Chuyện",
         .page = UIPageName::ChatManage,
         .isDialog = true,
         .reddots = {ChatWordNewMsg, ChatLegionNewMsg, ChatTeamNewMsg, ChatPrivateNewMsg}},
        {.widget = "BtnFriend",
         .grid = MenuGrid::More,
         .text = "Bạn Hữu",
         .page = UIPageName::FriendPage,
         .reddots = {FriendVigor, FriendApply}},
    };
}
}  // namespace

// Passes a pointer to entries, so the list is built whenever that function is called, not in this
// line.
void registerSocialPages() { f_RegMenuEntries(&entries); }
