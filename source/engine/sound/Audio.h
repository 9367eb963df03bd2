#pragma once

#include "engine/scene/FieldValue.h"

#include <deque>
#include <memory>
#include <string>

// A tune or a noise. It is called like its file, without folder and ending.
struct AudioClip
{
    std::string name, file;

    // None, and one line in the log, when there is no such file or no sound in it.
    static std::shared_ptr<const AudioClip> Load(const std::string& file);
    static std::shared_ptr<const AudioClip> LoadAsset(const std::string& address);

    // What the loudspeaker plays; made when it is first needed.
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

// What the player hears: one tune that goes on and on, and any number of noises at a time.
namespace Audio
{
// Without a loudspeaker (tests, the remote hand) all goes on as if there were one. False, and one line in the log,
// when this machine has none.
bool OpenLoudspeaker();
void CloseLoudspeaker();

// From its beginning, in place of the tune before. Nothing while music is off.
void PlayMusic(std::shared_ptr<const AudioClip> clip);
void StopMusic();
void SetMusicOn(bool on); // off: ends the tune too
void SetMusicVolume(float volume);

void PlaySound(const std::shared_ptr<const AudioClip>& clip);
void SetSoundVolume(float volume);

// Silence is the end of a tune.
struct Heard
{
    enum Kind { Music, Silence, Sound };

    double seconds; // of the clock
    std::string name;
    Kind kind;
    float volume;
};
// What could be heard since somebody last asked, the newest last; of a long time only the end.
std::deque<Heard> TakeHistory();
} // namespace Audio
