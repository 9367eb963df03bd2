#include "boot/Game.h"

#include "config/CD0_GConfig_Helper.h"
#include "engine/assets/Assets.h"
#include "engine/base/Folders.h"
#include "engine/base/Log.h"
#include "engine/base/Random.h"
#include "engine/input/Input.h"
#include "engine/scene/Template.h"
#include "engine/system/Http.h"
#include "engine/system/Settings.h"
#include "engine/time/Clock.h"
#include "framework/ZQAsyncLoader.h"
#include "player/CurrencyEvents.h"
#include "player/EnergySystem.h"
#include "player/GUserData.h"
#include "player/GUserMapData.h"
#include "player/PlayerSources.h"
#include "player/ZQSaveManager.h"
#include "presentation/ZQKitchenSoundsManager.h"
#include "services/ZQPlayAssetDeliveryManager.h"
#include "ui/ZQLanguageManager.h"

Game::Game(const Options& options)
{
    if (options.seed) Random::Seed(*options.seed);
    Folders::SetPlayer(options.dataFolder);
    Settings::Open(options.dataFolder);
    ZQPlayAssetDeliveryManager::Instance().SetFolders(Folders::Art("/packs"), options.dataFolder + "/packs");
    KeepPlayersThings();
}

void Game::KeepPlayersThings()
{
    constexpr auto Language = GUserData::Key::S_CurrentLanguage;
    PlayerSources& sources = PlayerSources::Instance();
    sources.latestLevel = [] { return GUserMapData::Instance().GetLatestLevel(); };
    sources.latestGlobalLevel = [] { return GUserMapData::Instance().GetLatestGlobalLevel(); };
    sources.levelStars = [](int world, int kitchen, int level) {
        return GUserMapData::Instance().GetLevelStarNum(world, kitchen, level);
    };

    // A store may deliver what was bought before the first picture. What a new player has must be known then.
    using Defaults = TableAsset<CD0_GConfig>;
    if (const auto defaults = AssetKind<Defaults>::Load("Assets/Duviriz/CD/Assets/CD0_GConfig.asset"))
        CD0_GConfig_Helper::Instance().CacheGConfig(defaults);
    CurrencyEvents::Instance();
    EnergySystem::Instance();
    ZQSaveManager::Start();
    ZQLanguageManager::KeepChoiceIn(
        [] { return GUserData::Instance().GetConfigValueStringP1_OnlySave(Language); },
        [](const std::string& lan) { GUserData::Instance().SetConfigValueStringP1(Language, lan); });
    ZQKitchenSoundsManager::KeepChoicesIn([] { return &GUserData::Instance().GetDataBase(); });
}

Game::~Game() { Input::Forget(); }

void Game::Start()
{
    constexpr const char* StartScene = "Assets/Duviriz/MainLoading/MainLoading.prefab";
    if (const auto scene = Assets::LoadTemplate(StartScene))
        m_scene.Change("MainLoading", *scene);
    else
        Log::Error("The game can't start without its start scene");
}

void Game::Frame(double realSeconds, Painter* painter)
{
    Http::Poll();
    m_scene.Frame(realSeconds, painter);
}

void Game::Focus(bool focus)
{
    Input::SetFocus(focus);
    m_scene.AppFocused(focus);
}
