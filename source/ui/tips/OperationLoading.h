#pragma once

#include "engine/scene/ComponentClass.h"
#include "engine/time/Task.h"

#include <string>

// "One moment, please": lies over everything while the game waits for something outside: a login, a purchase, the cloud.
// There is one at a time. Whoever shows it takes it away again, or gives it a time to go by itself.
class OperationLoading final : public Component
{
public:
    static Task<> Show(std::string message = {}, int timeoutSeconds = 0);
    static Task<> Show(int messageId, int timeoutSeconds = 0);
    static void Remove();
    static bool IsShown();

    void Update() override;

private:
    void SetMessage(const std::string& message);

    static inline Ref<OperationLoading> s_instance;
};
