#pragma once

#include "engine/base/PlugList.h"
#include "engine/time/Task.h"
#include "framework/assets/ZQSoundManager.h"
#include "framework/core/Singletons.h"

class ZQKVDataBase;
enum class Enum_CD11_Sounds_gt : int; // their names: presentation/sound/Enum_CD11_Sounds.h

// Plays music and effects by their id in the sound table: `ZQKitchenSoundsManager::Play(Enum_CD11_Sounds_gt::CoinGained)`.
// It also stores the player's sound settings.
class ZQKitchenSoundsManager final : public ZQSoundManager
{
public:
    using Sound = Enum_CD11_Sounds_gt;

    static ZQKitchenSoundsManager& Instance() { return Singletons::The<ZQKitchenSoundsManager>(); }
    ~ZQKitchenSoundsManager() override;

    // Loads the sound table and the settings, once; false if the table can't be loaded. Music requested earlier starts
    // only now, because the player may have switched it off.
    bool InitSoundsManager();

    // Clips are loaded on first use and cached. Null for an id without a row, or a clip that fails to load.
    Clip LoadAudioClip(const std::string& folder, Sound sound);
    Clip GetSoundBySourceId(Sound sound); // from the folder of effects

    static void Play(Sound sound) { Instance().PlaySound(sound); }
    static void Play(const std::string& asset) { Instance().PlaySoundByAsset(asset); }
    static void PlayM(Sound sound) { Instance().PlayMusic(sound); }
    static void StopMusic() { Audio::StopMusic(); }

    using ZQSoundManager::PlayMusic, ZQSoundManager::PlaySound;
    void PlaySound(Sound sound);
    void PlaySoundByAsset(const std::string& asset); // a shared one by file name, "coin.ogg"; a feature's by address
    Task<> PlaySoundDelay(Sound sound, float delaySeconds);
    static void PlaySound(const Clip& clip); // without the repeat guard
    void PlayMusic(Sound sound);
    void PlayMusic(const Clip& clip);

    // These are saved in the device's settings and in the player's store.
    void SetMusicEnable(bool enable) override;
    void SetSoundEnable(bool enable) override;
    int SoundVolume() const { return m_SoundVolume; }
    void SetSoundVolume(int percent); // takes effect at the next start
    static inline Hook<ZQKVDataBase*()> playerStore;
    // The device's own settings, or the save's on a device without any. Also for a save that has just been restored.
    void ReadSettings();
    void ApplyVolume(); // the saved one, or none while the app is in the background
    // From 0 to 1. Takes effect at once, and isn't saved.
    void SetSoundAndMusicVolume(float volume);

private:
    Clip Load(const std::string& address);
    void PlayGuarded(const Clip& clip);

    std::unordered_map<std::string, Clip> m_clips; // by address
    bool m_isSetUp = false, m_hasTable = false;
    int m_SoundVolume = 100;
};
