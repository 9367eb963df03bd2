/*
 * Sends requests to the sounds manager and compares what the audio layer has started with the
 * clips expected. The history is emptied whenever it is taken, so each check covers only what came
 * after the one before. InitSoundsManager has to come first in most tests: it loads the table that
 * turns ids into clips and then the settings, and music that is asked for earlier waits for it.
 * The settings live in a file in the temporary folder, and some tests end the singletons and open
 * that file again to act out a restart.
 */
#include "presentation/sound/ZQKitchenSoundsManager.h"

#include "AssetsTest.h"
#include "engine/scene/Template.h"
#include "engine/system/Settings.h"
#include "framework/database/ZQKVDataBase.h"
#include "presentation/sound/Enum_CD11_Sounds.h"
#include "ui/dialogs/ZQ47UIDialog.h"

#include <filesystem>

namespace
{
using Sound = Enum_CD11_Sounds_gt;

class SoundsTest : public AssetsTest
{
protected:
    SoundsTest()
    {
        // The file would carry the switches of an earlier test into this one, so it has to go
        // before Open reads the folder.
        std::filesystem::remove(testing::TempDir() + "settings.json");
        Settings::Open(testing::TempDir());
        // Drops what earlier tests have played.
        Audio::TakeHistory();
    }

    // The clips started since the last call.
    std::string TakePlayed()
    {
        std::string played;
        for (const Audio::Playback& one : Audio::TakeHistory())
            played += (played.empty() ? "" : " ") + (one.kind == Audio::Playback::Silence ? "silence" : one.name);
        return played;
    }
};
} // namespace

TEST_F(SoundsTest, PlaysById)
{
    ZQKitchenSoundsManager& sounds = ZQKitchenSoundsManager::Instance();
    sounds.InitSoundsManager();
    Run(0.1);
    // Each case has a name, what it does and the clips that must have started by its end, in
    // order. The repeat guard belongs to the clip and not to the id: two ids and a file name that
    // lead to coin.ogg give one "coin". It has run out after 0.11 s, when the same clip plays
    // again. In "later", the delay of 0.3 s ends between 0.25 s and 0.35 s, so the button is heard
    // before the coin.
    const std::tuple<std::string, std::function<void()>, std::string> cases[] = {
        {"two at a time", [&] { sounds.Play(Sound::CoinGained), sounds.Play(Sound::TapCookFood); }, "coin tap_food"},
        {"requests for one clip share a repeat guard",
         [&] { sounds.Play(Sound::CoinGained), sounds.Play(Sound::CoinsToBar2), sounds.Play("coin.ogg"); }, "coin"},
        {"by address", [&] { sounds.Play("Assets/Duviriz/Sound/bg/start.ogg"); }, "start"},
        {"again after the guard time",
         [&] { sounds.Play(Sound::CoinGained), Run(0.11), sounds.Play(Sound::CoinGained); }, "coin coin"},
        {"later",
         [&] { sounds.PlaySoundDelay(Sound::CoinGained, 0.3f), Run(0.25), sounds.Play(Sound::Button), Run(0.1); },
         "button coin"},
        {"buttons", [&] { sounds.PlayButtonSound(), sounds.PlayButtonSound(), Run(0.1), sounds.PlayButtonSound(); },
         "button button"},
        {"nothing when switched off, but at once when on again",
         [&] {
             // Requests made while sounds are off must not start the repeat guard, or the coin
             // would be held back after switching on.
             sounds.SetSoundEnable(false), sounds.Play(Sound::CoinGained), sounds.PlayButtonSound();
             sounds.SetSoundEnable(true), sounds.Play(Sound::CoinGained);
         },
         "coin"},
    };
    for (const auto& [name, act, played] : cases)
    {
        act();
        EXPECT_EQ(TakePlayed(), played) << name;
        // Lets the repeat guard run out, so that a case can start with a clip that the last one
        // has played.
        Run(0.2);
    }
    EXPECT_EQ(logged, std::vector<std::string>{});
    // An id without a clip logs an error and plays nothing. The check above shows that the list
    // was empty until here.
    sounds.Play(Sound::None);
    EXPECT_EQ(logged, std::vector<std::string>{"LoadAudioClip: None not found"});
}

TEST_F(SoundsTest, WithoutItsTableTheSetUpFailsAndOnlyClipsPlay)
{
    // The JSON breaks off in the middle of a value, so the table can't be parsed.
    Write("Assets/Duviriz/CD/Assets/CD11_Sounds.asset", R"({"data":[{"id":)");
    Settings::SetInt("sound_enable", 0); // never read, because the set-up ends before that
    ZQKitchenSoundsManager& sounds = ZQKitchenSoundsManager::Instance();
    EXPECT_FALSE(sounds.InitSoundsManager());
    EXPECT_EQ(logged.size(), 1u);
    EXPECT_FALSE(sounds.InitSoundsManager());
    EXPECT_EQ(logged.size(), 2u) << "each call tries the table again";

    // An id needs the table and stays silent, while a file name or a loaded clip doesn't. The
    // music starts too: a set-up that failed no longer holds it back, as one that hasn't been
    // tried would.
    sounds.Play(Sound::Button);
    sounds.Play("coin.ogg");
    sounds.PlayMusic(AudioClip::LoadAsset("Assets/Duviriz/Sound/bg/start.ogg"));
    EXPECT_EQ(TakePlayed(), "coin start");
}

TEST_F(SoundsTest, TheLatestMusicRequestWins)
{
    ZQKitchenSoundsManager& sounds = ZQKitchenSoundsManager::Instance();
    sounds.PlayMusic(AudioClip::LoadAsset("Assets/Duviriz/Sound/bg/start.ogg"));
    EXPECT_EQ(TakePlayed(), "") << "the settings are not loaded yet";
    sounds.InitSoundsManager();
    EXPECT_EQ(TakePlayed(), "start");

    // Each request takes effect at once and in order, so the stop at the end leaves silence.
    sounds.PlayM(Sound::World1Map), sounds.PlayM(Sound::World1Level), sounds.StopMusic();
    Run(0.1);
    EXPECT_EQ(TakePlayed(), "map level silence");
    // What is asked for while the music is off is remembered, and starts when it is switched on
    // again.
    sounds.SetMusicEnable(false), sounds.PlayM(Sound::WorldChooser);
    EXPECT_EQ(TakePlayed(), "");
    sounds.SetMusicEnable(true);
    EXPECT_EQ(TakePlayed(), "worlds");
    sounds.PlayM(Sound::WorldChooser);
    EXPECT_EQ(TakePlayed(), "worlds") << "from its beginning";
}

TEST_F(SoundsTest, SettingsSurviveARestart)
{
    ZQKVDataBase store(testing::TempDir() + "player.ndb");
    // The manager gets a pointer to this local store, which therefore has to outlive its use.
    Replace(ZQKitchenSoundsManager::playerStore, [&] { return &store; });
    // Ends the singletons, reads the settings file anew and only then sets up the manager, which
    // takes its switches and volumes from those settings.
    const auto restart = [&]() -> ZQKitchenSoundsManager& {
        {
            const Singletons lastGame;
        }
        Settings::Open(testing::TempDir());
        ZQKitchenSoundsManager::Instance().InitSoundsManager();
        return ZQKitchenSoundsManager::Instance();
    };
    restart().SetSoundEnable(false);
    // A volume above 100 comes back as 100.
    ZQKitchenSoundsManager::Instance().SetSoundVolume(150);
    EXPECT_EQ(restart().SoundVolume(), 100);
    ZQKitchenSoundsManager::Instance().SetSoundVolume(40);
    // Written past the manager, so that the store says on while the device's settings say off.
    store.WriteBool("sound_enable", true);
    EXPECT_FALSE(restart().SoundEnable()) << "the device's settings win";
    EXPECT_TRUE(ZQKitchenSoundsManager::Instance().MusicEnable());
    ZQKitchenSoundsManager::Instance().PlaySound(AudioClip::LoadAsset("Assets/Duviriz/Sound/ui/coin.ogg"));

    ZQKitchenSoundsManager::Instance().SetMusicEnable(false);
    // With the settings file gone, only the store is left. It has the music switch because the
    // setter wrote it there too, and the sound switch as it was set directly above.
    std::filesystem::remove(testing::TempDir() + "settings.json");
    EXPECT_FALSE(restart().MusicEnable()) << "a new device falls back to the player's store";
    EXPECT_TRUE(ZQKitchenSoundsManager::Instance().SoundEnable());
    ZQKitchenSoundsManager::Play(Sound::Button);
    // The volume of 40 has come from the store as well: 40 of 100 is 0.4.
    EXPECT_FLOAT_EQ(Audio::TakeHistory().back().volume, 0.4f);
}

TEST_F(SoundsTest, NothingIsHeardInTheBackground)
{
    // The pause comes before the set-up, so the manager has to find out about it by itself instead
    // of waiting for a change.
    Scene::Current().AppPaused(true); // while the game still starts
    ZQKitchenSoundsManager::Instance().InitSoundsManager();
    Run(0.1);
    ZQKitchenSoundsManager::Play(Sound::GoalReached);
    EXPECT_EQ(Audio::TakeHistory().back().volume, 0);
    for (const bool isPaused : {false, true})
    {
        Scene::Current().AppPaused(isPaused);
        // In the background a clip still starts, but with volume 0. The two rounds use different
        // clips because no time passes between them, and the repeat guard would swallow the second
        // request for the same one.
        ZQKitchenSoundsManager::Play(isPaused ? Sound::CoinGained : Sound::Button);
        EXPECT_EQ(Audio::TakeHistory().back().volume, isPaused ? 0 : 1);
    }
}

TEST_F(SoundsTest, TemplatesPlayMusicAndAnimationSounds)
{
    ZQKitchenSoundsManager::Instance().InitSoundsManager();
    Template::Parse("scene.prefab", R"(<node name="scene" ZQBackgroundMusic.music="Assets/Duviriz/Sound/bg/map.ogg"
        AnimationEventHandlerSound.sounds="Assets/Duviriz/Sound/ui/pour.ogg; Assets/Duviriz/Sound/ui/plop.ogg">
        <animation name="pour" default="true" length="0.3"><event at="0.1" call="OnAnimationEventTriggeredPlaySound2"/>
        <event at="0.2" call="OnAnimationEventTriggeredPlaySound3"/></animation></node>)")
        ->Instantiate();
    // Long enough for both events of the animation. The sounds are counted from 1, so the event
    // for sound 2 plays "plop", and the one for sound 3 finds no third entry and plays nothing.
    Run(0.5);
    EXPECT_EQ(TakePlayed(), "map plop");
}

TEST_F(SoundsTest, DialogsPlayOpenAndCloseSounds)
{
    struct Quiet : ZQ47UIDialog
    {
        // This switch silences only the opening; the closing sound is still expected below.
        Quiet() { m_CanPlayDefaultSound = false; }
    };
    ZQKitchenSoundsManager::Instance().InitSoundsManager();
    const auto showAndClose = [&](const std::shared_ptr<ZQ47UIDialog>& dialog) {
        ZQUIDialogManager::ShowDialog(dialog, nullptr);
        dialog->OnClose();
        return TakePlayed();
    };
    EXPECT_EQ(showAndClose(std::make_shared<ZQ47UIDialog>()), "dialog_open dialog_close");
    // Without this pause the repeat guard would swallow the second closing sound.
    Run(0.2);
    EXPECT_EQ(showAndClose(std::make_shared<Quiet>()), "dialog_close");
}
