/*
 * Renders the pages named on the command line without a window and saves them as PNG pictures. For
 * each window size, main creates a page under the root and has fillIn walk down its widgets, where
 * empty ones get sample sprites, texts and qualities and move poses the heroes and effects. Then
 * the clock is advanced and the picture taken, once per sheet. An error in the log or a picture
 * that can't be taken makes the exit code 1, but the run goes on.
 */
#include <filesystem>
#include <span>

#include "engine/Application.h"
#include "engine/Log.h"
#include "engine/Resources.h"
#include "look/Effect.h"
#include "look/Model.h"

namespace fs = std::filesystem;

namespace {
struct Sample {
    const char *sprite, *text;
};
const Sample kSamples[]{
    {"Icon_Energy", "[d867f0]Thuốc Thể Lực[-]"},     {"Icon_Sycee", "[f16f29]Rương Tướng Cam[-]"},
    {"Icon_KP", "[40b1f2]Đá Tinh Luyện[-]"},         {"Icon_Vigor", "Hồi 30 điểm thể lực"},
    {"Icon_Money", "[35bd88]Chìa Khóa Bạc[-]"},      {"Icon_GodSoul", "Mỗi lần mở chỉ được một tướng"},
    {"Icon_Prestige", "[e73d34]Lì Xì Quân Đoàn[-]"},
};

constexpr double kComesIn = 0.4;  // seconds

// Heroes and effects are seen at a moment of what they do.
void move(SceneObject& widget) {
    Ref<Animation> seen;
    if (widget.has("effect")) seen = Effect::create(widget.text("effect"), &widget);
    if (widget.has("plays")) {
        seen = &widget.add<Model>();
        seen->play(widget.text("plays"));
    }
    // Main lets kComesIn seconds pass before it takes the picture, so the speed is set to reach
    // `moment` just then: a moment of 1 gives 1 / 0.4 = 2.5, and 0.4 seconds at that speed are 1.
    if (seen) seen->setTimeScale(widget.number("moment") / kComesIn);
}

// Gives every widget that waits for the game something to show.
void fillIn(SceneObject& part, int index) {
    for (const auto& widget : part.children()) {
        // The index goes up before it is used and wraps after the seven samples, so neighbours
        // differ. It is passed on by value: children count on from their parent's number, and so
        // does its next sibling.
        const auto& sample = kSamples[static_cast<std::size_t>(++index) % std::size(kSamples)];
        if (widget->has("cellWidth")) {
            // A list makes its own cells, and fillIn comes back for them with the number it is
            // given.
            widget->fill(20, SceneObject::FillCell(fillIn));
            continue;
        }
        if (widget->has("sprite") && widget->text("sprite").empty()) widget->setSprite(sample.sprite);
        if (widget->has("quality")) widget->set("quality", index % 7 + 1);
        if (widget->has("text") && widget->text().empty() && !widget->has("placeholder"))
            widget->setText(widget->has("styled") ? sample.text : "Xem");
        move(*widget);
        fillIn(*widget, index);
    }
}
}  // namespace

// Opens pages in three shapes of window, and saves what they look like.
int main(int argc, char** argv) {
    if (argc < 3) {
        fmt::print("gallery FOLDER-OF-PICTURES PAGE.qml...\n");
        return 2;
    }
    Application app({.headless = true});
    bool good = true;
    onLogLine([&](LogLevel level, const std::string&) { good &= level != LogLevel::Error; });
    const fs::path pictures = argv[1];
    fs::create_directories(pictures);
    for (const auto& [width, height] : {std::pair{1280, 720}, {1600, 720}, {960, 720}}) {
        app.resize(width, height);
        for (const fs::path file : std::span(argv + 2, argv + argc)) {
            const auto path = fs::absolute(file).replace_extension();
            const auto page = SceneObject::create(path, SceneObject::root());
            if (!page) continue;
            fillIn(*page, 0);
            if (page->has("table")) page->set("table", readResource(page->text("table")).value_or(""));
            const bool isOfMany = page->has("sheets");  // and shows one sheet at a time
            const int sheets = isOfMany ? static_cast<int>(page->number("sheets")) : 1;
            for (int sheet = 0; sheet < sheets; ++sheet) {
                if (isOfMany) page->set("sheet", sheet);
                app.advance(kComesIn);
                // Sheets count from 0 but pictures from 1: the first of many sheets of a page
                // "Shop" becomes Shop1-1280x720.png.
                const auto name = path.stem().string() + (isOfMany ? std::to_string(sheet + 1) : "");
                good &= app.shoot(pictures / fmt::format("{}-{}x{}.png", name, width, height));
            }
            page->destroyNow();
            app.advance(0.02);
        }
    }
    return good ? 0 : 1;
}
