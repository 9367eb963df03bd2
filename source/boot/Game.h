#pragma once

#include "engine/scene/Scene.h"
#include "framework/core/Singletons.h"

#include <cstdint>
#include <optional>
#include <string>

class Painter;

// One run of the game. The window and the headless driver `remote` both step it a frame at a time. It owns the scene and all
// singletons, so a new Game in the same process starts from the saved files alone.
class Game
{
public:
    struct Options
    {
        std::string dataFolder;            // the app's persistent data folder
        std::optional<std::uint64_t> seed; // of the random generator
    };

    explicit Game(const Options& options);
    ~Game();

    void Start(); // opens the start scene
    void Frame(double realSeconds, Painter* painter = nullptr);
    // The app's life cycle, as the system reports it.
    void Pause() { m_scene.AppPaused(true); }
    void Resume() { m_scene.AppPaused(false); }
    void Focus(bool focus);
    void Quit();

private:
    Singletons m_singletons;
    Scene m_scene;
};
