/*
 * Drives the pass's icon on the map: its red dot, the animation of newly gained score, and what a
 * tap opens. The icon reads everything from the manager and keeps only its text binding.
 */
#include "events/passes/golden_ticket/GoldenTicketFloatItem.h"

#include "engine/animation/Animator.h"
#include "engine/ui/Text.h"
#include "events/passes/golden_ticket/GoldenTicketManager.h"
#include "events/passes/golden_ticket/page/GoldenTicketPage.h"
#include "popups/schedule/PopupConstructor.h"
#include "ui/binding/Binder.h"

REGISTER_COMPONENT(GoldenTicketFloatItem);

void GoldenTicketFloatItem::Bind(Binder& b)
{
    RemotePackFloatItem::Bind(b);
    b.Node("little_icon/number", m_collectCount);
    b.Animation("", "little_icon");
}

void GoldenTicketFloatItem::UpdateItem(PopupDataConfig& config)
{
    RemotePackFloatItem::UpdateItem(config);
    UpdateDotTips();
}

void GoldenTicketFloatItem::UpdateDotTips() const
{
    // With Owned, paid rows light the dot only once the pass has been bought.
    ShowRedDot(ThePass().ExsitNotObtainedAward(GoldenTicketManager::Tracks::Owned));
}

Task<> GoldenTicketFloatItem::CheckCollectionAnimation()
{
    const int count = ThePass().GetActivityCollectCount();
    if (count < 1) co_return;
    // The count is cleared before the animation is awaited, so score gained meanwhile is kept for
    // the next showing, and a second call does not replay this one.
    ThePass().CompleteCollectAnimation();
    m_collectCount->SetText("+" + std::to_string(count));
    m_animator->SetTrigger(ANI_ID_COLLECT_SHOW);
    co_await m_animator->Ended("little_icon");
}

// ---- opening the pass

void GoldenTicketFloatItem::OnItemClicked() { Open(Config()); }
void GoldenTicketFloatItem::SimulatedTouch() { Open(ThePass().ScheduleRow()); }

void GoldenTicketFloatItem::Open(PopupDataConfig* row)
{
    // A running pass goes straight to its page. Otherwise the row's popup opens, and without a row
    // a tap does nothing.
    if (ThePass().IsRunning())
        GoldenTicketPage::Show();
    else if (row)
        PopupConstructor::ShowPackPopup(*row, /*isAutoPopupAction=*/false);
}
