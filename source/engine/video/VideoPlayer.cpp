/*
 * Plays a film against its own clock. Play loads it and rewinds, Update moves the time on and
 * reports the end, and Draw asks for the picture of that time. Where there is none, Draw drops the
 * film, and the next unpaused Update takes that for the end.
 */
#include "engine/video/VideoPlayer.h"

#include "engine/drawing/Drawing.h"
#include "engine/scene/Scene.h"
#include "engine/time/Clock.h"
#include "engine/time/FramePace.h"

void VideoPlayer::Describe(Description<VideoPlayer>& is)
{
    is.Also<Graphic>();
    is.Field("film", &VideoPlayer::m_address);
}
REGISTER_COMPONENT(VideoPlayer);

void VideoPlayer::Play(Action<> ended)
{
    m_film = VideoDecoder::Load(m_address);
    m_seconds = 0;
    m_ended = std::move(ended);
}

void VideoPlayer::Update()
{
    if (Scene::Current().IsAppPaused()) return; // nobody sees it
    FramePace::StaySmooth();
    m_seconds += Clock::Delta();
    // Emptied before the call, so that it runs once and may itself start another film.
    if (!m_film || m_seconds >= m_film->Seconds()) std::exchange(m_ended, {})();
}

void VideoPlayer::Draw(Drawing& drawing)
{
    const Texture* picture = m_film ? m_film->PictureAt(m_seconds) : nullptr;
    if (!picture) return m_film.reset();

    const Rect box = GetNode().Box();
    const Vec2 zoom{box.Width() / static_cast<float>(picture->Width()),
                    box.Height() / static_cast<float>(picture->Height())};
    // The longer zoom shows its whole side, the other is cut. A 100x100 picture in a 200x100 box
    // has zoom (2, 1) and half (0.5, 0.25): full width, middle half of the height.
    const Vec2 middle{0.5f, 0.5f}, half = zoom / (2 * std::max(zoom.x, zoom.y));
    drawing.Picture(picture, GetNode().ToWorld(), box, {middle - half, middle + half}, m_color);
}
