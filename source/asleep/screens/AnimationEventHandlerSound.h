#pragma once

#include "engine/scene/ComponentClass.h"
#include "engine/sound/Audio.h"

// Plays up to five sounds from animation events, named "OnAnimationEventTriggeredPlaySound1" to "…5".
class AnimationEventHandlerSound final : public Component
{
public:
    static void Describe(Description<AnimationEventHandlerSound>& is);

private:
    template <std::size_t Number>
    void OnAnimationEventTriggeredPlaySound();

    std::vector<std::shared_ptr<const AudioClip>> m_audioClips;
};
