#include "map/floats/FloatPanel.h"

#include "engine/ui/Image.h"
#include "engine/ui/Layout.h"
#include "engine/ui/ScrollView.h"
#include "framework/assets/ZQAsyncLoader.h"
#include "framework/core/Singletons.h"
#include "framework/core/ZQDebug.h"
#include "framework/events/ZQEventDispatcher.h"
#include "framework/scene/ZQAnimatorExt.h"
#include "framework/scene/ZQGameUtil.h"
#include "map/floats/FloatItem.h"
#include "popups/rewards/CommonRewardDialog.h"
#include "popups/schedule/PopupManager.h"
#include "shop/ads/ZQRewardAdsManager.h"
#include "shop/page/ShopVisit.h"
#include "ui/binding/Binder.h"

#include <algorithm>
#include <map>

namespace
{
struct SharedByStrips
{
    std::map<std::string, std::shared_ptr<const Template>> floatItemPrefabs; // by address
    bool isFillingIcon = false;
};
SharedByStrips& Strips() { return Singletons::The<SharedByStrips>(); }

// Guard: a flag is set while it lives.
class RaisedFlag
{
public:
    explicit RaisedFlag(bool& flag) : m_flag(flag), m_before(std::exchange(flag, true)) {}
    ~RaisedFlag() { m_flag = m_before; }

private:
    bool& m_flag;
    bool m_before;
};

PopupManager::Rows RowsAt(FloatPanel::Edge edge)
{
    using enum PopupManager::Position;
    constexpr PopupManager::Position Positions[] = {Left, Right, Bottom, Top};
    PopupManager::Rows rows = PopupManager::Instance().GetAvailableFloatConfig(Positions[static_cast<int>(edge)]);
    std::ranges::stable_sort(rows, {}, &PopupDataConfig::FloatPriority);
    return rows;
}

// Null when the row has no icon, or while that lies in an asset pack that isn't installed.
Task<std::shared_ptr<const Template>> CacheFloatPrefab(PopupDataConfig& row)
{
    const std::string path = row.GetFloatResourcePath(), address = path + ".prefab";
    auto& cache = Strips().floatItemPrefabs;
    if (const auto cached = cache.find(address); cached != cache.end()) co_return cached->second;
    const bool comesWithApp = path.starts_with("Assets/Duviriz/UI_Float/Prefab/items");
    if (path.empty() || (!comesWithApp && !row.IsPackReady())) co_return nullptr;

    const auto prefab = co_await ZQAsyncLoader::LoadAssetAsync<Template>(address);
    if (prefab) cache.emplace(address, prefab);
    co_return prefab;
}
} // namespace

void FloatPanel::Describe(Description<FloatPanel>& is) { is.Field("edge", &FloatPanel::m_position); }
REGISTER_COMPONENT(FloatPanel);

void FloatPanel::Bind(Binder& b)
{
    b.Node("ScrollView", m_scrollRect);
    b.Node("ScrollView/Viewport", m_viewport);
    b.Node("ScrollView/Viewport/Content", m_content);
    b.Node("arrow_min", m_arrowMin);
    b.Node("arrow_max", m_arrowMax);
}

void FloatPanel::Created()
{
    BindNode(*this, GetNode());
    m_scrollRect->onValueChanged = {this, &FloatPanel::OnScrollRectValueChanged};
    for (Node* arrow : {m_arrowMin, m_arrowMax}) arrow->SetActive(false);
    m_rootAniamtor = GetNode().Get<Animator>();
    if (m_position != Edge::Top) ListenForChanges(); // the top strip stays empty until it is first shown
    if (m_position == Edge::Right) ZQRewardAdsManager::Instance().AddDelegate(this);
}

// ---- coming and going

Task<> FloatPanel::Show()
{
    if (!m_rootAniamtor) GetNode().SetActive(true);
    InitDatas();
    if (!m_rootAniamtor || m_rootAniamtor->GetBool(ID_ANI_SHOW)) co_return;
    for (FloatItem* item : m_items)
        if (item) item->ShowAnimation();
    m_rootAniamtor->SetBool(ID_ANI_SHOW, true);
    co_await ZQAnimatorExt::WhilePlaying(m_rootAniamtor, ComesIn);
}

Task<> FloatPanel::Hide()
{
    if (!m_rootAniamtor) co_return GetNode().SetActive(false);
    if (!m_rootAniamtor->GetBool(ID_ANI_SHOW)) co_return;
    for (FloatItem* item : m_items)
        if (item) item->HideAnimation();
    m_rootAniamtor->SetBool(ID_ANI_SHOW, false);
    co_await ZQAnimatorExt::WhilePlaying(m_rootAniamtor, GoesOut);
}

// ---- building

void FloatPanel::ListenForChanges()
{
    ZQEventDispatcher::AddEventAction(GameEvents::UpdateMapFloatData, this, &FloatPanel::OnDataChanged);
}

void FloatPanel::RemoveEventAction()
{
    ZQEventDispatcher::RemoveEventAction(GameEvents::UpdateMapFloatData, this, &FloatPanel::OnDataChanged);
}

void FloatPanel::InitDatas()
{
    if (std::exchange(m_isDataInitialized, true)) return;
    if (m_position == Edge::Top) ListenForChanges();
    Rebuild();
}

// An icon that asks for a rebuild while it is being filled would ask again in that one, so no strip answers it.
void FloatPanel::OnDataChanged()
{
    if (GetNode().IsActive() && !Strips().isFillingIcon) Rebuild();
}

// However many requests come during a build, one more build follows it.
Task<> FloatPanel::Rebuild()
{
    m_isRebuildPending = true;
    if (m_isBuilding) co_return;
    const RaisedFlag building(m_isBuilding);
    while (std::exchange(m_isRebuildPending, false))
    {
        co_await GenerateFloatItems();
        co_await DelayUpdateScroll();
    }
}

Task<> FloatPanel::GenerateFloatItems()
{
    m_content->DestroyChildren();
    m_items.clear();
    for (PopupDataConfig* row : RowsAt(m_position))
    {
        try
        {
            if (const auto prefab = co_await CacheFloatPrefab(*row)) AddItem(*row, *prefab);
        }
        catch (const std::exception& error)
        {
            ZQDebug::LogError("The icon of " + row->resourceName + " failed: " + error.what());
            if (Node* halfFilled = m_content->Child(row->resourceName)) halfFilled->Destroy();
        }
    }
}

void FloatPanel::AddItem(PopupDataConfig& row, const Template& prefab)
{
    const RaisedFlag filling(Strips().isFillingIcon);
    Node& node = prefab.Instantiate(m_content);
    node.SetName(row.resourceName);
    auto* item = node.Get<FloatItem>();
    if (!item)
    {
        ZQDebug::LogError("没有找到悬窗对应脚本------>" + row.resourceName);
        return node.Destroy();
    }
    item->UpdateItem(row);
    if (item->NeedGuide()) node.SetSiblingIndex(0);
    m_items.emplace_back(item);
}

// ---- scrolling

// A strip whose icons fit doesn't scroll, and lets the touches between them through to the map.
Task<> FloatPanel::DelayUpdateScroll()
{
    if (GetNode().IsActive()) co_await EndOfFrame();
    if (auto* layout = m_content->Get<Layout>()) layout->Rebuild();
    const Vec2 hidden = m_content->Size() - m_viewport->GetNode().Size();
    m_scrollRect->isVertical = IsVertical() && hidden.y > 0;
    m_scrollRect->isHorizontal = !IsVertical() && hidden.x > 0;
    m_viewport->SetCatchesTouches(m_scrollRect->isVertical || m_scrollRect->isHorizontal);

    constexpr Vec2 TopLeft{0, 1};
    m_scrollRect->StopMovement();
    m_content->SetAt({});
    m_scrollRect->SetNormalizedPosition(TopLeft);
    OnScrollRectValueChanged(TopLeft);
}

void FloatPanel::OnScrollRectValueChanged(Vec2 value)
{
    constexpr float Margin = 0.01f; // the spring comes to rest a fraction of a pixel from the end
    const bool scrolls = m_scrollRect->isVertical || m_scrollRect->isHorizontal;
    const float position = IsVertical() ? value.y : value.x;
    m_arrowMin->SetActive(scrolls && position < 1 - Margin);
    m_arrowMax->SetActive(scrolls && position > Margin);
}

// ---- rewarded ads

void FloatPanel::OnAdsRewarded(AdPosition position)
{
    if (position != AdPosition::FreeDiamonds || IsDestroyed()) return;
    onFreeDiamondsRewarded();
    const RewardReceipt receipt = ShopVisit::GrantFreeDiamonds();
    if (GetNode().IsActive()) CommonRewardDialog::ShowRewardAnimation(receipt); // else a level has begun meanwhile
}

void FloatPanel::OnRewardAdsStatusChanged()
{
    constexpr float Delay = 0.1f;
    ZQDebug::Log("------>OnRewardAdsStatusChanged");
    if (!IsDestroyed() && IsActive()) ZQGameUtil::DelaySeconds(*this, Delay, {this, &FloatPanel::OnDataChanged});
}
