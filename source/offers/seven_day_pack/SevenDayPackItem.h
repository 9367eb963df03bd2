#pragma once

#include "engine/scene/ComponentClass.h"
#include "offers/seven_day_pack/SevenDayPackDataManager.h"
#include "ui/binding/ZQUIObject.h"

class ZQUIButton;

// One day on the seven-day pack's popup. Which day it is, and what it holds, is part of its picture.
class SevenDayPackItem final : public Component, public ZQUIObject
{
public:
    void Init(const SevenDayPackRewardData& day);
    Task<> ShowCollection(); // what it holds flies to where it is kept

    void Bind(Binder& b) override;
    void Created() override { BindNodeAndEvent(*this, GetNode()); }

    // asleep
    const SevenDayPackRewardData& RewardData() const { return *m_data; }

private:
    void OnItemClicked(); // explains the goods

    const SevenDayPackRewardData* m_data = nullptr;
    Ref<Node> m_dayMask;
    Ref<ZQUIButton> m_button;
};
