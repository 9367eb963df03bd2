#pragma once

#include "engine/base/Ref.h"
#include "engine/sound/Audio.h"

#include <string>
#include <unordered_map>

// Plays one tune and any number of sounds, by the names of clips that somebody has brought. Each kind has a switch. Many
// plates put down at once make one clatter: a sound isn't started anew while it has hardly begun.
class ZQSoundManager : public Object
{
public:
    using Clip = std::shared_ptr<const AudioClip>;

    // Switched on again, the tune that was asked for last starts from its beginning.
    bool MusicEnable() const { return m_MusicEnable; }
    virtual void SetMusicEnable(bool enable);
    // Switched off, what has begun still rings out.
    bool SoundEnable() const { return m_SoundEnable; }
    virtual void SetSoundEnable(bool enable) { m_SoundEnable = enable; }

    void SetBtnSound(Clip sound) { m_BtnSound = std::move(sound); }
    void AddMusic(const Clip& music) { m_MusicClips[music->name] = music; }
    void AddSound(const Clip& sound) { m_SoundClips[sound->name] = sound; }

    void PlayMusic(const std::string& mname);
    void PlayButtonSound();
    void PlaySound(const std::string& sname);

protected:
    ZQSoundManager() = default;

private:
    std::unordered_map<std::string, Clip> m_MusicClips, m_SoundClips;
    Clip m_BtnSound;
    bool m_MusicEnable = true, m_SoundEnable = true;
    std::string m_CurrentMusic; // asked for last, whether or not it plays

    // Until when each isn't started anew.
    double m_BtnSoundTick = -1;
    std::unordered_map<std::string, double> m_SoundsCache;
};
