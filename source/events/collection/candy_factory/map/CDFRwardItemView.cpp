/*
 * Turns a milestone's row and the player's progress into the state of a card. SetData has to come
 * first, as UpdateView reads the row through m_config without a check. The card is drawn again
 * when the album is completed.
 */
#include "events/collection/candy_factory/map/CDFRwardItemView.h"

#include "events/collection/album/AlbumCollectionManager.h"
#include "events/collection/candy_factory/CDFDataManager.h"
#include "events/collection/candy_factory/map/CDFRewardTipView.h"
#include "framework/events/ZQEventDispatcher.h"
#include "ui/binding/Binder.h"

REGISTER_COMPONENT(CDFRwardItemView);

void CDFRwardItemView::Bind(Binder& b)
{
    MilestoneCard::Bind(b);
    if (!m_config || CDFRewardTipView::IsFor(*m_config))
        b.Button("content", this, &CDFRwardItemView::OnItemTouched, {.scale = false});
}

void CDFRwardItemView::SetData(const CDFRewardConfig& config, bool isLast,
                               Action<const CDFRwardItemView&> touchCallback)
{
    // Keeps the address and not a copy, so the row must outlive the card. It is set before the
    // binding because Bind looks at it to decide whether the card gets a button.
    m_config = &config;
    m_isLast = isLast;
    m_touched = std::move(touchCallback);
    BindNodeAndEvent(*this, GetNode());
    UpdateView();
    ZQEventDispatcher::AddEventAction(AlbumCollectionManager::AlbumCollectionCompleteDelegate, this,
                                      &CDFRwardItemView::UpdateView); // card packs are exchanged then
}

void CDFRwardItemView::UpdateView()
{
    // The next milestone is found by comparing addresses, so the row must be the manager's own; a
    // copy would not match.
    Show({.level = m_config->level,
          .isReached = m_config->isAwardAvailable(),
          .isTaken = m_config->IsAwardObtained(),
          .isNext = m_config == TheCandies().GetCurrentTargetRewardConfig(),
          .isLast = m_isLast},
         m_config->GetRewardData());
}
