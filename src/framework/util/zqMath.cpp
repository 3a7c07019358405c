#include "framework/util/zqMath.h"

int zqMath::f_CreateKeyId() {
    static int last = 100000;
    return ++last;
}

int zqMath::f_CreateUIKeyId() {
    static int last = 1000;
    return ++last;
}
