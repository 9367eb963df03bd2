#pragma once

#include "engine/base/PlugList.h"
#include "engine/scene/ComponentClass.h"
#include "engine/time/Task.h"
#include "engine/ui/Text.h"
#include "presentation/input/ZQInputController.h"
#include "ui/binding/Binder.h"
#include "ui/language/ZQUILangText.h"
#include "ui/widgets/ZQProgressBarImage.h"

#include <optional>

// The loading screen between the map and a level: a dish, a tip, and a bar that keeps moving. There is one, created on
// first use; without its template the views switch uncovered.
class SceneLoading final : public Component, public ZQUIObject
{
public:
    static void Describe(Description<SceneLoading>& is);
    void Bind(Binder& b) override;

    static Task<> Show(); // completes when it covers the screen; all input is blocked until Hide
    // Calls `reveal` before it fades, and completes when it is gone. An exception from `reveal` is only logged.
    static Task<> Hide(Action<> reveal = {});
    static inline Hook<void()> onShow;

    void Created() override;
    void Update() override;

private:
    static SceneLoading* Instance();
    Task<> ShowAsync();
    Task<> HideAsync(Action<> reveal);
    void RandomBackground();
    void SetProgress(float part);

    Ref<Node> m_Backgrounds; // one of its children is shown
    Ref<Text> m_TextProgress;
    Ref<ZQProgressBarImage> m_ProgressImage;
    Ref<ZQUILangText> m_TipsText;
    std::vector<int> m_TipsLanguageIdList;

    float m_Percent = 0, m_targetPercent = 0; // from 0 to 1
    double m_NextRandomBackgroundTime = 0;
    std::optional<ZQInputController::KeyOff> m_keyOff; // while it is on screen
    bool m_isHiding = false;
};
