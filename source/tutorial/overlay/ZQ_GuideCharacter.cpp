#include "tutorial/overlay/ZQ_GuideCharacter.h"

#include "framework/scene/ZQAnimatorExt.h"
#include "ui/screen/UIMainCamera.h"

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
    m_CharacterSkeleton->SetAnimation(pose == Pose::RaiseHand     ? "idle_2"
                                      : pose == Pose::ArmsCrossed ? "idle_3"
                                                                  : "idle_1",
                                      true);
    m_isComingIn = true;
    m_CharacterAni->Play("guide_character_in", 0);
    co_await ZQAnimatorExt::WhilePlaying(m_CharacterAni, "guide_character_in");
    m_isComingIn = false;
}

Task<> ZQ_GuideCharacter::Leave()
{
    if (!GetNode().IsActive()) co_return GetNode().SetActive(false);
    m_CharacterAni->Play("guide_character_out", 0);
    co_await ZQAnimatorExt::WhilePlaying(m_CharacterAni, "guide_character_out");
    GetNode().SetActive(false);
}

void ZQ_GuideCharacter::StandAt(Vec2 wanted, const std::vector<Rect>& explained)
{
    constexpr int Steps = 8;
    constexpr float CostOfCovering = 10, CostOfCoveringTheFirst = 40; // in units of distance
    const Camera* camera = UIMainCamera::UICamera();
    if (!camera) return GetNode().SetPosition(wanted);

    constexpr Vec2 Margin{0.2f, 0.1f};
    const Vec2 size = GetNode().WorldBox().Size() + Margin;
    const Rect screen = camera->WorldPart(), room{screen.min + size / 2, screen.max - size / 2};
    const auto costOf = [&](Vec2 place) {
        float cost = (place - wanted).Length();
        for (const Rect& part : explained)
            if (const Rect covered = part.Common(Rect::FromCenter(place, size)); !covered.IsEmpty())
                cost += (&part == &explained.front() ? CostOfCoveringTheFirst : CostOfCovering) *
                        (1 + covered.Width() * covered.Height());
        return cost;
    };
    Vec2 best{std::clamp(wanted.x, room.min.x, room.max.x), std::clamp(wanted.y, room.min.y, room.max.y)};
    for (int x = 0; x <= Steps; x++)
        for (int y = 0; y <= Steps; y++)
        {
            const Vec2 part{static_cast<float>(x) / Steps, static_cast<float>(y) / Steps};
            if (const Vec2 place = room.min + room.Size() * part; costOf(place) < costOf(best)) best = place;
        }
    GetNode().SetPosition(best);
}
