#pragma once
#include "engine/Callback.h"
#include "engine/Value.h"

// The handler of messages, timers and machines: takes one loose value, gives nothing.
using zqCallback = Callback<const Value&>;
