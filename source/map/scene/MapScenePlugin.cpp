#include "framework/scene/ZQGameObject.h"
#include "map/progress/MapDataManager.h"
#include "map/progress/MapProgressHooks.h"
#include "map/root/SceneSwitcher.h"
#include "popups/currency/CurrencyHooks.h"
#include "popups/currency/CurrencyIcons.h"
#include "popups/schedule/PopupManager.h"

namespace
{
bool IsFlagEventRunning()
{
    return !PopupManager::Instance().GetAvailableFloatConfig(Enum_PopupDataConfig_PopupType::FlagLevelActivity).empty();
}

void UpdateCoinIcons()
{
    for (ZQCoinIcon* icon : ZQGameObject::GetComponentsInScene<ZQCoinIcon>(Node::Which::All)) icon->UpdateCoinIcon();
}

void CountKeysAfterWin()
{
    const MapDataManager& map = MapDataManager::Instance();
    const bool hasWon = map.CurrentUserFightResultData && map.CurrentUserFightResultData->success;
    if (hasWon && map.CurrentMapWorldConfig()) map.CurrentMapWorldConfig()->AdjustCurrentKeyCount();
}
} // namespace

PLUG_IN(MapScene)
{
    MapProgressHooks::isFlagEventRunning.Add("Schedule", IsFlagEventRunning);
    MapProgressHooks::worldOnScreenChanged.Add("CoinIcons", UpdateCoinIcons);
    CurrencyHooks::worldOnScreen.Add("WorldMap", [] { return MapDataManager::Instance().CurrentWorldId(); });
    SceneSwitcher::beforeMainScene.Add("WorldMap", CountKeysAfterWin);
}
