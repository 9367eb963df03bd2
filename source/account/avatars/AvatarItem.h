#pragma once

#include "engine/scene/ComponentClass.h"
#include "engine/ui/Image.h"
#include "player/rewards/AvatarConfig.h"
#include "ui/binding/Binder.h"

// One cell of the avatar dialog's list: an avatar or a frame, with its lock or its red dot.
class AvatarItem final : public Component, public ZQUIObject
{
public:
    Action<AvatarItem&> onItemClickCallback;

    void UpdateItem(const AvatarConfig& cfg); // taps itself if the player wears it
    const AvatarConfig& Config() const { return m_config; }
    const Sprite* GetItemSprite() const { return m_icon->GetSprite(); }
    void SetSelected(bool selected);

    void Bind(Binder& b) override;

    // asleep
    void SimulatedTouch() { OnItemClicked(); }

private:
    void UpdateView();
    void OnItemClicked();

    AvatarConfig m_config;
    Ref<Image> m_icon;
    Ref<Node> m_bgNormal, m_bgSelect, m_selectFrame, m_retDot, m_lockNode, m_lockDiamond, m_lockCoin;
};
