#pragma once

#include "engine/base/Action.h"
#include "events/collection/milestones/MilestoneCard.h"

struct CDFRewardConfig;

// A milestone of the candy factory on its strip.
class CDFRwardItemView final : public MilestoneCard
{
public:
    // Only a reward that needs an explanation answers a tap.
    void SetData(const CDFRewardConfig& config, bool isLast, Action<const CDFRwardItemView&> touchCallback);
    void UpdateView();

    void Bind(Binder& b) override;

private:
    void OnItemTouched() { m_touched(*this); }

    const CDFRewardConfig* m_config = nullptr;
    bool m_isLast = false;
    Action<const CDFRwardItemView&> m_touched;
};
