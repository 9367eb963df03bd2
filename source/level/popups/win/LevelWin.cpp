#include "level/popups/win/LevelWin.h"

#include "framework/core/Guarded.h"
#include "level/engine/run/ZQ_FightManager.h"
#include "level/popups/ZQ_FightHelper.h"
#include "player/stores/GUserData.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"

WinExtras LevelWin::BookCommonPart()
{
    if (ZQ_FightManager::CostsEnergy(TheLevel().CurrentLevel())) GUserData::Instance().SubtractTempThewCostValue();
    WinExtras extras;
    for (const auto& deposit : WinHooks::deposits.Members())
        Guarded([&] {
            if (WinHooks::WidgetMaker maker = deposit()) extras.widgets.push_back(std::move(maker));
        });
    extras.rows = ZQ_FightHelper::CreditEvents();
    return extras;
}

Task<bool> LevelWin::AwaitEffect()
{
    if (!co_await TheLevel().WinEffectEnded()) co_return false;
    ZQ_FightHelper::CreditCollections();
    ZQKitchenSoundsManager::StopMusic();
    co_return true;
}
