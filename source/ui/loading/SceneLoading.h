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

// The loading screen, which covers every switch between the maps and a level. Most take a moment, so it is a curtain that
// closes and opens. Only when loading takes longer, a page appears on it, with a dish, a tip and a bar that keeps moving, and
// stays until the tip can be read. It blocks touches and the back key. There is one, created on first use; without its template
// the views switch uncovered.
class SceneLoading final : public Component, public ZQUIObject
{
public:
    static void Describe(Description<SceneLoading>& is);
    void Bind(Binder& b) override;

    // ---- around the start of a level

    static Task<> ShowAsync(); // completes when it covers the screen; at once if it does already
    // Calls `reveal` before it fades, and completes when it is gone. An exception from `reveal` is only logged.
    static Task<> HideAsync(Action<> reveal = {});
    static inline Hook<void()> onShow;
    static bool IsClosed(); // it covers the screen, or is just opening

    // ---- around a switch to a map

    static Task<> StartLoading(); // ShowAsync, after emptying the back key's stack, and then `onStartLoading`
    static Task<> Hide();         // HideAsync, and then GameEvents::MainSceneLoadingRemoved
    static inline Hook<void()> onStartLoading;

    // For when a film has covered it until now: only from here on does the player wait.
    static void Uncover();

    // Tells the player that loading has failed, and completes when they ask for another try. False when there is no
    // screen to ask on.
    static Task<bool> OfferRetry();

    void SetTargetProgress(float part) { m_targetPercent = part; } // from 0 to 1
    void SetProgress(float part);

    void Created() override;
    void Update() override;

private:
    static SceneLoading* Instance();
    Task<> FadeIn();
    Task<> FadeOut(Action<> reveal);
    void ShowPage();
    void RandomBackground();
    void RandomTip();
    Routine OnShowProgressBar();
    Routine EmitCircles();
    void SetLoadComponentsActive(bool active);

    Ref<Node> m_page;
    Ref<Node> m_Backgrounds; // one of its children is shown
    Ref<Node> m_progress;    // the bar and the tip
    Ref<Text> m_TextProgress;
    Ref<ZQProgressBarImage> m_ProgressImage;
    Ref<Node> m_tips;
    Ref<ZQUILangText> m_TipsText;
    Ref<Node> m_ProgressCircle, m_ProgressCircleParent;
    Ref<RetryOffer> m_retry;
    std::vector<Ref<Node>> m_LoadComponents; // shown only when loading takes a while
    std::vector<int> m_TipsLanguageIdList;

    float m_Percent = 0, m_targetPercent = 0; // from 0 to 1
    float mStartLoadingTick = 0;              // seconds until the bar may move
    double m_pageSince = 0, m_NextRandomBackgroundTime = 0;
    float m_fillPerSecond = 0;                           // at the end, when the bar runs to 100 %
    std::optional<ZQInputController::KeyOff> m_keyOff;   // while it is on screen
    std::optional<AtlasPage::FewPerFrame> m_fewPictures; // while it covers all others
    Task<> m_longWait;                                   // shows the page, and then its extras
    Completion<bool> m_covered;
    bool m_isHiding = false;
};
