#pragma once

#include "engine/ui/Image.h"
#include "engine/ui/Text.h"

// Greys the image on a node, or a text, from the next picture on. The node's children keep their colours.
namespace ZQUIGray
{
inline void SetNodeGray(const Node& node)
{
    if (Image* image = node.Get<Image>()) image->SetGrey(true);
}
inline void RemoveNodeGray(const Node& node)
{
    if (Image* image = node.Get<Image>()) image->SetGrey(false);
}

inline void SetGray(const Node* target)
{
    if (target) SetNodeGray(*target);
}
inline void RemoveGray(const Node* target)
{
    if (target) RemoveNodeGray(*target);
}

// asleep
inline void SetTextGray(Text& text) { text.SetGrey(true); }
inline void RemoveTextGray(Text& text) { text.SetGrey(false); }
} // namespace ZQUIGray
