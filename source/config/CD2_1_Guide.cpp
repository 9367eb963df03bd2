#include "config/CD2_1_Guide.h"

#include "config/Rules.h"

// The build refuses rows that would leave a player stuck: each step must end in a way that can happen.
namespace
{
using Step = Enum_CD2_1_Guide_gt;
using Ending = Enum_CD2_1_Guide_c;

// Steps that end by themselves, once the food that they wait for is there.
bool Watches(Step gt)
{
    return gt == Step::WatchCrepeCook || gt == Step::WatchSecondCrepeCook || gt == Step::CrepeAboutToBurn ||
           gt == Step::WatchPattyCook;
}

bool OnlySpeaks(Step gt) { return gt == Step::Intro || gt == Step::ComboIntro; }

bool NeedsADoubleTap(Step gt)
{
    return gt == Step::DoubleTapCrepe || gt == Step::DoubleTapFinishedFood || gt == Step::DoubleTapBurntFood;
}

bool NeedsATapOnItsTarget(const CD2_1_Guide& row)
{
    return row.c == Ending::ClickArea || row.c == Ending::PauseClickArea ||
           row.c == Ending::ClickAreaContinue_AnywhereClose || NeedsADoubleTap(row.gt);
}

// The game asks whether these are done, and would repeat them for ever. The other steps in levels are meant to repeat.
bool IsAskedFor(Step gt)
{
    switch (gt)
    {
    case Step::FirstStartButton:
    case Step::TapMapChest:
    case Step::FirstUpgradeButton:
    case Step::DishAttributes:
    case Step::SecondUpgradeButton:
    case Step::Level11Button:
    case Step::LevelKey:
    case Step::FirstDayReward:
    case Step::TapAvatar:
    case Step::AvatarIntro:
    case Step::FirstPinkLevel:
    case Step::TrashedFood:
    case Step::TrashSecondChance:
    case Step::BurntFood:
    case Step::BurnSecondChance:
    case Step::AngryCustomer:
    case Step::AngrySecondChance:
    case Step::GoalMissedByCustomers:
    case Step::ThreeCustomersIntro:
    case Step::GoalMissedByTime:
    case Step::ThirtySecondsIntro:
    case Step::DoubleTapBurntFood:
    case Step::EnergyBar: return true;
    default: return gt >= Step::WorldButton && gt != Step::TapMagicHat; // of screens, and of events
    }
}

Rule EndingsOf(Step gt)
{
    if (Watches(gt)) return MemberOf("AutoNextWhenDone = 31");
    if (OnlySpeaks(gt)) return MemberOf("PauseClickAnywhere = 12, ClickAnywhereContinue = 21");
    if (NeedsADoubleTap(gt)) return MemberOf("ClickArea = 0, PauseClickArea = 11, PauseClickAnywhere = 12");
    return MemberOf("ClickArea = 0, PauseClickArea = 11, PauseClickAnywhere = 12, ClickAnywhereContinue = 21, "
                    "ClickAreaContinue_AnywhereClose = 22");
}

const Rule WithATapArea = MemberOf("Highlight = 1, Highlight_Chalk = 2, Highlight_Chalk_Hand = 3, Chalk_Hand = 4, "
                                   "Chalk = 6");
const Rule Saved = Between(1, 1);
} // namespace

void CD2_1_Guide::Describe(Columns& has)
{
    has.Key("id", id);
    has.Column("gi", gi);
    has.Key("gt", gt);
    has.Optional("text", text, TextId);
    has.Column("s", s, IsAskedFor(gt) ? Saved : ZeroOrOne);
    has.Optional("si", si, InTable("CD2_1_Guide.gt"));
    has.Column("fa", fa);
    has.Column("b", b);
    has.Column("c", c, EndingsOf(gt));
    has.Column("ht", ht, NeedsATapOnItsTarget(*this) ? WithATapArea : Rule{});
    has.Column("wi", wi);
    has.Column("ki", ki);
    has.Column("li", li);
    has.Column("did", did);
    has.Column("fid", fid);
}
