#pragma once

#include "engine/animation/Animator.h"
#include "level/engine/cooking/ZQ_DeviceTool_Status.h"

// An animated machine: the animator on its node plays one state for each status of the slot. A status without a state leaves
// the last one playing.
class ZQ_MonoDevice_EntityAnimation final : public Component
{
public:
    static void Describe(Description<ZQ_MonoDevice_EntityAnimation>& is);

    void UpdateAnimation(ZQ_DeviceTool_Status status);

private:
    std::string_view StateFor(ZQ_DeviceTool_Status status) const;

    std::string m_AniIdle, m_AniStart, m_AniCooded, m_AniStart2, m_AniCooded2, m_AniReayTrans;
    std::string _CurrentAniStateName;
};
