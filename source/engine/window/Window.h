#pragma once

#include "engine/drawing/Painter.h"

#include <memory>
#include <string>
#include <vector>

// The desktop window: shows the frames, and forwards input. F11 and Alt+Enter fill the screen with it, and leave that again.
class Window
{
public:
    // None, and one line in the log, when there is no display. The size is in design pixels, and only for the first time:
    // from then on the window opens as it was closed, as far as it fits the screen.
    static std::unique_ptr<Window> Open(const std::string& title, int width, int height);
    ~Window();
    void SetIcon(const std::string& file); // a picture, for the title bar and the list of windows
    void ComeForward();                    // before other windows

    // The GPU back end, or the software rasteriser where there is no GPU.
    ::Painter& Painter();
    bool IsSeen() const; // false while it is minimised or hidden: then nothing needs to be drawn
    // Presents the frame, and waits for the next one.
    void Show();

    enum class Event { Paused, Resumed, FocusGained, FocusLost, Quit };
    // Once a frame: input goes to Input, the size to Screen, and the other events are returned.
    std::vector<Event> Poll();

private:
    struct Parts;
    explicit Window(std::unique_ptr<Parts> parts);

    std::unique_ptr<Parts> m_parts;
};
