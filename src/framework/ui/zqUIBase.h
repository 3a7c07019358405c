#pragma once
#include <map>
#include <string>

#include "framework/ui/FLEventDispatcherMono.h"
#include "framework/ui/zqUIEventListener.h"

// A page: a screen of the game, or a window above it. What the player sees of it is its widget "Panel", which
// opening shows and closing hides.
class zqUIBase : public FLEventDispatcherMono {
public:
    // A widget of the page by name; null, with a line in the log, when its template has none.
    Ref<SceneObject> f_GetObject(std::string_view strName);
    Ref<SceneObject> m_Panel() const { return panel_; }
    bool f_IsOpen() const { return panel_ && panel_->active(); }
    int f_GetOpening() const { return opening_; }  // the later one lies above the earlier
    // Whether it has been closed for longer than that.
    bool f_CheckCloseTimeOut(int iSeconds) const;

    // What the messages of the same names do.
    virtual void UI_OPEN(const Value& oData);
    virtual void UI_CLOSE(const Value& oData);
    virtual void UI_HOLD(const Value& oData);    // another page covers this one
    virtual void UI_UNHOLD(const Value& oData);  // and gives it back

    virtual void On_Destory() {}  // just before the manager frees an idle page

protected:
    void f_Create() override;
    virtual void f_CustomAwake() {}  // once, when the page is made: find widgets, bind clicks
    virtual void f_InitMessage();
    virtual void InitRaddot() {}
    virtual void UpdateReddotUI() {}                  // whenever the page comes into view
    virtual void f_Update() {}                        // each step while it is open
    void f_SetNoPanelUI() { alwaysUpdates_ = true; }  // or while it is closed, too

    void f_RegClickEvent(std::string_view strObj, VoidDelegateV2 callback, Value data1 = {},
                         Value data2 = {});
    void f_RegClickEvent(const Ref<SceneObject>& obj, VoidDelegateV2 callback, Value data1 = {},
                         Value data2 = {});
    void f_RegPressEvent(const Ref<SceneObject>& obj, VoidDelegateV2 callback, Value data1 = {});
    // Frees the widget of all its handlers.
    void f_UnRegClickEvent(const Ref<SceneObject>& obj);

private:
    void show(bool shown);
    void onStep() override {
        if (alwaysUpdates_ || f_IsOpen()) f_Update();
    }

    Ref<SceneObject> panel_;
    std::map<std::string, Ref<SceneObject>, std::less<>> objects_;
    bool alwaysUpdates_ = false;
    int opening_ = 0;
    bool closed_ = false;
    double closedAt_ = 0;
};
