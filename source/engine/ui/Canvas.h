#pragma once

#include "engine/drawing/Camera.h"
#include "engine/scene/ComponentClass.h"

// The sorting layers, back to front; `order` sorts within a layer.
enum class SortingLayer : unsigned char { Map, Scene, Default, UI };
constexpr std::string_view NamesOf(SortingLayer) { return "Map Scene Default UI"; }

// The root of UI that is laid out in design pixels and drawn together. With a camera it fills that camera's viewport;
// without one it lies in the world. A nested canvas is sorted on its own.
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
    // How the design is scaled to the screen: 0 matches its width, 1 its height, values between blend the two. By
    // default the whole design fits, with a margin on one axis.
    static constexpr float WholeDesign = -1;
    void SetMatch(float match);
    float ScaleFactor() const; // screen pixels per canvas pixel

    bool IsSeenBy(const Camera& camera) const;
    Camera* SeenBy() const; // the first that does
    static bool StartsAt(const Node& node);
    static const std::vector<Canvas*>& Active();
    // The canvas that draws a node.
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
    float m_match = WholeDesign;
};
