/*
 * Gives the icons of the bar their small behaviours. A pulse enlarges a node at once when
 * something lands, and Update then eases it back in each frame to the scale it had when created.
 * The heart passes an event of its animation clip on to a callback set beforehand. Coin icons ask
 * the bar for a world's sprite and put it on their own node.
 */
#include "popups/currency/CurrencyIcons.h"

#include "engine/drawing/SpriteRenderer.h"
#include "engine/time/Clock.h"
#include "engine/ui/Image.h"
#include "popups/currency/CurrencyBar.h"

REGISTER_COMPONENT(CurrencyCoinIcon);
REGISTER_COMPONENT(CurrencyDiamondIcon);
REGISTER_COMPONENT(CurrencyStarIcon);
REGISTER_COMPONENT(CurrencyThewIcon);
REGISTER_COMPONENT(CurrencySeasonIcon);
REGISTER_COMPONENT(CurrencyBar_CoinRoot);
REGISTER_COMPONENT(CurrencyBar_StarRoot);
REGISTER_COMPONENT(CurrencyBar_CoinAni);
REGISTER_COMPONENT(CurrencyBar_DiamondAni);
REGISTER_COMPONENT(CurrencyBar_ThewAni);
REGISTER_COMPONENT(CurrencyBar_UnlimitedThewAni);
REGISTER_COMPONENT(CurrencyBar_SeasonAni);
REGISTER_COMPONENT(PackIcon);
REGISTER_COMPONENT(DiamondClickTips);
REGISTER_COMPONENT(DiamondPlushBtn);

// ---- pulses

namespace
{
constexpr float LargestPulse = 1.2f;

// In each frame it closes a part of the gap, and at the end all of it, so that the node comes to rest.
void EaseScale(Node& node, Vec2 target, float rate)
{
    constexpr float CloseEnough = 0.001f;
    const Vec2 gap = target - node.Scale();
    if (gap == Vec2{}) return;
    // The clamp keeps a long frame from overshooting. At a rate of 20, a frame of 0.02 seconds
    // closes 0.4 of the gap, and one of 0.05 seconds or more closes all of it.
    node.SetScale(gap.Length() < CloseEnough ? target : node.Scale() + gap * Clamp01(Clock::Delta() * rate));
}
} // namespace

void CurrencyBar_IconAni::Describe(Description<CurrencyBar_IconAni>& is)
{
    is.Field("growth", &CurrencyBar_IconAni::m_ScaleSize);
    is.Field("sparks", &CurrencyBar_IconAni::m_sparks);
}

void CurrencyBar_IconAni::TriggerScale()
{
    // Grows from the current scale, so pulses in quick succession add up until the cap: from 1 to
    // 1.2 by default, and from 1.1 also to 1.2 instead of 1.32.
    const Vec2 grown = GetNode().Scale() * (1 + m_ScaleSize);
    GetNode().SetScale({std::min(grown.x, LargestPulse), std::min(grown.y, LargestPulse)});

    constexpr double SparksFlyFor = 0.25; // a restart wipes them, and coins land faster than that
    if (!m_sparks || Clock::Now() < m_nextSparksTime) return;
    m_nextSparksTime = Clock::Now() + SparksFlyFor;
    // Switching the node off and on again is what restarts the emitter.
    m_sparks->SetActive(false);
    m_sparks->SetActive(true);
}

void CurrencyBar_IconAni::Update()
{
    constexpr float Rate = 20;
    EaseScale(GetNode(), m_defaultScale, Rate);
}

// Or the sparks would fly again when the icon comes back.
void CurrencyBar_IconAni::Disabled()
{
    if (m_sparks) m_sparks->SetActive(false);
}

// Sets a fixed size measured from the resting scale, so unlike the bar's icons repeated landings
// don't add up.
void PackIcon::TriggerScale() { GetNode().SetScale(m_DefaultScale * LargestPulse); }

void PackIcon::Update()
{
    constexpr float Rate = 10;
    EaseScale(GetNode(), m_DefaultScale, Rate);
}

// ---- the broken heart

void HeartBroken::Describe(Description<HeartBroken>& is)
{
    is.Called("OnHeartBrokened", &HeartBroken::OnHeartBrokened);
}
REGISTER_COMPONENT(HeartBroken);

void HeartBroken::OnHeartBrokened()
{
    HeartBrokenDelegate();
    // Cleared after the call, so one assignment serves one event. A callback assigned during the
    // call would be cleared as well.
    HeartBrokenDelegate = nullptr;
}

// ---- coins

void ZQWorldCoins::Describe(Description<ZQWorldCoins>& is) { is.Field("coins", &ZQWorldCoins::Coins); }
REGISTER_COMPONENT(ZQWorldCoins);

const Sprite* ZQWorldCoins::Of(int world) const
{
    // Worlds count from 1 and the vector from 0, so world 1 takes Coins[0]. World 0, negative
    // numbers and worlds past the end give null.
    return world >= 1 && world <= std::ssize(Coins) ? Coins[world - 1] : nullptr;
}

void ZQCoinIcon::Describe(Description<ZQCoinIcon>& is) { is.Field("latest", &ZQCoinIcon::m_ShowLatest); }
REGISTER_COMPONENT(ZQCoinIcon);

void ZQCoinIcon::UpdateCoinIcon()
{
    // Without a bar the node keeps the sprite it has.
    if (const CurrencyBar* bar = CurrencyBar::Instance())
        UpdateCoinIcon(m_ShowLatest ? bar->GetLatestWorldCoinIcon() : bar->GetCurrentWorldCoinIcon());
}

void ZQCoinIcon::UpdateCoinIcon(const Sprite* sprite)
{
    if (!sprite) return; // an image without a sprite would be a white square
    // The node may carry either component, so both are tried.
    if (auto* image = GetNode().Get<Image>()) image->SetSprite(sprite);
    if (auto* renderer = GetNode().Get<SpriteRenderer>()) renderer->SetSprite(sprite);
}
