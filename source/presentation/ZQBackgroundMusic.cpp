/*
 * Plays the component's music through ZQKitchenSoundsManager, when Play is called or, with
 * PlayOnEnable set, each time that the component is enabled.
 */
#include "presentation/ZQBackgroundMusic.h"

#include "presentation/ZQKitchenSoundsManager.h"

void ZQBackgroundMusic::Describe(Description<ZQBackgroundMusic>& is)
{
    is.Field("music", &ZQBackgroundMusic::m_Music);
    is.Field("play-on-enable", &ZQBackgroundMusic::PlayOnEnable);
}
static const RegisteredComponent<ZQBackgroundMusic> registered("ZQBackgroundMusic");

void ZQBackgroundMusic::Play() { ZQKitchenSoundsManager::Instance().PlayMusic(m_Music); }

void ZQBackgroundMusic::Enabled()
{
    if (PlayOnEnable) Play();
}
