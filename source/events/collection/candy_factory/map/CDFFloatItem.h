#pragma once

#include "events/collection/candy_factory/CDFDataManager.h"
#include "map/floats/FloatItem.h"

class CDFProgress;
class CDFRewardTipView;
class Text;

// The candy factory's icon at the map's edge. It shows the candies of the last levels, and then counts them into its bar.
class CDFFloatItem final : public FloatItem, public FloatItemCollectAnimationInterface
{
public:
    static void SimulatedTouch(); // as a tap on the icon, which need not be there

    void Bind(Binder& b) override;
    void UpdateItem(PopupDataConfig& config) override;
    void OnButtonClicked() override { SimulatedTouch(); }
    Task<> CheckCollectionAnimation() override;

private:
    static constexpr const char* Collects = "candy_collect";

    void OnRewardTouched();
    Task<> ShowCollectedCandies(int count);
    Task<> OpenCardPacks();

    Ref<CDFProgress> _progress;
    Ref<CDFRewardTipView> m_TipView;
    Ref<Text> _collectCount;
};
