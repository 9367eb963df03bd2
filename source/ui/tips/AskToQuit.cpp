/*
 * Offers two ways out of the app: a question that quits only when confirmed, and a notice that
 * quits however its dialog is closed.
 */
#include "ui/tips/AskToQuit.h"

#include "engine/system/Device.h"
#include "ui/tips/MessageTips.h"

void AskToQuit(QuitAnswers answers)
{
    constexpr int Quit = 9301015, ReallyQuit = 9301020;
    // Cancelling or closing also calls this, with false, and the app goes on.
    const auto leave = [](bool confirmed) {
        if (confirmed) Device::QuitApp();
    };
    CharacterMessageTips::ShowMessage({.title = Quit,
                                       .message = ReallyQuit,
                                       .confirm = answers.quit,
                                       .cancel = answers.stay,
                                       .dismissCallback = leave,
                                       .needClose = true,
                                       .isLeaving = true});
}

Task<> TellAndQuit(int message, int button)
{
    constexpr int Notice = 9100053;
    // A local of the coroutine, so it lasts across the wait until the dialog has closed.
    const ZQInputController::KeyOff keyOff;
    co_await ZQUIDialogManager::ShowUntilClosed<MessageTips>(
        MessageTips::MessageIds{Notice, message, button}.Translated());
    Device::QuitApp();
}
