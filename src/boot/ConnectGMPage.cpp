#include "boot/ConnectGMParam.h"
#include "core/ui/UIFramwork.h"

namespace {
// Says how the game masters can be reached.
class ConnectGMPage : public PageWith<ConnectGMParam> {
    void f_Show() override { f_SetText("LabelContent", f_Param().content); }
};

const PageOf<ConnectGMPage> page(ConnectGMParam::page);
}  // namespace
