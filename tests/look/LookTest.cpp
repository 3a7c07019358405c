/*
 * These tests build small pages from QML text and check how the widgets look and react. Most make
 * a page, lay it out or touch it through app, and then read properties such as "styled",
 * "lineCount" or "value". Input that a test listens to gathers in heard, in the order it came,
 * while complaints of the engine gather in lines. The sources of texts and pictures outlive a
 * page, so the tests that set them clear them again at the end.
 */
#include "TestApp.h"
#include "engine/Resources.h"

namespace {
struct LookTest : SceneFixture {
    // Notes what the player did to a widget, as far as it matters here.
    void listen(const Ref<SceneObject>& widget) {
        // Other kinds of input are dropped, so heard can be compared as a whole.
        widget->onInput(Callback<const InputEvent&>(this, [this](const InputEvent& event) {
            if (event.kind == InputEvent::Change) heard.push_back("change " + event.widget->name());
            if (event.kind == InputEvent::Select) heard.push_back(event.on ? "focus" : "no focus");
        }));
    }
    std::vector<std::string> heard;
};
using Heard = std::vector<std::string>;

TEST_F(LookTest, OnlyOneOfAGroupIsOn) {
    const auto page = make(R"(Item { width: 1000; height: 400
        Tabs { objectName: "Tabs"; Tab { objectName: "A"; checked: true } Tab { objectName: "B" } Tab { objectName: "C" } }
        Toggle { objectName: "Alone"; y: 100 } })");
    // Joins the names of the tabs that are on: two at once would read "AB", none would read "".
    const auto on = [&] {
        std::string names;
        for (const auto& tab : page->find("Tabs")->children())
            if (tab->isOn("checked")) names += tab->name();
        return names;
    };
    for (const char* name : {"A", "B", "Alone"}) listen(page->find(name));
    click(page->find("B"));
    EXPECT_EQ(on(), "B");
    // A second click on the tab that is on neither turns it off nor tells of a change.
    click(page->find("B"));
    EXPECT_EQ(on(), "B");
    page->find("C")->setChecked(true);
    EXPECT_EQ(on(), "C");
    // The tab that was on is gone now; the group must still take the next one.
    page->find("C")->destroyNow();
    // A is listened to, yet "change A" is missing below: what the code sets isn't told, only what
    // the player does.
    page->find("A")->setChecked(true);
    EXPECT_EQ(on(), "A");
    click(page->find("Alone"));
    EXPECT_TRUE(page->find("Alone")->isOn("checked"));
    click(page->find("Alone"));
    EXPECT_FALSE(page->find("Alone")->isOn("checked"));
    EXPECT_EQ(heard, (Heard{"change B", "change Alone", "change Alone"}));
}

TEST_F(LookTest, ATemplateShowsTheTextsOfThePublisher) {
    // There is no text for the id 8, so the last label must keep its own.
    setTextSource([](int id) { return id == 7 ? std::optional<std::string>("Ngô#Quốc đô") : std::nullopt; });
    const auto page = make(R"(Column {
        Label { objectName: "Sent"; text: "Ngô"; LanguageSetting on text { textId: 7 } }
        Label { objectName: "Lines"; LanguageSetting on text { textId: 7; replacecode: true; replacespace: true } }
        Label { objectName: "Own"; text: "Thục"; LanguageSetting on text { textId: 8 } } })");
    EXPECT_EQ(page->find("Sent")->text(), "Ngô#Quốc đô");
    // With both switches on, the # and the space each become a line break; the label above shows
    // the same text untouched.
    EXPECT_EQ(page->find("Lines")->text(), "Ngô\nQuốc\nđô");
    EXPECT_EQ(page->find("Own")->text(), "Thục");
    setTextSource({});
}

TEST_F(LookTest, PicturesThatHaveJustComeAreShown) {
    int asked = 0;
    setPictureSource([&](const std::string& name) -> std::shared_ptr<const std::string> {
        // The comparison adds 1 or 0, so requests for other pictures aren't counted.
        asked += name == "Icon_Money";
        return {};
    });
    make(R"(Picture { sprite: "Icon_Money" })");
    layOut();
    // The second layout must not ask again, though the first got no picture: the empty answer is
    // remembered until renewPictures.
    layOut();
    EXPECT_EQ(asked, 1);
    renewPictures();
    layOut();
    EXPECT_EQ(asked, 2);
    // The source holds a reference to asked and so must go before this test returns.
    setPictureSource({});
}

TEST_F(LookTest, MarkupColoursAndNothingElse) {
    const auto label = make(R"(Card { Label { objectName: "Text" } })")->find("Text");
    struct Case {
        const char *text, *styled;
    };
    // On a Card, f16f29 is shown as the darker 873e17. Two more digits give the opacity, which
    // moves to the front: f16f2980 becomes #80873e17. Names that aren't known and a [-] that
    // closes nothing stay as they are, and a colour left open is closed at the end. In the last
    // two cases the spaces after the dash and before +15% no longer allow a line break.
    for (const auto& [text, styled] : {
             Case{"Quan Vũ", "Quan Vũ"},
             Case{"[f16f29]Cam[-] thường", "<font color=\"#ff873e17\">Cam</font> thường"},
             Case{"[f16f2980]Mờ[-]", "<font color=\"#80873e17\">Mờ</font>"},
             Case{"[f16f29]Không đóng", "<font color=\"#ff873e17\">Không đóng</font>"},
             Case{"[f16f29]a[35bd88]b[-]c[-]",
                  "<font color=\"#ff873e17\">a<font color=\"#ff1a5e44\">b</font>c</font>"},
             Case{"[quality5]Cam[-], [bad]thiếu",
                  "<font color=\"#9a3a08\">Cam</font>, <font color=\"#ffac2217\">thiếu</font>"},
             Case{"[objectName]Lan [Lan] [quality] [quality99]",
                  "[objectName]Lan [Lan] [quality] [quality99]"},
             Case{"[Hệ thống] 3 < 5 [-]", "[Hệ thống] 3 &lt; 5 [-]"},
             Case{"Sao： 0（thua） ，hết！", "Sao: 0 (thua), hết!"},
             Case{"[f16f29]<img src='x'>[-]", "<font color=\"#ff873e17\">&lt;img src='x'&gt;</font>"},
             Case{"Hổ Phù - Nhất, HP +15%", "Hổ Phù -\u2060\u00a0Nhất, HP\u00a0+15%"},
             Case{"[-] Hổ Phù - Nhất, HP +15%", "[-] Hổ Phù -\u2060&nbsp;Nhất, HP&nbsp;+15%"},
         }) {
        label->setText(text);
        EXPECT_EQ(label->text("styled"), styled);
        // The text as it was set must survive; the markup shows in "styled" alone.
        EXPECT_EQ(label->text(), text);
    }
}

TEST_F(LookTest, ATextThatShrinksIsReadToItsEnd) {
    const auto label = make("Label { width: 280; height: 40; shrink: true }");
    struct Case {
        const char* text;
        int lines;
    };
    // The short name comes again at the end to show that a label that has shrunk for a long text
    // recovers.
    for (const auto& [text, lines] : {Case{"Quan Vũ", 1}, Case{"Truyền Quốc Ngọc Tỷ", 1},
                                      Case{"Mảnh Truyền Quốc Ngọc Tỷ thứ sáu", 2}, Case{"Quan Vũ", 1}}) {
        label->setText(text);
        layOut();
        EXPECT_EQ(label->number("lineCount"), lines) << text;
        EXPECT_FALSE(label->isOn("truncated")) << text;
    }
}

TEST_F(LookTest, ATextInATemplateSuitsWhatItStandsOn) {
    const auto page = make(R"(Page {
        Texture { Label { objectName: "OnPicture"; text: "[good]12[-]/30" } }
        Card { Tag { objectName: "OnItsOwn"; text: "[good]12[-]/30" } }
        Card { Row { Label { objectName: "OnPaper"; text: "[good]12[-]/30" } } } })");
    // The Row between is looked through to the Card, so this label gets the dark green for paper.
    // A Tag brings its own ground and gets the light green even on a Card.
    EXPECT_EQ(page->find("OnPaper")->text("styled"), "<font color=\"#ff266618\">12</font>/30");
    for (const char* dark : {"OnPicture", "OnItsOwn"})
        EXPECT_EQ(page->find(dark)->text("styled"), "<font color=\"#ff8ee06a\">12</font>/30") << dark;
    constexpr int kPlain = 0, kOutlined = 1;
    EXPECT_EQ(page->find("OnPaper")->number("style"), kPlain);
    EXPECT_EQ(page->find("OnPicture")->number("style"), kOutlined);
}

TEST_F(LookTest, WhatStandsInARowNeverMakesItGrowForEver) {
    const auto row = make(R"(Row { Message { text: "Đã nhận" } Message { text: "Cảm ơn" } })");
    layOut();
    // The bounds are wide on purpose: the row must hold both messages but must not swell.
    EXPECT_GT(row->size().x, 100);
    EXPECT_LT(row->size().x, 400);
    EXPECT_TRUE(lines.empty()) << lines.front();
    // The second child wants to be as large as the parent, which is as large as its children
    // together, so each layout would add 9 more. That must end with one complaint.
    for (const char* faulty : {"Row { Item { width: 9 } Item { width: parent.width } }",
                               "Column { Item { height: 9 } Item { height: parent.height } }"}) {
        lines.clear();
        make(fmt::format("Item {{ {} }}", faulty));
        layOut();
        ASSERT_EQ(lines.size(), 1U) << faulty;
        EXPECT_NE(lines[0].find(".qml:4:"), std::string::npos) << lines[0];
    }
}

TEST_F(LookTest, ATextWithAsManyLinesAsThereIsRoomForGetsSmaller) {
    const auto label = make("Label { width: 620; lines: 2; font.pixelSize: 36 }");
    const auto height = [&](const char* text) {
        label->setText(text);
        layOut();
        // Checked at each call: whatever the size of the letters, the text must fit into its
        // label.
        EXPECT_LE(label->number("contentHeight"), label->size().y) << text;
        return label->size().y;
    };
    const double one = height("Công +1.000"), two = height("Công +1.000   HP +20.000   Vật phòng +2.000");
    EXPECT_GT(two, 1.5 * one);
    // This text is too long for two lines at full size, so its letters shrink and the height stays
    // near that of two lines.
    EXPECT_NEAR(height("Công +1.000   HP +20.000   Vật phòng +2.000   Pháp phòng +2.000   Tăng ST +2%"), two,
                3);
    // Back to the short text, the label must have its first height again, with nothing left of the
    // shrinking.
    EXPECT_EQ(height("Công +1.000"), one);
}

TEST_F(LookTest, ATextFieldTellsWhatIsWrittenAndWhenItIsLeft) {
    const auto page = make(R"(Page {
        TextField { objectName: "Name"; maximum: 6 }
        TextField { objectName: "Count"; y: 100; digits: true }
        PushButton { objectName: "Ok"; y: 200 } })");
    layOut();  // only a window that is shown has the focus
    const auto name = page->find("Name");
    listen(name);
    click(name);
    app.type("Tiểu ");
    app.type("Kiều");
    // The first five characters leave room for one of the next five, so "Kiều" is cut to "K".
    EXPECT_EQ(name->text(), "Tiểu K");
    click(page->find("Ok"));
    // One change for each piece of text that was typed, not for each letter.
    EXPECT_EQ(heard, (Heard{"focus", "change Name", "change Name", "no focus"}));

    click(page->find("Count"));
    app.type("12a");
    app.type("34");
    // "12a" is refused as a whole because of its letter; the 12 isn't kept.
    EXPECT_EQ(page->find("Count")->text(), "34");
}

TEST_F(LookTest, AStepperStaysWithinItsBounds) {
    const auto page = make(R"(Page { Stepper { objectName: "Count"; value: 5; maximum: 17 } })");
    const auto count = page->find("Count");
    listen(count);
    const auto press = [&](const char* step) {
        click(count->find(step));
        return count->number("value");
    };
    // 5 + 10 is 15, the next 10 stops at the maximum of 17, and 7 - 10 stops at 1, the lower bound
    // when none is given.
    EXPECT_EQ(press("+10"), 15);
    EXPECT_EQ(press("+10"), 17);
    EXPECT_EQ(press("+1"), 17);
    EXPECT_EQ(press("−10"), 7);
    EXPECT_EQ(press("−10"), 1);
    EXPECT_EQ(heard.size(), 5U) << "also when he asks for more than there is";
    // A maximum of 0 means no upper bound: 1 + 10 gives 11.
    count->set("maximum", 0);
    EXPECT_EQ(press("+10"), 11);
    // Adding 10 would run past the largest int; the value must stop there and not wrap round.
    count->set("value", 2147483645);
    EXPECT_EQ(press("+10"), 2147483647);
}

TEST_F(LookTest, ACountCanBeTyped) {
    const auto page = make(R"(Page { Stepper { objectName: "Count"; value: 5; minimum: 3; maximum: 170 } })");
    layOut();  // only a window that is shown has the focus
    const auto count = page->find("Count"), field = count->find("Field");
    struct Case {
        const char *typed, *stands;
        int wanted, value;
        const char* left;
    };
    // The cases build on each other: "-x" is refused, so the 7 of the case before still stands. A
    // number above the maximum is replaced at once, but one below the minimum stays until the
    // field is left, as "1" may be the start of "12". Here wanted keeps what was asked for, up to
    // the largest int, while value lies within the bounds.
    for (const auto& [typed, stands, wanted, value, left] : {
             Case{"42", "42", 42, 42, "42"},
             Case{"1", "1", 1, 3, "3"},
             Case{"171", "170", 171, 170, "170"},
             Case{"99999999999", "170", 2147483647, 170, "170"},
             Case{"007", "007", 7, 7, "7"},
             Case{"-x", "7", 7, 7, "7"},
         }) {
        click(field);
        app.advance(0.1);
        // What is typed after the click replaces the old number; otherwise the second case would
        // read "421".
        app.type(typed);
        EXPECT_EQ(field->text(), stands);
        EXPECT_EQ(count->number("wanted"), wanted) << typed;
        EXPECT_EQ(count->number("value"), value) << typed;
        // A press beside the stepper leaves the field, which then shows the value itself: "1"
        // turns into "3".
        app.press({10, 900});
        app.release({10, 900});
        EXPECT_EQ(field->text(), left) << typed;
    }
}

TEST_F(LookTest, ADropDownUnfoldsOverThePage) {
    // The Item clips and is no higher than the closed widget, so the list can be touched only if
    // it unfolds outside of it.
    const auto page = make(R"(Page {
        Item { clip: true; x: 300; y: 300; width: 360; height: 76
            DropDown { objectName: "Time"; options: "4 giờ\n8 giờ\n12 giờ" } } })");
    const auto time = page->find("Time");
    listen(time);
    EXPECT_EQ(time->text(), "4 giờ");
    click(time);
    click(page->find("12 giờ"));
    EXPECT_EQ(time->text(), "12 giờ");
    EXPECT_FALSE(page->find("12 giờ"));
    click(time);
    // A press elsewhere folds the list without a choice, so heard keeps the one change from
    // before.
    app.press({10, 10});
    app.release({10, 10});
    EXPECT_FALSE(page->find("12 giờ"));
    EXPECT_EQ(heard, Heard{"change Time"});
}
}  // namespace
