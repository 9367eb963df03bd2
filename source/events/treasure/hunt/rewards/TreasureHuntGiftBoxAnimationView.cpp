/*
 * Plays a list of gift boxes in one dialog, using the same box node and reward container for each.
 * Play is the loop: it resets the box, fills it, runs the opening, waits for the button and lets
 * the contents fly off before it turns to the next. The dialog closes itself after the last one,
 * which ends the task that ShowGiftBoxAnimation returned.
 */
#include "events/treasure/hunt/rewards/TreasureHuntGiftBoxAnimationView.h"

#include "engine/animation/Animator.h"
#include "engine/assets/Sprite.h"
#include "engine/ui/Image.h"
#include "events/treasure/hunt/TreasureHuntSamples.h"
#include "events/treasure/hunt/rewards/TreasureHuntRewardItem.h"
#include "player/rewards/ZQRewardHelper.h"
#include "popups/rewards/CollectButton.h"
#include "presentation/sound/Enum_CD11_Sounds.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"

REGISTER_DIALOG(TreasureHuntGiftBoxAnimationView);

TreasureHuntGiftBoxAnimationView::Data TreasureHuntGiftBoxAnimationView::Sample()
{
    Rewards rewards = TreasureHuntSamples::AllSets();
    // Rows without a box are dropped, as ShowRewards makes the picture's path from box_id.
    std::erase_if(rewards, [](const auto* reward) { return reward->box_id.empty(); });
    return {rewards};
}

Task<> TreasureHuntGiftBoxAnimationView::ShowGiftBoxAnimation(Rewards rewards)
{
    return ZQUIDialogManager::ShowUntilClosed<TreasureHuntGiftBoxAnimationView>({std::move(rewards)});
}

void TreasureHuntGiftBoxAnimationView::Bind(Binder& b)
{
    b.Node("RewardItem", rewardTemplateObject);
    b.Node("gift_ani", _giftAniAnimator);
    b.Animation("gift_ani", Opens);
    b.Animation("gift_ani", Closed);
    b.Node("gift_ani/content", _rewardContainer);
    b.Node("gift_ani/gift", _giftBoxImage);
    b.Node("gift_ani/use_box_1", _openParticle);
    b.Node("btn", _getButton);
    b.Node("eff_fade", _propsParticle);
}

// Escape acts as the collect button and doesn't close the dialog, so no box is skipped.
bool TreasureHuntGiftBoxAnimationView::OnEscapePressed()
{
    _getButton->Press();
    return true;
}

void TreasureHuntGiftBoxAnimationView::OnStart()
{
    ZQ47UIDialog::OnStart();
    rewardTemplateObject->SetActive(false);
    _propsParticle->SetActive(false);
}

void TreasureHuntGiftBoxAnimationView::OnShowed()
{
    ZQ47UIDialog::OnShowed();
    // The flag is set as it is read, so a second OnShowed can't start a second loop over the same
    // cells.
    if (!std::exchange(m_isPlaying, true)) Play().BelongTo(*GetNode());
}

Task<> TreasureHuntGiftBoxAnimationView::Play()
{
    for (const TreasureHuntRewardConfig* box : data.rewards)
    {
        // From the second box on, the previous opening has left the box open, so the closed state
        // is played to its end first.
        if (box != data.rewards.front())
        {
            _giftAniAnimator->Play(Closed, 0);
            co_await _giftAniAnimator->Ended(Closed);
        }
        ShowRewards(*box);
        _giftAniAnimator->Play(Opens, 0);
        ZQKitchenSoundsManager::Instance().PlaySoundDelay(Enum_CD11_Sounds_gt::LevelChestOpen, 1);
        co_await _giftAniAnimator->Ended(Opens);
        co_await _getButton->WaitUntilPressed();
        co_await Collect();
    }
    OnClose();
}

void TreasureHuntGiftBoxAnimationView::ShowRewards(const TreasureHuntRewardConfig& box)
{
    _rewardContainer->DestroyChildren();
    // The references go together with the cells; otherwise Collect would also send off those of
    // the box before.
    _rewardItems.clear();
    _openParticle->SetActive(false);
    _giftBoxImage->SetSprite(Sprite::Load(TreasureHuntRewardItem::GiftBoxSprite(box.box_id)));
    for (const RewardObject& reward : ZQRewardHelper::BuildRewardList(box.GetRewardData()))
    {
        Node& cell = rewardTemplateObject->Copy(_rewardContainer);
        cell.SetActive(true);
        _rewardItems.emplace_back(&cell.GetOrAdd<TreasureHuntRewardItem>())->SetReward(reward);
    }
}

Task<> TreasureHuntGiftBoxAnimationView::Collect()
{
    std::vector<Task<>> flights;
    for (const auto& item : _rewardItems)
    {
        ZQKitchenSoundsManager::Play(Enum_CD11_Sounds_gt::TreasureGiftClaimed);
        Node& light = _propsParticle->Copy(GetNode());
        light.SetPosition(item->GetNode().Position());
        light.SetSiblingIndex(_giftAniAnimator->GetNode().SiblingIndex()); // behind the cells, but above the dusk
        light.SetActive(true);
        flights.push_back(item->ShowFloatCollectionAnimation());
    }
    // The flights are gathered first and awaited together, so the next box, or the closing, waits
    // for the slowest of them.
    co_await AllOf(std::move(flights));
}
