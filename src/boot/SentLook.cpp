/*
 * Picks a page's background and decides whether its logo shows, guided by one row of game
 * parameters.
 */
#include "boot/SentLook.h"

#include "core/res/ResourceManager.h"
#include "core/ui/UIPart.h"
#include "framework/util/zqMath.h"
#include "tables/GeneralTables.h"

namespace {
// None until the tables are there.
RowRef<GameParamDT> wishes() { return tables::m_GameParamSC.f_GetSC(eParam_Menu); }
}  // namespace

PictureNames f_OwnPictures(PictureNames names) {
    // Without that row, or with another value in iParam1, the shared picture is the sole
    // candidate.
    if (wishes() && wishes()->iParam1 == 1) return names;
    return {"ShowLogoBG"};
}

void f_ShowSentLook(UIPart& page, std::string_view background, PictureNames names, std::string_view logo) {
    // Names without a picture go before the draw; if none is left, the background stays as it is.
    std::erase_if(names, [](std::string_view name) {
        return !ResourceManager::GetInstance().f_HasPicture(std::string(name));
    });
    const int count = static_cast<int>(names.size());
    if (count > 0) page.f_SetSprite(background, names[zqMath::f_GetRand(0, count)]);
    // The logo is hidden only if the row is there and its iParam2 is 0.
    if (!logo.empty()) page.f_SetActive(logo, !wishes() || wishes()->iParam2 != 0);
}
