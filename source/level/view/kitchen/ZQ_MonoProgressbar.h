#pragma once

#include "level/engine/cooking/CookingViews.h"
#include "ui/widgets/ZQProgressBarImage.h"

// A bar over a slot: how far the food has cooked, or how soon it burns. Its "BarImage" grows; its "warning", if it has one,
// burns (or freezes) over the last third.
class ZQ_MonoProgressbar final : public ProgressbarView
{
public:
    void Created() override;
    void OnUpdate(float percent) override;

private:
    Ref<ZQProgressBarImage> m_BarImage;
    Ref<Node> m_warning;
};
