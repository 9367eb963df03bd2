#pragma once

#include "level/popups/start/LevelStartPopup.h"

class ZQ_Com_LevelStar;
struct MapLevelConfig;

// The start popup of the world map's levels. It adds the stars, the marks of a hard and a pink level, and the way to the
// kitchen's upgrades.
class ZQ_Popup_Level final : public LevelStartPopup
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/RidurovOzaze/UI/Prefab/popup_level.prefab";
    static Data Sample();

    // Offers the level's next star; a pink level's third. Null for a level that isn't unlocked, or has no row.
    static Task<std::shared_ptr<ZQ_Popup_Level>> Show(const MapLevelConfig& cfg, ZQ_FightLevelParams levelParams);

    const MapLevelConfig* MapLevel() const;
    void OnShowUpgrade();

    // ---- for the tutorial

    // A main level of the first world is shown. The first step that answers true has started.
    static inline Hook<bool(ZQ_Popup_Level&)> guides{"62", "150", "220", "370", "390", "540", "580", "660"};
    ZQ_Com_Item* Guide_GetItem(Enum_CD0_GConfig_data item) const { return m_loadout.Boosters().GetItem(item); }
    Node* Guide_StarKey2() const;
    void Guide_OnStartFight() { OnStartFight(); }
    Ref<Node> m_btn_play, m_btn_upgrade;

    void Bind(Binder& b) override;
    void OnStart() override;
    void OnShow() override;
    void OnShowed() override;

private:
    void OnUpdateUI() override;
    void OnPlay() override;
    void UpdateStars();
    void UpdateUpgradeButton();

    Ref<Node> m_extra_icon, m_diff, m_pop_upgrade;
    Ref<ZQ_Com_LevelStar> m_LevelStar;
};
