#pragma once

#include "engine/drawing/Painter.h"
#include "engine/ui/Canvas.h"

class AtlasPage;

// What a canvas leaves on the screen when it goes: its last picture, which fades, shrinks a little and is gone. The canvas
// itself can be destroyed at once, so nothing waits for the fade, and the picture can't be touched.
class Afterimage final : public Component
{
public:
    static void Leave(const Canvas& canvas, float seconds); // does nothing where nobody looks

    void Draw(Drawing& drawing) override;

private:
    // A batch of triangles, in world units. Textures of letters may go before the picture does.
    struct Part
    {
        const Texture* texture = nullptr;
        std::weak_ptr<const void> textureLife;
        Blend blend = Blend::Normal;
        Rect clip;
        std::vector<Vertex> vertices;
        std::vector<int> indices;
    };
    class Notes;

    std::vector<Part> m_parts;
    std::vector<AtlasPage*> m_pages; // stay in memory as long as it draws
    Affine m_fromWorld;
};
