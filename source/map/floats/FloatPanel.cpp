#include "map/floats/FloatPanel.h"

#include "engine/animation/Tween.h"
#include "engine/ui/Image.h"
#include "engine/ui/Layout.h"
#include "engine/ui/ScrollView.h"
#include "framework/assets/ZQAsyncLoader.h"
#include "framework/core/Guarded.h"
#include "framework/core/RaisedFlag.h"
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
#include <cmath>
#include <map>

namespace
{
struct SharedByStrips
{
    std::map<std::string, std::shared_ptr<const Template>> floatItemPrefabs; // by address
    bool isFillingIcon = false;
};
SharedByStrips& Strips() { return Singletons::The<SharedByStrips>(); }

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

// The red dot of an icon; null while it isn't shown.
Animator* ShownDot(const Node* icon)
{
    const Node* dot = icon ? icon->Child("reddot") : nullptr;
    return dot && dot->IsActive() ? dot->Get<Animator>() : nullptr;
}

// How far the dots are in their movement, by the icons' names. In the icons of the next build they go on from there, as a dot that
// pops up tells of something new.
class RedDots
{
public:
    explicit RedDots(const Node& icons)
    {
        for (const Node* icon : icons.Children())
            if (const Animator* dot = ShownDot(icon)) m_states[icon->Name()] = dot->CurrentState();
    }
    void GoOnIn(const Node* icon) const
    {
        Animator* dot = ShownDot(icon);
        const auto before = dot ? m_states.find(icon->Name()) : m_states.end();
        if (before != m_states.end()) dot->Play(before->second.name, std::fmod(before->second.normalizedTime, 1.0f));
    }

private:
    std::map<std::string, Animator::StateInfo> m_states;
};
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

bool FloatPanel::Stands() const
{
    if (!m_rootAniamtor) return GetNode().IsActive();
    const Animator::StateInfo state = m_rootAniamtor->CurrentState();
    return m_rootAniamtor->GetBool(ID_ANI_SHOW) && (state.name != ComesIn || state.normalizedTime >= 1);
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
    if (!GetNode().IsActive() || Strips().isFillingIcon) return;
    for (Node* arrow : {m_arrowMin, m_arrowMax}) arrow->SetActive(false);
    Rebuild();
}

// However many requests come during a build, one more build follows it.
Task<> FloatPanel::Rebuild()
{
    m_isRebuildPending = true;
    if (m_isBuilding) co_return;
    const RaisedFlag building(m_isBuilding);
    const auto hasLesson = [](const Ref<FloatItem>& icon) {
        return icon && icon->IsInLesson() && icon->Config()->IsAvailable();
    };
    while (std::exchange(m_isRebuildPending, false))
    {
        while (std::ranges::any_of(m_items, hasLesson)) co_await NextFrame(); // else the hand would point at nothing
        co_await GenerateFloatItems();
        co_await DelayUpdateScroll();
    }
}

Task<> FloatPanel::GenerateFloatItems()
{
    const RedDots dots(*m_content);
    m_content->DestroyChildren();
    m_items.clear();
    for (PopupDataConfig* row : RowsAt(m_position))
    {
        try
        {
            if (const auto prefab = co_await CacheFloatPrefab(*row)) AddItem(*row, *prefab);
            dots.GoOnIn(m_content->Child(row->resourceName));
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

Task<> FloatPanel::DelayUpdateScroll()
{
    UpdateScroll(); // or the arrow would be gone for a frame
    if (GetNode().IsActive()) co_await EndOfFrame();
    UpdateScroll();
}

void FloatPanel::RectResized()
{
    if (m_content && !m_isBuilding) UpdateScroll();
}

// A strip whose icons fit doesn't scroll, and lets the touches between them through to the map.
void FloatPanel::UpdateScroll()
{
    m_content->Get<Layout>()->Rebuild();
    if (IsVertical()) m_scrollRect->restStep = m_scrollRect->wheelStep = ShowWholeIcons();
    const Vec2 hidden = m_content->Size() - m_viewport->GetNode().Size();
    m_scrollRect->isVertical = IsVertical() && hidden.y > 0;
    m_scrollRect->isHorizontal = !IsVertical() && hidden.x > 0;
    m_viewport->SetCatchesTouches(m_scrollRect->isVertical || m_scrollRect->isHorizontal);

    constexpr Vec2 TopLeft{0, 1};
    m_content->SetAt({});
    m_scrollRect->SetNormalizedPosition(TopLeft);
    OnScrollRectValueChanged(TopLeft);
}

// In a column that overflows no icon is cut, and the room that is left has the arrow. Returns the way from icon to icon.
float FloatPanel::ShowWholeIcons()
{
    constexpr float ArrowRoom = 26;
    if (m_items.empty()) return 0;
    const float room = GetNode().Size().y, gap = m_content->Get<Layout>()->spacing;
    const float pitch = m_items.front()->GetNode().Size().y + gap;
    const bool overflows = m_content->Size().y > room;
    const float spare = overflows ? room - std::floor((room - ArrowRoom + gap) / pitch) * pitch + gap : 0;
    m_viewport->GetNode().SetSizeDelta({0, -spare});
    m_viewport->GetNode().SetAt({0, spare / 2});
    m_arrowMax->SetAt({0, spare - ArrowRoom / 2});
    return pitch;
}

void FloatPanel::OnScrollRectValueChanged(Vec2 value)
{
    constexpr float Margin = 0.01f; // the spring comes to rest a fraction of a pixel from the end
    const bool scrolls = m_scrollRect->isVertical || m_scrollRect->isHorizontal;
    const float position = IsVertical() ? value.y : value.x;
    m_arrowMin->SetActive(scrolls && position < 1 - Margin);
    m_arrowMax->SetActive(scrolls && position > Margin);
}

bool FloatPanel::IsInView(const FloatItem& icon) const
{
    const Node& window = m_viewport->GetNode();
    return !m_scrollRect->AcceptsInput() || window.Box().Contains(window.ToLocal(icon.GetNode().Position().xy()));
}

Task<> FloatPanel::BringIntoView(const FloatItem& icon)
{
    constexpr float Seconds = 0.3f;
    if (!IsVertical() || IsInView(icon)) co_return;
    const float step = m_scrollRect->restStep;
    const int shown = static_cast<int>(std::lround(m_viewport->GetNode().Size().y / step));
    const int first = std::max(0, icon.GetNode().SiblingIndex() - shown + 1);
    m_scrollRect->SetEnabled(false); // or it would pull the icons to where it wants to rest
    co_await EndOf(Tween(*this).Then(SlideTo(*m_content, {0, static_cast<float>(first) * step}), Seconds));
    m_scrollRect->SetEnabled(true);
}

Task<> FloatPanel::CollectIntoIcons()
{
    std::vector<Task<>> animations;
    for (const Ref<FloatItem>& icon : std::vector(m_items))
        if (auto* collector = dynamic_cast<FloatItemCollectAnimationInterface*>(icon.Get()))
            animations.push_back(collector->CheckCollectionAnimation());
    // One is cancelled when the strip is rebuilt.
    for (Task<>& animation : animations) co_await Guarded(std::move(animation));
}

// ---- rewarded ads

static RewardReceipt GrantFreeDiamonds()
{
    FloatPanel::onFreeDiamondsRewarded();
    return ShopVisit::GrantFreeDiamonds();
}

// An event's map has a right strip, too. Only the one that is shown listens, or an ad would pay twice.
void FloatPanel::Enabled()
{
    if (m_position == Edge::Right) ZQRewardAdsManager::Instance().AddDelegate(this);
}

void FloatPanel::Disabled()
{
    if (m_position != Edge::Right) return;
    ZQRewardAdsManager::Instance().RemoveDelegate(this, AdPosition::FreeDiamonds, GrantFreeDiamonds);
}

void FloatPanel::OnAdsRewarded(AdPosition position)
{
    if (position != AdPosition::FreeDiamonds || IsDestroyed()) return;
    CommonRewardDialog::ShowRewardAnimation(GrantFreeDiamonds());
}

void FloatPanel::OnRewardAdsStatusChanged()
{
    constexpr float Delay = 0.1f;
    ZQDebug::Log("------>OnRewardAdsStatusChanged");
    if (!IsDestroyed()) ZQGameUtil::DelaySeconds(*this, Delay, {this, &FloatPanel::OnDataChanged});
}
