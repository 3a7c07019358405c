/*
 * Puts a proposed role name into the input field, and checks a typed one against five rules, each
 * with its own message.
 */
#include "boot/RoleNamePage.h"

#include "core/data/UserData.h"
#include "core/ui/UIFeedback.h"
#include "core/util/GameTools.h"
#include "core/util/WordFilter.h"

// What the player has typed meanwhile stays.
void RoleNamePage::f_RequestNewName(int iSex) {
    const auto input = f_GetObject("InputRoleName");
    DataPool::m_UserData->f_RequestNewName(iSex,
                                           {this, [input, before = input->text()](const std::string& name) {
                                                // The text from the time of the request is compared
                                                // with the present one, and a difference drops the
                                                // proposal.
                                                if (input->text() == before) input->setText(name);
                                            }});
}

std::string RoleNamePage::f_GetRoleName(int iFirstReason) {
    // Accented letters take two or more bytes in UTF-8, so fewer than 20 of them fit.
    constexpr std::size_t kShortest = 4, kLongest = 20;  // bytes
    const auto name = f_GetObject("InputRoleName")->text();
    const auto refuse = [&](int reason) {
        Ui_Trip(tr(iFirstReason + reason));
        return std::string();
    };
    // The first broken rule decides. With a base of 2036, a name that is merely too short gives
    // 2040.
    if (name.empty()) return refuse(0);
    if (!DataPool::m_BlockWordPool->f_CheckValidity(name)) return refuse(1);
    if (GameTools::f_CheckLength(name, true) < 0) return refuse(2);
    if (name.size() > kLongest) return refuse(3);
    if (name.size() < kShortest) return refuse(4);
    return name;
}
