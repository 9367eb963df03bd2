#pragma once

#include "engine/animation/Figure.h"
#include "engine/drawing/SpriteRenderer.h"
#include "framework/time/ZQTimeSystem.h"
#include "presentation/input/ZQTouchAbleGameObject.h"

class RewardReceipt;

// The hen on a season's map. She lays up to three eggs a day; a tap collects one. She likes to be petted anyway.
class SceneHenItem final : public ZQTouchAbleGameObject
{
public:
    static void Describe(Description<SceneHenItem>& is) { is.Also<ZQTouchAbleGameObject>(); }

    void RefreshState();
    void OnReady() { RefreshState(); }
    void OnHenItemTouched();

    // These do nothing if the hen lacks the animation.
    void PlayLoopAnimation(const std::string& animName);
    void PlayOnceAnimation(const std::string& animName); // and then what she does at rest
    bool HasAnimation(const std::string& animName) const;

    void Created() override;
    void Started() override;
    void Destroyed() override;

private:
    static constexpr float ConsecutiveClickResetSeconds = 1.5f, EggsFadeDuration = 0.3f;
    static constexpr const char *AnimIdle1 = "idle_1", *AnimIdle2 = "idle_2"; // at rest; the second on eggs
    static constexpr const char *AnimIdle3 = "idle_3", *AnimIdle4 = "idle_4"; // petted; petted a lot

    void AwaitEgg();
    void Rest();
    void OnPetted(const std::string&) { Rest(); }
    Routine ForgetTapsLater();
    Task<> FadeOutEggsAndRefresh();
    void ResetEggsAlpha() { SetEggsAlpha(1); }
    void SetEggsAlpha(float alpha);
    static Task<> ShowRewardCollectionAnimation(Vec2 nest, RewardReceipt reward);

    Ref<Figure> _skeleton;
    Ref<Node> _eggsNode;
    std::vector<Ref<SpriteRenderer>> _eggsSpriteRenderers;
    int _consecutiveClickCount = 0;
    Countdown m_midnight; // takes an egg that was left, and begins her next day
};
