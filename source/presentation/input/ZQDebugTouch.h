#pragma once

#include "engine/input/Input.h"
#include "engine/scene/ComponentClass.h"
#include "engine/time/Task.h"

#include <map>

// Shows where the fingers are, for who looks at a phone from afar, and where a lesson touches by itself. It sits beside the
// camera that it looks through.
class ZQDebugTouch final : public Component
{
public:
    static void Describe(Description<ZQDebugTouch>& is);

    // Kept in the phone's settings.
    static void Enable() { SetShown(true); }
    static void Disable() { SetShown(false); }
    // A mark without a finger, for a moment.
    static void SimTouchScreenPosition(Vec2 screen);
    static void SimTouchWorldPosition(Vec2 world); // near it, as a thumb would

    void Update() override;

private:
    static void SetShown(bool shown);
    Node* Mark(const std::string& name, Vec2 screen) const;
    void SimTouch(Vec2 screen);
    Task<> Fade(Ref<Node> mark, float seconds);

    Ref<Node> m_circle; // what every mark is a copy of
    std::map<int, Ref<Node>> m_touches;
};
