#pragma once

#include "config/Rules.h"

NAMED_ENUM(Enum_CD2_1_Guide_gi, Forced = 0, Triggered = 1, NewDish = 11)
NAMED_ENUM(Enum_CD2_1_Guide_fa, RaiseHand = 0, Think = 1, ArmsCrossed = 2)
NAMED_ENUM(Enum_CD2_1_Guide_b, Bright = 0, DimLight = 1, DimDeep = 2)
NAMED_ENUM(Enum_CD2_1_Guide_ht, None = 0, Highlight = 1, Highlight_Chalk = 2, Highlight_Chalk_Hand = 3, Chalk_Hand = 4,
           Hand = 5, Chalk = 6)
NAMED_ENUM(Enum_CD2_1_Guide_c, ClickArea = 0, PauseClickArea = 11, PauseClickAnywhere = 12, ClickAnywhereContinue = 21,
           ClickAreaContinue_AnywhereClose = 22, AutoNextWhenDone = 31)

// A step of the lessons: what the teacher says, how she stands there, and how it goes on.
struct CD2_1_Guide
{
    int id = 0;
    Enum_CD2_1_Guide_gi gi{};
    int gt = 0; // the step's number
    int text = 0;
    int s = 0, si = 0; // 1: the step si, or this one, counts as learnt at its end
    Enum_CD2_1_Guide_fa fa{};
    Enum_CD2_1_Guide_b b{};
    Enum_CD2_1_Guide_ht ht{};
    Enum_CD2_1_Guide_c c{};
    int wi = 0, ki = 0, li = 0;
    std::string did, fid;

    void Describe(Columns& has)
    {
        has.Key("id", id);
        has.Column("gi", gi);
        has.Key("gt", gt);
        has.Optional("text", text, TextId);
        has.Column("s", s, ZeroOrOne);
        has.Optional("si", si, InTable("CD2_1_Guide.gt"));
        has.Column("fa", fa);
        has.Column("b", b);
        has.Column("ht", ht);
        has.Column("c", c);
        has.Column("wi", wi);
        has.Column("ki", ki);
        has.Column("li", li);
        has.Column("did", did);
        has.Column("fid", fid);
    }
};
