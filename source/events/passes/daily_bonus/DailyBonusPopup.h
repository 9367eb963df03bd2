#pragma once

#include "popups/PopupBase.h"

class Animator;
class DailyBonusDay;
class RewardReceipt;

// The bonus calendar. Its one button claims the day, whose reward flies out of its cell. Without the server's time it only closes the page.
class DailyBonusPopup final : public PopupBase
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/Act_DailyBonus/map/Prefab/DailyBonus.prefab";
    struct Data
    {
        Action<> CompleteCallback; // the reward has been shown
    } data;
    static Data Sample() { return {}; }
    static void HideSample();
    static Task<> Show(Action<> completeCallback);

    void Bind(Binder& b) override;
    void OnStart() override;
    void OnShowed() override;
    bool OnEscapePressed() override { return true; }

private:
    Task<> ShowGuide();
    void OnGetBtnClicked();
    Task<> ShowCollection(RewardReceipt receipt);
    Task<> Flash(Vec2 position);
    void OnFlash();

    std::vector<Ref<DailyBonusDay>> m_days;
    DailyBonusDay* m_today = nullptr;
    Ref<ZQUIButton> m_btnGet;
    Ref<Node> m_effectNode;
    Ref<Animator> m_openAnimator;
};
