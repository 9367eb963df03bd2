#pragma once
// The components that mark the parts of a device's look. The slot view switches each part's node on and off: butter that
// melts while the pan cooks, smoke over burnt food. All of them are optional; the usual node paths are given in quotes.

#include "engine/base/Action.h"
#include "engine/scene/ComponentClass.h"
#include "engine/time/Task.h"
#include "level/engine/cooking/CookingViews.h"

// clang-format off

// ---- shown by the slot's status

class ZQ_MonoDevice_Status_Idle final : public Component {};         // "Device/Idle"; also stands in for the next three
class ZQ_MonoDevice_Status_Cooking2 final : public Component {};     // "Device/Cooking2": cooked, and about to burn
class ZQ_MonoDevice_Status_Cooking2Done final : public Component {}; // "Device/Cooking2Done": burnt
class ZQ_MonoDevice_Status_FoodReady final : public Component {};    // "Device/Ready"

// ---- shown while the slot has food

class ZQ_MonoDevice_ShowFood final : public Component {};   // "Device/ShowFood"
class ZQ_MonoDevice_HideNoFood final : public Component {}; // "Device/HideNoFood"

// ---- shown while it has none

class ZQ_MonoDevice_ShowNoFood final : public Component {}; // "Device/ShowNoFood"
class ZQ_MonoDevice_HideFood final : public Component {};   // "Device/HideFood"

// ---- never switched

class ZQ_MonoDevice_Storage final : public Component {}; // "Device/Product": the parent of the slot's food

// clang-format on

// "Device/Cooking": shown while the slot cooks, and on until a food that can burn begins to.
class ZQ_MonoDevice_Status_Cooking final : public Component
{
public:
    static void Describe(Description<ZQ_MonoDevice_Status_Cooking>& is);

    void Init() const; // restarts its clip at normal speed
    void SetAnimationDuration(float milliseconds) const;

private:
    bool WithAni = false; // its clip lasts as long as the cooking
};

// "Device/Move": shown while a cooked food moves on to another device.
class ZQ_MonoDevice_Status_MoveFood final : public Component
{
public:
    static void Describe(Description<ZQ_MonoDevice_Status_MoveFood>& is);

    // asleep
    Task<> PlayAnimation(Action<> callback); // calls back at once when it has no clip

private:
    std::string AniName;
};

// "Device/Progressbar": the anchor of the slot's progress bar. Its type picks the burn warning: Normal or Ice; Water has none.
class ZQ_MonoDevice_CookingProgressbar final : public Component
{
public:
    using Type = ZQ_MonoDevice_CookingProgressbar_Type;
    static void Describe(Description<ZQ_MonoDevice_CookingProgressbar>& is);

    Type PType = Type::Normal;
};

// Shown at exactly one level of the device: the lock on a slot that an upgrade will add.
class ZQ_MonoDeviceToolLock final : public Component
{
public:
    static void Describe(Description<ZQ_MonoDeviceToolLock>& is);

    int m_ShowLvEq = 0;
};
