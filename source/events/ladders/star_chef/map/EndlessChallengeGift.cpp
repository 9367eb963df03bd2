/*
 * Shows one daily gift as a resting, shaking or open box. UpdateItem ties the box to its
 * configuration and callback, and UpdateView then reads the state again whenever it may have
 * changed.
 */
#include "events/ladders/star_chef/map/EndlessChallengeGift.h"

#include "engine/animation/Animator.h"
#include "engine/ui/Text.h"
#include "events/ladders/star_chef/EndlessChallengeRewardConfig.h"
#include "ui/binding/Binder.h"

REGISTER_COMPONENT(EndlessChallengeGift);

static constexpr const char *Shakes = "rewards_st", *Rests = "rewards_default";

void EndlessChallengeGift::Bind(Binder& b)
{
    b.Node("icon", _boxIcon);
    b.Node("icon", _animator);
    b.Node("icon_open", _boxIconOpen);
    b.Node("num", _scoreText);
    b.Button("icon", this, &EndlessChallengeGift::OnGiftTouched);
    for (const char* state : {Shakes, Rests}) b.Animation("icon", state);
}

void EndlessChallengeGift::UpdateItem(const EndlessChallengeRewardConfig& config,
                                      Action<EndlessChallengeGift*> giftClickCallback)
{
    // Must come first, since UpdateView writes to the nodes that are bound here.
    BindNodeAndEvent(*this, GetNode());
    // Only the address is kept, so the configuration must outlive this item.
    _rewardConfig = &config;
    GiftClickCallback = std::move(giftClickCallback);
    UpdateView();
}

void EndlessChallengeGift::UpdateView()
{
    const bool isObtained = _rewardConfig->IsAwardObtained();
    _scoreText->SetText(std::to_string(_rewardConfig->LevelCount()));
    _boxIcon->SetActive(!isObtained);
    _boxIconOpen->SetActive(isObtained);
    // With 3 levels won, a gift for 5 rests; with 5 it shakes until it is opened.
    if (!isObtained) _animator->Play(_rewardConfig->IsClaimable() ? Shakes : Rests);
}
