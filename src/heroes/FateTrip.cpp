/*
 * Floats each bond text from its parameter by, in the order given, as soon as it opens.
 */
#include "core/ui/UIFramwork.h"
#include "heroes/FateTripParam.h"
#include "ui/News.h"

namespace {
class FateTrip : public PageWith<FateTripParam> {
    void f_RegEvent() override {
        for (const auto& fate : f_Param().fates) f_FloatText(*this, fate);
    }
};

const PageOf<FateTrip> page(FateTripParam::page);
}  // namespace
