#pragma once

#include "map/floats/RemotePackFloatItem.h"

class Text;

// The pass's icon at the map's edge. It opens the page, or first the month's introduction.
class GoldenTicketFloatItem final : public RemotePackFloatItem, public FloatItemCollectAnimationInterface
{
public:
    static void SimulatedTouch(); // as a tap on the icon, which need not be there
    void UpdateDotTips() const;

    void Bind(Binder& b) override;
    void UpdateItem(PopupDataConfig& config) override;
    Task<> CheckCollectionAnimation() override; // "+40": the score of the last levels

private:
    static constexpr const char* ANI_ID_COLLECT_SHOW = "ShowCollection";

    void OnItemClicked() override;
    static void Open(PopupDataConfig* row);

    Ref<Text> m_collectCount;
};
