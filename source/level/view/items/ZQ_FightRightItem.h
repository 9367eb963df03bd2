#pragma once

#include "config/Ids.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "level/engine/items/PropUse.h"
#include "ui/binding/Binder.h"

// A button of the props bar. It shows how many of its prop the player owns; a tap uses one, or offers to buy some.
class ZQ_FightRightItem final : public Component, public ZQUIObject
{
public:
    void Bind(Binder& b) override;
    void Init(Enum_CD0_GConfig_data item);

    Enum_CD0_GConfig_data Item() const { return m_Item; }
    Node& Icon() const { return m_itemIcon->GetNode(); }
    void OnUpdateUI(); // the stock is only watched for purchases

    void SetFreeUse(bool freeuse); // for a tutorial; it stays free until it is told otherwise
    void Use(PropUse use) { OnUseItem(m_Item, use); }
    void OnBtn_props_icon();

private:
    void OnUseItem(Enum_CD0_GConfig_data item, PropUse use);
    void ShowBuyDialog(Enum_CD0_GConfig_data item);
    void OnBuyItemCompleted() { OnUpdateUI(); }

    Ref<Text> m_num_text;
    Ref<Image> m_itemIcon;
    Ref<Node> m_free, m_num_bg, m_plus_icon;
    Enum_CD0_GConfig_data m_Item{};
    bool _FreeUse = false;
    double m_restsUntil = 0;
};
