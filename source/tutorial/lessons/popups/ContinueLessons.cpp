// The first offers to play on are free: the step shows the item, and the next one uses it.

#include "level/popups/continue/ContinueOffer.h"
#include "tutorial/lessons/ZQ_FightGuide_Condition.h"
#include "tutorial/lessons/level/KitchenSteps.h"
#include "tutorial/lessons/popups/PopupStep.h"
#include "ui/dialogs/ZQUIDialogManager.h"

namespace
{
template <Guide guide>
struct UseOffer : PopupStep<ContinueOffer>
{
    UseOffer() : PopupStep(guide) {}
    bool PointAtPopup() override
    {
        m_popup->SetItemFreeUse();
        return PointAt(&m_popup->BtnUse(), 260);
    }
    void OnNext() override { m_popup->OnBtn_btn_use(); }
};

template <Guide guide, class Next>
struct ShowOffer : PopupStep<ContinueOffer>
{
    ShowOffer() : PopupStep(guide) {}
    bool PointAtPopup() override
    {
        m_popup->SetItemFreeUse();
        return PointAt(&m_popup->ItemIconObject(), 260);
    }
    void OnNext() override { ShowNext<Next>(); }
};

// The goal was missed. The offer follows, which would have come at once without this step.
template <Guide guide, const char* path, void (ZQ_FightDataManager::*openOffer)()>
struct ShowMissedGoal : ShowHud<guide, path>
{
    ShowMissedGoal()
    {
        this->m_Action1 = [] {
            if (ZQ_FightDataManager* run = TheLevel().FightData()) (run->*openOffer)();
        };
    }
    // Asked only once, so under an open page the offer comes without a lesson.
    static bool OnCheck()
    {
        return !IsDone(guide) && ZQUIDialogManager::IsIdle() && ZQ_Guide::ShowSync<ShowMissedGoal>();
    }
};
} // namespace

using ZQ_Guide_722 = UseOffer<Guide::TrashUseSecondChance>;
using ZQ_Guide_752 = UseOffer<Guide::BurnUseSecondChance>;
using ZQ_Guide_782 = UseOffer<Guide::AngryUseSecondChance>;
using ZQ_Guide_802 = UseOffer<Guide::UseThreeCustomers>;
using ZQ_Guide_822 = UseOffer<Guide::UseThirtySeconds>;

using ZQ_Guide_720 = ShowOffer<Guide::TrashSecondChance, ZQ_Guide_722>;
using ZQ_Guide_750 = ShowOffer<Guide::BurnSecondChance, ZQ_Guide_752>;
using ZQ_Guide_780 = ShowOffer<Guide::AngrySecondChance, ZQ_Guide_782>;
using ZQ_Guide_800 = ShowOffer<Guide::ThreeCustomersIntro, ZQ_Guide_802>;
using ZQ_Guide_820 = ShowOffer<Guide::ThirtySecondsIntro, ZQ_Guide_822>;

using ZQ_Guide_790 =
    ShowMissedGoal<Guide::GoalMissedByCustomers, LevelTargets::GoalNumber, &ZQ_FightDataManager::ShowEndPopupGuest>;
using ZQ_Guide_810 =
    ShowMissedGoal<Guide::GoalMissedByTime, LevelTargets::GoalIcon, &ZQ_FightDataManager::ShowEndPopupTime>;

// One second chance is free, whichever rule was broken. More guests and more time are free once each.
static bool IsOfferFree(Guide lesson)
{
    if (!ZQ_Guide::Enable()) return false;
    if (lesson == Guide::ThreeCustomersIntro || lesson == Guide::ThirtySecondsIntro) return !IsDone(lesson);
    return ZQ_FightGuide_Condition::OnCheckGuideConditionItemFree();
}

static void ShowOfferLesson(Guide lesson, ContinueOffer& offer)
{
    switch (lesson)
    {
    case Guide::TrashSecondChance: ZQ_Guide::ShowSync<ZQ_Guide_720>(offer); break;
    case Guide::BurnSecondChance: ZQ_Guide::ShowSync<ZQ_Guide_750>(offer); break;
    case Guide::AngrySecondChance: ZQ_Guide::ShowSync<ZQ_Guide_780>(offer); break;
    case Guide::ThreeCustomersIntro: ZQ_Guide::ShowSync<ZQ_Guide_800>(offer); break;
    case Guide::ThirtySecondsIntro: ZQ_Guide::ShowSync<ZQ_Guide_820>(offer); break;
    default: break;
    }
}

PLUG_IN(ContinueLessons)
{
    ContinueHooks::isLessonDue.Add("Tutorial", IsOfferFree);
    ContinueHooks::showLesson.Add("Tutorial", ShowOfferLesson);
    LevelHooks::explainMissedGoal.Add("Tutorial", [](Enum_CF2_1_m mode) {
        return mode == Enum_CF2_1_m::TimeMode ? ZQ_Guide_810::OnCheck() : ZQ_Guide_790::OnCheck();
    });
}
