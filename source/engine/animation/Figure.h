#pragma once

#include "engine/animation/Animator.h"
#include "engine/base/Action.h"

#include <deque>

// A character animation player: it queues the states of the Animator on its node, each played once or looped. A guest
// walks in, sits and waits.
class Figure final : public Component
{
public:
    std::vector<std::string> AnimationNames() const;
    bool Has(std::string_view animation) const;
    void SetAnimation(const std::string& name, bool loop); // replaces the current animation and the queue
    void AddAnimation(const std::string& name, bool loop, float delay = 0);
    // Keeps it busy with these for good, in random order, and never with one twice in a row.
    void Shuffle(std::vector<std::string> animations);
    const std::string& Current() const { return m_current.name; }
    void SetTimeScale(float scale);

    // onCompleted fires after each pass; onEnded once, when the animation is replaced, finished or not.
    Action<const std::string&> onCompleted, onEnded;

    void Update() override;

private:
    struct Movement
    {
        std::string name;
        bool loops = false;
        float delay = 0;
    };
    Animator& GetAnimator() const { return GetNode().GetOrAdd<Animator>(); }
    void Begin(Movement movement);

    Movement m_current;
    std::deque<Movement> m_next;
    int m_completed = 0; // completed passes of the current animation
};
