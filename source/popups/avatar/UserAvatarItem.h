#pragma once

#include "engine/scene/ComponentClass.h"
#include "engine/ui/Image.h"
#include "ui/binding/Binder.h"

// The player's avatar in its frame, with a red dot while an unlocked one hasn't been looked at. It sits on the template
// Assets/Duviriz/UI_Pub/Prefab/user_avatar.prefab (128 × 128; it takes any size), or on any node with the images "icon" and
// "frame".
class UserAvatarItem final : public Component, public ZQUIObject
{
public:
    static void UpdateAll(); // every one in the scene, hidden ones too

    void UpdateView();
    // A preview: nothing is saved. A missing sprite leaves the old one.
    void UpdateTempAvatar(const Sprite* sprite);
    void UpdateTempAvatarFrame(const Sprite* sprite);

    void Bind(Binder& b) override;
    void Created() override { UpdateView(); }

    // asleep
    Node& GetAvatarIconObject();

private:
    void BindOnce();

    Ref<Image> m_avatarIcon, m_avatarFrame;
    Ref<Node> m_retDot;
};
