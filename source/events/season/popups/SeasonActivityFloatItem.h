#pragma once

#include "map/floats/RemotePackFloatItem.h"

// The season's icon at the world map's edge, also while it is only announced. The season that it shows is the one in use.
class SeasonActivityFloatItem final : public RemotePackFloatItem
{
public:
    void UpdateItem(PopupDataConfig& config) override;
    void Bind(Binder& b) override;

    // asleep
    static void SimulatedTouch(); // as a tap on the icon, but a season that has ended isn't settled

private:
    void OnItemClicked() override;
    static void OpenSeason(const PopupDataConfig& row);

    Ref<Node> _trailerNode, _tipsNode;
};
