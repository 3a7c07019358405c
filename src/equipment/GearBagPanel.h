#pragma once
#include "core/data/ReddotMessagePool.h"
#include "core/ui/SubPanelBase.h"
#include "equipment/GearEntry.h"
#include "heroes/TeamRedPoint.h"
#include "toolkit/BagCapacity.h"

// All that the player owns of a kind of things that heroes wear. A touch leads to the page of a piece.
template <auto& Pool, class Manage, const Reddot& NewGoods>
class GearBagPanel : public SubPanelBase {
public:
    using SubPanelBase::SubPanelBase;

private:
    using Record = std::remove_cvref_t<decltype(*Pool->f_GetAll().front())>;

    void f_RegEvent() override {
        f_GetObject("CardItemParent")->scrollTo(0);
        DataPool::m_ReddotMessagePool->f_MsgSet(NewGoods, 0);
    }
    void f_Show() override {
        Pool->f_SortList();
        f_Fill("CardItemParent", Pool->f_GetAll(), &GearBagPanel::showPiece);
        f_SetActive("NoHave", Pool->f_Count() == 0);
        constexpr int kCapacity = 228;
        f_SetBagCapacity(*this, "BagCapacity", eVip_GeneralBag, Pool->f_Count(), kCapacity);
    }
    void showPiece(UIPart& cell, const Record& piece) {
        f_ShowGear(cell, piece);
        cell.f_SetReddot("", f_CheckWornRedPoint(piece));
        cell.f_RegClickEvent(&GearBagPanel::f_OpenOver, Manage{piece});
    }
};
