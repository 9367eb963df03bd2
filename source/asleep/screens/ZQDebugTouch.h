#pragma once

#include "engine/input/Input.h"
#include "engine/scene/ComponentClass.h"
#include "engine/time/Task.h"

#include <map>

// Debug overlay: draws a marker at every touch, real or simulated. It needs a camera on its node.
class ZQDebugTouch final : public Component
{
public:
    static void Describe(Description<ZQDebugTouch>& is);

    // Shows or hides the overlay, and stores the choice in the settings.
    static void Enable() { SetShown(true); }
    static void Disable() { SetShown(false); }
    // Show a marker for half a second.
    static void SimTouchScreenPosition(Vec2 screen);
    static void SimTouchWorldPosition(Vec2 world); // scattered a little, like a real touch
    enum class Scatter { None, Random };
    void SimTouch(Vec2 screen, Scatter scatter);

    void Update() override;

private:
    static void SetShown(bool shown);
    Node* CreateMarker(const std::string& name, Vec2 screen) const;
    Task<> DestroyLater(Ref<Node> marker, float seconds);

    Ref<Node> m_circle;                 // the template of the markers
    std::map<int, Ref<Node>> m_touches; // markers by touch id
};
