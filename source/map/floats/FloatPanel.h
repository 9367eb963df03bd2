#pragma once

#include "engine/base/PlugList.h"
#include "engine/scene/ComponentClass.h"
#include "engine/time/Task.h"
#include "shop/ads/ZQRewardAdsDelegate.h"
#include "ui/binding/ZQUIObject.h"

#include <vector>

class Animator;
class FloatItem;
class Image;
class ScrollView;
struct PopupDataConfig;

// One strip of icons at an edge of a map: an icon for each schedule row of that edge that is available. It is rebuilt
// whenever GameEvents::UpdateMapFloatData is raised, and scrolls when its icons don't fit.
class FloatPanel final : public Component, public ZQUIObject, public ZQRewardAdsStatusChangedDelegate
{
public:
    enum class Edge { Left, Right, Bottom, Top };
    static void Describe(Description<FloatPanel>& is);

    // Both end with the strip's animation. The first Show builds the strip.
    Task<> Show();
    Task<> Hide();
    bool Stands() const;      // it is shown, and doesn't move
    void RemoveEventAction(); // no more rebuilds

    Task<> BringIntoView(const FloatItem& icon);
    // The icons take in what the last level has brought, all at once.
    Task<> CollectIntoIcons();

    // While it is shown, the right strip pays for the ad of the free diamonds' icon, and follows whether ads are ready.
    static inline Hook<void()> onFreeDiamondsRewarded;
    void OnAdsRewarded(AdPosition position) override;
    void OnRewardAdsStatusChanged() override;

    void Bind(Binder& b) override;
    void Created() override;
    void Enabled() override;
    void Disabled() override;
    void RectResized() override;

private:
    static constexpr const char *ID_ANI_SHOW = "Show", *ComesIn = "float_in", *GoesOut = "float_out";

    bool IsVertical() const { return m_position == Edge::Left || m_position == Edge::Right; }
    void ListenForChanges();
    void InitDatas();
    void OnDataChanged();
    Task<> Rebuild();
    Task<> GenerateFloatItems();
    void AddItem(PopupDataConfig& row, const class Template& prefab);
    Task<> DelayUpdateScroll();
    void UpdateScroll();
    float ShowWholeIcons();
    bool IsInView(const FloatItem& icon) const;
    void OnScrollRectValueChanged(Vec2 value);

    Edge m_position = Edge::Left;
    Ref<ScrollView> m_scrollRect;
    Ref<Image> m_viewport;
    Ref<Node> m_content;
    Ref<Node> m_arrowMin, m_arrowMax;
    Ref<Animator> m_rootAniamtor; // without one the strip is just switched on and off
    std::vector<Ref<FloatItem>> m_items;
    bool m_isDataInitialized = false;
    bool m_isBuilding = false, m_isRebuildPending = false;
};
constexpr std::string_view NamesOf(FloatPanel::Edge) { return "left right bottom top"; }
