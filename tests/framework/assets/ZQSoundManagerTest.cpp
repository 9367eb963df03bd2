/*
 * Checks that sounds, button sounds and music are played only once the manager has been given a
 * node by Init(), with clips registered before that.
 */
#include "SceneTest.h"

#include "framework/assets/ZQSoundManager.h"

using ZQSoundManagerTest = SceneTest;

TEST_F(ZQSoundManagerTest, IsSilentWithoutItsNode)
{
    ZQSoundManager& sounds = ZQSoundManager::Instance();
    const auto clip = std::make_shared<AudioClip>(AudioClip{.name = "bell"});
    sounds.AddSound(clip);
    sounds.AddMusic(clip);
    sounds.SetBtnSound(clip);
    const auto countPlayed = [&] {
        // Drops what was played earlier, so that the count covers just the three calls below.
        Audio::TakeHistory();
        sounds.PlaySound("bell");
        sounds.PlayButtonSound();
        sounds.PlayMusic("bell");
        return Audio::TakeHistory().size();
    };
    EXPECT_EQ(countPlayed(), 0u);
    sounds.Init(Node::New("sounds"));
    EXPECT_EQ(countPlayed(), 3u);
    Audio::StopMusic();
}
