#pragma once

#include "map/floats/RemotePackFloatItem.h"

// The season's icon at the world map's edge, also while it is only announced. The season that it shows is the one in use.
class SeasonActivityFloatItem final : public RemotePackFloatItem
{
public:
    void UpdateItem(PopupDataConfig& config) override;
    static void
    SimulatedTouch(); // as if the current season's icon was tapped, without settling a season that has ended

    void Bind(Binder& b) override;

private:
    void OnItemClicked() override;
    static void OpenSeason(const PopupDataConfig& row);

    Ref<Node> _trailerNode, _tipsNode;
};
