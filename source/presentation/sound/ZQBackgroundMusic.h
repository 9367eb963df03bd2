#pragma once

#include "engine/scene/ComponentClass.h"
#include "engine/sound/Audio.h"

// A scene's own music. It starts with the scene, and again when somebody who played something else is done.
class ZQBackgroundMusic final : public Component
{
public:
    static void Describe(Description<ZQBackgroundMusic>& is);

    void Play();
    void Enabled() override;

private:
    bool PlayOnEnable = true;
    std::shared_ptr<const AudioClip> m_Music;
};
