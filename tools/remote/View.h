#pragma once

#include "engine/scene/Node.h"
#include "framework/driver/DriverLine.h"

#include <string>
#include <string_view>
#include <vector>

class Text;

// Queries about what the player sees. A node is shown if it is active and not faded out.
namespace View
{
// The first shown node whose path is `path` or ends with it; "(Clone)" after names is ignored.
Node* Find(std::string_view path);
Node& Get(const std::string& path); // fails the line if there is none
// Whether the path names anything at all: in the scene, in a template, or a node that Find has returned before.
bool IsKnown(const std::string& path);
// From `top` down (the whole scene for none), in tree order.
std::vector<Node*> ShownNodes(Node* top = nullptr);

std::string PathOf(const Node& node);
std::string TextOf(const Node& node); // its own text, or the first one below it
// The font size at which the text is really drawn: shrunk to its box, and as zoomed as its node. In pixels of the design, of
// which a phone's screen has 720 from top to bottom.
float SizeOf(Text& text);
DriverLine::Json Describe(const Node& node);

// In pixels from the lower left, as the engine counts them. Stories count from the upper left, like pictures.
Rect OnScreen(const Node& node, const Rect& worldBox);
Vec2 CenterOnScreen(const Node& node);
Vec2 FlipY(Vec2 point);
} // namespace View
