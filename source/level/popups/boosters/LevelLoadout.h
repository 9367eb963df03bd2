#pragma once

#include "level/engine/items/ZQ_FightUserData.h"
#include "level/popups/boosters/ZQ_Com_ItemProp.h"
#include "level/popups/widgets/LevelSetup.h"
#include "level/popups/widgets/Popup_LevelTips.h"

class ZQ_Level_VideoBufItem;
class ZQ_Level_VideoBufItemBtn;
class ZQ_Popup_VideoBufItem;

// What a popup offers to take into a level: the booster slots with their tips, and before a start or a retry the timed
// boosters with their ad. A popup has one as a member, and calls it from its own Bind, OnStart and OnShow.
// ../start/README.md lists the templates that go with it.
class LevelLoadout
{
public:
    void Bind(Binder& b);
    // Only for a popup with the ad. `buffRow` is the path of the row under its main button.
    void BindBuffs(Binder& b, std::string_view buffRow);

    void Init(BoosterChoice choice);
    void OnUpdateUI(const LevelSetup& level);

    ZQ_Com_ItemProp& Boosters() const { return *m_ItemProp; }
    Popup_LevelTips& Tips() const { return *m_LevelPopTip; }

private:
    void OnPicked();

    BoosterChoice m_choice{};
    ZQ_FightUserData::BuffLevel m_level;
    Ref<ZQ_Com_ItemProp> m_ItemProp;
    Ref<ZQ_Com_ItemTipGroup> m_ItemTipGroup;
    Ref<Popup_LevelTips> m_LevelPopTip;
    Ref<ZQ_Level_VideoBufItem> m_TimeLimitedBoosts;
    Ref<ZQ_Level_VideoBufItemBtn> m_btn_itemads;
    Ref<ZQ_Popup_VideoBufItem> m_popup_itemads;
};
