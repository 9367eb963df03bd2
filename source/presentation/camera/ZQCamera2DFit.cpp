/*
 * Derives a camera's viewport and size from the screen and the current zoom. Update refits both
 * when the screen size changes, and recomputes the size alone while the zoom is still easing. Each
 * new size makes the camera controller refresh its pan bounds.
 */
#include "presentation/camera/ZQCamera2DFit.h"

#include "engine/base/SmoothDamp.h"
#include "engine/drawing/Screen.h"
#include "engine/time/Clock.h"
#include "presentation/camera/ZQCameraController.h"

void ZQCamera2DFit::Describe(Description<ZQCamera2DFit>& is)
{
    is.Field("design", &ZQCamera2DFit::m_DesignResolution);
    is.Field("unit", &ZQCamera2DFit::m_DesiredHeight);
    is.Field("fit", &ZQCamera2DFit::m_CameraFitType);
}
REGISTER_COMPONENT(ZQCamera2DFit);

void ZQCamera2DFit::Created()
{
    m_Camera = GetNode().Get<Camera>();
    FitToScreen();
}

void ZQCamera2DFit::Update()
{
    if (m_resolution != Screen::Size()) FitToScreen();

    constexpr float Settled = 0.001f, SmoothTime = 0.3f;
    // Within 0.001 of the target the easing ends, and with it the recomputing of size and bounds
    // in each frame.
    if (std::abs(m_CameraScale - m_CameraScale_Target) <= Settled) return;
    m_CameraScale = SmoothDamp(m_CameraScale, m_CameraScale_Target, m_CameraScaleVelocity, SmoothTime, Clock::Delta());
    UpdateCamera();
}

void ZQCamera2DFit::FitToScreen()
{
    m_resolution = Screen::Size();
    UpdateCameraViewport(); // first, because the pan bounds depend on the viewport
    UpdateCamera();
}

void ZQCamera2DFit::UpdateCamera()
{
    if (!m_Camera) return;
    // The letterbox has the design's shape already, whatever the screen's is.
    const CameraFitType fit = m_Camera->viewport.Height() < 1 ? CameraFitType::FitHeight : m_CameraFitType;
    m_defaultCameraOrthographicSize = Camera::SizeFor(m_DesignResolution, m_DesiredHeight, fit);
    m_Camera->size = m_defaultCameraOrthographicSize * m_CameraScale;
    // The bounds depend on the size just set, so this update skips the once-a-second limit.
    if (ZQCameraController* controller = ZQCameraController::Instance())
        controller->OnUpdateCameraBound({.immediately = true});
}

void ZQCamera2DFit::UpdateCameraViewport()
{
    if (!m_Camera) return;
    constexpr float NearlySquare = 0.99f * 4 / 3;
    const float aspect = Screen::Aspect();
    // An aspect of 1 gives a height of 0.5, so the viewport runs from 0.25 to 0.75 of the screen.
    const float height = aspect < NearlySquare ? aspect / 2 : 1; // a 2:1 band
    m_Camera->viewport = {{0, (1 - height) / 2}, {1, (1 + height) / 2}};
}
