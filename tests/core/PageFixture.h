/*
 * Puts pages on top of the logged-in player of PoolFixture. The constructor makes the common UI
 * and the GameMain scene, and a test then opens pages, touches widgets by their path and reads the
 * tips. The page manager and the hold pool outlive a test, so the destructor empties both, before
 * the base class clears the tables.
 */
#pragma once
#include "core/PoolFixture.h"
#include "core/net/AfterGame.h"
#include "core/ui/Scenes.h"
#include "core/ui/UIFeedback.h"
#include "framework/ui/zqUIHoldPool.h"
#include "framework/ui/zqUIManage.h"

// The same player in front of the pages of a feature, which its test registers.
struct PageFixture : PoolFixture {
    zqUIManage& pages = zqUIManage::GetInstance();

    explicit PageFixture(std::string_view tableFile = {}) : PoolFixture(tableFile) {
        f_CreateCommonUI();
        SceneObject::create("scenes/GameMain", SceneObject::root());
        game.answers[CS_AfterGame] = [this] { game.answer(CS_AfterGame); };
    }
    ~PageFixture() override {
        pages.f_Clear();
        zqUIHoldPool::GetInstance().f_ClearHold();
    }

    void open(const PageCall& page) {
        f_OpenPage(page);
        layOut();
    }
    bool isOpen(std::string_view page) const { return pages.f_CheckUIIsOpen(page); }
    Ref<SceneObject> widget(std::string_view path) const { return SceneObject::root()->find(path); }
    void touch(std::string_view path) {
        // The layout is brought up to date first, since messages may have changed the page after
        // it was opened.
        layOut();
        click(widget(path));
    }
    // The tips that float by, oldest first.
    std::vector<std::string> tips() const {
        std::vector<std::string> texts;
        if (const auto list = widget("LabelTipPage/ItemParent"))
            for (const auto& tip : list->children())
                if (tip->active()) texts.push_back(tip->text());
        return texts;
    }
};
