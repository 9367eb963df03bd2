#pragma once

#include "engine/base/Action.h"
#include "engine/scene/ComponentClass.h"
#include "engine/time/Task.h"
#include "ui/binding/ZQUIObject.h"

class Animator;
struct CDFRewardConfig;

// The bubble that explains the score-doubling prop. It hides after five seconds.
class CDFRewardTipView final : public Component, public ZQUIObject
{
public:
    static bool IsFor(const CDFRewardConfig& milestone); // only that prop needs an explanation

    void ShowTips(Vec2 position, Action<> dismissCallback = {}); // its arrow points at that position of the world
    void ShowTips(Action<> dismissCallback = {});                // where it stands; the next touch on the map hides it
    void RemoveTips();

    void Bind(Binder& b) override;
    void Created() override { BindNode(*this, GetNode()); }
    void Destroyed() override;

private:
    void Unfold(Action<> dismissCallback);
    void LeaveStrip();
    void IgnoreMap();
    Routine HideLater();

    Ref<Node> m_tips, m_home;
    Ref<Animator> _animator;
    Action<> _dismissCallback;
    Task<> m_timer;
    bool m_listensToMap = false, m_isAway = false;
};
