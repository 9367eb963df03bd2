#pragma once

#include "engine/drawing/Screen.h"
#include "engine/scene/Node.h"

// Keeps a node that is stretched over the screen clear of the notch, on whichever side that is.
class OffsetNode final : public Component
{
public:
    void Started() override;
    void Update() override;

private:
    void ApplyOffset();

    Node::Anchors m_originalAnchors;
    Screen::Orientation m_orientation{};
};
