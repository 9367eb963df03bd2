#include "boot/Game.h"

#include "engine/assets/Assets.h"
#include "engine/base/Folders.h"
#include "engine/base/Log.h"
#include "engine/base/Random.h"
#include "engine/input/Input.h"
#include "engine/scene/Template.h"
#include "engine/time/Clock.h"
#include "services/ZQPlayAssetDeliveryManager.h"

Game::Game(const Options& options)
{
    if (options.seed) Random::Seed(*options.seed);
    ZQPlayAssetDeliveryManager::Instance().SetFolders(Folders::Art("/packs"), options.dataFolder + "/packs");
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

void Game::Focus(bool focus)
{
    Input::SetFocus(focus);
    m_scene.AppFocused(focus);
}
