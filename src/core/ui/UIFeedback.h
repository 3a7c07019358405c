#pragma once
#include <string>
#include <string_view>

#include "core/ui/PageCall.h"

// What the game puts before the player, from anywhere.

void f_OpenPage(const PageCall& page);
void f_ClosePage(std::string_view page);

// A few words that float by.
void Ui_Trip(std::string_view text);
// A notice that the player has to close.
void UI_ShowFailContent(std::string_view content);
// The indicator that keeps the player waiting for an answer. It shows after a second, or at once with
// isForce.
void f_OpenOrCloseWaitTip(bool isOpen, bool isForce = false);
// Tells the player when his device has no network at all.
void f_CheckNetwork();
// Why the server refused something, by its EM_OperateResult.
std::string f_GetError(int result);
// What has failed, in the page's own words if it has any, and why. Where nothing has failed yet, for the
// answer was lost or the player has to look first, he only reads that.
std::string f_GetFailure(int result, std::string_view failed);
// Why the server doesn't let the player in.
std::string f_GetLoginFailure(int result);
