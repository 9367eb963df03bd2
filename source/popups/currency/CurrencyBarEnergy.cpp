// The currency bar's energy field: its countdowns, and the heart that breaks.

#include "engine/animation/Animator.h"
#include "engine/base/Format.h"
#include "engine/ui/Text.h"
#include "framework/time/ZQTimeSystem.h"
#include "player/EnergySystem.h"
#include "player/stores/GUserGuideData.h"
#include "player/stores/UserEnergy.h"
#include "popups/currency/CurrencyBar.h"
#include "popups/currency/CurrencyHooks.h"
#include "popups/currency/CurrencyIcons.h"
#include "presentation/input/GlobalEventInterrupter.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"
#include "ui/binding/Binder.h"
#include "ui/language/ZQUILangText.h"

namespace
{
// The first names the animator state whose end BreakHeart waits for; the second is the bool that
// BreakHeart sets to start the break and clears after it.
constexpr const char *BreakingState = "broken_in", *ID_ANI_BROKEN = "broken";

// Both ends matter to callers: ReadEnergy subtracts a cost, so 2 units less a cost of 3 give 0
// instead of -1, and a store above the maximum shows just the maximum.
int ClampEnergy(int units) { return std::clamp(units, 0, UserEnergy::MaxThewValue()); }
std::string TwoDigits(std::int64_t number) { return (number < 10 ? "0" : "") + std::to_string(number); }
} // namespace

void CurrencyBar::BindEnergy(Binder& b)
{
    b.Node("root/thew", m_thew);
    b.Node("root/thew/btn_plus", m_thewPlus);
    b.Node("root/thew/thew_icon/num", m_Text_Thew);
    b.Node("root/thew/thew_bg/Text", m_Thew_Update_Text);
    b.Node("root/thew/thew_bg/Text_full", m_Thew_Fll_Text);
    b.Node("root/thew_unlimited", m_infinityThew);
    b.Node("root/thew_unlimited/thew_bg/Text", m_InfinityThew_Text);
    // The plain field, its plus button and the unlimited field share one handler, so a tap does
    // the same whichever of them is visible.
    for (const char* path : {"root/thew", "root/thew/btn_plus", "root/thew_unlimited"})
        b.Button(path, this, &CurrencyBar::OnClickThew);

    b.Node("root/thew/thew_icon/broken_ani_num", m_Thew_Broken_before);
    // The same node is bound twice, since two of its components are needed: the animator that
    // plays the break and the HeartBroken that reports the clip's event.
    b.Node("root/thew/thew_icon/BrokenHeart", m_HeartBrokenAnimator);
    b.Node("root/thew/thew_icon/BrokenHeart", m_HeartBroken);
    b.Node("root/thew/thew_icon/BrokenHeart/count", m_HeartBrokenText);
    b.Node("root/thew/thew_icon/thew_icon/thewTarget", m_ThewGuideNode);
    b.Animation("root/thew/thew_icon/BrokenHeart", BreakingState);
}

// Takes a snapshot of the store. The display methods draw from the copy in m_energy, which lets
// callers alter a value for the eye without touching the store.
CurrencyBar::EnergyValues CurrencyBar::ReadEnergy()
{
    UserEnergy& user = TheEnergy();
    return {.units = ClampEnergy(user.GetThewValue() - user.GetTempThewCostValue()),
            .unlimitedSeconds = user.GetIthewTimeSeconds(),
            .isUnlimited = user.IsIthewInInfinite(),
            .isFull = user.IsThewFull()};
}

// Starts from the store at each call, so amounts of earlier calls don't add up. With 5400 seconds
// stored and 1800 withheld it shows 3600; with 1800 stored nothing is left, and the bar turns to
// the plain field with its units.
void CurrencyBar::WithholdUnlimitedEnergy(int seconds)
{
    m_energy = ReadEnergy();
    m_energy.unlimitedSeconds -= seconds;
    if (m_energy.unlimitedSeconds <= 0) m_energy.isUnlimited = false;
    ShowEnergy();
    ShowCountdown();
}

// Asks no freeze before it reads the store, which is how OnHeartCracked gets the new number onto a
// bar that BreakHeart holds frozen.
void CurrencyBar::ForceUpdateThewUI()
{
    m_energy = ReadEnergy();
    ShowEnergy();
    ShowCountdown();
}

void CurrencyBar::ShowEnergy()
{
    const bool isShown = HasAny(m_displayType, CurrencyType::THEW);
    // The two fields exclude each other: when energy is on display exactly one of them is asked
    // for, otherwise neither.
    ShowField(*m_thew, isShown && !m_energy.isUnlimited);
    ShowField(*m_infinityThew, isShown && m_energy.isUnlimited);
    m_Text_Thew->SetText(std::to_string(m_energy.units));
    m_thewPlus->SetActive(m_energy.units < UserEnergy::MaxThewValue());
    // A field that goes out of view in the middle of a break must not come back with the number
    // from before the loss.
    if (!isShown) HeartBrokenCallback();
}

void CurrencyBar::ShowCountdown()
{
    if (m_energy.isUnlimited)
        m_InfinityThew_Text->SetText(ZQTimeSystem::TimeSpanFormat(m_energy.unlimitedSeconds));
    else
        UpdateThewRefreshTime();
}

void CurrencyBar::UpdateThewRefreshTime()
{
    m_Thew_Fll_Text->GetNode().SetActive(m_energy.isFull);
    m_Thew_Update_Text->GetNode().SetActive(!m_energy.isFull);
    // Emptying the string marks that no countdown is on show, so the next one is written even if
    // it starts at 0.
    if (m_energy.isFull) return currentThewTimeString.clear();
    const std::int64_t left = EnergySystem::Instance().GetNextRecoveryCountdown();
    if (left == 0 && !currentThewTimeString.empty()) return; // the unit that fills it up is still flying here
    // 125 seconds are split into "02" and "05".
    const std::string minutes = TwoDigits(left / 60 % 60), seconds = TwoDigits(left % 60);
    m_Thew_Update_Text->OnSetText(minutes, seconds);
    // Kept for the check above: once a countdown has been written, a 0 leaves the last text
    // standing.
    currentThewTimeString = minutes + ":" + seconds;
}

// ---- the heart that breaks

void CurrencyBar::StopThewUpdateAndAdjustThew()
{
    // Goes by the snapshot on display, not by the store: a bar that shows unlimited energy has no
    // units to adjust.
    if (m_energy.isUnlimited) return;
    SetCurrencyUpdateInterrupted(true, CurrencyType::THEW);
    // Unlike ReadEnergy this leaves the temporary cost in, so the bar shows the full stored
    // amount. The full flag is then derived from the same clamped number, so that units and
    // countdown can't contradict each other.
    m_energy.units = ClampEnergy(TheEnergy().GetThewValue());
    m_energy.isFull = m_energy.units == UserEnergy::MaxThewValue();
    ShowEnergy();
    ShowCountdown();
}

// Calls both callbacks on either path, but not in the same order. Without a heart to break,
// brokenAnimationComplete comes first and complete follows at once. With one, complete is handed
// to the guide step before the animation starts, and brokenAnimationComplete waits for the end of
// the break.
void CurrencyBar::CheckBrokenAnimation(Action<> complete, Action<> brokenAnimationComplete)
{
    ReleaseUnguarded(m_lostEnergy > 0 ? CurrencyType::THEW : CurrencyType::ALL);
    if (HasAny(m_displayType, CurrencyType::THEW)) // else the loss is kept for a later check
    {
        // A loss that the player no longer feels is dropped: the store is back at its maximum, or
        // unlimited energy is running.
        const bool isMadeUpFor = TheEnergy().GetThewValue() >= UserEnergy::MaxThewValue() || ReadEnergy().isUnlimited;
        if (isMadeUpFor) m_lostEnergy = 0;
        if (m_lostEnergy > 0)
        {
            // The callbacks have been moved into the task, so the return is needed to keep the
            // lines below from calling them here.
            BreakHeart(std::move(complete), std::move(brokenAnimationComplete));
            return;
        }
    }
    UpdateUI(Countdown::Update);
    brokenAnimationComplete();
    complete();
}

Task<> CurrencyBar::BreakHeart(Action<> complete, Action<> brokenAnimationComplete)
{
    constexpr float PauseBefore = 0.3f;
    {
        // Holds the energy number while the heart breaks. The block ends before the last callback,
        // so the freeze's destructor has already updated the bar when brokenAnimationComplete
        // runs.
        const CurrencyFreeze freeze(CurrencyType::THEW);
        // The loss is set to 0 before the first wait, so a second check during the animation
        // doesn't break the heart again for the same units.
        ShowLoss(std::exchange(m_lostEnergy, 0));
        co_await Seconds(PauseBefore);
        CheckBrokenGuide(std::move(complete));
        // Must be set before the animation starts, as the clip's event calls it.
        m_HeartBroken->HeartBrokenDelegate = {this, &CurrencyBar::OnHeartCracked};
        m_HeartBrokenAnimator->SetBool(ID_ANI_BROKEN, true);
        // A dialog may hide the field meanwhile, and a hidden animator stands still.
        const Completion<bool> ended = m_HeartBrokenAnimator->Ended(BreakingState);
        while (!ended.IsSet() && m_HeartBrokenAnimator->IsActive() && m_HeartBrokenAnimator->HasState(BreakingState))
            co_await NextFrame();
        m_HeartBrokenAnimator->SetBool(ID_ANI_BROKEN, false);
        // If the wait ended early, the clip's event may not have come, and the usual number would
        // stay hidden. After a full run this changes nothing.
        HeartBrokenCallback();
    }
    brokenAnimationComplete();
}

void CurrencyBar::ShowLoss(int lost)
{
    const int left = ClampEnergy(TheEnergy().GetThewValue()),
              shownLoss = std::min(lost, UserEnergy::MaxThewValue() - left);
    m_Text_Thew->GetNode().SetActive(false);
    m_Thew_Broken_before->GetNode().SetActive(true);
    m_Thew_Broken_before->SetText(std::to_string(left + shownLoss));
    m_HeartBrokenText->SetText("-" + std::to_string(shownLoss));
}

void CurrencyBar::CheckBrokenGuide(Action<> complete)
{
    constexpr int EnergyGuide = 870;
    if (!GUserGuideData::Instance().HasGuideComplete(EnergyGuide))
    {
        GlobalEventInterrupter::StopInterruptEvent();
        // True means that the guide calls complete when it ends, whether or not the player went
        // through it. False falls through to the direct call. The lambda holds a copy, so complete
        // is still usable there.
        if (CurrencyHooks::showGuide(EnergyGuide, *m_ThewGuideNode, [complete](bool) { complete(); })) return;
    }
    complete();
}

void CurrencyBar::OnHeartCracked()
{
    ZQKitchenSoundsManager::Play("Assets/Duviriz/UI_Pub/Currency/heart_breaks.ogg");
    ForceUpdateThewUI(); // what is left comes into view now
    HeartBrokenCallback();
}

// Undoes the swap of texts made by ShowLoss. It may run repeatedly, and does so in a normal break:
// at the crack and again at the end.
void CurrencyBar::HeartBrokenCallback()
{
    m_Text_Thew->GetNode().SetActive(true);
    m_Thew_Broken_before->GetNode().SetActive(false);
}
