#pragma once

#include "tutorial/lessons/new_dish/NewDishTargets.h"
#include "tutorial/overlay/ZQ_Guide.h"

// A step that teaches a new dish while the level waits. The kitchen's own table describes it, in place of a row of
// CD2_1_Guide: the player taps the target, or watches until the awaited food is there.
class ZQ_Guide_NewFood final : public ZQ_GuideCore
{
public:
    void OnInit(const CF1& row) { m_GuideCfg = &row; }
    void OnInitConfig() override;
    Task<> Show(ZQ_Guide& guide) override;
    Task<> OnShow(ZQ_Guide& guide) override;
    bool FindTargets() override;
    void OnUpdate(float seconds) override;
    void OnNext() override;

private:
    bool IsWaiting() const { return m_GuideCfg->AwaitedFood() >= 1; }
    bool IsAwaitedFoodThere() const;
    void Tap() const;

    const CF1* m_GuideCfg = nullptr;
    CD2_1_Guide m_row;
    NewDishTarget m_target;
    float m_UpdateDelay = 0; // seconds since it last looked for the food
};
