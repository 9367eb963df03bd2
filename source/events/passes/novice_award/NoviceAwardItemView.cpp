/*
 * Draws a milestone's card and runs its claim. SetData copies the row, fills in the texts and the
 * reward, and picks the animations by the milestone's state. A click starts Claim, which books the
 * reward through NoviceAwardManager before it shows it, and then calls OnAwardCollected. The final
 * card keeps this course and replaces just two steps: what the card displays and how the reward is
 * presented.
 */
#include "events/passes/novice_award/NoviceAwardItemView.h"

#include "engine/animation/Animator.h"
#include "engine/scene/Scene.h"
#include "events/passes/novice_award/NoviceAwardFloatItem.h"
#include "events/passes/novice_award/NoviceAwardManager.h"
#include "player/rewards/ZQRewardHelper.h"
#include "popups/currency/CurrencyGuards.h"
#include "popups/rewards/ZQGiftBoxRewardView.h"
#include "popups/rewards/ZQRewardItem.h"
#include "ui/binding/Binder.h"
#include "ui/binding/ZQUIButton.h"
#include "ui/language/ZQUILangText.h"

REGISTER_COMPONENT(NoviceAwardItemView);
REGISTER_COMPONENT(NoviceFinalAwardItemView);

void NoviceAwardItemView::Bind(Binder& b)
{
    b.Node("cell", m_cell);
    b.Node("cell", m_button);
    b.Node("cell/item", m_rewardItem);
    b.Node("step", m_step);
    b.Node("level", m_level);
    b.Node("stars", m_starsNode);
    b.Node("stars/num", m_stars);
    b.Button("cell", this, &NoviceAwardItemView::OnClaimBtnClicked);
    b.Button("cell/btn_claim", this, &NoviceAwardItemView::OnClaimBtnClicked);
}

void NoviceAwardItemView::SetData(const NoviceAwardConfig& config)
{
    BindNodeAndEvent(*this, GetNode());
    m_config = config;
    const int stars = config.ParseKitchenIdAndLevel().stars;
    m_level->OnSetText(config.GetGlobalLevel());
    // One star is what winning the level takes anyway, so the stars appear from two upwards.
    m_starsNode->SetActive(stars > 1);
    m_stars->SetText(std::to_string(stars));
    ShowContent(config.GetRewardData());
    UpdateView();
}

void NoviceAwardItemView::ShowContent(const CommomRewardData& reward) { m_rewardItem->SetReward(reward); }

void NoviceAwardItemView::UpdateView()
{
    const bool isReached = m_config.isAwardAvailable();
    m_button->SetEnable(m_config.IsClaimable());
    m_step->Play(isReached ? "reached" : "ahead");
    // Claimed goes before ready, because a claimed milestone is still a reached one.
    m_cell->Play(m_config.IsAwardObtained() ? "claimed" : isReached ? "ready" : "normal");
}

void NoviceAwardItemView::OnClaimBtnClicked()
{
    // While a collection runs, m_collection holds its task; a second click must not replace it.
    if (!IsAnimationStatus()) m_collection = Claim();
}

Task<> NoviceAwardItemView::Claim()
{
    // It is made before the claim and lives until this coroutine ends, so it spans the whole
    // reward animation.
    CurrencyFreeze freeze;
    const auto receipt = NoviceAwardManager::Instance().Claim(m_config);
    // The card is redrawn even when the claim gave nothing, so that it matches the stored state.
    UpdateView();
    if (!receipt) co_return;
    freeze.Withhold(CurrencyType::COIN, receipt->Reward().coin);
    // The icon may be absent from the current scene.
    if (const auto* icon = Scene::Current().Find<NoviceAwardFloatItem>()) icon->UpdateDotTips();
    co_await ShowReward(*receipt);
    // The task isn't over yet at this call, so IsAnimationStatus is still true for this card.
    // NoviceAwardPopup::OnAwardCollected counts on that.
    OnAwardCollected();
}

Task<> NoviceAwardItemView::ShowReward(RewardReceipt)
{
    const CurrencyBarState bar(CurrencyType::ALL);
    std::optional<PackIconShown> pack;
    // The pack icon is wanted just for rewards that fly into the knapsack. Like the bar's state,
    // it is held until the animation has ended.
    if (m_rewardItem->FliesIntoKnapsack()) pack.emplace();
    co_await m_rewardItem->ShowCollectAnimation(1, ZQRewardItem::Cell::Stays);
}

void NoviceFinalAwardItemView::Bind(Binder& b)
{
    NoviceAwardItemView::Bind(b);
    b.Node("cell/item/icon", m_gift);
}

void NoviceFinalAwardItemView::ShowContent(const CommomRewardData&)
{
    // The kinds of reward stay hidden: one gift box stands for them all, without a number.
    m_rewardItem->UpdateSpriteItem(m_gift->GetGiftBoxSprite(), 1);
    m_rewardItem->HideCountText();
}

Task<> NoviceFinalAwardItemView::ShowReward(RewardReceipt receipt)
{
    return ZQGiftBoxRewardView::ShowRewardAnimation(m_gift->Param(), std::move(receipt));
}
