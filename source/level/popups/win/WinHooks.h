#pragma once

#include "engine/base/PlugList.h"
#include "level/popups/win/WinAwards.h"

class ZQ_Popup_Win;

// A show of its own beside a win popup, such as the piggy bank being fed. It comes before all that the popup shows.
class WinWidget : public Component
{
public:
    virtual Task<> Play() = 0;
    virtual void Leave() = 0; // the player has pressed Continue
};

// What a member of WinHooks::awards shows of its part in the win, once the popup has come in.
struct WinShow
{
    using RowMaker = std::function<void(WinAwards&)>;
    using WidgetMaker = std::function<WinWidget*(Node& place)>; // below the popup's node "Bg/win_pig"

    WinShow() = default; // nothing
    template <std::convertible_to<RowMaker> Maker>
    WinShow(Maker addRows) : addRows(std::move(addRows))
    {
    }
    template <std::convertible_to<WidgetMaker> Maker>
    WinShow(Maker makeWidget) : makeWidget(std::move(makeWidget))
    {
    }

    RowMaker addRows; // the yacht's and the dining car's popups have no rows
    WidgetMaker makeWidget;
};

// What events and offers add to a win. TheLevel() describes the run. An exception costs only the member that throws it.
namespace WinHooks
{
// Paid with the win of any kind of level, before its stars are stored. "Map" and "Collections" are the popup's own.
inline PlugList<std::function<WinShow()>> awards{"PiggyBank",  "Map",         "GoldenTicket", "Season",
                                                 "DrinkMixer", "Collections", "TennisMatch",  "TreasureQuest"};

// For a tutorial step, once the combo badge shows; true takes over, and ends with the popup's PlayComboAnimationGuide.
inline Hook<bool(ZQ_Popup_Win&)> explainCombo;
} // namespace WinHooks
