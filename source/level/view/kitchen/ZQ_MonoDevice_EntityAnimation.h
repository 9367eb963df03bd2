#pragma once

#include "engine/animation/Animator.h"
#include "level/engine/cooking/ZQ_DeviceTool_Status.h"

// A machine that moves by itself: the animator beside it plays a state for each thing that the slot does. What has no
// state leaves the last one playing.
class ZQ_MonoDevice_EntityAnimation final : public Component
{
public:
    static void Describe(Description<ZQ_MonoDevice_EntityAnimation>& is);

    void UpdateAnimation(ZQ_DeviceTool_Status status);

private:
    const std::string& StateFor(ZQ_DeviceTool_Status status) const;

    std::string m_AniIdle, m_AniStart, m_AniCooded, m_AniStart2, m_AniCooded2;
    std::string _CurrentAniStateName;
};
