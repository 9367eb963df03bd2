#pragma once

#include "level/popups/start/LevelStartPopup.h"

// The start popup of the season's next level.
class ZQ_Popup_Level_Season final : public LevelStartPopup
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/Act_Season/Fight/Prefab/1/popup_level_season.prefab";
    static Data Sample();

    static Task<> Show(); // ends when it is shown. An open one is given the next level

    void Bind(Binder& b) override;

private:
    void OnUpdateUI() override;
    static Task<> LoadDect(Ref<Image> picture, int kitchen);

    Ref<Image> m_Dect;
};
