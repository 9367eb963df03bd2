/*
 * Shows an icon for each kind of booster in use. Init ties icon i to entry i of
 * ZQPropHelper::Boosters, and must run before boosters are shown, since it also stores the bar of
 * large icons. ShowItemUse asks the run which boosters are active and hands them to
 * OnFightUsingItem, which places the icons and plays the sound. After that, OnFightUpdateUsingItem
 * passes the time on to the icons.
 */
#include "level/view/items/ZQ_FightTopItemBufBar.h"

#include "engine/base/Format.h"
#include "level/engine/run/ZQ_FightManager.h"
#include "presentation/sound/Enum_CD11_Sounds.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"

void ZQ_FightTopItemBufBarAni::Bind(Binder& b)
{
    for (std::size_t i = 0; i < m_ItemBuf.size(); i++) b.Node(Format("icon{0}", i + 1), m_ItemBuf[i]);
}

void ZQ_FightTopItemBufBarAni::Init()
{
    BindNode(*this, GetNode());
    GetNode().SetActive(false);
}

void ZQ_FightTopItemBufBar::Bind(Binder& b)
{
    for (std::size_t i = 0; i < m_ItemBuf.size(); i++) b.Node(Format("icon{0}", i + 1), m_ItemBuf[i]);
}

void ZQ_FightTopItemBufBar::Init(ZQ_FightTopItemBufBarAni& itemBufAni)
{
    m_ItemBufAni = &itemBufAni;
    BindNode(*this, GetNode());
    // The same index picks the large icon in OnUpdateItemBuf, so both bars must keep their icon
    // nodes in the order of Boosters.
    for (std::size_t i = 0; i < m_ItemBuf.size(); i++) m_ItemBuf[i]->Init(ZQPropHelper::Boosters[i].base);
}

int ZQ_FightTopItemBufBar::ShowItemUse()
{
    std::vector<Enum_CD0_GConfig_data> active;
    for (const ZQ_FightTopItemBuf* icon : m_ItemBuf)
        if (TheLevel().FightData()->IsUsingItem(icon->Item())) active.push_back(icon->Item());
    OnFightUsingItem(active);
    return static_cast<int>(active.size());
}

void ZQ_FightTopItemBufBar::OnFightUsingItem(const std::vector<Enum_CD0_GConfig_data>& usingItemList)
{
    OnUpdateItemBuf(usingItemList);
    // ShowItemUse also comes here when no booster is active, and then nothing should sound.
    if (!usingItemList.empty()) ZQKitchenSoundsManager::Play(Enum_CD11_Sounds_gt::BoosterUsed1);
}

// Each icon takes its place before it waits for its entrance, so the next one finds it taken.
void ZQ_FightTopItemBufBar::OnUpdateItemBuf(const std::vector<Enum_CD0_GConfig_data>& usingItemList)
{
    const int count = static_cast<int>(usingItemList.size());
    // The icons hold base items, so each used item goes through GetRealItem before it is compared.
    // An item that matches no icon is passed over, but still counts in the total that the others
    // get.
    for (const Enum_CD0_GConfig_data item : usingItemList)
        for (std::size_t i = 0; i < m_ItemBuf.size(); i++)
            if (m_ItemBuf[i]->Item() == RunBoosters::GetRealItem(item))
                m_ItemBuf[i]->Show(FirstFreePlace(), count, m_ItemBufAni->m_ItemBuf[i]);
}

// A timed booster that has run out leaves a gap.
int ZQ_FightTopItemBufBar::FirstFreePlace() const
{
    // With places 0 and 2 taken, the search stops at 1, so a gap is filled before the row grows.
    int place = 0;
    const auto isThere = [&place](const ZQ_FightTopItemBuf* icon) { return icon->HasPlace(place); };
    while (std::ranges::any_of(m_ItemBuf, isThere)) place++;
    return place;
}

void ZQ_FightTopItemBufBar::OnFightUpdateUsingItem(float seconds)
{
    for (ZQ_FightTopItemBuf* icon : m_ItemBuf) icon->OnUpdate(seconds);
}
