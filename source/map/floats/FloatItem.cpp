/*
 * Runs an icon at the edge of the map that stands for one popup. UpdateItem gives it the popup's
 * configuration and, for offers that end, a countdown that writes the time left and asks for the
 * strips to be rebuilt when it is over. A tap opens the popup, and Teach does the same at the end
 * of a guide, after the strip has brought the icon into view. The time, the red dot and the
 * animator may each be absent, so they are tested before use.
 */
#include "map/floats/FloatItem.h"

#include "config/Enum_CD2_1_Guide_gt.h"
#include "engine/animation/Animator.h"
#include "engine/ui/Text.h"
#include "framework/core/RaisedFlag.h"
#include "framework/events/ZQEventDispatcher.h"
#include "map/floats/FloatPanel.h"
#include "map/scene/MapGuide.h"
#include "popups/schedule/PopupConstructor.h"
#include "popups/schedule/PopupDataConfig.h"
#include "ui/binding/Binder.h"

#include <algorithm>

REGISTER_COMPONENT(FloatItem);

void FloatItem::Bind(Binder& b)
{
    b.Optional("time_bg", m_timeRoot);
    b.Optional("time_bg/Text", m_itemCountDownText);
    b.Optional("reddot", m_redDot);
    b.Button("", this, &FloatItem::OnButtonClicked);
}

void FloatItem::AssignNodes()
{
    // UpdateItem may come again for the same icon, and a second binding would connect the button
    // twice.
    if (std::exchange(m_isAssigned, true)) return;
    m_animator = GetNode().Get<Animator>();
    BindNodeAndEvent(*this, GetNode());
}

void FloatItem::UpdateItem(PopupDataConfig& config)
{
    AssignNodes();
    m_config = &config;
    if (config.IsCountDownProduct())
    {
        // With less than a second left no countdown starts, so an offer that is over doesn't ask
        // for a rebuild.
        if (const std::int64_t seconds = config.GetLeftCountDownTime(); seconds >= 1) StartCountdown(seconds);
    }
    else if (m_timeRoot)
        m_timeRoot->SetActive(false);
}

namespace
{
// Countdowns tick together, so one may end up to a second early, and a new week counts from its first full second on. What
// begins at the end would be missed.
constexpr std::int64_t ExtraTicks = 2;
} // namespace

void FloatItem::StartCountdown(std::int64_t seconds)
{
    const auto rebuildStrips = [] { ZQEventDispatcher::DoEventAction(GameEvents::UpdateMapFloatData); };
    // An offer with 60 seconds left counts 62 ticks. The rebuild comes with the end of the
    // countdown, not when the text reaches zero.
    m_countdown =
        ZQTimeSystem::OpenCountdown(seconds + ExtraTicks, rebuildStrips, {this, &FloatItem::ShowTimeLeft}, &GetNode());
}

void FloatItem::ShowTimeLeft(std::int64_t ticks)
{
    OnTimerUpdate();
    // Takes the extra ticks off again: 62 shows 60 seconds, and 2, 1 and 0 all show zero.
    if (m_itemCountDownText)
        m_itemCountDownText->SetText(ZQTimeSystem::TimeSpanFormat(std::max<std::int64_t>(ticks - ExtraTicks, 0)));
}

void FloatItem::OnButtonClicked()
{
    if (m_config) PopupConstructor::ShowPackPopup(*m_config, /*isAutoPopupAction=*/false);
}

void FloatItem::ShowRedDot(bool isShown) const
{
    if (m_redDot) m_redDot->SetActive(isShown);
}

// An icon without a red dot gives its own position.
Vec2 FloatItem::GetRedDotPosition() const { return (m_redDot ? *m_redDot : GetNode()).Position().xy(); }

Task<> FloatItem::ComeIntoView() const
{
    const Ref<FloatPanel> strip = GetNode().GetInParents<FloatPanel>();
    const Ref<Node> icon = &GetNode(); // a rebuild replaces it
    while (strip && icon && !strip->Stands()) co_await NextFrame();
    // Tested again, because the wait may have ended through a rebuild and not because the strip
    // stands.
    if (strip && icon) co_await strip->BringIntoView(*this);
}

Task<> FloatItem::Teach(Enum_CD2_1_Guide_gt guide, std::optional<Enum_CD2_1_Guide_gt> lastStep)
{
    {
        // The flag is up for this block alone. It drops before the popup opens, and also when the
        // guide is broken off.
        const RaisedFlag lesson(m_isInLesson);
        co_await ComeIntoView();
        // A guide that wasn't completed opens no popup.
        if (!co_await MapGuide::Show(guide, &GetNode(), lastStep)) co_return;
    }
    OnButtonClicked();
}

void FloatItem::ShowAnimation()
{
    // Icons whose animator lacks this parameter are left as they are.
    if (m_animator && m_animator->HasParameter(ID_ANI_SHOW)) m_animator->SetBool(ID_ANI_SHOW, true);
}

void FloatItem::HideAnimation()
{
    if (m_animator && m_animator->HasParameter(ID_ANI_SHOW)) m_animator->SetBool(ID_ANI_SHOW, false);
}
