/*
 * Plays the intro film and sees to it that it ends just once. The player's callback and the skip
 * button both lead to Finish, where m_PlayCompleted lets the first one through. The loading may be
 * done before or after that, so ShowSkip either stores its action for Finish or calls it directly.
 */
#include "boot/StartVideo.h"

#include "engine/animation/Animator.h"
#include "engine/assets/Assets.h"
#include "engine/scene/Template.h"
#include "player/stores/UserSettings.h"

REGISTER_COMPONENT(StartVideo);

StartVideo* StartVideo::LoadAndPlay(Action<> completed)
{
    const auto prefab = Assets::LoadTemplate("Assets/Duviriz/RidurovOzaze/Video/VideoStart.prefab");
    if (!prefab) return nullptr;
    StartVideo& video = prefab->Instantiate().GetOrAdd<StartVideo>();
    // Binds the nodes that Play uses, so it must come first.
    video.Init();
    video.Play(std::move(completed));
    return &video;
}

void StartVideo::Bind(Binder& b)
{
    b.Node("BG", m_BackgroundImage);
    b.Node("RawImage", m_VideoPlayer);
    b.Node("VideoText", m_VideoText);
    b.Node("SkipButton", m_ZQUIButton);
    b.Button("SkipButton", this, &StartVideo::OnSkip);
    b.Animation("", "hide");
}

void StartVideo::Play(Action<> completed)
{
    // Reset before the player starts, because an unreadable film can finish within that call.
    m_PlayCompleted = false;
    HideText();
    m_ZQUIButton->SetActive(false);
    m_VideoPlayer->Play([this, completed] { Finish(completed); });
    // Asked after the start, so a film that doesn't play leaves no background over the screen.
    m_BackgroundImage->SetActive(m_VideoPlayer->IsPlaying());
}

void StartVideo::ShowSkip(Action<> completed)
{
    if (m_PlayCompleted) return completed();
    m_ZQUIButton->SetActive(true);
    m_PlayCompletedAction = std::move(completed);
}

// Passes an empty action, since the one given to Play is for a film that was watched to its end.
// The one from ShowSkip still runs.
void StartVideo::OnSkip() { Finish({}); }

Task<> StartVideo::Finish(Action<> completed)
{
    constexpr int FadeMilliseconds = 200;
    if (std::exchange(m_PlayCompleted, true)) co_return;
    TheSettings().SetPlayedStartVideo(true);
    GetNode().GetOrAdd<Animator>().Play("hide");
    completed();
    // The member is emptied before its action runs, so the action can't be called a second time.
    std::exchange(m_PlayCompletedAction, {})();
    // The node has to outlive the hide animation, so it goes 200 ms later.
    co_await Delay(FadeMilliseconds);
    GetNode().Destroy();
}
