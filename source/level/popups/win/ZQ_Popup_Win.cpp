/*
 * Shows a map level's win by holding the numbers back and then counting them up. OnStart freezes
 * the currency bar at the sums before the win, and after the entrance m_count plays the combo and
 * the doubling. An ad's reward may arrive during that count or after it. Continue ends the count
 * and flies what is shown into the bar, and OnDestory ends the tasks and the freeze.
 */
#include "level/popups/win/ZQ_Popup_Win.h"

#include "framework/core/ZQDebug.h"
#include "level/engine/analytics/LevelEvents.h"
#include "level/engine/run/ZQ_FightManager.h"
#include "level/popups/pause/LevelTitle.h"
#include "level/popups/win/WinCoinCounter.h"
#include "level/popups/win/WinRewardFlights.h"
#include "player/stores/UserWallet.h"
#include "shop/ads/ZQRewardAdsManager.h"
#include "ui/language/ZQUILangText.h"

REGISTER_DIALOG(ZQ_Popup_Win);

static constexpr AdPosition DoublingAd = AdPosition::ResultDouble;

void ZQ_Popup_Win::ReportWin(const Data& pay) { LevelEvents::ReportWin(pay.Coins(), pay.diamonds); }

// Changes the record before the popup receives it, so coins that came in during the win effect are
// part of the sum it shows.
void ZQ_Popup_Win::OnWinEffectEnded(Data& pay) { LevelEvents::ReportLateCoins(pay.PayCoins(*TheLevel().FightData())); }

void ZQ_Popup_Win::Bind(Binder& b)
{
    ZQ_Popup_WinBase::Bind(b);
    b.Node("Bg", m_counter);
    b.Node("Bg/level_text", m_level_text);
    b.Node("Bg/ele/stars/star_1/star", m_stars[0]);
    b.Node("Bg/ele/stars/star_2/star", m_stars[1]);
    b.Node("Bg/ele/stars/star_3/star", m_stars[2]);
    b.Node("Bg/ele/coin", m_coin);
    b.Node("Bg/ele/txt_number", m_CoinText);
    b.Node("Bg/btn_group/btn_adDouble", m_BtnAdDouble);
    b.Node("Prefab", m_flights);
    b.Button("Bg/btn_group/btn_adDouble/btn", this, &ZQ_Popup_Win::OnBtn_btn_ad);
}

void ZQ_Popup_Win::OnStart()
{
    ZQ_Popup_WinBase::OnStart();
    BindNode(*m_counter, m_counter->GetNode());
    BindNode(*m_flights, m_flights->GetNode());
    const ZQ_FightManager::Level& level = TheLevel().CurrentLevel();
    LevelTitle::Show(*m_level_text, {.ofMap = 9200086});
    for (int star = 0; star < std::ssize(m_stars); star++) m_stars[star]->SetActive(star < level.star);
    // Starts without the combo and the doubling, which are counted in after the entrance.
    m_counter->SetCoins(data.basicCoins);

    // The wallet already holds the win, so taking it off gives the earlier sum: 1219 less 219 is
    // 1000. The floor of 0 covers data that was never paid, such as a sample.
    m_AnimationCoinCount = std::max(0, TheWallet().Coins(data.worldId) - data.Coins());
    m_AnimationDiamondCount = std::max(0, TheWallet().Diamonds() - data.diamonds);
    m_freeze.emplace();
    m_freeze->Withhold(CurrencyType::COIN, data.Coins(), data.worldId);
    m_freeze->Withhold(CurrencyType::DIAMOND, data.diamonds);
}

void ZQ_Popup_Win::OnDestory()
{
    // The callback holds its own copy of the record and uses nothing of the popup, which may be
    // gone when it runs. It copies once more inside, because a captured value is const there and
    // DoubleByAd changes it.
    ZQRewardAdsManager::Instance().RemoveDelegate(this, DoublingAd,
                                                  [pay = LevelPay(data)] { LevelPay(pay).DoubleByAd(); });
    m_count.End();
    m_WatchingAd.End();
    m_freeze.reset();
    ZQ_Popup_WinBase::OnDestory();
}

// ---- counting

Node& ZQ_Popup_Win::ComboObject() const { return m_counter->ComboObject(); }

Task<> ZQ_Popup_Win::PlayComboItemAnimationAsync()
{
    if (data.comboCoins > 0)
    {
        co_await m_counter->PlayComboAnimation(data.comboCoins);
        ZQDebug::Log("PlayComboAnimation AnimationCompleted");
        // If the hook takes over and never calls PlayComboAnimationGuide, the count stays here
        // until Continue or closing ends it, and a doubling by ad isn't shown either.
        if (WinHooks::explainCombo(*this)) co_await m_comboExplained; // it lights up the badge
        co_await m_counter->PlayComboAnimationAsync(data.comboCoins);
    }
    // An ad that has paid in the meantime is shown here.
    if (data.isDoubledByBooster || data.isDoubledByAd) co_await m_counter->PlayDoubleCoinAnimation();
}

// ---- the ad

void ZQ_Popup_Win::OnButtonsShown()
{
    const bool isOffered =
        !data.isDoubledByBooster && ZQRewardAdsManager::Instance().IsRewardPositionAvailable(DoublingAd);
    m_BtnAdDouble->SetActive(isOffered);
    if (isOffered) LevelEvents::ReportDoublingOffered();
}

void ZQ_Popup_Win::OnBtn_btn_ad()
{
    // Further taps do nothing while an ad is awaited.
    if (!m_WatchingAd.IsOver()) return;
    // Set before the ad is requested, so that a reward or a close reported during that call ends
    // this wait.
    m_WatchingAd = OnAdOutTimeDelay();
    ZQRewardAdsManager::Instance().AddDelegate(this);
    if (!ZQRewardAdsManager::Instance().ShowRewardAds(DoublingAd)) m_WatchingAd.End();
}

Task<> ZQ_Popup_Win::OnAdOutTimeDelay()
{
    constexpr int LongestWait = 5000;
    co_await Delay(LongestWait);
}

void ZQ_Popup_Win::OnAdsRewarded(AdPosition positionType)
{
    // Rewards for other positions are ignored, and a second reward for this one pays nothing.
    if (positionType != DoublingAd || !data.DoubleByAd()) return;
    m_WatchingAd.End();
    m_BtnAdDouble->SetActive(false);
    // A count that is still running checks the flag at its end and shows the doubling itself.
    // Starting another beside it would raise the total twice.
    if (m_count.IsOver()) m_count = m_counter->PlayDoubleCoinAnimation();
}

// ---- leaving

Task<> ZQ_Popup_Win::OnPlayAwardAnimation()
{
    // Ended first, so that the number no longer moves when ShownCoins() is read below. A count cut
    // short flies just what it has shown so far.
    m_count.End();
    m_counter->Stop();
    for (const Ref<ZQ_Popup_Win_Award>& row : AwardItems())
    {
        // Not awaited: the coins' flight below decides when this ends.
        if (row->ShowRewardType() == ZQ_RewardType::Diamond)
            m_flights->OnPlayAwardAnimation_Diamond(
                {row->GetNode().Position().xy(), row->RewardCount, m_AnimationDiamondCount});
        row->GetNode().SetActive(false);
    }
    for (const Ref<Node>& flown : {m_coin, m_CoinText}) flown->SetActive(false);
    co_await m_flights->OnPlayAwardAnimation_Coin(
        {m_coin->Position().xy(), m_counter->ShownCoins(), m_AnimationCoinCount});
}
