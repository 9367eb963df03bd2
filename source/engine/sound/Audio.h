#pragma once

#include "engine/scene/FieldValue.h"

#include <deque>
#include <memory>
#include <string>

// Music or a sound effect, named after its file without folder and extension.
struct AudioClip
{
    std::string name, file;

    // None, and one line in the log, when there is no such file or no sound in it.
    static std::shared_ptr<const AudioClip> Load(const std::string& file);
    static std::shared_ptr<const AudioClip> LoadAsset(const std::string& address);

    // The decoded audio, made on first use.
    mutable std::shared_ptr<void> music, sound;
};

template <>
struct FieldValue<std::shared_ptr<const AudioClip>> : PlainValue<std::shared_ptr<const AudioClip>>
{
    static constexpr std::string_view Expected = "the address of a sound";
    static bool Read(std::string_view text, std::shared_ptr<const AudioClip>& value, const Node&)
    {
        value = AudioClip::LoadAsset(std::string(text));
        return value != nullptr;
    }
    static std::string Write(const std::shared_ptr<const AudioClip>& value) { return value ? value->name : ""; }
};

// The mixer: one looping music track, and any number of sound effects.
namespace Audio
{
// Without a device (tests, the headless driver) playback is only recorded. False, and one line in the log, when this
// machine has none.
bool OpenDevice();
void CloseDevice();

// From its beginning, replacing the current music. Does nothing while music is off.
void PlayMusic(std::shared_ptr<const AudioClip> clip);
void StopMusic();
void SetMusicOn(bool on); // off also stops the current music
void SetMusicVolume(float volume);

void PlaySound(const std::shared_ptr<const AudioClip>& clip);
void SetSoundVolume(float volume);

// An entry of the playback history. Silence records that the music stopped.
struct Playback
{
    enum Kind { Music, Silence, Sound };

    double seconds; // of the clock
    std::string name;
    Kind kind;
    float volume;
};
// What was played since the last call, oldest first; only the newest entries are kept.
std::deque<Playback> TakeHistory();
} // namespace Audio
