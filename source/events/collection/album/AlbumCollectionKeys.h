#pragma once

#include "player/stores/GUserActivityData.h"

// The album's keys in the live events' store.
namespace AlbumCollectionKeys
{
// Each album has its own, "AlbumCollection_Spring_KEY_ALBUM_STARS".
constexpr const char *Cards = "KEY_ALBUM_CARDS", *FloatReddot = "KEY_SHOW_ALBUM_FLOAT_REDDOT",
                     *Stars = "KEY_ALBUM_STARS", *SetProgress = "KEY_ALBUM_SET_PROGRESS_PREFIX", // and the set's id
                                                     *AlbumId = "KEY_ALBUM_ID", *Progress = "KEY_ALBUM_PROGRESS",
                     *Tips1Day = "KEY_ALBUM_TIPS_1DAY", *Tips3Day = "KEY_ALBUM_TIPS_3DAY",
                     *Tips7Day = "KEY_ALBUM_TIPS_7DAY", *Complete = "KEY_ALBUM_COMPLETE"; // and the phase

// All albums share these.
constexpr const char *OpenedAlbum = "KEY_OPENED_ALBUM_NAME",
                     *SetRewardPrefix = "KEY_ALBUM_SET_REWARD_PREFIX_",        // and the set's id
                         *ExtraRewardPrefix = "KEY_ALBUM_EXTRA_REWARD_PREFIX", // and the gift bag row's id
                             *GiftBag = "KEY_PURCHASED_ALBUM_GIFTBAG_ID",
                     *ExtraRewardUnlocked = "KEY_ALBUM_EXTRA_REWARD_UNLOCKED",
                     *GiftBagDate = "KEY_ALBUM_EXTRA_UNLOCKED_DATE";

inline ZQKVDataBase& Store() { return GUserActivityData::Instance().GetDataBase(); }
} // namespace AlbumCollectionKeys
