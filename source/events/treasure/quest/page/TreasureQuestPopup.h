#pragma once

#include "popups/PopupBase.h"

class Text;

// The invitation to the treasure quest. The player's week begins when it is shown.
class TreasureQuestPopup final : public PopupBase
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/Act_TreasureQuest/map/Prefab/MainPopup.prefab";
    static Task<> Show();
    static PopupDataConfig* SampleRow();

    void Bind(Binder& b) override;
    void OnShow() override;
    void OnShowed() override;

private:
    void OnDataAssigned() override;

    Ref<Text> _countDownText;
};
