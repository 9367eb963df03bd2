/*
 * Wires the player's features into the hooks that other layers call, so those layers need no
 * knowledge of the stores behind them. Most lines register a named lambda that looks up its store
 * only when the hook fires, not at registration. The work at launch waits in StartPlayer, which
 * runs through onGameStart and keeps a fixed order: repair of the save, defaults, singletons, save
 * manager.
 */
#include "config/AddressableAssetManager.h"
#include "config/CD0_GConfig_Helper.h"
#include "config/Enum_CD0_GConfig_k.h"
#include "engine/system/Settings.h"
#include "framework/assets/ZQAsyncLoader.h"
#include "framework/core/GameStart.h"
#include "framework/time/ClockHooks.h"
#include "player/CurrencyEvents.h"
#include "player/EnergySystem.h"
#include "player/PlayerHooks.h"
#include "player/rewards/AvatarConfig.h"
#include "player/stores/GUserData.h"
#include "player/stores/SGameLevelStats.h"
#include "player/stores/UserEnergy.h"
#include "player/stores/UserItems.h"
#include "player/stores/UserStore.h"
#include "player/stores/ZQGameUserData.h"
#include "player/stores/ZQSaveManager.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"
#include "ui/language/ZQLanguageManager.h"

namespace
{
void StartPlayer()
{
    // Comes first, so that the singletons created below meet the save only after an interrupted
    // replacement has been undone.
    ZQGameUserData::UndoUnfinishedReplace();
    // Billing may deliver a purchase before the first frame, so a new player's defaults must be known already.
    using Defaults = TableAsset<CD0_GConfig>;
    // If the table can't be loaded, nothing is cached here and the start goes on without it.
    if (const auto defaults = AssetKind<Defaults>::Load(AddressableAssetManager::AddressOf("CD0_GConfig")))
        CD0_GConfig_Helper::Instance().CacheGConfig(defaults);
    CurrencyEvents::Instance();
    EnergySystem::Instance();
    ZQSaveManager::Start();
}
} // namespace

PLUG_IN(Player)
{
    constexpr auto Language = GUserData::Key::S_CurrentLanguage;
    constexpr const char* LanguageOfDevice = "language"; // a copy, as a newcomer's save is dropped at the next launch
    AddToCatalogue<AvatarConfig>();
    onGameStart.Add("Player", StartPlayer);
    CD0_Item::countOf.Add("Player", [](auto item) { return TheItems().GetItemCount(item); });
    ClockHooks::onServerTime.Add("UnlimitedEnergy", [] { TheEnergy().FollowServerTime(); });
    ClockHooks::onServerTime.Add("UnlimitedBoosters", [] { TheItems().FollowServerTime(); });
    // Unlock times are kept under one key for each avatar id, so every row of the table has to be
    // visited.
    ClockHooks::onServerTime.Add("Avatars", [] {
        for (const AvatarConfig& avatar : AddressableAssetManager::Instance().GetRows<AvatarConfig>())
            avatar.ForgetWrongClock();
    });
    PlayerHooks::onSaveReplaced.Add("UnlimitedTime", [] {
        TheEnergy().ForgetDoubts();
        TheItems().ForgetDoubts();
    });
    // This name is also the one that onSaveReplaced is constructed with in PlayerHooks.h, so
    // change the two together.
    PlayerHooks::onSaveReplaced.Add("Statistics", [] { SGameLevelStats::Instance().Clear(); });
    ZQKitchenSoundsManager::playerStore.Add("Player", [] { return &UserStore(); });
    ZQLanguageManager::loadChoice.Add("Player", [] {
        const std::string ofPlayer = GUserData::Instance().GetConfigValueStringP1_OnlySave(Language);
        return ofPlayer.empty() ? Settings::GetText(LanguageOfDevice) : ofPlayer;
    });
    // Writes the choice to both places, because loadChoice falls back to the device's copy when
    // the player's save holds none.
    ZQLanguageManager::saveChoice.Add("Player", [](const std::string& lan) {
        GUserData::Instance().SetConfigValueStringP1(Language, lan);
        Settings::SetText(LanguageOfDevice, lan);
        Settings::Save();
    });
}
