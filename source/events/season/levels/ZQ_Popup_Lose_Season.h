#pragma once

#include "level/popups/lose/LosePopup.h"

// Shown after a lost level of the season.
class ZQ_Popup_Lose_Season final : public LosePopup
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/Act_Season/Fight/Prefab/1/popup_lose_season.prefab";

    ZQ_Popup_Lose_Season() : LosePopup(Parts::Retry) {}

    void Bind(Binder& b) override;
    void OnStart() override;

private:
    Ref<Image> m_chef;
};
