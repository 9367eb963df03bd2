#pragma once

#include "level/engine/items/ZQ_FightUserData.h"
#include "ui/binding/Binder.h"

class Image;

// The icon of one timed booster (widgets/buff_time_icon.prefab).
class ZQ_Level_LimiteItemIcon final : public Component, public ZQUIObject
{
public:
    void Init(Enum_CD0_GConfig_data item); // hidden until one of these
    void Show();
    void ShowAni();

    void Bind(Binder& b) override;

private:
    Ref<Node> m_time;
    Ref<Image> m_icon;
};

// The timed boosters that the player has for a level, in a row under its main button (widgets/buff_row.prefab).
class ZQ_Level_VideoBufItem final : public Component, public ZQUIObject
{
public:
    void OnCheckBufItem(const ZQ_FightUserData::BuffLevel& level);
    void OnHideBufItem();
    // Adds an icon, which appears when a copy of `source` has flown to its place.
    void ShowNewBufItenAnimation(Enum_CD0_GConfig_data item, const Node& source);

    void Bind(Binder& b) override;

private:
    ZQ_Level_LimiteItemIcon& InitItem(Enum_CD0_GConfig_data item);

    Ref<Node> m_icons;
    Ref<ZQ_Level_LimiteItemIcon> m_TimeLimiteIcon; // the original
};
