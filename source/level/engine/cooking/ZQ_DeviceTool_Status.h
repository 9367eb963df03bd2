#pragma once

// The state of a slot. Cooked food that can burn goes on to Cooking2.
enum class ZQ_DeviceTool_Status {
    Idle = 0,
    Cooking1 = 10,
    Cooking1_DonePre = 11, // just placed or just cooked; Cooking1_Done from the next frame on
    Cooking1_Done = 12,
    Cooking1_Move = 13,
    Cooking2 = 20,      // the burn timer runs
    Cooking2_Done = 21, // burnt

    // Only scripted devices enter these.
    CookingDuration = 22,     // the shelf time runs
    CookingDurationDone = 23, // withered
    Ready = 30,               // done, with no timer

    Init = 99
};
