#pragma once
#include <functional>
#include <map>
#include <string>
#include <string_view>
#include <vector>

#include "framework/ui/zqUIBase.h"

// The one door to all pages. Whoever wants a page opened, closed or told something sends a message to its
// name; the page is made when the first message reaches it, and freed again when it has stayed closed for two
// minutes, or when many others have closed since.
class zqUIManage : public Target {
public:
    static zqUIManage& GetInstance();

    // Both may be said before the program begins: the template of a page and the scene object that it is
    // placed under, of which the first counts, and the class that runs it.
    static void f_RegProfab(const std::string& strProfab, const std::string& strFullPath,
                            const std::string& strParent);
    template <std::derived_from<zqUIBase> Page>
    static void f_RegPage(const std::string& strName) {
        classes()[strName] = [](SceneObject& object) -> zqUIBase& { return object.add<Page>(); };
    }
    // Whether a page can be opened at all.
    bool f_IsBuilt(std::string_view strName) const {
        return classes().contains(strName) && templates().contains(strName);
    }
    std::vector<std::string> f_BuiltPages() const;

    // Gives false when there is no such page. Its handlers have run when this returns, and when it has
    // closed, what it had covered is back.
    bool f_SendMsg(std::string_view strName, std::string_view strMessageType, const Value& oData = {});
    zqUIBase* f_GetUIHandler(std::string_view strUIName) const;
    bool f_CheckUIIsOpen(std::string_view strUIName) const;
    const std::vector<Ref<zqUIBase>>& f_GetAll() const { return pages_; }
    // What the player can touch, the topmost page last. Those that let touches through aren't among them.
    std::vector<zqUIBase*> f_GetInView() const;
    // Whether a page of that name would lie above this one.
    bool f_Covers(std::string_view strName, const zqUIBase& page) const;
    // Closes the pages of a scene object, also those that others cover.
    void f_CloseAll(std::string_view strParent);
    // Forgets all live pages, which go with their scene.
    void f_Clear() { pages_.clear(); }
    void f_RegUI(zqUIBase& page);

    // Lets only the widget of that name react to the player, and calls back after each click on it.
    void f_SetCurClickButton(std::string strClickButtonName,
                             Callback<const std::string&> tCallbackClickButton);
    void f_UnSetCurClickButton() { f_SetCurClickButton({}, nullptr); }
    bool f_CheckClickButton(std::string_view strName) const {
        return guarded_.empty() || guarded_ == strName;
    }

    // Calls back, with the seconds, when the player hasn't touched anything for longer than that.
    void f_RegClickSleep(int iSecond, Callback<int> tccCallback);
    void f_UnRegClickSleep() { sleepCallback_ = nullptr; }

    // The relays report here.
    void f_ClickHappened() { idle_ = 0; }
    void f_ClickAccepted() const;

private:
    struct Template {
        std::string path;
        std::string parent;
    };

    static std::map<std::string, Template, std::less<>>& templates();
    using Classes = std::map<std::string, std::function<zqUIBase&(SceneObject&)>, std::less<>>;
    static Classes& classes();

    zqUIManage();
    Ref<SceneObject> find(std::string_view name) const;
    zqUIBase* create(std::string_view name);
    void checkUnload();
    void countIdle();

    std::vector<Ref<zqUIBase>> pages_;  // who has closed last stands last
    std::string guarded_;
    Callback<const std::string&> guardedCallback_;
    int idle_ = 0, sleepAfter_ = 0;
    Callback<int> sleepCallback_;
};
