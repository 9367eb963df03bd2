#pragma once

#include "level/popups/win/ZQ_Popup_WinBase.h"
#include "ui/language/ZQUILangText.h"

// A level of the star-chef show is won.
class ZQ_Popup_Win_EndlessChallenge final : public ZQ_Popup_WinBase
{
public:
    static constexpr const char* Prefab =
        "Assets/Duviriz/Act_EndlessChallenge/Fight/Prefab/popup_win_EndlessChallenge.prefab";
    struct Data
    {
        int level = 1; // the one that was won
    } data;
    static Data Sample() { return {.level = 7}; }
    static Data OnSaveWin();

    void Bind(Binder& b) override;
    void OnStart() override;

private:
    Ref<ZQUILangText> m_level_text;
};
