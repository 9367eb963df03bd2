#pragma once

// What a slot is doing. Cooked food that can burn goes on to Cooking2.
enum class ZQ_DeviceTool_Status {
    Idle = 0,
    Cooking1 = 10,
    Cooking1_DonePre = 11, // just put there or just cooked
    Cooking1_Done = 12,
    Cooking2 = 20,
    Cooking2_Done = 21 // burnt
};
