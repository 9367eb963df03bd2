#pragma once

#include "engine/base/Action.h"
#include "engine/scene/ComponentClass.h"
#include "popups/rewards/ZQRewardGift.h"
#include "ui/binding/ZQUIObject.h"

class Animator;
class EndlessChallengeRewardConfig;
class Text;

// A daily gift on the star-chef show's map. Its box shakes while it can be opened, and stays open afterwards.
class EndlessChallengeGift final : public Component, public ZQUIObject
{
public:
    void UpdateItem(const EndlessChallengeRewardConfig& config, Action<EndlessChallengeGift*> giftClickCallback);
    void UpdateView();
    void OnGiftTouched() { GiftClickCallback(this); }

    const EndlessChallengeRewardConfig& RewardConfig() const { return *_rewardConfig; }
    const Node& Picture() const { return *_boxIcon; }
    GiftBoxParam Gift() const { return _boxIcon->GetOrAdd<ZQRewardGift>().Param(); }

    void Bind(Binder& b) override;

private:
    const EndlessChallengeRewardConfig* _rewardConfig = nullptr;
    Action<EndlessChallengeGift*> GiftClickCallback;
    Ref<Node> _boxIcon, _boxIconOpen;
    Ref<Text> _scoreText;
    Ref<Animator> _animator;
};
