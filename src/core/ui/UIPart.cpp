/*
 * Lets a page, or a cell within it, fill its widgets by name and react to the player. Each setter
 * finds its widget below root_ through f_GetObject, which logs a missing one, and then leaves it
 * alone. Handlers for clicks, input and list cells run later: they go through view_, and first
 * take its f_Work, which is held until they are done. They must not rely on the part that
 * registered them, for a cell's part lives only while fill shows that cell.
 */
#include "core/ui/UIPart.h"

#include "core/data/ModelLook.h"
#include "core/data/ReddotMessagePool.h"
#include "core/data/ResourceCommonDT.h"
#include "core/data/UserData.h"
#include "core/res/AudioManager.h"
#include "core/ui/CommonParams.h"
#include "core/ui/UIFeedback.h"
#include "core/ui/UIHoldings.h"
#include "core/ui/UITexts.h"
#include "core/util/FormulaTools.h"
#include "engine/Log.h"
#include "framework/ui/zqUIBase.h"
#include "framework/ui/zqUIEventListener.h"
#include "look/Model.h"

namespace {
// Experience says what the guild adds to it.
std::string countOf(const ResourceCommonDT& resource) {
    // An amount of 0 leaves the icon without a number.
    if (resource.mResourceNum == 0) return {};
    const auto count = f_CountToChineseStr(resource.mResourceNum);
    const bool isExp =
        resource.mResourceType == EM_ResourceType::Money && resource.mResourceId == eUserAttr_Exp;
    const int bonus = isExp ? FormulaTools::f_Exp2AddExp(resource.mResourceNum) : 0;
    return bonus > 0 ? fmt::format("{}[goldText]（+{}）[-]", count, f_CountToChineseStr(bonus)) : count;
}

// From its page on, for a cell alone is called "3".
std::string placeOf(const SceneObject& object) {
    // Climbs until it meets the page or runs out of parents, so a cell reads like "Bag/List/3".
    const auto above = object.parent();
    return above && !object.get<zqUIBase>() ? placeOf(*above) + '/' + object.name() : object.name();
}
}  // namespace

UIPart::Click::Click(std::string_view widget, PageCall page)
    : Click(widget, [page = std::move(page)](UIPart&, SceneObject&) { f_OpenPage(page); }) {}

// A part asks its view for the work. One that is its own view has to stop here, or it would call
// itself without end.
UIPart::Work UIPart::f_Work() { return view_ == this ? f_WorkOfNobody() : view_->f_Work(); }

UIPart::Work UIPart::f_WorkOfNobody() {
    static PoolSet nobodys;
    return {nullptr, nobodys};
}

Ref<SceneObject> UIPart::f_GetObject(std::string_view widget) const {
    // An empty name means the part's own root, which has to be set before any of these calls.
    if (widget.empty()) return root_;
    const auto found = root_->find(widget);
    if (!found) logError("{} has no {}", placeOf(*root_), widget);
    return found;
}

void UIPart::f_Set(std::string_view widget, const char* property, const SceneObject::Property& value) {
    if (const auto object = f_GetObject(widget)) object->set(property, value);
}

void UIPart::f_SetActive(std::string_view widget, bool active) {
    if (const auto object = f_GetObject(widget)) object->setActive(active);
}

void UIPart::f_SetWhyNot(std::string_view button, std::string why, bool canPay) {
    const auto object = f_GetObject(button);
    if (!object) return;
    // Grey doesn't always mean refused. With a reason, a tap shows the reason; with none but
    // canPay false, the button is grey and a tap still runs its action.
    object->setGrey(!why.empty() || !canPay);
    zqUIEventListener::Get(*object).parameter = std::move(why);
}

void UIPart::f_SetResource(std::string_view widget, const ResourceCommonDT& resource) {
    const auto icon = f_GetObject(widget);
    if (!icon) return;
    icon->setSprite(std::to_string(resource.mIcon));
    icon->set("quality", resource.mImportant);
    icon->set("name", resource.mName);
    icon->set("count", countOf(resource));
    icon->set("fragment", f_JudgeIsFragement(resource.mResourceType));
    icon->setGrey(resource.isGray);
    f_RegClickEvent(
        {{widget, [resource](UIPart&, SceneObject&) { f_OpenPage(ResourceDetailParam{resource}); }}});
}

void UIPart::f_SetResources(std::string_view list, const std::vector<ResourceCommonDT>& resources) {
    // The callback holds its own copy of the resources, so the caller's vector may go away. The
    // cell's template needs a widget called "Icon".
    fill(list, static_cast<int>(resources.size()), [resources](UIPart&, UIPart& cell, int index) {
        cell.f_SetResource("Icon", resources[static_cast<std::size_t>(index)]);
    });
}

Ref<Model> UIPart::f_SetRole(std::string_view widget, const RoleLook& look) {
    const auto hero = f_GetObject(widget);
    if (!hero) return nullptr;
    hero->setActive(look.model != 0);
    if (!look.model) return nullptr;
    hero->set("model", std::to_string(look.model));
    // A model that is already there is used again, and "Stand" starts only if something else is
    // playing, so showing the page anew doesn't make the figure jump.
    auto* known = hero->get<Model>();
    auto& model = known ? *known : hero->add<Model>();
    if (model.playing() != "Stand") model.play("Stand", true);
    return &model;
}

void UIPart::f_RegClickEvent(std::initializer_list<Click> clicks) {
    for (const auto& click : clicks)
        if (const auto widget = f_GetObject(click.widget)) f_RegClick(*widget, click);
}

void UIPart::f_RegClick(SceneObject& widget, const Click& click) {
    // Captures the view and a copy of the call, not this, since the part may be a cell's that is
    // gone by the time of the click.
    const auto handler = [view = view_, call = click.call](const Ref<SceneObject>& clicked, const Value&,
                                                           const Value&) {
        const auto work = view->f_Work();
        // Read at the click and not at registration, so f_SetWhyNot may come before or after this
        // and may change its answer at any time.
        const auto* whyNot = zqUIEventListener::Get(*clicked).parameter.get<std::string>();
        whyNot && !whyNot->empty() ? Ui_Trip(*whyNot) : call(*view, *clicked);
        // Refused taps sound as well.
        AudioManager::GetInstance().f_PlayAudioButtle();
    };
    zqUIEventListener::Get(widget).f_RegClick(VoidDelegateV2(self_, handler));
    widget.setSubject(click.subject);
}

void UIPart::f_RegExits(const Click::Call& close) {
    // The exits are at hand as objects, so the empty widget name is never looked up.
    for (const auto& exit : root_->exits()) f_RegClick(*exit, {"", close});
}

void UIPart::hear(std::string_view widget, InputEvent::Kind kind,
                  std::function<void(UIPart&, const InputEvent&)> call) {
    const auto object = f_GetObject(widget);
    if (!object) return;
    // Unlike a click, this neither heeds the reason from f_SetWhyNot nor plays a sound.
    const auto handler = [view = view_, call = std::move(call)](const InputEvent& event) {
        const auto work = view->f_Work();
        call(*view, event);
    };
    zqUIEventListener::Get(*object).f_RegEvent(kind, {self_, handler});
}

void UIPart::f_RegReddot(std::string_view widget, std::vector<Reddot> types) {
    const auto object = f_GetObject(widget);
    if (!object) return;
    const auto show = [object](int count) { object->set("dot", count > 0); };
    // The pool has to exist by now. It gets the callback that turns the dot on for any count above
    // 0.
    DataPool::m_ReddotMessagePool->f_Reg(std::move(types), object, Callback<int>(self_, show));
}

void UIPart::fill(std::string_view list, int count, std::function<void(UIPart&, UIPart&, int)> show) {
    const auto object = f_GetObject(list);
    if (!object) return;
    object->fill(count, SceneObject::FillCell(
                            self_, [view = view_, show = std::move(show)](SceneObject& root, int index) {
                                // Taken anew for each cell, because the list calls this and not
                                // the view.
                                const auto work = view->f_Work();
                                UIPart cell(root, *view);
                                show(*view, cell, index);
                            }));
}
