#pragma once

#include "engine/animation/Tween.h"
#include "engine/base/Action.h"
#include "engine/ui/Image.h"

// Sets or tweens how much of an image is filled. Amounts outside 0 to 1 are ignored; any other call stops the running
// tween, without its callback.
class ZQImageFillAnimation final : public Component
{
public:
    static void Describe(Description<ZQImageFillAnimation>& is);

    Image* TargetImage(); // by default the one on this node

    void SetFillAmount(float fillAmount);
    void AnimationToFillAmount(float fillAmount, float duration, Action<> complete = {}, Ease ease = Ease::OutQuad);

private:
    bool Accepts(float fillAmount) { return fillAmount >= 0 && fillAmount <= 1 && TargetImage(); }

    Ref<Image> m_targetImage;
    Tween m_animation;
};
