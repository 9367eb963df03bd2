#include "level/popups/leave/LossView.h"

#include "engine/scene/ComponentClass.h"
#include "engine/scene/Template.h"
#include "framework/assets/ZQAsyncLoader.h"
#include "framework/core/Guarded.h"
#include "level/popups/leave/ConfirmProgress_Act.h"
#include "level/popups/leave/LeaveChecks.h"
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

void LossView::ShowItems(const LostItems& items)
{
    constexpr int AllOfThis = 9301046, ThisEnergy = 9301047;
    BindNode(*this, GetNode());
    const bool isOnlyEnergy = items.size() == 1 && items[0].ItemType == ZQ_ActFightConfirmItemType::Thew;
    m_InDetail->OnSetLanCfgId(isOnlyEnergy ? ThisEnergy : AllOfThis);
    m_InContent->DestroyChildren();
    for (const ZQ_ActFightConfirmItem& item : items | std::views::take(LeaveChecks::MostItemsShown)) AddCell(item);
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
    BindNode(*this, GetNode());
    m_InDetail->GetNode().SetActive(false);
    if (auto* panel = prefab->Instantiate(m_InProgress).Get<ConfirmProgress_Act>()) Guarded([panel] { panel->Init(); });
    co_return true;
}
