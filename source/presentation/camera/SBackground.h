#pragma once

#include "engine/drawing/SpriteRenderer.h"

class ZQCameraController;

// The world map's background. It provides the camera's pan bounds: the box around its sprites and the origin.
class SBackground : public Component
{
public:
    static void Describe(Description<SBackground>& is);

    std::vector<Ref<SpriteRenderer>> m_Renderers; // by default all on this node and below

    void Created() override;
    void Started() override;

protected:
    virtual ZQCameraController* Controller() const;

private:
    void Enclose(Rect& box);
};
