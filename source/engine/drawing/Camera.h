#pragma once

#include "engine/scene/ComponentClass.h"

#include <vector>

// Which side of the design a screen of another shape must still show whole; by itself a camera shows both.
enum class CameraFitType { FitAuto, FitWidth, FitHeight };
constexpr std::string_view NamesOf(CameraFitType) { return "auto width height"; }

// Looks straight at a part of the world and shows it on the screen, or on a part of the screen. It sees the nodes of its
// layers. One camera looks at the kitchen or the map, another at the dialogs above.
class Camera final : public Component
{
public:
    static void Describe(Description<Camera>& is);

    float size = 3.6f; // half the height that it sees, in units of the world
    Rect viewport{{0, 0}, {1, 1}};
    int order = 0; // later ones draw over earlier ones
    std::vector<Layer> layers{Layer::Default};
    Color background{0, 0, 0, 0};

    // The first camera that sees the layer; the kitchen's and the map's things are on Default.
    static Camera* Seeing(Layer layer);
    static Camera* Main() { return Seeing(Layer::Default); }
    static std::vector<Camera*> InOrder();
    // The size with which the screen shows a design, given with its pixels for each unit of the world.
    static float SizeFor(Vec2 design, int pixelsPerUnit, CameraFitType fit);

    bool Sees(Layer layer) const;
    float Aspect() const;
    Rect ScreenPart() const; // in pixels of the screen
    Rect WorldPart() const;  // what it sees now

    Affine WorldToScreen() const;
    Vec2 ToScreen(Vec2 world) const { return WorldToScreen().Apply(world); }
    Vec2 ToWorld(Vec2 screen) const { return WorldToScreen().Inverse().Apply(screen); }
    // From 0 to 1 in each direction of its part of the screen.
    Vec2 ToViewport(Vec2 world) const;

    void Enabled() override;
    void Disabled() override;
};
