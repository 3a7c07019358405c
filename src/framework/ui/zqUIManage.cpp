/*
 * Makes a page when the first message for its name arrives, passes messages on to it and frees it
 * some time after it has closed. A message that leaves its page closed also tells the hold pool,
 * moves the page to the end of pages_ and gives checkUnload a chance to run. The order of pages_
 * is therefore the order of closing, and unloading relies on it. A timer from the constructor
 * drives both unloading and the count of seconds without a touch.
 */
#include "framework/ui/zqUIManage.h"

#include <algorithm>

#include "engine/Log.h"
#include "framework/core/zqTimeEvent.h"
#include "framework/ui/BaseUIMessageDef.h"
#include "framework/ui/zqUIHoldPool.h"

namespace {
constexpr int kUnloadAfter = 120;  // seconds
constexpr int kMostClosed = 8;     // or earlier, when so many others have closed since
// Both the interval of the timer and what countIdle adds at each tick, so idle_ counts right only
// while the two agree.
constexpr int kCheckEvery = 5;

// Pages that outlive a scene lie above its own.
bool isAboveScene(const Ref<SceneObject>& place) { return place && place->staysAcrossScenes(); }
}  // namespace

zqUIManage& zqUIManage::GetInstance() {
    static zqUIManage manager;
    return manager;
}

// Built on first use, so pages can register from static initialisers of other files, in whatever
// order those run.
zqUIManage::Classes& zqUIManage::classes() {
    static Classes all;
    return all;
}

std::map<std::string, zqUIManage::Template, std::less<>>& zqUIManage::templates() {
    static std::map<std::string, Template, std::less<>> all;
    return all;
}

zqUIManage::zqUIManage() {
    zqTimeEvent::GetInstance().f_RegEvent(kCheckEvery, true, {}, zqCallback(this, [this](const Value&) {
                                              countIdle();
                                              checkUnload();
                                          }));
}

void zqUIManage::f_RegProfab(const std::string& strProfab, const std::string& strFullPath,
                             const std::string& strParent) {
    if (strParent.empty()) return logError("父级UI不能为空");
    if (strProfab.empty() || strFullPath.empty()) return logError("strProfab, strFullPath 不能为空");
    templates().try_emplace(strProfab, strFullPath, strParent);
}

std::vector<std::string> zqUIManage::f_BuiltPages() const {
    std::vector<std::string> names;
    for (const auto& [name, page] : classes())
        if (templates().contains(name)) names.push_back(name);
    return names;
}

bool zqUIManage::f_SendMsg(std::string_view strName, std::string_view strMessageType, const Value& oData) {
    if (strName.empty() || strMessageType.empty()) return false;
    auto* page = f_GetUIHandler(strName);
    if (!page) page = create(strName);
    if (!page) {
        logError("UI的Profab未找到{}", strName);
        return false;
    }
    // Must be read before the dispatch, which may open or close the page.
    const bool wasInView = page->f_IsOpen();
    page->DispatchEvent(strMessageType, oData);
    // Asks anew by name, since a handler may have kept the page open or opened it again. A page
    // that was closed before passes, too, and the pool then learns that it wasn't in view.
    if (strMessageType == BaseUIMessageDef::UI_CLOSE && !f_CheckUIIsOpen(strName)) {
        zqUIHoldPool::GetInstance().f_Closed(std::string(strName), wasInView);
        // Moves the page to the end and keeps the order of the others: when B closes, A B C
        // becomes A C B.
        std::ranges::stable_partition(pages_, [=](const auto& other) { return other != page; });
        checkUnload();
    }
    return true;
}

void zqUIManage::f_CloseAll(std::string_view strParent) {
    // A copy, because handlers may add or remove pages during the loop. A page that is destroyed
    // meanwhile reads as null and is skipped.
    const auto pages = pages_;
    for (const auto& page : pages) {
        if (!page) continue;
        const auto known = templates().find(page->m_strMonoName());
        // The message goes straight to the page, so what f_SendMsg does after a close, such as
        // telling the hold pool, isn't done here. Pages without a template are left alone.
        if (known != templates().end() && known->second.parent == strParent)
            page->DispatchEvent(BaseUIMessageDef::UI_CLOSE, {});
    }
}

zqUIBase* zqUIManage::f_GetUIHandler(std::string_view strUIName) const {
    for (const auto& page : pages_)
        if (page && page->m_strMonoName() == strUIName) return page.get();
    return nullptr;
}

bool zqUIManage::f_CheckUIIsOpen(std::string_view strUIName) const {
    const auto* page = f_GetUIHandler(strUIName);
    return page && page->f_IsOpen();
}

std::vector<zqUIBase*> zqUIManage::f_GetInView() const {
    std::vector<zqUIBase*> pages;
    for (const auto& page : pages_)
        if (page && page->f_IsOpen() && page->object().isOn("modal")) pages.push_back(page.get());
    // False sorts before true, so the pages of the scene come first whatever their opening number:
    // (false, 9) stands before (true, 2). The number decides only within each group.
    std::ranges::sort(pages, {}, [](const zqUIBase* page) {
        return std::pair(isAboveScene(page->object().parent()), page->f_GetOpening());
    });
    return pages;
}

// False only when this page outlives its scene and the named one doesn't. A name without a
// template, or whose parent isn't found, counts as part of the scene.
bool zqUIManage::f_Covers(std::string_view strName, const zqUIBase& page) const {
    const auto known = templates().find(strName);
    return !isAboveScene(page.object().parent()) ||
           (known != templates().end() && isAboveScene(SceneObject::root()->find(known->second.parent)));
}

void zqUIManage::f_RegUI(zqUIBase& page) {
    if (!f_GetUIHandler(page.m_strMonoName())) pages_.push_back(&page);
}

// One without a template stands in its scene already.
Ref<SceneObject> zqUIManage::find(std::string_view name) const {
    const auto known = templates().find(name);
    if (known == templates().end()) return SceneObject::root()->find(name);
    const auto parent = SceneObject::root()->find(known->second.parent);
    if (!parent) {
        logError("未找到注册的父级资源 {}", known->second.parent);
        return nullptr;
    }
    return SceneObject::create(known->second.path, parent);
}

zqUIBase* zqUIManage::create(std::string_view name) {
    // The class is looked up first, so that no object is made from a template that nothing could
    // run.
    const auto handler = classes().find(name);
    if (handler == classes().end()) return nullptr;
    const auto object = find(name);
    if (!object) return nullptr;
    object->setName(name);
    zqUIBase* page = nullptr;
    guarded(name, [&] { page = &handler->second(*object); });
    // The page is still null when its class failed to set it up, and the half-made object must not
    // stay behind.
    if (!page) object->destroyNow();
    return page;
}

// Whoever has closed first goes first. At most one page goes each time, so that the cost is spread.
void zqUIManage::checkUnload() {
    // The tests below dereference each page, so the dead ones have to go first.
    std::erase(pages_, nullptr);
    const auto isClosedFor = [](int seconds) {
        return [seconds](const auto& page) {
            // A held page is closed but still has to come back, so neither limit applies to it.
            return page->f_CheckCloseTimeOut(seconds) &&
                   !zqUIHoldPool::GetInstance().f_IsHeld(page->m_strMonoName());
        };
    };
    constexpr int kAtAll = -1;
    // With nine such pages the one that closed first goes at once; with eight or fewer it must
    // have been closed for kUnloadAfter seconds.
    const bool isCrowded = std::ranges::count_if(pages_, isClosedFor(kAtAll)) > kMostClosed;
    const auto idle = std::ranges::find_if(pages_, isClosedFor(isCrowded ? kAtAll : kUnloadAfter));
    if (idle == pages_.end()) return;
    // Copied and taken off the list before On_Destory runs, so its handlers can't find the page by
    // name any more, and changes they make to pages_ do no harm here.
    const auto page = *idle;
    pages_.erase(idle);
    guarded(page->m_strMonoName(), [&] { page->On_Destory(); });
    page->object().destroy();
}

// An empty name lets all widgets react again.
void zqUIManage::f_SetCurClickButton(std::string strClickButtonName,
                                     Callback<const std::string&> tCallbackClickButton) {
    guarded_ = std::move(strClickButtonName);
    guardedCallback_ = std::move(tCallbackClickButton);
}

void zqUIManage::f_ClickAccepted() const {
    // Copies, since the callback may set the next guarded widget and so replace both members while
    // it runs.
    const auto callback = guardedCallback_;
    const auto name = guarded_;
    callback(name);
}

void zqUIManage::f_RegClickSleep(int iSecond, Callback<int> tccCallback) {
    sleepAfter_ = iSecond;
    sleepCallback_ = std::move(tccCallback);
    idle_ = 0;
}

void zqUIManage::countIdle() {
    if (!sleepCallback_) return;
    // Compares before it adds. With a limit of 10 and no touch, the ticks leave idle_ at 5, 10 and
    // 15; the fourth calls back with 15 and leaves 5.
    if (idle_ > sleepAfter_) sleepCallback_(std::exchange(idle_, 0));
    idle_ += kCheckEvery;
}
