#pragma once

#include "engine/scene/ComponentClass.h"
#include "engine/time/Task.h"

#include <string>

// The wait overlay that blocks input during a login, a purchase or a cloud save. There is only one: a second Show replaces
// its message and time-out. It stays until Remove, or until the time-out (0: none). Features hold a WaitOverlay instead.
class OperationLoading final : public Component
{
public:
    static Task<> Show(std::string message = {}, int timeoutSeconds = 0);
    static Task<> Show(int messageId, int timeoutSeconds = 0);
    static void Remove();
    static bool IsShown();

    const std::string& Message() const { return m_message; }
    void SetMessage(std::string message); // an empty one hides the message box

    void Update() override;

    // asleep
    static OperationLoading* OperationLoadingInstance(); // null while none is on screen

private:
    friend class WaitOverlay;
    static void FollowGuards();

    std::string m_message;
};
