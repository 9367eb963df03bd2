#pragma once

#include "ui/tips/CommonIntroduceTips.h"

class Text;

// How the treasure quest is played.
class TreasureQuestTips final : public EventTips<TreasureQuestTips>
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/Act_TreasureQuest/map/Prefab/tips.prefab";
};

// Asks before the player leaves a week that is over: its pickaxes would be lost.
class TreasureQuestExitTips final : public ZQ47UIDialog
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/Act_TreasureQuest/map/Prefab/exit_tips.prefab";
    struct Data
    {
        int pickaxes = 0;
        Action<bool> dismissAction; // true: the player leaves
    } data;
    static Data Sample() { return {.pickaxes = 7}; }

    static Task<bool> Show(int pickaxes); // whether the player leaves

    void Bind(Binder& b) override;
    void OnStart() override;
    void OnClosed() override;

private:
    void OnConfirmBtnClicked();

    bool _bIsExitEvennt = false;
    Ref<Text> m_count;
};
