#pragma once

#include "engine/animation/Animator.h"
#include "engine/base/Action.h"

#include <deque>

// A character that goes from one movement to the next: a guest who walks in, sits and waits. Its movements are the states
// of the animator beside it; here they are played once or over and over, one behind the other.
class Figure final : public Component
{
public:
    static void Describe(Description<Figure>& is);

    std::vector<std::string> AnimationNames() const;
    bool Has(std::string_view animation) const;
    void SetAnimation(const std::string& name, bool loop); // now, in place of what plays and waits
    void AddAnimation(const std::string& name, bool loop, float delay = 0);
    const std::string& Current() const { return m_current.name; }
    void SetTimeScale(float scale);

    // Each time a movement has been gone through; and once when it makes room for the next, finished or not.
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
    int m_completed = 0; // turns of the current movement
};
