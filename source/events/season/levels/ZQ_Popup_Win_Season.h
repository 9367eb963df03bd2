#pragma once

#include "events/season/levels/SeasonWin.h"
#include "level/engine/run/ZQ_FightManager.h"
#include "level/popups/win/ZQ_Popup_WinBase.h"

class Image;

// The emblem of the season's kitchen.
class ZQ_Popup_Win_SeasonCoinIcon final : public Component
{
public:
    void OnUpdateUI();
};

// Shown after a won level of the season.
class ZQ_Popup_Win_Season final : public ZQ_Popup_WinBase
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/Act_Season/Fight/Prefab/1/popup_win_season.prefab";
    using Data = SeasonWin;
    Data data;
    static Data Sample() { return {.hasStar = true, .hasPlacementScore = true, .points = 184}; }

    static Data OnSaveWin() { return SeasonWin::Book(); }
    static void OnWinEffectEnded(Data& win) { win.BookLateEarnings(*TheLevel().FightData()); }
    static void AddAwards(WinAwards& awards); // while it is open. All is booked: the rows only show it

    void Bind(Binder& b) override;
    void OnStart() override;

private:
    Task<> OnPlayAwardAnimation() override;

    Ref<ZQ_Popup_Win_SeasonCoinIcon> m_CoinIcon;
    Ref<Image> m_chef;
};
