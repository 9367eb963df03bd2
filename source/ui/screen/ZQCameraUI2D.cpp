/*
 * Fits the camera on its node when created, and again once the screen size differs from the last
 * one fitted.
 */
#include "ui/screen/ZQCameraUI2D.h"

#include "engine/drawing/Screen.h"

void ZQCameraUI2D::Describe(Description<ZQCameraUI2D>& is)
{
    is.Field("design", &ZQCameraUI2D::m_DesignResolution);
    is.Field("unit", &ZQCameraUI2D::m_DesiredHeight);
    is.Field("fit", &ZQCameraUI2D::m_CameraFitType);
}
REGISTER_COMPONENT(ZQCameraUI2D);

void ZQCameraUI2D::Update()
{
    if (m_resolution != Screen::Size()) UpdateCamera();
}

void ZQCameraUI2D::UpdateCamera()
{
    // Stored even without a camera, so Update doesn't retry in each frame.
    m_resolution = Screen::Size();
    if (Camera* camera = GetCamera())
        camera->size = Camera::SizeFor(m_DesignResolution, m_DesiredHeight, m_CameraFitType);
}
