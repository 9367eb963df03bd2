/*
 * Shows how many bottles are left, counts them down to zero on screen, and runs the caller's
 * callback when the button is pressed. Show queues the dialog with its data, and OnAnimationIn
 * starts Play, which runs the whole sequence as one coroutine. The button and the back key both
 * lead to OnGetBtnClicked, which switches the button off first, so a second press of the back key
 * finds it disabled.
 */
#include "events/collection/drink_mixer/popups/DrinkMixerTransDialog.h"

#include "engine/animation/Tween.h"
#include "engine/base/Format.h"
#include "engine/ui/Text.h"
#include "framework/scene/ZQAnimatorExt.h"
#include "presentation/sound/Enum_CD11_Sounds.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"
#include "ui/binding/ZQUIButton.h"

REGISTER_DIALOG(DrinkMixerTransDialog);

Task<> DrinkMixerTransDialog::Show(int bottles, Action<> complete)
{
    co_await ZQUIDialogManager::ShowDialog<DrinkMixerTransDialog>({bottles, std::move(complete)},
                                                                  ZQUIDialogManager::WhenBusy::WaitForTurn);
}

void DrinkMixerTransDialog::Bind(Binder& b)
{
    b.Node("Bg", m_animator);
    b.Node("Bg/btn_get", m_btnGet);
    b.Node("Bg/icon/count", m_countText);
    b.Button("Bg/btn_get", this, &DrinkMixerTransDialog::OnGetBtnClicked);
    for (const char* state : {"complete_in", "complete_trans_in", "complete_trans"}) b.Animation("Bg", state);
}

void DrinkMixerTransDialog::OnConfig()
{
    ZQ47UIDialog::OnConfig();
    OptionsShow = ZQUIDialogOptionsShow::Default;
    OptionsClose = ZQUIDialogOptionsClose::RestorePrevious;
    OptionsShowAni = ZQUIDialogOptionsShowAni::Custom;
}

void DrinkMixerTransDialog::OnAnimationIn() { Play(); }

Task<> DrinkMixerTransDialog::Play()
{
    constexpr float CountSeconds = 0.7f;
    const bool hasBottles = data.bottles > 0;
    // With 7 bottles this plays "complete_trans_in" and goes on to the count. With 0 it plays
    // "complete_in" and ends after OnShowed.
    co_await ZQAnimatorExt::PlayAsync(*m_animator, hasBottles ? "complete_trans_in" : "complete_in");
    // The dialog may be gone after a wait, so its members are not touched before this check.
    if (IsDestory()) co_return;
    // OnConfig made the show animation Custom, so the sequence itself reports that the dialog is
    // shown, with or without bottles.
    OnShowed();
    if (!hasBottles) co_return;
    // The tween's getter and setter share this value. It is on the heap because the coroutine's
    // locals may end before the tween does.
    const auto left = std::make_shared<float>(static_cast<float>(data.bottles));
    Tween(*m_countText)
        .Then(ValueTo([left] { return *left; },
                      [this, left](float now) {
                          *left = now;
                          ShowCount(now);
                      },
                      0),
              CountSeconds, Ease::InOutQuart);
    // Waits as long as the tween runs, so that the sound and the last animation come when the
    // count reaches 0.
    co_await Seconds(CountSeconds);
    if (IsDestory()) co_return;
    ZQKitchenSoundsManager::Play(Enum_CD11_Sounds_gt::MixerPointsToUnlimitedEnergy);
    m_animator->Play("complete_trans");
}

void DrinkMixerTransDialog::ShowCount(float bottles)
{
    // Rounds to the nearest whole bottle while the tween runs: 6.6 shows ×7, and 0.4 shows ×0.
    m_countText->SetText(Format("×{0}", static_cast<int>(std::lround(bottles))));
}

void DrinkMixerTransDialog::OnGetBtnClicked()
{
    m_btnGet->SetEnable(false);
    // Takes the callback out of the data before calling it, so a callback that closes this dialog
    // does not destroy the function it is running in.
    std::exchange(data.complete, {})();
}

// The back key presses the button.
bool DrinkMixerTransDialog::OnEscapePressed()
{
    if (m_btnGet->Enable()) OnGetBtnClicked();
    return true;
}
