#pragma once

#include "engine/drawing/Painter.h"

#include <memory>
#include <string>
#include <vector>

// The player's window: shows the game, and passes on what hands do to it.
class Window
{
public:
    // None, and one line in the log, when there is no screen to open it on. The size is the one of the design.
    static std::unique_ptr<Window> Open(const std::string& title, int width, int height);
    ~Window();

    // Draws on the graphics card; where there is none, into a picture that is then put on the window.
    ::Painter& Painter();
    // Brings what was drawn before the player's eyes, and waits until it is time for the next frame.
    void Show();

    enum class News { Paused, Resumed, FocusGained, FocusLost, Quit };
    // Once a frame: fingers, mouse and keys go to Input, the window's size goes to Screen, and the game hears the rest.
    std::vector<News> Poll();

private:
    struct Parts;
    explicit Window(std::unique_ptr<Parts> parts);

    std::unique_ptr<Parts> m_parts;
};
