/*
 * Spends tokens, silver and sycee: draws heroes in the shop, chooses a way to get a missing item,
 * and buys it. The last two work on different pages and share the item's name, so goToShop has to
 * run before buyLacking knows what to look for.
 */
#include "core/data/GameConst.h"
#include "framework/ui/zqUIManage.h"
#include "shop/ShopMutiParam.h"
#include "shop/ShopPageParam.h"
#include "toolkit/GetWayPageParam.h"
#include "tools/novice/Habit.h"

namespace {
bool drawHero(Novice& he, const SceneObject& page) {
    for (const auto& [token, kind] : {std::pair{eGenAd, "RecruitGen"}, {eNorAd, "Recruit"}}) {
        if (!f_CanDraw(token)) continue;
        const auto lots = page.find(fmt::format("Obj{}Content", kind));
        // Each touch is tried only if the one before found nothing. With 12 tokens he looks for
        // the draw of ten first, then for a single one, and then for the button of that kind.
        if ((f_GetStock(token) >= 10 && he.touch(lots->find("BtnTen"))) || he.touch(lots->find("BtnOnce")) ||
            he.touch(page.find(fmt::format("Btn{}", kind))))
            return true;
    }
    return false;
}

std::string lacking;  // what he is looking for

// He rather pays silver for it than sycee. Only for one more try at the lots he pays nothing.
bool goToShop(Novice& he, const SceneObject& page) {
    if (zqUIManage::GetInstance().f_CheckUIIsOpen(ShopPageParam::page)) return false;
    lacking = page.find("GoodTitle/Icon")->text("name");
    // The whole list is searched for silver before sycee gets its turn, wherever the two stand in
    // it.
    for (const auto* sells : {"bằng Bạc", "bằng KNB"})
        for (int number = 0; const auto way = he.showCell(page, "ItemParent", number); ++number)
            if (way->find("Descri")->text().find(sells) != std::string::npos &&
                he.touchUnlessInVain(way->find("SprGoto")))
                return true;
    return false;
}
bool buyLacking(Novice& he, const SceneObject& page) {
    for (int number = 0; const auto card = he.showCell(page, "UIGridParent", number); ++number)
        if (const auto buy = card->find("BtnBuy");
            card->find("Icon")->text("name") == lacking && !f_IsGrey(*buy) && he.touchUnlessInVain(buy))
            return true;
    return false;
}

const Habit shop(ShopPageParam::page, {drawHero}), ways(GetWayPageParam::page, {goToShop}),
    currencies(ShopMutiParam::page, {buyLacking});
}  // namespace
