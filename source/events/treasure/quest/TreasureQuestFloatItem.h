#pragma once

#include "map/floats/RemotePackFloatItem.h"

// The quest's icon at the map's edge. Its dot says that there are pickaxes to use.
class TreasureQuestFloatItem final : public RemotePackFloatItem
{
public:
    static void SimulatedTouch(); // as a tap on the icon, which need not be there

    void Bind(Binder& b) override;
    void UpdateItem(PopupDataConfig& config) override;
    void OnButtonClicked() override { OpenOnceDownloaded(); } // also when the week is over

private:
    void OnItemClicked() override { SimulatedTouch(); }

    Ref<Node> _finishText, _startText;
};
