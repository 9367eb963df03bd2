// What burns, and how food is thrown away.

#include "engine/time/Clock.h"
#include "level/popups/pause/ZQ_Popup_Pause.h"
#include "level/view/items/ZQ_FightRightItemGroup.h"
#include "tutorial/lessons/IsDone.h"
#include "tutorial/lessons/level/Creperie.h"
#include "tutorial/lessons/level/KitchenSteps.h"
#include "ui/dialogs/ZQUIDialogManager.h"

using namespace Creperie;

namespace
{
// Ends with a quick double tap, which throws the food away.
class DiscardStep : public KitchenStep
{
protected:
    using KitchenStep::KitchenStep;
    // The hand gets its double tap only after the base has shown the step, and not when that has
    // failed, as with a food that isn't there.
    Task<> OnShow(ZQ_Guide& guide) override
    {
        co_await KitchenStep::OnShow(guide);
        if (!HasFailed()) guide.SetHandDoubleTouch();
    }
    bool OnTouchAuto() override { return false; }
    // Discards the food itself, because the overlay takes the player's taps. The result is true
    // even if the food has gone meanwhile.
    bool OnTouchTarget_Double() override
    {
        if (m_Food) m_Food->TriggerDiscard();
        return true;
    }
};

template <Guide guide, int food, class Next>
struct Discard : DiscardStep
{
    Discard() : DiscardStep(guide) {}
    bool FindTargets() override { return PointAtFood(food); }
    void OnNext() override { ShowNext<Next>(); }
};
} // namespace

static std::shared_ptr<ZQ_Popup_Pause> PausePopup() { return ZQUIDialogManager::GetDialog<ZQ_Popup_Pause>(); }

// The pause popup, which has the setting for other ways than a double tap.
class ZQ_Guide_282 final : public ZQ_GuideFight
{
public:
    ZQ_Guide_282() : ZQ_GuideFight(Guide::DiscardMode) {}
    Task<> OnShow(ZQ_Guide& guide) override
    {
        co_await ZQ_GuideFight::OnShow(guide);
        if (!HasFailed()) guide.SetHandDoubleTouch();
    }
    // The popup must already be open: without it, or without the setting in it, `setting` stays
    // null and the lesson stops.
    bool FindTargets() override
    {
        const auto popup = PausePopup();
        Node* setting = popup ? popup->Find("Bg/Prop_throw/props_text") : nullptr;
        AddTarget(setting);
        if (setting) return true;
        ZQDebug::Log("dialog 空");
        return ErrorStop("找不到引导配置数据:{0}");
    }
    void OnNext() override
    {
        // Looked up again, because the popup may have been closed since the step showed.
        if (const auto popup = PausePopup()) popup->Closed();
    }
};

class ZQ_Guide_281 final : public ZQ_GuideFight
{
public:
    ZQ_Guide_281() : ZQ_GuideFight(Guide::PauseButton) {}
    bool FindTargets() override
    {
        const auto* bar = Scene::Current().Find<ZQ_FightRightItemGroup>();
        Node* button = bar ? bar->BtnPause() : nullptr;
        if (!button) return ErrorStop("找不到引导配置数据:{0}");
        // The hole goes around the child "ani" if there is one, else around the button itself.
        Node* moving = button->Child("ani");
        AddTarget(moving ? moving : button);
        return true;
    }
    // Opens the popup and waits, a frame at a time, until it exists and its first show is over,
    // since step 282 points into it. The wait is limited to 2 seconds: begun at 40.0, it gives up
    // in the first frame from 42.0 on, and step 282 then stops if it finds no setting.
    Task<> OpenForNext() override
    {
        constexpr double Longest = 2;
        ZQ_Popup_Pause::OnShowPause();
        const auto isGrowing = [] { return !PausePopup() || PausePopup()->IsFirstShow(); };
        for (const double end = Clock::Now() + Longest; isGrowing() && Clock::Now() < end;) co_await NextFrame();
    }
    void OnNext() override { ShowNext<ZQ_Guide_282>(); }
};

using ZQ_Guide_280 = Discard<Guide::DoubleTapFinishedFood, CreamCrepe, ZQ_Guide_281>;
using ZQ_Guide_270 = Discard<Guide::DoubleTapCrepe, BurntCrepe, ZQ_Guide_280>;

struct ZQ_Guide_260 final : WatchStep
{
    ZQ_Guide_260() : WatchStep(Guide::CrepeAboutToBurn, BurntCrepe) {}
    bool FindTargets() override
    {
        const bool isThere = PointAtFood(GoldenCrepe);
        // `m_Food` is set only when the golden crêpe was found, so the call must stay behind this
        // test. The step completes once a burnt crêpe exists.
        if (isThere) m_Food->SetCooking2ProgressGuideCookout();
        return isThere;
    }
    void OnNext() override { ShowNextIfCompleted<ZQ_Guide_270>(); }
};

// The first food that burns by itself.
class ZQ_Guide_830 final : public DiscardStep
{
public:
    // Level 8 is the last one for this lesson; level 9 has step 260, which leads to the same
    // double tap. ShowSync stands at the end of the conditions because it opens the overlay, which
    // must not happen unless the others hold.
    static bool OnCheck(ZQ_Food& food)
    {
        constexpr int LastLevel = 8;
        const auto [world, kitchen, level, star] = TheLevel().CurrentLevel();
        const bool isBeginner = world == 1 && kitchen == 1 && level <= LastLevel && star <= 3;
        return isBeginner && TheLevel().LevelTypeD() == LevelType::Main && !IsDone(Guide::DoubleTapBurntFood) &&
               ZQUIDialogManager::IsIdle() && ZQ_Guide::ShowSync<ZQ_Guide_830>(food);
    }

    ZQ_Guide_830() : DiscardStep(Guide::DoubleTapBurntFood) {}
    // The food comes from the caller and isn't searched by id, since whatever has burned can be
    // it.
    void OnInit(ZQ_Food& food) { m_Food = &food; }
    bool FindTargets() override
    {
        Node* view = m_Food ? LevelTargets::ViewOf(*m_Food) : nullptr;
        AddTarget(view);
        return view || ErrorStop("找不到ZQ_Food");
    }
};

PLUG_IN(BurningLessons)
{
    TeachAt<ZQ_Guide_260>("260", 1, 9);
    LevelHooks::explainBurntFood.Add("830", ZQ_Guide_830::OnCheck);
}
