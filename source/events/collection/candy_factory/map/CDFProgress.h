#pragma once

#include "engine/scene/ComponentClass.h"
#include "engine/time/Task.h"
#include "ui/binding/ZQUIObject.h"

class CDFRewardItem;
class Text;
class ZQTweenProgressBar;
struct CDFRewardConfig;

// The candies on the way to the next milestone, and its reward. The icon on the map also lets it count up what was won, and it
// pays the milestones that it passes.
class CDFProgress final : public Component, public ZQUIObject
{
public:
    void UpdateView(); // as last counted, without an animation
    void UpdateTargetReward(const CDFRewardConfig& cfg);
    // Counts up to the player's candies. When no milestone is left, it ends the event.
    Task<> UpdateProgress();

    void Bind(Binder& b) override;
    void Created() override;

private:
    void OnAlbumCompleted();
    void ShowCandies(int candies, int needed);
    Task<> CountTo(int candies, int needed);
    Task<> HandOut();

    Ref<ZQTweenProgressBar> _progressBar;
    Ref<CDFRewardItem> _rewardItem;
    Ref<Text> _text;
    Ref<Node> _particle;
    float ProgressNumber = 0; // the candies that are shown
};
