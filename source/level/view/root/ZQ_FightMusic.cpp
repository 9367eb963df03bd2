#include "level/view/root/ZQ_FightMusic.h"

#include "presentation/sound/ZQKitchenSoundsManager.h"

void ZQ_FightMusic::Describe(Description<ZQ_FightMusic>& is) { is.Field("music", &ZQ_FightMusic::m_Music); }
REGISTER_COMPONENT(ZQ_FightMusic);

void ZQ_FightMusic::Started()
{
    if (const auto& clip = EnableMusic ? m_Music : m_MusicEx) ZQKitchenSoundsManager::Instance().PlayMusic(clip);
}
