#pragma once

#include "engine/base/Ref.h"
#include "engine/scene/Node.h"
#include "engine/sound/Audio.h"
#include "framework/core/Singletons.h"

#include <string>
#include <unordered_map>

// Plays one looping music track and any number of sound effects, by the names of registered clips. Each kind has a switch.
// An effect that has only just started isn't started again, so many plates put down at once make one sound.
class ZQSoundManager : public Object
{
public:
    using Clip = std::shared_ptr<const AudioClip>;

    // A plain manager. The game's own subclass has its own Instance.
    static ZQSoundManager& Instance() { return Singletons::The<ZQSoundManager>(); }
    // The node is the source of all sounds: nothing plays before it is set, or after it is destroyed.
    virtual void Init(Node& node) { m_Node = &node; }

    // Switching music on restarts the track that was requested last.
    bool MusicEnable() const { return m_MusicEnable; }
    virtual void SetMusicEnable(bool enable);
    // Effects that are already playing finish when this is switched off.
    bool SoundEnable() const { return m_SoundEnable; }
    virtual void SetSoundEnable(bool enable) { m_SoundEnable = enable; }

    virtual void SetBtnSound(Clip sound) { m_BtnSound = std::move(sound); }
    virtual void AddMusic(const Clip& music) { m_MusicClips[music->name] = music; }
    virtual void AddSound(const Clip& sound) { m_SoundClips[sound->name] = sound; }

    virtual void PlayMusic(const std::string& mname);
    virtual void PlayButtonSound();
    virtual void PlaySound(const std::string& sname);

protected:
    ZQSoundManager() = default;

private:
    friend class Singletons;

    Ref<Node> m_Node;
    std::unordered_map<std::string, Clip> m_MusicClips, m_SoundClips;
    Clip m_BtnSound;
    bool m_MusicEnable = true, m_SoundEnable = true;
    std::string m_CurrentMusic; // requested last, whether or not it plays

    // The real time until which each effect isn't started again.
    double m_BtnSoundTick = -1;
    std::unordered_map<std::string, double> m_SoundsCache;
};
