#pragma once

#include "engine/assets/Sprite.h"
#include "engine/base/Action.h"
#include "engine/scene/ComponentClass.h"

#include <vector>

// The small components of the currency bar's template.

// ---- markers, by which flights and event maps find an icon in the scene

// clang-format off
class CurrencyCoinIcon final : public Component {};
class CurrencyDiamondIcon final : public Component {};
class CurrencyStarIcon final : public Component {};
class CurrencyThewIcon final : public Component {};
class CurrencySeasonIcon final : public Component {};
class CurrencyBar_CoinRoot final : public Component {};
class CurrencyBar_StarRoot final : public Component {};
// clang-format on

// ---- pulses

// An icon that swells when something lands on it, and eases back.
class CurrencyBar_IconAni : public Component
{
public:
    static void Describe(Description<CurrencyBar_IconAni>& is);

    void TriggerScale();

    void Created() override { m_defaultScale = GetNode().Scale(); }
    void Update() override;
    void Disabled() override;

private:
    float m_ScaleSize = 0.2f; // the growth of one pulse
    Ref<Node> m_sparks;       // an emitter that a pulse starts
    double m_nextSparksTime = 0;
    Vec2 m_defaultScale{1, 1};
};

// The bar tells its icons apart by these types.
template <class Icon>
class IconPulse : public CurrencyBar_IconAni
{
public:
    static void Describe(Description<Icon>& is) { is.template Also<CurrencyBar_IconAni>(); }
};
// clang-format off
class CurrencyBar_CoinAni final : public IconPulse<CurrencyBar_CoinAni> {};
class CurrencyBar_DiamondAni final : public IconPulse<CurrencyBar_DiamondAni> {};
class CurrencyBar_ThewAni final : public IconPulse<CurrencyBar_ThewAni> {};
class CurrencyBar_UnlimitedThewAni final : public IconPulse<CurrencyBar_UnlimitedThewAni> {};
class CurrencyBar_SeasonAni final : public IconPulse<CurrencyBar_SeasonAni> {};
// clang-format on

// The knapsack, which swells when a prop lands in it.
class PackIcon final : public Component
{
public:
    void TriggerScale();

    void Created() override { m_DefaultScale = GetNode().Scale(); }
    void Update() override;

private:
    Vec2 m_DefaultScale{1, 1};
};

// ---- the broken heart

// Sits on the animation of the heart that breaks, and passes its event to a one-shot callback.
class HeartBroken final : public Component
{
public:
    static void Describe(Description<HeartBroken>& is);

    Action<> HeartBrokenDelegate;

    void OnHeartBrokened(); // the clip's event
};

// ---- the diamond field

// The plus button with a dot. In each run of the game it stands in for the plain one, until the shop was seen.
class DiamondClickTips final : public Component
{
public:
    bool NeedShowTips = true;
};

class DiamondPlushBtn final : public Component
{
};

// ---- coins

// The coin sprites of the worlds 1, 2, 3 …
class ZQWorldCoins final : public Component
{
public:
    static void Describe(Description<ZQWorldCoins>& is);

    const Sprite* Of(int world) const; // null for one without a coin

private:
    std::vector<const Sprite*> Coins;
};

// Makes the image or sprite on its node show a world's coin: <image ZQCoinIcon.latest="true"/>.
class ZQCoinIcon final : public Component
{
public:
    static void Describe(Description<ZQCoinIcon>& is);

    void UpdateCoinIcon();
    void UpdateCoinIcon(const Sprite* sprite);

    void Created() override { UpdateCoinIcon(); }

private:
    bool m_ShowLatest = true; // the player's latest world, else the one on screen
};
