/*
 * Looks up registered clips by name and plays them if the node exists, holding back effects that
 * repeat too soon.
 */
#include "framework/assets/ZQSoundManager.h"

#include "engine/time/Clock.h"

namespace
{
constexpr double BetweenButtonSounds = 0.09, BetweenSameSounds = 0.1; // seconds
}

void ZQSoundManager::SetMusicEnable(bool enable)
{
    m_MusicEnable = enable;
    Audio::SetMusicOn(enable);
    if (enable && !m_CurrentMusic.empty()) PlayMusic(m_CurrentMusic);
}

void ZQSoundManager::PlayMusic(const std::string& mname)
{
    // Stored before the lookup, so a track that can't play yet is still remembered for
    // SetMusicEnable.
    m_CurrentMusic = mname;
    const auto music = m_MusicClips.find(mname);
    if (m_Node && music != m_MusicClips.end()) Audio::PlayMusic(music->second);
}

void ZQSoundManager::PlayButtonSound()
{
    if (!m_SoundEnable || !m_Node || !m_BtnSound || Clock::Now() <= m_BtnSoundTick) return;
    m_BtnSoundTick = Clock::Now() + BetweenButtonSounds;
    Audio::PlaySound(m_BtnSound);
}

void ZQSoundManager::PlaySound(const std::string& sname)
{
    const auto sound = m_SoundClips.find(sname);
    if (!m_SoundEnable || !m_Node || sound == m_SoundClips.end()) return;
    // Starts at -1 so that the first play passes. After a play at 5.0 seconds, the same name is
    // silent until just past 5.1.
    double& tick = m_SoundsCache.try_emplace(sname, -1).first->second;
    if (Clock::Now() <= tick) return;
    tick = Clock::Now() + BetweenSameSounds;
    Audio::PlaySound(sound->second);
}
