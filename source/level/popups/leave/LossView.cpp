#include "level/popups/leave/LossView.h"

#include "engine/scene/ComponentClass.h"
#include "engine/scene/Template.h"
#include "engine/ui/Layout.h"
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
    constexpr std::size_t PanelAndRow = 1 + 5;
    return items.empty() || items.size() > PanelAndRow ? "" : items.front().Panel;
}

Task<> LossView::Show(LostItems items)
{
    constexpr int ThisProgress = 9301045, AllOfThis = 9301046, ThisEnergy = 9301047;
    BindNode(*this, GetNode());
    const std::string panel = OnCheckActConfirmProgress(items);
    const bool hasPanel = !panel.empty() && co_await ShowProgress(panel);
    const bool isOnlyEnergy = items.size() == 1 && items[0].ItemType == ZQ_ActFightConfirmItemType::Thew;
    m_InDetail->OnSetLanCfgId(isOnlyEnergy ? ThisEnergy : hasPanel && items.size() == 1 ? ThisProgress : AllOfThis);
    if (hasPanel) items.erase(items.begin());
    Arrange(static_cast<int>(items.size()), hasPanel);
    m_InContent->DestroyChildren();
    for (const ZQ_ActFightConfirmItem& item : items) AddCell(item);
}

void LossView::Arrange(int cells, bool hasPanel)
{
    constexpr int LargeCells = 4;
    constexpr float SecondRow = 90, PanelY = 28, BelowPanelY = -109, BelowPanel = 0.72f, InTwoRows = 0.82f;
    const bool hasTwoRows = !hasPanel && cells > LargeCells;
    auto* layout = m_InContent->Get<Layout>();
    layout->columns = std::max(1, hasTwoRows ? (cells + 1) / 2 : cells);
    const float rowWidth = static_cast<float>(layout->columns) * (m_ItemPrefab->Size().x + layout->spacing);
    m_InContent->SetScale(std::min(hasPanel     ? BelowPanel
                                   : hasTwoRows ? InTwoRows
                                                : 1,
                                   m_InContent->Size().x / rowWidth));

    m_extraHeight = hasTwoRows || (hasPanel && cells > 0) ? SecondRow : 0;
    GetNode().SetSize(GetNode().Size() + Vec2{0, m_extraHeight});
    if (!hasPanel || cells == 0) return;
    m_InProgress->SetAt({0, PanelY});
    m_InContent->SetAt({0, BelowPanelY});
}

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
    if (!icon || !sprite) co_return;
    icon->Get<Image>()->SetSprite(sprite);
    icon->SetActive(true);
    if (item.Greyed) ZQUIGray::SetNodeGray(*icon);
}

Task<bool> LossView::ShowProgress(std::string panelAddress)
{
    const auto prefab = co_await ZQAsyncLoader::LoadAssetAsync<Template>(panelAddress);
    if (!prefab) co_return false;
    if (auto* panel = prefab->Instantiate(m_InProgress).Get<ConfirmProgress_Act>()) Guarded([panel] { panel->Init(); });
    co_return true;
}
