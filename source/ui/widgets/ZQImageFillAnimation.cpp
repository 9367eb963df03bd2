/*
 * Sets the fill of an image directly or through a tween. Both ways first pass Accepts, which also
 * looks up the image, so that m_targetImage can be used without another check.
 */
#include "ui/widgets/ZQImageFillAnimation.h"

void ZQImageFillAnimation::Describe(Description<ZQImageFillAnimation>& is)
{
    is.Field("image", &ZQImageFillAnimation::m_targetImage);
}
REGISTER_COMPONENT(ZQImageFillAnimation);

Image* ZQImageFillAnimation::TargetImage()
{
    if (!m_targetImage) m_targetImage = GetNode().Get<Image>();
    return m_targetImage;
}

void ZQImageFillAnimation::SetFillAmount(float fillAmount)
{
    if (!Accepts(fillAmount)) return;
    m_animation.Stop();
    m_targetImage->SetFill(fillAmount);
}

void ZQImageFillAnimation::AnimationToFillAmount(float fillAmount, float duration, Action<> complete, Ease ease)
{
    // This comes before the stop, so a refused amount leaves the running tween alone.
    if (!Accepts(fillAmount)) return;
    Image* image = m_targetImage;
    const Change fill =
        ValueTo([image] { return image->Fill(); }, [image](float part) { image->SetFill(part); }, fillAmount);
    // Otherwise two tweens would write the same fill.
    m_animation.Stop();
    m_animation = Tween(*image).Then(fill, duration, ease).OnEnd([complete = std::move(complete)] { complete(); });
}
