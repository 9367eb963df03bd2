#pragma once

#include "level/popups/start/LevelStartPopup.h"

// The start popup of the star-chef show's next level.
class ZQ_Popup_Level_EndlessChallenge final : public LevelStartPopup
{
public:
    static constexpr const char* Prefab =
        "Assets/Duviriz/Act_EndlessChallenge/Fight/Prefab/popup_level_EndlessChallenge.prefab";
    static Data Sample();

    static Task<> Show(std::string fromlocation); // who asks, for the log
};
