/*
 * Runs one small script per table entry in an open level and compares a one-line picture of the
 * result. The fixed rows of the test tie the tap on device 30 to row 11 and give each possible
 * exit its own device to fill; the entry adds the rows to be tried. Outcome reads the plates, then
 * the exit devices, then the visible side effects, so one string shows both what an operation did
 * and where the script went on. The script is written before the level opens, and the plates are
 * filled after it.
 */
#include "level/engine/scripted/BakeryTest.h"

namespace
{
// A tap on the first plate runs the rows from 11 on. The plates' priority is: second, first, third. A jump to 91, 92 or 93
// shows as "yes", "no" or "next" behind what the plates hold afterwards.
struct Operation
{
    // `plates` is in the notation of Put, `rows` in that of WriteScript, and `expected` is what
    // Outcome builds. Without "yes", "no" or "next", the script ended or was still waiting when
    // the steps were over.
    const char *what, *plates, *rows, *expected;
    const char* steps = "30, +0.1";
};
// GoogleTest finds this by argument-dependent lookup, so it has to stay in the namespace of
// Operation; a failing entry is then printed by its `what` instead of its bytes.
void PrintTo(const Operation& one, std::ostream* out) { *out << one.what; }

// A time of 500 in a row is half a second. With "501 101 500 >93" the plate holds 101 at both
// moments, but only Afterwards has "next".
constexpr const char *Meanwhile = "30, +0.3", *Afterwards = "30, +0.7"; // of half a second

// Entries with two checks chain them to prove both answers: in "104 all idle, and one busy", row
// 11 must succeed to reach 12, whose failure gives "no"; a failure of row 11 would show "next". A
// first branch of 0 leads 131 to the second one, so "131 30 105 0 92" ends in "no" although a
// plate holds 105. The priority shows in 550: with "104 104" the 105 merges on the second plate
// into 106, but with a single 104 the empty second plate comes first and takes 107.
const Operation Operations[] = {
    {"100 idle", "- 104", "11: 100 91 92", "- 104 - yes"},
    {"100 busy", "104", "11: 100 91 92", "104 - - no"},
    {"101 cooked", "104", "11: 101 91 92", "104 - - yes"},
    {"101 empty", "", "11: 101 91 92", "- - - no"},
    {"102 one idle", "104 104", "11: 102 30 91 92", "104 104 - yes"},
    {"102 none idle", "104 104 104", "11: 102 30 91 92", "104 104 104 no"},
    {"102 on a locked device ends", "", "11: 102 42 91 92", "- - -"},
    {"104 all idle, and one busy", "- - 104", "11: 104 20 12 93; 12: 104 30 91 92", "- - 104 no"},
    {"106 room on a stack", "104 104 110x4", "11: 106 30 91 92", "104 104 110x4 yes"},
    {"106 full", "104 104 110x5", "11: 106 30 91 92", "104 104 110x5 no"},
    {"107 only on its own stack", "104 104 110", "11: 107 30 110 12 93; 12: 107 30 104 91 92", "104 104 110 no"},
    {"108 only a food with a stack size", "", "11: 108 30 110 12 93; 12: 108 30 104 91 92", "- - - no"},
    {"108 full", "104 104 110x5", "11: 108 30 110 91 92", "104 104 110x5 no"},
    {"120 a locked device has level 0", "", "11: 120 42 0 12 93; 12: 120 30 2 91 92", "- - - no"},
    {"121", "", "11: 121 104 1 12 93; 12: 121 104 2 91 92", "- - - no"},
    {"130 only the current slot", "104 105", "11: 130 104 12 93; 12: 130 105 91 92", "104 105 - no"},
    {"131", "- - 105", "11: 131 30 105 12 93; 12: 131 30 104 91 92", "- - 105 no"},
    {"131 without a first branch", "105", "11: 131 30 105 0 92", "105 - - no"},
    {"132", "110x3", "11: 132 110 3 12 93; 12: 132 110 2 91 92", "110x3 - - no"},
    {"140 moves to the slot found", "104 - 105", "11: 140 105 12 92; 12: 503", "104 - -"},
    {"140 finds none", "104", "11: 140 105 91 92", "104 - - no"},
    {"150 lacks a side", "111", "11: 150 112 113 0 0 0 0 0 91 92", "111 - - no"},
    {"150 ignores a locked side", "111", "11: 551 30 112 >12; 12: 150 112 113 0 0 0 0 0 91 92", "111 - - yes"},
    {"161 reads what 511 set", "104 104", "11: 511 30 104 7 5 >12; 12: 161 7 5 13 93; 13: 161 8 5 91 92",
     "104 104 - no"},
    {"161 without a first branch", "104", "11: 161 7 0 0 92", "104 - - no"},
    {"171 full", "104 104 105", "11: 171 30 105 12 93; 12: 171 30 106 91 92", "104 104 105 no"},
    {"171 room", "", "11: 171 30 106 91 92", "- - - yes"},

    {"501 waits", "", "11: 501 101 500 >93", "101 - -", Meanwhile},
    {"501 goes on", "104", "11: 501 101 500 >93", "101 - - next", Afterwards},
    {"502 takes an idle slot", "104", "11: 502 30 101 500 107 >93", "104 107 - next", Afterwards},
    {"502 ends without one", "104 104 104", "11: 502 30 101 500 107 >93", "104 104 104", Afterwards},
    {"503 waits until the slot is free", "104 104 104", "11: 503 >12; 12: 509 30 105 1", "105 104 104"},
    {"503 takes one off a stack", "110x3", "11: 503 >93", "110x2 - - next"},
    {"504", "110x3 104", "11: 504 30 >93", "110x2 - - next"},
    {"505", "110x3 104", "11: 505 30 >93", "- - - next"},
    {"506 takes the oldest", "- 104 104", "11: 501 104 100 >12; 12: 506 30 104 2 >93", "104 - - next", Meanwhile},
    {"507", "104 104", "11: 507 110 2 >93", "110x2 104 - next"},
    {"508 replaces", "104 104", "11: 508 30 110 3 >93", "110x3 104 - next"},
    {"508 adds", "", "11: 508 30 110 3", "110x3 - -"},
    {"509 fills a stack", "110x3", "11: 509 30 110 4 >93", "110x5 - - next"},
    {"509 without a count ends", "", "11: 509 30 110 >93", "- - -"},
    {"509 on a locked device goes on", "", "11: 509 42 110 1 >93", "- - - next"},
    {"510", "104 105 104", "11: 510 30 104 110 2 >93", "110x2 105 110x2 next"},
    {"512 runs its branch, then oa", "104 104", "11: 512 30 104 105 1 91 92 >93", "105 104 - yes next"},
    {"512 also when it fails", "", "11: 512 30 104 105 1 91 92 >93", "- - - no next"},
    {"512 doesn't wait for its branch", "", "11: 512 30 104 105 1 0 12; 12: 513 101 100 107", "101 - -", Meanwhile},
    {"513", "", "11: 513 101 500 107 >93", "107 - - next", Afterwards},
    {"520", "110x5", "11: 520 2 >93", "110x3 - - next"},
    {"521 from the back", "110 110x5 110x5", "11: 521 30 2 >93", "- 110x5 110x3 next"},
    {"522 from the front", "110x5 110x5 110x5", "11: 522 30 1 >93", "110x5 110x4 110x5 next"},
    {"523 only that food", "110x5 104 110x5", "11: 523 30 110 1 >93", "110x4 104 110x5 next"},
    {"550 merges by priority", "104 104", "11: 550 30 105 107 >93", "104 106 - next"},
    {"550 puts where an empty slot comes first", "104", "11: 550 30 105 107", "104 107 -"},
    {"550 adds no side, and ends", "111", "11: 550 30 112 >93", "111 - -"},
    {"551 succeeds", "104", "11: 551 30 105 0 91 92 >93", "106 - - yes"},
    {"551 adds a side only once", "111", "11: 551 30 112 0 12 93; 12: 551 30 112 0 91 92", "111 - - no"},
    {"551 begins a dish from two sides", "112", "11: 551 30 113", "111 - -"},
    {"552 waits", "104 104", "11: 552 30 104 101 500 107 91 92 >93", "104 101 -", Meanwhile},
    {"552 runs its branch, then oa", "104 104", "11: 552 30 104 101 500 107 91 92 >93", "104 107 - yes next",
     Afterwards},
    {"552 lets oa wait", "104", "11: 552 30 104 101 100 0 91 >12; 12: 513 101 100 107", "107 - - yes", Afterwards},
    {"552 fails without oa", "", "11: 552 30 104 101 500 107 91 92 >93", "- - - no"},
    {"553", "104 104 104", "11: 553 30 104 101 500 107 2 91 92 >93", "107 107 104 yes next", Afterwards},
    {"553 fails without oa", "", "11: 553 30 104 101 500 107 2 91 92 >93", "- - - no"},
    {"554 cooks", "- 104", "11: 554 30 104 101 500 107 105 91 92 >93", "- 107 - yes", Afterwards},
    {"554 puts", "104", "11: 554 30 104 101 500 107 105 0 92 >93", "104 105 - next"},
    {"561", "104 104", "11: 561 30 101 500 107 >93", "107 104 - next", Afterwards},
    {"562", "- 104", "11: 562 101 500 107 >93", "107 104 - next", Afterwards},
    {"571 flies", "", "11: 571 10 110 115 30 500 >93", "- - -", Meanwhile},
    {"571 lands, and adds nothing", "", "11: 571 10 110 115 30 500 >93", "- - - next", Afterwards},
    {"571 ends without room", "104 104 104", "11: 571 10 110 115 30 500 >93", "104 104 104", Afterwards},
    {"571 ends without a throw point", "", "11: 571 40 110 115 30 500 >93", "- - -", Afterwards},
    {"572 animates", "", "11: 572 40 500 >93", "- - - next animating", Meanwhile},
    {"572 stops", "", "11: 572 40 500", "- - -", Afterwards},
    {"591", "104 104", "11: 591 30 >93", "104 104 - next ready ready"},
    {"592", "104 104", "11: 592 >93", "104 104 - next ready"},
    {"595", "", "11: 595 20 >93", "- - - next pointing", Afterwards},
    {"a jump to 1 is to the next id", "", "11: 100 1; 12: 509 30 104 1 >1; 13: 509 30 105 1", "104 105 -"},
};

class ScriptOperationsTest : public BakeryTest, public testing::WithParamInterface<Operation>
{
protected:
    std::string Outcome() const
    {
        std::string outcome = On(30);
        // The words come in this fixed order, whatever the order in which the rows ran: "yes next"
        // says that both exits were reached, not which came first.
        for (const auto& [device, word] : {std::pair{55, " yes"}, {45, " no"}, {50, " next"}})
            if (Slot(device).GetFood()) outcome += word;
        // One word for each ready plate: 591 gives "ready ready" for two foods, 592 gives a single
        // one.
        for (const int order : {1, 2, 3})
            if (Slot(30, order).Status() == ZQ_DeviceTool_Status::Ready) outcome += " ready";
        if (!All<ZQ_MonoDevice_Status_Cooking>().empty()) outcome += " animating";
        if (level.FightMono()->GetNode().Find("fight_ui/DeviceTipClick/hand")->IsActive()) outcome += " pointing";
        return outcome;
    }
};

TEST_P(ScriptOperationsTest, Runs)
{
    // The entry's rows are appended, so the last fixed row needs its semicolon. Entries rely on
    // the rows before 10: since 110 stacks to 5, "509 fills a stack" ends at 110x5 and not at 3 +
    // 4 = 7, and 112 with 113 added becomes 111.
    WriteScript(std::string("2: 9014 110 110 1 5; 3: 9041 111 112 113; 4: 9072 113 42; 10: 2 30 >11;"
                            "91: 509 55 105 1; 92: 509 45 105 1; 93: 509 50 105 1;") +
                GetParam().rows);
    Open();
    Put(30, GetParam().plates);
    Do(GetParam().steps);
    EXPECT_EQ(Outcome(), GetParam().expected);
    EXPECT_EQ(logged, Story{});
}
// The prefix is left empty, so the tests are called ScriptOperationsTest.Runs/0 and on, after
// their place in the table; an entry put in between renumbers those behind it.
INSTANTIATE_TEST_SUITE_P(, ScriptOperationsTest, testing::ValuesIn(Operations));
} // namespace
