#pragma once

// Ids that are unique for the run.
class zqMath {
public:
    static int f_CreateKeyId();    // of timers and things
    static int f_CreateUIKeyId();  // of components
};
