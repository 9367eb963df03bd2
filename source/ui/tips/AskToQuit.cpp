#include "ui/tips/AskToQuit.h"

#include "engine/system/Device.h"
#include "ui/tips/MessageTips.h"

void AskToQuit()
{
    const auto leave = [](bool confirmed) {
        if (confirmed) Device::QuitApp();
    };
    CharacterMessageTips::ShowMessage({.title = 9301015,
                                       .message = 9301020,
                                       .confirm = 9100081,
                                       .cancel = 9100082,
                                       .dismissCallback = leave,
                                       .needClose = true});
}
