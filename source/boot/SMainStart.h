#pragma once

#include "engine/scene/ComponentClass.h"
#include "engine/time/Task.h"
#include "engine/ui/Text.h"
#include "presentation/input/ZQInputController.h"
#include "ui/binding/Binder.h"
#include "ui/widgets/ZQProgressBarImage.h"

// The start screen: runs the boot steps behind a progress bar, then shows the Play button. Also switches to the world map.
class SMainStart final : public Component, public ZQUIObject, public ZQEscapeListener
{
public:
    // Switches to the map behind the loading screen. `covered` is called once that hides the old view, which can then go.
    static Task<> LoadingMainScene(Action<> covered = {});
    // Loads the tables and caches the global key table. False when that one is missing or broken.
    static Task<bool> OnLoadCfgData();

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
