#pragma once

#include "engine/base/Action.h"
#include "engine/ui/Image.h"

// A progress bar that resizes its image to a percentage, at once or animated.
class ZQProgressBarImage final : public Component
{
public:
    static void Describe(Description<ZQProgressBarImage>& is);

    float Min = 0, Max = 100; // pixels at 0 % and at 100 %
    bool Horizontal = true;

    struct Growth
    {
        bool atOnce = true;
        Action<> complete;
        float speed = 1; // 1: about a second for any distance
    };
    void SetPercent(float percent) { SetPercent(percent, Growth{}); }
    void SetPercent(float percent, const Growth& growth);
    float Percent() const { return m_percent; }

    void Update() override;

    // asleep
    void SetPercentFill(float percent);

private:
    Image* BarImage();
    float SizeOf(const Image& bar) const;
    void SetSizeOf(Image& bar, float size) const;
    float TargetFor(float percent) const { return Min + (Max - Min) * percent / 100; }
    void Finish();

    Ref<Image> m_BarImage;

    bool m_UpdateProgress = false;
    float m_ProgressTarget = 0;
    float m_percent = 0;
    float m_animationSpeed = 1;
    float m_animationStep = -1; // pixels per frame; negative until the first animated frame
    Action<> m_animationCompleteCallback;
};
