#pragma once

#include "engine/scene/ComponentClass.h"
#include "ui/binding/ZQUIObject.h"

class Text;

// The sign on every button that plays a rewarded ad. In China it shows how many chances to skip one the player has.
class RewardAdsNode final : public Component, public ZQUIObject
{
public:
    static void Describe(Description<RewardAdsNode>& is);

    void Bind(Binder& b) override;
    void Created() override;
    void UpdateView();

private:
    bool m_ShowChanceNum = true;
    Ref<Node> m_normalINode, m_overseaNode, m_skipChanceNode, m_skipChanceCountRoot;
    Ref<Text> m_skipChanceCountText;
};
