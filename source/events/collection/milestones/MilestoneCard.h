#pragma once

#include "engine/scene/ComponentClass.h"
#include "ui/binding/ZQUIObject.h"

class Text;
class ZQRewardItem;
struct CommomRewardData;

// Base of a card on an event's strip of rewards: a milestone, and its piece of the track.
class MilestoneCard : public Component, public ZQUIObject
{
public:
    Vec2 GetTipPosition() const; // in the world

    void Bind(Binder& b) override;

protected:
    struct Milestone
    {
        int level = 0;
        bool isReached = false, isTaken = false; // open, and paid out
        bool isNext = false, isLast = false;
    };
    void Show(const Milestone& milestone, const CommomRewardData& reward);

private:
    Ref<Text> m_level;
    Ref<ZQRewardItem> m_reward;
    Ref<Node> m_taken, m_lock, m_tip, m_begin, m_normal, m_end, m_purple, m_green, m_light;
};
