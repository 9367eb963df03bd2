/*
 * Turns a customer's moods and exits into animations named by its CF0_6 row. Init supplies the row
 * and EnsureInitialized the figure, and CanPlay asks for both before anything is played. One-off
 * animations go through PlayOnce, which queues a loop behind them, and their end comes back
 * through HandleEventEnd, which runs the matching callback. m_mood remembers anger between calls.
 */
#include "level/view/customers/ZQ_FightCustomerAnimator.h"

REGISTER_COMPONENT(ZQ_FightCustomerAnimator);

void ZQ_FightCustomerAnimator::Init(int customerId)
{
    m_Cfg = CF0_6::Helper::DataInstance().GetConfigById(customerId);
    m_mood = Mood::Calm;
}

void ZQ_FightCustomerAnimator::EnsureInitialized()
{
    // Runs once, whether Started or an earlier caller comes first.
    if (std::exchange(m_Started, true)) return;
    const Node* skeleton = GetNode().Child("skeleton");
    skeletonAnimation = skeleton ? skeleton->Get<Figure>() : nullptr;
    if (skeletonAnimation) skeletonAnimation->onEnded = {this, &ZQ_FightCustomerAnimator::HandleEventEnd};
}

void ZQ_FightCustomerAnimator::Loop(Name animation)
{
    if (CanPlay()) skeletonAnimation->SetAnimation(m_Cfg->*animation, true);
}

void ZQ_FightCustomerAnimator::PlayOnce(const std::string& animation, Name loopAfterwards)
{
    // Does not check CanPlay; the callers must have done so.
    skeletonAnimation->SetAnimation(animation, false);
    skeletonAnimation->AddAnimation(m_Cfg->*loopAfterwards, true);
}

void ZQ_FightCustomerAnimator::HandleEventEnd(const std::string& animation)
{
    if (!m_Cfg) return;
    // The callback is taken out before it runs, so it can't run twice and may itself store a new
    // one.
    if (animation == m_Cfg->leaveHappy) std::exchange(m_LeaveHappyCallback, {})();
    if (animation == m_Cfg->leaveAngry) std::exchange(m_LeaveAngryCallback, {})();
    if (animation == m_IdleRandomAni) std::exchange(m_IdleRandomCallback, {})();
}

// ---- waiting

void ZQ_FightCustomerAnimator::IdleRandom(Action<> completed)
{
    // The mood becomes calm in either case; a customer who was angry gets the plain idle loop this
    // time.
    if (std::exchange(m_mood, Mood::Calm) == Mood::Angry) return Idle();
    if (!CanPlay()) return;
    const std::string animation = m_Cfg->RandomIdle();
    PlayOnce(animation, &CF0_6::idle); // first, for it may end the previous random idle
    m_IdleRandomAni = animation;
    m_IdleRandomCallback = std::move(completed);
}

void ZQ_FightCustomerAnimator::TriggerHappy()
{
    // Leaves m_mood alone. A customer who was angry stays so on record, and UpdateAngry won't play
    // turnAngry again until IdleRandom or Init has calmed it.
    if (CanPlay()) PlayOnce(m_Cfg->beHappy, &CF0_6::idle);
}

void ZQ_FightCustomerAnimator::UpdateAngry()
{
    // Only the change from calm plays anything, so a call in each frame does not restart the
    // animation. The mood is stored even if nothing can be played.
    if (std::exchange(m_mood, Mood::Angry) != Mood::Angry && CanPlay()) PlayOnce(m_Cfg->turnAngry, &CF0_6::angry);
}

// ---- leaving

void ZQ_FightCustomerAnimator::LeaveHappy(Action<> leaveCallback)
{
    // The callback is dropped here, not called, so a caller can't count on it when there is no row
    // or skeleton.
    if (!CanPlay()) return;
    PlayOnce(m_Cfg->leaveHappy, &CF0_6::walkHappy);
    m_LeaveHappyCallback = std::move(leaveCallback);
}

void ZQ_FightCustomerAnimator::LeaveAngry(Action<> leaveCallback)
{
    if (!CanPlay()) return;
    PlayOnce(m_Cfg->leaveAngry, &CF0_6::walkAngry);
    m_LeaveAngryCallback = std::move(leaveCallback);
}

void ZQ_FightCustomerAnimator::Resume()
{
    if (CanPlay()) skeletonAnimation->SetTimeScale(1);
}

void ZQ_FightCustomerAnimator::SetDirection(float x)
{
    const Vec2 scale = GetNode().Scale();
    if (scale.x == x) return;
    // With x = -1 a part scaled 0.8 is set to -0.8 below, and the two signs cancel. copysign
    // ignores the part's old sign, so repeated turns don't add up.
    GetNode().SetScale(Vec2{x, scale.y});
    // Who turns round keeps these on the side where they were, and so the bag in the same hand.
    for (const char* part : {"skeleton/figure/walking", "skeleton/signs"})
        if (Node* kept = GetNode().Find(part)) kept->SetScale(Vec2{std::copysign(kept->Scale().x, x), kept->Scale().y});
}
