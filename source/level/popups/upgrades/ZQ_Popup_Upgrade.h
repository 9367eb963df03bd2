#pragma once

#include "level/popups/upgrades/ZQ_Popup_UpgradeItem.h"
#include "popups/currency/CurrencyGuards.h"
#include "ui/dialogs/ZQ47UIDialog.h"

class ScrollView;
class Template;
class UpgradeDetails;
class ZQScrollView;
class ZQUILangText;

enum class Enum_UpgradeShowFrom { MainScreen, InLevel }; // a kitchen's sign on the map; a start or a lose popup

// The screen on which the player spends a world's coins on the devices and foods of one kitchen.
class ZQ_Popup_Upgrade final : public ZQ47UIDialog
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/RidurovOzaze/UI/Prefab/popup_upgrade.prefab";
    struct Data
    {
        ZQ_FightManager::Level level; // the kitchen; level and star are only reported, and not from the map
        LevelType levelType = LevelType::Main;
        Enum_UpgradeShowFrom from = Enum_UpgradeShowFrom::InLevel;
        bool inFight = false; // above a lost level
    } data;
    static Data Sample() { return {}; }

    static Task<std::shared_ptr<ZQ_Popup_Upgrade>> Show(Data data);

    // The screen has closed, on the map. Free coins are offered to a player who has bought nothing.
    static inline Hook<void(bool hasUpgraded)> onClosedOnMap{"FreeCoins", "DailyTaskTips"};

    // ---- for the tutorial

    // Called for a main level. The first step that answers true has started. Steps go by the player's latest
    // level, since `data.level` names only the kitchen when the screen is opened from the map.
    static inline Hook<bool(ZQ_Popup_Upgrade&)> guides{"160", "170", "221"};
    ZQ_Popup_UpgradeItem* GetUpgradeItemById(int upgradeId) const; // or null
    void OnUpgradeGuide(); // upgrades the selected cell for as much of its price as the player has
    Ref<Node> m_DetailContent, m_UpgradeBtnCost;

    void Bind(Binder& b) override;
    void OnConfig() override;
    Task<> OnLoadRes(bool resume) override;
    void OnShow() override;
    void OnShowed() override;
    void OnClosed() override;
    void OnDestory() override;
    int CurrencyBarDisplayType() const override;
    int CurrencyBarAlignment() const override;

private:
    using Cell = ZQ_Popup_UpgradeItem;

    void CountItemData();
    void UpdateRecommendation();
    void OnSelectOrderItem(Cell& cell, Cell::SelectedBy who);
    void ScrollTo(const Cell& cell);

    void OnBtn_Upgrade();
    void OnUpgradeCompleted(Cell& cell, UpgradeCost cost);
    Task<> PlayUpgrade(Cell& cell);

    std::optional<KitchenUpgrades> m_kitchen;
    std::shared_ptr<const Template> m_pictures;
    std::vector<std::shared_ptr<Cell>> m_OrderItemList;
    Cell* m_CurrentSelectUpgradeItem = nullptr;
    bool m_DoUpgradeAction = false;
    Task<> m_upgradeAnimation;
    std::optional<CurrencyTouchOff> m_touchOff;

    Ref<ZQUILangText> m_KitchenNameText;
    Ref<ScrollView> m_ScrollRect;
    Ref<ZQScrollView> m_OrderItemScrollView;
    Ref<UpgradeDetails> m_details;
    Ref<Node> m_OrderItem, m_UpgradeItemParticle, m_floats, m_pantry;
};
