/*
 * Takes an id and the object's name once, at creation.
 */
#include "framework/ui/FLEventDispatcherMono.h"

#include "framework/util/zqMath.h"

void FLEventDispatcherMono::f_Create() {
    id_ = zqMath::f_CreateUIKeyId();
    name_ = object().name();
}
