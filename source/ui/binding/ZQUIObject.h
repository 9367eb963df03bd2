#pragma once

#include "engine/base/Ref.h"

#include <vector>

class Binder;
class Node;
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

// Fills the fields and connects the handlers. Returns the buttons, one for each handler.
std::vector<Ref<ZQUIButton>> BindNodeAndEvent(ZQUIObject& target, Node& root);
