#pragma once

#include "engine/assets/AtlasPage.h"
#include "engine/base/PlugList.h"
#include "engine/scene/ComponentClass.h"
#include "engine/time/Task.h"
#include "engine/ui/Text.h"
#include "presentation/input/ZQInputController.h"
#include "ui/binding/Binder.h"
#include "ui/language/ZQUILangText.h"
#include "ui/loading/RetryOffer.h"
#include "ui/widgets/ZQProgressBarImage.h"

#include <optional>

// The loading screen, which covers every switch between the maps and a level: the picture of a kitchen, a tip, and a bar that
// keeps moving. It blocks touches and the back key. There is one, created on first use; without its template the views switch
// uncovered.
class SceneLoading final : public Component, public ZQUIObject
{
public:
    static void Describe(Description<SceneLoading>& is);
    void Bind(Binder& b) override;

    // ---- around the start of a level

    static Task<> ShowAsync(); // completes when it covers the screen; at once if it does already
    // Calls `reveal`, and takes it away in the next frame. An exception from `reveal` is only logged.
    static Task<> HideAsync(Action<> reveal = {});
    static inline Hook<void()> onShow;

    // ---- around a switch to a map

    static Task<> StartLoading(); // empties the back key's stack, covers the screen, and calls `onStartLoading`
    static Task<> Hide();         // lets the bar run, goes, and raises GameEvents::MainSceneLoadingRemoved
    static inline Hook<void()> onStartLoading;

    static bool IsShown(); // from its first frame: whatever opens now would stay unseen

    // Tells the player that loading has failed, and completes when they ask for another try. False when there is no
    // screen to ask on.
    static Task<bool> OfferRetry();

    void SetTargetProgress(float part) { m_targetPercent = part; } // from 0 to 1
    void SetProgress(float part);

    void Created() override;
    void Update() override;

private:
    static SceneLoading* Instance();
    Task<> Cover(int millisecondsBefore, int millisecondsToCover);
    Task<> Finish();
    Task<> Reveal(Action<> reveal);
    void Leave();
    void RandomBackground();
    void RandomTip();
    Routine OnShowProgressBar();
    void SetLoadComponentsActive(bool active);
    Routine EmitCircles();

    Ref<Node> m_page;
    Ref<Node> m_Backgrounds; // one of its children is shown
    Ref<Node> m_progress;    // the bar and the tip
    Ref<Text> m_TextProgress;
    Ref<ZQProgressBarImage> m_ProgressImage;
    Ref<Node> m_tips;
    Ref<ZQUILangText> m_TipsText;
    Ref<Node> m_ProgressCircle, m_ProgressCircleParent;
    Ref<RetryOffer> m_retry;
    std::vector<Ref<Node>> m_LoadComponents; // shown only while loading takes a while
    std::vector<int> m_TipsLanguageIdList;

    float m_Percent = 0, m_targetPercent = 0; // from 0 to 1
    float mStartLoadingTick = 0;              // seconds until the bar may move
    double m_NextRandomBackgroundTime = 0;
    std::optional<ZQInputController::KeyOff> m_keyOff;   // while it is on screen
    std::optional<AtlasPage::FewPerFrame> m_fewPictures; // while it covers all others
    Task<> m_longWait;                                   // shows the extras
    Completion<bool> m_covered;
    bool m_isHiding = false;
};
