#pragma once

#include "engine/base/Action.h"
#include "engine/time/Task.h"
#include "level/engine/run/ZQ_RewardType.h"
#include "ui/binding/ZQUIObject.h"

class Sprite;

// The base of an award: a kind of reward and its count, which can roll up to a higher one.
class ZQ_UIAward : public Component, public ZQUIObject
{
public:
    template <std::derived_from<ZQ_UIAward> T>
    static T& Create(const Node& rowTemplate, Node& parent)
    {
        T& award = rowTemplate.Copy(&parent).template GetOrAdd<T>();
        award.OnInit();
        award.GetNode().SetActive(true);
        return award;
    }
    // The icon of a currency, a prop or an avatar; null for the kinds whose event brings its own.
    static Task<const Sprite*> GetSprite(ZQ_RewardType rt, int id);

    int RewardCount = 0;
    bool ShowDoubleAni = false; // twice the count was credited
    int Multiplier = 1;         // or this many times the count
    bool ShowMutipleAni() const { return Multiplier > 1; }

    virtual void OnInit() { BindNode(*this, GetNode()); }
    virtual ZQ_RewardType ShowRewardType() const = 0;
    virtual void OnSetNumber(int number) { RewardCount = number; }
    virtual void OnSetAniNumberTarget(int target); // starts a roll
    virtual void OnPlayAnimationDouble(Action<> /*trigger*/, bool /*isDb*/, int /*dobuleNumber*/) {}
    virtual void OnUpdateAnimation() {}

    void Update() final { OnUpdateAnimation(); }

protected:
    bool NumAni = false; // a roll is running
    int NumStart = 0, NumTarget = 0;
};
