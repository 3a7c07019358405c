/*
 * Carries a page from its making through opening, covering and closing. f_Create finds the panel,
 * registers the page and binds the messages; after that dispatched events call the UI_ methods,
 * which use show to switch the widgets. opening_, closed_ and closedAt_ keep what is needed to
 * order pages and to tell how long one has been closed.
 */
#include "framework/ui/zqUIBase.h"

#include <cmath>

#include "engine/Log.h"
#include "engine/MainLoop.h"
#include "framework/ui/BaseUIMessageDef.h"
#include "framework/ui/zqUIManage.h"

void zqUIBase::f_Create() {
    // Comes first, as it sets the name that the error below reports.
    FLEventDispatcherMono::f_Create();
    panel_ = object().find("Panel");
    // Thrown before f_RegUI, so the manager gets no page without a panel.
    if (!panel_) throw std::logic_error("UI模板没有找到相应的Panel, f_Create,功能失效 " + m_strMonoName());
    zqUIManage::GetInstance().f_RegUI(*this);
    f_CustomAwake();
    f_InitMessage();
    InitRaddot();
    show(false);  // only now, so that its widgets know whether they themselves are on
}

void zqUIBase::f_InitMessage() {
    AddEventListener(BaseUIMessageDef::UI_OPEN, {this, &zqUIBase::UI_OPEN});
    AddEventListener(BaseUIMessageDef::UI_CLOSE, {this, &zqUIBase::UI_CLOSE});
    AddEventListener(BaseUIMessageDef::UI_HOLD, {this, &zqUIBase::UI_HOLD});
    AddEventListener(BaseUIMessageDef::UI_UNHOLD, {this, &zqUIBase::UI_UNHOLD});
}

Ref<SceneObject> zqUIBase::f_GetObject(std::string_view strName) {
    // An entry that is null, because the widget is gone or was never found, is looked up again.
    if (const auto known = objects_.find(strName); known != objects_.end() && known->second)
        return known->second;
    const auto found = object().find(strName);
    if (!found) logError("{} has no {}", m_strMonoName(), strName);
    return objects_[std::string(strName)] = found;
}

// Where only its panel is hidden, a page stays in the scene and costs a little in every frame.
void zqUIBase::show(bool shown) {
    panel_->setActive(shown);
    object().setActive(shown || alwaysUpdates_);
}

void zqUIBase::UI_OPEN(const Value&) {
    // One count for all pages, so the page opened last has the highest number.
    static int openings = 0;
    opening_ = ++openings;
    show(true);
    closed_ = false;
    UpdateReddotUI();
}

void zqUIBase::UI_CLOSE(const Value&) {
    show(false);
    closed_ = true;
    closedAt_ = MainLoop::instance().realTime();
}

// Leaves closed_ alone: being covered doesn't start the time-out of an open page.
void zqUIBase::UI_HOLD(const Value&) { show(false); }

void zqUIBase::UI_UNHOLD(const Value&) {
    UpdateReddotUI();
    show(true);
    closed_ = false;  // it may have been opened above itself, and closed there
}

bool zqUIBase::f_CheckCloseTimeOut(int iSeconds) const {
    // Counts whole seconds: for 5 it becomes true at 6, not at 5.5. The small addition keeps a
    // rounding error from turning 6 into 5.
    return closed_ && std::floor(MainLoop::instance().realTime() - closedAt_ + 1e-6) > iSeconds;
}

void zqUIBase::f_RegClickEvent(std::string_view strObj, VoidDelegateV2 callback, Value data1, Value data2) {
    f_RegClickEvent(f_GetObject(strObj), std::move(callback), std::move(data1), std::move(data2));
}

void zqUIBase::f_RegClickEvent(const Ref<SceneObject>& obj, VoidDelegateV2 callback, Value data1,
                               Value data2) {
    if (!obj) return;  // f_GetObject has told the log
    zqUIEventListener::Get(*obj).f_RegClick(std::move(callback), std::move(data1), std::move(data2));
}

void zqUIBase::f_RegPressEvent(const Ref<SceneObject>& obj, VoidDelegateV2 callback, Value data1) {
    if (obj) zqUIEventListener::Get(*obj).f_RegPress(std::move(callback), std::move(data1));
}

void zqUIBase::f_UnRegClickEvent(const Ref<SceneObject>& obj) {
    if (!obj) return;
    // Clicks and presses are registered with the same relay, so removing it ends both.
    if (auto* relay = obj->get<zqUIEventListener>()) obj->remove(*relay);
}
