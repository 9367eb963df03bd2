#pragma once

#include "engine/scene/Scene.h"
#include "framework/core/Singletons.h"

#include <cstdint>
#include <optional>
#include <string>

class Painter;

// The program from its first to its last frame. The player's window and the remote hand both drive this, a frame at a time.
class Game
{
public:
    struct Options
    {
        std::string dataFolder;            // where the player's things are kept
        std::optional<std::uint64_t> seed; // of all chance
    };

    explicit Game(const Options& options);
    ~Game();

    void Start(); // opens the start scene
    void Frame(double realSeconds, Painter* painter = nullptr);
    // The player leaves for a while, or for good.
    void Pause() { m_scene.AppPaused(true); }
    void Resume() { m_scene.AppPaused(false); }
    void Focus(bool focus);
    void Quit() { m_scene.AppQuits(); }

private:
    Singletons m_singletons;
    Scene m_scene;
};
