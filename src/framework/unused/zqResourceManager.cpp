/*
 * Keeps scene objects for reuse, grouped by the name of the resource that makes them.
 * f_Instantiate hands out a waiting object or makes a new one and notes it as used;
 * f_UnInstantiate moves it to the free ones and puts it to rest under the store. A repeating timer
 * runs recycle(), which destroys what has waited too long and later drops resources that nobody
 * uses.
 */
#include "framework/unused/zqResourceManager.h"

#include <algorithm>

#include "engine/Log.h"
#include "engine/MainLoop.h"
#include "framework/core/zqTimeEvent.h"

namespace {
constexpr double kKeepFor = 61;  // seconds
constexpr int kRecycleEvery = 6;

double now() { return MainLoop::instance().realTime() + 1e-6; }
}  // namespace

zqResourceManager& zqResourceManager::GetInstance() {
    static zqResourceManager manager;
    return manager;
}

zqResourceManager::zqResourceManager() {
    zqTimeEvent::GetInstance().f_RegEvent(kRecycleEvery, true, {},
                                          zqCallback(this, [this](const Value&) { recycle(); }));
}

void zqResourceManager::f_RegResource(std::string strModelName, Maker make, zqCallback recycled, Value data) {
    // Names must be unique, since each lookup stops at the first match.
    if (f_CheckIsHave(strModelName)) throw std::logic_error("已经包含有此对象 " + strModelName);
    resources_.push_back(
        {std::move(strModelName), std::move(make), std::move(recycled), std::move(data), now(), {}, {}});
}

bool zqResourceManager::f_CheckIsHave(std::string_view strModelName) const {
    return std::ranges::find(resources_, strModelName, &Resource::name) != resources_.end();
}

Ref<SceneObject> zqResourceManager::f_Instantiate(std::string_view strModelName) {
    const auto resource = std::ranges::find(resources_, strModelName, &Resource::name);
    if (resource == resources_.end()) throw std::logic_error("未找到模板对象" + std::string(strModelName));
    // Something else may have destroyed an object while it waited; its empty entry must go before
    // the front one is handed out.
    std::erase_if(resource->free, [](const Instance& free) { return !free.object; });
    Instance instance;
    if (resource->free.empty()) {
        instance.object = resource->make(store());
        // When the maker gives nothing, the caller gets nothing, and neither the used list nor the
        // last use changes.
        if (!instance.object) return nullptr;
    } else {
        // Returned objects are added at the end, so the front one has waited longest.
        instance = resource->free.front();
        resource->free.erase(resource->free.begin());
    }
    resource->lastUse = now();
    resource->used.push_back(instance);
    // A reused object is still below the inactive store here; moving it into the scene is left to
    // the caller.
    instance.object->setActive(true);
    return instance.object;
}

void zqResourceManager::f_UnInstantiate(const Ref<SceneObject>& object) {
    if (!object) return;
    for (auto& resource : resources_) {
        const auto used = std::ranges::find(resource.used, object, &Instance::object);
        // The object does not say which resource it came from, so each used list is searched. One
        // that is in none, for instance returned twice, ends in the exception below.
        if (used == resource.used.end()) continue;
        resource.used.erase(used);
        resource.lastUse = now();
        resource.free.push_back({object, now()});
        object->setActive(false);
        object->moveTo(store());
        return;
    }
    throw std::logic_error("2未找到模板对象,回收失败" + object->name());
}

void zqResourceManager::recycle() {
    // What was freed at 100 seconds goes in the first run from 161 on.
    const double before = now() - kKeepFor;
    for (auto& resource : resources_) {
        // Each free list is in order of time, so the first match is its oldest. The run ends after
        // one, so at most one waiting object is destroyed per run.
        const auto old =
            std::ranges::find_if(resource.free, [&](const Instance& free) { return free.freedAt <= before; });
        if (old == resource.free.end()) continue;
        if (old->object) old->object->destroyNow();
        resource.free.erase(old);
        return;
    }
    // Used objects that were destroyed elsewhere leave empty entries, which would keep their
    // resource from ever counting as idle.
    for (auto& resource : resources_)
        std::erase_if(resource.used, [](const Instance& used) { return !used.object; });
    const auto idle = std::ranges::find_if(resources_, [&](const Resource& resource) {
        return resource.used.empty() && resource.free.empty() && resource.lastUse <= before;
    });
    // Reached only when no waiting object was due, and drops one resource at most.
    if (idle != resources_.end()) f_UnRegResource(idle->name);
}

void zqResourceManager::f_UnRegResource(std::string_view strModelName) {
    const auto registered = std::ranges::find(resources_, strModelName, &Resource::name);
    if (registered == resources_.end()) return;
    // Taken out of the list before the callback runs, so that the callback may register the same
    // name again. recycle() passes a name that lives in this very entry, so strModelName must not
    // be used from here on.
    auto resource = std::move(*registered);
    resources_.erase(registered);
    destroyAll(resource);
    resource.recycled(resource.data);
}

void zqResourceManager::f_ClearCatch() {
    // Destroys the objects in use as well as the waiting ones. The resources stay registered and
    // can make new ones.
    for (auto& resource : resources_) destroyAll(resource);
}

void zqResourceManager::f_Clear() {
    f_ClearCatch();
    // Unlike f_UnRegResource, this does not call the recycled callbacks.
    resources_.clear();
}

void zqResourceManager::destroyAll(Resource& resource) {
    for (auto* instances : {&resource.free, &resource.used}) {
        for (const auto& instance : *instances)
            if (instance.object) instance.object->destroyNow();
        instances->clear();
    }
}

// What waits here outlives the scene that it was used in.
Ref<SceneObject> zqResourceManager::store() {
    // Made when first needed, and made anew if the reference has become empty.
    if (store_) return store_;
    store_ = SceneObject::createGroup("Store", SceneObject::root());
    store_->setActive(false);
    store_->keepAcrossScenes();
    return store_;
}
