/*
 * Describes the chat and friend buttons of the menu and hands them over through a constant built
 * at static initialization. The friend entry also carries a refresh that requests the lists behind
 * it.
 */
#include "core/ui/MenuEntry.h"
#include "social/ChatPool.h"
#include "social/FriendPool.h"
#include "social/PageNames.h"
#include "social/PlayerParams.h"

namespace {
using namespace EM_ReddotMsgType;

// The blacklist, too: nobody on it is heard in the chat.
void askForFriends() {
    using enum EM_FriendListType;
    // Each list is a request of its own, with nothing passed to act on its answer.
    for (const auto list : {Friend, Apply, Blacklist, Vigor})
        DataPool::m_FriendPool->f_ExecuteAfterInit(list, {});
}

MenuEntries entries() {
    return {
        {.widget = "BtnStore",
         .grid = MenuGrid::Side,
         .text = "Trò Chuyện",
         .page = ChatManageParam::page,
         .isDialog = true,
         .reddots = {ChatWordNewMsg, ChatLegionNewMsg, ChatTeamNewMsg, ChatPrivateNewMsg}},
        {.widget = "BtnFriend",
         .grid = MenuGrid::More,
         .text = "Bạn Hữu",
         .page = UIPageName::FriendPage,
         .reddots = {FriendVigor, FriendApply},
         .refresh = askForFriends},
    };
}

// Takes the function, not its result, so constructing this doesn't itself evaluate the page names
// in entries.
const MenuDoors doors(MenuDoors::Social, entries);
}  // namespace
