// Three dishes in a row make a combo. Its timer stays lit through all steps, because each hands the hole on to the next.

#include "level/popups/win/WinHooks.h"
#include "level/popups/win/ZQ_Popup_Win.h"
#include "tutorial/lessons/level/Creperie.h"
#include "tutorial/lessons/level/KitchenSteps.h"

using namespace Creperie;

namespace
{
// World 1, kitchen 1, level 11, star 1. TeachAt below takes only the kitchen and the level from it
// and adds world 1 and star 1 itself.
constexpr ZQ_FightManager::Level LevelOfCombos{1, 1, 11, 1};

constexpr int TimerSize = 120;

// Opens the next step with the timer's hole already given, at a fixed 120 by 120.
template <class Next>
void ShowNextWithTimer()
{
    ZQ_Guide::ShowWithSync<Next>({{.m_GObject = LevelTargets::InView(LevelTargets::ComboTimer),
                                   .Width = TimerSize,
                                   .Height = TimerSize,
                                   .AutoSize = false}});
}

template <Guide guide, class Next = void>
struct ShowTimer : ShowHud<guide, LevelTargets::ComboTimer, void, TimerSize>
{
    // Leaves the highlight in place when this step hides, so that it doesn't go out between two
    // steps.
    ShowTimer() { this->StopClearHighlightWhenHide = true; }
    void OnNext() override
    {
        if constexpr (!std::is_void_v<Next>) ShowNextWithTimer<Next>();
    }
};

// The base gets void as its next step, because OnNext here does both the tap and the handover of
// the timer.
template <Guide guide, int food, int millisecondsToWait, class Next>
struct ServeInCombo : TapFood<guide, food, void, millisecondsToWait>
{
    ServeInCombo() { this->StopClearHighlightWhenHide = true; }
    bool FindTargets() override
    {
        const bool isThere = this->PointAtFood(food);
        // Only the food decides whether the step can show; the result for the timer is ignored.
        this->PointAt(LevelTargets::InView(LevelTargets::ComboTimer), TimerSize);
        return isThere;
    }
    void OnNext() override
    {
        this->Tap();
        ShowNextWithTimer<Next>();
    }
};
} // namespace

using ZQ_Guide_340 = ShowTimer<Guide::ComboCount>;
using ZQ_Guide_330 = ServeInCombo<Guide::ComboTapCoffee, Coffee, 200, ZQ_Guide_340>;
using ZQ_Guide_320 = ServeInCombo<Guide::ComboTapCream, CreamCrepe, 200, ZQ_Guide_330>;
using ZQ_Guide_310 = ThenResume<ServeInCombo<Guide::ComboTapCrepe, Crepe, 100, ZQ_Guide_320>>;
using ZQ_Guide_300 = ShowTimer<Guide::ComboCountdown, ZQ_Guide_310>;
using ZQ_Guide_290 = Speak<Guide::ComboIntro, ZQ_Guide_300>;

// After the win: the coins that the combos have brought.
class ZQ_Guide_350 final : public ZQ_GuideFight
{
public:
    static bool OnCheck(ZQ_Popup_Win& popup)
    {
        return TheLevel().CurrentLevel() == LevelOfCombos && TheLevel().LevelTypeD() == LevelType::Main &&
               ZQ_Guide::ShowSync<ZQ_Guide_350>(popup);
    }

    ZQ_Guide_350() : ZQ_GuideFight(Guide::ComboCoins) {}
    void OnInit(ZQ_Popup_Win& popup)
    {
        // Shares ownership, so that the popup object stays valid for as long as this step holds
        // it, even if it is closed meanwhile.
        m_PopupWin = std::static_pointer_cast<ZQ_Popup_Win>(popup.shared_from_this());
        // Captures the pointer and not `this`, so the action doesn't depend on the step still
        // being there.
        m_Action1 = [popup = m_PopupWin] { popup->PlayComboAnimationGuide(); };
    }
    bool FindTargets() override
    {
        // Holding the object doesn't keep it on the screen, so a destroyed popup ends the lesson
        // before its parts are asked for.
        return m_PopupWin->IsDestory() ? ErrorStop("找不到ZQ_Popup_Win") : PointAt(&m_PopupWin->ComboObject(), 320);
    }

private:
    std::shared_ptr<ZQ_Popup_Win> m_PopupWin;
};

PLUG_IN(ComboLesson)
{
    TeachAt<ZQ_Guide_290>("290", LevelOfCombos.kitchenId, LevelOfCombos.level);
    WinHooks::explainCombo.Add("350", ZQ_Guide_350::OnCheck);
}
