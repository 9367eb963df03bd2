#pragma once

#include "player/stores/GUserActivityData.h"

// The album's keys in the live events' store.
namespace AlbumCollectionKeys
{
// Each album has its own, "AlbumCollection_Spring_KEY_ALBUM_STARS".
constexpr const char* Cards = "KEY_ALBUM_CARDS";
constexpr const char* FloatReddot = "KEY_SHOW_ALBUM_FLOAT_REDDOT";
constexpr const char* Stars = "KEY_ALBUM_STARS";
constexpr const char* SetProgress = "KEY_ALBUM_SET_PROGRESS_PREFIX"; // and the set's id
constexpr const char* AlbumId = "KEY_ALBUM_ID";
constexpr const char* Progress = "KEY_ALBUM_PROGRESS";
constexpr const char* Tips1Day = "KEY_ALBUM_TIPS_1DAY";
constexpr const char* Tips3Day = "KEY_ALBUM_TIPS_3DAY";
constexpr const char* Tips7Day = "KEY_ALBUM_TIPS_7DAY";
constexpr const char* Complete = "KEY_ALBUM_COMPLETE"; // and the phase

// All albums share these.
constexpr const char* OpenedAlbum = "KEY_OPENED_ALBUM_NAME";
constexpr const char* SetRewardPrefix = "KEY_ALBUM_SET_REWARD_PREFIX_";    // and the set's id
constexpr const char* ExtraRewardPrefix = "KEY_ALBUM_EXTRA_REWARD_PREFIX"; // and the gift bag row's id
constexpr const char* GiftBag = "KEY_PURCHASED_ALBUM_GIFTBAG_ID";
constexpr const char* ExtraRewardUnlocked = "KEY_ALBUM_EXTRA_REWARD_UNLOCKED";
constexpr const char* GiftBagDate = "KEY_ALBUM_EXTRA_UNLOCKED_DATE";

inline ZQKVDataBase& Store() { return GUserActivityData::Instance().GetDataBase(); }
} // namespace AlbumCollectionKeys
