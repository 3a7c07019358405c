/*
 * Maps the names that the game asks for to the client's own recordings, with a volume and the part
 * to play. optionsOf in AudioManager multiplies the volume by the player's setting, and
 * ResourceManager takes the recording when no clip was sent. The table is fixed at compile time,
 * so pointers and spans into it stay valid for the whole run.
 */
#include "core/res/SoundTable.h"

#include <algorithm>

namespace {
constexpr double kMusic = 0.2;  // behind the rest
// With the effect setting at 0.5 a blow plays at 0.175.
constexpr double kBlow = 0.35;

// Columns are name, recording, volume and part; what a row leaves out takes the default of
// SoundRow. Names may share a recording, but a name should occur once, since the first match wins.
// A part below 1, as for TreasureInten, also makes optionsOf set a fade. For music, volumeOf reads
// the rows of MainMusic and BattleVictory alone, so a new volume in another music row changes
// nothing there. begin adds a number to BattleMusic and challenge, so each needs its numbered
// rows.
constexpr SoundRow kSounds[]{
    {"ButtonNormal", "click", 0.8},
    {"UI_Close", "close", 0.8},
    {"WheelPeg", "peg", 0.8},
    {"CardTurns", "card"},

    {"Gain_Whith", "gain-white", 0.5},
    {"Gain_Purple", "gain-purple", 0.5},
    {"Gain_Orange", "gain-orange", 0.5},
    {"Gain_Red", "gain-red", 0.5},
    {"Omen", "omen"},
    {"TenRaffle", "hero", 0.5},
    {"TenRaffle2", "hero-of-ten", 0.5},

    {"CardUpLevel", "level", 0.5},
    {"CardRefine", "rise", 0.5},
    {"Awaken", "awaken"},
    {"SkyLife", "star"},
    {"ArtifactUp", "artifact"},
    {"BattleFormLight", "formation"},
    {"WearEquipment", "wear"},
    {"EquipInten", "forge", 0.5},
    {"EquipRefine", "temper", 0.5},
    {"EquipStarUp", "star"},
    {"EquipStar", "stars"},
    {"TreasureInten", "treasure-feed", 0.5, 0.5},
    {"TreasureRfine", "treasure-refine", 0.5, 0.5},
    {"Recycle_02", "furnace", 0.5},
    {"Rebirth", "rebirth"},

    {"FitMagic", "joint-skill", 0.3},
    {"HitBlade", "blade", kBlow},
    {"HitSpear", "spear", kBlow},
    {"HitArrow", "arrow", kBlow},
    {"HitMagic", "magic", kBlow},
    {"HitHeal", "heal", kBlow},
    {"HitMiss", "miss", kBlow},
    {"HitSlam", "slam", kBlow},
    {"HitFire", "fire", kBlow},
    {"HitFrost", "frost", kBlow},
    {"HitThunder", "thunder", kBlow},
    {"HitPoison", "poison", kBlow},
    {"HitShadow", "shadow", kBlow},
    {"HitWind", "gale", kBlow},
    {"Critical", "critical", kBlow},
    {"Fall", "fall", kBlow},
    {"Skill", "skill", kBlow},
    {"Victory1", "victory-1", 0.5},
    {"Victory2", "victory-2", 0.5},
    {"Victory3", "victory-3", 0.5},

    {"role0", "man"},
    {"role1", "lady"},
    {"Intro_Boy", "man"},
    {"Intro_Girl", "lady"},

    {"LoginBgMusic", "menu", kMusic},
    {"MainMusic", "menu", kMusic},
    {"Loading", "menu", kMusic},
    {"UI_Dungeon", "campaign", kMusic},
    {"UI_Challenge", "arena", kMusic},
    {"UI_Arena", "arena", kMusic},
    {"UI_Rank", "arena", kMusic},
    {"UI_Legion", "guild", kMusic},
    {"ChargeShop", "shop", kMusic},
    {"BattleMusic1", "battle-river", kMusic},
    {"BattleMusic2", "battle-pass", kMusic},
    {"BattleMusic3", "battle-river", kMusic},
    {"BattleMusic4", "battle-pass", kMusic},
    {"BattleMusic5", "battle-river", kMusic},
    {"BattleMusic6", "battle-pass", kMusic},
    {"challenge1", "duel", kMusic},
    {"challenge2", "duel", kMusic},
    {"challenge3", "duel", kMusic},
    {"challenge4", "duel", kMusic},
    {"challenge5", "duel", kMusic},
    {"challenge6", "duel", kMusic},
    {"BattleVictory", "victory", 0.45},  // as loud as the fight before it
    {"BattleFail", "defeat", kMusic},
};
}  // namespace

std::span<const SoundRow> f_GetSounds() { return kSounds; }

// Compares names exactly, case included, and walks the rows in order. A name without a row gives
// null, which optionsOf and f_GetAudioClip test for.
const SoundRow* f_GetSound(std::string_view name) {
    const auto* row = std::ranges::find(kSounds, name, &SoundRow::name);
    return row == std::end(kSounds) ? nullptr : row;
}
