/*
 * Fills the milestones popup with the candy factory's cards, its bar and one bubble that the cards
 * share. Each card gets its row and a handler; a touched card passes itself back, and the bubble
 * opens at its tip position. A touch on the mask hides the bubble.
 */
#include "events/collection/candy_factory/map/CDFRewardsPopup.h"

#include "events/collection/candy_factory/CDFDataManager.h"
#include "events/collection/candy_factory/map/CDFPopup.h"
#include "events/collection/candy_factory/map/CDFProgress.h"
#include "events/collection/candy_factory/map/CDFRewardTipView.h"
#include "events/collection/candy_factory/map/CDFRwardItemView.h"
#include "events/collection/candy_factory/map/CDFSample.h"

REGISTER_DIALOG(CDFRewardsPopup);

Task<> CDFRewardsPopup::Show() { co_await ZQUIDialogManager::ShowDialog<CDFRewardsPopup>(); }
Task<> CDFRewardsPopup::SetStage()
{
    // Three milestones are taken and the next is half full, which puts cards of different states
    // on the strip.
    CDFSample::Set(CDFSample::Candies::Some);
    co_return;
}

void CDFRewardsPopup::Bind(Binder& b)
{
    MilestonesPopup::Bind(b);
    b.TouchMask("", [this] { m_tip->RemoveTips(); });
    b.Node("Bg/bar", m_progress);
    b.Node("rewardTipView", m_tip);
}

PopupDataConfig* CDFRewardsPopup::ScheduleRow() const { return TheCandies().Row(); }
void CDFRewardsPopup::ShowRules() { CDFTips::ShowTips(); }

void CDFRewardsPopup::ShowCards()
{
    MilestonesPopup::ShowCards<CDFRwardItemView>(
        TheCandies().RewardConfigs(), [this](CDFRwardItemView& card, const CDFRewardConfig& row, bool isLast) {
            card.SetData(row, isLast, {this, &CDFRewardsPopup::OnRewardItemTouched});
        });
    // Draws the bar as last counted; this pays nothing.
    m_progress->UpdateView();
}

void CDFRewardsPopup::OnRewardItemTouched(const CDFRwardItemView& card) { m_tip->ShowTips(card.GetTipPosition()); }
