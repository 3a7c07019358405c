/*
 * Answers questions for the habits without touching a widget. One part reads a widget's toggles,
 * text and parents, the other reads the player's pools and the tables afresh, so an answer holds
 * only for the moment of the call. Whoever has touched something in between has to ask again.
 */
#include "tools/novice/Sense.h"

#include <algorithm>
#include <regex>

#include "activities/TaskDailyPool.h"
#include "core/data/GameConst.h"
#include "core/data/Quality.h"
#include "core/data/UserData.h"
#include "framework/ui/zqUIBase.h"
#include "heroes/CardPool.h"
#include "heroes/TeamPool.h"
#include "items/BaseGoodsPool.h"
#include "tables/HeroTables.h"
#include "tables/TaskTables.h"

std::string f_GetPlace(const SceneObject& widget) {
    std::string place = widget.name();
    for (auto above = widget.parent(); above; above = above->parent()) {
        place = above->name() + '/' + place;
        // The page's own name is already in front when the loop stops. With no page above, the
        // path goes on up to the topmost parent.
        if (above->get<zqUIBase>()) break;
    }
    return place;
}

bool f_HasDot(const SceneObject& widget) {
    const auto dot = widget.find("Dot");
    return (widget.has("dot") && widget.isOn("dot")) || (dot && dot->shown());
}

bool f_IsGrey(const SceneObject& widget) {
    return (widget.has("grey") && widget.isOn("grey")) || (widget.has("enabled") && !widget.isOn("enabled"));
}

bool f_IsForOthers(const SceneObject& widget) {
    static const std::regex names(".*(Buy|Pay|Recharge).*|Chage");
    static const std::regex words("Mua.*|Nạp.*|.*KNB.*|Thoát.*|Đổi (Tên|Tướng).*|Hạ.*|Tặng Quà");
    // The two exceptions come first, so they outweigh the words on the button as well. The
    // patterns have to match the whole name or text, not a part of it.
    return widget.name() != "BtnConfirmBuy" && !(widget.name() == "BtnBuy" && f_HasDot(widget)) &&
           (std::regex_match(widget.name(), names) ||
            (widget.has("text") && std::regex_match(widget.text(), words)));
}

bool f_LeadsAway(const SceneObject& widget) {
    static const std::regex words("Đến.*|Nơi.*|(Tiệm|Chợ) .*|Đánh Giá Ngay|Thống Kê");
    return widget.has("text") && std::regex_match(widget.text(), words);
}

int f_GetOwn(int attribute) { return DataPool::m_UserData->f_GetProperty(attribute); }
int f_GetStock(int goods) { return DataPool::m_BaseGoodsPool->f_GetHaveNumByTemplate(goods); }

RowRef<TaskDailyDT> f_GetOpenTask() {
    const auto& tasks = *DataPool::m_TaskDailyPool;
    const auto task = tables::m_TaskDailySC.f_GetSC(tasks.mMainTaskId);
    // Null as well when the table has no row for the id. Of 5 to reach, a value of 4 leaves the
    // task open and 5 closes it.
    return task && tasks.mMainTaskValue < task->iConditionParam ? task : nullptr;
}

bool f_CanDraw(int token) {
    constexpr int kPrice = 280;
    const auto isPlain = [](const auto* hero) {
        return !hero->f_IsRole() && hero->m_CardDT()->iImportant < EM_Important::Oragen;
    };
    // Without a token, 500 sycee are enough while a hero other than the role is below orange.
    // After that it takes 840.
    const int enough =
        std::ranges::any_of(DataPool::m_TeamPool->f_GetHeroes(), isPlain) ? kPrice : 3 * kPrice;
    return f_GetStock(token) > 0 || (token == eGenAd && f_GetOwn(eUserAttr_Sycee) >= enough);
}

bool f_LacksStones(const CardPoolDT& hero) {
    constexpr int kSycee = 50, kSilver = 40'000;
    const auto next = hero.f_GetNextEvolve();
    // A step that also takes cards is left out, since stones alone wouldn't complete it.
    return next && hero.m_iLv >= next->iNeedLv && !next->iNeedCardNum &&
           f_GetStock(eCardRefineStone) < next->iEvolvePill &&
           (f_GetOwn(eUserAttr_Sycee) >= kSycee || f_GetOwn(eUserAttr_Money) >= kSilver);
}

bool f_HasSilverToSpare() {
    const int level = f_GetOwn(eUserAttr_Level);
    // At level 30 this means more than 90,000.
    return f_GetOwn(eUserAttr_Money) > 100 * level * level;
}

bool f_CanAwaken(const CardPoolDT& hero) {
    const auto next = tables::m_AwakenCardSC.f_GetSC(hero.m_iLvAwaken + 1);
    // There is no next row after the last level. The reserve and the price are separate
    // conditions: at level 10, 10,001 silver passes the first but not a price of 20,000.
    return next && f_HasSilverToSpare() && f_GetOwn(eUserAttr_Money) >= next->iNeedMoeny &&
           f_GetOwn(eUserAttr_Level) >= next->iCardNeedLv &&
           (hero.f_IsRole() ||
            std::ssize(DataPool::m_CardPool->f_GetCopies(hero.m_iTempleteId, hero.iId)) >= next->iNeedCard);
}
