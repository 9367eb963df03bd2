#pragma once

#include "engine/base/Action.h"
#include "engine/ui/Graphic.h"
#include "engine/video/VideoDecoder.h"

// Plays a film on a canvas, cropped so that it fills its node. It decodes only while it is drawn, so a headless run pays
// nothing for it. The last picture stays.
class VideoPlayer final : public Graphic
{
public:
    static void Describe(Description<VideoPlayer>& is);

    // `ended` is called once, in a later update: at the end, or as soon as the film turns out to be unreadable.
    void Play(Action<> ended);
    bool IsPlaying() const { return m_film != nullptr; }

    void Update() override;
    void Draw(Drawing& drawing) override;

private:
    std::string m_address;
    std::unique_ptr<VideoDecoder> m_film;
    double m_seconds = 0;
    Action<> m_ended;
};
