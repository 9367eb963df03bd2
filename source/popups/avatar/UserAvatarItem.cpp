/*
 * Puts the selected avatar and frame on the bound images. UpdateView takes both through the
 * preview methods, which bind the node on first need, so the next UpdateView replaces a preview
 * with the selection.
 */
#include "popups/avatar/UserAvatarItem.h"

#include "engine/scene/Scene.h"
#include "player/profile/AvatarDataManager.h"
#include "ui/sprites/ZQResourceLoader.h"

REGISTER_COMPONENT(UserAvatarItem);

void UserAvatarItem::UpdateAll()
{
    for (UserAvatarItem* item : Scene::Current().FindAll<UserAvatarItem>(Node::Which::All)) item->UpdateView();
}

void UserAvatarItem::Bind(Binder& b)
{
    b.Node("icon", m_avatarIcon);
    b.Node("frame", m_avatarFrame);
    b.Optional("red_dot", m_retDot);
}

// One that has never been active hasn't had its Created yet.
void UserAvatarItem::BindOnce()
{
    // The icon doubles as the mark that binding is done.
    if (!m_avatarIcon) BindNodeAndEvent(*this, GetNode());
}

void UserAvatarItem::UpdateView()
{
    AvatarDataManager& avatars = AvatarDataManager::Instance();
    if (avatars.AvatarConfigs().empty()) return; // without the table the template's pictures stay
    const ZQResourceLoader& sprites = ZQResourceLoader::Instance();
    UpdateTempAvatar(sprites.GetAvatarSprite(avatars.GetSelectedAvatarId()));
    UpdateTempAvatarFrame(sprites.GetAvatarSprite(avatars.GetSelectedAvatarFrameId()));
    // Must follow the two updates: until they have bound the node, m_retDot is null even where a
    // dot exists.
    if (m_retDot) m_retDot->SetActive(avatars.ExistUnViewdUnlockItem());
}

void UserAvatarItem::UpdateTempAvatar(const Sprite* sprite)
{
    BindOnce();
    if (sprite) m_avatarIcon->SetSprite(sprite);
}

void UserAvatarItem::UpdateTempAvatarFrame(const Sprite* sprite)
{
    BindOnce();
    // Without a sprite the frame's node also keeps its active state.
    if (!sprite) return;
    m_avatarFrame->SetSprite(sprite);
    m_avatarFrame->GetNode().SetActive(true);
}
