#include "boot/Game.h"

#include "engine/assets/Assets.h"
#include "engine/base/Folders.h"
#include "engine/base/Log.h"
#include "engine/base/Random.h"
#include "engine/input/Input.h"
#include "engine/scene/Template.h"
#include "engine/system/Http.h"
#include "engine/system/Settings.h"
#include "engine/time/Clock.h"
#include "framework/core/GameStart.h"

Game::Game(const Options& options)
{
    if (options.seed) Random::Seed(*options.seed);
    Folders::SetPlayer(options.dataFolder);
    Settings::Open(options.dataFolder);
    onGameStart();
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
