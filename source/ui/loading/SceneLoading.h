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

// Covers the screen while one great view of the game takes the place of another: the map, a level. It shows a dish, a good
// piece of advice, and a bar that always moves on. There is one, made when it is first needed; without its template the
// views change in plain sight.
class SceneLoading final : public Component, public ZQUIObject
{
public:
    static void Describe(Description<SceneLoading>& is);
    void Bind(Binder& b) override;

    static Task<> Show(); // ends when it covers everything; until it is hidden, no key and no finger does anything
    static Task<> Hide(Action<> reveal = {}); // calls just before it fades; ends when the new view can be touched
    static inline Hook<void()> onShow;

    void Created() override;
    void Update() override;

private:
    static SceneLoading* Instance();
    Task<> ShowAsync();
    Task<> HideAsync(Action<> reveal);
    void RandomBackground();
    void SetProgress(float part);

    Ref<Node> m_Backgrounds; // its children, one of which is shown
    Ref<Text> m_TextProgress;
    Ref<ZQProgressBarImage> m_ProgressImage;
    Ref<ZQUILangText> m_TipsText;
    std::vector<int> m_TipsLanguageIdList;

    float m_Percent = 0, m_targetPercent = 0; // from 0 to 1
    double m_NextRandomBackgroundTime = 0;
    std::optional<ZQInputController::KeyOff> m_keyOff; // as long as it is there
    bool m_isHiding = false;
};
