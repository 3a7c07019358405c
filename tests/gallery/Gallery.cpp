#include <chrono>
#include <filesystem>
#include <span>
#include <thread>

#include "engine/Application.h"
#include "engine/Log.h"

namespace fs = std::filesystem;

namespace {
struct Good {
    const char *sprite, *name, *note;  // the name with the colour of its quality
    int quality;
};
const Good kGoods[]{
    {"Icon_Energy", "[d867f0]Thuốc Thể Lực", "Hồi 30 điểm thể lực", 4},
    {"Icon_Sycee", "[f16f29]Rương Tướng Cam", "Chọn một trong năm tướng cam, mỗi lần mở chỉ được một tướng",
     5},
    {"Icon_KP", "[40b1f2]Đá Tinh Luyện", "Dùng để tinh luyện trang bị", 3},
    {"Icon_Vigor", "[f16f29]Đan Thiên Mệnh", "Tăng thiên mệnh của tướng", 5},
    {"Icon_Money", "[35bd88]Chìa Khóa Bạc", "Mở rương bạc", 2},
    {"Icon_GodSoul", "[e73d34]Lì Xì Quân Đoàn", "Phát cho mọi thành viên", 6},
    {"Icon_Fame", "[e2cc3a]Ngọc Rồng", "Thức tỉnh thần khí", 7},
};

void fill(SceneObject& cell, int index) {
    const auto& good = kGoods[static_cast<std::size_t>(index) % std::size(kGoods)];
    const auto icon = cell.find("Icon");
    icon->setSprite(good.sprite);
    icon->set("quality", good.quality);
    icon->set("count", fmt::format("x{}", index * 7 + 1));
    if (const auto name = cell.find("Name")) name->setText(good.name);
    if (const auto note = cell.find("Note")) note->setText(good.note);
}
}  // namespace

// Opens each page of a folder in three shapes of window, and saves what it looks like.
int main(int argc, char** argv) {
    if (argc < 3) {
        fmt::print("gallery FOLDER-OF-PICTURES PAGE.qml...\n");
        return 2;
    }
    Application app({.headless = true});
    const fs::path pictures = argv[1];
    fs::create_directories(pictures);
    bool complete = true;
    for (const auto& [width, height] : {std::pair{1280, 720}, {1600, 720}, {960, 720}}) {
        app.resize(width, height);
        for (const fs::path file : std::span(argv + 2, argv + argc)) {
            const auto path = fs::absolute(file).replace_extension();
            const auto page = SceneObject::create(path, SceneObject::root());
            complete &= static_cast<bool>(page);
            if (!page) continue;
            for (const auto& [name, count] : {std::pair{"List", 40}, {"Grid", 5}})
                if (const auto cells = page->find(name)) cells->fill(count, SceneObject::FillCell(fill));
            for (int frame = 0; frame < 30; ++frame) {  // pages come in by the real clock
                app.advance(0.02);
                std::this_thread::sleep_for(std::chrono::milliseconds(10));
            }
            const auto picture = pictures / fmt::format("{}-{}x{}.png", path.stem().string(), width, height);
            complete &= app.shoot(picture);
            page->destroyNow();
            app.advance(0.02);
        }
    }
    return complete ? 0 : 1;
}
