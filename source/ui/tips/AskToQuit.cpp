#include "ui/tips/AskToQuit.h"

#include "engine/system/Device.h"
#include "ui/tips/MessageTips.h"

void AskToQuit()
{
    constexpr int Quit = 9301015, ReallyQuit = 9301020, Yes = 9100081, No = 9100082;
    const auto leave = [](bool confirmed) {
        if (confirmed) Device::QuitApp();
    };
    CharacterMessageTips::ShowMessage({.title = Quit,
                                       .message = ReallyQuit,
                                       .confirm = Yes,
                                       .cancel = No,
                                       .dismissCallback = leave,
                                       .needClose = true});
}
