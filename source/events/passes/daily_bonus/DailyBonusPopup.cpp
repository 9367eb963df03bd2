/*
 * Shows the seven days and lets the player collect today's bonus. The close button, and the guide
 * when it is followed, both lead to OnGetBtnClicked, which claims first. With a receipt come the
 * flash, the closing, the reward dialog and then the queue; without one the popup just closes.
 */
#include "events/passes/daily_bonus/DailyBonusPopup.h"

#include "config/Enum_CD2_1_Guide_gt.h"
#include "events/passes/daily_bonus/DailyBonus.h"
#include "events/passes/daily_bonus/DailyBonusDay.h"
#include "events/passes/daily_bonus/DailyRewardDialog.h"
#include "framework/scene/ZQAnimatorExt.h"
#include "map/scene/MapGuide.h"
#include "popups/currency/CurrencyGuards.h"
#include "popups/schedule/PopupManager.h"
#include "presentation/animation/AnimationEventHandler.h"
#include "presentation/sound/Enum_CD11_Sounds.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"
#include "ui/binding/ZQUIButton.h"
#include "ui/tips/MessageTips.h"

REGISTER_DIALOG(DailyBonusPopup);

Task<> DailyBonusPopup::Show(Action<> completeCallback)
{
    co_await ZQUIDialogManager::ShowDialog<DailyBonusPopup>({.CompleteCallback = completeCallback});
}

// In the gallery the bonus may be claimed already.
void DailyBonusPopup::HideSample() { ZQUIDialogManager::CloseDialog<DailyBonusPopup>(); }

void DailyBonusPopup::Bind(Binder& b)
{
    PopupBase::Bind(b);
    // Closing and collecting are the same button, so leaving the popup claims the bonus.
    b.Button("Bg/btn_close", this, &DailyBonusPopup::OnGetBtnClicked);
    b.Node("Bg/btn_close", m_btnGet);
    b.Node("Bg/effect_particle", m_effectNode);
    b.Node("Bg/light_flash", m_openAnimator);
    b.Animation("Bg/light_flash", "light_flash");
    // Sized before the loop, as the binder is given the elements themselves, and growing the
    // vector later could move them.
    m_days.resize(DailyBonus::Days);
    for (int day = 1; day <= DailyBonus::Days; day++) b.Node("Bg/day_" + std::to_string(day), m_days[day - 1]);
}

void DailyBonusPopup::OnStart()
{
    PopupBase::OnStart();
    const int today = DailyBonus::CurrentDay();
    for (int day = 1; day <= DailyBonus::Days; day++) m_days[day - 1]->Show(day, today);
    // Kept because a claim moves CurrentDay on: after claiming day 3 it would give 4.
    m_today = m_days[today - 1];
}

void DailyBonusPopup::OnShowed()
{
    PopupBase::OnShowed();
    ShowGuide();
}

Task<> DailyBonusPopup::ShowGuide()
{
    constexpr auto Lesson = Enum_CD2_1_Guide_gt::FirstDayReward;
    // The guide points at the first day. Only when it reports success does the popup collect by
    // itself.
    if (!IsDestory() && co_await MapGuide::Show(Lesson, &m_days.front()->GetNode())) OnGetBtnClicked();
}

void DailyBonusPopup::OnGetBtnClicked()
{
    constexpr int Title = 9100094, ConnectToInternetText = 9120015, OkText = 9100004;
    if (IsDestory()) return;
    // Off before the claim, so a second tap can't start another collection during the flash.
    m_btnGet->SetEnable(false);
    if (const auto receipt = DailyBonus::ClaimBonus())
    {
        m_invokeDismissDelegate = false; // the queue goes on after the reward
        // Not awaited. The receipt is copied into the coroutine, as the local one ends with this
        // function.
        ShowCollection(*receipt);
        return;
    }
    OnClose(); // or the player couldn't leave
    // A claim also fails without a valid network time, and only then is the player told to
    // connect.
    if (!ZQTimeSystem::IsNetworkTimeValid()) CharacterMessageTips::ShowMessage({Title, ConnectToInternetText, OkText});
}

Task<> DailyBonusPopup::ShowCollection(RewardReceipt receipt)
{
    // Read while the popup is still open, since the reward dialog needs it after the closing.
    const Vec2 day = m_today->GetNode().Position().xy();
    {
        const CurrencyOwed diamonds(CurrencyType::DIAMOND, receipt.Reward().diamond); // until they fly
        co_await Flash(day);
    }
    OnClose();
    // The receipt is moved away here, so whatever needs its reward has to come earlier.
    co_await DailyRewardDialog::ShowReward(std::move(receipt), day);
    // Done by hand, since the popup's own dismissal was switched off before the collection began.
    PopupManager::Instance().OnGiftPackPopupDismissed();
    data.CompleteCallback();
}

// Behind the light, the day turns into a claimed one.
void DailyBonusPopup::OnFlash()
{
    m_effectNode->SetActive(true);
    m_today->ShowTaken();
}

Task<> DailyBonusPopup::Flash(Vec2 position)
{
    ZQKitchenSoundsManager::Play(Enum_CD11_Sounds_gt::DailyBonusRewardShow);
    m_effectNode->SetPosition(position);
    // Attached before the node is switched on, so the animation's event finds its handler.
    m_openAnimator->GetNode().GetOrAdd<AnimationEventHandler>().EventDelegate = {this, &DailyBonusPopup::OnFlash};
    m_openAnimator->GetNode().SetPosition(position);
    m_openAnimator->GetNode().SetActive(true);
    // Keeps the caller waiting until the light is over, and with it the closing of the popup.
    co_await ZQAnimatorExt::WhilePlaying(m_openAnimator, "light_flash");
}
