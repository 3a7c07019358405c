/*
 * Builds widgets from short QML templates and plays on them with pointer, keys and time, to check
 * the scene as the pages use it: finding by name, input, lists, components, and the change from
 * one scene to the next. A large part is about touches: whether one counts depends on how long the
 * player has seen what lies under his finger, and at what price. Order and waiting times therefore
 * matter; each advance() lets the scene notice what has changed, and a touch may influence the
 * next one.
 */
#include <QGuiApplication>
#include <QKeyEvent>
#include <QWindow>

#include "TestApp.h"
#include "engine/MainLoop.h"
#include "engine/Scene.h"
#include "engine/Storage.h"

namespace {
using SceneTest = SceneFixture;

// Rows and columns without names are left out of paths, parents and child numbers, so a template
// can be laid out anew without changes to the code that searches it.
TEST_F(SceneTest, FindsByNameThroughTheLayout) {
    const auto page = make(R"(Item {
        Item { objectName: "Panel"
            Row { Item { objectName: "Left"; Label { objectName: "Name"; text: "Quan Vũ" } }
                  Item { objectName: "Right"; Column { Label { objectName: "Name"; text: "Trương Phi" } } } } } })");
    ASSERT_TRUE(page);
    EXPECT_EQ(page->find("Right/Name")->text(), "Trương Phi");
    // The Row between them isn't counted: Right is child 1 of Panel.
    EXPECT_EQ(page->find("Panel")->child(1)->name(), "Right");
    EXPECT_EQ(page->find("Left/Name")->parent()->name(), "Left");
    EXPECT_FALSE(page->find("Middle/Name"));
}

TEST_F(SceneTest, AFaultyTemplateIsOneClearLine) {
    struct Case {
        const char* qml;
        const char* line;
    };
    // The lines told are those of the written file, where a template begins three lines down: its
    // second line is 5, its third is 6.
    for (const auto& [qml, line] :
         {Case{"Item {\n Label { text: }\n}", ":5: "},
          Case{"Item {\n Lable {}\n}", ":5: Lable is not a type"},
          Case{"Item {\n Item { objectName: \"A\" }\n Item { objectName: \"A\" }\n}",
               ":6: two widgets are called A"}}) {
        lines.clear();
        make(qml);
        // Exactly one line, without further complaints that follow from the first.
        ASSERT_EQ(lines.size(), 1U) << qml;
        EXPECT_NE(lines[0].find(line), std::string::npos) << lines[0];
    }
}

TEST_F(SceneTest, AClickMayDestroyItsOwnPage) {
    const auto page =
        make(R"(Item { width: 800; height: 600; PushButton { objectName: "Close"; text: "Đóng" } })");
    const auto button = page->find("Close");
    int heard = 0;
    button->onInput(Callback<const InputEvent&>(page.get(), [&](const InputEvent& event) {
        // Presses and hovers come here too, and must not close the page.
        if (event.kind != InputEvent::Click) return;
        // Destroys the button whose handler is running. The references are empty at once, and the
        // input code must not touch the widget after the handler returns.
        page->destroyNow();
        EXPECT_FALSE(page);
        ++heard;
    }));
    click(button);
    app.advance(0.02);
    EXPECT_EQ(heard, 1);
    EXPECT_FALSE(button);
}

TEST_F(SceneTest, ARealDragCancelsTheClick) {
    const auto page =
        make(R"(Item { width: 800; height: 600; PushButton { objectName: "Button"; width: 600 } })");
    std::vector<InputEvent::Kind> heard;
    page->find("Button")->onInput(Callback<const InputEvent&>(page.get(), [&](const InputEvent& event) {
        // Left out because they depend on where the pointer was before, not on the drag.
        if (event.kind != InputEvent::Hover && event.kind != InputEvent::Tooltip) heard.push_back(event.kind);
    }));
    const auto drag = [&](double distance) {
        heard.clear();
        app.press({100, 30});
        app.moveTo({100 + distance, 30});
        app.release({100 + distance, 30});
    };
    // 5 is within the tremble of a finger and remains a click. 200 is a drag, which takes the
    // click's place. The second Press in each list is the release.
    drag(5);
    EXPECT_EQ(heard, (std::vector{InputEvent::Press, InputEvent::Press, InputEvent::Click}));
    drag(200);
    EXPECT_EQ(heard, (std::vector{InputEvent::Press, InputEvent::DragStart, InputEvent::Drag,
                                  InputEvent::Press, InputEvent::DragEnd}));
}

TEST_F(SceneTest, ATouchCountsOnceThePlayerHasSeenWhatLiesThere) {
    // Buy lies at the top, and Sell 300 below it, where the dialog's board will cover it.
    const auto page = make(R"(Page { 
        PushButton { objectName: "Sell"; y: 300; width: 400 } PushButton { objectName: "Buy"; width: 400 } })");
    const auto dialog = make("Page { Board { y: 300; width: 400; height: 80 } }"),
               sign = make("Page { waits: true }");
    std::string touched;
    for (const char* name : {"Buy", "Sell"})
        page->find(name)->onInput(Callback<const InputEvent&>(page.get(), [&](const InputEvent& event) {
            // A click that arrives with its price unread doesn't count as a purchase.
            if (event.kind == InputEvent::Click && SceneObject::isPriceRead())
                touched += event.widget->name() + ' ';
        }));
    for (const auto& above : {dialog, sign}) above->setActive(false);
    // Waits first and then touches, so the seconds are those since the last touch or change.
    const auto touchAfter = [&](double seconds, Point place = {100, 30}) {
        app.advance(seconds);
        touched.clear();
        app.press(place, true);
        app.release(place);
        return touched;
    };
    EXPECT_EQ(touchAfter(0.1), "") << "the page has just opened";
    // 0.35 s after opening, which would be enough had he not touched at 0.1. A touch that is
    // refused starts the wait anew.
    EXPECT_EQ(touchAfter(0.25), "") << "he goes on touching without looking";
    EXPECT_EQ(touchAfter(0.35), "Buy ");
    EXPECT_EQ(touchAfter(0.02), "Buy ") << "again and again";
    for (const bool isOpen : {true, false}) {
        sign->setActive(isOpen);
        app.advance(1);
    }
    EXPECT_EQ(touchAfter(0.02), "Buy ") << "he has seen it all the time";
    // This time he touches while the sign is up. Once it has gone, a quick touch may still have
    // been meant for the sign, so he has to wait again.
    sign->setActive(true);
    EXPECT_EQ(touchAfter(1), "");
    sign->setActive(false);
    EXPECT_EQ(touchAfter(0.1), "") << "a thumb that can't wait";
    EXPECT_EQ(touchAfter(0.35), "Buy ");
    dialog->setActive(true);
    EXPECT_EQ(touchAfter(1, {100, 130}), "");
    dialog->setActive(false);
    // Close to his last touch, so it passes for a repeat of that one and not for a choice of what
    // has just come into reach.
    EXPECT_EQ(touchAfter(0.02, {100, 75}), "") << "a second touch, which trembles";
    EXPECT_EQ(touchAfter(0.02, {300, 30}), "Buy ") << "he has seen it beside the dialog";
    EXPECT_EQ(touchAfter(0.02, {300, 330}), "") << "it lay below that";
    EXPECT_EQ(touchAfter(0.3, {300, 330}), "Sell ");
    EXPECT_EQ(touchAfter(0.02), "Buy ");
    // The two change places: the same spot now holds another button, which has to be seen afresh.
    page->find("Buy")->setPosition({0, 300});
    page->find("Sell")->setPosition({0, 0});
    EXPECT_EQ(touchAfter(0.1), "") << "it has moved under his finger";
    EXPECT_EQ(touchAfter(0.35), "Sell ");
    // Same button in the same place, but it now stands for another thing, which counts as a
    // change.
    page->find("Sell")->setSubject(7);
    EXPECT_EQ(touchAfter(0.2), "") << "and sells something else now";
    EXPECT_EQ(touchAfter(0.35), "Sell ");
    // The subject goes to 0 and back to 7 with no time in between. What counts is what stands
    // there in the end, so filling a page anew costs the player no wait.
    for (const int subject : {0, 7}) page->find("Sell")->setSubject(subject);
    EXPECT_EQ(touchAfter(0.02), "Sell ") << "it was only filled anew";
    app.advance(1);
    SceneObject::noteEffect();
    // After noteEffect() a refused touch doesn't start the wait anew: 0.2 and 0.15 together make
    // the 0.35. With true, as further down, it does, and four touches at 0.2 s are all refused.
    EXPECT_EQ(touchAfter(0.2), "") << "he hasn't seen what he has done";
    EXPECT_EQ(touchAfter(0.15), "Sell ") << "but may go on at once";
    // The order matters, as each text is compared with the one before: no price to 20 is dearer,
    // 20 to 50 too, while 50 to 49 is cheaper and passes at once.
    for (const auto& [text, expected, why] : {std::tuple("20 KNB", "", "it costs something"),
                                              {"50 KNB", "", "and more"},
                                              {"49 KNB", "Sell ", "nobody minds that"}}) {
        page->find("Sell")->setText(text);
        EXPECT_EQ(touchAfter(0.1), expected) << why;
        // Time to read this price, so that the next one is measured against it.
        app.advance(1);
    }
    SceneObject::noteEffect(true);
    for (int touch = 0; touch < 4; ++touch) EXPECT_EQ(touchAfter(0.2), "") << "he goes on touching";
    EXPECT_EQ(touchAfter(0.35), "Sell ");
    app.advance(1);
    for (const bool isOpen : {true, false}) dialog->setActive(isOpen);
    // One long frame isn't a second of looking. The dialog opened and closed just before it, so
    // Sell still counts as newly uncovered.
    MainLoop::instance().frame(1);
    EXPECT_EQ(touchAfter(0.02, {300, 330}), "") << "he touched it while the game was busy";
}

// A button is tied to the price in its own Item: Grow to the one named Price, Plain to its "5".
// More and TakeAll have none beside them, and prices inside a list don't count for buttons outside
// it.
TEST_F(SceneTest, ATouchTakesWhatStandsBesideIt) {
    const auto page = make(R"(Page {
        Item { width: 400; height: 80; PushButton { objectName: "Grow"; width: 400 } CostRow { objectName: "Price"; x: 500 } }
        Item { y: 300; width: 400; height: 80; PushButton { objectName: "Plain"; width: 400 } CostRow { text: "5" } }
        PushButton { objectName: "More"; y: 600; width: 400 }
        ScrollList { objectName: "Goods"; y: 700; width: 400; height: 80; cellWidth: 400; cellHeight: 80
            Item { CostRow { objectName: "Price" } } }
        PushButton { objectName: "TakeAll"; y: 900; width: 400 }
    })");
    const auto price = page->find("Price");
    int touched = 0, heard = 0;  // also where it would take what he hasn't read
    for (const char* name : {"Grow", "Plain", "More", "TakeAll"})
        page->find(name)->onInput(Callback<const InputEvent&>(page.get(), [&](const InputEvent& event) {
            if (event.kind != InputEvent::Click) return;
            ++heard;
            // Adds 1 when the price counts as read, while heard counts every click. The difference
            // is a click that arrives but may not spend.
            touched += SceneObject::isPriceRead();
            if (event.widget->name() == "More") price->setText("9000");
        }));
    const auto touchAfter = [&](double seconds, double y = 30) {
        app.advance(seconds);
        app.press({100, y}, true);
        app.release({100, y});
        // Hands over the count and sets it back to 0, so each call tells of its own touch alone.
        return std::exchange(touched, 0);
    };
    price->setText("100");
    // Starting from 100 of money: the same 100 in colour tags is known, 50 is cheaper, 100 is
    // dearer than 50. Then 100 in another currency is new, "9/90" asks for 90 and is cheaper,
    // "1/110" asks for 110 and is dearer.
    const struct {
        const char *sprite, *text;
        int isKnown;
    } prices[]{{"Icon_Money", "[bad]100[-]", 1}, {"Icon_Money", "50", 1},   {"Icon_Money", "100", 0},
               {"Icon_Sycee", "100", 0},         {"Icon_Sycee", "9/90", 1}, {"Icon_Sycee", "1/110", 0}};
    price->setSprite("Icon_Money");
    for (const auto& [sprite, text, isKnown] : prices) {
        // Lets him read the last price, against which the next is judged.
        app.advance(1);
        price->setSprite(sprite);
        price->setText(text);
        EXPECT_EQ(touchAfter(0.1, 330), 1) << "that has its own price";
        EXPECT_EQ(touchAfter(0.1), isKnown) << sprite << text;
        // Both clicks arrived, whatever the price: an unread one stops the spending and not the
        // touch.
        EXPECT_EQ(std::exchange(heard, 0), 2) << "he may go elsewhere at any price";
    }
    // The handler of More sets the price to 9000. Since his own touch brought that about, Grow may
    // be touched right afterwards.
    EXPECT_EQ(touchAfter(1, 630), 1);
    EXPECT_EQ(touchAfter(0.1), 1) << "he has chosen that himself";
    app.advance(1);
    // The list now shows a price of 70 above TakeAll, which isn't tied to it.
    page->find("Goods")->fill(1, SceneObject::FillCell(page.get(), [](SceneObject& cell, int) {
                                  cell.find("Price")->setText("70");
                              }));
    EXPECT_EQ(touchAfter(0.1, 930), 1) << "what glides by has its own buttons";
    app.advance(1);
    SceneObject::noteEffect(true);
    heard = 0;
    EXPECT_EQ(touchAfter(0.1, 930), 0) << "he has just paid";
    EXPECT_EQ(heard, 1) << "but may stop what goes on paying";

    // Plays a purchase that makes the next one dearer: the effect is noted, the new price set, and
    // then the growth noted, which lets a moderate rise pass without a wait.
    const auto grow = [&](const char* text) {
        SceneObject::noteEffect();
        price->setText(text);
        SceneObject::noteGrowth();
        return touchAfter(0.1);
    };
    app.advance(1);
    price->setText("100");
    EXPECT_EQ(touchAfter(1), 1);
    EXPECT_EQ(grow("130"), 1) << "each touch counts";
    EXPECT_EQ(grow("170"), 1);
    // 100 to 130 and 130 to 170 are rises of about a third and pass at once; 170 to 400 more than
    // doubles and has to be read.
    EXPECT_EQ(grow("400"), 0) << "he doesn't expect that";
    EXPECT_EQ(touchAfter(0.35), 1);
    // The quick repeat is granted to the button just used, not to its neighbour.
    SceneObject::noteEffect();
    EXPECT_EQ(touchAfter(0.1, 330), 0) << "and this is another button";
}

TEST_F(SceneTest, AThingCanBeHeldAndDraggedOntoAnother) {
    const auto page = make(R"(Item { width: 800; height: 600
        Item { objectName: "Sword"; width: 100; height: 100; TouchArea { anchors.fill: parent; drags: true } }
        Item { objectName: "Hero"; x: 300; width: 100; height: 100 } })");
    std::string story;
    for (const char* name : {"Sword", "Hero"})
        page->find(name)->onInput(Callback<const InputEvent&>(page.get(), [&](const InputEvent& event) {
            if (event.kind == InputEvent::Hold) story += "held, ";
            if (event.kind == InputEvent::DragOver) story += event.other->name() + " over the hero, ";
            if (event.kind == InputEvent::DragOut) story += "away, ";
            if (event.kind == InputEvent::Drop) story += "dropped";
        }));
    // Held still, the sword gives no Hold after 0.4 s but does within the next 2. A drag can still
    // begin from there.
    app.press({50, 50});
    app.advance(0.4);
    EXPECT_EQ(story, "");
    app.advance(2);
    // The hero covers x from 300 to 400: 350 is over him, 600 beside him and 340 over him again,
    // so he hears of it twice before the drop.
    for (const double x : {350, 600, 340}) app.moveTo({x, 50});
    app.release({350, 50});
    EXPECT_EQ(story, "held, Sword over the hero, away, Sword over the hero, dropped");
}

TEST_F(SceneTest, AWidgetHearsKeysAndThePointerThatRestsOnIt) {
    const auto page = make(R"(Item { width: 800; height: 600
        TextField { objectName: "Name"; width: 600; height: 80 }
        PushButton { objectName: "Help"; y: 200; width: 600; height: 80 } })");
    std::string story;
    for (const char* name : {"Name", "Help"})
        page->find(name)->onInput(Callback<const InputEvent&>(page.get(), [&](const InputEvent& event) {
            if (event.kind == InputEvent::Key) story += fmt::format("{} ", static_cast<char>(event.key));
            if (event.kind == InputEvent::Tooltip) story += event.on ? "what is this? " : "I see ";
        }));
    // The places must be worked out before a click can be aimed at a widget.
    layOut();
    // Gives the field the focus, so that the key reaches it and not the button.
    click(page->find("Name"));
    QKeyEvent key(QEvent::KeyPress, Qt::Key_G, Qt::NoModifier);
    // Sent straight to the window and handled before the call returns, so the story can be read at
    // once.
    QCoreApplication::sendEvent(QGuiApplication::allWindows().first(), &key);
    EXPECT_EQ(story, "G ");
    app.moveTo({100, 240});
    // The tooltip comes between 0.4 and 0.6 s of rest; moving off the button ends it with a second
    // event, where on is false.
    app.advance(0.4);
    EXPECT_EQ(story, "G ");
    app.advance(0.2);
    app.moveTo({100, 500});
    EXPECT_EQ(story, "G what is this? I see ");
}

TEST_F(SceneTest, AListCostsWhatItShows) {
    const auto page = make(R"(Item { width: 800; height: 600
        ScrollList { objectName: "List"; width: 800; height: 600; cellWidth: 800; cellHeight: 100
            Item { width: 800; height: 90; Label { objectName: "Name" } } } })");
    const auto list = page->find("List");
    int filled = 0;
    list->fill(5000, SceneObject::FillCell(page.get(), [&](SceneObject& cell, int index) {
                   ++filled;
                   cell.find("Name")->setText(fmt::format("Tướng {}", index));
               }));
    // 600 of height at 100 a cell: six are made for 5000 entries.
    EXPECT_EQ(filled, 6);
    const auto second = list->find("1");
    list->refill();
    // Filling again keeps the cells, so references to them stay good.
    EXPECT_EQ(list->find("1"), second);
    list->scrollTo(4000);
    // Six from the first fill and six from refill() leave at most 8 for the jump to 4000. Cells
    // far from view must be neither filled nor kept.
    EXPECT_LE(filled, 20);
    EXPECT_LE(list->children().size(), 13U);
    EXPECT_EQ(list->find("4002/Name")->text(), "Tướng 4002");
}

// Two cells of 400 fit side by side and six rows of 100 fill the height. 9 or 10 entries make five
// rows, which spread to 600 / 5 = 120. Two rows are too few to spread, and with six or more there
// is nothing left over.
TEST_F(SceneTest, RowsThatNearlyFillAPageStandFurtherApart) {
    const auto page = make(R"(Item { width: 800; height: 600
        ScrollList { objectName: "List"; width: 800; height: 600; cellWidth: 400; cellHeight: 100; Item {} } })");
    const auto list = page->find("List");
    for (const auto& [count, apart] : {std::pair{3, 100.}, {9, 120.}, {10, 120.}, {12, 100.}, {40, 100.}}) {
        list->fill(count, SceneObject::FillCell(page.get(), [](SceneObject&, int) {}));
        // Entry 2 begins the second row, so its y is the distance between rows.
        EXPECT_EQ(list->find("2")->position().y, apart) << count;
    }
}

TEST_F(SceneTest, ACellThatCannotBeFilledShowsNothingOfWhatItWas) {
    const auto page = make(R"(Item { Column { CellGrid { objectName: "List"
        Item { Label { objectName: "Name" } Label { objectName: "Price" } } } } })");
    const auto list = page->find("List");
    const auto offer = [&](const std::vector<const char*>& texts) {
        list->fill(1, SceneObject::FillCell(page.get(), [&](SceneObject& cell, int) {
                       cell.find("Name")->setText(texts.at(0));
                       // With a single text at(1) throws after the name has been set. The price of
                       // the earlier filling must not stay beside the new name, hence "Đao"
                       // without the 50.
                       cell.find("Price")->setText(texts.at(1));
                   }));
        return list->find("0/Name")->text() + list->find("0/Price")->text();
    };
    EXPECT_EQ(offer({"Kiếm", "50"}), "Kiếm50");
    EXPECT_EQ(offer({"Đao"}), "Đao");
}

struct Counter : Component {
    explicit Counter(int& steps) : steps_(steps) {}
    void onStep() override { ++steps_; }
    // -1 tells an ended component apart from one that merely doesn't step.
    void onDestroy() override { steps_ = -1; }
    // Refers to a variable of the test, which has to outlive the object.
    int& steps_;
};

TEST_F(SceneTest, ComponentsStepWhileShownAndEndWithTheirObject) {
    const auto page = make("Item { Item { objectName: \"Panel\" } }");
    int steps = 0;
    const Ref<Counter> counter = &page->find("Panel")->add<Counter>(steps);
    app.advance(0.1);
    // 0.1 s at 0.02 s a step; hidden with its page, it gets no steps at all.
    EXPECT_EQ(steps, 5);
    page->setActive(false);
    app.advance(0.1);
    EXPECT_EQ(steps, 5);
    // destroy() waits for the next step, so the page can still be used until then; destroyNow()
    // wouldn't leave it that long.
    page->destroy();
    EXPECT_TRUE(page);
    app.advance(0.02);
    EXPECT_FALSE(page || counter);
    EXPECT_EQ(steps, -1);
}

// Its timer belongs to what it has begun, as those of the pages do.
struct Clock : Component {
    explicit Clock(int& ticks) {
        MainLoop::instance().repeat("a clock", 0.02, 0.02, Callback<>(&begun, [&ticks] { ++ticks; }));
    }
    // The target of the timer's callback. It goes with the component, and the timer falls silent
    // without having to be cancelled by hand.
    Target begun;
};

TEST_F(SceneTest, NoTimerFindsItsObjectGone) {
    // Both ways must stop the timer at the same count, also when the object is removed a little
    // later.
    for (const auto destroy : {&SceneObject::destroy, &SceneObject::destroyNow}) {
        const auto page = make("Item {}");
        int ticks = 0;
        page->add<Clock>(ticks);
        app.advance(0.04);
        EXPECT_EQ(ticks, 2);
        std::invoke(destroy, *page);
        app.advance(0.1);
        EXPECT_EQ(ticks, 2);
    }
}

// Takes what it guards along.
struct Guard : Component {
    explicit Guard(Ref<SceneObject> guarded) : guarded_(std::move(guarded)) {}
    ~Guard() override {
        // The Ref is empty if the guarded object went first, so nothing is destroyed twice.
        if (guarded_) guarded_->destroyNow();
    }
    Ref<SceneObject> guarded_;
};

TEST_F(SceneTest, OneObjectMayBeTheEndOfAnother) {
    const auto first = make("Item {}"), second = make("Item {}"), third = make("Item {}");
    first->add<Guard>(second);
    second->add<Guard>(third);
    // Its guard destroys the second while the first is still being taken down, and the second's
    // guard does the same to the third. The removal must bear being entered again.
    first->destroyNow();
    app.advance(0.1);
    EXPECT_FALSE(second || third);
}

TEST_F(SceneTest, ASceneComesInWhenItIsLetAndTakesTheOldOnesPlace) {
    const auto old = make("Item { PushButton { objectName: \"Drag\" } }");
    const auto kept = make("Item { objectName: \"Tips\" }");
    // Lifts this one out of the scene, so it is still there after the change.
    kept->keepAcrossScenes();
    old->find("Drag")->onInput(Callback<const InputEvent&>(old.get(), [](const InputEvent&) {}));
    app.press({20, 20});
    app.moveTo({100, 20});  // the drag is under way when its widget goes

    const auto next = write("Item { Label { objectName: \"Battle\" } }");
    // With true the new scene is loaded but held back: the progress stays at 0.9 and the old scene
    // remains until release().
    const auto change = SceneChange::begin(next, true);
    app.advance(0.2);
    EXPECT_DOUBLE_EQ(change->progress(), 0.9);
    EXPECT_TRUE(old);
    change->release();
    app.advance(0.02);
    // The drag goes on although its widget went with the old scene; neither the move nor the
    // release may reach for it.
    app.moveTo({400, 20});
    app.release({400, 20});
    EXPECT_TRUE(change->finished() && !change->failed());
    EXPECT_FALSE(old);
    EXPECT_TRUE(kept);
    EXPECT_TRUE(SceneObject::root()->find("Battle")->shown());
    EXPECT_EQ(SceneChange::current(), next);

    const auto faulty = SceneChange::begin(write("Item {"));
    app.advance(0.04);
    EXPECT_TRUE(faulty->failed());
    // A template that can't be read leaves the scene before it in place.
    EXPECT_TRUE(SceneObject::root()->find("Battle"));
}

TEST_F(SceneTest, NobodyReachesWhatLiesBesideTheScreen) {
    const auto row =
        make("Row { x: 1900; TouchArea { width: 10; height: 10 } TouchArea { width: 90; height: 10 } }");
    // The row starts at 1900: the middle of the first area, 1905, is on the screen, that of the
    // second, 1955, lies beyond its edge.
    EXPECT_TRUE(app.reaches(*row, row->onScreen({5, 5})));
    EXPECT_FALSE(app.reaches(*row, row->onScreen({55, 5})));
}

TEST_F(SceneTest, WhatIsDrawnFollowsItsNameAlsoWhileItIsHidden) {
    // Compares whole screenshots byte by byte, so nothing else on the screen may change between
    // two looks.
    const auto look = [&] {
        EXPECT_TRUE(app.shoot(folder / "look.png"));
        return *readFile(folder / "look.png");
    };
    const auto surface = make("Surface { width: 400; height: 300; surface: 'lacquer' }");
    const auto lacquer = look();
    surface->set("surface", std::string("card"));
    const auto card = look();
    EXPECT_NE(card, lacquer);
    // Changed while hidden, the surface isn't drawn. Shown again, it must not bring back the
    // picture of the old name.
    surface->setActive(false);
    surface->set("surface", std::string("lacquer"));
    EXPECT_NE(look(), card);
    surface->setActive(true);
    EXPECT_EQ(look(), lacquer) << "it was changed while nobody saw it";
}
}  // namespace
