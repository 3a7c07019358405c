#pragma once
#include <deque>
#include <memory>

// A piece of work that may take several updates.
class zqThingBase {
public:
    virtual ~zqThingBase() = default;
    virtual void f_Execute() = 0;
    virtual bool f_CheckIsComplete() const = 0;
};

// Executes each thing once an update, in their order, until it is complete.
class zqThingManager {
public:
    void f_Reg(std::shared_ptr<zqThingBase> thing) { things_.push_back(std::move(thing)); }
    // Drops all things at the next update, with those registered until then.
    void f_Clear() { clearing_ = true; }
    void f_Update();

private:
    std::deque<std::shared_ptr<zqThingBase>> things_;
    bool clearing_ = false;
};
