#pragma once
#include <optional>

#include "core/ui/StatSteps.h"
#include "core/ui/SubPanelBase.h"
#include "core/ui/UIFramwork.h"
#include "heroes/CardBox.h"
#include "heroes/CardPool.h"
#include "tables/RowRef.h"
#include "toolkit/Costs.h"
#include "toolkit/Growth.h"

struct AwakenCardDT;
struct CardFateDataDT;
struct CardTalentDT;
struct MagicDT;

// A hero on his stage, and beside him all that makes him stronger, each behind its tab.
class CardProperty : public PageWith<CardBox> {
public:
    // As the server has told him last.
    const CardPoolDT& f_GetHero() const;
    void f_Refresh() { f_ShowAll(); }
    // The great moments: what he has reached, and what that has made of him.
    void f_ShowSucceed(Growth growth, const std::string& title, const std::string& gained,
                       std::vector<StatStep> steps);

private:
    void f_CustomAwake() override;
    void f_RegEvent() override;
    void f_Show() override;
    void showTabs(const CardPoolDT& hero);
    bool isTrying();
    void showPower();
    void shine(std::string_view widget, const CardDT& card);

    // In the middle of raising the sky destiny he is asked first.
    template <class F, class... Args>
    void unlessBusy(F method, Args... args);
    void chooseTab(CardBoxTab tab) {
        if (tab != f_Param().m_bType) unlessBusy(&CardProperty::openTab, tab);
    }
    void openTab(CardBoxTab tab);
    void turn(int step) { unlessBusy(&CardProperty::showNeighbour, step); }
    void showNeighbour(int step);
    void change();
    void leave() { unlessBusy(&CardProperty::f_Close); }
    void endSucceed() { f_SetActive("Succeed", false); }

    std::int64_t shownHero_ = 0;  // whose light and power are there
    int shownPower_ = 0;
};

// How strong a hero is, and what a step makes of him.
std::vector<StatStep> f_GetCardGrowth(const CardPoolDT& now, const CardPoolDT* next);

// Behind a tab of that page.
class CardPanel : public SubPanelBase {
public:
    using SubPanelBase::SubPanelBase;

protected:
    CardProperty& f_Card() { return static_cast<CardProperty&>(mParentUI); }
    const CardPoolDT& f_GetHero() { return f_Card().f_GetHero(); }
};

class CardIntroducePanel : public CardPanel {
public:
    using CardPanel::CardPanel;

private:
    void f_RegEvent() override { f_GetObject("Story")->scrollTo(0); }
    void f_Show() override;
};

// Who or what completes each fate of a hero, and where to get that.
class CardFatePanel : public CardPanel {
public:
    using CardPanel::CardPanel;

private:
    struct Partner {
        ResourceCommonDT resource;
        RowRef<CardFateDataDT> fate;
    };
    void f_Show() override;
    void showPartner(UIPart& cell, const Partner& partner);
    void findPartner(EM_ResourceType type, int id);
};

// Where the player pays for a step, and gets a stronger hero.
class CardTrainPanel : public CardPanel {
public:
    using CardPanel::CardPanel;

protected:
    void f_Init() override;
    void f_RegEvent() override;
    void f_Show() final;
    virtual void f_ShowHero(const CardPoolDT& hero) = 0;

    // For the request, with the text before the reason of a refusal. f_Raised hears of it as soon as both the
    // answer and the new hero are there, in whatever order they come.
    SocketCallbackDT f_Raise(int failureText = 0);
    virtual void f_Raised(const CardPoolDT& before, const CardPoolDT& hero) = 0;
    void f_TellGrowth(const CardPoolDT& before);

private:
    void answered();

    std::optional<CardPoolDT> before_;  // what he was when it was sent
    bool isAnswered_ = false;
};

class CardLevelPanel : public CardTrainPanel {
public:
    using CardTrainPanel::CardTrainPanel;

private:
    void f_Init() override;
    void f_ShowHero(const CardPoolDT& hero) override;
    void f_Raised(const CardPoolDT& before, const CardPoolDT& hero) override;
    void raise(int levels);
};

class CardEvolvePanel : public CardTrainPanel {
public:
    using CardTrainPanel::CardTrainPanel;

private:
    void f_Init() override;
    void f_ShowHero(const CardPoolDT& hero) override;
    void f_Raised(const CardPoolDT& before, const CardPoolDT& hero) override;
    void evolve();
};

class CardAwakenPanel : public CardTrainPanel {
public:
    using CardTrainPanel::CardTrainPanel;
    // Whether the player has all that the next step takes, for a red dot. So do the two below.
    static bool f_IsReady(const CardPoolDT& hero);

private:
    struct Slot {
        int index, item;
        bool isWorn, isOwned;
        bool f_CanWear() const { return isOwned && !isWorn; }
    };
    void f_Init() override;
    void f_RegEvent() override;
    void f_ShowHero(const CardPoolDT& hero) override;
    void f_Raised(const CardPoolDT& before, const CardPoolDT& hero) override;
    static std::vector<Slot> slotsOf(const CardPoolDT& hero);
    void showSlot(UIPart& cell, const Slot& slot);
    void touchSlot(const Slot& slot);
    bool wearNext();
    void act();

    bool wearsAll_ = false;  // one slot after the other
};

class CardArtifactPanel : public CardTrainPanel {
public:
    using CardTrainPanel::CardTrainPanel;
    static bool f_IsReady(const CardPoolDT& hero);

private:
    void f_Init() override;
    void f_ShowHero(const CardPoolDT& hero) override;
    void f_Raised(const CardPoolDT& before, const CardPoolDT& hero) override;
    void upgrade();
};

// The sky destiny rises by chance. What the tries have brought is seen one by one.
class CardSkyPanel : public CardPanel {
public:
    using CardPanel::CardPanel;
    static bool f_IsReady(const CardPoolDT& hero);
    bool f_IsTrying() const { return isSending_; }

private:
    void f_Init() override;
    void f_RegEvent() override;
    void f_Show() override;
    void toggleAuto();
    void setAuto(bool on);
    void send();
    void hear(const CardPool::SkyResult& result);
    void answered();
    void refused(int result);
    void showNextTry();

    bool isAuto_ = false;
    bool isSending_ = false;            // until all is shown
    CardPoolDT sent_{};                 // what he was when it was sent
    std::optional<CardPoolDT> before_;  // the same with the tries shown since the result came
    std::vector<int> tries_;            // that are still to be shown
    bool isUp_ = false;
    int timer_ = 0;
};
