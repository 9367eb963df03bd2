/*
 * Tests the window with SDL's dummy driver by pushing SDL events and reading what comes out as
 * input, text, window events and settings. WindowTest opens a window of 800 by 400 for each test,
 * and its Poll() queues events, lets the window read them and ends the input frame.
 * ScreenPainterTest goes without a Window: it draws one frame on the graphics card and one with
 * PicturePainter and compares their pixels. SDL, Input, Screen, Settings and the environment are
 * shared by the whole process, so fixtures and tests put back what they change.
 */
#include "engine/window/Window.h"
#include "engine/drawing/PicturePainter.h"

#include "engine/base/Log.h"
#include "engine/drawing/Pixel.h"
#include "engine/drawing/Screen.h"
#include "engine/drawing/ScreenPainter.h"
#include "engine/drawing/Texture.h"
#include "engine/input/Input.h"
#include "engine/input/TextInput.h"
#include "engine/system/Device.h"
#include "engine/system/Files.h"
#include "engine/system/Settings.h"

#include <SDL.h>
#include <gtest/gtest.h>
#include <sanitizer/lsan_interface.h>
#include <sys/stat.h>

namespace
{
// Holds a setting of the environment, or its absence, while it lives.
class Environment
{
public:
    Environment(const char* name, const char* value) : m_name(name)
    {
        // Copied, because setenv() may invalidate the pointer from getenv(). An empty optional
        // stands for an unset variable, which differs from an empty value.
        if (const char* before = getenv(name)) m_before = before;
        Set(value);
    }
    ~Environment() { Set(m_before ? m_before->c_str() : nullptr); }
    Environment(const Environment&) = delete;

private:
    void Set(const char* value) { value ? setenv(m_name, value, 1) : unsetenv(m_name); }

    // Only the pointer is kept, so the name must outlive the object; the tests pass literals.
    const char* m_name;
    std::optional<std::string> m_before;
};

class WindowTest : public testing::Test
{
protected:
    WindowTest()
    {
        Input::Forget(); // an earlier test may have left a finger down
        m_window = Window::Open("Test", 800, 400);
        // Takes the events of the opening itself, so that a test's first Poll() returns only its
        // own.
        Poll();
    }
    ~WindowTest() override
    {
        m_window.reset();
        Screen::SetSize(m_screenBefore);
        Input::Forget();
    }

    // SDL_PushEvent() copies the event, so a local one will do. Input::NextFrame() comes after the
    // window's Poll(), and the tests then read the touches and keys that these events led to.
    std::vector<Window::Event> Poll(std::initializer_list<SDL_Event> events = {})
    {
        for (SDL_Event event : events) SDL_PushEvent(&event);
        std::vector<Window::Event> windowEvents = m_window->Poll();
        Input::NextFrame();
        return windowEvents;
    }
    // SDL gives x and y as parts of the window, from 0 to 1, counted from the upper left. The ID
    // is the same each time, so down, motion and up belong to one finger.
    static SDL_Event Finger(Uint32 type, float x, float y)
    {
        return {.tfinger = {.type = type, .fingerId = 7, .x = x, .y = y}};
    }
    static SDL_Event Change(Uint8 what) { return {.window = {.type = SDL_WINDOWEVENT, .event = what}}; }

    // The order matters: members are initialized from top to bottom before the constructor's body,
    // so the size is read before Window::Open() changes it, and the driver is set before SDL looks
    // for one.
    const Vec2 m_screenBefore = Screen::Size();
    const Environment m_driver{"SDL_VIDEODRIVER", "dummy"};
    std::unique_ptr<Window> m_window;
};

TEST_F(WindowTest, ForwardsInput)
{
    ASSERT_TRUE(m_window);
    EXPECT_EQ(Screen::Size(), Vec2(800, 400));

    Poll({Finger(SDL_FINGERDOWN, 0.25f, 0.25f)});
    ASSERT_EQ(Input::Touches().size(), 1u);
    // 0.25 * 800 = 200, and 400 - 0.25 * 400 = 300, as SDL counts y downwards.
    EXPECT_EQ(Input::Touches()[0].position, Vec2(200, 300)) << "from the lower left";
    Poll({Finger(SDL_FINGERMOTION, 0.5f, 0.25f)});
    EXPECT_EQ(Input::Touches()[0].position, Vec2(400, 300));
    Poll({Finger(SDL_FINGERUP, 0.5f, 0.25f)});
    EXPECT_EQ(Input::Touches()[0].phase, Input::Phase::Ended);

    Poll({{.button = {.type = SDL_MOUSEBUTTONDOWN, .button = SDL_BUTTON_LEFT, .x = 100, .y = 100}},
          {.key = {.type = SDL_KEYDOWN, .keysym = {.sym = SDLK_ESCAPE}}},
          {.key = {.type = SDL_KEYDOWN, .keysym = {.sym = SDLK_KP_ENTER}}}});
    EXPECT_TRUE(Input::IsPressed(Input::Button::Left));
    // The mouse comes in pixels instead of parts: 400 - 100 = 300.
    EXPECT_EQ(Input::MousePosition(), Vec2(100, 300));
    EXPECT_TRUE(Input::IsPressed(Input::Key::Back));
    EXPECT_TRUE(Input::IsPressed(Input::Key::Submit));
}

TEST_F(WindowTest, ForwardsTextWhileAFieldWantsIt)
{
    EXPECT_FALSE(SDL_IsTextInputActive());
    TextInput::Start({{100, 100}, {300, 150}});
    Poll();
    EXPECT_TRUE(SDL_IsTextInputActive());

    SDL_SetClipboardText("pasted");
    // The receiver of an extended editing event has to free its text with SDL_free(), hence the
    // copy. A repeated key press deletes as a first one would, and the release adds no event.
    Poll({{.edit = {.type = SDL_TEXTEDITING, .text = "かん", .start = 2}},
          {.editExt = {.type = SDL_TEXTEDITING_EXT, .text = SDL_strdup("かんじ"), .start = 3}},
          {.text = {.type = SDL_TEXTINPUT, .text = "漢字"}},
          {.key = {.type = SDL_KEYDOWN, .repeat = 1, .keysym = {.sym = SDLK_BACKSPACE}}},
          {.key = {.type = SDL_KEYUP, .keysym = {.sym = SDLK_BACKSPACE}}},
          {.key = {.type = SDL_KEYDOWN, .keysym = {.sym = SDLK_v, .mod = KMOD_LCTRL}}}});
    using TextInput::Edit;
    std::vector<std::tuple<Edit, std::string, int>> typed;
    for (const TextInput::Event& event : TextInput::TakeEvents())
        typed.emplace_back(event.edit, event.text, event.cursor);
    EXPECT_EQ(typed, (decltype(typed){{Edit::Compose, "かん", 2},
                                      {Edit::Compose, "かんじ", 3},
                                      {Edit::Insert, "漢字", 0},
                                      {Edit::Backspace, "", 0},
                                      {Edit::Insert, "pasted", 0}}));
    TextInput::Stop();
    Poll();
    EXPECT_FALSE(SDL_IsTextInputActive());
}

// Joins composed and inserted text alike, in the order of the events. The events are used up, so
// each call returns only what came since the last.
std::string TakeText()
{
    std::string text;
    for (const TextInput::Event& event : TextInput::TakeEvents()) text += event.text;
    return text;
}

TEST_F(WindowTest, PastesOnAnyKeyboard)
{
    TextInput::Start({{100, 100}, {300, 150}});
    Poll();
    SDL_SetClipboardText("pasted");
    // A scancode names the place of a key, and a keycode the letter that the layout puts there.
    // Given both, a test can press the V key of any layout.
    const auto key = [](SDL_Scancode place, SDL_Keycode letter, Uint16 modifiers) {
        return SDL_Event{.key = {.type = SDL_KEYDOWN, .keysym = {.scancode = place, .sym = letter, .mod = modifiers}}};
    };
    // Takes exactly four bytes with the final zero: the Cyrillic letter has two and is filled up
    // with a zero, the Thai and the Korean one have three.
    const auto text = [](const char(&letters)[4]) {
        SDL_Event event{.text = {.type = SDL_TEXTINPUT}};
        std::copy_n(letters, 4, event.text.text);
        return event;
    };
    constexpr SDL_Keycode RussianM = 0x43C, ThaiO = 0xE2D;
    // The layout has no Latin letter at this place, so the place decides and Ctrl pastes. The text
    // event after the shortcut is swallowed, or the letter would follow the pasted text.
    Poll({key(SDL_SCANCODE_V, RussianM, KMOD_LCTRL), text("м\0")});
    EXPECT_EQ(TakeText(), "pasted");
    Poll({key(SDL_SCANCODE_V, ThaiO, KMOD_NONE), text("อ")});
    EXPECT_EQ(TakeText(), "อ");
    // Here the place holds a Latin letter, so the letter decides and nothing is pasted.
    Poll({key(SDL_SCANCODE_V, SDLK_k, KMOD_LCTRL)});
    EXPECT_EQ(TakeText(), "") << "the V of a Latin keyboard may lie elsewhere";
    // Three texts are joined here: the open composition, the pasted one and the finished syllable.
    // Unlike above, the text after the shortcut is kept, since a composition was open when the
    // shortcut came.
    Poll({{.edit = {.type = SDL_TEXTEDITING, .text = "한"}}, key(SDL_SCANCODE_V, SDLK_v, KMOD_LCTRL), text("한")});
    EXPECT_EQ(TakeText(), "한pasted한") << "what is composed is complete now";
    TextInput::Stop();
}

// Some input methods hand over their last syllable after the field has taken it itself.
TEST_F(WindowTest, TextOfOneFieldDoesntComeIntoTheNext)
{
    const SDL_Event late{.text = {.type = SDL_TEXTINPUT, .text = "한"}};
    const SDL_Event composed{.edit = {.type = SDL_TEXTEDITING, .text = "하"}};
    TextInput::Start({{100, 100}, {300, 150}});
    Poll();
    // The second field starts without a Stop() in between. What comes in its first two polls is
    // dropped, composition and text alike, though SDL's text input is on. From the third poll on,
    // text counts.
    TextInput::Start({{100, 300}, {300, 350}});
    Poll({composed, late});
    Poll({late});
    EXPECT_TRUE(SDL_IsTextInputActive());
    EXPECT_EQ(TakeText(), "");
    Poll({late});
    EXPECT_EQ(TakeText(), "한");
    TextInput::Stop();
}

TEST_F(WindowTest, ReportsPauseFocusAndQuit)
{
    using Event = std::vector<Window::Event>;
    Poll({Finger(SDL_FINGERDOWN, 0.5f, 0.5f)});
    EXPECT_EQ(Poll({Change(SDL_WINDOWEVENT_FOCUS_LOST), Change(SDL_WINDOWEVENT_MINIMIZED)}),
              (Event{Window::Event::FocusLost, Window::Event::Paused}));
    // Cancelled and not Ended, so that a lost focus can be told from a lifted finger.
    EXPECT_EQ(Input::Touches().at(0).phase, Input::Phase::Cancelled);
    EXPECT_EQ(Poll({{.type = SDL_APP_WILLENTERBACKGROUND}}), Event{}) << "it was reported already";
    EXPECT_EQ(Poll({Change(SDL_WINDOWEVENT_RESTORED), {.type = SDL_QUIT}}),
              (Event{Window::Event::Resumed, Window::Event::Quit}));

    // Press and pause come in the same Poll(), so the touch leaves no entry at all. The finger
    // above was down a frame earlier and is still listed as cancelled.
    Poll({Finger(SDL_FINGERDOWN, 0.5f, 0.5f), Change(SDL_WINDOWEVENT_MINIMIZED)});
    EXPECT_TRUE(Input::Touches().empty()) << "it would lie there for ever";
}

// The dummy screen has 1024 x 768 pixels.
TEST_F(WindowTest, OpensAsItWasClosedAsFarAsItFits)
{
    const std::string folder = testing::TempDir() + "window";
    Files::MakeFolder(folder);
    Settings::Open(folder);
    // The old window is closed first, as its closing saves the size and state that the next one
    // reads. The assignment alone would open the new window before it destroys the old.
    const auto reopen = [&](int width, int height) {
        m_window.reset();
        m_window = Window::Open("Test", width, height);
        Poll();
        return Screen::Size();
    };
    // The window is found by ID 1 after each reopening too, so SDL's numbering has to start anew
    // with each Window. A size of 31 by 40 isn't restored; 640 by 320 has the 2:1 shape that was
    // asked for.
    SDL_SetWindowSize(SDL_GetWindowFromID(1), 31, 40);
    EXPECT_EQ(reopen(800, 400), Vec2(640, 320)) << "the game must stay readable";
    SDL_SetWindowSize(SDL_GetWindowFromID(1), 700, 500);
    // Large enough, so it is kept as it is, though it isn't 2:1.
    EXPECT_EQ(reopen(800, 400), Vec2(700, 500));
    EXPECT_EQ(SDL_GetWindowFlags(SDL_GetWindowFromID(1)) & SDL_WINDOW_FULLSCREEN, 0u);

    const SDL_Event f11{.key = {.type = SDL_KEYDOWN, .keysym = {.sym = SDLK_F11}}};
    const SDL_Event altEnter{.key = {.type = SDL_KEYDOWN, .keysym = {.sym = SDLK_RETURN, .mod = KMOD_LALT}}};
    // F11 fills the screen, and the next window opens filling it too.
    Poll({f11});
    EXPECT_EQ(reopen(800, 400), Vec2(1024, 768));
    // Alt+Enter leaves the full screen, and its Enter must not reach the game as Submit.
    Poll({altEnter});
    EXPECT_FALSE(Input::IsPressed(Input::Key::Submit));
    EXPECT_EQ(SDL_GetWindowFlags(SDL_GetWindowFromID(1)) & SDL_WINDOW_FULLSCREEN, 0u);

    for (const char* box : {"", "no box", "0 0 0 0"})
    {
        // Closed before the text is set, or the closing would save a proper box over it.
        m_window.reset();
        Settings::SetText("window.box", box);
        // None of these boxes can be used, so the size asked for counts. It is too wide for the
        // screen: 1016 / 2048 is about 0.496, which turns the height of 1024 into 508.
        m_window = Window::Open("Test", 2048, 1024);
        EXPECT_EQ(Screen::Size(), Vec2(1016, 508)) << "smaller, in the same shape";
    }
    m_window.reset();
    // Comes after the closing, which would otherwise save a box again.
    Settings::DeleteAll();
}

TEST_F(WindowTest, ComesBackFromTheFullScreenThoughItsMonitorIsGone)
{
    const std::string folder = testing::TempDir() + "monitor";
    Files::MakeFolder(folder);
    Settings::Open(folder);
    const SDL_Event f11{.key = {.type = SDL_KEYDOWN, .keysym = {.sym = SDLK_F11}}};
    SDL_Window* window = SDL_GetWindowFromID(1);
    // Goes to the full screen and back. x and y are copies, so they can also take the position
    // that SDL reports.
    const auto returnTo = [&](int x, int y) {
        SDL_SetWindowSize(window, 800, 400);
        SDL_SetWindowPosition(window, x, y);
        Poll({f11});
        Poll({f11});
        SDL_GetWindowPosition(window, &x, &y);
        return Vec2(x, y);
    };
    // The screen ends at 1024. At 1000 a strip of 24 pixels still shows, so the place is kept.
    // 1100 lies beyond, so the window is centred in 1016 by 720, which puts it at (108, 160).
    EXPECT_EQ(returnTo(1000, 100), Vec2(1000, 100)) << "a corner can still be seen";
    EXPECT_EQ(returnTo(1100, 100), Vec2((1016 - 800) / 2, (720 - 400) / 2));
    m_window.reset();
    Settings::DeleteAll();
}

TEST_F(WindowTest, ShowsFramesWithoutAGraphicsCardSixtyTimesASecond)
{
    const auto start = std::chrono::steady_clock::now();
    for (int frame = 0; frame < 7; frame++)
    {
        m_window->Painter().Begin(800, 400, {1, 0, 0, 1});
        m_window->Painter().End();
        m_window->Show();
    }
    const std::chrono::duration<double> time = std::chrono::steady_clock::now() - start;
    // Seven frames have six pauses of 1/60 second between them, as the first may be shown at once.
    // 5.9 leaves a little room.
    EXPECT_GT(time.count(), 5.9 / 60);

    const SDL_Surface* shown = SDL_GetWindowSurface(SDL_GetWindowFromID(1));
    ASSERT_TRUE(shown);
    Uint8 r, g, b;
    SDL_GetRGB(static_cast<const Uint32*>(shown->pixels)[shown->w], shown->format, &r, &g, &b);
    EXPECT_EQ(Pixel(r, g, b), Pixel(255, 0, 0));
}

TEST_F(WindowTest, ABrowserDoesntWriteIntoTheLog)
{
    const std::string folder = testing::TempDir() + "browser", visit = folder + "/visit";
    Files::MakeFolder(folder);
    // Left from an earlier run, this file would end the waiting below at once.
    Files::Remove(visit);
    // Takes the place of the system's own opener. It writes to stderr first and to the visit file
    // last, so once that file has text, a line that got through would already be captured.
    ASSERT_TRUE(Files::Write(folder + "/xdg-open", "#!/bin/sh\necho \"a page\" >&2\necho \"$1\" >" + visit + "\n"));
    chmod((folder + "/xdg-open").c_str(), S_IRWXU);

    // The folder goes before the others in PATH, so its xdg-open is found first.
    const Environment path("PATH", (folder + ":" + getenv("PATH")).c_str());
    testing::internal::CaptureStderr();
    EXPECT_TRUE(Device::ShowWebPage("https://games.example"));
    while (Files::Read(visit).value_or("").empty()) usleep(1000);
    std::fputs("our own line\n", stderr);
    EXPECT_EQ(testing::internal::GetCapturedStderr(), "our own line\n");
}

TEST(Window, WithoutAScreenThereIsNone)
{
    int lines = 0;
    const Log::Listener listener([&](LogLevel, std::string_view) { lines++; });
    // Without these variables SDL is told of no driver and of no X11 or Wayland display. Opening
    // must then return null and log a single line.
    const Environment driver("SDL_VIDEODRIVER", nullptr), x("DISPLAY", nullptr), wayland("WAYLAND_DISPLAY", nullptr);
    EXPECT_FALSE(Window::Open("Test", 100, 100));
    EXPECT_EQ(lines, 1);
}

// The same frame on the graphics card and in a picture.
class ScreenPainterTest : public testing::Test
{
protected:
    static constexpr int Side = 64;

    void SetUp() override
    {
#if __has_feature(address_sanitizer)
        __lsan_disable(); // graphics drivers don't clean up after themselves
#endif
        if (SDL_InitSubSystem(SDL_INIT_VIDEO) == 0)
            m_window = SDL_CreateWindow("Test", 0, 0, Side, Side, SDL_WINDOW_HIDDEN);
        if (m_window) m_renderer = SDL_CreateRenderer(m_window, -1, SDL_RENDERER_ACCELERATED);
        // Skipping leaves out the test's body, but the destructor still runs, which is why it
        // checks both pointers.
        if (!m_renderer) GTEST_SKIP() << "No graphics card here: " << SDL_GetError();
    }
    ~ScreenPainterTest() override
    {
        if (m_renderer) SDL_DestroyRenderer(m_renderer);
        if (m_window) SDL_DestroyWindow(m_window);
        SDL_QuitSubSystem(SDL_INIT_VIDEO);
#if __has_feature(address_sanitizer)
        // Must be paired with __lsan_disable(), which SetUp() calls even if it skips the test.
        __lsan_enable();
#endif
    }

    void DrawFrame(Painter& painter, const Texture& texture)
    {
        const auto box = [&](const Texture* texture, Rect r, Color color, Blend blend, Rect clip) {
            const PaintColor paint(color);
            const Vertex corners[] = {{r.min, paint, {0, 0}},
                                      {{r.max.x, r.min.y}, paint, {1, 0}},
                                      {r.max, paint, {1, 1}},
                                      {{r.min.x, r.max.y}, paint, {0, 1}}};
            // Two triangles that share the diagonal from corner 0 to corner 2.
            const int indices[] = {0, 1, 2, 0, 2, 3};
            painter.Draw({texture, blend, clip, corners, indices});
        };
        const Rect all{{0, 0}, {Side, Side}};
        painter.Begin(Side, Side, {0.2f, 0.4f, 0.6f, 1});
        box(&texture, {{4, 4}, {44, 44}}, {1, 1, 1, 1}, Blend::Normal, all);
        // Half transparent, and cut by a clip that has fractions and reaches beyond the frame.
        // Both painters must round it alike.
        box(&texture, {{20, 20}, {60, 60}}, {1, 0.5f, 0.5f, 0.5f}, Blend::Normal, {{30.2f, 25.7f}, {50, 70}});
        box(nullptr, {{0, 50}, {64, 58}}, {0.3f, 0.3f, 0, 0.5f}, Blend::Add, all);
        painter.End();
    }

    void Compare(ScreenPainter& screen, const Texture& texture)
    {
        PicturePainter picture;
        DrawFrame(picture, texture);
        DrawFrame(screen, texture);
        std::vector<std::uint32_t> shown(Side * Side);
        ASSERT_EQ(SDL_RenderReadPixels(m_renderer, nullptr, SDL_PIXELFORMAT_RGBA32, shown.data(), Side * 4), 0);
        // Compares red, green and blue, at the shifts 0, 8 and 16, and leaves alpha out. A
        // difference of 3 in 255 allows for rounding.
        for (int i = 0; i < Side * Side; i++)
            for (int shift = 0; shift < 24; shift += 8)
                ASSERT_NEAR(shown[i] >> shift & 255, picture.Pixels()[i] >> shift & 255, 3)
                    << i % Side << ' ' << i / Side;
    }

    // Set before SetUp() starts SDL's video, and put back after the destructor's body has shut it
    // down.
    const Environment m_driver{"SDL_VIDEODRIVER", "offscreen"};
    SDL_Window* m_window = nullptr;
    SDL_Renderer* m_renderer = nullptr;
};

TEST_F(ScreenPainterTest, ShowsWhatAPictureShows)
{
    ScreenPainter screen(m_renderer);
    ASSERT_TRUE(screen.IsUsable());
    Texture texture(4, 4, std::vector(16, Pixel(120, 60, 30, 120)));
    Compare(screen, texture);
    // Changes two texels in a texture that the screen painter has drawn already, so a copy on the
    // graphics card has to follow.
    texture.Put(1, 2, 2, 1, std::array{Pixel(255, 255, 255), Pixel(0, 0, 0)});
    Compare(screen, texture);
    Compare(screen, Texture(3, 5, std::vector(15, Pixel(0, 255, 0))));
}
} // namespace
