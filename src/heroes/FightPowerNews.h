#pragma once
#include "core/Messages.h"
#include "core/data/MessageDef.h"

// Something that makes all heroes stronger or weaker has changed. When the server tells of it for the first
// time, the player has had it before, and reads nothing about it.
inline void f_TellPower(bool wasKnown) {
    auto& messages = gameMessages();
    wasKnown ? messages.f_Broadcast(MessageDef::PlayerFightPowerChange)
             : messages.f_ForceBroadcast(MessageDef::PlayerFightPowerChange, false);
}
