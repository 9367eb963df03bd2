#pragma once

#include "engine/scene/ComponentClass.h"
#include "engine/scene/Node.h"

// Moves other nodes aside while its own is shown, where a Layout can't hold them all.
class MakesRoom final : public Component
{
public:
    static void Describe(Description<MakesRoom>& is);

    void Enabled() override { Move(m_way); }
    void Disabled() override { Move(-m_way); }

private:
    void Move(Vec2 way);

    std::vector<Ref<Node>> m_nodes;
    Vec2 m_way;
};
