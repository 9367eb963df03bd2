// The collect animations of ZQRewardItem. Their coroutines are free functions, because a member would be cancelled with the
// cell, and its awaiter with it.

#include "engine/animation/Tween.h"
#include "engine/ui/Image.h"
#include "engine/ui/Layout.h"
#include "popups/currency/CurrencyBar.h"
#include "popups/currency/flights/ZQIconAnimationHelper.h"
#include "popups/rewards/ZQRewardItem.h"

namespace
{
constexpr float CellTweenSeconds = 0.4f;

// A task that completes at once, so that callers can await a reward that has no flight.
Task<> NoFlight() { co_return; }

Task<> OnAnimationComplete(Task<> flight)
{
    constexpr int LastLook = 300;
    // The flight is a parameter, so this coroutine's own frame holds it and nothing here reaches
    // back to the cell.
    co_await flight;
    co_await Delay(LastLook);
}
} // namespace

const Sprite* ZQRewardItem::IconSprite() const { return m_propsIcon ? m_propsIcon->GetSprite() : nullptr; }

Task<> ZQRewardItem::ShowCollectAnimation(float aniNodeScale, Cell cell)
{
    // The flight is built before the cell is hidden, because it takes the position, sprite and
    // flag from it. Fly is no coroutine itself, so no part of it resumes on the cell later.
    Task<> flight = Fly(aniNodeScale);
    if (cell == Cell::Hides) GetNode().SetActive(false);
    return OnAnimationComplete(std::move(flight));
}

Task<> ZQRewardItem::Fly(float scale)
{
    using namespace ZQIconAnimationHelper;
    const Vec2 from = GetNode().Position().xy();
    // Used for timed props alone; a cell without a lit infinite flag counts as time-limited.
    const TimeFlag flag = m_infiniteFlag && m_infiniteFlag->IsActiveSelf() ? TimeFlag::Infinite : TimeFlag::TimeLimit;
    switch (m_ItemType)
    {
    case RewardItemType::Prop:
        return m_isTimePros ? ShowTimePropsFlyAnimation(nullptr, IconSprite(), flag, from, scale)
                            : ShowPropsFlyAnimation(nullptr, IconSprite(), from, PropTarget::Pack, scale);
    case RewardItemType::CurrencyItem: return FlyCurrency(scale);
    case RewardItemType::AlbumPack: return ShowScaleOutCollectionAnimation();
    case RewardItemType::DailyTask: return ShowDailyTaskScoreFlyAnimation(from, IconsInABurst, scale);
    // Avatars, golden tickets and placement scores don't fly; the caller then waits only for the
    // closing delay.
    default: return NoFlight();
    }
}

Task<> ZQRewardItem::FlyCurrency(float scale)
{
    using namespace ZQIconAnimationHelper;
    const Vec2 from = GetNode().Position().xy();
    switch (m_rewardType)
    {
    case CurrencyType::THEW: return ShowPropsFlyAnimation(nullptr, IconSprite(), from, PropTarget::Energy, scale);
    case CurrencyType::COIN: return ShowCoinFlyAnimation(IconSprite(), from, IconsInABurst, scale);
    case CurrencyType::DIAMOND: return ShowDiamondFlyAnimation(from, IconsInABurst, scale);
    default: return ShowScaleOutCollectionAnimation();
    }
}

Task<> ZQRewardItem::ShowSpriteCollectAnimation(Node* parent, Vec2 targetPosition, Cell cell)
{
    Task<> flight =
        ZQIconAnimationHelper::ShowSpriteFlyAnimation(parent, IconSprite(), GetNode().Position().xy(), targetPosition);
    if (cell == Cell::Hides) GetNode().SetActive(false);
    return OnAnimationComplete(std::move(flight));
}

Task<> ZQRewardItem::ShowFloatCollectionAnimation()
{
    constexpr float Rise = 0.8f;
    SetPropsVisiable();
    GetNode().GetOrAdd<LayoutIgnored>(); // its row would hold it down
    // Rise and fade follow each other, 0.4 seconds each, so the whole takes 0.8 seconds.
    return EndOf(Tween(*this)
                     .Then(MoveBy(GetNode(), {0, Rise}), CellTweenSeconds, Ease::InQuad)
                     .Then(FadeTo(GetNode(), 0), CellTweenSeconds));
}

Task<> ZQRewardItem::ShowScaleOutCollectionAnimation()
{
    const CurrencyBar* bar = CurrencyBar::Instance();
    if (!bar || !m_propsIcon) return NoFlight();
    const Node& icon = m_propsIcon->GetNode();
    // The copy hangs below the currency bar, so it outlives a hidden or destroyed cell. Under
    // another parent its place and scale could differ, hence both are taken over from the icon.
    Node& copy = icon.Copy(&bar->GetNode());
    copy.SetPosition(icon.Position());
    copy.SetWorldScale(icon.WorldScale());
    // Shrinking and fading run together, and the copy is destroyed at the end; otherwise each
    // reward collected this way would leave an invisible node under the bar.
    return EndOf(Tween(copy)
                     .Then(ScaleTo(copy, 0), CellTweenSeconds, Ease::InQuad)
                     .With(FadeTo(copy, 0), CellTweenSeconds, Ease::Linear)
                     .OnEnd([&copy] { copy.Destroy(); }));
}
