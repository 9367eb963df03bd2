#pragma once

#include "engine/base/PlugList.h"

#include <string>

// Native messages that belong to a feature above the platform layer. The feature adds itself in its PLUG_IN block. Unless
// noted, the argument is the message's JSON text, which the feature parses itself, and which is never nested deeply.
namespace NativeHooks
{
using TextHook = Hook<void(const std::string& text)>;

// ---- billing
inline Hook<void()> onPayActionComplete; // the player has paid; the products follow with onPurchaseSucceed
inline TextHook onPurchaseSucceed, onPurchaseFailed, onPurchaseSuccessInfo, onQueryResult;

// ---- redeem codes
inline TextHook onUseCDKEYSucceed;
inline Hook<void(const std::string& code, int errorCode)> onUseCDKeyFailed;

inline TextHook onNativeAdsEvent; // the message's "data" object: an ad was loaded, shown, watched to the end, closed
inline TextHook onAchievementResult;
inline Hook<void()> onNotificationTriggered;
// The player is back from a social page. The argument is the player-store key of that page's one-time reward.
inline Hook<void(const std::string& rewardKey)> onSocialPageVisited;
} // namespace NativeHooks
