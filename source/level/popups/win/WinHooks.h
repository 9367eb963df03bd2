#pragma once

#include "engine/base/PlugList.h"
#include "level/engine/run/ZQ_FightActData.h"
#include "level/popups/win/WinAwards.h"

class ZQ_Popup_Win;

// A show of its own beside a win popup, such as the piggy bank being fed. The popup waits for it before it goes on.
class WinWidget : public Component
{
public:
    virtual Task<> Play() = 0;
    virtual void Leave() = 0; // the player has pressed Continue
};

// What events and offers add to a win. TheLevel() describes the run. An exception costs only the member that throws it.
namespace WinHooks
{
// Paid with the win of any kind of level, before its stars are stored. A member returns what builds its widget below the
// popup's node "Bg/win_pig", or nothing.
using WidgetMaker = std::function<WinWidget*(Node& place)>;
inline PlugList<std::function<WidgetMaker()>> deposits{"PiggyBank"};

// Paid with the win of a blue level of the world map.
inline Hook<void()> blueLevelWon{"MiniLeaderBoard", "LightningSprint"};

// Paid with the win of any kind of level, before its stars are stored. A member credits its event, and returns what adds the
// rows that show it once the popup has come in, or nothing. "Map" and "Collections" are the popup's own. The yacht's and the
// dining car's popups have no rows.
using RowMaker = std::function<void(WinAwards&)>;
inline PlugList<std::function<RowMaker()>> awards{"Map",         "GoldenTicket", "Season",       "DrinkMixer",
                                                  "Collections", "TennisMatch",  "TreasureQuest"};

// What the run has collected for an event on the top bar. Its row is added if the count is above 0.
struct Collection
{
    ZQ_FightActType actType;
    const char* icon;
    ZQ_RewardType rewardType;
    // Doubled already, where that applies. Called again for what a late dish has added to the run.
    std::function<void(int count)> credit;
};
inline PlugList<Collection> collections;

// For a tutorial step, once the combo badge shows; true takes over, and ends with the popup's PlayComboAnimationGuide.
inline Hook<bool(ZQ_Popup_Win&)> explainCombo;
} // namespace WinHooks

// What the members show of their part in a win, once the popup has come in.
struct WinExtras
{
    std::vector<WinHooks::WidgetMaker> widgets;
    std::vector<WinHooks::RowMaker> rows;
};
