/*
 * Draws the piggy bank from what PiggyBankManager has stored, and sells it once the target is
 * reached. UpdateView redraws the whole: for new data, a new currency, a tap on an outdated view,
 * and the end of the time. It notes the amount and the product that it drew, and a tap buys if
 * both still hold. Init has the manager lock the price tier, on which target, capacity and product
 * depend. The policy at the end brings the dialog up by itself, going by the flags that OnShowed
 * sets.
 */
#include "offers/piggy_bank/PiggyBankDialog.h"

#include "engine/animation/Animator.h"
#include "framework/events/ZQEventDispatcher.h"
#include "offers/piggy_bank/PiggyBankManager.h"
#include "offers/piggy_bank/PiggyBankTips.h"
#include "player/stores/UserStore.h"
#include "shop/products/ShopDataManager.h"
#include "ui/language/ZQLanguageManager.h"
#include "ui/language/ZQUILangText.h"
#include "ui/widgets/ZQProgressBarImage.h"

REGISTER_DIALOG(PiggyBankDialog);

namespace
{
using Bank = PiggyBankManager;

constexpr const char *ComesIn = "pig_in", *Waits = "pig_full";
} // namespace

Task<> PiggyBankDialog::SetStage()
{
    // Adds 30 more than the target to what is there, so the capacity is the one limit: with a
    // target of 200, an empty bank is given 230.
    Bank::IncreaseDiamond(Bank::GetDiamondPurchaseTarget() + 30);
    UserStore().WriteBool(PiggyBankTips::KEY_SHOW_Tips, false);
    co_return;
}

void PiggyBankDialog::Bind(Binder& b)
{
    PackPopup::Bind(b);
    b.Node("Bg", m_animator);
    b.Animation("Bg", ComesIn);
    b.Animation("Bg", Waits);
    b.Node("Bg/btn_price", m_btnBuy);
    b.Node("Bg/btn_price/price/Text", m_priceText);
    b.Button("Bg/btn_price", this, &PiggyBankDialog::OnBtn_price);
    b.Node("Bg/btn_play", m_btnPlay);
    b.Button("Bg/btn_play", this, &PiggyBankDialog::OpenActivityLevelPopup);
    b.Button("Bg/btn_info", [] { PiggyBankTips::ShowTips(/*isAutoAction=*/false); });
    b.Node("Bg/timeLimited", m_countDownTrans);
    b.Node("Bg/timeLimited/time_text", m_timeLabel);
    b.Node("Bg/art/pop/content", m_diamondNumTips);
    b.Node("Bg/art/pop/content/Text", m_diamondCount);
    b.Node("Bg/art/pop/full", m_fullTips);
    // The nodes count from 1, the arrays from 0.
    for (std::size_t i = 0; i < m_diamondDecoBehind.size(); i++)
    {
        b.Node("Bg/art/pig/diamond_behind/" + std::to_string(i + 1), m_diamondDecoBehind[i]);
        b.Node("Bg/art/pig/diamond_front/" + std::to_string(i + 1), m_diamondDecoFront[i]);
    }
    b.Node("Bg/content/bar/bar_color", m_progressBar);
    b.Node("Bg/content/aim/min/txt", m_aim_min);
    b.Node("Bg/content/aim/max/txt", m_aim_max);
    b.Node("Bg/content/describ", m_targetTipsText);
    b.Node("Bg/diac", m_discountNode);
    b.Node("Bg/diac/discount", m_discountText);
}

void PiggyBankDialog::Init(Node* node)
{
    PackPopup::Init(node);
    Bank::CacheTierConfig();
    ZQEventDispatcher::AddEventAction(ShopDataManager::OnCurrencyCodeChanged, this, &PiggyBankDialog::UpdateView);
}

void PiggyBankDialog::OnConfig()
{
    PackPopup::OnConfig();
    // OnAnimationIn plays the entrance itself, with the two animations that Bind has named.
    OptionsShowAni = ZQUIDialogOptionsShowAni::Custom;
}

void PiggyBankDialog::OnAnimationIn() { ComeIn(m_animator, ComesIn, Waits); }

void PiggyBankDialog::OnShowed()
{
    PackPopup::OnShowed();
    const int stored = Bank::GetCurrentStorageDiamond();
    // Marks each stage as seen, so that CanShowPopup no longer takes it for news. A bank that is
    // full may set both flags in one display.
    if (stored >= Bank::GetDiamondPurchaseTarget()) Bank::SetPurchaseableDisplayed(true);
    if (stored >= Bank::GetMaxDiamondCount()) Bank::SetMaxCapacityDisplayed(true);
    if (PiggyBankTips::NeedShowTips()) ExplainOnce();
}

Task<> PiggyBankDialog::ExplainOnce()
{
    constexpr int PauseBefore = 200;
    co_await Delay(PauseBefore);
    // The dialog can be closed during the pause.
    if (!IsDestory()) PiggyBankTips::ShowTips(/*isAutoAction=*/true);
}

// ---- the view

void PiggyBankDialog::UpdateView()
{
    // The currency event and the count-down call in from outside, whatever has become of the
    // dialog.
    if (IsDestory()) return;
    const int stored = Bank::GetCurrentStorageDiamond();
    // OnBtn_price compares the bank with these two before it buys.
    m_shownDiamonds = stored;
    m_shownProduct = Bank::GetCurrentAvailableShopData();
    const bool canBeBought = stored >= Bank::GetDiamondPurchaseTarget();
    ShowDiamonds(stored);
    ShowDiscount(stored);
    ShowProgress(stored);
    m_priceText->SetText(Bank::GetCurrentPriceString());
    m_btnBuy->SetActive(canBeBought);
    m_btnPlay->SetActive(!canBeBought);
    ShowCountdown();
}

// The diamonds and the price have their time, which can run out while the player looks at them. A tap on what is no longer true shows
// what is.
void PiggyBankDialog::OnBtn_price()
{
    if (Bank::GetCurrentStorageDiamond() == m_shownDiamonds && Bank::GetCurrentAvailableShopData() == m_shownProduct)
        return Buy(m_shownProduct);
    // The lock on the tier may have run out as well. It is renewed before the redraw, so that the
    // price, the target and the product shown belong to one lasting tier.
    Bank::CacheTierConfig();
    UpdateView();
}

void PiggyBankDialog::ShowDiamonds(int stored)
{
    constexpr int ForTarget = 9303091, CanBeBought = 9303092, IsFull = 9303093;
    const int target = Bank::GetDiamondPurchaseTarget(), capacity = Bank::GetMaxDiamondCount();
    // The highest stage is tested first, as a full bank passes the lower tests too. With a target
    // of 100 and a capacity of 200, 0 gives stage 0, 50 gives 1, 100 gives 2 and 200 gives 3.
    // Stage 0 shows no heap.
    const std::size_t stage = stored >= capacity ? 3 : stored >= target ? 2 : stored > 0 ? 1 : 0;
    for (std::size_t i = 0; i < m_diamondDecoBehind.size(); i++)
        for (const Ref<Node>& heap : {m_diamondDecoBehind[i], m_diamondDecoFront[i]}) heap->SetActive(i + 1 == stage);
    m_diamondCount->SetText(std::to_string(stored));
    m_diamondNumTips->SetActive(stored < capacity);
    m_fullTips->SetActive(stored >= capacity);
    m_targetTipsText->OnSetLanCfgId(stored >= capacity ? IsFull : stored >= target ? CanBeBought : ForTarget);
    // What is still missing, and 0 from the target on: with a target of 100, 60 stored gives 40.
    m_targetTipsText->OnSetText(std::max(target - stored, 0));
}

// Against the price that the target has.
void PiggyBankDialog::ShowDiscount(int stored)
{
    const int target = Bank::GetDiamondPurchaseTarget();
    m_discountNode->SetActive(stored > target);
    // Exactly at the target there is no discount. Past this line `stored` is above a target, so
    // the divisions below have no zero to fear.
    if (stored <= target) return;
    const bool isChinese = ZQLanguageManager::Instance().IsChinese(); // which names the tenths that are left to pay
    // With a target of 100 and 150 stored, the Chinese text gets 1000 / 150 = 6 tenths and the
    // others 100 - 66 = 34 percent. Whole-number division rounds the tenths down and the
    // percentage up.
    m_discountText->OnSetText(isChinese ? target * 10 / stored : 100 - target * 100 / stored);
}

// The bar grows from where the player has last seen it.
void PiggyBankDialog::ShowProgress(int stored)
{
    constexpr float TargetAt = 67.5f, Least = 0.1f; // percent
    const auto target = static_cast<float>(Bank::GetDiamondPurchaseTarget());
    const auto capacity = static_cast<float>(Bank::GetMaxDiamondCount()), now = static_cast<float>(stored);
    // Two straight pieces that meet at the target. With a target of 100 and a capacity of 200, 50
    // gives 33.75 percent, 100 gives 67.5, 150 gives 83.75 and 200 gives 100.
    const float percent =
        now <= target ? now / target * TargetAt : TargetAt + (now - target) / (capacity - target) * (100 - TargetAt);
    const float last = Bank::GetLastProgress();
    // Set at once to the old value, so that the growth below has its starting point. A difference
    // of a tenth of a percent or less is not worth a movement.
    m_progressBar->SetPercent(last);
    if (std::abs(percent - last) > Least) m_progressBar->SetPercent(percent, {.atOnce = false});
    // Stored without waiting for the bar to arrive, so a redraw during the growth starts from the
    // new value.
    Bank::SetLastProgress(percent);
    m_aim_min->SetText(std::to_string(Bank::GetDiamondPurchaseTarget()));
    m_aim_max->SetText(std::to_string(Bank::GetMaxDiamondCount()));
}

// ---- the time

void PiggyBankDialog::ShowCountdown()
{
    // UpdateView comes here again and again, and the count-down of the last time must not run on
    // beside the new one.
    m_countdown.Close();
    const std::int64_t left = Bank::SecondsLeft();
    m_countDownTrans->SetActive(left > 0);
    if (left <= 0) return;
    m_countdown = ZQTimeSystem::OpenCountdown(left, {this, &PiggyBankDialog::OnTimeUp},
                                              ZQTimeSystem::WriteTo(*m_timeLabel), GetNode());
}

void PiggyBankDialog::OnTimeUp()
{
    // The bank is emptied if network time confirms the end. On the device's clock alone, the view
    // is just redrawn and the stored diamonds stay.
    if (ZQTimeSystem::IsNetworkTimeValid()) Bank::Instance().SetPiggyBankFinished();
    UpdateView();
}

// ---- when it comes by itself

bool ZQPiggyBankPopupPolicy::CanShowPopup(Row& row) const
{
    const int stored = Bank::GetCurrentStorageDiamond();
    // Each stage has a flag of its own, so the dialog can bring news twice for one bank: at the
    // target, and again when full.
    const bool hasNews = (stored >= Bank::GetDiamondPurchaseTarget() && !Bank::IsPurchaseableDisplayed()) ||
                         (stored >= Bank::GetMaxDiamondCount() && !Bank::IsMaxCapacityDisplayed());
    return hasNews || row.IsSessionDisplayCountAvailable();
}

// ---- its time

std::optional<int> ZQPiggyBankPopupPolicy::GetCountDownHours(Row&) const
{
    constexpr int HoursPerDay = 24;
    // The length of the whole term, not what is left of it: a cycle of four days gives 96 hours.
    // Zero goes with a bank whose time is not running.
    return Bank::SecondsLeft() > 0 ? Bank::CYCLE_DAYS * HoursPerDay : 0;
}
std::optional<std::int64_t> ZQPiggyBankPopupPolicy::GetLeftCountDownSeconds(Row&) const { return Bank::SecondsLeft(); }
