#pragma once

#include "events/collection/drink_mixer/game/BottleItem.h"

class Layout;

// The table with a bottle of each colour that is still to be placed.
class DrinkMixerTableContainer final : public Component, public ZQUIObject
{
public:
    void UpdateView();        // as the latest round is saved
    Task<> ShowInAnimation(); // the same, with the entrance of its bottles
    void SetBottleTouchedCallback(const Action<BottleItem*>& callback);
    BottleItem* GetBottleItemByColor(BottleItem::Color color) const;

    void Bind(Binder& b) override;
    void Created() override;

    // asleep
    int CurrentBottleCountOnTable() const;

private:
    std::vector<BottleItem*> LayOut(); // returns the bottles that stand there

    std::vector<BottleItem*> m_bottles;
    Ref<Layout> m_layout;
};
