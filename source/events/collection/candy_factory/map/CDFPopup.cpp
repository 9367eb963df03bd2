/*
 * Opens the candy factory's introduction, which shows the time left and the bar towards the next
 * milestone. Assigned data fills both, showing the popup reports it to analytics, and once it is
 * fully shown the popup is marked as displayed. The tips follow by themselves only while the guide
 * flag is up; the description button opens them at any time.
 */
#include "events/collection/candy_factory/map/CDFPopup.h"

#include "engine/animation/Animator.h"
#include "engine/ui/Text.h"
#include "events/collection/candy_factory/CDFDataManager.h"
#include "events/collection/candy_factory/map/CDFProgress.h"
#include "events/collection/candy_factory/map/CDFSample.h"
#include "framework/events/GameEvents.h"
#include "framework/events/ZQEventDispatcher.h"
#include "platform/analytics/QTRPro_SGameEvent.h"

REGISTER_DIALOG(CDFTips);
REGISTER_DIALOG(CDFPopup);

Task<> CDFPopup::Show() { co_await Open<CDFPopup>(CDFDataManager::RowName); }
PopupDataConfig* CDFPopup::SampleRow() { return RowNamed(CDFDataManager::RowName); }
Task<> CDFPopup::SetStage()
{
    CDFSample::Set(CDFSample::Candies::None);
    co_return;
}

void CDFPopup::Bind(Binder& b)
{
    PopupBase::Bind(b);
    b.Node("", _animator);
    for (const char* state : {ComesIn, Waits}) b.Animation("", state);
    b.Node("Bg/timeLimited/time_text", _countDownText);
    b.Node("Bg/bar", _progress);
    b.Button("Bg/btn_start", this, &CDFPopup::OpenActivityLevelPopup);
    b.Button("Bg/btn_descri", [] { CDFTips::ShowTips(); });
}

void CDFPopup::OnConfig()
{
    PopupBase::OnConfig();
    OptionsShowAni = ZQUIDialogOptionsShowAni::Custom;
    OptionsCloseAni = ZQUIDialogOptionsCloseAni::Default;
}

void CDFPopup::OnDataAssigned()
{
    CountDownOn(*_countDownText);
    _progress->UpdateView();
}

void CDFPopup::OnShow()
{
    PopupBase::OnShow();
    const CDFRewardConfig* target = TheCandies().GetCurrentTargetRewardConfig();
    if (!target) return;
    // Sends the level before the target's, so 3 while milestone 4 is being filled. Without a
    // target nothing is reported.
    QTRPro_SGameEvent::SendEvent_Activity("candy_dream_factory", "expo", target->level - 1);
}

void CDFPopup::OnAnimationIn() { ComeIn(_animator, ComesIn, Waits); }

void CDFPopup::OnShowed()
{
    PopupBase::OnShowed();
    TheCandies().SetCDFPopupDisplayed(true);
    if (!TheCandies().NeedShowGuidePopup()) return;
    // Lowered before the tips open, so the next showing of the popup comes without them.
    TheCandies().SetShowGuidePopup(false);
    CDFTips::ShowTips();
}

void CDFPopup::OnClosed()
{
    ZQEventDispatcher::DoEventAction(GameEvents::UpdateMapFloatData);
    PopupBase::OnClosed();
}
