#pragma once

#include "engine/drawing/SpriteRenderer.h"

// The ground of the world map: the map can be moved as far as these pictures reach.
class SBackground final : public Component
{
public:
    static void Describe(Description<SBackground>& is);

    std::vector<Ref<SpriteRenderer>> m_Renderers; // none: all on this node and below

    void Created() override;
    void Started() override;

private:
    void Enclose(Rect& box);
};
