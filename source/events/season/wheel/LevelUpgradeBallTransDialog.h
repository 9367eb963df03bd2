#pragma once

#include "ui/dialogs/ZQ47UIDialog.h"

class Animator;
class Text;

// The ball that raises the season's wheel opens, and shows the diamonds that were in it. They are the player's already.
class LevelUpgradeBallTransDialog final : public ZQ47UIDialog
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/Act_Season/map/Prefab/BallTranDialog.prefab";
    struct Data
    {
        int diamonds = 0;
    } data;
    static Data Sample() { return {.diamonds = 30}; }
    static Task<> Show(int diamondCount); // until it is closed

    void Bind(Binder& b) override;
    void OnConfig() override;
    void OnShow() override;
    void OnAnimationIn() override;
    bool OnEscapePressed() override { return true; }

private:
    Task<> Play();
    void OnGetBtnClicked();

    Ref<Animator> _animator;
    Ref<ZQUIButton> _btnGet;
    Ref<Text> _countText;
};
