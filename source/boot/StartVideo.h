#pragma once

#include "engine/scene/ComponentClass.h"
#include "engine/time/Task.h"
#include "engine/ui/Text.h"
#include "engine/video/VideoPlayer.h"
#include "ui/binding/Binder.h"

// The intro film, above everything else. It removes itself shortly after it has ended or was skipped, and marks itself as
// seen. A film that can't be read counts as ended.
class StartVideo final : public Component, public ZQUIObject
{
public:
    // Null when its template is missing. `completed` is called only if it plays to its end.
    static StartVideo* LoadAndPlay(Action<> completed = {});

    void Bind(Binder& b) override;
    void Init() { BindNodeAndEvent(*this, GetNode()); }
    void Play(Action<> completed);
    // Lets the player skip it. `completed` replaces an earlier one, and is called at the end or on skip; at once if the film
    // is over.
    void ShowSkip(Action<> completed);

    void HideText() { m_VideoText->GetNode().SetActive(false); }

    // asleep
    void ShowText(const std::string& text); // a subtitle

private:
    void OnSkip();
    Task<> Finish(Action<> completed);

    Ref<Node> m_ZQUIButton; // skip
    Ref<Node> m_BackgroundImage;
    Ref<Text> m_VideoText;
    Ref<VideoPlayer> m_VideoPlayer;
    bool m_PlayCompleted = false;
    Action<> m_PlayCompletedAction;
};
