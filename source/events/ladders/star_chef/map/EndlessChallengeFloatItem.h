#pragma once

#include "map/floats/RemotePackFloatItem.h"

// The star-chef show's icon at the map's edge. It stays until the player has heard that the show is over.
class EndlessChallengeFloatItem final : public RemotePackFloatItem
{
public:
    void Bind(Binder& b) override;
    void UpdateItem(PopupDataConfig& config) override;
    void OnButtonClicked() override { OpenOnceDownloaded(); } // also when the show is over

private:
    void OnItemClicked() override;

    Ref<Node> _finishText, _startText;
};
