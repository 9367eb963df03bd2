#pragma once

#include "engine/scene/ComponentClass.h"
#include "engine/time/Task.h"
#include "engine/ui/Text.h"
#include "presentation/input/ZQInputController.h"
#include "ui/binding/Binder.h"
#include "ui/widgets/ZQProgressBarImage.h"

// The start screen: shows how far the game has been loaded, then the Play button. And the way back to the map from wherever
// the player is.
class SMainStart final : public Component, public ZQUIObject, public ZQEscapeListener
{
public:
    // Behind the loading screen. `left` is called when that covers everything: then what the player leaves can go.
    static Task<> LoadingMainScene(Action<> left = {});

    void Bind(Binder& b) override;

    void Started() override;
    void Update() override;
    bool OnEscapePressed() override;

private:
    void UpdateHomeSkeleton();
    Task<> StartLoad();
    Task<> OnCheckConditionComplete();
    void ShowProgress(int percent);
    void OnStart();
    Task<> StartGame();
    void Leave() { GetNode().Destroy(); }

    Ref<Node> m_GameCanvas, m_ButtonGroup, m_ButtonPlay, m_ProgressBar;
    Ref<Node> m_skeletonNormal, m_skeletonChristmas;
    Ref<Text> m_ProgressBarText;
    Ref<ZQProgressBarImage> m_ProgressBarImage;

    bool m_ResourceLoaded = false;
    bool m_CheckConditionComplete = false; // the Play button may be shown
    bool m_Starting = false;               // it was pressed
    float m_loadingProgress = 0;
};
