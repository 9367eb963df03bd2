#pragma once

#include "events/races/screens/RaceFloatItem.h"

class Image;
class Text;

// The match's icon. It also shows what the next win is worth, and the first raise of a match brings free energy.
class TennisMatchFloatItem final : public RaceFloatItem
{
public:
    TennisMatchFloatItem();
    static void SimulatedTouch(); // as a tap on the icon, which need not be there

    void Bind(Binder& b) override;
    Task<> CheckCollectionAnimation() override;

private:
    Look CurrentLook() const override;
    bool NeedsRedDot() const override;
    void OpenRace() override { SimulatedTouch(); }
    Task<> CheckBoardAnimation();
    Task<> ShowReward();

    Ref<Animator> _boardAnimator;
    Ref<Node> _rewardNode;
    Ref<Image> _rewardIcon;
    Ref<Text> _levelOld, _levelNew;
};
