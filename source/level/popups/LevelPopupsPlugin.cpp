// Gives levels their pause, win and lose popups.

#include "level/engine/run/LevelHooks.h"
#include "level/popups/lose/ZQ_Popup_Lose.h"
#include "level/popups/pause/ZQ_Popup_Pause.h"
#include "level/popups/win/LevelWin.h"
#include "level/popups/win/ZQ_Popup_Win.h"

// The level code finds these functions under "Main" through LevelHooks. The win popup goes through
// BookAndShow, the lose popup through LosePopup::Show.
PLUG_IN(LevelPopups)
{
    LevelHooks::popups.Add("Main", {.pause = ZQ_Popup_Pause::OnShowPause,
                                    .win = LevelWin::BookAndShow<ZQ_Popup_Win>,
                                    .lose = LosePopup::Show<ZQ_Popup_Lose>});
}
