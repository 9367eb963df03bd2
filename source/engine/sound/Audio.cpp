/*
 * Plays one looping music track and overlapping sounds through SDL_mixer, and notes each request
 * in a history whether or not there is a device. The state is shared by the whole file, and
 * isDeviceOpen guards the calls that play or set volumes. When a device vanishes, a flag is
 * raised, and KeepDevice closes it, searches for another at growing intervals and restarts the
 * music. Decoded audio is kept in the clips.
 */
#include "engine/sound/Audio.h"
#include "engine/sound/AudioDevice.h"

#include "engine/assets/Assets.h"
#include "engine/base/Geometry.h"
#include "engine/base/Log.h"
#include "engine/system/Device.h"
#include "engine/time/Clock.h"

#include <SDL.h>
#include <SDL_mixer.h>
#include <alsa/asoundlib.h>

#include <atomic>
#include <filesystem>
#include <fstream>

namespace
{
constexpr int SoundsAtATime = 32;
constexpr std::size_t LongestHistory = 200;
// Between searches for a device. A vain one can hold a frame up for 0.1 s.
constexpr double FirstPause = 3, LongestPause = 30;

bool isDeviceOpen = false;
std::atomic<bool> isDeviceLost = false; // the device's own thread finds out
double nextSearch = 0;                  // of the uptime
double searchPause = FirstPause;
bool isMusicOn = true;
float musicVolume = 1, soundVolume = 1;
std::shared_ptr<const AudioClip> playing; // the music
std::deque<Audio::Playback> history;
std::size_t decodedBytes = 0; // of all sounds that are in memory

// Without a sound card ALSA would print ten lines, beside the one that is logged.
void PrintNothing(const char*, int, const char*, int, const char*, ...) {}

// From 0..1 to the mixer's 0..128: 0.5 gives 64.
int ToMixer(float volume) { return static_cast<int>(std::lround(volume * MIX_MAX_VOLUME)); }

void Record(const AudioClip& clip, Audio::Playback::Kind kind, float volume)
{
    history.push_back({Clock::Now(), clip.name, kind, volume});
    if (history.size() > LongestHistory) history.pop_front();
}

// Only raises the flag, as it can run on another thread; KeepDevice does the closing. SDL ignores
// what an event watch returns.
int NoticeLoss(void*, SDL_Event* event)
{
    const bool wasOpen = event->adevice.which != 0; // others have no number
    if (event->type == SDL_AUDIODEVICEREMOVED && !event->adevice.iscapture && wasOpen) isDeviceLost = true;
    return 0;
}

Mix_Chunk* Decode(const char* file)
{
    Mix_Chunk* sound = Mix_LoadWAV(file);
    if (sound) decodedBytes += sound->alen;
    return sound;
}

// The counterpart of Decode: chunks have to be released through here, or decodedBytes no longer
// adds up.
void Free(Mix_Chunk* sound)
{
    decodedBytes -= sound->alen;
    Mix_FreeChunk(sound);
}

// The result of `load` on the clip's file, cached.
template <class T>
T* Prepare(const AudioClip& clip, std::shared_ptr<void>& kept, T* (*load)(const char*), void (*free)(T*))
{
    // A failed load isn't remembered, so the next use tries, and logs, again.
    if (!kept)
    {
        // Made as a shared_ptr<T>, it keeps the right `free` even when stored as void. The cast
        // below needs the same T for the same `kept` each time.
        if (T* loaded = load(clip.file.c_str()))
            kept = std::shared_ptr<T>(loaded, free);
        else
            Log::Error("Can't play " + clip.file + ": " + Mix_GetError());
    }
    return static_cast<T*>(kept.get());
}

// What is heard a hundred times in a level has further takes beside it, tap.2.ogg and tap.3.ogg, which are played by turns.
struct Takes
{
    std::vector<std::shared_ptr<Mix_Chunk>> chunks;
    std::size_t played = 0;
};

Takes* LoadTakes(const char* first)
{
    auto takes = std::make_unique<Takes>();
    std::filesystem::path file = first;
    // Decodes tap.ogg, then tap.2.ogg and so on until one can't be loaded; after a gap, later
    // numbers aren't tried. The name is rebuilt from `first` each time, or the third would be
    // tap.2.3.ogg.
    for (int number = 2; Mix_Chunk* chunk = Decode(file.c_str()); number++)
    {
        takes->chunks.emplace_back(chunk, Free);
        file = first;
        file.replace_extension(std::to_string(number) + file.extension().string());
    }
    // Null when even the first file fails, which makes Prepare log the error.
    return takes->chunks.empty() ? nullptr : takes.release();
}

void FreeTakes(Takes* takes) { delete takes; }
} // namespace

std::shared_ptr<const AudioClip> AudioClip::Load(const std::string& file)
{
    char start[4] = {};
    // Only the first four bytes are checked; decoding waits for the first use and may still fail
    // then. A missing or shorter file leaves zeros in `start` and is refused.
    std::ifstream(file, std::ios::binary).read(start, sizeof start);
    const std::string_view kind(start, sizeof start);
    if (kind != "OggS" && kind != "RIFF")
    {
        Log::Error("No sound: " + file);
        return nullptr;
    }
    return std::make_shared<AudioClip>(AudioClip{std::filesystem::path(file).stem(), file});
}

std::shared_ptr<const AudioClip> AudioClip::LoadAsset(const std::string& address)
{
    if (const std::optional<std::string> file = Assets::FileOf(address)) return Load(*file);
    Log::Error("No sound: " + address);
    Assets::onMissing(address);
    return nullptr;
}

// Leaves the logging to its callers: OpenDevice warns, while KeepDevice repeats vain searches
// silently.
static bool Open()
{
    snd_lib_error_set_handler(PrintNothing);
    // Always the same format, as the clips keep their decoded audio.
    constexpr int AllowedChanges = 0;
    if (Mix_OpenAudioDevice(44100, MIX_DEFAULT_FORMAT, 2, 1024, nullptr, AllowedChanges) != 0)
    {
        SDL_QuitSubSystem(SDL_INIT_AUDIO); // which would go on looking for one
        return false;
    }
    // Set before the volume calls below, which would otherwise only store their values. They also
    // need the channels allocated first, as Mix_Volume reaches only existing ones.
    isDeviceOpen = true;
    isDeviceLost = false;
    SDL_AddEventWatch(NoticeLoss, nullptr);
    Mix_AllocateChannels(SoundsAtATime);
    Audio::SetMusicVolume(musicVolume);
    Audio::SetSoundVolume(soundVolume);
    return true;
}

static void Close()
{
    SDL_DelEventWatch(NoticeLoss, nullptr);
    // The music is freed while the mixer is still open. `playing` itself stays, so KeepDevice
    // knows what to load and start again.
    if (playing) playing->music.reset();
    Mix_CloseAudio();
    SDL_QuitSubSystem(SDL_INIT_AUDIO);
    isDeviceOpen = false;
}

static void Repeat(const AudioClip& clip)
{
    constexpr int ForEver = -1;
    if (Mix_Music* music = Prepare(clip, clip.music, Mix_LoadMUS, Mix_FreeMusic)) Mix_PlayMusic(music, ForEver);
}

bool Audio::OpenDevice()
{
    if (isDeviceOpen || Open()) return true;
    Log::Warning(std::string("No device: ") + Mix_GetError());
    return false;
}

void Audio::CloseDevice()
{
    if (!isDeviceOpen) return;
    // Forgets the current music too, so a device found later doesn't resume it.
    StopMusic();
    Close();
}

void Audio::KeepDevice()
{
    if (isDeviceOpen && !isDeviceLost) return;
    if (isDeviceOpen)
    {
        Log::Warning("The sound device is gone");
        Close();
    }
    const double now = Device::Uptime();
    if (now < nextSearch) return;
    // Vain searches are 3, 6, 12, 24 and then 30 s apart; a success brings the pause back to 3.
    nextSearch = now + searchPause;
    searchPause = Open() ? FirstPause : std::min(2 * searchPause, LongestPause);
    if (!isDeviceOpen) return;
    Log::Info("There is a sound device again");
    // Starts from the beginning, without a new entry in the history.
    if (playing) Repeat(*playing);
}

void Audio::PlayMusic(std::shared_ptr<const AudioClip> clip)
{
    if (!clip || !isMusicOn) return;
    Record(*clip, Playback::Music, musicVolume);
    playing = std::move(clip);
    if (isDeviceOpen) Repeat(*playing);
}

void Audio::StopMusic()
{
    if (!playing) return;
    Record(*playing, Playback::Silence, 0);
    if (isDeviceOpen) Mix_HaltMusic();
    playing.reset();
}

void Audio::SetMusicOn(bool on)
{
    isMusicOn = on;
    // Turning music on again starts nothing, since StopMusic has dropped the clip; it takes
    // another PlayMusic.
    if (!on) StopMusic();
}

void Audio::SetMusicVolume(float volume)
{
    musicVolume = Clamp01(volume);
    if (isDeviceOpen) Mix_VolumeMusic(ToMixer(musicVolume));
}

void Audio::PlaySound(const std::shared_ptr<const AudioClip>& clip)
{
    if (!clip) return;
    Record(*clip, Playback::Sound, soundVolume);
    if (!isDeviceOpen) return;
    constexpr int AnyFreeChannel = -1;
    // Three takes are played as 0, 1, 2, 0. With all channels busy the sound is dropped, but its
    // turn still counts.
    if (Takes* takes = Prepare(*clip, clip->sound, LoadTakes, FreeTakes))
        Mix_PlayChannel(AnyFreeChannel, takes->chunks[takes->played++ % takes->chunks.size()].get(), 0);
}

void Audio::SetSoundVolume(float volume)
{
    soundVolume = Clamp01(volume);
    constexpr int AllChannels = -1;
    if (isDeviceOpen) Mix_Volume(AllChannels, ToMixer(soundVolume));
}

std::size_t Audio::DecodedBytes() { return decodedBytes; }

std::deque<Audio::Playback> Audio::TakeHistory() { return std::exchange(history, {}); }
