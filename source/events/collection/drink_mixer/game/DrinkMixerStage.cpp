/*
 * Shows one slot of a round as a bottle, a stain or nothing. Bottles restored from a record are
 * created here, while one that has flown in is moved under the slot; both end up in m_bottle,
 * which CheckResult judges against the manager's answer for m_index. RoundItem looks for free
 * slots by Empty, so filling, staining and taking all keep that flag in step. The index and the
 * touch callback must be set before a check or a tap.
 */
#include "events/collection/drink_mixer/game/DrinkMixerStage.h"

#include "engine/animation/Tween.h"
#include "engine/base/Format.h"
#include "events/collection/drink_mixer/DrinkMixerManager.h"
#include "framework/core/ZQDebug.h"
#include "framework/scene/ZQGameUtil.h"
#include "presentation/sound/Enum_CD11_Sounds.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"

REGISTER_COMPONENT(DrinkMixerStage);

void DrinkMixerStage::Bind(Binder& b)
{
    b.Node("correct", m_correct);
    b.Node("eff_dotdrop", m_drop);
    b.Node("error_icon", m_stain);
    b.Node("bottleContainer", m_bottleContainer);
    b.Node("guideNode", m_guideNode);
}

// If no bottle can be created, the slot stays as it was, still empty, and the callers skip their
// own setup.
BottleItem* DrinkMixerStage::NewBottle(BottleItem::Color color)
{
    BottleItem* bottle = BottleItem::New(color, *m_bottleContainer);
    if (!bottle) return nullptr;
    bottle->GetNode().SetScale(BottleScale);
    m_bottle = bottle;
    Empty = false;
    return bottle;
}

// The active marker also tells CheckResult that this bottle was right before, so the drop effect
// isn't played for it again.
void DrinkMixerStage::PlaceBottle(BottleItem::Color color)
{
    BottleItem* bottle = NewBottle(color);
    if (!bottle) return;
    bottle->SetTouchEnable(false);
    m_correct->SetActive(true);
}

void DrinkMixerStage::PlaceTemporaryBottle(BottleItem::Color color)
{
    if (BottleItem* bottle = NewBottle(color))
        bottle->SetTouchedCallback({this, &DrinkMixerStage::OnBottleItemClicked});
}

// The bottle had been reporting its taps to the table; from here on they go to this slot, so that
// it can be taken back.
void DrinkMixerStage::PlaceBottleManual(BottleItem& bottle)
{
    Empty = false;
    m_bottle = &bottle;
    bottle.GetNode().SetParent(m_bottleContainer);
    bottle.GetNode().SetAt({});
    bottle.GetNode().SetScale(BottleScale);
    bottle.SetTouchEnable(true);
    bottle.SetTouchedCallback({this, &DrinkMixerStage::OnBottleItemClicked});
    bottle.PlayAnimation("bottle_shake");
}

// The bottle isn't destroyed or moved. It stays under this slot's container until the caller gives
// it another parent.
BottleItem* DrinkMixerStage::TakeBottle()
{
    Empty = true;
    return std::exchange(m_bottle, nullptr);
}

void DrinkMixerStage::PlaceErrorIcon(BottleItem::Color color, Splash splash)
{
    constexpr float Delay = 0.2f;
    const std::string address =
        Format("Assets/Duviriz/Act_DrinkMixer/map/Sprites/drinks/{0}.png", static_cast<int>(color));
    // Loaded before anything is changed, so a missing picture leaves the slot as it was.
    const Sprite* stain = Sprite::Load(address);
    if (!stain) return ZQDebug::LogError("资源加载失败=====>" + address);
    Empty = false;
    m_stain->SetSprite(stain);
    Node& node = m_stain->GetNode();
    node.SetActive(true);
    node.SetScale(splash == Splash::Still ? 1 : 0);
    if (splash == Splash::Still) return;
    // The stain stays at scale 0 for 0.2 s while the bottle starts to break, then pops up in 0.1 +
    // 0.2 + 0.1 = 0.4 s, overshooting to 1.2 before it settles at 1. The sound waits for the same
    // moment.
    Tween(node).Wait(Delay).OnEnd([&node] {
        ZQKitchenSoundsManager::Play(Enum_CD11_Sounds_gt::MixerBottlePop);
        Tween(node)
            .Then(ScaleTo(node, 0.4f), 0.1f)
            .Then(ScaleTo(node, 1.2f), 0.2f)
            .Then(ScaleTo(node, 1), 0.1f)
            .EasedAsOne(Ease::InQuad);
    });
}

Task<> DrinkMixerStage::CheckResult(float delay)
{
    co_await Seconds(delay);
    // Empty slots and those with an old stain have no bottle to judge.
    if (!m_bottle) co_return;
    if (TheMixer().IsRight(m_index, m_bottle->BottleColor()))
    {
        constexpr float BurstSeconds = 1;
        m_drop->SetActive(!m_correct->IsActive());
        // Left on, it would burst again whenever the page comes back from behind another one.
        ZQGameUtil::DelaySeconds(*this, BurstSeconds, [this] { m_drop->SetActive(false); });
        m_correct->SetActive(true);
        m_bottle->SetTouchEnable(false);
        ZQKitchenSoundsManager::Play(Enum_CD11_Sounds_gt::MixerCorrectStand);
        co_return co_await m_bottle->PlayAnimation("bottle_correct");
    }
    // Not awaited: the stain appears while the bottle is still breaking. The bottle's node goes
    // only after its animation has ended.
    PlaceErrorIcon(m_bottle->BottleColor(), Splash::Animated);
    co_await m_bottle->PlayAnimation("bottle_broken");
    m_bottle->GetNode().Destroy();
}
