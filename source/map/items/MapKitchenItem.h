#pragma once

#include "map/items/MapItem.h"

class MapTouchAbleGameObject;
class Text;
class ZQUILangText;
struct MapKitchenConfig;

// A kitchen's sign: the keys that it needs while it is locked, and then the way to its upgrades. Its node is named by the
// kitchen's number.
class MapKitchenItem final : public MapItem
{
public:
    void SetKitchenConfig(const MapKitchenConfig& kitchen);
    void UpdateView();

    void OnKitchenBtnClicked();
    void OnUpgradeBtnClicked();

    void Bind(Binder& b) override;

    // asleep
    const MapKitchenConfig* KitchenConfig() const { return m_kitchenConfig; }

private:
    void ConnectTaps() override;
    void ShowKeys();

    const MapKitchenConfig* m_kitchenConfig = nullptr;
    Ref<MapTouchAbleGameObject> m_btnKitchen, m_btnUpgrade; // one of the two is shown
    Ref<ZQUILangText> m_lockedTitle, m_title;
    Ref<Text> m_text;
    Ref<Node> m_keyBg, m_upgradeContent, m_upgradeArrow;
};
