#include "ui/tips/AskToQuit.h"

#include "engine/system/Device.h"
#include "ui/tips/MessageTips.h"

void AskToQuit(QuitAnswers answers)
{
    constexpr int Quit = 9301015, ReallyQuit = 9301020;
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
