/*
 * Shows one resource with its icon, held number and description and, when it is a box, the things
 * in it. The contents come from the award pool that the box's table row points to. Touching one of
 * them opens this same class again under its second registered name, with that thing as the
 * parameter.
 */
#include "core/data/AwardTexts.h"
#include "core/ui/CommonParams.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIFramwork.h"
#include "core/ui/UIHoldings.h"
#include "tables/GeneralTables.h"

namespace {
// Only goods whose iEffect is 5 have contents, and their iEffectData is then the id of an award
// pool: 301 there gives the awards of pool 301. Other resources, and goods without a table row,
// give an empty list, which hides the contents area in f_Show.
AwardList contentsOf(const ResourceCommonDT& resource) {
    constexpr int kBox = 5;
    if (resource.mResourceType != EM_ResourceType::Good) return {};
    const auto goods = tables::m_BaseGoodsSC.f_GetSC(resource.mResourceId);
    return goods && goods->iEffect == kBox ? f_GetAwardPoolDTByAwardId(goods->iEffectData) : AwardList();
}

// Tells about a thing whose icon the player touched, or what is in it when it is a box to choose from. Under
// its second name it tells about one of these.
class ResourceCommonItemDetailPage : public PageWith<ResourceDetailParam> {
    void f_Show() override {
        const auto& data = f_Param().resource;
        const auto contents = contentsOf(data);
        f_SetText("Title", data.mResourceType == EM_ResourceType::Good ? "Thông tin" : "Chi tiết");
        f_SetResource("Icon", data);
        f_SetText("HaveNum", f_GetHeldText(data));
        f_SetText("Desc", data.mDesc);
        f_SetActive("MutiItemContent", !contents.empty());
        f_Fill("MutiItemParent", contents, &ResourceCommonItemDetailPage::showContent);
    }
    void showContent(UIPart& cell, const ResourceCommonDT& content) {
        cell.f_SetResource("Icon", content);
        // The handler keeps its own copy of the content, because the click comes long after this
        // call and its reference have ended.
        cell.f_RegClickEvent({{"Icon", [content](UIPart&, SceneObject&) {
                                   f_OpenPage(PageCall::f_ByName("ResourceCommonItemDetail2Page",
                                                                 ResourceDetailParam{content}));
                               }}});
    }
};

const PageOf<ResourceCommonItemDetailPage> page(ResourceDetailParam::page, UIPlace::AboveAll);
const PageOf<ResourceCommonItemDetailPage> page2("ResourceCommonItemDetail2Page", UIPlace::AboveAll);
}  // namespace
