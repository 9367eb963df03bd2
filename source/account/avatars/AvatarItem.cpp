/*
 * Shows one avatar or frame as a cell and tells the dialog when it is tapped. UpdateItem takes a
 * copy of the config row, binds the nodes and fills them in; an item that the player wears then
 * goes through the same steps as a tap. The callback must therefore be set before UpdateItem.
 */
#include "account/avatars/AvatarItem.h"

#include "player/profile/AvatarDataManager.h"
#include "ui/sprites/ZQResourceLoader.h"

REGISTER_COMPONENT(AvatarItem);

void AvatarItem::Bind(Binder& b)
{
    b.Node("icon", m_icon);
    b.Node("bg_normal", m_bgNormal);
    b.Node("bg_select", m_bgSelect);
    b.Node("frame_select", m_selectFrame);
    b.Node("red_dot", m_retDot);
    b.Node("lockNode", m_lockNode);
    b.Node("lock_diamond", m_lockDiamond);
    b.Node("lock_coin", m_lockCoin);
    b.Button("", this, &AvatarItem::OnItemClicked, {.quick = true});
}

void AvatarItem::UpdateItem(const AvatarConfig& cfg)
{
    m_config = cfg;
    // Comes before UpdateView, which uses the nodes that are bound here.
    BindNodeAndEvent(*this, GetNode());
    UpdateView();
}

void AvatarItem::UpdateView()
{
    SetSelected(false);
    const Sprite* sprite = ZQResourceLoader::Instance().GetAvatarSprite(m_config.id);
    m_icon->GetNode().SetActive(sprite != nullptr);
    if (!sprite) return;

    m_icon->SetSprite(sprite);
    const bool isLocked = !m_config.IsUnlocked();
    m_lockNode->SetActive(isLocked);
    m_lockDiamond->SetActive(isLocked && m_config.UnlockType == Enum_AvatarConfig_UnlockType::DiamondUnlock);
    m_lockCoin->SetActive(isLocked && m_config.UnlockType == Enum_AvatarConfig_UnlockType::CoinUnlock);
    // News is an item that is unlocked but not yet looked at; a locked one shows its lock instead.
    m_retDot->SetActive(!isLocked && !m_config.IsViewed());

    AvatarDataManager& avatars = AvatarDataManager::Instance();
    if (m_config.id == avatars.GetSelectedAvatarId() || m_config.id == avatars.GetSelectedAvatarFrameId())
        OnItemClicked();
}

void AvatarItem::SetSelected(bool selected)
{
    const bool isFrame = m_config.Type == Enum_AvatarConfig_Type::AvatarFrame;
    m_selectFrame->SetActive(selected && isFrame);
    m_bgSelect->SetActive(selected && !isFrame);
    // A selected avatar swaps its background, while a selected frame keeps the normal one and gets
    // a border on top.
    m_bgNormal->SetActive(!selected || isFrame);
}

void AvatarItem::OnItemClicked()
{
    // A locked item isn't marked as viewed, so it can still be news once it is unlocked. The mark
    // comes before the callback, in which the dialog asks again whether there is news.
    if (m_config.IsUnlocked() && !m_config.IsViewed()) m_config.SetViewed();
    m_retDot->SetActive(false);
    onItemClickCallback(*this);
}
