#pragma once

#include "map/floats/FloatItem.h"

class Text;

// The novice award's icon at the map's edge. Its badge counts the milestones that can be claimed.
class NoviceAwardFloatItem final : public FloatItem
{
public:
    void UpdateDotTips() const;

    void Bind(Binder& b) override;
    void Created() override;

private:
    Ref<Text> m_countText;
};
