#pragma once

#include "engine/base/Action.h"
#include "engine/scene/ComponentClass.h"
#include "engine/time/Task.h"
#include "popups/currency/flights/BezierFlight.h"

class Animator;
class Sprite;

// A gift that flies along a curve, bursts open where it lands, and is gone.
class ZQGiftFly final : public Component
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/UI_Pub/Prefab/GiftFly.prefab";
    static void Describe(Description<ZQGiftFly>& is);

    // `complete` runs once the gift is destroyed, also if that happens on the way.
    void OnFlyToPosition(Vec2 targetPosition, Vec2 controlPosition1, Vec2 controlPosition2, float delaySeconds,
                         Action<> complete, float speed = 1);
    void OnScaleAnimation(float scale) { m_flight.ScaleTo(GetNode(), scale); } // reached on arrival

    void Update() override;

    // asleep
    void UpdateGiftSprite(const Sprite* sprite);

private:
    Task<> Open();

    Ref<Animator> m_Animator;
    std::string m_AnimationName = "adgift_open_particle";
    float Speed = 1; // flights per second
    BezierFlight m_flight{BezierFlight::Scaling::WithTime};
    Task<> m_completion;
};
