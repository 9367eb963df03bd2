/*
 * Derives the strip's viewport, size and position from the band camera in each LateUpdate.
 */
#include "presentation/camera/LetterboxCamera.h"

void LetterboxCamera::Describe(Description<LetterboxCamera>& is)
{
    is.Field("band", &LetterboxCamera::m_band);
    is.Field("above", &LetterboxCamera::m_isAbove);
}
REGISTER_COMPONENT(LetterboxCamera);

void LetterboxCamera::LateUpdate()
{
    auto* camera = GetNode().Get<Camera>();
    const Rect band = m_band ? m_band->viewport : Rect{{0, 0}, {1, 1}};
    // Without a band the height is 1, so the camera goes off and m_band isn't read below.
    camera->SetEnabled(band.Height() < 1);
    if (!camera->IsEnabled()) return;
    camera->viewport = m_isAbove ? Rect{{0, band.max.y}, {1, 1}} : Rect{{0, 0}, {1, band.min.y}};
    // Keeps the band's scale: a strip of height 0.25 beside a band of 0.5 gets half its size.
    camera->size = m_band->size * camera->viewport.Height() / band.Height();
    const float way = m_band->size + camera->size;
    GetNode().SetPosition(m_band->GetNode().Position().xy() + Vec2{0, m_isAbove ? way : -way});
}
