/*
 * Sets up touch callbacks, simulates touches, and offers small helpers for cameras, listeners and
 * animators. The simulated touches share SimPress() and differ in its argument and in what they
 * call once it has finished. A change of the camera's fit type takes effect at once, because the
 * setter also updates the camera.
 */
#include "presentation/animation/ZQAnimationManager.h"
#include "presentation/camera/ZQCamera2DFit.h"
#include "presentation/camera/ZQCameraController.h"
#include "presentation/input/ZQInputController.h"
#include "presentation/input/ZQTouchAbleGameObject.h"

// Callback and time are replaced together. The trigger callback below has its own pair of members,
// so both can be set side by side.
void ZQTouchAbleGameObject::SetTouchedLongTimeCallbackAction(Action<> call, float seconds)
{
    m_TouchedLongTimeCallback = std::move(call);
    m_LongTouchedTime = seconds;
}

void ZQTouchAbleGameObject::SetTouchedLongTimeTriggerCallback(Action<> call, float seconds)
{
    m_TouchedLongTimeTriggerCallback = std::move(call);
    m_LongTouchTriggerThreshold = seconds;
}

void ZQInputController::RemoveListener(ZQEscapeListener* listener)
{
    // Without a controller instance the call does nothing, so callers need not check for one.
    if (Instance()) RemoveEscapeListener(listener);
}

void ZQInputController::ClearAllListener()
{
    if (Instance()) ClearBackSpaceListener();
}

std::string ZQAnimationManager::GetAnimatorUniqueId(const Animator& animator)
{
    return std::to_string(animator.InstanceId());
}

void ZQCameraController::ClearTouchDown()
{
    m_MouseMove = false;
    m_TouchedDown = false;
    OnUpdateCameraBound();
}

Task<> ZQTouchAbleGameObject::SimTouchDown()
{
    co_await SimPress(100);
    m_TouchDownCallback();
}

void ZQCamera2DFit::SetCameraFitType(CameraFitType type)
{
    m_CameraFitType = type;
    UpdateCamera();
}

Clip* ZQAnimationManager::GetAnimationClip(const Animator* animator, std::string_view animationClipName)
{
    // A missing animator or an empty name gives null without a lookup.
    return animator && !animationClipName.empty() ? animator->GetClip(animationClipName) : nullptr;
}

Task<> ZQTouchAbleGameObject::SimTouch()
{
    co_await SimPress(100);
    // Reset before OnTouched(), so that its code already finds the touch ended.
    m_Touched = false;
    OnTouched();
}

// Only the press is played; no touch callback follows from here.
Task<> ZQTouchAbleGameObject::SimTouchDownAnimation() { co_await SimPress(200); }
