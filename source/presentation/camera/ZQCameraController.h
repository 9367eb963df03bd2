#pragma once

#include "engine/base/Action.h"
#include "engine/drawing/Camera.h"
#include "engine/time/Task.h"
#include "presentation/input/GlobalEventInterrupter.h"
#include "presentation/input/ZQInputController.h"

class ZQCamera2DFit;

// Pans the camera of a map: drags it with the pointer, glides on after the release, and eases back inside the bounds. It
// can also move to a point or follow a node. An input controller calls UpdateCamera once a frame.
class ZQCameraController : public Component, public ZQCameraDriver
{
public:
    static void Describe(Description<ZQCameraController>& is);
    static ZQCameraController* Instance(); // the one created last, subclasses included

    bool EventEnable = true;     // off while something covers the map: see Still
    bool IsScrollDraged = false; // set while a scroll view over the map is dragged; cleared on release
    Action<> TouchDownCallback;  // a press on the map begins

    // Guard: the map neither moves nor takes a press while this lives.
    class Still
    {
    public:
        Still() { Enable(false); }
        ~Still() { Enable(true); }
        Still(const Still&) = delete;
        Still& operator=(const Still&) = delete;

    private:
        void Enable(bool isEnabled)
        {
            if (m_controller) m_controller->EventEnable = isEnabled;
        }
        Ref<ZQCameraController> m_controller = Instance();
    };

    // Moves horizontally only, and stops at the bounds; `arrived` is called once. Cancels pending Delay calls.
    void MoveToLocation(Vec2 position, Action<> arrived = {});
    void MoveToLocation(const Node& place, Action<> arrived = {}); // to the centre of the node's sprites
    void SetCameraPosition(Vec2 position);
    struct Following
    {
        bool closely; // snaps to the target instead of easing towards it
    };
    void FollowTarget(Node* target, Following how = {}); // until the player drags the map
    Routine Delay(float duration, Action<> callback);    // seconds of game time

    // The bounds provider fills the box with the extent of the map.
    using UpdateBoundsAction = Action<Rect&>;
    void SetUpdateBoundsAction(UpdateBoundsAction action) { m_UpdateBoundsAction = std::move(action); }
    const UpdateBoundsAction& GetUpdateBoundsAction() const { return m_UpdateBoundsAction; }
    struct BoundUpdate
    {
        bool immediately; // else at most once a second
    };
    void OnUpdateCameraBound(BoundUpdate how = {});
    // The range of the camera's centre, in world units.
    float leftBound = 0, rightBound = 0, bottomBound = 0, topBound = 0;
    Vec2 ClampToBounds(Vec2 position) const;

    ZQCamera2DFit* GetZQCamera2DFit();
    UIEventMask* uiEventMask();

    void UpdateCamera(Camera* camera) override;
    void OnTouchedScreen();

    void Created() override;
    void Started() override;
    // Or the mask of a map that is left during a pan would stay over the next one.
    void Disabled() override { EndPress(); }

    // asleep
    void ClearTouchDown();

protected:
    // Where the camera stays on a map that is smaller than the view.
    virtual Vec2 RestingPlace(const Rect& map) const { return map.Center(); }
    virtual Camera* FindCamera();

    Ref<Camera> m_CachedCamera;

private:
    float Scale();
    void Drag(Camera& camera);
    void BeginPan(Vec2 grabbed);
    void TurnWheel(Vec2 by);
    void Travel(Camera& camera);
    void Glide(Camera& camera);
    Vec2 ApplyInertia(Vec2 position, float smoothTime);
    void EndPress();

    bool m_OutRect = true; // can be dragged past the bounds
    UpdateBoundsAction m_UpdateBoundsAction;
    double m_updateTick = 0; // earliest time of the next unforced bounds update
    Ref<ZQCamera2DFit> m_ZQCamera2DFit;
    Ref<UIEventMask> m_uiEventMask;

    // The current press.
    bool m_TouchedDown = false;
    bool m_MouseMove = false;   // the press has become a pan
    Vec2 m_MousePositonDefault; // where it began, in screen pixels
    Vec2 m_CameraPositon;       // the world point grabbed when the pan began

    // Inertia: m_CameraDir is how far the pointer is ahead of its lagging copy m_CameraDirP, in pixels.
    Vec2 m_CameraDir, m_CameraDirP, m_CameraDirVelocity;
    Vec2 m_returnVelocity, m_travelVelocity;

    bool m_MoveToTarget = false;
    Vec2 m_TargetPosition;
    Action<> m_moveToLocationCallback;
    Ref<Node> m_target;
    bool m_CameraAni = true; // eases towards the target
};

// The world map's controller. It sits on the camera's node, and the map's own input controllers drive it.
class SceneCameraController final : public ZQCameraController
{
public:
    static void Describe(Description<SceneCameraController>& is) { is.Also<ZQCameraController>(); }
    static SceneCameraController* Instance();

    void Created() override;
    void Started() override;
};
