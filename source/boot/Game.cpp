#include "boot/Game.h"

#include "boot/ZQInitializeOnLoad.h"
#include "engine/base/Folders.h"
#include "engine/base/Random.h"
#include "engine/input/EventSystem.h"
#include "engine/input/Input.h"
#include "engine/system/Http.h"
#include "engine/system/Settings.h"
#include "engine/time/Clock.h"
#include "framework/core/GameStart.h"
#include "framework/database/SaveStep.h"

Game::Game(const Options& options)
{
    if (options.seed) Random::Seed(*options.seed);
    Folders::SetPlayer(options.dataFolder);
    Settings::Open(options.dataFolder);
    onGameStart();
}

Game::~Game() { Input::Forget(); }

void Game::Start() { ZQInitializeOnLoad::Initialize(); }

void Game::Frame(double realSeconds, Painter* painter)
{
    constexpr double Nap = 20;
    if (realSeconds > Nap && !m_scene.IsAppPaused()) // the machine has slept, and the player may not be back yet
    {
        Pause();
        Resume();
    }
    const SaveStep step;
    Http::Poll();
    m_scene.Frame(realSeconds, painter);
}

void Game::Focus(bool focus)
{
    Input::SetFocus(focus);
    m_scene.AppFocused(focus);
}

void Game::Quit()
{
    EventSystem::Select(nullptr); // ends an edit: a name that is being typed is kept
    Pause();                      // as on a phone, where nothing quits that isn't put away first
    m_scene.AppQuits();
}
