#pragma once

#include "engine/scene/Node.h"

#include <string_view>
#include <vector>

class Binder;
class ZQUIButton;

// A dialog, screen or widget that has a binding table: it never looks its nodes up by hand.
class ZQUIObject
{
public:
    virtual ~ZQUIObject() = default;
    virtual void Bind(Binder& b) = 0;

    // Fills the fields. One that holds a live object keeps it, unless `overrideAll` is set.
    static void BindNode(ZQUIObject& target, Node& root, bool overrideAll = false);
};

// Applies the whole table: fields, touch masks and buttons. Returns the buttons, one for each handler.
std::vector<Ref<ZQUIButton>> BindNodeAndEvent(ZQUIObject& target, Node& root);

namespace ZQGame
{
using ::BindNodeAndEvent;
}

namespace ZQObject
{
inline void Bind(ZQUIObject& target, Node& root, bool overrideAll = false)
{
    ZQUIObject::BindNode(target, root, overrideAll);
}
inline Node* Find(const Node* node, std::string_view path) { return node ? node->Find(path) : nullptr; }
} // namespace ZQObject
