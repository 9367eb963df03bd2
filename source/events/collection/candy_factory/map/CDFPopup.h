/*
 * Declares the introduction popup and the tips that it opens. The popup holds the nodes that Bind
 * looks up, and its overrides use them as it is filled and shown.
 */
#pragma once

#include "popups/PopupBase.h"
#include "ui/tips/CommonIntroduceTips.h"

class Animator;
class CDFProgress;
class Text;

// How the candy factory is played.
class CDFTips final : public EventTips<CDFTips>
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/Act_CDF/map/Prefab/CDF_tips.prefab";
};

// The candy factory's introduction. A player who has seen it takes part.
class CDFPopup final : public PopupBase
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/Act_CDF/map/Prefab/CDF.prefab";

    static Task<> Show();
    static PopupDataConfig* SampleRow();
    // Resets the event to a run without candies.
    static Task<> SetStage();

    void Bind(Binder& b) override;
    void OnConfig() override;
    void OnShow() override;
    void OnAnimationIn() override;
    void OnShowed() override;
    void OnClosed() override;

private:
    // The entrance clip, and the clip that ComeIn is given to follow it.
    static constexpr const char *ComesIn = "CDF_pop_in", *Waits = "CDF_pop_idle";

    void OnDataAssigned() override;

    Ref<Animator> _animator;
    Ref<Text> _countDownText;
    Ref<CDFProgress> _progress;
};
