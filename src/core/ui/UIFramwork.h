#pragma once
#include <optional>
#include <stdexcept>
#include <vector>

#include "core/ui/SubPanelBase.h"
#include "core/ui/UIFeedback.h"
#include "framework/ui/zqUIManage.h"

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

    void f_Close();  // what it had covered comes back
    // Whether it may go by itself now: the player sees it, and neither reads what lasts nor waits for an
    // answer.
    bool f_MayEnd() const;
    UIFramwork& f_GetPage() override { return *this; }
    bool f_IsInView() const override { return f_IsOpen(); }

    // Shows the pages in view anew for which a pool has news. One that the player's finger is on waits until
    // he lets go.
    static void f_FollowPools();

protected:
    void f_Create() override;

    // The currencies, by their numbers, that the player sees above the page as long as it is the topmost one
    // that has any. Without one, he sees none at all.
    void f_ShowMoney(std::vector<int> types);

    bool _NeedCloseSound = true;

private:
    friend UIView;
    virtual void f_Take(const Value& /*given*/) {}
    void showMoneyBar() const;
    void follow(const Ref<Target>& next);
    void f_TellNews() { news_.set(), isLate_ = true; }

    std::optional<std::vector<int>> money_;
    PoolSet reads_, news_;
    inline static bool isLate_ = false;  // some page has yet to show its news
    Ref<Target> opener_;                 // the opening of the view that has opened it
    int openedBy_ = 0;                   // the number of that work
    std::optional<PoolPlace::Reader> making_{std::in_place, reads_};  // until it is made
};

// The base of a page that has to know what it shows. Opened without that, it stays closed, with a line in the
// log.
//
// Where others know the page by its name only, the parameter has a function that reads what they give:
//     static ShopPageParam f_From(const Value& given) { return {given.valueOr(1)}; }
//
// Opened again while another page covers it, it shows on its return what it did before.
template <PageParam Param, std::derived_from<UIFramwork> Base = UIFramwork>
class PageWith : public Base {
protected:
    const Param& f_Param() const { return *param_; }
    Param& f_Param() { return *param_; }  // for a page on which the player goes from one thing to the next

    void UI_HOLD(const Value& oData) override {
        held_.push_back(*param_);
        Base::UI_HOLD(oData);
    }
    void UI_UNHOLD(const Value& oData) override {
        if (!held_.empty()) param_ = std::move(held_.back()), held_.pop_back();
        Base::UI_UNHOLD(oData);
    }

private:
    void f_Take(const Value& given) override {
        if (const auto* param = given.get<Param>())
            param_ = *param;
        else if constexpr (requires { Param::f_From(given); })
            param_ = Param::f_From(given);
        else
            throw std::invalid_argument(this->m_strMonoName() + " wasn't given what it shows");
    }

    std::optional<Param> param_;
    std::vector<Param> held_;
};

// The scene that a page lies in, or above them all, as dialogs do that any scene may open.
namespace UIPlace {
inline constexpr const char *Login = "LoginMain", *Game = "GameMain", *Battle = "BattleMain",
                            *AboveAll = "CommonUI", *Itself = nullptr;  // stands there without a template
}

// Ends the file of a page: it can be opened by that name. Its template has the same one, wherever in assets/
// it lies.
template <std::derived_from<UIFramwork> Page>
struct PageOf {
    explicit PageOf(std::string_view name, const char* place = UIPlace::Game, std::string_view file = {}) {
        zqUIManage::f_RegPage<Page>(std::string(name));
        if (place) zqUIManage::f_RegProfab(std::string(name), std::string(file.empty() ? name : file), place);
    }
};

// Opens one for whoever begins there what it shows. It doesn't begin that by itself, for it opens again when
// the player comes back to it.
template <std::derived_from<UIFramwork> Page>
Page* f_OpenAs(const PageCall& call) {
    f_OpenPage(call);
    const auto& pages = zqUIManage::GetInstance();
    return pages.f_CheckUIIsOpen(call.name) ? dynamic_cast<Page*>(pages.f_GetUIHandler(call.name)) : nullptr;
}
