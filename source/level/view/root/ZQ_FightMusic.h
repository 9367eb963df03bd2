#pragma once

#include "engine/scene/ComponentClass.h"
#include "engine/sound/Audio.h"

// A kitchen's own music, which starts when the kitchen is shown. An event's level may play another tune in its place.
class ZQ_FightMusic final : public Component
{
public:
    static void Describe(Description<ZQ_FightMusic>& is);

    // When false, m_MusicEx plays. Both hold for the next kitchen only, which resets them.
    static inline bool EnableMusic = true;
    static inline std::shared_ptr<const AudioClip> m_MusicEx;

    void Started() override;

private:
    std::shared_ptr<const AudioClip> m_Music;
};
