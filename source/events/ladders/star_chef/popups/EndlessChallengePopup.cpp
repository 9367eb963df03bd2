/*
 * Invites the player to the show, with a countdown on the time text and a button that leads on to
 * its event scene. Show opens the popup under the name of the show's schedule row, and the display
 * is recorded in the show's data as soon as it is shown, whether or not the player then accepts.
 */
#include "events/ladders/star_chef/popups/EndlessChallengePopup.h"

#include "engine/animation/Animator.h"
#include "engine/ui/Text.h"
#include "events/ladders/star_chef/EndlessChallengeDataManager.h"
#include "map/root/SceneSwitcher.h"

REGISTER_DIALOG(EndlessChallengePopup);

PopupDataConfig* EndlessChallengePopup::SampleRow() { return TheShow().Row(); }

Task<> EndlessChallengePopup::Show() { co_await Open<EndlessChallengePopup>(EndlessChallengeDataManager::RowName); }

void EndlessChallengePopup::Bind(Binder& b)
{
    PopupBase::Bind(b);
    b.Node("", _animator);
    b.Node("Bg/timeLimited/time_text", _countDownText);
    b.Button("Bg/btn_play", this, &EndlessChallengePopup::OnPlayBtnClicked);
    // The empty path is the popup's root, which also carries the animator.
    for (const char* state : {ComesIn, Waits}) b.Animation("", state);
}

void EndlessChallengePopup::OnConfig()
{
    PopupBase::OnConfig();
    // Goes with OnAnimationIn, which plays the popup's own entrance.
    OptionsShowAni = ZQUIDialogOptionsShowAni::Custom;
}

void EndlessChallengePopup::OnDataAssigned() { CountDownOn(*_countDownText); }

void EndlessChallengePopup::OnShow()
{
    PopupBase::OnShow();
    TheShow().SetEndlessChallengePopupDisplayed(true);
}

void EndlessChallengePopup::OnAnimationIn() { ComeIn(_animator, ComesIn, Waits); }

void EndlessChallengePopup::OnPlayBtnClicked()
{
    ZQUIDialogManager::OnCloseAllDialog();
    SceneSwitcher::LoadingEventScene("StarChefShow");
}
