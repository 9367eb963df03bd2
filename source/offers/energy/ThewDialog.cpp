/*
 * Runs the dialog that refills energy. UpdateView reads the energy state and decides from it which
 * texts, buttons and packs are visible; OnUpdateDialog looks at that state about once a second and
 * has the view redrawn when it no longer matches. Diamonds and ads go through EnergyRefill and end
 * in FlyEnergy, while packs go to ShopDataManager and come back through OnPayResult. The shop and
 * ad delegates are added in OnStart and taken off in OnRemoved.
 */
#include "offers/energy/ThewDialog.h"

#include "engine/ui/Image.h"
#include "engine/ui/ScrollView.h"
#include "offers/energy/EnergyRefill.h"
#include "offers/energy/ThewPackItem.h"
#include "platform/analytics/StatisticsManager.h"
#include "player/EnergySystem.h"
#include "player/PlayerHooks.h"
#include "player/stores/UserEnergy.h"
#include "popups/currency/CurrencyBar.h"
#include "popups/currency/CurrencyHooks.h"
#include "popups/currency/flights/ZQIconAnimationHelper.h"
#include "popups/rewards/CommonRewardDialog.h"
#include "popups/schedule/PopupManager.h"
#include "popups/schedule/ScheduleHooks.h"
#include "presentation/input/GlobalEventInterrupter.h"
#include "presentation/sound/Enum_CD11_Sounds.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"
#include "shop/ads/AdReports.h"
#include "shop/ads/ZQRewardAdsManager.h"
#include "shop/products/ShopDataManager.h"
#include "ui/language/ZQUILangText.h"
#include "ui/lists/ZQ_ScrollPage.h"

REGISTER_DIALOG(ThewDialog);

namespace
{
constexpr const char* PayPage = "ThewDialog";
} // namespace

// ---- opening

void ThewDialog::Show(Action<> playActionCallback)
{
    ZQUIDialogManager::ShowDialog<ThewDialog>(Data{.playActionCallback = std::move(playActionCallback)});
}

Task<> ThewDialog::SetStage()
{
    TheEnergy().SetCurrentThewValue(2);
    co_return;
}

void ThewDialog::Bind(Binder& b)
{
    b.Node("Bg/title/Text", m_titleText);
    b.Node("Bg/content_text", m_contentText);
    b.Node("Bg/content/row/energy/count_down", m_countDown);
    b.Node("Bg/content/row/energy/count_down/time_text", m_countDownText);
    b.Node("Bg/content/row/energy/normal", m_normalThewView);
    b.Node("Bg/content/row/energy/normal/icon", m_icon);
    b.Node("Bg/content/row/energy/normal/content_thew", m_thewText);
    b.Node("Bg/content/row/energy/infinity", m_infinityThewView);
    b.Node("Bg/btn/btn_play", m_playBtn);
    b.Button("Bg/btn/btn_play", this, &ThewDialog::OnPlayBtnClicked);
    b.Node("Bg/btn/btn_buy/normal", m_normalBuyContainer);
    b.Node("Bg/btn/btn_buy/normal/btn_cost/num", m_numOfDiamond);
    b.Button("Bg/btn/btn_buy/normal/btn_cost", this, &ThewDialog::OnBuyBtnClicked);
    b.Node("Bg/btn/btn_buy/ad", m_adBtnContainer);
    b.Node("Bg/btn/btn_buy/ad/btn_cost/num", m_numOfDiamond_ad);
    b.Button("Bg/btn/btn_buy/ad/btn_cost", this, &ThewDialog::OnBuyBtnClicked);
    b.Button("Bg/btn/btn_buy/ad/btn_ad", this, &ThewDialog::OnAdsBtnClicked);
    b.CloseButton("Bg/btn_close", this);
    b.Node("Bg/board_golden", m_boardGolden);
    b.Button("Bg/board_golden", this, &ThewDialog::OnGoldenBoardClicked);
    b.Node("Bg/content/row/popup_extend", m_thewPackContainer);
    b.Node("Bg/content/row/popup_extend/Container", m_scrollPage);
    b.Node("Bg/content/row/popup_extend/Container", m_scrollRect);
    b.Node("Bg/content/row/popup_extend/Container/Viewport/Content/low", m_lowPack);
    b.Node("Bg/content/row/popup_extend/Container/Viewport/Content/high", m_highPack);
}

void ThewDialog::OnStart()
{
    for (ThewPackItem* pack : {m_lowPack, m_highPack})
        pack->OnItemClickCallback = {this, &ThewDialog::OnPackBuyClicked};
    m_scrollRect->isHorizontal = false; // until it is fully shown
    ShopDataManager::Instance().AddDelegate({this, &ThewDialog::OnPayResult});
    ZQRewardAdsManager::Instance().AddDelegate(this);
}

void ThewDialog::OnRemoved()
{
    ZQ47UIDialog::OnRemoved();
    // The grant handed over is the one that OnAdsRewarded calls, without the flight and the redraw
    // that need the dialog.
    ZQRewardAdsManager::Instance().RemoveDelegate(this, AdPosition::EnergyRecovery, EnergyRefill::GrantForAd);
    ShopDataManager::Instance().RemoveDelegate({this, &ThewDialog::OnPayResult});
}

void ThewDialog::OnShow()
{
    ZQ47UIDialog::OnShow();
    UpdateView();
}

void ThewDialog::OnShowed()
{
    // The dialog may be gone by the time its opening ends, so the check comes before the base
    // call. OnHide runs the base first and guards just the access to the scroll view.
    if (IsDestory()) return;
    ZQ47UIDialog::OnShowed();
    // Reads the flag that UpdatePacks sets on the low card. Without that card the high one stands
    // alone, and the list stays fixed.
    m_scrollRect->isHorizontal = m_lowPack->GetNode().IsActiveSelf(); // a single pack has nowhere to go
}

void ThewDialog::OnHide()
{
    ZQ47UIDialog::OnHide();
    if (!IsDestory()) m_scrollRect->isHorizontal = false;
}

// Diamonds are what the player spends here and energy is what they gain, so the bar shows both.
int ThewDialog::CurrencyBarDisplayType() const { return static_cast<int>(CurrencyType::DIAMOND | CurrencyType::THEW); }
int ThewDialog::CurrencyBarAlignment() const { return static_cast<int>(Corner::MiddleRight); }

// ---- the view

void ThewDialog::UpdateView()
{
    constexpr int Refill = 9100012, IsFull = 9100013, IsUnlimited = 9100034, HowToRefill = 9302042,
                  PlayFreely = 9302044;
    if (IsDestory()) return;
    // Unlimited energy outranks the count: with 2 units left and unlimited energy running,
    // isMissing is false, so Play is shown and the offers stay hidden.
    const bool isUnlimited = EnergySystem::IsInfiniteEnergy(),
               isMissing = !isUnlimited && !EnergySystem::IsEnergyFull();
    m_titleText->OnSetLanCfgId(isUnlimited ? IsUnlimited : Refill);
    m_contentText->OnSetLanCfgId(isUnlimited ? PlayFreely : isMissing ? HowToRefill : IsFull);
    m_normalThewView->SetActive(!isUnlimited);
    m_infinityThewView->SetActive(isUnlimited);
    // UpdateCountDownTime compares against this value and against the active state of the
    // unlimited view. Both must be set before it is called below, or it would find a difference
    // and call UpdateView again without end.
    m_shownEnergy = EnergySystem::GetCurrentEnergy();
    m_thewText->OnSetText(m_shownEnergy, EnergySystem::GetMaxEnergy());
    // Play and the offers exclude each other. A single missing unit is enough to hide Play and
    // show the ways to refill.
    m_playBtn->SetActive(!isMissing);
    m_boardGolden->SetActive(PlayerHooks::isPassRunning() && !PlayerHooks::isPassBought() &&
                             !showPassSales.Members().empty());
    UpdateOffers(isMissing);
    UpdatePacks(isMissing);
    m_countDown->SetActive(isMissing);
    constexpr Vec2 WithoutCountDown{0, -50};
    // Both positions are written, since the countdown can vanish while the dialog is open, for
    // instance when a refill makes the energy full.
    m_normalThewView->SetAt(isMissing ? Vec2{} : WithoutCountDown);
    UpdateCountDownTime();
}

void ThewDialog::UpdateOffers(bool isWanted)
{
    // The ad container has its own diamond button beside the ad button, so exactly one of the two
    // containers is shown while energy is missing. The price goes into both, whichever is visible.
    const bool hasAd = ZQRewardAdsManager::Instance().IsRewardPositionAvailable(AdPosition::EnergyRecovery);
    m_adBtnContainer->SetActive(isWanted && hasAd);
    m_normalBuyContainer->SetActive(isWanted && !hasAd);
    for (ZQUILangText* price : {m_numOfDiamond, m_numOfDiamond_ad})
        price->SetText(std::to_string(EnergyRefill::Price()));
    if (!isWanted || !hasAd) return;
    // UpdateView may run many times while the dialog is open. The flag starts as true and is
    // cleared by the first pass that shows the ad button, so the event goes out once, and once
    // more after OnAdsRewarded has set it again.
    if (std::exchange(m_trackAdsExposureEvent, false))
        StatisticsManager::SendEvent(StatisticsManager::Event::EnergyVideoShown);
    AdReports::ReportButtonShown(AdPosition::EnergyRecovery);
}

void ThewDialog::UpdatePacks(bool isWanted)
{
    m_thewPackContainer->SetActive(isWanted);
    if (!isWanted) return;
    // The high pack stays in the list; just the cheap one comes and goes. The page is set up after
    // that, on the cards that remain.
    m_lowPack->GetNode().SetActive(EnergyRefill::IsCheapPackOnOffer());
    m_scrollPage->Init();
}

// Energy may come back, or become unlimited, while the dialog is open. Its countdown steps together with the currency bar's.
void ThewDialog::OnUpdateDialog(float)
{
    const CurrencyBar* bar = CurrencyBar::Existing();
    // Leaves before m_shownSecond is stored, so a second that passes during the freeze still
    // counts as new on the first frame after it, and the view catches up at once.
    if (bar && bar->IsFrozen(CurrencyType::THEW)) return; // new energy is still flying there
    const std::int64_t second = ZQTimeSystem::GetTimeStampRuntime();
    // Stores the new second and compares the old one, so frames at seconds 41, 41 and 42 update
    // the text on the first and the third.
    if (std::exchange(m_shownSecond, second) != second) UpdateCountDownTime();
}

void ThewDialog::UpdateCountDownTime()
{
    const bool showsUnlimited = m_infinityThewView->IsActiveSelf();
    // If 2 units are shown and a third has come back, UpdateView stores 3 and calls this method
    // again; that second pass finds no difference and writes the time. The energy system is thus
    // compared with what is drawn, and no event is needed.
    if (EnergySystem::IsInfiniteEnergy() != showsUnlimited || EnergySystem::GetCurrentEnergy() != m_shownEnergy)
        return UpdateView();
    if (m_countDown->IsActiveSelf())
        m_countDownText->SetText(ZQTimeSystem::TimeSpanFormat(EnergySystem::Instance().GetNextRecoveryCountdown()));
}

// ---- refilling. The energy is in the store before it flies

Task<> ThewDialog::OnBuyBtnClicked()
{
    if (EnergySystem::IsEnergyFull()) co_return UpdateView(); // a unit has come back in this second
    // Taken before the purchase, so that the bar doesn't count the new energy before the icon
    // arrives. As a local of the coroutine it lasts through the awaited flight.
    const CurrencyFreeze freeze(CurrencyType::THEW);
    // A purchase that fails leads to the shop, with no sound and no flight.
    if (!EnergyRefill::Buy()) co_return CurrencyHooks::openShop();
    ZQKitchenSoundsManager::Play(Enum_CD11_Sounds_gt::BuyEnergyWithDiamonds);
    co_await FlyEnergy(m_icon->Position().xy());
}

void ThewDialog::OnAdsBtnClicked() { ZQRewardAdsManager::Instance().ShowRewardAds(AdPosition::EnergyRecovery); }

void ThewDialog::OnAdsRewarded(AdPosition position)
{
    // Rewards for the ads of other offers are reported here too and must not add energy.
    if (position != AdPosition::EnergyRecovery) return;
    const CurrencyFreeze freeze(CurrencyType::THEW);
    EnergyRefill::GrantForAd();
    m_trackAdsExposureEvent = true;
    // The flight isn't awaited. The freeze above ends with this method, which is why FlyEnergy
    // takes one of its own. Out of view, the energy is granted all the same and just the flight is
    // left out.
    if (IsInView()) FlyEnergy({});
}

Task<> ThewDialog::FlyEnergy(Vec2 from)
{
    using namespace ZQIconAnimationHelper;
    const CurrencyFreeze freeze(CurrencyType::THEW);
    {
        // The inner scope gives input back as soon as the icon has landed, while the freeze lasts
        // until the view has been redrawn.
        const InputBlock block;
        co_await ShowPropsFlyAnimation(nullptr, m_icon->Get<Image>()->GetSprite(), from, PropTarget::Energy);
    }
    UpdateView();
}

void ThewDialog::OnPackBuyClicked(ThewPackItem& pack)
{
    // PayPage travels with the purchase and comes back as the page in OnPayResult, which tells
    // this dialog's purchases from those made elsewhere.
    ShopDataManager::Instance().PurchaseItem(pack.GetShopDataConfig(), PayPage);
}

void ThewDialog::OnPayResult(const std::string& page, bool success, const std::string& productID, const std::string&)
{
    if (!success || page != PayPage) return;
    CommonRewardDialog::ShowRewardAnimation(ShopDataManager::Instance().TakeReceipt(), {.autoCollection = true});
    // After another product the dialog stays open, and the check in UpdateCountDownTime redraws it
    // once the energy has changed.
    if (productID == EnergyRefill::CheapPack) OnClose();
}

// ---- leaving

void ThewDialog::OnPlayBtnClicked()
{
    PopupManager::Instance().ClearAllPopup();
    if (!data.playActionCallback) return OnClose([] { ScheduleHooks::leadToNextLevel(); });
    // Must be set before OnClose, which starts the closing. Here the other dialogs close too
    // before the player's level starts; without a callback the usual closing is enough.
    OptionsClose = ZQUIDialogOptionsClose::CloseAll;
    OnClose(data.playActionCallback);
}

void ThewDialog::OnGoldenBoardClicked()
{
    constexpr const char* SourcePage = "体力弹窗";
    showPassSales(SourcePage);
}
