/*
 * Plays named animations on the Animator of the same node and keeps a queue of those to follow.
 * Begin is the one way to replace the current animation; Update counts finished passes, reports
 * them and then starts the next entry or repeats.
 */
#include "engine/animation/Figure.h"

#include "engine/base/Random.h"
#include "engine/time/Clock.h"

REGISTER_COMPONENT(Figure);

std::vector<std::string> Figure::AnimationNames() const
{
    std::vector<std::string> names;
    for (const AnimationState& state : GetAnimator().States()) names.push_back(state.clip->name);
    return names;
}

bool Figure::Has(std::string_view animation) const { return GetAnimator().HasState(animation); }
void Figure::SetTimeScale(float scale) { GetAnimator().SetSpeed(scale); }

void Figure::SetAnimation(const std::string& name, bool loop)
{
    m_next.clear();
    Begin({name, loop});
}

void Figure::AddAnimation(const std::string& name, bool loop, float delay) { m_next.push_back({name, loop, delay}); }

void Figure::Shuffle(std::vector<std::string> animations)
{
    if (animations.empty()) return;
    const bool isOnlyOne = animations.size() == 1;
    SetAnimation(animations.front(), /*loop=*/isOnlyOne);
    if (isOnlyOne) return;
    // Removes the ended name from a copy, so of a, b and c only a and c remain after b.
    onCompleted = [this, animations = std::move(animations)](const std::string& ended) {
        std::vector<std::string> others = animations;
        std::erase(others, ended);
        if (const std::string* next = Random::visuals.Item(others)) SetAnimation(*next, /*loop=*/false);
    };
}

void Figure::Begin(Movement movement)
{
    const std::string before = std::exchange(m_current, std::move(movement)).name;
    m_completed = 0;
    GetAnimator().Play(m_current.name, 0);
    // Comes last, so that a listener already finds the new animation as the current one.
    if (!before.empty()) onEnded(before);
}

void Figure::Update()
{
    if (m_current.name.empty()) return;
    // The whole part counts the passes: 2.3 means two. A long frame that finishes two passes still
    // makes one call.
    const int turns = static_cast<int>(GetAnimator().CurrentState().normalizedTime);
    if (turns > m_completed)
    {
        m_completed = turns;
        const Ref<Figure> alive = this;
        const std::string name = m_current.name;
        onCompleted(name);
        // The listener may have destroyed this figure or begun another animation. Begin sets the
        // count to 0, which also reveals a restart under the same name.
        if (!alive || m_current.name != name || m_completed != turns) return;
    }
    if (turns == 0) return;

    if (!m_next.empty())
    {
        if ((m_next.front().delay -= Clock::Delta()) > 0) return;
        // Taken off the queue first, because onEnded in Begin may change the queue.
        Movement next = std::move(m_next.front());
        m_next.pop_front();
        return Begin(std::move(next));
    }
    if (m_current.loops && !GetAnimator().CurrentState().isLooping)
    {
        GetAnimator().Play(m_current.name, 0);
        // The restarted clip counts its passes from 0 again.
        m_completed = 0;
    }
}
