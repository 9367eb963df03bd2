/*
 * Runs the hen on the map: her eggs, her animations and her reaction to taps. AwaitEgg arms the
 * countdown to midnight and the egg timer, then RefreshState shows what the shared hen state says.
 * A tap plays a petting animation and tries to collect an egg; a collected one fades out, its
 * reward floats away, and AwaitEgg starts the cycle again.
 */
#include "events/season/map/SceneHenItem.h"

#include "engine/animation/Tween.h"
#include "events/season/state/SeasonHen.h"
#include "framework/events/ZQEventDispatcher.h"
#include "popups/currency/CurrencyBar.h"
#include "popups/currency/floating/ZQFloatAnimationHelper.h"
#include "presentation/sound/Enum_CD11_Sounds.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"
#include "ui/screen/UIMainCamera.h"

REGISTER_COMPONENT(SceneHenItem);

void SceneHenItem::Created()
{
    m_EnableButtonClickScaleAni = false;
    SetTouchedCallbackAction({this, &SceneHenItem::OnHenItemTouched});
    _skeleton = GetNode().GetBelow<Figure>();
    _eggsNode = GetNode().Child("eggs");
    // A hen without a nest still works, with an empty list of egg renderers.
    if (!_eggsNode) return;
    for (SpriteRenderer* egg : _eggsNode->AllBelow<SpriteRenderer>()) _eggsSpriteRenderers.emplace_back(egg);
}

void SceneHenItem::Started()
{
    ZQTouchAbleGameObject::Started();
    ZQEventDispatcher::AddEventAction(SeasonHen::OnHenEggReady, this, &SceneHenItem::OnReady);
    ZQEventDispatcher::AddEventAction(GameEvents::ServerTimeKnown, this, &SceneHenItem::AwaitEgg);
    AwaitEgg();
}

// The timer is part of the shared hen state and not of this component, so it has to be stopped
// here.
void SceneHenItem::Destroyed() { TheHen().StopHenTimer(); }

// Also once the server has told the time, as a wrong clock may have shown an egg that isn't there.
void SceneHenItem::AwaitEgg()
{
    const std::int64_t left = ZQTimeSystem::GetTomorrowTimeStamp() - ZQTimeSystem::GetTimeStamp();
    // The extra one puts the call just past midnight, when the new day has surely begun: with 100
    // left it counts 101. The call then arms the next midnight itself.
    m_midnight = ZQTimeSystem::OpenCountdown(left + 1, {this, &SceneHenItem::AwaitEgg});
    TheHen().StartHenTimer();
    RefreshState();
}

void SceneHenItem::RefreshState()
{
    const bool hasEgg = TheHen().CanCollectHenEgg();
    if (_eggsNode) _eggsNode->SetActive(hasEgg);
    // The last fade left the eggs at alpha 0, so they would be active but invisible.
    if (hasEgg) ResetEggsAlpha();
    Rest();
}

// ---- her animations

void SceneHenItem::Rest() { PlayLoopAnimation(TheHen().CanCollectHenEgg() ? AnimIdle2 : AnimIdle1); }

bool SceneHenItem::HasAnimation(const std::string& animName) const { return _skeleton && _skeleton->Has(animName); }

void SceneHenItem::PlayLoopAnimation(const std::string& animName)
{
    // If the animation is missing, the current one goes on and keeps its completion handler.
    if (!HasAnimation(animName)) return;
    // A handler left from a petting animation would otherwise be called by the loop as well.
    _skeleton->onCompleted = {};
    _skeleton->SetAnimation(animName, /*loop=*/true);
}

void SceneHenItem::PlayOnceAnimation(const std::string& animName)
{
    if (!HasAnimation(animName)) return;
    // OnPetted leads to Rest, whose loop clears this handler again.
    _skeleton->onCompleted = {this, &SceneHenItem::OnPetted};
    _skeleton->SetAnimation(animName, /*loop=*/false);
}

// ---- taps

void SceneHenItem::OnHenItemTouched()
{
    constexpr int TapsOfAFriend = 3;
    ZQKitchenSoundsManager::Play(Enum_CD11_Sounds_gt::SeasonFarmHenTap);
    _consecutiveClickCount++;
    // Ends the waiting reset of the previous tap, so the 1.5 seconds count from the latest one.
    // Taps at 0, 1 and 2 seconds make three in a row, and the third plays idle_4, as does each
    // further tap until a pause resets the count.
    EndTasks(Tasks::OnlyRoutines);
    ForgetTapsLater();
    PlayOnceAnimation(_consecutiveClickCount >= TapsOfAFriend ? AnimIdle4 : AnimIdle3);

    // Petting works without an egg; only a returned reward starts the fade and the flight.
    if (auto reward = TheHen().CollectHenEgg())
    {
        FadeOutEggsAndRefresh();
        ShowRewardCollectionAnimation(GetNode().Position().xy(), std::move(*reward));
    }
}

Routine SceneHenItem::ForgetTapsLater()
{
    co_await Seconds(ConsecutiveClickResetSeconds);
    _consecutiveClickCount = 0;
}

Task<> SceneHenItem::FadeOutEggsAndRefresh()
{
    float alpha = 1;
    Tween fade(*this);
    // The lambdas hold alpha by reference. It lives in this coroutine's frame, which is why the
    // fade must be awaited here.
    fade.Then(ValueTo([&] { return alpha; }, [&](float now) { SetEggsAlpha(alpha = now); }, 0), EggsFadeDuration);
    co_await EndOf(fade);
    if (_eggsNode) _eggsNode->SetActive(false);
    // Arms the timer for the next egg and shows one again if it is ready already.
    AwaitEgg();
}

void SceneHenItem::SetEggsAlpha(float alpha)
{
    for (const Ref<SpriteRenderer>& egg : _eggsSpriteRenderers)
        if (egg) egg->color.a = alpha;
}

// The reward floats from the nest over the map, below the currency bar, and ends there even if the map is left.
Task<> SceneHenItem::ShowRewardCollectionAnimation(Vec2 nest, RewardReceipt reward)
{
    constexpr Vec2 StageSize{100, 100}, ItemSize{70, 70};
    CurrencyBar* bar = CurrencyBar::Instance();
    // Without a currency bar only the animation is dropped, as the egg has been collected before
    // this call.
    if (!bar) co_return;
    Node& stage = Node::New("HenUINode", &bar->GetNode());
    stage.SetSize(StageSize);
    stage.SetPosition(UIMainCamera::FromMap(nest));
    // The stage belongs to the currency bar and may be gone after the flight, so it is checked
    // before it is destroyed.
    const Ref<Node> alive = &stage;
    co_await ZQFloatAnimationHelper::ShowFloatAnimation(alive, ItemSize, std::move(reward));
    if (alive) alive->Destroy();
}
