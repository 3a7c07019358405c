#include "core/ui/UIView.h"

#include "core/ui/UIFeedback.h"

// The indicator belongs to nobody: it ends with the answer, also when the page is gone.
SocketCallbackDT UIView::answer(Callback<> done, Callback<int> refused) {
    f_OpenOrCloseWaitTip(true);
    return {Callback<>([done] {
                f_OpenOrCloseWaitTip(false);
                done();
            }),
            Callback<int>([refused](int result) {
                f_OpenOrCloseWaitTip(false);
                if (!refused(result)) Ui_Trip(f_GetError(result));
            })};
}
