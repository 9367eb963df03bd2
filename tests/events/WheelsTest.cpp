/*
 * Spins the lucky wheel and the season's wheel in their dialogs and checks how far they turn and
 * whether the clicks of their sound fit. Each test runs for both, as a Wheel holds the functions
 * and node paths in which the dialogs differ. The fixture loads tables, the UI root and resources
 * before a dialog opens. A test then gives coins and score, opens the page, lets it run for a
 * while and presses the button.
 */
#include "engine/assets/Assets.h"
#include "engine/scene/Template.h"
#include "engine/sound/Audio.h"
#include "events/passes/lucky_wheel/LuckWheelDialog.h"
#include "events/season/state/SeasonHarvest.h"
#include "events/season/wheel/SeasonWheelDialog.h"
#include "popups/rewards/CommonRewardDialog.h"
#include "popups/schedule/ScheduleTest.h"
#include "ui/binding/ZQUIButton.h"
#include "ui/sprites/ZQResourceLoader.h"

#include <SDL_mixer.h>

#include <cstdlib>
#include <cstring>

namespace
{
struct Wheel
{
    const char* name;
    void (*open)();
    Node* (*page)();
    const char *turning, *button; // nodes
    // Full turns that a spin must reach: 7 means at least 7 * 360 = 2520 degrees.
    float leastTurns;
};

template <class Page>
Node* NodeOf()
{
    return ZQUIDialogManager::GetDialog<Page>()->GetNode();
}
// GoogleTest finds this by its name and prints a parameter with it, instead of the struct's bytes.
void PrintTo(const Wheel& wheel, std::ostream* out) { *out << wheel.name; }

class WheelsTest : public ScheduleFixture, public testing::WithParamInterface<Wheel>
{
protected:
    WheelsTest()
    {
        LoadTables({"WheelRewardConfig", "SeasonWheelConfig"});
        Assets::LoadTemplate("Assets/Duviriz/UI_Pub/Prefab/ui_root.prefab")->Instantiate();
        ZQResourceLoader::Instance().LoadResourceAsync();
    }
};
} // namespace

// At ten frames a second the last step of the turning comes after its end.
TEST_P(WheelsTest, TurnsAsFarEachTimeOnASlowPhone)
{
    constexpr double SlowFrame = 0.1;
    user.SetConfigValueIntP2(Key::S_Coin, 1, 100000);
    TheHarvest().IncreaseCurrentPlacementScore(1000);
    GetParam().open();
    Run(2);
    for (int spin = 1; spin <= 2; spin++)
    {
        const Node& wheel = *GetParam().page()->Find(GetParam().turning);
        const float before = wheel.Rotation().z;
        float farthest = 0;
        GetParam().page()->Find(GetParam().button)->Get<ZQUIButton>()->SimTouched();
        for (double time = 0; time < 9; time += SlowFrame)
        {
            scene.Frame(SlowFrame);
            // The farthest angle counts and not the last, so the wheel may come back before the
            // time is over. For this, z has to go on counting beyond 360.
            farthest = std::max(farthest, std::abs(wheel.Rotation().z - before));
        }
        EXPECT_GE(farthest, 360 * GetParam().leastTurns) << spin;
        ZQUIDialogManager::GetDialog<CommonRewardDialog>()->OnClose(); // the wheel comes back
        Run(2);
    }
}

// Seconds from the sound's beginning.
static std::vector<double> ClicksOf(const std::string& address)
{
    // Two channels lie interleaved, so a second has 88200 samples.
    constexpr double SamplesInASecond = 44100 * 2, ShortestPause = 0.02;
    constexpr int Loud = 5000;
    setenv("SDL_AUDIODRIVER", "dummy", 1);
    // Mix_LoadWAV() needs an open device and converts the sound to its format, which is read below
    // as 16-bit samples.
    EXPECT_TRUE(Audio::OpenDevice());
    Mix_Chunk* sound = Mix_LoadWAV(Assets::FileOf(address)->c_str());
    std::vector<std::int16_t> samples(sound->alen / 2);
    std::memcpy(samples.data(), sound->abuf, sound->alen);
    Mix_FreeChunk(sound);
    Audio::CloseDevice();
    unsetenv("SDL_AUDIODRIVER");

    std::vector<double> clicks;
    double lastLoud = -1;
    for (std::size_t i = 0; i < samples.size(); i++)
    {
        if (std::abs(samples[i]) < Loud) continue;
        const double time = static_cast<double>(i) / SamplesInASecond;
        // A click begins after more than 0.02 seconds without a loud sample. Loud samples at
        // 1.000, 1.015, 1.030 and 1.060 make two clicks, at 1.000 and 1.060, because each loud
        // sample moves lastLoud on. Its start at -1 lets a click at 0 count.
        if (time - lastLoud > ShortestPause) clicks.push_back(time);
        lastLoud = time;
    }
    return clicks;
}

// One sound serves both wheels, though the season's slows down later.
TEST_P(WheelsTest, ClicksAsItsSlotsPassThePointer)
{
    constexpr double Frame = 1 / 60.0, TurningSeconds = 6;
    constexpr float SlotDegrees = 45;
    user.SetConfigValueIntP2(Key::S_Coin, 1, 100000);
    TheHarvest().IncreaseCurrentPlacementScore(1000);
    GetParam().open();
    Run(2);
    const Node& wheel = *GetParam().page()->Find(GetParam().turning);
    // Changes halfway between two slots: 22 degrees round to slot 0 and 23 to slot 1.
    const auto slotAtPointer = [&] { return std::lround(wheel.Rotation().z / SlotDegrees); };
    GetParam().page()->Find(GetParam().button)->Get<ZQUIButton>()->SimTouched();
    std::vector<double> passes;
    for (double time = 0; time < TurningSeconds; time += Frame)
    {
        const long before = slotAtPointer();
        scene.Frame(Frame);
        // A frame counts once, however many slots it passes, so the fast part may have too few
        // entries. The checks below need only the last two.
        if (slotAtPointer() != before) passes.push_back(time);
    }
    const std::vector<double> clicks = ClicksOf("Assets/Duviriz/Sound/ui/wheel_spin.ogg");
    ASSERT_GT(clicks.size(), 2u);
    EXPECT_NEAR(clicks.back(), passes.back(), 0.4);
    // Compares the last pause too, so that the slowing down has to fit and not only the end.
    EXPECT_NEAR(clicks.back() - clicks.end()[-2], passes.back() - passes.end()[-2], 0.2);
}
INSTANTIATE_TEST_SUITE_P(, WheelsTest,
                         testing::Values(Wheel{"lucky wheel", [] { LuckWheelDialog::Show({}); },
                                               NodeOf<LuckWheelDialog>, "Bg/wheel/rewardContainer",
                                               "Bg/btn/content/btn_cost", 7},
                                         Wheel{"season's wheel", [] { SeasonWheelDialog::Show(); },
                                               NodeOf<SeasonWheelDialog>, "Bg/content/bg_sub", "Bg/btn_cost", 14}));
