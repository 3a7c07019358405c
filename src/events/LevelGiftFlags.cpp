/*
 * Keeps one flag for each level gift in local data, as entries such as "12;0" joined by "#", where
 * 0 means still waiting and 1 means done.
 */
#include "events/LevelGiftFlags.h"

#include "core/util/LocalDataTools.h"
#include "framework/util/BaseTools.h"

std::map<int, bool> f_GetLevelGiftFlags() {
    std::map<int, bool> flags;
    const auto kept = LocalDataTools::f_GetLocalDataIfNotExitSetData(EM_LocalDataType::LevelGift, "");
    for (const auto& entry : BaseTools::f_String2ArrayString(kept, "#"))
        if (const auto parts = BaseTools::f_String2ArrayInt(entry); parts.size() > 1)
            flags[parts[0]] = parts[1] == 0;
    return flags;
}

void CreatLocalDataLevelGift(int id, bool check) {
    auto flags = f_GetLevelGiftFlags();
    // A new id takes check as it is. A known id can only go from waiting to done: passing true
    // again changes nothing, so a gift already shown doesn't return.
    const auto [flag, isNew] = flags.try_emplace(id, check);
    if (!isNew && !check) flag->second = false;
    std::string kept;
    for (const auto& [gift, waits] : flags)
        kept += fmt::format("{}{};{}", kept.empty() ? "" : "#", gift, waits ? 0 : 1);
    LocalDataTools::f_SetLocalData(EM_LocalDataType::LevelGift, kept);
}
