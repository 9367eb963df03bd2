#pragma once

#include "engine/base/Action.h"
#include "engine/drawing/Camera.h"
#include "presentation/input/GlobalEventInterrupter.h"
#include "presentation/input/ZQInputController.h"

class ZQCamera2DFit;

// Moves a map under the player's finger: it follows at once, glides on when it is let go, and settles softly where it was
// dragged past its edge. The camera can also be sent somewhere, or follow something that moves.
class ZQCameraController : public Component, public ZQCameraDriver
{
public:
    static void Describe(Description<ZQCameraController>& is);
    static ZQCameraController* Instance(); // of the map that is shown

    bool EventEnable = true;     // off while something covers the map
    bool IsScrollDraged = false; // a list above the map is being dragged, until the finger is lifted
    Action<> TouchDownCallback;  // the player touches the map

    // It only travels sideways, and as far as the map reaches; `arrived` is called once.
    void MoveToLocation(Vec2 position, Action<> arrived = {});
    void MoveToLocation(const Node& place, Action<> arrived = {}); // to the middle of what is seen there
    void SetCameraPosition(Vec2 position);
    struct Following
    {
        bool closely; // keeps it in the middle, else glides behind it
    };
    void FollowTarget(Node* target, Following how = {}); // until the player drags the map

    // How large the map is: whoever knows fills the box.
    using UpdateBoundsAction = Action<Rect&>;
    void SetUpdateBoundsAction(UpdateBoundsAction action) { m_UpdateBoundsAction = std::move(action); }
    const UpdateBoundsAction& GetUpdateBoundsAction() const { return m_UpdateBoundsAction; }
    struct BoundUpdate
    {
        bool immediately; // else at most once a second
    };
    void OnUpdateCameraBound(BoundUpdate how = {});
    // The nearest place where the middle of the view may be.
    Vec2 Inside(Vec2 position) const;

    ZQCamera2DFit* GetZQCamera2DFit();

    void UpdateCamera(Camera* camera) override;
    void OnTouchedScreen();
    void ClearTouchDown();

    void Created() override;
    void Started() override;

protected:
    Ref<Camera> m_CachedCamera;

private:
    Camera* FindCamera();
    float Scale();
    void Drag(Camera& camera);
    void BeginPan(Vec2 grabbed);
    void Travel(Camera& camera);
    void Glide(Camera& camera);
    Vec2 CarriedOn(Vec2 position, float time);
    void EndPress();

    bool m_OutRect = true; // can be dragged past its edge
    UpdateBoundsAction m_UpdateBoundsAction;
    Rect m_bounds;
    double m_updateTick = 0; // when the bounds may be looked at again
    Ref<ZQCamera2DFit> m_ZQCamera2DFit;
    Ref<UIEventMask> m_uiEventMask;

    // The finger, in pixels of the screen.
    bool m_TouchedDown = false;
    bool m_MouseMove = false; // the press has become a pan
    Vec2 m_MousePositonDefault;
    Vec2 m_CameraPositon; // the point of the world that it holds

    // How the map glides on: by how far the finger was ahead of a point that follows it.
    Vec2 m_CameraDir, m_CameraDirP, m_CameraDirVelocity;
    Vec2 m_returnVelocity, m_travelVelocity;

    bool m_MoveToTarget = false;
    Vec2 m_TargetPosition;
    Action<> m_moveToLocationCallback;
    Ref<Node> m_target;
    bool m_CameraAni = true; // glides behind the target
};

// The same for the world map, whose camera sits on the same node.
class SceneCameraController final : public ZQCameraController
{
public:
    static SceneCameraController* Instance();
    void Created() override;
};
