/*
 * Plays the kitchen's own clip when it starts, or the one left in m_MusicEx if EnableMusic was set
 * to false beforehand.
 */
#include "level/view/root/ZQ_FightMusic.h"

#include "presentation/sound/ZQKitchenSoundsManager.h"

void ZQ_FightMusic::Describe(Description<ZQ_FightMusic>& is) { is.Field("music", &ZQ_FightMusic::m_Music); }
REGISTER_COMPONENT(ZQ_FightMusic);

void ZQ_FightMusic::Started()
{
    // Both statics are reset even when there is no clip to play.
    const auto eventMusic = std::exchange(m_MusicEx, nullptr);
    const auto& clip = std::exchange(EnableMusic, true) ? m_Music : eventMusic;
    if (clip) ZQKitchenSoundsManager::Instance().PlayMusic(clip);
}
