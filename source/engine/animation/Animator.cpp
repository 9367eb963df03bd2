/*
 * Plays named clips on a node and its descendants. Play, a parameter or Enabled picks a state, and
 * Enter makes it current, finds the tracks' nodes, shows the first pose and tells the listener.
 * AdvanceAll then moves the active animators on, and Advance fires the events passed, poses the
 * nodes and goes on to the next state at the end. Handlers may start another state or destroy the
 * animator in the middle of this, so m_plays counts the entries and callers compare it before they
 * go on.
 */
#include "engine/animation/Animator.h"

#include "engine/assets/Sprite.h"
#include "engine/base/Log.h"
#include "engine/drawing/SpriteRenderer.h"
#include "engine/time/Clock.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Image.h"

// Enabled adds to this list, and AdvanceAll removes those that are destroyed or inactive.
std::vector<Ref<Animator>> Animator::s_playing;

void Animator::Describe(Description<Animator>& is)
{
    is.Field("states", &Animator::GetStates, &Animator::SetStates);
    is.Field("speed", &Animator::m_speed);
    is.Field("start", &Animator::m_start);
}
REGISTER_COMPONENT(Animator);

// ---- states

const AnimationState* Animator::Find(std::string_view name) const
{
    for (const AnimationState& state : *m_states)
        if (state.clip->name == name) return &state;
    return nullptr;
}

Clip* Animator::GetClip(std::string_view name) const
{
    const AnimationState* state = Find(name);
    return state ? state->clip.get() : nullptr;
}

void Animator::AddState(AnimationState state)
{
    // The list may be shared with the template that this node was instantiated from.
    auto states = std::make_shared<std::vector<AnimationState>>(*m_states);
    // A state whose clip has the same name is replaced. The new one goes to the end, which matters
    // where the first match wins, as in SetInt and SetTrigger.
    std::erase_if(*states, [&](const AnimationState& known) { return known.clip->name == state.clip->name; });
    states->push_back(std::move(state));
    m_states = std::move(states);
}

Animator::StateInfo Animator::CurrentState() const
{
    if (!m_clip) return {"", 0, 0, false};
    // The whole part counts finished turns: a clip of 2 seconds, 0.5 seconds into its third turn,
    // gives 2.25. A clip without length gives 0 until it is over, then 1.
    const float part = m_clip->length > 0 ? m_time / m_clip->length : static_cast<float>(m_isOver);
    return {m_clip->name, m_clip->length, static_cast<float>(m_turns) + part, m_clip->isLooping};
}

// `from` is a fraction of the length: 0.5 starts a clip of 2 seconds at 1 second. Without it, a
// state that is under way just goes on.
void Animator::Play(std::string_view name, std::optional<float> from)
{
    const AnimationState* state = Find(name);
    const bool isUnderWay = m_clip && m_clip->name == name && !m_isOver;
    if (isUnderWay && !from) return;
    if (state) return Enter(*state, from.value_or(0) * state->clip->length);

    Log::Warning("There is no animation \"" + std::string(name) + "\" on " + GetNode().Path());
    // An unknown name still becomes the current state, with a clip that holds only the name, so
    // the old state ends and the listener hears of the new one.
    Enter({std::make_shared<Clip>(Clip{std::string(name)}), "", "", false}, 0);
}

namespace
{
// NaN in the first key's third number marks such a track, so a track needs at least one key.
bool IsFromNow(const Track& track) { return std::isnan(track.keys.front().value[2]); }

// Keys that say "now" get what their nodes have at this moment.
void FillNow(Clip& clip, const std::vector<Ref<Node>>& targets)
{
    for (std::size_t i = 0; i < targets.size(); i++)
    {
        Track& track = clip.tracks[i];
        const Node* node = targets[i];
        if (!node || !IsFromNow(track)) continue;
        const Vec2 now = track.what == Moved::At       ? node->At()
                         : track.what == Moved::Scale  ? node->Scale()
                         : track.what == Moved::Active ? Vec2{node->IsActiveSelf() ? 1.0f : 0.0f, 0}
                                                       : Vec2{node->Rotation().z, 0};
        // Only the first two numbers are written. The NaN in the third stays, so that the next
        // turn of a loop finds the mark and fills the key again.
        track.keys.front().value[0] = now.x;
        track.keys.front().value[1] = now.y;
    }
}
} // namespace

void Animator::Enter(const AnimationState& state, float time)
{
    // Counted before NotifyEnd, which still needs the old clip. If a listener calls Play there,
    // the inner Enter counts on and this one gives up.
    const unsigned play = ++m_plays;
    NotifyEnd();
    if (play != m_plays) return; // a listener has started another state

    m_clip = state.clip;
    if (std::ranges::any_of(m_clip->tracks, IsFromNow)) m_clip = std::make_shared<Clip>(*m_clip); // it is shared
    m_next = state.next;
    m_time = time;
    m_turns = 0;
    m_isFresh = true;
    m_isOver = false;
    m_hasNotifiedEnd = false;
    // Lets Enabled keep this state when the node comes on, instead of entering the default one.
    m_wasPlayedWhileOff = !IsActive();
    m_targets.clear();
    // One target per track, at the same index. FillNow and Pose skip a target that is null.
    for (const Track& track : m_clip->tracks) m_targets.emplace_back(GetNode().Find(track.node));
    FillNow(*m_clip, m_targets);
    Pose();
    NotifyListeners(Moment::Begins);
}

// Done at once if the current state has that name and has finished one turn, which is enough for a
// looping clip too. Otherwise it waits, also for a state that hasn't started yet.
Completion<bool> Animator::Ended(std::string_view state)
{
    Completion<bool> ended;
    if (m_clip && m_clip->name == state && CurrentState().normalizedTime >= 1)
        ended.Set(true);
    else
        m_awaited.emplace_back(state, ended);
    return ended;
}

void Animator::NotifyEnd()
{
    // Once per entered state, although Advance calls this at every step after a loop's first turn.
    if (std::exchange(m_hasNotifiedEnd, true)) return;
    std::vector<Completion<bool>> ended;
    // A state that was cut short still sends Ends, but those who await it keep waiting for a later
    // play that gets through. They are taken off the list before the listener is called, because
    // it may call Ended or Play.
    if (CurrentState().normalizedTime >= 1)
        std::erase_if(m_awaited, [&](const auto& awaited) {
            if (awaited.first != m_clip->name) return false;
            ended.push_back(awaited.second);
            return true;
        });
    NotifyListeners(Moment::Ends);
    for (const Completion<bool>& one : ended) one.Set(true);
}

void Animator::NotifyListeners(Moment moment) const
{
    if (onState) onState(CurrentState(), moment);
}

// ---- parameters

int Animator::GetInt(const std::string& name) const
{
    const auto known = m_parameters.find(name);
    return known == m_parameters.end() ? 0 : known->second;
}

void Animator::SetInt(const std::string& name, int value)
{
    // A parameter starts at 0, so setting 0 first changes nothing. After a change the first match
    // wins: 2 for "mood" enters a state with "mood" or "mood=2", and 0 one with "!mood" or
    // "mood=0".
    if (std::exchange(m_parameters[name], value) == value) return;
    for (const AnimationState& state : *m_states)
        if (state.when == (value ? name : "!" + name) || state.when == name + "=" + std::to_string(value))
            return Enter(state, 0);
}

// Stores no value, and restarts the state even if it is already playing.
void Animator::SetTrigger(const std::string& name)
{
    for (const AnimationState& state : *m_states)
        if (state.when == name) return Enter(state, 0);
}

bool Animator::HasParameter(std::string_view name) const
{
    return std::any_of(m_states->begin(), m_states->end(), [name](const AnimationState& state) {
        std::string_view parameter = state.when;
        if (parameter.starts_with('!')) parameter.remove_prefix(1);
        return parameter.substr(0, parameter.find('=')) == name;
    });
}

// ---- time

void Animator::Enabled()
{
    // Still listed if it was switched off and on between two calls of AdvanceAll; a second entry
    // would advance it twice.
    if (!std::exchange(m_isListed, true)) s_playing.emplace_back(this);
    if (std::exchange(m_wasPlayedWhileOff, false)) return;
    // The start state is for the first time only. Later the default state, if there is one, begins
    // anew whenever the animator is enabled.
    if (!m_clip && !m_start.empty()) return Play(m_start);
    for (const AnimationState& state : *m_states)
        if (state.isDefault) return Enter(state, 0);
}

void Animator::AdvanceAll()
{
    std::erase_if(s_playing, [](const Ref<Animator>& animator) {
        // Clears the flag while removing the entry, so that Enabled can list the animator again.
        return !animator || (!animator->IsActive() && std::exchange(animator->m_isListed, false));
    });
    // Event handlers may enable other animators, which lengthens the list. Those wait for the next
    // call, and the index stays valid if the vector moves.
    const std::size_t count = s_playing.size();
    for (std::size_t i = 0; i < count; i++)
        if (Animator* animator = s_playing[i]; animator && animator->IsActive())
            animator->Advance(Clock::Delta() * animator->m_speed);
}

void Animator::Advance(float seconds)
{
    if (!m_clip || m_isOver) return;
    const unsigned play = m_plays;
    const float length = m_clip->length;
    // Starts slightly earlier, so that events exactly at the start fire too.
    constexpr float Before = 0.0001f;
    float from = std::exchange(m_isFresh, false) ? m_time - Before : m_time;
    float to = m_time + seconds;
    // With a length of 1, a time of 0.8 and a step of 0.5, this fires the events after 0.8 up to 1
    // and goes on with 0.3. Starting from -1 then includes events at 0.
    while (m_clip->isLooping && length > 0 && to >= length)
    {
        m_turns++;
        if (!PassEvents(from, length)) return;
        to -= length;
        from = -1;
        FillNow(*m_clip, m_targets);
    }
    // A looping clip is below its length here and goes on; one without length is over at its first
    // step.
    m_isOver = to >= length;
    m_time = std::clamp(to, 0.0f, length);
    Pose();
    // After false the animator may be destroyed or in another state, so its members must not be
    // touched.
    if (!PassEvents(from, m_time)) return;
    if (m_isOver || m_turns > 0) NotifyEnd();
    // The end's listener may have started a state itself, which takes precedence over the next
    // one.
    if (m_isOver && play == m_plays && !IsDestroyed() && !m_next.empty()) Play(m_next, 0);
}

bool Animator::PassEvents(float from, float to)
{
    // A copy, because a handler may edit the clip's events.
    std::vector<ClipEvent> due;
    // Excluding `from` and including `to` makes neighbouring steps fire an event on their border
    // once.
    for (const ClipEvent& event : m_clip->events)
        if (event.time > from && event.time <= to) due.push_back(event);

    const Ref<Animator> alive = this;
    const unsigned play = m_plays;
    for (const ClipEvent& event : due)
    {
        ComponentClass::Call(GetNode(), event.function, event.text);
        if (!alive || play != m_plays) return false;
    }
    return true;
}

namespace
{
// A track at one moment: numbers are on their way to the next key, switches and pictures are still the last key's.
struct TrackMoment
{
    const Key& last;
    std::array<float, 4> numbers;

    Vec2 Pair() const { return {numbers[0], numbers[1]}; }
    bool IsOn() const { return last.value[0] != 0; }
};

// Expects keys in order of time, at least one. Before the first key and after the last, that key's
// value holds. Between 10 at second 0 and 20 at second 2, a linear ease gives 12.5 at 0.5. The
// divisor can't be 0, because the next key is later than `time` and the last one isn't.
TrackMoment MomentOf(const Track& track, float time)
{
    const auto next = std::ranges::find_if(track.keys, [time](const Key& key) { return key.time > time; });
    const Key& last = next == track.keys.begin() ? *next : *(next - 1);
    TrackMoment moment{last, last.value};
    if (next == track.keys.begin() || next == track.keys.end()) return moment;
    const float way = Eased(next->ease, (time - last.time) / (next->time - last.time));
    for (std::size_t i = 0; i < moment.numbers.size(); i++)
        moment.numbers[i] = Lerp(last.value[i], next->value[i], way);
    return moment;
}

void Show(Node& node, Moved what, const TrackMoment& now)
{
    switch (what)
    {
    case Moved::At: node.SetAt(now.Pair()); break;
    case Moved::Scale: node.SetScale(now.Pair()); break;
    case Moved::Rotation: node.SetRotation(now.numbers[0]); break;
    case Moved::Size: node.SetSize(now.Pair()); break;
    // Adds the group if the node has none, unlike the cases below, which skip a component that is
    // absent.
    case Moved::Alpha: node.GetOrAdd<CanvasGroup>().opacity = now.numbers[0]; break;
    case Moved::Active: node.SetActive(now.IsOn()); break;
    case Moved::Color:
    {
        const auto [r, g, b, a] = now.numbers;
        if (Graphic* graphic = node.Get<Graphic>()) graphic->SetColor({r, g, b, a});
        if (SpriteRenderer* picture = node.Get<SpriteRenderer>()) picture->color = {r, g, b, a};
        break;
    }
    case Moved::Grey:
        if (Graphic* graphic = node.Get<Graphic>()) graphic->SetGrey(now.IsOn());
        break;
    case Moved::Fill:
        if (Image* image = node.Get<Image>()) image->SetFill(now.numbers[0]);
        break;
    case Moved::Sprite:
        if (Image* image = node.Get<Image>()) image->SetSprite(now.last.sprite);
        if (SpriteRenderer* picture = node.Get<SpriteRenderer>()) picture->SetSprite(now.last.sprite);
        break;
    }
}
} // namespace

void Animator::Pose() const
{
    for (std::size_t i = 0; i < m_targets.size(); i++)
        if (Node* node = m_targets[i]) Show(*node, m_clip->tracks[i].what, MomentOf(m_clip->tracks[i], m_time));
}
