#pragma once

#include "engine/scene/ComponentClass.h"
#include "engine/sound/Audio.h"

// A scene's music. It starts when the node is enabled; call Play to get it back after other music.
class ZQBackgroundMusic final : public Component
{
public:
    static void Describe(Description<ZQBackgroundMusic>& is);

    bool PlayOnEnable = true;
    std::shared_ptr<const AudioClip> m_Music;

    void Play();
    void Enabled() override;
};
