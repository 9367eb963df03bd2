/*
 * Declares an invitation that is tied to the show's schedule row and brings its own entrance
 * animation.
 */
#pragma once

#include "popups/PopupBase.h"

class Text;

// The invitation to the star-chef show.
class EndlessChallengePopup final : public PopupBase
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/Act_EndlessChallenge/map/Prefab/MainPopup.prefab";
    static PopupDataConfig* SampleRow();
    static Task<> Show(); // outside the automatic queue

    void Bind(Binder& b) override;
    void OnConfig() override;
    void OnShow() override;
    void OnAnimationIn() override;

private:
    // Animator states, which have to match the prefab; OnAnimationIn passes them to ComeIn in this
    // order.
    static constexpr const char *ComesIn = "complete_in", *Waits = "complete_st";

    void OnDataAssigned() override;
    void OnPlayBtnClicked();

    Ref<Text> _countDownText;
    Ref<Animator> _animator;
};
