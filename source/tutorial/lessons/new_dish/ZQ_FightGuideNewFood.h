#pragma once

#include "tutorial/lessons/new_dish/NewDishTargets.h"
#include "ui/binding/Binder.h"

// Points at what a new dish needs, with a circle and a hand, while the level goes on. A tap on the target moves it to the
// next step.
class ZQ_FightGuideNewFood final : public Component, public ZQUIObject
{
public:
    static bool ShowInLevel(); // false when the level has nothing new

    void Bind(Binder& b) override;
    void Update() override;

private:
    void Init(const CF1::Helper::Rows& rows);
    void FollowTaps(const NewDishTarget& target);
    void OnNext();
    void Show(const Node* target);

    const CF1::Helper::Rows* m_GuideList = nullptr; // of the kitchen, which outlives the level
    const CF1* m_CurrentGuide = nullptr;
    float m_UpdateTick = 0; // seconds until it looks for the target again
    Ref<Node> m_Circle, m_Htarget;
};
