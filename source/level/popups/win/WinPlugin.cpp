// What the world map adds to the result of a level.

#include "level/popups/win/WinHooks.h"
#include "level/popups/win/ZQ_FightHelper.h"

PLUG_IN(Win)
{
    WinHooks::awards.Add("Map", [] { return WinShow(ZQ_FightHelper::AddMapRows); });
    WinHooks::awards.Add("Collections", [] {
        ZQ_FightHelper::CreditCollections();
        return WinShow(ZQ_FightHelper::OnCheckActReward);
    });
    LevelHooks::levelLeft.Add("Result", ZQ_FightHelper::OnFightQuit);
}
