/*
 * Implements parts of the particle, list, progress bar, text and language classes. Particle
 * settings and pausing go through ForEachInGroup(), so they reach the whole group and not just the
 * emitter they are called on. The list changes its scroll position first and then updates which
 * items are visible.
 */
#include "framework/core/ZQDebug.h"
#include "ui/language/ZQLanguageManager.h"
#include "ui/lists/ZQRecyclableScrollRect.h"
#include "ui/lists/ZQScrollViewItem.h"
#include "ui/particles/UIParticleEmitter.h"
#include "ui/particles/ZQUIParticle.h"
#include "ui/particles/ZQ_UIParticleRenderer.h"
#include "ui/screen/ZQCameraUI2D.h"
#include "ui/sprites/ZQ_SpriteAtlas.h"
#include "ui/widgets/ZQOutlineText.h"
#include "ui/widgets/ZQProgressBarImage.h"

void UIParticleEmitter::SetBurst(int index, float time, int count)
{
    // Replaces an existing burst only; an index outside the list is ignored and adds nothing.
    if (index >= 0 && index < std::ssize(m_bursts)) m_bursts[index] = {time, count};
}

bool ZQScrollViewItem::IsVisiableX(float left, float right) const
{
    // The full width is allowed on both sides of x. An item at 100 with width 50 counts as visible
    // while the view's left is at most 150 and its right at least 50; touching the edge is enough.
    const auto reach = static_cast<float>(width);
    return left <= x + reach && right >= x - reach;
}

void ZQRecyclableScrollRect::ScrollToIndex(int index, Motion motion)
{
    if (index < 0 || index >= std::ssize(m_rows) || !m_scrollRect) return;
    if (motion == Motion::Animate)
        ZQDebug::LogWarning("平滑滚动动画未实现");
    else if (m_contentHeight > 0)
    {
        // Otherwise movement left over from a drag could carry the content away from the new
        // position.
        m_scrollRect->StopMovement();
        // A row at 300 in content of 1200 gives 0.25. Sideways that is the x position; vertically
        // the scale runs from the bottom up, so y becomes 0.75. The check for a height above 0
        // prevents a division by zero.
        const float way = Clamp01(m_rows[index].top / m_contentHeight);
        m_scrollRect->SetNormalizedPosition(IsSideways() ? Vec2{way, 0} : Vec2{0, 1 - way});
    }
    UpdateVisibleItems();
}

void ZQRecyclableScrollRect::RefreshItem(int index)
{
    ZQRecyclableScrollRectItem* item = ActiveItem(index);
    // A row without an active item is skipped, as is any row while there is no data source.
    if (item && DataSource) DataSource->UpdateItemForIndex(*this, item->GetNode(), index);
}

void ZQProgressBarImage::SetPercentFill(float percent)
{
    // Stored before the bar is looked for, so the value is kept even without a bar image.
    m_percent = percent;
    Image* bar = BarImage();
    if (!bar) return;
    // Percent runs to 100 and the fill to 1: 45 becomes 0.45.
    bar->SetFill(percent / 100);
    SetSizeOf(*bar, TargetFor(percent));
}

void ZQCameraUI2D::SetCameraFitType(ZQCameraUI2DFitType type)
{
    m_CameraFitType = type;
    UpdateCamera();
}

void ZQUIParticle::SetPlayMode(ZQUIParticlePlayMode mode)
{
    // The cast is unchecked, so each emitter in the group must be a ZQUIParticle.
    ForEachInGroup([mode](UIParticleEmitter& member) { static_cast<ZQUIParticle&>(member).m_playMode = mode; });
}

void ZQ_UIParticleRenderer::SetPlayMode(ZQ_UIParticle_PlayMode mode)
{
    // Here too the cast is unchecked: the group may hold only ZQ_UIParticleRenderer members.
    ForEachInGroup(
        [mode](UIParticleEmitter& member) { static_cast<ZQ_UIParticleRenderer&>(member).m_playMode = mode; });
}

bool ZQ_AssetsPrefab::HasPrefab(std::string_view name) const { return Find(name, "HasPrefab") != nullptr; }

void ZQOutlineText::UpdateContent()
{
    // Comes before both Show() calls, which use the layers.
    FindLayers();
    Show(m_outline, OutLineColor);
    Show(m_value, ValueColor);
}

Task<> ZQLanguageManager::SetLanguage(std::string lan, Action<> complete)
{
    // The callback waits until the language has been set. The name is taken by value, so it stays
    // valid while the coroutine is suspended.
    co_await SetLanguageAsync(std::move(lan));
    complete();
}

void UIParticleEmitter::Pause()
{
    ForEachInGroup([](UIParticleEmitter& member) {
        member.m_emitting = member.m_playing = false;
        member.m_paused = true;
    });
}
