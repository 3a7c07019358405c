#include "battle/SkillLook.h"

#include <fmt/format.h>

#include <array>
#include <map>

#include "tables/SkillTables.h"

namespace {
constexpr int kMagical = 2, kHealing = 3;

// What a skill leaves behind shows what it is made of.
std::string elementOf(const MagicDT& magic) {
    static constexpr std::array kElements{"", "", "thunder", "fire", "poison", "shadow"};  // by BufDT::iType
    for (const auto& left : magic.aBuf)
        if (const auto buf = tables::m_BufSC.f_GetSC(left.iBufId))
            if (buf->iType > 1 && buf->iType < static_cast<int>(kElements.size()))
                return kElements[static_cast<std::size_t>(buf->iType)];
    return {};
}

// What fills the field is heard, too.
std::string soundOf(const std::string& blow) {
    static const std::map<std::string_view, std::string> kSounds{
        {"fire", "HitFire"},     {"frost", "HitFrost"}, {"thunder", "HitThunder"}, {"poison", "HitPoison"},
        {"shadow", "HitShadow"}, {"wind", "HitWind"},   {"cast", "HitWind"}};
    const auto sound = kSounds.find(blow);
    return sound == kSounds.end() ? "HitSlam" : sound->second;
}
}  // namespace

SkillLook f_GetSkillLook(RowRef<MagicDT> magic, int camp, const std::string& weapon) {
    static constexpr std::array kCamps{"thunder", "frost", "wind", "fire", "shadow"};
    const auto home = static_cast<std::size_t>(camp) % kCamps.size();
    if (magic && magic->iType == kHealing) return {"heal", "", "HitHeal"};
    const bool isMagical = magic && magic->iType == kMagical, isSkill = magic && magic->iClass > 1;
    auto blow = isSkill ? elementOf(*magic) : "";
    if (blow.empty()) blow = isMagical ? kCamps[home] : weapon;
    const auto with = [&](const std::string& flight, const char* sound) {
        return SkillLook{blow, flight, isSkill ? soundOf(blow) : sound};
    };
    if (weapon == "shoot") return with("arrow", isMagical ? "HitMagic" : "HitArrow");
    if (weapon == "throw" || weapon == "cast" || isMagical)
        return with(fmt::format("orb{}", home), "HitMagic");
    return with("", weapon == "thrust" ? "HitSpear" : "HitBlade");
}
