#pragma once

#include "engine/scene/ComponentClass.h"
#include "engine/scene/Node.h"

// Lets a node use the height that a tablet has and a phone lacks: it is moved, enlarged and scaled from what its template
// says. Phones that are less long than 2:1 get a part of that.
class OnTablet final : public Component
{
public:
    static void Describe(Description<OnTablet>& is);

    void Created() override { Update(); }
    void Update() override; // the screen may have been resized

private:
    Vec2 m_move, m_grow;
    float m_scale = 1;
    float m_share = 0; // of the change that the node has now
};
