/*
 * Shows one gift of the path either as a box or as a tick, by whether its award is obtained, and
 * passes taps on to the callback given in UpdateItem.
 */
#include "events/season/popups/SeasonActivityGift.h"

#include "engine/ui/Text.h"
#include "events/season/state/SeasonActivityDataManager.h"
#include "framework/scene/ZQAnimatorExt.h"
#include "ui/binding/Binder.h"

REGISTER_COMPONENT(SeasonActivityGift);

void SeasonActivityGift::Bind(Binder& b)
{
    b.Node("icon", _boxIcon);
    b.Node("tick", _tickIcon);
    b.Node("num", _scoreText);
    b.Node("", _animator);
    b.Button("icon", this, &SeasonActivityGift::OnGiftTouched);
}

void SeasonActivityGift::UpdateItem(const SeasonActivityRewardConfig& gift, Action<SeasonActivityGift&> touched)
{
    // The nodes are bound before UpdateView writes to them.
    BindNodeAndEvent(*this, GetNode());
    // Only the address is kept, so the row must outlive its use by this box.
    m_gift = &gift;
    m_touched = std::move(touched);
    UpdateView();
}

void SeasonActivityGift::UpdateView()
{
    const bool isCollected = m_gift->IsAwardObtained();
    _scoreText->SetText(std::to_string(m_gift->score));
    _boxIcon->SetActive(!isCollected);
    _tickIcon->SetActive(isCollected);
}

Task<> SeasonActivityGift::ShowCollectionAnimation()
{
    if (!TheSeason().NeedCollectAnimation()) co_return;
    // The request is marked as done before the animation plays, so a second box that asks
    // meanwhile ends at once.
    TheSeason().CompleteCollectAnimation();
    co_await ZQAnimatorExt::PlayAsync(*_animator, "activity_coin");
}
