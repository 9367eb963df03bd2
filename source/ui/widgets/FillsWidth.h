#pragma once

#include "engine/scene/ComponentClass.h"

// Stretches a page's scene to the sides of phones that are longer than its picture.
class FillsWidth final : public Component
{
public:
    static void Describe(Description<FillsWidth>& is);

    void Created() override { Update(); }
    void Update() override; // the screen may have been resized

private:
    float m_stretch = 1; // that the node has now
};
