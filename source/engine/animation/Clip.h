#pragma once

#include "engine/base/Ease.h"

#include <array>
#include <memory>
#include <optional>
#include <string>
#include <vector>

namespace pugi
{
class xml_node;
}
class Node;
class Sprite;

// The properties that a clip can animate.
enum class Moved {
    At,       // x,y within the parent
    Scale,    // one number or x,y
    Rotation, // degrees
    Size,     // width,height
    Alpha,    // including all children
    Color,    // of the image or text
    Fill,     // the fill amount of an image
    Active,   // true or false
    Grey,     // true or false
    Sprite    // an address or a short name
};

constexpr std::string_view NamesOf(Moved) { return "at scale rotation size alpha color fill active grey sprite"; }

struct Key
{
    float time;
    std::array<float, 4> value{};
    const Sprite* sprite = nullptr;
    Ease ease = Ease::Linear; // from the previous key to this one
};

struct Track
{
    std::string node; // path below the animator's node
    Moved what;
    std::vector<Key> keys;
};

// Calls a function by name on all components of the animator's node when the clip passes its time.
struct ClipEvent
{
    float time;
    std::string function;
    std::string text;
};

// A keyframe animation. All animators of one template share it, events included: editing its events affects all of
// them. But one with a key "now" plays as a copy, with the events that it has at that moment.
struct Clip
{
    std::string name;
    float length = 0;
    bool isLooping = false;
    std::vector<Track> tracks;
    std::vector<ClipEvent> events;
};

// A state of an animator plays the clip of its own name.
struct AnimationState
{
    std::shared_ptr<Clip> clip;
    std::string next;       // the state that follows; empty: it holds its last frame
    std::string when;       // the parameter that starts it: "Show", "!Show", "click=2"
    bool isDefault = false; // plays whenever the node becomes active
};

// Reads <animation name="in" length="0.3" …> with its <track …/> and <event …/> lines. `problem` says what was left out.
std::optional<AnimationState> ReadAnimationState(const pugi::xml_node& element, const Node& root, std::string& problem);
