/*
 * Follows pooled scene objects from registration through reuse to removal. The manager is a single
 * shared instance and ages its resources as app time advances. Handles such as "first" turn false
 * once their object is destroyed, which is how the tests see that something was freed.
 */
#include "TestApp.h"
#include "framework/unused/zqResourceManager.h"

namespace {
using zqResourceManagerTest = SceneFixture;

TEST_F(zqResourceManagerTest, ReturnedThingsAreHandedOutAgainAndFreedWhenNobodyAsks) {
    auto& resources = zqResourceManager::GetInstance();
    const auto path = write("Item { objectName: \"Hero\" }");
    bool told = false;
    resources.f_RegResource(
        "Quan Vũ", [&](const auto& parent) { return SceneObject::create(path, parent); },
        zqCallback(this, [&](const Value&) { told = true; }));
    const auto first = resources.f_Instantiate("Quan Vũ");
    first->moveTo(make("Item {}"));
    resources.f_UnInstantiate(first);
    // An object can be handed back once; a second return would let two users get the same one.
    EXPECT_THROW(resources.f_UnInstantiate(first), std::logic_error);
    EXPECT_EQ(resources.f_Instantiate("Quan Vũ"), first);
    // Time doesn't count against an object in use, however long it is held.
    app.advance(300);
    EXPECT_TRUE(first && resources.f_CheckIsHave("Quan Vũ"));
    resources.f_UnInstantiate(first);
    app.advance(60);
    EXPECT_TRUE(first);
    // Returned, it outlives 60 s but not 68. The registration lasts longer and goes, with its
    // callback, within the next 60 s.
    app.advance(8);
    EXPECT_FALSE(first);
    app.advance(60);
    EXPECT_TRUE(told);
    EXPECT_FALSE(resources.f_CheckIsHave("Quan Vũ"));
}

TEST_F(zqResourceManagerTest, ThingsCanBeFreedAtOnce) {
    auto& resources = zqResourceManager::GetInstance();
    const auto path = write("Item {}");
    std::string story;
    const auto add = [&](const char* kind) {
        resources.f_RegResource(
            kind, [&](const auto& parent) { return SceneObject::create(path, parent); },
            zqCallback(this, [&](const Value& data) { story += data.valueOr<std::string>(""); }), kind);
        return resources.f_Instantiate(kind);
    };
    const auto hero = add("hero"), sword = add("sword");
    // Unregistering destroys the object even though it was never returned, and calls back with the
    // data given at registration.
    resources.f_UnRegResource("hero");
    EXPECT_TRUE(!hero && sword);
    EXPECT_EQ(story, "hero");
    // This destroys the objects but keeps the registrations, so a sword can be made again.
    resources.f_ClearCatch();
    EXPECT_FALSE(sword);
    EXPECT_TRUE(resources.f_Instantiate("sword"));
    resources.f_Clear();
    EXPECT_FALSE(resources.f_CheckIsHave("sword"));
    // f_Clear drops the registrations without telling their callbacks.
    EXPECT_EQ(story, "hero");
}
}  // namespace
