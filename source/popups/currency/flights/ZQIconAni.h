#pragma once

#include "engine/base/Action.h"
#include "engine/scene/ComponentClass.h"
#include "popups/currency/flights/BezierFlight.h"

class Animator;
class Sprite;

// Moves its node along a curve: slowly at first, and ever faster into the target.
class ZQIconAni : public Component
{
public:
    static void Describe(Description<ZQIconAni>& is);

    float Speed = 1; // flights per second

    enum class OnFinish { Destroy, Keep };
    void OnFlyToPosition(Vec2 targetPosition, Vec2 controlPosition, float delaySeconds = 0,
                         Action<ZQIconAni&> complete = {}, OnFinish onFinish = OnFinish::Destroy);
    void OnScaleAnimation(float scale) { m_flight.ScaleTo(GetNode(), scale); } // reached on arrival
    void Retarget(Vec2 targetPosition) { m_flight.Retarget(targetPosition); }

    void Started() override;
    void Update() override;

private:
    Ref<Animator> m_Animator; // plays the idle animation
    std::string m_AnimationName;
    BezierFlight m_flight{BezierFlight::Scaling::WithPosition};
    Action<ZQIconAni&> m_CompletedCallback;
    OnFinish m_onFinish = OnFinish::Destroy;
};

// The kinds of flying icon differ only in their type, by which a screen finds the one that it wants in a template.
template <class Kind>
class IconAniOf : public ZQIconAni
{
public:
    static void Describe(Description<Kind>& is) { is.template Also<ZQIconAni>(); }
};
// clang-format off
class ZQCoinAni final : public IconAniOf<ZQCoinAni> {};
class ZQDiamondAni final : public IconAniOf<ZQDiamondAni> {};
class ZQDailyTaskScoreAni final : public IconAniOf<ZQDailyTaskScoreAni> {};
class ZQStarAni final : public IconAniOf<ZQStarAni> {};
class ZQKeyAni final : public IconAniOf<ZQKeyAni> {};
// clang-format on

// A flying prop, which shows any prop's sprite.
class ZQPropsAni final : public IconAniOf<ZQPropsAni>
{
public:
    void UpdatePropsImage(const Sprite* sprite);
    void ShowCollectionAnimation(); // in place of a flight: rises, fades, and destroys its node
};
