/*
 * Holds the steps that win popups share. The events are credited before any waiting; once the win
 * effect has ended, the collections are credited again for what was added during it.
 */
#include "level/popups/win/LevelWin.h"

#include "level/engine/run/ZQ_FightManager.h"
#include "level/popups/leave/ZQ_ActFightConfirmCheck_Thew.h"
#include "level/popups/win/ZQ_FightHelper.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"

std::vector<WinShow> LevelWin::BookCommonPart()
{
    ZQ_ActFightConfirmCheck_Thew::Release();
    return ZQ_FightHelper::CreditEvents();
}

Task<bool> LevelWin::AwaitEffect()
{
    if (!co_await TheLevel().WinEffectEnded()) co_return false;
    ZQ_FightHelper::CreditCollections();
    ZQKitchenSoundsManager::StopMusic();
    co_return true;
}
