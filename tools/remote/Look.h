#pragma once

#include "engine/scene/Node.h"

#include <nlohmann/json.hpp>

#include <string>
#include <string_view>
#include <vector>

// What a player sees, in words.
namespace Look
{
// The first shown node whose path is `path` or ends with it; "(Clone)" behind names doesn't matter.
Node* Find(std::string_view path);
std::string PathOf(const Node& node);
Vec2 MiddleOnScreen(const Node& node); // in pixels from the upper left, as in a picture
// Its text, or the first one below it.
std::string TextOf(const Node& node);
nlohmann::ordered_json Describe(const Node& node);
// Shown nodes that have something to see, from this one down (the whole scene for none), in the order of the tree.
std::vector<Node*> SeenBelow(Node* node);
} // namespace Look
