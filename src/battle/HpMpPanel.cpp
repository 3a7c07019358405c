#include "battle/HpMpPanel.h"

#include <fmt/format.h>

#include "tables/SkillTables.h"

namespace {
constexpr std::size_t kIcons = 4;
constexpr double kHeight = 64, kRise = 24;  // in a step

struct BufIcon {
    std::string icon, arrow;
};
BufIcon iconOf(int id) {
    const auto buf = tables::m_BufSC.f_GetSC(id);
    if (!buf || buf->iType < 1 || buf->iType > 7) return {};
    if (buf->iType == 1)
        return {fmt::format("Buf_1_{}", buf->iPara), buf->iParaY < 1 ? "Buf_down" : "Buf_up"};
    const char* arrow = buf->iType < 7 ? "" : buf->iParaY < 10001 ? "Buf_down" : "Buf_up";
    return {fmt::format("Buf_{}", buf->iType), arrow};
}
}  // namespace

void HpMpPanel::f_Init(const FightRole& who, std::int64_t maxHp, bool isFoe) {
    maxHp_ = static_cast<double>(maxHp);
    object().set("name", who.name);
    object().set("foe", isFoe);
    object().set("mostAnger", who.f_GetMostAnger());
}

void HpMpPanel::f_Show(const FightState::Role& now) {
    object().set("health", static_cast<double>(now.hp) / maxHp_);
    object().set("anger", now.anger);
    // The newest tell most.
    const auto first = now.bufs.size() - std::min(now.bufs.size(), kIcons);
    for (std::size_t i = 0; i < kIcons; ++i) {
        const auto [icon, arrow] = first + i < now.bufs.size() ? iconOf(now.bufs[first + i]) : BufIcon{};
        const auto widget = object().find(fmt::format("Buf{}", i));
        widget->setSprite(icon);
        widget->set("arrow", arrow);
    }
}

void HpMpPanel::f_Avoid(const std::vector<const HpMpPanel*>& others) {
    const auto at = object().position();
    height_ = at.y;
    const auto covers = [&](const HpMpPanel* other) {
        const double room = object().number("reach") + other->object().number("reach");
        return std::abs(other->height_ - height_) < kHeight &&
               std::abs(other->object().position().x - at.x) < room;
    };
    for (auto other = others.begin(); (other = std::ranges::find_if(others, covers)) != others.end();)
        height_ = (*other)->height_ - kHeight;
    const double change = std::clamp(at.y - height_ - lift_, -kRise, kRise);
    if (change != 0) object().set("lift", lift_ += change);
}
