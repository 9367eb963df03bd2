#pragma once

#include "engine/scene/ComponentClass.h"
#include "engine/time/Task.h"
#include "ui/binding/ZQUIObject.h"

#include <vector>

class Animator;
class Image;

// Presents new avatars: the first one or two of a list.
class AvatarStage final : public Component, public ZQUIObject
{
public:
    void Bind(Binder& b) override;
    void Created() override { BindNode(*this, GetNode()); }

    void Show(const std::vector<int>& avatars); // at least one
    Task<> ShowUntilTapped(std::vector<int> avatars);

    static bool ShowAvatarOn(Image& icon, int avatarId); // without a sprite for it, the icon stays as it is

private:
    static constexpr const char *OneComesIn = "get_head_in", *TwoComeIn = "get_head_in2";

    Ref<Animator> m_avatarAnimator;
    Ref<Image> m_avatarIcon1, m_avatarIcon2;
};
