/*
 * Turns an `<animation>` element into a state with a clip of its own. ReadAnimationState hands
 * each track line to ReadTracks, which makes one track per property and node; ReadKey splits a key
 * into time, value and ease, and ReadValue reads the value as the property demands. A key that
 * can't be read drops its whole property, but the rest of the animation is kept. Only a missing
 * name rejects the animation. `problem` is overwritten each time, so it names the last thing left
 * out.
 */
#include "engine/animation/Clip.h"

#include "engine/assets/Sprite.h"
#include "engine/scene/FieldValue.h"

#include <limits>
#include <pugixml.hpp>

namespace
{
bool ReadValue(std::string_view text, Moved what, const Node& root, Key& key)
{
    switch (what)
    {
    case Moved::Sprite: return FieldValue<const Sprite*>::Read(text, key.sprite, root);
    case Moved::Grey:
    case Moved::Active:
        // Leaves the switch for the shared handling of "now" below, which accepts it for Active
        // and refuses it for Grey.
        if (text == "now") break;
        key.value[0] = text == "true";
        return text == "true" || text == "false";
    case Moved::Color:
    {
        Color color;
        const bool isColor = Color::Parse(text, color);
        key.value = {color.r, color.g, color.b, color.a};
        return isColor;
    }
    default: break;
    }
    if (text == "now")
    {
        // The third slot is free for this, as a pair of numbers fills only the first two.
        key.value[2] = std::numeric_limits<float>::quiet_NaN(); // a mark: the animator fills in the numbers before it
        return what == Moved::At || what == Moved::Scale || what == Moved::Rotation || what == Moved::Active;
    }
    // A single number serves both axes: "1.5" becomes 1.5, 1.5, since the index is held at the
    // last number. At and Size need two, so "5" alone is refused there.
    const std::vector<std::string_view> numbers = SplitList(text, ',');
    const bool isPair = what == Moved::At || what == Moved::Size;
    if (numbers.empty() || numbers.size() > 2 || (isPair && numbers.size() != 2)) return false;
    for (std::size_t i = 0; i < 2; i++)
    {
        double number = 0;
        if (!ReadNumber(numbers[std::min(i, numbers.size() - 1)], number)) return false;
        key.value[i] = static_cast<float>(number);
    }
    return true;
}

// "0.2: 1.1 out-quad": the value is 1.1 at 0.2 seconds, reached with that ease.
bool ReadKey(std::string_view text, const Node& root, Track& track)
{
    // The key joins the track before it is read, so the first key sees a size of 1 in the test for
    // "now". When reading fails, the half-filled key stays, and ReadTracks must discard the track.
    Key& key = track.keys.emplace_back();
    const std::size_t colon = text.find(':');
    double time = 0;
    if (colon == text.npos || !ReadNumber(text.substr(0, colon), time)) return false;
    key.time = static_cast<float>(time);

    std::vector<std::string_view> words = SplitList(text.substr(colon + 1), ' ');
    std::erase_if(words, [](std::string_view word) { return word.empty(); });
    if (words.empty() || words.size() > 2) return false;
    if (words.size() == 2 && !FieldValue<Ease>::Read(words[1], key.ease, root)) return false;
    if (words[0] == "now" && track.keys.size() > 1) return false; // it is what the node has as the animation begins
    return ReadValue(words[0], track.what, root, key);
}

// <track node="Bg" scale="0: 0; 0.3: 1" alpha="0: 0; 0.1: 1"/> holds a track for each property, and for each node if there are
// several: "left; right". Returns the last key's time.
float ReadTracks(const pugi::xml_node& line, const Node& root, Clip& clip, std::string& problem)
{
    // Without a node attribute the list still gets one empty path, so that the loop over the nodes
    // runs once.
    std::vector<std::string_view> nodes = SplitList(line.attribute("node").value(), ';');
    if (nodes.empty()) nodes.emplace_back();
    float lastKey = 0;
    for (const pugi::xml_attribute& attribute : line.attributes())
    {
        if (std::string_view(attribute.name()) == "node") continue;
        Track track;
        bool isRight = FieldValue<Moved>::Read(attribute.name(), track.what, root);
        for (const std::string_view text : SplitList(attribute.value(), ';'))
            isRight = isRight && ReadKey(text, root, track);
        for (const std::string_view node : nodes)
        {
            track.node = node;
            if (!isRight || track.keys.empty() || !root.Find(track.node))
            {
                problem = "track " + track.node + " " + attribute.name() + "=\"" + attribute.value() + "\"";
                continue;
            }
            // Takes the key written last, not the latest one, so keys have to be in ascending
            // order of time.
            lastKey = std::max(lastKey, track.keys.back().time);
            clip.tracks.push_back(track);
        }
    }
    return lastKey;
}
} // namespace

std::optional<AnimationState> ReadAnimationState(const pugi::xml_node& element, const Node& root, std::string& problem)
{
    const auto clip = std::make_shared<Clip>();
    clip->name = element.attribute("name").value();
    clip->isLooping = element.attribute("loop").as_bool();
    if (clip->name.empty())
    {
        problem = "an animation without a name";
        return std::nullopt;
    }

    float lastKey = 0;
    for (const pugi::xml_node& line : element.children("track"))
        lastKey = std::max(lastKey, ReadTracks(line, root, *clip, problem));
    // Without a length the clip ends at its last key: tracks that end at 0.3 and 0.5 make it 0.5.
    // The events come after this because "end" stands for the final length.
    clip->length = element.attribute("length").as_float(lastKey);

    for (const pugi::xml_node& line : element.children("event"))
    {
        const pugi::xml_attribute at = line.attribute("at");
        // An event without `at` gets time 0.
        const float time = std::string_view(at.value()) == "end" ? clip->length : at.as_float();
        clip->events.push_back({time, line.attribute("call").value(), line.attribute("text").value()});
    }
    return AnimationState{clip, element.attribute("next").value(), element.attribute("when").value(),
                          element.attribute("default").as_bool()};
}
