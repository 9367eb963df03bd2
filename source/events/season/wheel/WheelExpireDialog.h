#pragma once

#include "framework/time/ZQTimeSystem.h"
#include "ui/dialogs/ZQ47UIDialog.h"

struct PopupDataConfig;
class Text;

// Warns on the season's last day that the wheel still has prizes.
class WheelExpireDialog final : public ZQ47UIDialog
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/Act_Season/map/Prefab/wheel_expire_tips.prefab";
    struct Data
    {
        PopupDataConfig* season = nullptr; // without one, no time is shown
        Action<> closed;                   // also when the dialog can't open
    } data;
    static Data Sample();
    static Task<> Show(PopupDataConfig& season, Action<> closed);

    void Bind(Binder& b) override;
    void OnShowed() override;
    void OnClosed() override;

private:
    Countdown m_countdown;
    Ref<Text> m_countdownText;
};
