/*
 * Lets animation events play sounds from the component's list: the number at the end of the
 * event's name picks the sound.
 */
#include "presentation/animation/AnimationEventHandlerSound.h"

#include "presentation/sound/ZQKitchenSoundsManager.h"

template <std::size_t Number>
void AnimationEventHandlerSound::OnAnimationEventTriggeredPlaySound()
{
    // The events count from 1 and the list from 0, so event 2 plays m_audioClips[1]. An event
    // beyond the end of the list does nothing. Number must not be 0, which would pass the test.
    if (Number <= m_audioClips.size()) ZQKitchenSoundsManager::PlaySound(m_audioClips[Number - 1]);
}

void AnimationEventHandlerSound::Describe(Description<AnimationEventHandlerSound>& is)
{
    using It = AnimationEventHandlerSound;
    is.Field("sounds", &It::m_audioClips);
    is.Called("OnAnimationEventTriggeredPlaySound1", &It::OnAnimationEventTriggeredPlaySound<1>);
    is.Called("OnAnimationEventTriggeredPlaySound2", &It::OnAnimationEventTriggeredPlaySound<2>);
    is.Called("OnAnimationEventTriggeredPlaySound3", &It::OnAnimationEventTriggeredPlaySound<3>);
    is.Called("OnAnimationEventTriggeredPlaySound4", &It::OnAnimationEventTriggeredPlaySound<4>);
    is.Called("OnAnimationEventTriggeredPlaySound5", &It::OnAnimationEventTriggeredPlaySound<5>);
}
REGISTER_COMPONENT(AnimationEventHandlerSound);
