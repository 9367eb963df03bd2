#pragma once

#include "engine/drawing/Camera.h"
#include "engine/scene/ComponentClass.h"

// Groups of things by what lies over what; `order` sorts within a group.
enum class SortingLayer : unsigned char { Map, Scene, Default, UI };
constexpr std::string_view NamesOf(SortingLayer) { return "Map Scene Default UI"; }

// A sheet that pictures, texts and buttons are laid out on, in pixels of the design, and drawn together. With a camera it
// always fills that camera's part of the screen; without one it hangs in the world. A canvas inside another one is drawn
// at its own place in the order.
class Canvas final : public Component
{
public:
    static void Describe(Description<Canvas>& is);

    SortingLayer GetSortingLayer() const { return m_sortingLayer; }
    void SetSortingLayer(SortingLayer layer) { m_sortingLayer = layer; }
    int Order() const { return m_order; }
    void SetOrder(int order) { m_order = order; }
    Camera* GetCamera() const { return m_camera; }
    void SetCamera(Camera* camera);
    // How the design is fitted to the screen: 0 keeps its width, 1 its height, between them a bit of both. Until somebody
    // says so, all of it is always on the screen, with some room left on one side.
    void SetMatch(float match);
    float ScaleFactor() const; // pixels of the screen for each pixel of the canvas

    bool IsSeenBy(const Camera& camera) const;
    Camera* SeenBy() const; // the first that does
    static bool StartsAt(const Node& node);
    static const std::vector<Canvas*>& Active();
    // The one that a node is drawn with.
    static Canvas* Around(const Node& node) { return node.GetInParents<Canvas>(); }

    static void FitAll(); // to the screen as it is now

    void Enabled() override;
    void Disabled() override;

private:
    void Fit();
    Canvas* Above() const;

    SortingLayer m_sortingLayer = SortingLayer::Default;
    int m_order = 0;
    Ref<Camera> m_camera;
    Vec2 m_designSize{1440, 720};
    float m_match = -1; // none
};
