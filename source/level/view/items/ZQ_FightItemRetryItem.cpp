/*
 * Presents one item as a brief tip. OnShowItemTip picks the sprite and caption, turns the node on
 * and starts the clip, whose end event passes through the helper component and turns the node off
 * again.
 */
#include "level/view/items/ZQ_FightItemRetryItem.h"
#include "config/Enum_CD0_GConfig_data.h"

void ZQ_FightItemRetryAni::Describe(Description<ZQ_FightItemRetryAni>& is)
{
    is.Called("OnAnimationInCompleted", &ZQ_FightItemRetryAni::OnAnimationInCompleted);
}
REGISTER_COMPONENT(ZQ_FightItemRetryAni);

void ZQ_FightItemRetryItem::Describe(Description<ZQ_FightItemRetryItem>& is)
{
    is.Field("icons", &ZQ_FightItemRetryItem::m_IconList);
}
REGISTER_COMPONENT(ZQ_FightItemRetryItem);

static int CaptionOf(Enum_CD0_GConfig_data item)
{
    using Item = Enum_CD0_GConfig_data;
    constexpr int MagicHat = 9110023, SecondChance = 9110004, MoreGuests = 9401200, MoreTime = 9401201;
    switch (item)
    {
    case Item::MagicHat: return MagicHat;
    case Item::ThreeCustomers:
    case Item::OneCustomer: return MoreGuests;
    case Item::ThirtySeconds:
    case Item::FifteenSeconds: return MoreTime;
    // An item without a case of its own gets this caption, so a new item needs a case only if the
    // text should differ.
    default: return SecondChance;
    }
}

void ZQ_FightItemRetryItem::Bind(Binder& b)
{
    b.Node("UseProps", m_ReTryAni);
    b.Node("UseProps", m_animator);
    b.Node("UseProps/icon_use", m_Icon);
    b.Node("UseProps/caption", m_caption);
    b.Animation("UseProps", "UseProps_in");
}

void ZQ_FightItemRetryItem::OnShowItemTip(Enum_CD0_GConfig_data item)
{
    BindNode(*this, GetNode());
    const std::string name = std::to_string(static_cast<int>(item));
    // Sprites are matched on the decimal form of the enum value, and empty list entries are
    // skipped.
    const auto icon = std::ranges::find_if(m_IconList, [&](const Sprite* s) { return s && s->Name() == name; });
    m_Icon->SetSprite(icon == m_IconList.end() ? nullptr : *icon);
    m_Icon->GetNode().SetActive(m_Icon->GetSprite()); // without a sprite it would be a white square
    m_caption->OnSetLanCfgId(CaptionOf(item));
    m_caption->RefreshText();
    // Set anew for each tip, since the helper empties its callback when it fires.
    m_ReTryAni->SetAnimationCompletedCallback({this, &ZQ_FightItemRetryItem::OnAniCompleted});
    GetNode().SetActive(true);
    m_animator->Play("UseProps_in", 0);
}
