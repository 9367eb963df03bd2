#include "engine/window/Window.h"

#include "engine/base/Format.h"
#include "engine/base/Log.h"
#include "engine/drawing/PicturePainter.h"
#include "engine/drawing/Screen.h"
#include "engine/drawing/ScreenPainter.h"
#include "engine/input/Input.h"
#include "engine/input/TextInput.h"
#include "engine/system/Files.h"
#include "engine/time/FramePace.h"
#include "engine/window/WindowPlace.h"

#include <SDL.h>
#include <SDL_image.h>

#include <chrono>
#include <ctime>
#include <thread>

namespace
{
constexpr std::pair<SDL_Keycode, Input::Key> Keys[] = {
    {SDLK_ESCAPE, Input::Key::Back},   {SDLK_ESCAPE, Input::Key::Cancel},   {SDLK_AC_BACK, Input::Key::Back},
    {SDLK_RETURN, Input::Key::Submit}, {SDLK_KP_ENTER, Input::Key::Submit}, {SDLK_LEFT, Input::Key::Left},
    {SDLK_RIGHT, Input::Key::Right},   {SDLK_UP, Input::Key::Up},           {SDLK_DOWN, Input::Key::Down},
};
constexpr std::pair<int, Input::Button> Buttons[] = {
    {SDL_BUTTON_LEFT, Input::Button::Left},
    {SDL_BUTTON_RIGHT, Input::Button::Right},
    {SDL_BUTTON_MIDDLE, Input::Button::Middle},
};
constexpr std::pair<SDL_Keycode, TextInput::Edit> EditKeys[] = {
    {SDLK_BACKSPACE, TextInput::Edit::Backspace}, {SDLK_DELETE, TextInput::Edit::Delete},
    {SDLK_LEFT, TextInput::Edit::Left},           {SDLK_RIGHT, TextInput::Edit::Right},
    {SDLK_HOME, TextInput::Edit::Home},           {SDLK_END, TextInput::Edit::End},
};

using TextFromSdl = std::unique_ptr<char, decltype(&SDL_free)>;

bool IsCtrlAloneHeld(Uint16 modifiers) { return modifiers & KMOD_CTRL && !(modifiers & (KMOD_ALT | KMOD_MODE)); }

// On a keyboard whose V is a letter of another script, the key's place tells.
bool AsksToPaste(const SDL_Keysym& pressed)
{
    constexpr SDL_Keycode AfterLatin = 0x250;
    const bool isV = pressed.sym < AfterLatin ? pressed.sym == SDLK_v : pressed.scancode == SDL_SCANCODE_V;
    return isV && pressed.mod & KMOD_CTRL;
}

// Unlike the game's keys, these repeat while they are held.
void ReadEditKey(const SDL_Keysym& pressed)
{
    for (const auto& [key, edit] : EditKeys)
        if (pressed.sym == key) TextInput::Send({edit});
    if (AsksToPaste(pressed) && TextInput::Target())
        TextInput::Send({TextInput::Edit::Insert, TextFromSdl(SDL_GetClipboardText(), SDL_free).get()});
}

bool AsksForFullScreen(const SDL_KeyboardEvent& event)
{
    const SDL_Keysym& key = event.keysym;
    return event.type == SDL_KEYDOWN && !event.repeat &&
           (key.sym == SDLK_F11 || (key.sym == SDLK_RETURN && key.mod & KMOD_ALT));
}

// A touchpad can report fingers too, but it moves the mouse: where they lie on it says nothing about the screen.
bool IsOnScreen(const SDL_TouchFingerEvent& finger)
{
    const SDL_TouchDeviceType device = SDL_GetTouchDeviceType(finger.touchId);
    return device != SDL_TOUCH_DEVICE_INDIRECT_ABSOLUTE && device != SDL_TOUCH_DEVICE_INDIRECT_RELATIVE;
}

// Without a display SDL falls back to a dummy driver, which is only right where that was asked for.
bool StartVideo()
{
    if (SDL_InitSubSystem(SDL_INIT_VIDEO) != 0) return false;
    const std::string_view driver = SDL_GetCurrentVideoDriver();
    SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION,
                driver == "wayland" ? "1" : "0"); // it takes our own pictures only so
    if (SDL_getenv("SDL_VIDEODRIVER") || (driver != "offscreen" && driver != "dummy" && driver != "evdev")) return true;
    SDL_SetError("there is no screen");
    return false;
}

// Looks for its device, as OpenGL takes 60 MB and up to half a second to tell that there is none. Who names a renderer gets it anyway.
bool MayHaveGraphicsCard()
{
    constexpr const char* OfOtherDrivers[] = {"/dev/nvidiactl", "/dev/dxg", "/dev/mali0"};
    const auto canDraw = [](const std::string& device) { return device.starts_with("render"); };
    return SDL_getenv("SDL_RENDER_DRIVER") || std::ranges::any_of(OfOtherDrivers, Files::Exists) ||
           std::ranges::any_of(Files::List("/dev/dri"), canDraw);
}

// Without a card's driver, OpenGL may run on the processor. It would draw each frame anew, where our own painter only paints what has
// changed.
bool IsGraphicsCardImitated()
{
    using GetString = const char* (*)(unsigned);
    constexpr unsigned RendererName = 0x1F01;
    if (!SDL_GL_GetCurrentContext()) return false;
    const auto getString = reinterpret_cast<GetString>(SDL_GL_GetProcAddress("glGetString"));
    const char* name = getString ? getString(RendererName) : nullptr;
    return name && (std::strstr(name, "llvmpipe") || std::strstr(name, "softpipe"));
}
} // namespace

struct Window::Parts
{
    SDL_Window* window = nullptr;
    SDL_Renderer* renderer = nullptr; // none: `picture` is blitted to the window
    std::unique_ptr<ScreenPainter> screen;
    PicturePainter picture;
    bool waitsForScreen = false; // vsync
    bool isPaused = false;
    bool isWiped = true;                             // the window may have lost its pixels
    std::optional<Rect> textTarget;                  // as SDL was last told
    bool isComposing = false;                        // an input method still owes its text
    bool isCommand = false;                          // what the last key meant: it types nothing
    std::chrono::steady_clock::time_point lastFrame; // as it was due
    std::clock_t timeUsed = 0;                       // by all threads, until the last frame
    double frameCost = 0;                            // seconds of it, on average

    ~Parts();
    void FindGraphicsCard();
    void PaintOnGraphicsCard();
    std::string PainterName() const;
    void ShowPicture();
    void MeasureFrame();
    bool IsPacedByScreen(int frameRate) const;
    void WaitForNextFrame(int frameRate);
    void Poll(const SDL_Event& event, std::vector<Event>& windowEvents);
    void ReadWindowEvent(const SDL_WindowEvent& event, std::vector<Event>& windowEvents);
    void SetPaused(bool paused, std::vector<Event>& windowEvents);
    void ReadTouch(const SDL_TouchFingerEvent& finger);
    void ReadKey(const SDL_KeyboardEvent& event);
    void FollowTextTarget();
    void ReadText(const char* text);
    void ReadComposition(const char* text, int cursor);

    // In pixels. Our own pictures go onto SDL's surface, which some of its versions make as large as the window is in points.
    Vec2 Size() const
    {
        const SDL_Surface* surface = renderer ? nullptr : SDL_GetWindowSurface(window);
        if (surface) return Vec2(surface->w, surface->h);
        int width = 0, height = 0;
        SDL_GetWindowSizeInPixels(window, &width, &height);
        return Vec2(width, height);
    }
    // SDL gives mouse positions in window points, not pixels, and from the top.
    Vec2 FromMouse(int x, int y) const
    {
        int width = 1, height = 1;
        SDL_GetWindowSize(window, &width, &height);
        return FromPart(static_cast<float>(x) / width, static_cast<float>(y) / height);
    }
    Vec2 FromPart(float x, float y) const { return Vec2(x, 1 - y) * Size(); }
};

std::unique_ptr<Window> Window::Open(const std::string& title, int width, int height)
{
    SDL_SetHint(SDL_HINT_APP_NAME, title.c_str());
    SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");
    SDL_SetHint(SDL_HINT_MOUSE_TOUCH_EVENTS, "0");
    SDL_SetHint(SDL_HINT_ANDROID_TRAP_BACK_BUTTON, "1");
    SDL_SetHint(SDL_HINT_IME_SUPPORT_EXTENDED_TEXT, "1");          // compositions longer than 31 bytes
    SDL_SetHint(SDL_HINT_VIDEO_X11_NET_WM_BYPASS_COMPOSITOR, "0"); // or other windows may lose their shadows

    auto parts = std::make_unique<Parts>();
    if (StartVideo()) parts->window = WindowPlace::Open(title.c_str(), width, height);
    if (!parts->window)
    {
        Log::Error(std::string("No window: ") + SDL_GetError());
        return nullptr;
    }
    SDL_StopTextInput(); // on desktops it starts out on
    SDL_EnableScreenSaver();
    parts->FindGraphicsCard();
    WindowPlace::Settle(parts->window); // not before, as SDL may have replaced it for the card
    Screen::SetSize(parts->Size());
    Log::Info(Format("{0}x{1} pixels on {2}, painted by {3}", parts->Size().x, parts->Size().y,
                     SDL_GetCurrentVideoDriver(), parts->PainterName()));
    return std::unique_ptr<Window>(new Window(std::move(parts)));
}

Window::Window(std::unique_ptr<Parts> parts) : m_parts(std::move(parts)) {}
Window::~Window() = default;

void Window::SetIcon(const std::string& file)
{
    const std::unique_ptr<SDL_Surface, decltype(&SDL_FreeSurface)> icon(IMG_Load(file.c_str()), SDL_FreeSurface);
    if (icon) SDL_SetWindowIcon(m_parts->window, icon.get());
}

void Window::Parts::FindGraphicsCard()
{
    if (MayHaveGraphicsCard())
        renderer = SDL_CreateRenderer(window, -1, SDL_RENDERER_ACCELERATED | SDL_RENDERER_PRESENTVSYNC);
    if (!renderer) return;
    PaintOnGraphicsCard();
    SDL_RendererInfo info;
    waitsForScreen = SDL_GetRendererInfo(renderer, &info) == 0 && info.flags & SDL_RENDERER_PRESENTVSYNC;
    if (screen->IsUsable() && !IsGraphicsCardImitated()) return;
    screen.reset();
    SDL_DestroyRenderer(std::exchange(renderer, nullptr));
    waitsForScreen = false;
}

void Window::Parts::PaintOnGraphicsCard() { screen = std::make_unique<ScreenPainter>(renderer); }

std::string Window::Parts::PainterName() const
{
    SDL_RendererInfo info;
    const bool isCard = renderer && SDL_GetRendererInfo(renderer, &info) == 0;
    return isCard ? Format("the graphics card ({0})", info.name) : "the processor";
}

Window::Parts::~Parts()
{
    screen.reset();
    if (renderer) SDL_DestroyRenderer(renderer);
    if (window) WindowPlace::Remember(window);
    if (window) SDL_DestroyWindow(window);
    SDL_QuitSubSystem(SDL_INIT_VIDEO);
}

::Painter& Window::Painter()
{
    if (m_parts->screen) return *m_parts->screen;
    return m_parts->picture;
}

bool Window::IsSeen() const { return !m_parts->isPaused; }

void Window::Show()
{
    if (!IsSeen()) return; // Poll waits instead
    if (m_parts->renderer)
        SDL_RenderPresent(m_parts->renderer);
    else
        m_parts->ShowPicture();
    m_parts->MeasureFrame();
    const int frameRate = FramePace::Wanted(m_parts->frameCost);
    // A driver may say that it waits for the screen, and not do it.
    m_parts->WaitForNextFrame(m_parts->IsPacedByScreen(frameRate) ? 2 * frameRate : frameRate);
}

void Window::Parts::MeasureFrame()
{
    constexpr double Newest = 0.1; // its part in the average
    const std::clock_t now = std::clock();
    const double seconds = static_cast<double>(now - std::exchange(timeUsed, now)) / CLOCKS_PER_SEC;
    frameCost += (seconds - frameCost) * Newest;
}

// Whether vsync alone keeps to the frame rate. Sleeping as well would then miss refreshes.
bool Window::Parts::IsPacedByScreen(int frameRate) const
{
    constexpr int UsualRate = 60; // of a screen that doesn't tell
    SDL_DisplayMode mode{};
    if (waitsForScreen) SDL_GetCurrentDisplayMode(SDL_GetWindowDisplayIndex(window), &mode);
    return waitsForScreen && (mode.refresh_rate > 0 ? mode.refresh_rate : UsualRate) <= frameRate;
}

void Window::Parts::WaitForNextFrame(int frameRate)
{
    using namespace std::chrono;
    constexpr int FewFrames = 30;
    const auto frameTime = microseconds(1'000'000 / frameRate);
    const auto due = lastFrame + frameTime;
    const auto left = duration_cast<milliseconds>(due - steady_clock::now());
    if (frameRate > FewFrames)
        std::this_thread::sleep_until(due);
    else if (left.count() > 0)
        SDL_WaitEventTimeout(nullptr, static_cast<int>(left.count())); // a touch is answered at once
    const auto now = steady_clock::now();
    lastFrame = now > due && now < due + frameTime ? due : now; // running late: missed frames are dropped
}

void Window::Parts::ShowPicture()
{
    SDL_Surface* surface = SDL_GetWindowSurface(window);
    // Just after the window has changed its size, the picture still has the old one.
    if (!surface || surface->w != picture.Width() || surface->h != picture.Height()) return;
    std::vector<SDL_Rect> parts;
    if (std::exchange(isWiped, false))
        parts.push_back({0, 0, surface->w, surface->h});
    else
        for (const PixelBox& part : picture.Changed())
            parts.push_back({part.left, part.top, part.right - part.left, part.bottom - part.top});
    for (const SDL_Rect& part : parts)
    {
        auto* to = static_cast<std::uint8_t*>(surface->pixels) + part.y * surface->pitch +
                   part.x * surface->format->BytesPerPixel;
        SDL_ConvertPixels(part.w, part.h, SDL_PIXELFORMAT_RGBA32, &picture.Pixels()[part.y * surface->w + part.x],
                          surface->w * 4, surface->format->format, to, surface->pitch);
    }
    if (!parts.empty()) SDL_UpdateWindowSurfaceRects(window, parts.data(), static_cast<int>(parts.size()));
}

std::vector<Window::Event> Window::Poll()
{
    if (m_parts->isPaused) SDL_WaitEventTimeout(nullptr, 100); // in the background: save the battery

    m_parts->FollowTextTarget();
    std::vector<Event> windowEvents;
    SDL_Event event;
    while (SDL_PollEvent(&event)) m_parts->Poll(event, windowEvents);
    return windowEvents;
}

void Window::Parts::FollowTextTarget()
{
    const std::optional<Rect> target = TextInput::Target();
    if (textTarget == target) return;
    if (textTarget) // another field's turn comes with the next frame: the input method may need a moment to let go of this one
    {
        textTarget.reset();
        return SDL_StopTextInput();
    }

    textTarget = target;
    int width = 1, height = 1;
    SDL_GetWindowSize(window, &width, &height);
    const auto points = [perPixel = static_cast<float>(width) / Size().x](float pixels) {
        return static_cast<int>(pixels * perPixel);
    };
    SDL_Rect box{points(target->min.x), height - points(target->max.y), points(target->Width()),
                 points(target->Height())};
    SDL_SetTextInputRect(&box);
    SDL_StartTextInput();
    // Only now some input methods hand over what was composed in the last field, which has long taken it.
    SDL_PumpEvents();
    SDL_FlushEvents(SDL_TEXTEDITING, SDL_TEXTINPUT);
    isComposing = false;
}

void Window::Parts::ReadText(const char* text)
{
    const bool isComposed = std::exchange(isComposing, false);
    if (textTarget && (isComposed || !isCommand)) TextInput::Send({TextInput::Edit::Insert, text});
}

void Window::Parts::ReadComposition(const char* text, int cursor)
{
    if (!textTarget) return; // it was begun in the last field
    isComposing |= text[0] != 0;
    TextInput::Send({TextInput::Edit::Compose, text, cursor});
}

void Window::Parts::Poll(const SDL_Event& event, std::vector<Event>& windowEvents)
{
    const bool isInput = event.type >= SDL_KEYDOWN && event.type < SDL_CLIPBOARDUPDATE; // of keys, mouse or fingers
    if (isInput) FramePace::StaySmooth();
    switch (event.type)
    {
    case SDL_QUIT: windowEvents.push_back(Event::Quit); break;
    case SDL_APP_WILLENTERBACKGROUND: SetPaused(true, windowEvents); break;
    case SDL_APP_DIDENTERFOREGROUND: SetPaused(false, windowEvents); break;
    case SDL_WINDOWEVENT: ReadWindowEvent(event.window, windowEvents); break;
    case SDL_RENDER_DEVICE_RESET: PaintOnGraphicsCard(); break; // all textures were lost

    case SDL_FINGERDOWN:
    case SDL_FINGERMOTION:
    case SDL_FINGERUP: ReadTouch(event.tfinger); break;

    case SDL_MOUSEMOTION: Input::MouseMoves(FromMouse(event.motion.x, event.motion.y)); break;
    case SDL_MOUSEBUTTONDOWN:
    case SDL_MOUSEBUTTONUP:
        Input::MouseMoves(FromMouse(event.button.x, event.button.y));
        for (const auto& [button, meaning] : Buttons)
            if (event.button.button == button) Input::MouseButton(meaning, event.type == SDL_MOUSEBUTTONDOWN);
        break;
    case SDL_MOUSEWHEEL: Input::WheelTurns({event.wheel.preciseX, event.wheel.preciseY}); break;

    case SDL_DISPLAYEVENT:
        if (event.display.event != SDL_DISPLAYEVENT_ORIENTATION) break;
        Screen::SetOrientation(event.display.data1 == SDL_ORIENTATION_LANDSCAPE_FLIPPED
                                   ? Screen::Orientation::LandscapeRight
                                   : Screen::Orientation::LandscapeLeft);
        break;

    case SDL_KEYDOWN:
    case SDL_KEYUP: ReadKey(event.key); break;

    case SDL_TEXTINPUT: ReadText(event.text.text); break;
    case SDL_TEXTEDITING: ReadComposition(event.edit.text, event.edit.start); break;
    case SDL_TEXTEDITING_EXT:
        ReadComposition(TextFromSdl(event.editExt.text, SDL_free).get(), event.editExt.start);
        break;
    }
}

void Window::Parts::ReadTouch(const SDL_TouchFingerEvent& finger)
{
    if (!IsOnScreen(finger)) return;
    const int id = static_cast<int>(finger.fingerId);
    if (finger.type == SDL_FINGERDOWN) Input::TouchBegins(id, FromPart(finger.x, finger.y));
    if (finger.type == SDL_FINGERMOTION) Input::TouchMoves(id, FromPart(finger.x, finger.y));
    if (finger.type == SDL_FINGERUP) Input::TouchEnds(id);
}

void Window::Parts::ReadKey(const SDL_KeyboardEvent& event)
{
    isCommand = IsCtrlAloneHeld(event.keysym.mod);
    if (AsksForFullScreen(event)) return WindowPlace::ToggleFullScreen(window);
    for (const auto& [key, meaning] : Keys)
        if (event.keysym.sym == key && !event.repeat) Input::KeyMoves(meaning, event.type == SDL_KEYDOWN);
    if (event.type == SDL_KEYDOWN) ReadEditKey(event.keysym);
}

void Window::Parts::ReadWindowEvent(const SDL_WindowEvent& event, std::vector<Event>& windowEvents)
{
    isWiped = true;
    switch (event.event)
    {
    case SDL_WINDOWEVENT_SIZE_CHANGED: Screen::SetSize(Size()); break;
    case SDL_WINDOWEVENT_MINIMIZED: SetPaused(true, windowEvents); break;
    case SDL_WINDOWEVENT_RESTORED: SetPaused(false, windowEvents); break;
    case SDL_WINDOWEVENT_FOCUS_GAINED:
        FramePace::StaySmooth();
        windowEvents.push_back(Event::FocusGained);
        break;
    case SDL_WINDOWEVENT_FOCUS_LOST:
        FramePace::Relax();
        windowEvents.push_back(Event::FocusLost);
        break;
    }
    // Only while somebody plays may the game keep the screen from blanking, and from locking.
    const bool isPlayed = !isPaused && SDL_GetWindowFlags(window) & SDL_WINDOW_INPUT_FOCUS;
    isPlayed ? SDL_DisableScreenSaver() : SDL_EnableScreenSaver();
}

void Window::ComeForward()
{
    SDL_PumpEvents(); // it may have been minimised during this frame
    const Uint32 state = SDL_GetWindowFlags(m_parts->window);
    // From another desktop no window can come, and to restore it waits until the player goes there. But the panel shows that it calls.
    if (!(state & SDL_WINDOW_INPUT_FOCUS)) SDL_FlashWindow(m_parts->window, SDL_FLASH_UNTIL_FOCUSED);
    if (state & SDL_WINDOW_MINIMIZED) SDL_RestoreWindow(m_parts->window);
    SDL_RaiseWindow(m_parts->window);
}

void Window::Parts::SetPaused(bool paused, std::vector<Event>& windowEvents)
{
    if (std::exchange(isPaused, paused) == paused) return;
    windowEvents.push_back(paused ? Event::Paused : Event::Resumed);
    if (paused) Input::AllTouchesAreCancelled(); // nobody will tell when they end
}
