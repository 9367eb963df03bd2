/*
 * Shows the whole haul in rows, then sees it off. OnStart builds the cells at scale 0, and Play
 * pulses them into view, waits for the button, collects, and shows the exchanged avatars if there
 * are some. Gift boxes are handled outside the dialog: ShowReward waits for it to close and then
 * passes the rows with a box to TreasureHuntGiftBoxAnimationView.
 */
#include "events/treasure/hunt/rewards/TreasureHuntRewardView.h"

#include "engine/animation/Tween.h"
#include "events/treasure/hunt/TreasureHuntSamples.h"
#include "events/treasure/hunt/rewards/TreasureHuntGiftBoxAnimationView.h"
#include "events/treasure/hunt/rewards/TreasureHuntRewardItem.h"
#include "popups/currency/CurrencyGuards.h"
#include "popups/rewards/AvatarExchange.h"
#include "popups/rewards/CollectButton.h"
#include "presentation/sound/Enum_CD11_Sounds.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"

REGISTER_DIALOG(TreasureHuntRewardView);

namespace
{
bool IsGiftBox(const TreasureHuntRewardConfig* reward) { return !reward->box_id.empty(); }
} // namespace

TreasureHuntRewardView::Data TreasureHuntRewardView::Sample() { return {TreasureHuntSamples::AllSets()}; }

Task<> TreasureHuntRewardView::ShowReward(TreasureHuntManager::Haul haul)
{
    // The dialog gets a copy of the rows, because the list is cut down to the gift boxes
    // afterwards.
    co_await ZQUIDialogManager::ShowUntilClosed<TreasureHuntRewardView>(
        {.rewards = haul.rewards, .exchangedAvatars = haul.receipt.ExchangedAvatars()});
    std::erase_if(haul.rewards, [](const auto* reward) { return !IsGiftBox(reward); });
    if (!haul.rewards.empty()) co_await TreasureHuntGiftBoxAnimationView::ShowGiftBoxAnimation(std::move(haul.rewards));
}

void TreasureHuntRewardView::Bind(Binder& b)
{
    b.Node("RewardItem", rewardTemplateObject);
    b.Node("rowItem", rowItemTemplate);
    b.Node("content", _rewardContainer);
    b.Node("btn", _getButton);
    b.Node("title", m_title);
    b.Node("eff_circle", _circleParticle);
    b.Node("trans", m_exchange);
}

bool TreasureHuntRewardView::OnEscapePressed()
{
    _getButton->Press();
    return true;
}

void TreasureHuntRewardView::OnStart()
{
    ZQ47UIDialog::OnStart();
    for (Node* original : {rewardTemplateObject.Get(), rowItemTemplate.Get(), _circleParticle.Get()})
        original->SetActive(false);
    Node* row = nullptr;
    for (std::size_t i = 0; i < data.rewards.size(); i++)
    {
        // A new row begins at every seventh reward: with 16 of them, at 0, 7 and 14.
        if (i % itemPerRow == 0)
        {
            row = &rowItemTemplate->Copy(_rewardContainer);
            row->SetActive(true);
            row->SetName("row" + std::to_string(i / itemPerRow));
        }
        auto& item = TreasureHuntRewardItem::AddTo(*row, *rewardTemplateObject, *data.rewards[i]);
        // Hidden by scale and not switched off, so that the pulse in ShowRewards can make it
        // appear.
        item.GetNode().SetScale(0);
        _propsItems.emplace_back(&item);
    }
    const auto rows = static_cast<float>(_rewardContainer->Children().size());
    // Shrinks the content when the rows are too high for it: 3 rows of 250 in a height of 600 give
    // 0.8. The limit of 1 keeps a few rows from being enlarged.
    const float fits = _rewardContainer->Size().y / (rows * rowItemTemplate->Size().y);
    _rewardContainer->SetScale(_rewardContainer->Scale().x * std::min(1.0f, fits));
}

void TreasureHuntRewardView::OnShowed()
{
    ZQ47UIDialog::OnShowed();
    if (!std::exchange(m_isPlaying, true)) Play().BelongTo(*GetNode());
}

Task<> TreasureHuntRewardView::Play()
{
    CurrencyOwed exchangeDiamonds = AvatarExchange::Owe(data.exchangedAvatars);
    ZQKitchenSoundsManager::Play(Enum_CD11_Sounds_gt::TreasureGiftShows);
    _circleParticle->SetActive(true);
    co_await ShowRewards();
    co_await _getButton->WaitUntilPressed();
    // A single gift box in the haul means that nothing flies from here, not even the plain
    // rewards.
    if (std::ranges::none_of(data.rewards, IsGiftBox)) co_await Collect();
    if (!data.exchangedAvatars.empty())
    {
        // The haul makes room for the exchange, which is shown after the flights so that the cells
        // are still active while they fly.
        for (Node* haul : {m_title.Get(), _rewardContainer.Get(), _circleParticle.Get()}) haul->SetActive(false);
        co_await m_exchange->Show(data.exchangedAvatars, exchangeDiamonds);
    }
    OnClose();
}

Task<> TreasureHuntRewardView::ShowRewards()
{
    constexpr float Step = 0.05f;
    std::vector<Task<>> pulses;
    for (const auto& item : _propsItems)
    {
        pulses.push_back(item->TriggerScale());
        co_await Seconds(Step);
        // The dialog may have been destroyed during the wait, and then the remaining cells must
        // not be touched.
        if (IsDestory()) co_return;
    }
    // The pulses overlap: they start 0.05 seconds apart and last 0.35 each, so with 10 cells the
    // last starts at about 0.45 and ends at about 0.8.
    co_await AllOf(std::move(pulses));
}

Task<> TreasureHuntRewardView::Collect()
{
    constexpr float FadeSeconds = 0.15f;
    Tween(*m_title).Then(FadeTo(*m_title, 0), FadeSeconds); // the bar takes its place
    // Lives until the end of this method, thus until the last flight has landed.
    const CurrencyBarState bar(CurrencyType::ALL);
    co_await EndOfFrame(); // the bar's icons, which the rewards fly to, have their places by then
    std::vector<Task<>> flights;
    // One index serves both lists, because OnStart adds exactly one cell per reward, in the same
    // order. Cells of exchanged avatars stay behind, as Play shows their exchange next.
    for (std::size_t i = 0; i < _propsItems.size(); i++)
        if (!IsExchanged(*data.rewards[i])) flights.push_back(_propsItems[i]->ShowCollectAnimation());
    co_await AllOf(std::move(flights));
}

// One exchanged avatar is enough to count the whole row as exchanged; a row without avatars never
// is.
bool TreasureHuntRewardView::IsExchanged(const TreasureHuntRewardConfig& reward) const
{
    return std::ranges::any_of(reward.AvatarIds(),
                               [this](int avatar) { return std::ranges::count(data.exchangedAvatars, avatar) > 0; });
}
