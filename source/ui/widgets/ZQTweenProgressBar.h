#pragma once

#include "engine/base/Action.h"
#include "engine/base/Ease.h"
#include "engine/ui/Image.h"

// A progress bar whose image takes a percentage of this node's width, at once or in a given time.
class ZQTweenProgressBar final : public Component
{
public:
    static void Describe(Description<ZQTweenProgressBar>& is);

    using OnPercentChanged = Action<float>;
    OnPercentChanged OnPercentChangedDelegate; // gets the percentage that is shown, in every frame

    float Percent() const { return m_percent; } // the last one set, even while the bar is on its way
    void SetPercent(float percent);
    // Wait for its end before setting the bar again: it isn't stopped, and it calls the callback that was given last.
    void SetPercentWithDuration(float percent, float duration, Action<> complete = {}, Ease ease = Ease::OutQuad);

    void LateUpdate() override;

private:
    Node* Bar();
    float WidthAt(float percent) const { return GetNode().Size().x * percent / 100; }

    Ref<Image> m_BarImage;
    float m_percent = 0;
    Action<> m_animationCompleteCallback;
};
