#pragma once

#include "asleep/age/ZQAgeSDK.h"

// Connects the age rules to the screen: it turns their messages into notices, shows the form that verifies a player, and
// adds up what was paid. In the released game nothing calls Init, so no message comes and the form isn't reached.
class AuthenticationManager final : public Component
{
public:
    static AuthenticationManager& Instance(); // created on first use

    // The game's id at the verification service.
    static inline std::string AppId = "0123456789ABCDEF0123456789ABCDEF";

    void Init();
    void OnCertificationEvent(EventMessage msg);
    void ShowCertification();
    static void ShowValidateResultPopoup(EventMessage msg, int code);

    static bool IsValidate() { return ZQAgeSDK::Instance().IsValidate(); }
    static bool CanUserPlay() { return ZQAgeSDK::Instance().GetPlayLastSeconds() != 0; }
    static bool CanPayPirce(int price); // in hundredths. No payment is refused beforehand
    static void PhurchaseSucesss(int price) { ZQAgeSDK::Instance().Pay(price); }
    static void QuitGame();

    // While one of its popups is open, messages are ignored.
    bool EventMessageIsDirty = false;

private:
    static inline Ref<AuthenticationManager> s_instance;
};
