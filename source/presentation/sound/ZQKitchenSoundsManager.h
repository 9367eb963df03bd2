#pragma once

#include "engine/base/PlugList.h"
#include "engine/time/Task.h"
#include "framework/assets/ZQSoundManager.h"
#include "framework/core/Singletons.h"

#include <functional>

class ZQKVDataBase;
enum class Enum_CD11_Sounds_gt : int; // their names: presentation/sound/Enum_CD11_Sounds.h

// All that the player hears, by its number in the sound table: `ZQKitchenSoundsManager::Play(Enum_CD11_Sounds_gt::CoinGained)`.
// It also remembers what the player has switched off.
class ZQKitchenSoundsManager final : public ZQSoundManager
{
public:
    using Sound = Enum_CD11_Sounds_gt;

    static ZQKitchenSoundsManager& Instance() { return Singletons::The<ZQKitchenSoundsManager>(); }
    ZQKitchenSoundsManager();
    ~ZQKitchenSoundsManager() override;

    // Once, while the game loads. Music that was asked for earlier waits for it: the player may want none.
    void InitSoundsManager();

    static void Play(Sound sound) { Instance().PlaySound(sound); }
    static void Play(const std::string& asset) { Instance().PlaySoundByAsset(asset); }
    static void PlayM(Sound sound) { Instance().PlayMusic(sound); }
    static void StopMusic() { Audio::StopMusic(); }

    using ZQSoundManager::PlayMusic, ZQSoundManager::PlaySound;
    void PlaySound(Sound sound);
    void PlaySoundByAsset(const std::string& asset); // "coin.ogg", for what has no number
    Task<> PlaySoundDelay(Sound sound, float delaySeconds);
    static void PlaySound(const Clip& clip); // also when it has just begun
    void PlayMusic(Sound sound);
    void PlayMusic(const Clip& clip);

    // What the player chooses is kept on the phone, and in the player's store once somebody has told where that is.
    void SetMusicEnable(bool enable) override;
    void SetSoundEnable(bool enable) override;
    int SoundVolume() const { return m_SoundVolume; }
    void SetSoundVolume(int percent); // from the next start on
    static inline Hook<ZQKVDataBase*()> playerStore;
    // From 0 to 1; at once, and only for now.
    void SetSoundAndMusicVolume(float volume);

private:
    Clip Load(const std::string& address);
    Clip LoadAudioClip(const std::string& folder, Sound sound);
    void PlayOnce(const Clip& clip);

    std::unordered_map<std::string, Clip> m_clips; // by address
    bool m_isSetUp = false;
    int m_SoundVolume = 100;
};
