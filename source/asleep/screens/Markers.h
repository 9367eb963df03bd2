#pragma once

#include "popups/currency/CurrencyIcons.h"
#include "popups/currency/flights/ZQIconAni.h"
#include "presentation/animation/AnimationEventHandler.h"

// Components without behaviour of their own, with which a template tags a node.

// clang-format off
class ZQ_UIAnimation final : public Component {};
class ZQKitchenChannel final : public Component {};
class ZQ_MonoDeviceCom final : public Component {};             // a part of a device's look that is never switched
class ZQ_FightMonoBackgroundLoader final : public Component {}; // in a kitchen
class ZQ_ActFightTest final : public Component {};
class CurrencyPointsActivityIcon final : public Component {};

// ---- one more of a kind that is in use

class CurrencyBar_PointsActivityAni final : public IconPulse<CurrencyBar_PointsActivityAni> {};
class ZQLevelPassParticleAni final : public IconAniOf<ZQLevelPassParticleAni> {};
class ZQPointActivityAni final : public IconAniOf<ZQPointActivityAni> {};
using AnimationEventHandler2 = NumberedAnimationEventHandler<2>;
// clang-format on
