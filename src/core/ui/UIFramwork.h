#pragma once
#include <stdexcept>
#include <vector>

#include "core/ui/SubPanelBase.h"
#include "framework/ui/zqUIBase.h"

// The base of the game's pages. docs/architecture.md shows how one is written.
class UIFramwork : public zqUIBase, public UIView {
public:
    UIFramwork() : UIView(static_cast<Component&>(*this)) {}
    using UIView::f_GetObject;
    using UIView::f_RegClickEvent;

    void UI_OPEN(const Value& oData) override;
    void UI_CLOSE(const Value& oData) override;
    void UI_HOLD(const Value& oData) override;
    void UI_UNHOLD(const Value& oData) override;

    void f_Close();  // for a dialog, which left the page below it as it was
    void f_Back();   // for a page that took the place of another
    // Opens a page in place of this one, which comes back after it. Gives false for a page that isn't built.
    bool f_OpenOver(std::string_view page, const Value& oData = {});

protected:
    void f_Create() override;

    // What the page was opened with. Opened without that, it stays closed, with a line in the log.
    template <class T>
    const T& f_Param(const Value& oData) const {
        if (const T* param = oData.get<T>()) return *param;
        throw std::invalid_argument(m_strMonoName() + " wasn't given what it shows");
    }

    // A tab, and the panel that it opens. The page opens the first one itself.
    template <std::derived_from<SubPanelBase> Panel>
    void f_AddTab(std::string_view tab, std::string_view panel) {
        f_RegClickEvent(tab, &UIFramwork::f_OpenTab, static_cast<int>(tabs_.size()));
        tabs_.push_back({f_GetObject(tab), &f_GetObject(panel)->add<Panel>(*this)});
    }
    void f_OpenTab(int number);

    // The currencies, by their numbers, that the player sees above the page as long as it is in view.
    void f_ShowMoney(std::vector<int> types);

    bool _NeedCloseSound = true;

private:
    friend SubPanelBase;
    struct Tab {
        Ref<SceneObject> tab;
        Ref<SubPanelBase> panel;
    };
    void showMoney(bool shown) const;

    std::vector<int> money_;
    std::vector<Tab> tabs_;
    std::vector<Ref<SubPanelBase>> panels_;  // all of them close with the page
};
