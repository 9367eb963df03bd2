/*
 * Plays the start film in a booted game and checks how it ends: by itself, by a skip or because it
 * can't be read. Callbacks add their words to calls, which shows who was told, in which order and
 * how often. Frames move the film on, and a painter is passed where a picture has to be decoded.
 */
#include "boot/StartVideo.h"
#include "boot/StartTest.h"
#include "engine/drawing/PicturePainter.h"
#include "engine/drawing/Screen.h"

namespace
{
class StartVideoTest : public StartTest
{
protected:
    static constexpr const char* Film = "Assets/Duviriz/RidurovOzaze/Video/start.ivf";

    StartVideoTest() { Boot(); }
    Ref<StartVideo> Play() { return StartVideo::LoadAndPlay(Record("ended ")); }
    Action<> Record(const char* name)
    {
        return [this, name] { calls += name; };
    }

    std::string calls;
};
} // namespace

TEST_F(StartVideoTest, TheLatestWaiterIsCalledOnceAtTheEndOrOnSkip)
{
    Ref<StartVideo> video = Play();
    video->ShowSkip(Record("replaced "));
    video->ShowSkip(Record("waiter "));
    game->Pause();
    // Longer than the film's six seconds, so without the pause it would have ended by now.
    Run(7);
    EXPECT_EQ(calls, "") << "it waits until somebody sees it";
    game->Resume();
    while (calls.empty() && Clock::Now() < 20) Run(FrameTime);
    // A waiter that comes after the end must still be called, or whoever asks too late would wait
    // forever.
    video->ShowSkip(Record("late "));
    Run(0.3);
    EXPECT_EQ(std::exchange(calls, ""), "ended waiter late ");
    EXPECT_FALSE(video);

    GUserData::Instance().SetPlayedStartVideo(false);
    video = Play();
    video->ShowSkip(Record("waiter "));
    Run(0.3);
    Tap("VideoStart(Clone)/SkipButton");
    Run(0.3);
    // A skip calls the waiter but not the callback for the film's end.
    EXPECT_EQ(calls, "waiter ");
    EXPECT_FALSE(video);
    EXPECT_TRUE(GUserData::Instance().PlayedStartVideo());
}

TEST_F(StartVideoTest, TheFilmFillsEveryScreenFromABlueSkyToAGreenMeadow)
{
    const auto strongestChannel = [](std::uint32_t pixel) {
        const auto channels = std::bit_cast<std::array<std::uint8_t, 4>>(pixel);
        // Leaves out the fourth byte, the alpha, and uses the position of the largest of the other
        // three as an index into "RGB".
        return "RGB"[std::max_element(channels.begin(), channels.end() - 1) - channels.begin()];
    };
    const auto film = VideoDecoder::Load(Film);
    ASSERT_TRUE(film);
    EXPECT_EQ(film->Seconds(), 6);
    PicturePainter painter;
    // From 5:4 to 22:9, so the film is cropped at its sides on some screens and at top and bottom
    // on others, or stretched.
    for (const Vec2 screen : {Vec2{1280, 1024}, {1024, 768}, {1280, 720}, {1440, 720}, {1760, 720}})
    {
        Screen::SetSize(screen);
        const Ref<StartVideo> video = Play();
        Run(0.5);
        game->Frame(FrameTime, &painter);
        // The last pixel of the first row, then the last of all: two corners that a film with bars
        // around it would leave uncovered.
        EXPECT_EQ(strongestChannel(painter.Pixels()[painter.Width() - 1]), 'B') << screen.x << "x" << screen.y;
        EXPECT_EQ(strongestChannel(painter.Pixels().back()), 'G') << screen.x << "x" << screen.y;
        video->GetNode().Destroy();
    }
    Screen::SetSize({1440, 720});
}

TEST_F(StartVideoTest, AFilmThatCannotBeReadCountsAsEnded)
{
    // An IVF file has a header of 32 bytes and 12 more before each frame, so the first frame's
    // data starts at 44.
    constexpr std::size_t FirstFrameAt = 44;
    const std::string whole = *Assets::LoadText(Film);
    // Nothing at all, a wrong header, a file cut short, and a film whose headers are whole but
    // whose first frame begins with zeros.
    const std::string broken[] = {"", "a text that is long enough to be a film's header", whole.substr(0, 100),
                                  std::string(whole).replace(FirstFrameAt, 8, 8, '\0')};
    PicturePainter painter;
    for (const std::string& bytes : broken)
    {
        Break(Film, bytes);
        Play();
        Run(FrameTime);
        // Damage inside a frame shows only on decoding, so a film that hasn't ended yet gets one
        // drawn frame.
        if (calls.empty()) game->Frame(FrameTime, &painter); // only drawing decodes
        Run(0.3);
        EXPECT_EQ(std::exchange(calls, ""), "ended ") << &bytes - broken;
    }
}
