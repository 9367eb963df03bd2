#pragma once

#include "engine/scene/ComponentClass.h"
#include "ui/binding/ZQUIObject.h"

class CDFRewardItem;
class Text;
struct CDFRewardConfig;

// A milestone's card, and its piece of the track.
class CDFRwardItemView final : public Component, public ZQUIObject
{
public:
    // Only a reward that needs an explanation answers a tap.
    void SetData(const CDFRewardConfig& config, bool isLast, Action<const CDFRwardItemView&> touchCallback);
    void UpdateView();
    Vec2 GetTipPosition() const; // in the world

    void Bind(Binder& b) override;

private:
    void OnItemTouched() { _itemTouchedCallback(*this); }

    const CDFRewardConfig* _config = nullptr;
    bool _isLast = false;
    Action<const CDFRwardItemView&> _itemTouchedCallback;
    Ref<Text> _levelText;
    Ref<CDFRewardItem> _rewardItem;
    Ref<Node> _obtainedNode, _dotBegin, _dotNormal, _dotEnd, _dotPurple, _dotGreen, _dotLight, _lockNode, _tipNode;
};
