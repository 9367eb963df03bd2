#pragma once

#include "config/Enum_CD2_1_Guide_gt.h"
#include "engine/tables/Columns.h"
#include "framework/assets/JsonLoader.h"

NAMED_ENUM(Enum_CD2_1_Guide_gi, Forced = 0, Triggered = 1, NewDish = 11)
NAMED_ENUM(Enum_CD2_1_Guide_fa, RaiseHand = 0, Think = 1, ArmsCrossed = 2)
NAMED_ENUM(Enum_CD2_1_Guide_b, Bright = 0, DimLight = 1, DimDeep = 2)
NAMED_ENUM(Enum_CD2_1_Guide_ht, None = 0, Highlight = 1, Highlight_Chalk = 2, Highlight_Chalk_Hand = 3, Chalk_Hand = 4,
           Hand = 5, Chalk = 6)
NAMED_ENUM(Enum_CD2_1_Guide_c, ClickArea = 0, PauseClickArea = 11, PauseClickAnywhere = 12, ClickAnywhereContinue = 21,
           ClickAreaContinue_AnywhereClose = 22, AutoNextWhenDone = 31)

// A tutorial step: what the guide character says, what is highlighted, and how the step continues.
struct CD2_1_Guide
{
    using Helper = JsonLoader<CD2_1_Guide>;

    int id = 0;
    Enum_CD2_1_Guide_gi gi{};
    Enum_CD2_1_Guide_gt gt{};
    int text = 0;
    int s = 0, si = 0;        // s = 1: finishing the step saves step si as done, or gt when si is below 1
    Enum_CD2_1_Guide_fa fa{}; // the character's pose
    Enum_CD2_1_Guide_b b{};   // background
    Enum_CD2_1_Guide_ht ht{}; // highlight
    Enum_CD2_1_Guide_c c{};   // how it continues
    int wi = 0, ki = 0, li = 0;
    std::string did, fid;

    void Describe(Columns& has);
};
