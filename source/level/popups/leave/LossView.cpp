/*
 * Fills the loss view in one of two ways. Show first tries the progress panel named by the items;
 * if none is named or it can't be loaded, it sets a headline and adds a cell for each item, up to
 * MostCells. Icons load separately, so the cells don't wait for them.
 */
#include "level/popups/leave/LossView.h"

#include "engine/scene/ComponentClass.h"
#include "engine/scene/Template.h"
#include "framework/assets/ZQAsyncLoader.h"
#include "framework/core/Guarded.h"
#include "level/popups/leave/ConfirmProgress_Act.h"
#include "ui/language/ZQUILangText.h"
#include "ui/widgets/ZQUIGray.h"

REGISTER_COMPONENT(LossView);

void LossView::Bind(Binder& b)
{
    b.Node("Detail", m_InDetail);
    b.Node("Content", m_InContent);
    b.Node("Progress", m_InProgress);
    b.Node("Prefab/Item", m_ItemPrefab);
}

std::string LossView::OnCheckActConfirmProgress(const LostItems& items)
{
    // The items come most painful first, so the first address found belongs to the worst loss that
    // has a panel.
    const auto progress = std::ranges::find_if(items, [](const auto& item) { return !item.Panel.empty(); });
    return progress == items.end() ? "" : progress->Panel;
}

Task<bool> LossView::Show(LostItems items)
{
    constexpr int SuchThings = 9301046, EnergyAndProgress = 9301047;
    constexpr std::size_t MostCells = 4;
    BindNode(*this, GetNode());
    const std::string panel = OnCheckActConfirmProgress(items);
    const bool hasPanel = !panel.empty() && co_await ShowProgress(panel);
    m_InDetail->GetNode().SetActive(!hasPanel);
    m_InContent->SetActive(!hasPanel);
    m_InProgress->SetActive(hasPanel);
    if (hasPanel) co_return true;

    // Decided before the list is cut, on the full number of losses.
    const bool isOnlyEnergy = items.size() == 1 && items[0].ItemType == ZQ_ActFightConfirmItemType::Thew;
    m_InDetail->OnSetLanCfgId(isOnlyEnergy ? EnergyAndProgress : SuchThings);
    m_InContent->DestroyChildren();
    // Of six items the first four remain; a shorter list keeps its size.
    items.resize(std::min(items.size(), MostCells));
    for (const ZQ_ActFightConfirmItem& item : items) AddCell(item);
    co_return false;
}

// Takes the item by value, because Show doesn't wait for this task and its list may be gone before
// the sprite arrives.
Task<> LossView::AddCell(ZQ_ActFightConfirmItem item)
{
    const Node& cell = m_ItemPrefab->Copy(m_InContent);
    const auto label = [&cell](std::string_view name, bool isShown, const std::string& text) {
        cell.Child(name)->SetActive(isShown);
        cell.Child(name)->Get<Text>()->SetText(text);
    };
    label("Count", item.Count > 0, std::to_string(item.Count));
    label("MutipleCount", item.MutipleIcon, "x" + std::to_string(item.MutipleCount));
    cell.Child("MutipleIcon")->SetActive(item.MutipleIcon);
    if (item.Icon.empty()) co_return;

    const Ref<Node> icon = cell.Child("Icon");
    const Sprite* sprite = co_await ZQAsyncLoader::LoadAssetAsync<Sprite>(item.Icon);
    // The cell may have been destroyed during the load, for instance by another Show, so the
    // reference is tested again.
    if (!icon || !sprite) co_return;
    icon->Get<Image>()->SetSprite(sprite);
    icon->SetActive(true);
    if (item.Greyed) ZQUIGray::SetNodeGray(*icon);
}

Task<bool> LossView::ShowProgress(std::string panelAddress)
{
    const auto prefab = co_await ZQAsyncLoader::LoadAssetAsync<Template>(panelAddress);
    if (!prefab) co_return false;
    // A panel whose Init throws still counts as shown, as does a template without a
    // ConfirmProgress_Act.
    if (auto* panel = prefab->Instantiate(m_InProgress).Get<ConfirmProgress_Act>()) Guarded([panel] { panel->Init(); });
    co_return true;
}
