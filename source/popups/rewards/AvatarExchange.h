#pragma once

#include "engine/scene/ComponentClass.h"
#include "engine/time/Task.h"
#include "ui/binding/ZQUIObject.h"

#include <vector>

class Animator;
class CurrencyOwed;
class Image;
class Text;

// Shows how avatars that the player had already turn into diamonds, a tap for each. The claim has paid these.
class AvatarExchange final : public Component, public ZQUIObject
{
public:
    void Bind(Binder& b) override;
    void Created() override { BindNode(*this, GetNode()); }

    // Keeps the diamonds off the bar while the rest of the reward flies there.
    static CurrencyOwed Owe(const std::vector<int>& avatars);
    Task<> Show(std::vector<int> avatars, CurrencyOwed& diamonds);

private:
    static constexpr const char *ComesIn = "trans_head_in", *GoesOut = "trans_head_out";

    Task<> FlyDiamonds(CurrencyOwed& diamonds);

    Ref<Animator> m_transAnimator;
    Ref<ZQUIButton> m_btnTrans;
    Ref<Image> m_transAvatarIcon;
    Ref<Node> m_transDiamond;
    Ref<Text> m_amount;
};
