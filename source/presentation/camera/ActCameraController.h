#pragma once

#include "presentation/SceneInstance.h"
#include "presentation/camera/SBackground.h"
#include "presentation/camera/ZQCameraController.h"

// The camera of a live event's map. It drives itself, so it needs no input controller, and a map that is narrower than the
// view stays at x = 0. An event gives it a name of its own with ActCamera.
class ActCameraController : public ZQCameraController
{
public:
    static void Describe(Description<ActCameraController>& is) { is.Also<ZQCameraController>(); }
    static ActCameraController* Instance() { return FindSceneInstance<ActCameraController>(); }

    Camera* CachedCamera();
    void SetCameraPosition(float x); // keeps its height

    void Created() override;
    void Started() override;
    void LateUpdate() override;

private:
    Vec2 RestingPlace(const Rect& map) const override { return {0, map.Center().y}; }
    Camera* FindCamera() override { return CachedCamera(); }
};

// class YachtCameraController final : public ActCamera<YachtCameraController> {};
template <class Event>
class ActCamera : public ActCameraController
{
public:
    static void Describe(Description<Event>& is) { is.template Also<ActCameraController>(); }
    static Event* Instance() { return FindSceneInstance<Event>(); }
};

// The ground of an event's map. It provides the camera's pan bounds: the box around its sprites and the origin.
class ActBackground : public SBackground
{
public:
    static void Describe(Description<ActBackground>& is) { is.Also<SBackground>(); }

protected:
    ZQCameraController* Controller() const override { return ActCameraController::Instance(); }
};
