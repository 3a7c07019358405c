#pragma once
#include "core/data/ResourceCommonDT.h"
#include "core/data/UserData.h"
#include "core/ui/StatSteps.h"
#include "core/ui/UIFramwork.h"
#include "core/ui/UIMessageDef.h"
#include "heroes/TeamPool.h"
#include "items/GetWayContent.h"
#include "tables/PropertyBonus.h"

// What the pages of one piece of equipment and of one treasure have in common. Their templates are made of
// GearPage.qml.

// The piece itself, and who wears it.
void f_ShowGearHead(UIPart& page, EM_ResourceType type, int templateId, std::int64_t id, int part);

// What a piece gives, and what the next step adds to it.
StatStep f_GetStep(const PropertyBonus& now, int gain);

// The next piece of that kind that the hero wears, in either direction.
int f_GetNextPart(const TeamPoolDT& place, int part, int step);
// Leads to the other pieces for that part, if there are any.
void f_ChangeGear(UIFramwork& page, const TeamPoolDT& place, int part);
// Leaves the page of a piece that the hero has taken off.
void f_LeaveTakenOff(UIFramwork& page, int part);
void f_TellNotTakenOff(int result, int part);

// Their base: one piece, and behind each tab a way to make it better. `Param` says which piece, on which tab
// the page begins, and at which place of the lineup the player can change it.
template <auto& Pool, EM_ResourceType Type, class Param>
class GearPage : public PageWith<Param> {
public:
    const auto& f_GetPiece() const {  // as the server knows it
        const auto* known = Pool->f_GetForId(f_Param().piece.iId);
        return known ? *known : f_Param().piece;
    }

protected:
    using Tab = decltype(Param::tab);
    using PageWith<Param>::f_Param;

    virtual bool f_HasTab(Tab tab) const = 0;

    // The tabs stand in the order of `Tab`.
    template <class Panel>
    void f_AddTab(const char* tab, const char* panel) {
        PageWith<Param>::template f_AddTab<Panel>(tab, panel);
        this->f_RegClickEvent(tab, &GearPage::f_ChooseTab, static_cast<Tab>(tabs_.size()));
        tabs_.push_back(tab);
    }
    virtual void f_ChooseTab(Tab tab) {
        if (!f_HasTab(tab)) tab = Tab::Intro;
        f_Param().tab = tab;
        this->f_OpenTab(static_cast<int>(tab));
        if (tab == Tab::GetWay)
            this->f_GetObject("GetWay")->template get<GetWayContent>()->ShowContent(
                {Type, f_GetPiece().m_iTempleteId});
    }

    void f_CustomAwake() override {
        f_AddTab<GetWayContent>("Btn_GetWay", "GetWay");
        this->f_RegClickEvent({{"Btn_Left", &GearPage::turn, -1},
                               {"Btn_Right", &GearPage::turn, 1},
                               {"Chage", &GearPage::change},
                               {"Down", &GearPage::takeOff}});
        this->f_ShowMoney({eUserAttr_Sycee, eUserAttr_Money});
    }
    void f_RegEvent() override {
        this->f_AddListener(UIMessageDef::UI_UPDATE_MODELINFOR, &GearPage::f_ShowAll);
        f_ChooseTab(f_Param().tab);
    }
    void f_Show() override {
        const auto& piece = f_GetPiece();
        f_ShowGearHead(*this, Type, piece.m_iTempleteId, piece.iId, piece.m_iSite());
        for (std::size_t tab = 0; tab < tabs_.size(); ++tab)
            this->f_SetActive(tabs_[tab], f_HasTab(static_cast<Tab>(tab)));
        const auto* place = f_Param().place;
        for (const auto* widget : {"Btn_Left", "Btn_Right", "Chage"})
            this->f_SetActive(widget, place != nullptr);
        this->f_SetActive("Down", place && DataPool::m_TeamPool->f_GetTeamPoolDTForEquip(piece.iId) == place);
    }

private:
    void turn(int step) {
        const auto& [_, tab, place] = f_Param();
        const int part = f_GetNextPart(*place, f_GetPiece().m_iSite(), step);
        const auto* next = Pool->f_GetForId(place->m_aEqupId.at(part - 1U));
        if (!next || next->iId == f_GetPiece().iId) return;
        const Param shown{*next, tab, place};
        f_ChooseTab(Tab::Intro);  // ends what has begun for the other piece
        f_Param() = shown;
        this->f_Begin();
        this->f_ShowAll();  // also the introduction, which is still open
    }
    void change() { f_ChangeGear(*this, *f_Param().place, f_GetPiece().m_iSite()); }
    void takeOff() {
        DataPool::m_TeamPool->f_ChangeTeamEquip(f_Param().place->iId, 0,
                                                static_cast<EM_EquipPart>(f_GetPiece().m_iSite()),
                                                this->f_Answer(&GearPage::tookOff, &GearPage::refused));
    }
    void tookOff() { f_LeaveTakenOff(*this, f_GetPiece().m_iSite()); }
    void refused(int result) { f_TellNotTakenOff(result, f_GetPiece().m_iSite()); }

    std::vector<const char*> tabs_;
};
