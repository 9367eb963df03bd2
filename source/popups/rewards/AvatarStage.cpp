/*
 * Puts the first one or two avatars of a list on the stage and picks the animation by their
 * number; later ids are ignored. ShowUntilTapped hides the stage again after a tap, while Show
 * alone leaves it standing for a caller that closes it in its own way.
 */
#include "popups/rewards/AvatarStage.h"

#include "engine/animation/Animator.h"
#include "engine/ui/Image.h"
#include "ui/binding/Binder.h"
#include "ui/binding/ZQUIButton.h"
#include "ui/sprites/ZQResourceLoader.h"

REGISTER_COMPONENT(AvatarStage);

void AvatarStage::Bind(Binder& b)
{
    b.Node("", m_avatarAnimator);
    b.Animation("", OneComesIn);
    b.Animation("", TwoComeIn);
    b.Node("award_1/icon", m_avatarIcon1);
    b.Node("award_2/icon", m_avatarIcon2);
}

bool AvatarStage::ShowAvatarOn(Image& icon, int avatarId)
{
    const Sprite* sprite = ZQResourceLoader::Instance().GetAvatarSprite(avatarId);
    if (sprite) icon.SetSprite(sprite);
    return sprite != nullptr;
}

void AvatarStage::Show(const std::vector<int>& avatars)
{
    GetNode().SetActive(true);
    ShowAvatarOn(*m_avatarIcon1, avatars[0]);
    if (avatars.size() < 2)
        m_avatarAnimator->Play(OneComesIn);
    else if (ShowAvatarOn(*m_avatarIcon2, avatars[1]))
        m_avatarAnimator->Play(TwoComeIn);
}

Task<> AvatarStage::ShowUntilTapped(std::vector<int> avatars)
{
    Show(avatars);
    // The whole stage takes the tap. Its button is added the first time and found again after
    // that.
    co_await GetNode().GetOrAdd<ZQUIButton>().Tapped();
    GetNode().SetActive(false);
}
