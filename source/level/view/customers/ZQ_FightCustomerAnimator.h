#pragma once

#include "engine/animation/Figure.h"
#include "level/engine/tables/CF0_6.h"

// Plays a customer's animations on the child "skeleton", by the names in the customer's CF0_6 row. Without a row or a
// skeleton it plays nothing. A callback runs once, when its animation has ended or is interrupted.
class ZQ_FightCustomerAnimator final : public Component
{
public:
    void Init(int customerId);
    void EnsureInitialized(); // until then, or until it has started, nothing is played

    void Walk() { Loop(&CF0_6::walk); }
    void Idle() { Loop(&CF0_6::idle); }
    void IdleRandom(Action<> completed); // an angry customer only calms down, and the callback is dropped

    void TriggerHappy(); // and then idles, also if it was angry
    void UpdateAngry();  // turns angry; may be called each frame

    void LeaveHappy(Action<> leaveCallback);
    void LeaveAngry(Action<> leaveCallback);

    void Resume(); // at normal speed. There is no pause: customers keep moving behind a dialog
    void OnResume() { Resume(); }
    void SetDirection(float x); // 1 faces right, -1 left

    void Started() override { EnsureInitialized(); }

    // asleep
    void UpdateAngryInit(); // is angry at once
    void Leave() { Walk(); }

private:
    enum class Mood { Calm, Angry };
    using Name = std::string CF0_6::*;
    bool CanPlay() const { return m_Started && m_Cfg && skeletonAnimation; }
    void Loop(Name animation);
    void PlayOnce(const std::string& animation, Name loopAfterwards);
    void HandleEventEnd(const std::string& animation);

    Ref<Figure> skeletonAnimation;
    const CF0_6* m_Cfg = nullptr;
    bool m_Started = false;
    Mood m_mood = Mood::Calm;

    std::string m_IdleRandomAni;
    Action<> m_IdleRandomCallback, m_LeaveHappyCallback, m_LeaveAngryCallback;
};
