/*
 * Builds the row of timed booster icons by copying a template node. OnCheckBufItem rebuilds the
 * row from the player's data, while ShowNewBufItenAnimation adds a single icon and reveals it when
 * a flying copy arrives. OnHideBufItem also binds the row's nodes, so OnCheckBufItem has to run
 * before the animation can be used.
 */
#include "level/popups/boosters/ZQ_Level_VideoBufItem.h"

#include "engine/animation/Animator.h"
#include "engine/scene/ComponentClass.h"
#include "engine/ui/Image.h"
#include "level/popups/boosters/BoosterIcon.h"
#include "level/view/effects/ZQ_FightFlyAni.h"

static std::string NameOf(Enum_CD0_GConfig_data item) { return std::to_string(static_cast<int>(item)); }

REGISTER_COMPONENT(ZQ_Level_LimiteItemIcon);
REGISTER_COMPONENT(ZQ_Level_VideoBufItem);

void ZQ_Level_LimiteItemIcon::Bind(Binder& b)
{
    b.Node("time", m_time);
    b.Node("icon", m_icon);
    b.Animation("", "TimeLimiteIconScale");
}

void ZQ_Level_LimiteItemIcon::Init(Enum_CD0_GConfig_data item)
{
    BindNode(*this, GetNode());
    m_icon->SetSprite(BoosterIcon(item));
    // Only the contents are hidden. The node itself stays active in the row, so a flight has a
    // place to aim at.
    m_icon->GetNode().SetActive(false);
    m_time->SetActive(false);
}

void ZQ_Level_LimiteItemIcon::Show()
{
    m_icon->GetNode().SetActive(true);
    m_time->SetActive(true);
}

void ZQ_Level_LimiteItemIcon::ShowAni()
{
    Show();
    GetNode().GetOrAdd<Animator>().Play("TimeLimiteIconScale", 0);
}

// ---- the row

void ZQ_Level_VideoBufItem::Bind(Binder& b)
{
    b.Node("icons", m_icons);
    b.Node("TimeLimiteIcon", m_TimeLimiteIcon);
}

void ZQ_Level_VideoBufItem::OnCheckBufItem(const ZQ_FightUserData::BuffLevel& level)
{
    OnHideBufItem();
    for (const auto item : ZQ_FightUserData::Instance().GetLevelBufItems(level)) InitItem(item).Show();
}

void ZQ_Level_VideoBufItem::OnHideBufItem()
{
    // Must come first, as m_icons is null before the first binding.
    BindNode(*this, GetNode());
    m_icons->DestroyChildren();
}

ZQ_Level_LimiteItemIcon& ZQ_Level_VideoBufItem::InitItem(Enum_CD0_GConfig_data item)
{
    Node& node = m_TimeLimiteIcon->GetNode().Copy(m_icons);
    // ShowNewBufItenAnimation looks icons up by this name, to avoid a duplicate.
    node.SetName(NameOf(item));
    // Each new icon goes to the front, so boosters added as A, B, C stand as C, B, A.
    node.SetSiblingIndex(0);
    node.SetActive(true);
    auto& icon = *node.Get<ZQ_Level_LimiteItemIcon>();
    icon.Init(item);
    return icon;
}

void ZQ_Level_VideoBufItem::ShowNewBufItenAnimation(Enum_CD0_GConfig_data item, const Node& source)
{
    constexpr float Speed = 2;
    if (Node* shown = m_icons->Child(NameOf(item))) shown->Destroy(); // the popup has come back meanwhile
    ZQ_Level_LimiteItemIcon& icon = InitItem(item);
    Node& copy = source.Copy(&GetNode());
    const Vec2 start = source.Position().xy();
    // The copy has another parent than the source, so its position and world scale are set again
    // to make it start exactly over the source.
    copy.SetPosition(start);
    copy.SetWorldScale(source.WorldScale());
    auto& flight = copy.Add<ZQ_FightFlyAni>();
    flight.SetTarget(icon.GetNode(), start, start, Speed);
    flight.SetCompletedTrigger({&icon, &ZQ_Level_LimiteItemIcon::ShowAni});
}
