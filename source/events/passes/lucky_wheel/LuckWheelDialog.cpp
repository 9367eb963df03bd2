/*
 * Shows the wheel, sells spins for the current price or for an ad, and plays out what
 * LuckWheelDataManager has already drawn and granted. OnStart builds the slots, and UpdateView
 * refreshes both buttons and their countdowns, which call it again when they run out. Both kinds
 * of spin end in ShowSpin, which turns the wheel, lights the slot and then shows the reward.
 * m_isTurning keeps two spins from turning the wheel at once, and m_enableAd hides the ad button
 * while an ad is under way.
 */
#include "events/passes/lucky_wheel/LuckWheelDialog.h"

#include "config/ZQGameConfigManager.h"
#include "engine/animation/Animator.h"
#include "engine/animation/Tween.h"
#include "engine/ui/Layout.h"
#include "engine/ui/Text.h"
#include "events/passes/lucky_wheel/LuckWheelProbabilityDialog.h"
#include "events/passes/lucky_wheel/LuckWheelRewardItemView.h"
#include "events/passes/lucky_wheel/LuckyWheelFloatItem.h"
#include "framework/core/Guarded.h"
#include "framework/events/GameEvents.h"
#include "framework/events/ZQEventDispatcher.h"
#include "framework/math/ZQMath.h"
#include "platform/analytics/StatisticsManager.h"
#include "popups/rewards/CommonRewardDialog.h"
#include "presentation/input/GlobalEventInterrupter.h"
#include "presentation/sound/Enum_CD11_Sounds.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"
#include "shop/ads/AdReports.h"
#include "shop/ads/ZQRewardAdsManager.h"
#include "ui/binding/ZQUIButton.h"
#include "ui/language/ZQUILangText.h"
#include "ui/tips/FloatTips.h"

REGISTER_DIALOG(LuckWheelDialog);

namespace
{
// At 45 degrees a turn holds eight slots; a ninth would lie on the first.
constexpr float SlotDegrees = 45, HeightOfVerb = 38; // "Spin", above the price
LuckWheelDataManager& Wheel() { return LuckWheelDataManager::Instance(); }
} // namespace

Task<> LuckWheelDialog::Show(Action<> completeCallback)
{
    co_await ZQUIDialogManager::ShowDialog<LuckWheelDialog>({.dismissAction = completeCallback});
}

void LuckWheelDialog::Bind(Binder& b)
{
    PopupBase::Bind(b);
    b.Node("Bg/btn/content/btn_cost", m_btnCost);
    b.Node("Bg/btn/content/btn_cost/verb", m_verb);
    b.Node("Bg/btn/content/btn_cost/num", m_costText);
    b.Node("Bg/btn/content/btn_ad", m_btnAd);
    b.Node("Bg/btn/content/btn_ad/text", m_adText);
    b.Node("Bg/wheel/arrow/pointer", m_arrow);
    b.Node("Bg/wheel/rewardContainer", m_container);
    b.Node("Bg/timeLimited", m_timeNode);
    b.Node("Bg/timeLimited/time_text", m_timeText);
    b.Node("Bg/btnQ", m_btnOdds);
    b.Node("yellow", m_yellow);
    b.Node("purple", m_purple);
    b.Node("buff", m_buff);
    b.Button("Bg/btn/content/btn_cost", this, &LuckWheelDialog::OnCostBtnClicked);
    b.Button("Bg/btn/content/btn_ad", this, &LuckWheelDialog::OnAdBtnClicked);
    b.Button("Bg/btnQ", [] { LuckWheelProbabilityDialog::Show(); });
}

void LuckWheelDialog::OnStart()
{
    PopupBase::OnStart();
    // These three are held from here until OnDestory resets them.
    m_touchOff.emplace();
    m_payingWorld.emplace();
    m_soleListener.emplace(*this);
    m_btnOdds->SetActive(ZQGameConfigManager::Instance().IsChannelCN());
    BuildSlots();
    UpdateView();
    // Until the server's time is known no spin is free, so the price may change when it arrives.
    ZQEventDispatcher::AddEventAction(GameEvents::ServerTimeKnown, this, &LuckWheelDialog::UpdatePrice);
}

void LuckWheelDialog::BuildSlots()
{
    using Background = Enum_WheelRewardConfig_BgType;
    for (const WheelRewardConfig& row : Wheel().WheelRewardConfigs())
    {
        // Any background other than yellow or purple gets the buff prefab.
        const auto& prefab = row.BgType == Background::Yellow   ? m_yellow
                             : row.BgType == Background::Purple ? m_purple
                                                                : m_buff;
        LuckWheelRewardItemView& slot = Instantiate(*prefab, m_container);
        slot.GetNode().SetActive(true);
        // The slot isn't in the list yet, so the size is its index: the first stands at 0 degrees,
        // the third at 90. DoWheelRotation counts on this layout.
        slot.GetNode().SetRotation(SlotDegrees * static_cast<float>(m_itemViews.size()));
        slot.SetData(row);
        m_itemViews.emplace_back(&slot);
    }
}

void LuckWheelDialog::OnClose(std::function<void()> completed)
{
    // The action is taken out before it runs, so closing a second time doesn't run the caller's
    // callback again.
    std::exchange(data.dismissAction, {})();
    PopupBase::OnClose(std::move(completed));
}

void LuckWheelDialog::OnDestory()
{
    ZQEventDispatcher::RemoveEventAction(GameEvents::ServerTimeKnown, this, &LuckWheelDialog::UpdatePrice);
    m_touchOff.reset();
    m_payingWorld.reset();
    m_soleListener.reset();
    // The action handed over here uses nothing of this dialog: SpinForAd draws and grants by
    // itself, only without showing the wheel.
    ZQRewardAdsManager::Instance().RemoveDelegate(this, AdPosition::WheelVideo, [] { Wheel().SpinForAd(); });
    m_freeChanceTimer.Close();
    m_adTimer.Close();
    PopupBase::OnDestory();
}

int LuckWheelDialog::CurrencyBarDisplayType() const
{
    return static_cast<int>(CurrencyType::DIAMOND | CurrencyType::COIN);
}

int LuckWheelDialog::CurrencyBarAlignment() const { return static_cast<int>(Corner::MiddleLeft); }

// ---- the view

void LuckWheelDialog::UpdateView()
{
    // ShowSpin calls this after waiting, when the dialog may be gone already.
    if (IsDestory()) return;
    UpdatePrice();
    UpdateAdButton();
}

void LuckWheelDialog::UpdatePrice()
{
    UpdateCost();
    UpdateFreeCountdown();
}

void LuckWheelDialog::UpdateCost()
{
    // Remembered so that OnCostBtnClicked can tell whether the price has changed since the player
    // saw it.
    m_shownPrice = Wheel().GetWheelCost();
    const auto [type, cost] = m_shownPrice;
    const bool isFree = type == CurrencyType::NONE; // then the price's line says all
    m_btnCost->Play(isFree ? "free" : type == CurrencyType::COIN ? "coins" : "diamonds");
    m_verb->SetActive(!isFree);
    // With the verb hidden, the price needs no room above it.
    m_btnCost->GetNode().Get<Layout>()->top = isFree ? 0 : HeightOfVerb;
    m_costText->SetText(std::to_string(cost));
    m_btnCost->GetNode().Get<ZQUIButton>()->SetCosts(type != CurrencyType::NONE);
}

void LuckWheelDialog::UpdateFreeCountdown()
{
    // Closed before the early return, so an old countdown can't go on writing into a hidden text.
    m_freeChanceTimer.Close();
    const std::int64_t left = Wheel().GetFreeChanceCountDownTime();
    // With 0 seconds left exactly a day has passed, which isn't yet longer than a day. It still
    // counts as waiting then, and a countdown of one second opens.
    const bool isWaiting = !Wheel().IsFreeChanceAvailable() && ZQTimeSystem::IsNetworkTimeValid() && left >= 0;
    m_timeNode->SetActive(isWaiting);
    if (!isWaiting) return;
    // A second more, because the day must have passed. A countdown may end up to a second early, and then begins anew.
    m_freeChanceTimer = ZQTimeSystem::OpenCountdown(left + 1, {this, &LuckWheelDialog::UpdateView},
                                                    ZQTimeSystem::WriteTo(*m_timeText), GetNode());
}

void LuckWheelDialog::UpdateAdButton()
{
    constexpr int SpinText = 9100106;
    ZQRewardAdsManager& ads = ZQRewardAdsManager::Instance();
    const bool isOffered = m_enableAd && ads.IsRewardPositionAvailable(AdPosition::WheelVideo);
    // An earlier countdown writes into the same text, so it has to end before the label is set
    // again.
    m_adTimer.Close();
    m_btnAd->GetNode().SetActive(isOffered);
    if (!isOffered) return;
    StatisticsManager::Send(StatisticsManager::Event::FreeWheelVideoButtonShown);
    AdReports::ReportButtonShown(AdPosition::WheelVideo);

    const std::int64_t cooling = ads.GetRewardPositionLeftCoolingTime(AdPosition::WheelVideo);
    // Less than a second of cooling counts as ready and shows the usual label. Otherwise the id
    // becomes 0 and the countdown below fills the text.
    m_adText->OnSetLanCfgId(cooling < 1 ? SpinText : 0);
    if (cooling < 1) return;
    m_adTimer = ZQTimeSystem::OpenCountdown(cooling, {this, &LuckWheelDialog::UpdateView},
                                            ZQTimeSystem::WriteTo(*m_adText), GetNode());
}

// ---- spinning

void LuckWheelDialog::OnCostBtnClicked()
{
    constexpr int NotEnoughCoinsText = 9306005, NotEnoughDiamondsText = 9100027;
    const LuckWheelDataManager::WheelCost price = Wheel().GetWheelCost();
    // Nothing is charged at a price the player hasn't seen. If the button still says 50 diamonds
    // when a free spin is due, this press only refreshes it.
    if (price != m_shownPrice) return UpdateView(); // the free spin has come, or waits for the server's time again
    if (const auto spin = Wheel().BuySpin())
        ShowSpin(*spin);
    else
        FloatTips::ShowTips(price.type == CurrencyType::DIAMOND ? NotEnoughDiamondsText : NotEnoughCoinsText);
}

void LuckWheelDialog::OnAdBtnClicked()
{
    // Cleared before the refresh, which thereby hides the button until OnRewardAdsClosed sets the
    // flag again.
    m_enableAd = false;
    UpdateView();
    // If no ad was shown, the handler for its closing is called from here, or the button would
    // stay hidden.
    if (!ZQRewardAdsManager::Instance().ShowRewardAds(AdPosition::WheelVideo))
        OnRewardAdsClosed(AdPosition::WheelVideo);
}

void LuckWheelDialog::OnAdsRewarded(AdPosition position)
{
    if (position != AdPosition::WheelVideo) return;
    StatisticsManager::Send(StatisticsManager::Event::FreeWheelVideoButtonClicked);
    // The spin is granted at once, even if ShowSpin has to wait for an earlier one to finish.
    if (const auto spin = Wheel().SpinForAd()) ShowSpin(*spin);
}

void LuckWheelDialog::OnRewardAdsClosed(AdPosition)
{
    m_enableAd = true;
    UpdateView();
}

// Plays out a spin whose reward the player already has. The spin is passed by value because this
// coroutine goes on after the caller's own variable is gone.
Task<> LuckWheelDialog::ShowSpin(LuckWheelDataManager::Spin spin)
{
    while (m_isTurning) co_await NextFrame(); // an ad's reward may come late
    // The purchase has changed the price or started the free countdown, so the buttons are brought
    // up to date before the wheel turns.
    UpdateView();
    if (const auto* icon = Scene::Current().Find<LuckyWheelFloatItem>()) icon->UpdateDotTips();
    // Out of view the wheel doesn't turn, and the reward is shown straight away.
    if (IsInView())
    {
        // Set before the first wait in this block, so that another spin arriving meanwhile stays
        // in the loop above.
        m_isTurning = true;
        const InputBlock block;
        const CommomRewardData& reward = spin.receipt.Reward();
        // Both last until the end of the block, through the turning and the light, and are gone
        // before the reward dialog opens.
        const CurrencyOwed diamonds(CurrencyType::DIAMOND, reward.diamond), coins(CurrencyType::COIN, reward.coin);
        co_await DoWheelRotation(spin.slot);
        // The dialog may have been destroyed while the wheel turned, and its slots with it.
        if (!IsDestory()) co_await Guarded(m_itemViews[spin.slot]->ShowLight());
        // Has to be reached on every way out of the turning, or the next spin would wait in the
        // loop above without end.
        m_isTurning = false;
    }
    // Runs whether or not the wheel could turn, so the player gets to see the reward in either
    // case.
    co_await CommonRewardDialog::ShowRewardAnimation(spin.receipt);
}

// Turns the wheel until the given slot stands at the top position of slot 0, and returns early if
// the dialog is destroyed meanwhile.
Task<> LuckWheelDialog::DoWheelRotation(int slot)
{
    constexpr float NineTurns = 3240, SpinSeconds = 6;
    for (const Ref<LuckWheelRewardItemView>& view : m_itemViews) view->RemoveLight();
    // Modulo a turn, because a tween whose last step comes late leaves all its turns on the node.
    const float from = ZQMath::WithinOneTurn(m_container->Rotation().z);
    // The slot was placed at 45 degrees times its number, so the wheel has to end at minus that
    // angle, after nine whole turns. For slot 2 this is 3240 - 90 = 3150, which is the same
    // position as -90.
    const float to = NineTurns - SlotDegrees * static_cast<float>(slot);
    m_arrow->SetBool(ID_ANI_ROTATE, true);
    ZQKitchenSoundsManager::Play(Enum_CD11_Sounds_gt::WheelSpinStart);
    // Turns by the difference, so the wheel may start from wherever the last spin left it. From
    // 270 degrees to slot 1 that is 3195 - 270 = 2925.
    Tween(*m_container).Then(TurnBy(*m_container, to - from), SpinSeconds, Ease::OutQuart);
    // Waits by time and not for the tween, so the tween's last step may still be due afterwards.
    co_await Seconds(SpinSeconds);
    // The nodes used below belong to the dialog, so nothing may touch them once it is destroyed.
    if (IsDestory()) co_return;
    // Sets the plain end angle without the nine turns, -90 for slot 2, so the next spin starts
    // from an exact position.
    m_container->SetRotation(-SlotDegrees * static_cast<float>(slot));
    m_arrow->SetBool(ID_ANI_ROTATE, false);
    ZQKitchenSoundsManager::Play(Enum_CD11_Sounds_gt::WheelStopReward);
}
