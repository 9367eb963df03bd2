/*
 * Plays generated sounds whose samples all hold one known value, so that a mix can be read off as
 * a sum. The tests without an open device look at the history of playback, while those with one
 * let SDL write its output to a file and count samples there. Audio keeps its state between tests,
 * so the history is emptied and the volumes are put back around the checks that depend on them.
 */
#include "engine/sound/Audio.h"
#include "engine/sound/AudioDevice.h"

#include "engine/base/Folders.h"
#include "engine/base/Log.h"
#include "engine/time/Clock.h"

#include <SDL.h>
#include <gtest/gtest.h>

#include <filesystem>
#include <fstream>
#include <thread>

namespace
{
constexpr int Rate = 44100;

// Half a second of one steady value, which is easy to find in the mixed output.
std::string WriteWav(const std::string& name, std::int16_t value)
{
    const std::string file = testing::TempDir() + name + ".wav";
    std::ofstream out(file, std::ios::binary);
    // Writes the first bytes of n as they lie in memory, which on a little-endian machine is the
    // byte order that WAV wants.
    const auto number = [&](std::uint32_t n, int bytes) { out.write(reinterpret_cast<const char*>(&n), bytes); };
    // 22050 frames of 4 bytes, two 16-bit channels, make 88200 bytes.
    const std::uint32_t size = Rate / 2 * 4;
    out << "RIFF";
    number(36 + size, 4);
    out << "WAVEfmt ";
    // The format chunk in its fixed order: its length of 16, 1 for PCM, two channels, frames a
    // second, bytes a second, bytes a frame, bits a sample.
    number(16, 4), number(1, 2), number(2, 2), number(Rate, 4), number(Rate * 4, 4), number(4, 2), number(16, 2);
    out << "data";
    number(size, 4);
    for (std::uint32_t i = 0; i < size / 2; i++) number(static_cast<std::uint16_t>(value), 2);
    return file;
}

// Empties the history into readable lines. Kinds is indexed by the number of played.kind, so its
// order has to follow that enumeration.
std::vector<std::string> Story()
{
    constexpr const char* Kinds[] = {"music ", "silence after ", "sound "};
    std::vector<std::string> story;
    for (const Audio::Playback& played : Audio::TakeHistory()) story.push_back(Kinds[played.kind] + played.name);
    return story;
}

TEST(Audio, RecordsPlaybackWithoutADevice)
{
    const auto tune = AudioClip::Load(WriteWav("tune", 1000)), click = AudioClip::Load(WriteWav("click", 2000));
    ASSERT_TRUE(tune && click);
    // Drops whatever earlier tests have played.
    Audio::TakeHistory();
    Audio::PlayMusic(tune);
    Audio::PlayMusic(AudioClip::Load(tune->file));
    Audio::PlaySound(click);
    Audio::SetMusicOn(false);
    Audio::PlayMusic(tune);
    Audio::SetMusicOn(true);
    Audio::PlayMusic(nullptr);
    Audio::StopMusic();

    // The five calls after the click add one entry between them. Asking for music while it is off,
    // or turning it on again, isn't recorded as a new start.
    EXPECT_EQ(Story(), (std::vector<std::string>{"music tune", "music tune", "sound click", "silence after tune"}));
    Audio::SetSoundVolume(0.5f);
    Audio::PlaySound(click);
    EXPECT_EQ(Audio::TakeHistory().back().volume, 0.5f);
    Audio::SetSoundVolume(1);

    for (int i = 0; i < 1000; i++) Audio::PlaySound(click);
    EXPECT_LT(Story().size(), 1000u);
}

TEST(Audio, ABadFileIsNoneAndLoggedOnce)
{
    int lines = 0;
    const Log::Listener listener([&](LogLevel, std::string_view) { lines++; });
    EXPECT_FALSE(AudioClip::Load(testing::TempDir() + "missing.ogg"));
    EXPECT_FALSE(AudioClip::Load(Folders::Game("/CMakeLists.txt")));
    EXPECT_FALSE(AudioClip::LoadAsset(Folders::Art("/Assets/Duviriz/Sound/ui/coin.ogg"))) << "a path is no address";
    EXPECT_EQ(lines, 3);
}

TEST(Audio, AMissingDeviceIsLoggedOnce)
{
    int lines = 0;
    const Log::Listener listener([&](LogLevel, std::string_view) { lines++; });
    // Set before OpenDevice, because SDL reads the variables when it starts its audio driver, and
    // unset below so that later tests don't inherit them.
    setenv("SDL_AUDIODRIVER", "alsa", 1);
    setenv("AUDIODEV", "no-such-device", 1);
    testing::internal::CaptureStderr();
    EXPECT_FALSE(Audio::OpenDevice());
    EXPECT_EQ(testing::internal::GetCapturedStderr(), "") << "the sound library prints nothing itself";
    EXPECT_EQ(lines, 1);
    unsetenv("AUDIODEV");
    unsetenv("SDL_AUDIODRIVER");
}

// SDL can write what it would play to a file.
class AudioFile
{
public:
    // Has to exist before the device is opened. The delay of 1 ms between buffers lets SDL write
    // faster than real time.
    explicit AudioFile(const char* name) : m_name(testing::TempDir() + name)
    {
        setenv("SDL_AUDIODRIVER", "disk", 1);
        setenv("SDL_DISKAUDIOFILE", m_name.c_str(), 1);
        setenv("SDL_DISKAUDIODELAY", "1", 1);
    }
    ~AudioFile() { unsetenv("SDL_AUDIODRIVER"); }

    // Waits for seconds of sound, not of the clock: 1.3 are 1.3 * 44100 * 4 = 229320 more bytes.
    // The device must be open, as file_size throws without a file. It gives up after about 30
    // seconds.
    void WaitForSeconds(double seconds) const
    {
        const auto written = [&] { return std::filesystem::file_size(m_name) / (Rate * 4.0); };
        const double end = written() + seconds;
        for (int i = 0; i < 3000 && written() < end; i++) std::this_thread::sleep_for(std::chrono::milliseconds(10));
    }
    std::vector<std::int16_t> Played() const
    {
        std::ifstream in(m_name, std::ios::binary);
        std::vector<std::int16_t> played(std::filesystem::file_size(m_name) / 2);
        in.read(reinterpret_cast<char*>(played.data()), played.size() * 2);
        return played;
    }

private:
    std::string m_name;
};

TEST(Audio, MixesMusicAndSounds)
{
    const AudioFile output("played.raw");
    ASSERT_TRUE(Audio::OpenDevice());

    const auto tune = AudioClip::Load(WriteWav("tune", 1000)), click = AudioClip::Load(WriteWav("click", 4000));
    Audio::SetMusicVolume(0.5f);
    Audio::PlayMusic(tune);
    Audio::PlaySound(click);
    Audio::PlaySound(click);
    output.WaitForSeconds(1.3);
    Audio::CloseDevice();
    Audio::SetMusicVolume(1);

    const std::vector<std::int16_t> played = output.Played();
    const auto longer = [&](int value) { return std::ranges::count(played, value) / (Rate * 2.0); };
    // At half volume the tune gives 500, and two clicks add 4000 each, so 8500 lasts as long as a
    // click. A plain 500 can come only from the tune's later rounds.
    EXPECT_NEAR(longer(500 + 4000 + 4000), 0.5, 0.05) << "both clicks over the tune";
    EXPECT_GT(longer(500), 0.5) << "the tune goes on after its own length";
}

TEST(Audio, PlaysTheTakesOfASoundByTurns)
{
    const auto tap = AudioClip::Load(WriteWav("tap", 1000));
    WriteWav("tap.2", 2000), WriteWav("tap.3", 4000);
    const AudioFile output("taps.raw");
    ASSERT_TRUE(Audio::OpenDevice());
    Audio::TakeHistory();
    for (int i = 0; i < 4; i++) Audio::PlaySound(tap);
    output.WaitForSeconds(0.8);
    Audio::CloseDevice();
    // Four plays of three takes come round to the first again, so the sum is 8000. Half a second
    // of it in two channels would be 44100 samples, of which half must be found.
    EXPECT_GT(std::ranges::count(output.Played(), 1000 + 2000 + 4000 + 1000), Rate / 2);
    EXPECT_EQ(Story(), std::vector<std::string>(4, "sound tap"));
}

TEST(Audio, TheMusicComesBackWithTheDevice)
{
    const AudioFile first("first.raw");
    ASSERT_TRUE(Audio::OpenDevice());
    Audio::PlayMusic(AudioClip::Load(WriteWav("tune", 1000)));
    // Points SDL at another file while the first device is still open, so what lands in second.raw
    // comes from a device opened later.
    const AudioFile second("second.raw");
    constexpr Uint32 AnyDevice = 2;
    SDL_Event lost{.adevice = {.type = SDL_AUDIODEVICEREMOVED, .which = AnyDevice}};
    // The removal is just an event in SDL's queue, and must be there before KeepDevice looks for
    // it.
    SDL_PushEvent(&lost);
    Audio::KeepDevice();
    second.WaitForSeconds(0.2);
    Audio::CloseDevice();
    EXPECT_GT(std::ranges::count(second.Played(), 1000), Rate / 10);
}
} // namespace
