/*
 * Shows one kitchen on the map, either as a locked button with its key count or as an upgrade
 * button with its title. SetKitchenConfig stores the row and redraws; UpdateView can be called
 * again whenever progress changes. The tap handlers read the progress anew instead of relying on
 * what was last drawn.
 */
#include "map/items/MapKitchenItem.h"

#include "engine/base/Format.h"
#include "engine/scene/Scene.h"
#include "engine/ui/Text.h"
#include "level/popups/upgrades/KitchenUpgrades.h"
#include "level/popups/upgrades/ZQ_Popup_Upgrade.h"
#include "map/items/MapMarkers.h"
#include "map/items/MapStageGiftBox.h"
#include "map/progress/MapDataManager.h"
#include "map/unlock/KitchenUnlockDialog.h"
#include "player/stores/GUserFightData.h"
#include "ui/binding/Binder.h"
#include "ui/language/ZQUILangText.h"
#include "ui/tips/FloatTips.h"

REGISTER_COMPONENT(MapKitchenItem);

namespace
{
// The world of the row must exist, as the result is dereferenced unchecked.
const MapWorldConfig& WorldOf(const MapKitchenConfig& kitchen)
{
    return *MapDataManager::Instance().GetWorldCfg(kitchen.world);
}
} // namespace

void MapKitchenItem::Bind(Binder& b)
{
    b.Node("new_kitchen", m_btnKitchen);
    b.Node("new_kitchen/bg/title", m_lockedTitle);
    b.Node("new_kitchen/number", m_text);
    b.Node("new_kitchen/key_bg", m_keyBg);
    b.Node("upgrade", m_btnUpgrade);
    b.Node("upgrade/bg/title", m_title);
    b.Node("upgrade/upgrade", m_upgradeContent);
    b.Node("upgrade/upgrade/caption/arrow", m_upgradeArrow);
}

void MapKitchenItem::ConnectTaps()
{
    m_btnKitchen->SetTouchedCallbackAction({this, &MapKitchenItem::OnKitchenBtnClicked});
    m_btnUpgrade->SetTouchedCallbackAction({this, &MapKitchenItem::OnUpgradeBtnClicked});
}

void MapKitchenItem::SetKitchenConfig(const MapKitchenConfig& kitchen)
{
    // Only the address is kept, so the row must outlive this item.
    m_kitchenConfig = &kitchen;
    UpdateView();
}

void MapKitchenItem::UpdateView()
{
    // An item that was never active hasn't been created yet, and its nodes would still be unbound
    // below.
    AssignProperty();
    if (!m_kitchenConfig) return;
    const bool isUnlocked = m_kitchenConfig->IsUnlocked();
    GetNode().SetActive(true);
    // Exactly one of the two buttons is active, and the title is set on the one that shows.
    m_btnUpgrade->GetNode().SetActive(isUnlocked);
    m_btnKitchen->GetNode().SetActive(!isUnlocked);
    (isUnlocked ? m_title : m_lockedTitle)->OnSetLanCfgId(m_kitchenConfig->NameId());
    m_upgradeContent->SetActive(KitchenUpgrades::AreUnlocked());
    m_upgradeArrow->SetActive(
        !GUserFightData::Instance().GetKitchenUpgradeAll(m_kitchenConfig->world, m_kitchenConfig->kitchen));
    if (!isUnlocked) ShowKeys();
}

// A world's first kitchen needs no keys.
void MapKitchenItem::ShowKeys()
{
    const MapWorldConfig& world = WorldOf(*m_kitchenConfig);
    // Kitchens are numbered from 1, so the second is the first to show a count. With 3 keys held
    // and 5 needed it reads "3/5".
    const bool needsKeys = m_kitchenConfig->kitchen > 1;
    m_keyBg->SetActive(needsKeys);
    m_text->GetNode().SetActive(needsKeys);
    m_text->SetText(
        Format("{0}/{1}", world.GetCurrentKeyCount(), world.GetTotalKeyCountBeforeKitchen(m_kitchenConfig->kitchen)));
}

void MapKitchenItem::OnKitchenBtnClicked()
{
    constexpr int NotOpenYet = 9120025;
    if (!m_kitchenConfig) return;
    const MapKitchenConfig& kitchen = *m_kitchenConfig;
    const MapWorldConfig& world = WorldOf(kitchen);
    // The order of the cases matters. The first two deal with a kitchen that isn't opened, where
    // keys don't count yet: within its dates the dialog gets null instead of a kitchen. After them
    // the kitchen is open: 5 keys of 8 bring the dialog for this kitchen, while 8 of 8 lead to the
    // gift box, as if the player had tapped that.
    if (!kitchen.IsKitchenOpened() && kitchen.InAvailableDate())
        KitchenUnlockDialog::Show(nullptr);
    else if (!kitchen.IsKitchenOpened())
        FloatTips::ShowTips(NotOpenYet);
    else if (world.GetCurrentKeyCount() < world.GetTotalKeyCountBeforeKitchen(kitchen.kitchen))
        KitchenUnlockDialog::Show(&kitchen);
    else if (auto* box = Scene::Current().Find<MapStageGiftBox>()) // it is hidden once it is open
        box->OnItemTouched();
}

void MapKitchenItem::OnUpgradeBtnClicked()
{
    // The button shows for an unlocked kitchen even while upgrades are locked, when only its
    // content is hidden, so a tap can still arrive here.
    if (!m_kitchenConfig || !KitchenUpgrades::AreUnlocked()) return;
    ZQ_Popup_Upgrade::Show({.level = {.worldId = m_kitchenConfig->world, .kitchenId = m_kitchenConfig->kitchen},
                            .from = Enum_UpgradeShowFrom::MainScreen});
}
