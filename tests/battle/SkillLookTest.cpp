/*
 * Gathers the effect and sound names that f_GetSkillLook gives for seven weapons, six camps and
 * each skill of m_MagicSC, then creates every effect once and looks up every sound once.
 */
#include "battle/FightFixture.h"
#include "battle/SkillLook.h"
#include "core/res/SoundTable.h"
#include "look/Effect.h"
#include "tables/SkillTables.h"

namespace {
struct SkillLookTest : FightFixture {};

TEST_F(SkillLookTest, EveryBlowIsSeenAndHeard) {
    const auto field = SceneObject::createGroup("Field", SceneObject::root());
    const auto shows = [&](const std::string& effect) {
        // Whatever is logged from here on counts against this effect, so the lines of the one
        // before must go first.
        lines.clear();
        Effect::create(effect, field)->object().destroyNow();
        return lines.empty();
    };
    // Many skills share a look; the sets leave one try for each name.
    std::set<std::string> blows, sounds;
    for (const auto* weapon : {"swing", "twin", "thrust", "guard", "shoot", "throw", "cast"})
        for (int camp = 0; camp <= 5; ++camp)
            for (const auto& magic : tables::m_MagicSC.f_GetAll()) {
                const auto look = f_GetSkillLook(&magic, camp, weapon);
                blows.insert(look.blow);
                if (!look.flight.empty()) blows.insert(look.flight);
                if (magic.iClass > 1) blows.insert(look.blow + "/field");
                if (magic.iClass > 1 && magic.iTarget == 1) blows.insert(look.blow + "/impact");
                sounds.insert(look.sound);
            }
    for (const auto& blow : blows) EXPECT_TRUE(shows(blow)) << blow;
    for (const auto& sound : sounds) EXPECT_TRUE(f_GetSound(sound)) << sound;
}
}  // namespace
