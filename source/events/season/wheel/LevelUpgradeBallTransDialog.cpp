/*
 * Opens with one animation, shows a diamond count and lets the caller wait until the dialog is
 * closed. Show passes the count in as data, and OnShow writes it before the entrance is played.
 * The entrance is custom, so Play itself calls OnShowed when the first animation ends, then starts
 * the second after half a second.
 */
#include "events/season/wheel/LevelUpgradeBallTransDialog.h"

#include "engine/animation/Animator.h"
#include "engine/base/Format.h"
#include "engine/ui/Text.h"
#include "framework/scene/ZQAnimatorExt.h"
#include "presentation/sound/Enum_CD11_Sounds.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"
#include "ui/binding/ZQUIButton.h"

REGISTER_DIALOG(LevelUpgradeBallTransDialog);

Task<> LevelUpgradeBallTransDialog::Show(int diamondCount)
{
    co_await ZQUIDialogManager::ShowUntilClosed<LevelUpgradeBallTransDialog>({.diamonds = diamondCount});
}

void LevelUpgradeBallTransDialog::Bind(Binder& b)
{
    b.Node("Bg", _animator);
    for (const char* state : {"ball_trans_in", "ball_trans"}) b.Animation("Bg", state);
    b.Node("Bg/btn_get", _btnGet);
    b.Node("Bg/diamond/count", _countText);
    b.Button("Bg/btn_get", this, &LevelUpgradeBallTransDialog::OnGetBtnClicked);
}

void LevelUpgradeBallTransDialog::OnConfig()
{
    OptionsShow = ZQUIDialogOptionsShow::Default;
    OptionsClose = ZQUIDialogOptionsClose::RestorePrevious;
    OptionsShowAni = ZQUIDialogOptionsShowAni::Custom;
}

void LevelUpgradeBallTransDialog::OnShow()
{
    ZQ47UIDialog::OnShow();
    _countText->SetText(Format("×{0}", data.diamonds));
}

void LevelUpgradeBallTransDialog::OnAnimationIn() { Play(); }

Task<> LevelUpgradeBallTransDialog::Play()
{
    constexpr float SecondsShut = 0.5f;
    co_await ZQAnimatorExt::PlayAsync(*_animator, "ball_trans_in");
    // The dialog can be destroyed while the animation runs. The members are touched again only
    // after this check, and the wait below has one of its own.
    if (IsDestory()) co_return;
    OnShowed();
    co_await Seconds(SecondsShut);
    if (IsDestory()) co_return;
    ZQKitchenSoundsManager::Play(Enum_CD11_Sounds_gt::MixerPointsToUnlimitedEnergy);
    _animator->Play("ball_trans");
}

void LevelUpgradeBallTransDialog::OnGetBtnClicked()
{
    // Closing starts here, and Show's caller goes on once the dialog is closed.
    _btnGet->SetEnable(false); // a second tap
    OnClose();
}
