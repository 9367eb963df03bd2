#pragma once

#include "ui/dialogs/ZQ47UIDialog.h"

// Says that the star-chef show is over, once for each show.
class EndlessChallengeCompletePopup final : public ZQ47UIDialog
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/Act_EndlessChallenge/map/Prefab/Complete.prefab";
    struct Data
    {
        Action<> completeCallback; // runs before it closes
    } data;
    static Data Sample() { return {}; }
    static void HideSample();
    static Task<> Show(Action<> completeCallback = {}); // the callback also runs if it can't open

    void Bind(Binder& b) override;
    void OnConfig() override;
    void OnStart() override;
    bool OnEscapePressed() override;

private:
    void OnGetBtnClicked();
};
