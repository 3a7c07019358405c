#pragma once
#include <functional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/SceneObject.h"
#include "framework/core/zqCallback.h"

// Hands out things that are made again and again, such as the heroes on a page, and takes them back for the
// next one who asks. What nobody asks for within a minute is freed, a piece at a time.
class zqResourceManager : public Target {
public:
    using Maker = std::function<Ref<SceneObject>(const Ref<SceneObject>& parent)>;

    static zqResourceManager& GetInstance();

    // Says how things of that name are made. When the last of them is freed, `recycled` is told.
    void f_RegResource(std::string strModelName, Maker make, zqCallback recycled = {}, Value data = {});
    bool f_CheckIsHave(std::string_view strModelName) const;
    void f_UnRegResource(std::string_view strModelName);

    // Gives one that is switched on and waits out of sight to be moved to its place.
    Ref<SceneObject> f_Instantiate(std::string_view strModelName);
    void f_UnInstantiate(const Ref<SceneObject>& object);

    // Frees all things, also those in use. The second forgets how they are made, too, and tells nobody.
    void f_ClearCatch();
    void f_Clear();

private:
    struct Instance {
        Ref<SceneObject> object;
        double freedAt = 0;
    };
    struct Resource {
        std::string name;
        Maker make;
        zqCallback recycled;
        Value data;
        double lastUse;
        std::vector<Instance> free, used;
    };

    zqResourceManager();
    void recycle();
    static void destroyAll(Resource& resource);
    Ref<SceneObject> store();

    std::vector<Resource> resources_;
    Ref<SceneObject> store_;
};
