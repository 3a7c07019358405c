#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "framework/net/SockBaseDT.h"

// All that the game gives, sells or costs is one of these.
enum class EM_ResourceType : std::uint8_t {
    None,
    Money,  // any of the player's numbers; the id is an EM_UserAttrType
    Good,
    AwakenEquip,
    Card,
    CardFragment,
    Equip,
    EquipFragment,
    Treasure,
    TreasureFragment,
    Fashion,
};

struct ResourceAwardMsg {
    u8 resourceType;
    i32 resourceId;
    i32 resourceNum;
};
static_assert(sizeof(ResourceAwardMsg) == 9);

// So many of one thing, with what the player reads about it.
struct ResourceCommonDT {
    // The type may be a number, as tables and messages have it.
    template <class Type>
    ResourceCommonDT(Type resourceType, int resourceId, int resourceNum)
        : mResourceType(static_cast<EM_ResourceType>(resourceType)),
          mResourceId(resourceId),
          mResourceNum{resourceNum} {
        UpdateTemplateData();
    }
    ResourceCommonDT(const ResourceAwardMsg& msg)
        : ResourceCommonDT(msg.resourceType, msg.resourceId, msg.resourceNum) {}

    EM_ResourceType mResourceType;
    int mResourceId;
    i32 mResourceNum;

    std::string mName;
    int mIcon = 0;
    int mImportant = 1;  // quality, which gives the colour of the name and the frame of the icon
    std::string_view mDesc;
    bool isGray = false;  // for the page that shows it

private:
    void UpdateTemplateData();
};

using AwardList = std::vector<ResourceCommonDT>;
