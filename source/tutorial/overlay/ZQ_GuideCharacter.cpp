/*
 * Brings the chef in with her text and pose, and takes her out again. Say switches her node on and
 * ends after the entrance; Leave switches it off after the exit.
 */
#include "tutorial/overlay/ZQ_GuideCharacter.h"

#include "framework/scene/ZQAnimatorExt.h"

REGISTER_COMPONENT(ZQ_GuideCharacter);

void ZQ_GuideCharacter::Bind(Binder& b)
{
    b.Node("character", m_CharacterAni);
    b.Animation("character", "guide_character_in");
    b.Animation("character", "guide_character_out");
    b.Node("character/Text", m_CharacterText);
    b.Node("character/head", m_CharacterSkeleton);
    for (const char* pose : {"idle_1", "idle_2", "idle_3"}) b.Animation("character/head", pose);
}

Task<> ZQ_GuideCharacter::Say(int text, Enum_CD2_1_Guide_fa pose)
{
    using Pose = Enum_CD2_1_Guide_fa;
    GetNode().SetActive(true);
    SetText(text);
    // Any pose other than the two named here falls back to idle_1.
    m_CharacterSkeleton->SetAnimation(pose == Pose::RaiseHand     ? "idle_2"
                                      : pose == Pose::ArmsCrossed ? "idle_3"
                                                                  : "idle_1",
                                      true);
    // Set before the first wait, so that the overlay's touch delay stands still from the start.
    m_isComingIn = true;
    co_await NextFrame();
    m_CharacterAni->Play("guide_character_in", 0);
    co_await ZQAnimatorExt::WhilePlaying(m_CharacterAni, "guide_character_in");
    m_isComingIn = false;
}

Task<> ZQ_GuideCharacter::Leave()
{
    // Also covers a node that is on itself but under an inactive parent: it is switched off
    // without an animation.
    if (!GetNode().IsActive()) co_return GetNode().SetActive(false);
    m_CharacterAni->Play("guide_character_out", 0);
    co_await ZQAnimatorExt::WhilePlaying(m_CharacterAni, "guide_character_out");
    GetNode().SetActive(false);
}
