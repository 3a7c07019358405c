#pragma once
#include "core/net/ChatSocket.h"
#include "core/ui/PageCall.h"

// What the pages about another player are opened with. The client needn't know him yet.

// Who he is, and what the player can do about him.
struct LookPlayerInfoParam {
    static constexpr std::string_view page = "LookPlayerInfoPage";
    std::int64_t userId;
};

// Whom he sends into battle.
struct ViewPlayerLineUpParam {
    static constexpr std::string_view page = "ViewPlayerLineUpPage";
    std::int64_t userId;
};

// The chat, on one of its channels, and there perhaps with one player.
struct ChatManageParam {
    static constexpr std::string_view page = "ChatManage";
    EM_ChatChan ChatType = eChan_World;
    std::int64_t UserTarget = 0;

    auto operator<=>(const ChatManageParam&) const = default;
    static ChatManageParam f_From(const Value& given) {
        return {static_cast<EM_ChatChan>(given.valueOr(int{eChan_World}))};
    }
};
