#pragma once

#include "boot/AccountArea.h"
#include "boot/BootChain.h"
#include "boot/ConsentPoll.h"
#include "boot/StartVideo.h"
#include "engine/scene/ComponentClass.h"
#include "engine/time/Task.h"
#include "engine/ui/Text.h"
#include "presentation/input/ZQInputController.h"
#include "ui/binding/Binder.h"
#include "ui/loading/RetryOffer.h"
#include "ui/widgets/ZQProgressBarImage.h"

// The start screen. It runs the boot chain behind a progress bar, and shows the Play button once that has finished and the
// player's consent is known. Play leads a new player into the first level, and a returning one to the map.
class SMainStart final : public Component, public ZQUIObject, public ZQEscapeListener
{
public:
    void Bind(Binder& b) override;

    void Started() override;
    void Update() override;
    bool OnEscapePressed() override;

private:
    void UpdateHomeSkeleton();
    Task<> Boot();
    void UpdateProgress();
    void ShowProgress(int percent);

    Task<> OnCheckConditionComplete();
    void CheckAttAndLoadAds();
    static void OnService();
    static void OnICP();
    static void OnAgeTips();

    void OnStart();
    Task<> StartGame();
    static void InitLimitedPack();
    void LoadComplete();
    void EnterGame();
    static Task<> StartFirstLevel(Action<> leave);
    void Leave() { GetNode().Destroy(); }

    Ref<Node> m_ButtonGroup, m_Button_Service, m_ZQProgressBar;
    Ref<Node> skeleton_normal, skeleton_christmas;
    Ref<Text> m_ZQProgressBarText;
    Ref<ZQProgressBarImage> m_ZQProgressBarImage;
    Ref<AccountArea> m_AccountNode;
    Ref<RetryOffer> m_retry;
    Ref<BootChain> m_chain;
    Ref<StartVideo> m_StartVideo; // plays after Play, while the game loads behind it

    ConsentPoll m_consent;
    float m_loadingProgress = 0;         // percent
    bool ResourceLoaded = false;         // the boot chain has finished
    bool CheckConditionComplete = false; // the gate has opened
    bool AttAndAdsChecked = false;       // the ads have been told that privacy is accepted
    bool m_Starting = false;             // Play was pressed
};
