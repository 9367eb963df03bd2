/*
 * Passes a scene's clip to the shared sounds manager, on enabling or on a call to Play. Without a
 * clip, the current music goes on.
 */
#include "presentation/sound/ZQBackgroundMusic.h"

#include "presentation/sound/ZQKitchenSoundsManager.h"

void ZQBackgroundMusic::Describe(Description<ZQBackgroundMusic>& is)
{
    is.Field("music", &ZQBackgroundMusic::m_Music);
    is.Field("play-on-enable", &ZQBackgroundMusic::PlayOnEnable);
}
REGISTER_COMPONENT(ZQBackgroundMusic);

void ZQBackgroundMusic::Play() { ZQKitchenSoundsManager::Instance().PlayMusic(m_Music); }

void ZQBackgroundMusic::Enabled()
{
    if (PlayOnEnable) Play();
}
