#include "events/collection/candy_factory/map/CDFRwardItemView.h"

#include "engine/ui/Text.h"
#include "events/collection/album/AlbumCollectionManager.h"
#include "events/collection/candy_factory/CDFDataManager.h"
#include "events/collection/candy_factory/map/CDFRewardItem.h"
#include "events/collection/candy_factory/map/CDFRewardTipView.h"
#include "framework/events/ZQEventDispatcher.h"
#include "ui/binding/Binder.h"

REGISTER_COMPONENT(CDFRwardItemView);

void CDFRwardItemView::Bind(Binder& b)
{
    b.Node("dot/level", _levelText);
    b.Node("content/propsItem", _rewardItem);
    b.Node("content/mask", _obtainedNode);
    b.Node("dot/bg_begin", _dotBegin);
    b.Node("dot/bg_normal", _dotNormal);
    b.Node("dot/bg_end", _dotEnd);
    b.Node("dot/purple", _dotPurple);
    b.Node("dot/green", _dotGreen);
    b.Node("dot/light", _dotLight);
    b.Node("lock", _lockNode);
    b.Node("tipPosition", _tipNode);
    if (!_config || CDFRewardTipView::IsFor(*_config))
        b.Button("content", this, &CDFRwardItemView::OnItemTouched, {.scale = false});
}

void CDFRwardItemView::SetData(const CDFRewardConfig& config, bool isLast,
                               Action<const CDFRwardItemView&> touchCallback)
{
    _config = &config;
    _isLast = isLast;
    _itemTouchedCallback = std::move(touchCallback);
    BindNodeAndEvent(*this, GetNode());
    UpdateView();
    ZQEventDispatcher::AddEventAction(AlbumCollectionManager::AlbumCollectionCompleteDelegate, this,
                                      &CDFRwardItemView::UpdateView); // card packs are exchanged then
}

void CDFRwardItemView::UpdateView()
{
    const bool isObtained = _config->IsAwardObtained(), isFirst = _config->level == 1;
    _levelText->SetText(std::to_string(_config->level));
    _rewardItem->SetReward(_config->GetRewardData());
    _obtainedNode->SetActive(isObtained);
    _lockNode->SetActive(!_config->isAwardAvailable());
    _dotGreen->SetActive(isObtained);
    _dotPurple->SetActive(!isObtained);
    _dotBegin->SetActive(isFirst);
    _dotEnd->SetActive(!isFirst && _isLast);
    _dotNormal->SetActive(!isFirst && !_isLast);
    _dotLight->SetActive(_config == TheCandies().GetCurrentTargetRewardConfig());
}

Vec2 CDFRwardItemView::GetTipPosition() const { return _tipNode->Position().xy(); }
