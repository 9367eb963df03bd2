/*
 * Turns animation events into kitchen sounds. One method template serves all five events, and its
 * argument is both the number in the event's name and the place in the "sounds" list, counted from
 * 1.
 */
#include "asleep/screens/AnimationEventHandlerSound.h"

#include "presentation/sound/ZQKitchenSoundsManager.h"

template <std::size_t Number>
void AnimationEventHandlerSound::OnAnimationEventTriggeredPlaySound()
{
    // Event 1 plays the clip at index 0. With three clips, events 4 and 5 do nothing. Number must
    // be at least 1, or the index would wrap around.
    if (Number <= m_audioClips.size()) ZQKitchenSoundsManager::PlaySound(m_audioClips[Number - 1]);
}

void AnimationEventHandlerSound::Describe(Description<AnimationEventHandlerSound>& is)
{
    using Self = AnimationEventHandlerSound;
    is.Field("sounds", &Self::m_audioClips);
    is.Called("OnAnimationEventTriggeredPlaySound1", &Self::OnAnimationEventTriggeredPlaySound<1>);
    is.Called("OnAnimationEventTriggeredPlaySound2", &Self::OnAnimationEventTriggeredPlaySound<2>);
    is.Called("OnAnimationEventTriggeredPlaySound3", &Self::OnAnimationEventTriggeredPlaySound<3>);
    is.Called("OnAnimationEventTriggeredPlaySound4", &Self::OnAnimationEventTriggeredPlaySound<4>);
    is.Called("OnAnimationEventTriggeredPlaySound5", &Self::OnAnimationEventTriggeredPlaySound<5>);
}
REGISTER_COMPONENT(AnimationEventHandlerSound);
