#pragma once

#include "engine/animation/Clip.h"
#include "engine/base/Action.h"
#include "engine/scene/ComponentClass.h"
#include "engine/time/Task.h"

#include <map>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

// A state machine that plays the clips of a node's template, one state at a time. A state always ends, because screens
// await that: a missing one is logged and ends in the next frame.
class Animator final : public Component
{
public:
    static void Describe(Description<Animator>& is);

    struct StateInfo
    {
        std::string name;
        float length;
        float normalizedTime; // 1 at the end; goes on growing where the clip loops
        bool isLooping;
    };
    // A state ends once: after its first full pass, or when another state replaces it earlier.
    enum class Moment { Begins, Ends };
    Action<const StateInfo&, Moment> onState;

    // The start position: the beginning, or a fraction (0 to 1) of the length. Without one, a running state continues.
    void Play(std::string_view state, std::optional<float> from = std::nullopt);
    bool HasState(std::string_view state) const { return Find(state) != nullptr; }
    StateInfo CurrentState() const;
    // Completes when that state has played through. If it was interrupted, it completes after its next run.
    Completion<bool> Ended(std::string_view state);
    void SetSpeed(float speed) { m_speed = speed; }
    float Speed() const { return m_speed; }

    // Parameters start the states that name them with `when`.
    void SetBool(const std::string& name, bool value) { SetInt(name, value); }
    bool GetBool(const std::string& name) const { return GetInt(name) != 0; }
    void SetInt(const std::string& name, int value);
    int GetInt(const std::string& name) const;
    void SetTrigger(const std::string& name);
    bool HasParameter(std::string_view name) const;

    // In the order of the template; null when there is none of that name.
    const std::vector<AnimationState>& States() const { return *m_states; }
    Clip* GetClip(std::string_view name) const;
    void AddState(AnimationState state);

    void Enabled() override;

    static void AdvanceAll();

private:
    using StateList = std::shared_ptr<const std::vector<AnimationState>>;
    const StateList& GetStates() const { return m_states; }
    void SetStates(const StateList& states) { m_states = states; }

    const AnimationState* Find(std::string_view state) const;
    void Enter(const AnimationState& state, float time);
    void Advance(float seconds);
    bool PassEvents(float from, float to); // false when an event has started another state
    void Pose() const;
    void NotifyEnd();
    void NotifyListeners(Moment moment) const;

    static std::vector<Ref<Animator>> s_playing;

    StateList m_states = std::make_shared<std::vector<AnimationState>>();
    std::map<std::string, int> m_parameters;
    float m_speed = 1;
    std::string m_start; // played when the node first appears; unlike a default state, not again after it was hidden

    std::shared_ptr<Clip> m_clip; // of the current state
    std::string m_next;
    std::vector<Ref<Node>> m_targets; // of its tracks
    float m_time = 0;
    int m_turns = 0;
    bool m_isFresh = false; // events at the very beginning are still to come
    bool m_isOver = false;
    bool m_hasNotifiedEnd = true;
    bool m_wasPlayedWhileOff = false;
    bool m_isListed = false; // in s_playing
    unsigned m_plays = 0;
    std::vector<std::pair<std::string, Completion<bool>>> m_awaited;
};

template <>
struct FieldValue<std::shared_ptr<const std::vector<AnimationState>>>
    : PlainValue<std::shared_ptr<const std::vector<AnimationState>>>
{
    using States = std::shared_ptr<const std::vector<AnimationState>>;
    static constexpr std::string_view Expected = "<animation> lines below the node";
    static bool Read(std::string_view, States&, const Node&) { return false; }
    static std::string Write(const States& states)
    {
        std::string names;
        for (const AnimationState& state : *states) names += (names.empty() ? "" : "; ") + state.clip->name;
        return names;
    }
};
