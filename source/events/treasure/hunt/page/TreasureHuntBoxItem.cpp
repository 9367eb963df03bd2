/*
 * Takes one box through a round: it comes in, waits for a tap, opens on a reward or the joker, and
 * goes out. InitBox has to come first, since UpdateView asks the manager with the activity and
 * card stored there and a tap uses its callback. The tap itself decides nothing; it reports to the
 * owner, which then calls ShowRewardAnimation and ShowBoxOutAnimation. What the box is showing is
 * read back from the animator's current state. The editions differ only in the Skin they hand to
 * the base class.
 */
#include "events/treasure/hunt/page/TreasureHuntBoxItem.h"

#include "engine/animation/Animator.h"
#include "engine/animation/Tween.h"
#include "engine/ui/Image.h"
#include "events/treasure/hunt/rewards/TreasureHuntRewardItem.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"
#include "ui/binding/Binder.h"
#include "ui/binding/ZQUIButton.h"

REGISTER_COMPONENT(TreasureHuntBoxResource);
REGISTER_COMPONENT(TreasureHuntSongkranBoxItem);
REGISTER_COMPONENT(TreasureHuntSpringFestivalBoxItem);
REGISTER_COMPONENT(TreasureHuntMagicianBoxItem);

namespace
{
using Sound = Enum_CD11_Sounds_gt;
constexpr const char *ComesIn = "giftbox_in", *Rests = "giftbox_st_complete", *Wiggles = "giftbox_st",
                     *Opens = "giftbox_open", *OpensOnJoker = "giftbox_open_joker", *HoldsJoker = "giftbox_default",
                     *Leaves = "giftbox_out", *LeavesWithJoker = "giftbox_joker_out";
} // namespace

// ---- the editions' boxes

TreasureHuntSongkranBoxItem::TreasureHuntSongkranBoxItem()
    : TreasureHuntBoxItem(
          {"box/PropsItem", "box/lid", Sound::TreasureChestOpenParticles, Sound::TreasureWaterBomb, /*isLidded=*/true})
{
}
TreasureHuntSpringFestivalBoxItem::TreasureHuntSpringFestivalBoxItem()
    : TreasureHuntBoxItem({"box/PropsItem", "box/lid", Sound::TreasureChestOpenParticles, Sound::TreasureFirecracker,
                           /*isLidded=*/true})
{
}
// This edition has no joker node, because its states draw him. With no reward sound set,
// ShowRewardAnimation skips that sound, and a box that wasn't chosen is shown for 0.5 seconds with
// a reward and for none with the joker.
TreasureHuntMagicianBoxItem::TreasureHuntMagicianBoxItem()
    : TreasureHuntBoxItem({"box/mask/PropsItem", "box/base", Sound::None, Sound::TreasureMagicHat, /*isLidded=*/false,
                           /*secondsToLook=*/0.5f, /*secondsToSeeJoker=*/0})
{
}

void TreasureHuntBoxResource::Describe(Description<TreasureHuntBoxResource>& is)
{
    is.Field("normal", &TreasureHuntBoxResource::_normalSprite);
    is.Field("special", &TreasureHuntBoxResource::_specialSprite);
}

void TreasureHuntBoxResource::UpdateView(bool isSpecial)
{
    if (Image* image = GetNode().Get<Image>()) image->SetSprite(isSpecial ? _specialSprite : _normalSprite);
}

// ---- the box

void TreasureHuntBoxItem::Bind(Binder& b)
{
    b.Node("", _animator);
    b.Node("box", _box);
    b.Node(m_skin.button, _itemBtn);
    b.Button(m_skin.button, this, &TreasureHuntBoxItem::OnItemClick, {.scale = false});
    b.Node(m_skin.rewardItem, _rewardItem);
    b.Node("box/guideNode", _guideNode);
    b.Node("box/particle", _particleNode);
    // Without a lid `_jokerNode` stays empty, so each use of it is guarded.
    if (m_skin.isLidded) b.Node("box/joker", _jokerNode);
    for (const char* state : {ComesIn, Rests, Wiggles, Opens, OpensOnJoker, HoldsJoker, Leaves}) b.Animation("", state);
    // ShowBoxOutAnimation plays this state only for boxes without a lid, so only they bind it.
    if (!m_skin.isLidded) b.Animation("", LeavesWithJoker);
}

void TreasureHuntBoxItem::Created()
{
    // Fills the references; the next line already needs one of them.
    BindNodeAndEvent(*this, GetNode());
    _particleNode->SetActive(false);
}

void TreasureHuntBoxItem::InitBox(std::string activityName, Card cardType, Action<TreasureHuntBoxItem&> callback)
{
    _activityName = std::move(activityName);
    _cardType = cardType;
    _onClickCallback = std::move(callback);
}

void TreasureHuntBoxItem::OnItemClick()
{
    ZQKitchenSoundsManager::Play(Sound::TreasureChestOpen);
    GetNode().SetLastSibling();
    // Off at once, so that a second tap can't report the same box. UpdateView or the end of ComeIn
    // switches it on again.
    _itemBtn->SetEnable(false);
    _onClickCallback(*this);
}

// The index counts from 1, so box 1 starts at once and box 4 after 0.3 seconds.
float TreasureHuntBoxItem::Turn() const { return static_cast<float>(index - 1) * 0.1f; }

void TreasureHuntBoxItem::UpdateView(int currentUserRound)
{
    const bool isSpecial = TreasureHuntManager::IsSpecialRound(currentUserRound);
    for (auto* part : GetNode().AllBelow<TreasureHuntBoxResource>(Node::Which::All)) part->UpdateView(isSpecial);
    // 0 means that no box holds a joker, and then all of them come in. With 2, box 2 stays open on
    // its joker and can't be tapped, while the others rest and can be tapped right away.
    const int joker = TreasureHuntManager::GetCurrentJokerIndex(_activityName, _cardType);
    _box->SetActive(true);
    _rewardItem->GetNode().SetActive(false);
    _particleNode->SetActive(false);
    if (_jokerNode) _jokerNode->SetActive(joker == index);
    _itemBtn->SetEnable(joker != 0 && joker != index);
    // The task is kept so that ShowRewardAnimation can end it. During the entrance the button
    // stays off.
    if (joker == 0)
        m_entrance = ComeIn();
    else
        _animator->Play(joker == index ? HoldsJoker : Rests);
}

Task<> TreasureHuntBoxItem::ComeIn()
{
    _box->SetActive(false);
    if (Turn() > 0) co_await Seconds(Turn());
    _box->SetActive(true);
    _animator->Play(ComesIn, 0);
    co_await _animator->Ended(ComesIn);
    _itemBtn->SetEnable(true);
}

void TreasureHuntBoxItem::ShowStandbyAnimation()
{
    // A box that is coming in, opening or holding the joker is left alone.
    if (_animator->CurrentState().name == Rests) _animator->Play(Wiggles);
}

Task<> TreasureHuntBoxItem::PlaySoundAfter(float seconds, Sound sound)
{
    co_await Seconds(seconds);
    ZQKitchenSoundsManager::Play(sound);
}

Task<> TreasureHuntBoxItem::ShowRewardAnimation(bool userAction, const TreasureHuntRewardConfig* row)
{
    constexpr float RewardSoundAt = 0.2f, JokerSoundAt = 1, GrowSeconds = 0.1f;
    // An entrance that is still running would switch the button on again and play over the
    // opening.
    m_entrance.End();
    _box->SetActive(true);
    if (row) _rewardItem->Show(*row);
    _rewardItem->GetNode().SetActive(row != nullptr);
    _particleNode->SetActive(row && userAction);
    if (_jokerNode) _jokerNode->SetActive(!row);
    // A reward sounds in any box that shows one, the joker only in the box that the player chose.
    if (row && m_skin.rewardSound != Sound::None) m_sound = PlaySoundAfter(RewardSoundAt, m_skin.rewardSound);
    if (!row && userAction) m_sound = PlaySoundAfter(JokerSoundAt, m_skin.jokerSound);

    // In a box that wasn't chosen, a lidded edition opens normally and shows its joker node, while
    // one without a lid needs the joker state to show him at all.
    const char* state = !row && (userAction || !m_skin.isLidded) ? OpensOnJoker : Opens;
    _animator->Play(state, 0);
    // ShowBoxOutAnimation leaves the node at 0.9 of its size; the chosen box grows back to 1.
    if (userAction) Tween(*this).Then(ScaleTo(GetNode(), 1), GrowSeconds);
    co_await _animator->Ended(state);
    if (!userAction) co_await Seconds(row ? m_skin.secondsToLook : m_skin.secondsToSeeJoker);
}

Task<> TreasureHuntBoxItem::ShowBoxOutAnimation()
{
    constexpr float RestingScale = 0.9f, RestSeconds = 0.2f;
    const std::string shows = _animator->CurrentState().name;
    // A box that has kept its joker since UpdateView doesn't go out.
    if (shows == HoldsJoker) co_return;
    // Only a joker drawn by the states needs an exit of his own; a joker node goes out with the
    // normal one.
    const bool showsJoker = shows == OpensOnJoker;
    const char* state = showsJoker && !m_skin.isLidded ? LeavesWithJoker : Leaves;
    if (Turn() > 0) co_await Seconds(Turn());
    _animator->Play(state, 0);
    co_await _animator->Ended(state);
    GetNode().SetScale(RestingScale);
    co_await Seconds(RestSeconds);
    _particleNode->SetActive(false);
}
