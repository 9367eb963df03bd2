// A broken rule of the level: what broke it, and where the rule is shown. The offer to play on follows. After the first of
// these lessons, of whatever kind, a reminder of one step is enough.

#include "framework/core/ZQDebug.h"
#include "tutorial/lessons/ZQ_FightGuide_Condition.h"
#include "tutorial/lessons/level/KitchenSteps.h"
#include "ui/dialogs/ZQUIDialogManager.h"

namespace
{
// The food goes first if both are set. Null when there is neither, or when the one that is set has
// no view.
Node* ViewOf(const BrokenCondition& broken)
{
    if (broken.food) return LevelTargets::ViewOf(*broken.food);
    return broken.customer ? LevelTargets::ViewOf(*broken.customer) : nullptr;
}

// Points at the food or the guest. `m_Action1` opens the offer.
class CulpritStep : public ViewStep
{
public:
    void OnInit(const BrokenCondition& broken, Action<> complete)
    {
        // Kept as a copy, because FindTargets needs it after the caller's reference may have
        // ended.
        m_broken = broken;
        m_Action1 = std::move(complete);
    }
    bool FindTargets() override
    {
        constexpr float FoodSize = 180, GuestSize = 220;
        const bool isGuest = m_broken.type == Enum_CF2_1_lc::Angry;
        // An angry guest gets a circle of 220, a food one of 180. A culprit without a view ends
        // the lesson with an error that names its kind.
        return PointAt(ViewOf(m_broken), isGuest ? GuestSize : FoodSize) ||
               ErrorStop(isGuest ? "找不到ZQ_Customer" : "找不到ZQ_Food");
    }

protected:
    using ViewStep::ViewStep;

private:
    BrokenCondition m_broken;
};

// The second step of a first lesson. It takes over the action that opens the offer and points at
// the icon of the condition.
template <Guide guide>
struct ShowRule : ShowHud<guide, LevelTargets::ConditionIcon>
{
    void OnInit(Action<> complete) { this->m_Action1 = std::move(complete); }
};

template <Guide guide, class Next = void>
struct ShowCulprit : CulpritStep
{
    ShowCulprit() : CulpritStep(guide) {}
    void OnNext() override
    {
        // The action moves on to the rule step, so the offer waits for the last step and isn't
        // left with both. Without a next step it stays here.
        if constexpr (!std::is_void_v<Next>) ZQ_Guide::ShowSync<Next>(std::move(m_Action1));
    }
};
} // namespace

using ZQ_Guide_710 = ShowRule<Guide::TrashLimitBroken>;
using ZQ_Guide_740 = ShowRule<Guide::BurnLimitBroken>;
using ZQ_Guide_770 = ShowRule<Guide::AngryLimitBroken>;

using ZQ_Guide_700 = ShowCulprit<Guide::TrashedFood, ZQ_Guide_710>;
using ZQ_Guide_730 = ShowCulprit<Guide::BurntFood, ZQ_Guide_740>;
struct ZQ_Guide_760 final : ShowCulprit<Guide::AngryCustomer, ZQ_Guide_770>
{
    // Two holes: the guest, and the condition's icon at 80. The && keeps the icon from being
    // looked up once a missing guest has stopped the step.
    bool FindTargets() override { return ShowCulprit::FindTargets() && PointAtPart(LevelTargets::ConditionIcon, 80); }
};

using ZQ_Guide_880 = ShowCulprit<Guide::TrashLimitReminder>;
using ZQ_Guide_890 = ShowCulprit<Guide::BurnLimitReminder>;
using ZQ_Guide_900 = ShowCulprit<Guide::AngryLimitReminder>;

template <int number, class First, class Reminder>
struct ConditionGuide
{
    // False means that no lesson was shown. The order matters: a culprit without a view is turned
    // down before HideNow, so it doesn't close a lesson that is already open.
    static bool ShowGuide(const BrokenCondition& broken, const Action<>& complete)
    {
        if (!ViewOf(broken))
        {
            ZQDebug::LogError(Format("ZQ_FightGuide_Condition{0}.ShowGuide {1} is null", number,
                                     broken.type == Enum_CF2_1_lc::Angry ? "customer" : "food"));
            return false;
        }
        ZQ_Guide::HideNow();                            // another lesson may be waiting for the kitchen
        if (!ZQUIDialogManager::IsIdle()) return false; // a page that has just opened covers the culprit
        // The choice looks at all three kinds. If burnt food was explained earlier and a guest now
        // leaves angry, IsDone(BurntFood) makes this false, and the player gets reminder 900 alone
        // instead of 760 and 770.
        const bool isFirst = ZQ_FightGuide_Condition::OnCheckGuideCondition();
        return isFirst ? ZQ_Guide::ShowSync<First>(broken, complete) : ZQ_Guide::ShowSync<Reminder>(broken, complete);
    }
};
using ZQ_FightGuide_Condition1 = ConditionGuide<1, ZQ_Guide_760, ZQ_Guide_900>;
using ZQ_FightGuide_Condition2 = ConditionGuide<2, ZQ_Guide_730, ZQ_Guide_890>;
using ZQ_FightGuide_Condition3 = ConditionGuide<3, ZQ_Guide_700, ZQ_Guide_880>;

// The numbers of the guides run against the order of the cases: 3 is for trash, 2 for burnt food,
// 1 for angry guests. Other conditions have no lesson and give false.
static bool ExplainCondition(const BrokenCondition& broken, const Action<>& complete)
{
    switch (broken.type)
    {
    case Enum_CF2_1_lc::Trash: return ZQ_FightGuide_Condition3::ShowGuide(broken, complete);
    case Enum_CF2_1_lc::Burnt: return ZQ_FightGuide_Condition2::ShowGuide(broken, complete);
    case Enum_CF2_1_lc::Angry: return ZQ_FightGuide_Condition1::ShowGuide(broken, complete);
    default: return false;
    }
}

PLUG_IN(ConditionLessons) { LevelHooks::explainCondition.Add("Tutorial", ExplainCondition); }
