/*
 * Turns sound ids, addresses and clips into playback, and keeps the sound settings. An id is
 * looked up in the sound table, its file comes from a cache of clips, and ZQSoundManager then
 * plays the clip by name. Ids give no clip until InitSoundsManager has succeeded. Settings are
 * written to both the device and the player's store, and the device's value wins when they are
 * read.
 */
#include "presentation/sound/ZQKitchenSoundsManager.h"

#include "engine/scene/Scene.h"
#include "engine/system/Device.h"
#include "engine/system/Settings.h"
#include "framework/assets/ZQAsyncLoader.h"
#include "framework/core/ZQDebug.h"
#include "framework/database/ZQKVDataBase.h"
#include "presentation/sound/CD11_Sounds_Helper.h"

namespace
{
constexpr const char* BaseSoundAddress = "Assets/Duviriz/Sound/ui/";
constexpr const char* BaseMusicAddress = "Assets/Duviriz/Sound/bg/";
constexpr const char *SoundEnableKey = "sound_enable", *MusicEnableKey = "music_enable", *SoundValueKey = "sound_value";

// A switch becomes 0 or 1 on the device but stays a bool in the store, which is how ReadSettings
// asks for it. The store may be absent.
template <class T>
void SaveSoundSetting(const char* key, T value)
{
    Settings::SetInt(key, value);
    Settings::Save();
    if (ZQKVDataBase* store = ZQKitchenSoundsManager::playerStore()) store->Write(key, value);
}

// Phones silence an app in the background by themselves; a minimised window would play on.
class BackgroundSilence final : public Component
{
public:
    // Ignores the argument, since ApplyVolume asks the scene whether the app is paused.
    void AppPaused(bool) override { ZQKitchenSoundsManager::Instance().ApplyVolume(); }
};
} // namespace

// The mixer outlives the game, so it gets its defaults back.
ZQKitchenSoundsManager::~ZQKitchenSoundsManager()
{
    Audio::StopMusic();
    Audio::SetMusicOn(true);
    SetSoundAndMusicVolume(1);
}

bool ZQKitchenSoundsManager::InitSoundsManager()
{
    if (m_hasTable) return true;
    // Kept apart from m_hasTable: after a failed load the call can be repeated, and must not
    // create a second node.
    if (!std::exchange(m_isSetUp, true))
    {
        Node& node = Node::New("ZQKitchenSoundsManager");
        node.SurviveSceneChange();
        node.Add<BackgroundSilence>();
        Init(node);
    }

    const auto table = AssetKind<TableAsset<CD11_Sounds>>::Load("Assets/Duviriz/CD/Assets/CD11_Sounds.asset");
    if (!table) return false;
    // Set before the button sound is fetched, because LoadAudioClip returns null without it. The
    // rows have to be cached by then as well.
    m_hasTable = true;
    CD11_Sounds_Helper::Instance().CacheData(table);
    SetBtnSound(GetSoundBySourceId(Sound::Button));
    ReadSettings();
    return true;
}

void ZQKitchenSoundsManager::ReadSettings()
{
    const ZQKVDataBase* store = playerStore();
    const auto isOn = [store](const char* key) {
        // The store's value is only the default for a key missing on the device. With neither, the
        // switch is on.
        return Settings::GetInt(key, !store || store->ReadBool(key, true)) == 1;
    };
    m_SoundVolume = Settings::GetInt(SoundValueKey, store ? store->ReadInt(SoundValueKey, 100) : 100);
    // The volume comes before the switches, so that waiting music doesn't start at the wrong
    // loudness.
    ApplyVolume();
    ZQSoundManager::SetSoundEnable(isOn(SoundEnableKey));
    ZQSoundManager::SetMusicEnable(isOn(MusicEnableKey));
}

// ---- playing

ZQSoundManager::Clip ZQKitchenSoundsManager::Load(const std::string& address)
{
    // A failed load leaves a null entry, which is tried again on the next request.
    Clip& clip = m_clips[address];
    if (!clip) clip = AudioClip::LoadAsset(address);
    return clip;
}

ZQSoundManager::Clip ZQKitchenSoundsManager::LoadAudioClip(const std::string& folder, Sound sound)
{
    if (!m_hasTable) return nullptr; // the first dialogs may open before it is loaded
    if (const CD11_Sounds* row = CD11_Sounds_Helper::Instance().GetSounds(sound)) return Load(folder + row->res);
    ZQDebug::LogError("LoadAudioClip: " + NameOf(sound) + " not found");
    return nullptr;
}

ZQSoundManager::Clip ZQKitchenSoundsManager::GetSoundBySourceId(Sound sound)
{
    return LoadAudioClip(BaseSoundAddress, sound);
}

void ZQKitchenSoundsManager::PlayGuarded(const Clip& clip)
{
    if (!clip) return;
    // The base class plays by name, so it must be given the clip first.
    AddSound(clip);
    ZQSoundManager::PlaySound(clip->name);
}

// A clip that took long to load comes too late for what it belongs to. The next time it is there at once.
void ZQKitchenSoundsManager::PlaySound(Sound sound)
{
    constexpr double TooLate = 0.2; // seconds
    const double asked = Device::Uptime();
    const Clip clip = GetSoundBySourceId(sound);
    if (Device::Uptime() - asked < TooLate) PlayGuarded(clip);
}

void ZQKitchenSoundsManager::PlaySoundByAsset(const std::string& asset)
{
    // "coin.ogg" becomes "Assets/Duviriz/Sound/ui/coin.ogg"; a full address is used as it is.
    PlayGuarded(Load(asset.starts_with("Assets/") ? asset : BaseSoundAddress + asset));
}

Task<> ZQKitchenSoundsManager::PlaySoundDelay(Sound sound, float delaySeconds)
{
    const double asked = Device::Uptime();
    const Clip clip = GetSoundBySourceId(sound);
    if (!clip) co_return;
    // Loading time counts towards the delay: with 0.5 s asked and 0.125 s spent loading, 375 ms
    // remain. If loading took longer than the delay, the sound plays at once rather than being
    // dropped.
    const double left = delaySeconds - (Device::Uptime() - asked);
    if (const int milliseconds = static_cast<int>(left * 1000); milliseconds > 0) co_await Delay(milliseconds);
    PlayGuarded(clip);
}

void ZQKitchenSoundsManager::PlaySound(const Clip& clip)
{
    // Bypasses the base class, so it has to check the switch itself.
    if (Instance().m_isSetUp && Instance().SoundEnable()) Audio::PlaySound(clip);
}

void ZQKitchenSoundsManager::PlayMusic(Sound sound) { PlayMusic(LoadAudioClip(BaseMusicAddress, sound)); }

void ZQKitchenSoundsManager::PlayMusic(const Clip& clip)
{
    if (!clip) return;
    AddMusic(clip);
    ZQSoundManager::PlayMusic(clip->name);
}

// ---- settings

void ZQKitchenSoundsManager::SetMusicEnable(bool enable)
{
    ZQSoundManager::SetMusicEnable(enable);
    SaveSoundSetting(MusicEnableKey, enable);
}

void ZQKitchenSoundsManager::SetSoundEnable(bool enable)
{
    ZQSoundManager::SetSoundEnable(enable);
    SaveSoundSetting(SoundEnableKey, enable);
}

void ZQKitchenSoundsManager::SetSoundVolume(int percent)
{
    // 130 is stored as 100, and -5 as 0.
    m_SoundVolume = std::clamp(percent, 0, 100);
    SaveSoundSetting(SoundValueKey, m_SoundVolume);
}

void ZQKitchenSoundsManager::ApplyVolume()
{
    // The cast keeps the division from being one of integers, where 80 / 100 would give 0 instead
    // of 0.8.
    SetSoundAndMusicVolume(Scene::Current().IsAppPaused() ? 0 : static_cast<float>(SoundVolume()) / 100);
}

void ZQKitchenSoundsManager::SetSoundAndMusicVolume(float volume)
{
    Audio::SetMusicVolume(volume);
    Audio::SetSoundVolume(volume);
}
