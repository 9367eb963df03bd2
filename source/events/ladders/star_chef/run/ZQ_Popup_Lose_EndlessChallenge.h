#pragma once

#include "level/popups/lose/LosePopup.h"

// A level of the star-chef show is lost. It is offered again.
class ZQ_Popup_Lose_EndlessChallenge final : public LosePopup
{
public:
    static constexpr const char* Prefab =
        "Assets/Duviriz/Act_EndlessChallenge/Fight/Prefab/popup_lose_EndlessChallenge.prefab";

    ZQ_Popup_Lose_EndlessChallenge() : LosePopup(Parts::Retry) {}

    void Bind(Binder& b) override;

private:
    void OnBtn_Close() override;
};
