#include <algorithm>
#include <array>
#include <cstring>
#include <limits>
#include <random>
#include <regex>
#include <set>

#include "TestApp.h"
#include "core/data/PoolRef.h"
#include "core/net/GameSocket.h"
#include "core/ui/SubPanelBase.h"
#include "core/ui/UIFeedback.h"
#include "framework/net/ZipTools.h"
#include "framework/ui/zqUIEventListener.h"
#include "framework/ui/zqUIManage.h"
#include "framework/util/BaseTools.h"
#include "tables/GeneralTables.h"
#include "tables/SCPool.h"
#include "tools/SampleGame.h"
#include "tools/TableSource.h"

namespace {
// Opens each tab of a page, also those behind another one.
void openTabs(const SceneObject& page, const SceneObject& part, std::set<std::string>& opened) {
    const auto place = part.name() + '/';
    for (const auto& widget : part.children()) {
        if (!widget || !widget->shown()) continue;
        if (widget->has("checked") && opened.insert(place + widget->name()).second) {
            widget->setChecked(true);
            widget->tell({InputEvent::Click});
            openTabs(page, page, opened);
        }
        if (widget) openTabs(page, *widget, opened);
    }
}

// And the panels that a button opens, or another day or level.
void openPanels(const SceneObject& part) {
    for (const auto& widget : part.children()) {
        if (!widget) continue;
        if (widget->has("checked") && !widget->shown()) widget->tell({InputEvent::Click});
        if (auto* panel = widget->get<SubPanelBase>()) panel->f_Open();
        openPanels(*widget);
    }
}

// Numbers have dots but in ids and dates, and nothing is missing in a text.
void readTexts(const SceneObject& part) {
    static const std::regex careless(R"(\{\d|Lỗi text|(^|[^\w./[])\d{4})");
    for (const auto& widget : part.children()) {
        if (!widget || !widget->shown()) continue;
        for (const auto* property : {"text", "name", "count", "value", "next"}) {
            const auto text = widget->has(property) ? widget->text(property) : "";
            const bool isId = widget->name().find("Id") != std::string::npos;
            EXPECT_TRUE(isId || !std::regex_search(text, careless)) << widget->name() << ": " << text;
        }
        readTexts(*widget);
    }
}

// A button that can't be used says why.
void askWhyNot(const SceneObject& part) {
    for (const auto& widget : part.children()) {
        if (!widget) continue;
        const bool isGreyButton = widget->has("style") && widget->has("grey") && widget->isOn("grey");
        const auto* listener = widget->get<zqUIEventListener>();
        EXPECT_TRUE(!isGreyButton || (listener && listener->parameter.get<std::string>()))
            << widget->name() << " is grey without f_SetWhyNot";
        askWhyNot(*widget);
    }
}

// What a class asks for and its template lacks is a line in the log, and so is what is wrong with the
// template.
TEST_F(SceneFixture, EveryPageFindsItsWidgets) {
    auto& pages = zqUIManage::GetInstance();
    openSampleGame();
    EXPECT_GT(pages.f_BuiltPages().size(), 20U);
    for (const auto& name : pages.f_BuiltPages()) {
        lines.clear();
        openSamplePage(name);
        EXPECT_TRUE(pages.f_GetUIHandler(name)) << name;
        for (const auto& step : tables::m_GuidanceSC.f_GetAll())
            if (const auto place = BaseTools::f_String2ArrayString(step.szBtnName, ";"); place[0] == name) {
                const auto widget = place[1].substr(0, place[1].find('/'));  // or the list that it is in
                EXPECT_TRUE(SceneObject::root()->find(name)->find(widget)) << step.szBtnName;
            }
        std::set<std::string> opened;
        const auto page = SceneObject::root()->find(name);
        openTabs(*page, *page, opened);
        openPanels(*page);
        readTexts(*page);
        askWhyNot(*page);
        PoolPlace::f_TellAll();
        uiMessages().f_Update();
        EXPECT_TRUE(PoolPlace::f_TakeNews().none()) << name << " makes news by showing them, and so for ever";
        for (const auto& line : lines)
            for (const auto* fault : {" has no ", ".qml:", " wasn't given ", " failed: "})
                EXPECT_EQ(line.find(fault), line.npos) << name << ": " << line;
        f_ClosePage(name);
    }
    closeSampleGame();
}

// A server may say any number. These are the ends of an int, where there was a small number, a time or a sum.
// What might be an id stays, or nobody would find anything.
void exaggerate(std::string& body, std::mt19937& random) {
    constexpr int kFew = 100, kMany = 100'000, kOneIn = 8;
    for (std::size_t at = 0; at + 2 * sizeof(int) <= body.size();) {
        std::array<int, 2> numbers;
        std::memcpy(numbers.data(), &body[at], sizeof numbers);
        const bool isId = numbers[1] == 0 || (numbers[0] >= kFew && numbers[0] < kMany);
        if (numbers[0] <= 0 || isId || random() % kOneIn) {
            ++at;
            continue;
        }
        numbers[0] = random() % 2 ? std::numeric_limits<int>::max() : std::numeric_limits<int>::min();
        std::memcpy(&body[at], numbers.data(), sizeof(int));
        at += sizeof(int);
    }
}

unsigned fuzzRound() {
    const char* const wanted = std::getenv("FUZZ_ROUNDS");
    return wanted ? static_cast<unsigned>(std::atoi(wanted)) : 1;
}

void openAllPages() {
    for (const auto& name : zqUIManage::GetInstance().f_BuiltPages()) {
        openSamplePage(name);
        EXPECT_TRUE(zqUIManage::GetInstance().f_GetUIHandler(name)) << name;
        answerSampleGame();
        if (const auto page = SceneObject::root()->find(name)) {
            std::set<std::string> opened;
            openTabs(*page, *page, opened);
            TestApp::instance().layOut();
        }
        f_ClosePage(name);
    }
    closeSampleGame();
}

TEST_F(SceneFixture, NoNumberOfAServersEndsTheGame) {
    std::mt19937 random(fuzzRound());
    openSampleGame();
    retellSampleGame([&](std::string& body) { exaggerate(body, random); });
    openAllPages();
}

// A table file without anything of the sample world: all that may stand in such columns, and rows that are
// missing where others point to them.
std::string makeTables(std::mt19937& random) {
    constexpr int kRows = 60, kOneMissingIn = 4;
    static constexpr std::array kTexts{"",      "0",       "Chữ",           "36.200+",
                                       "7;12;", "3;;41;9", "2;5;10#4;8;1#", "#;@^"};
    static constexpr std::array kNumbers{"", "0", "1", "2", "3", "7", "12", "41", "300"};
    const SCPool pool;
    std::string text;
    for (const auto& [key, table] : pool.registry()) {
        text.append(key).append("1#QW");
        for (int id = 1; id <= kRows; ++id) {
            if (random() % kOneMissingIn == 0) continue;
            text += std::to_string(id);
            for (std::size_t column = 1; column < table->columns().size(); ++column)
                text.append("@,").append(table->columns()[column].kind == Column::Text
                                             ? kTexts[random() % kTexts.size()]
                                             : kNumbers[random() % kNumbers.size()]);
            text += '|';
        }
        text += "#1SD#";
    }
    return ZipTools::zqCompress(text);
}

TEST_F(SceneFixture, EveryPageOpensWithAnyTables) {
    std::mt19937 random(fuzzRound());
    openSampleGame(makeTables(random));
    openAllPages();
    openSampleGame(tablesWithGaps(10, fuzzRound()));
    openAllPages();
}

// Qt 6.4 reads freed memory where a part that stands inside another file has an alias below its root.
TEST(Templates, InnerPartsDeclareAliasesOnTheirRootAlone) {
    const auto project = contentFolder().parent_path();
    for (const auto* folder : {"assets", "src/look/parts"})
        for (const auto& file : std::filesystem::recursive_directory_iterator(project / folder)) {
            if (file.path().extension() != ".qml") continue;
            std::ifstream stream(file.path());
            const std::string qml(std::istreambuf_iterator<char>(stream), {});
            int depth = 0, part = -1;
            for (std::size_t i = 0; i < qml.size(); ++i) {
                const auto here = std::string_view(qml).substr(i);
                depth += here[0] == '{';
                depth -= here[0] == '}';
                if (here[0] == '}' && depth == part) part = -1;
                if (part < 0 && here.starts_with(" component ")) part = depth;
                EXPECT_FALSE(part >= 0 && depth > part + 1 && here.starts_with("property alias"))
                    << file.path() << ':' << std::count(qml.begin(), qml.begin() + i, '\n') + 1;
            }
        }
}
}  // namespace
