#pragma once

#include "engine/scene/ComponentClass.h"

#include <vector>

// Which dimension of the design must stay fully visible on a screen of another aspect ratio; by default both.
enum class CameraFitType { FitAuto, FitWidth, FitHeight };
constexpr std::string_view NamesOf(CameraFitType) { return "auto width height"; }

// An orthographic camera: shows the nodes of its layers on the screen, or in a viewport. One camera shows the kitchen
// or the map, another the dialogs above.
class Camera final : public Component
{
public:
    static void Describe(Description<Camera>& is);

    float size = 3.6f; // half the visible height, in world units
    Rect viewport{{0, 0}, {1, 1}};
    int order = 0; // later ones draw over earlier ones
    std::vector<Layer> layers{Layer::Default};
    Color background{0, 0, 0, 0};

    // The first camera that sees the layer; kitchens and maps are on Default.
    static Camera* Seeing(Layer layer);
    static Camera* Main() { return Seeing(Layer::Default); }
    static std::vector<Camera*> InOrder();
    // The camera size at which a design of this size, in pixels and pixels per unit, fits the screen.
    static float SizeFor(Vec2 design, int pixelsPerUnit, CameraFitType fit);

    bool Sees(Layer layer) const;
    float Aspect() const;
    Rect ScreenPart() const; // in screen pixels
    Rect WorldPart() const;  // the visible rectangle

    Affine WorldToScreen() const;
    Vec2 ToScreen(Vec2 world) const { return WorldToScreen().Apply(world); }
    Vec2 ToWorld(Vec2 screen) const { return WorldToScreen().Inverse().Apply(screen); }
    // From 0 to 1 across its viewport.
    Vec2 ToViewport(Vec2 world) const;

    void Enabled() override;
    void Disabled() override;
};
