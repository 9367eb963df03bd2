/*
 * Sells the pack, and after the purchase lets the player collect its days. UpdateView() redraws
 * everything from the data manager, and is called when data arrives, after a purchase or a claim,
 * when the server's time is known and at midnight. The button and the ad both lead to Claim(),
 * which pays first and animates afterwards, so closing the popup in between costs the player
 * nothing. The popup listens for ads from OnStart() to OnRemoved().
 */
#include "offers/seven_day_pack/SevenDayPackPopup.h"

#include "engine/animation/Animator.h"
#include "framework/events/ZQEventDispatcher.h"
#include "popups/currency/CurrencyGuards.h"
#include "popups/rewards/ZQCommonRewardTips.h"
#include "presentation/input/GlobalEventInterrupter.h"
#include "presentation/sound/Enum_CD11_Sounds.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"
#include "shop/ads/AdReports.h"
#include "shop/ads/ZQRewardAdsManager.h"
#include "ui/binding/ZQUIButton.h"
#include "ui/language/ZQUILangText.h"

REGISTER_DIALOG(SevenDayPackPopup);

namespace
{
using Pack = SevenDayPackDataManager;

// The missed days come in order, so the first is the oldest. Null when none is missed, which
// Claim() accepts.
const SevenDayPackRewardData* EarliestMissed()
{
    const auto missed = Pack::GetOverdueRewardDatas();
    return missed.empty() ? nullptr : missed.front();
}

std::string ComesIn() { return Pack::GetCurrentPackName() + "_in"; }

// Handed to the ads manager when the popup goes, for an ad whose reward comes later. It pays
// without any animation, as there is no view left.
void MakeUpUnseen()
{
    if (const SevenDayPackRewardData* missed = EarliestMissed()) Pack::Claim(*missed);
}
} // namespace

void SevenDayPackPopup::Bind(Binder& b)
{
    PackPopup::Bind(b);
    b.Node("Bg", m_offer);
    b.Node("Bg", m_animator);
    b.Animation("Bg", ComesIn());
    // The nodes count from 1 and the array from 0, so day1 is m_days[0].
    for (std::size_t i = 0; i < m_days.size(); i++) b.Node("Bg/content/days/day" + std::to_string(i + 1), m_days[i]);
    b.Node("Bg/btn_price", m_btnPurchase);
    b.Node("Bg/btns/btn_get", m_btnGet);
    // The same node as above, bound a second time to play its looks.
    b.Node("Bg/btns/btn_get", m_btnGetLook);
    b.Node("Bg/btns/btn_get/Text", m_btnGetText);
    b.Button("Bg/btns/btn_get", this, &SevenDayPackPopup::OnGetBtnClicked);
    b.Node("Bg/btns/btn_ad", m_btnAd);
    b.Button("Bg/btns/btn_ad", this, &SevenDayPackPopup::OnBtnAdClicked);
    b.Node("Bg/description", m_descriptionText);
    b.TouchMask("Bg", [] { ZQCommonRewardTips::HideTips(); });
}

void SevenDayPackPopup::OnConfig()
{
    PackPopup::OnConfig();
    OptionsShowAni = ZQUIDialogOptionsShowAni::Custom;
}

void SevenDayPackPopup::OnAnimationIn() { ComeIn(m_animator, ComesIn()); }

void SevenDayPackPopup::OnStart()
{
    PackPopup::OnStart();
    ZQRewardAdsManager::Instance().AddDelegate(this);
    // The day's number depends on the clock, so what was drawn before may show the wrong day.
    ZQEventDispatcher::AddEventAction(GameEvents::ServerTimeKnown, this, &SevenDayPackPopup::UpdateView);
}

void SevenDayPackPopup::OnRemoved()
{
    PackPopup::OnRemoved();
    ZQRewardAdsManager::Instance().RemoveDelegate(this, AdPosition::SevenDayPackMakeUp, MakeUpUnseen);
}

int SevenDayPackPopup::CurrencyBarDisplayType() const { return static_cast<int>(CurrencyType::DIAMOND); }
int SevenDayPackPopup::CurrencyBarAlignment() const { return static_cast<int>(Corner::MiddleRight); }

void SevenDayPackPopup::OnDataAssigned()
{
    PackPopup::OnDataAssigned();
    UpdateView();
}

void SevenDayPackPopup::ShowPurchase()
{
    const auto open = ZQUIDialogManager::GetDialog<SevenDayPackPopup>();
    // An open popup without its config is left alone, as OnDataAssigned() draws it later.
    if (!open || !open->Config()) return;
    open->UpdateTime();
    open->UpdateView();
}

// ---- the view

void SevenDayPackPopup::UpdateView()
{
    constexpr int WhatItIs = 9303282, ComeBack = 9303283, LastDay = 9405032;
    // The midnight timer calls this too, and by then the popup may be gone.
    if (IsDestory()) return;
    const bool isBought = Pack::IsPackPurchased();
    for (std::size_t i = 0; i < m_days.size(); i++) m_days[i]->Init(Pack::GetRewardDatas()[i]);
    m_descriptionText->OnSetLanCfgId(!isBought ? WhatItIs : Pack::IsLastDay() ? LastDay : ComeBack);
    Sell(*m_offer, isBought ? nullptr : Pack::PackShopDataConfig());
    m_btnPurchase->SetActive(!isBought);
    UpdateButtons();
    // At 22:00 this is two hours. Each redraw asks for the next midnight, so a popup left open
    // moves on to the new day by itself.
    const std::int64_t untilMidnight = ZQTimeSystem::GetTomorrowTimeStamp() - ZQTimeSystem::GetTimeStamp();
    m_nextDay = ZQTimeSystem::SetTimeout(untilMidnight, {this, &SevenDayPackPopup::UpdateView});
}

void SevenDayPackPopup::UpdateButtons()
{
    constexpr int ClaimText = 9100075, ComeBackTomorrow = 9303287, Collected = 9200085;
    // Null before the purchase and after the seventh day, and then the button is hidden.
    const SevenDayPackRewardData* today = Pack::IsPackPurchased() ? Pack::TodaysReward() : nullptr;
    const bool isClaimed = today && today->IsAwardObtained();
    m_btnGet->SetActive(today != nullptr);
    m_btnGet->Get<ZQUIButton>()->SetEnable(!isClaimed);
    m_btnGetLook->Play(isClaimed ? "disabled" : "enabled");
    // With day 3 claimed it asks the player to come back tomorrow; with day 7 claimed there is no
    // tomorrow, so it says collected.
    m_btnGetText->OnSetLanCfgId(!isClaimed ? ClaimText : Pack::IsLastDay() ? Collected : ComeBackTomorrow);

    const bool hasAd = Pack::IsPackPurchased() && !Pack::GetOverdueRewardDatas().empty() &&
                       ZQRewardAdsManager::Instance().IsRewardPositionAvailable(AdPosition::SevenDayPackMakeUp);
    m_btnAd->SetActive(hasAd);
    // The flag is cleared by the first report, so later redraws don't report again. It is tested
    // after hasAd, so a hidden button doesn't use it up.
    if (hasAd && std::exchange(m_bTrackVuzEvent, false)) AdReports::ReportButtonShown(AdPosition::SevenDayPackMakeUp);
}

// ---- claiming

void SevenDayPackPopup::OnGetBtnClicked() { Claim(Pack::TodaysReward()); }
// Nothing is paid here; the reward comes through OnAdsRewarded().
void SevenDayPackPopup::OnBtnAdClicked()
{
    ZQRewardAdsManager::Instance().ShowRewardAds(AdPosition::SevenDayPackMakeUp);
}

void SevenDayPackPopup::OnAdsRewarded(AdPosition position)
{
    constexpr int UntilTheAdHasGone = 100;
    // The missed day is looked up now, not at the tap, so it is right even if another was claimed
    // or midnight passed during the ad.
    if (position == AdPosition::SevenDayPackMakeUp) Claim(EarliestMissed(), UntilTheAdHasGone);
}

Task<> SevenDayPackPopup::Claim(const SevenDayPackRewardData* day, int millisecondsUntilShown)
{
    {
        // The block lasts until the flight is over, so a second tap can't start another claim. The
        // freeze has to stand before the claim changes the diamonds.
        const InputBlock block;
        const CurrencyFreeze freeze(CurrencyType::DIAMOND);
        if (!day || !Pack::Claim(*day)) co_return;
        co_await Delay(millisecondsUntilShown);
        // The reward is already paid, so a popup that went away during the delay only misses the
        // animation.
        if (IsDestory()) co_return;
        UpdateView();
        if (IsInView()) // a late ad may pay while another page covers it
        {
            ZQKitchenSoundsManager::Play(Enum_CD11_Sounds_gt::DailyBonusRewardShow);
            co_await m_days[day->dayIndex - 1]->ShowCollection();
        }
    }
    // Outside the inner block, so that input and the currency are released before the popup
    // closes.
    if (Pack::IsAllRewardObtained()) OnClose();
}

void SevenDayPackPopup::OnClosed()
{
    // Claims change what the map's icons have to show, so they are refreshed once the popup
    // closes.
    ZQEventDispatcher::DoEventAction(GameEvents::UpdateMapFloatData);
    PackPopup::OnClosed();
}
