// The marks of claimed rewards, in the live events' store.

#include "events/collection/album/AlbumCollectionKeys.h"
#include "events/collection/album/tables/AlbumGiftBagConfig.h"
#include "events/collection/album/tables/AlbumSetConfig.h"

using AlbumCollectionKeys::Store;

// The id follows the prefix directly, so set 12 ends in "12". Changing either part would lose
// sight of the marks already stored, and claimed rewards would look unclaimed.
std::string AlbumSetConfig::RewardKey() const
{
    return std::string(AlbumCollectionKeys::SetRewardPrefix) + std::to_string(id);
}
bool AlbumSetConfig::IsRewardObtained() const { return Store().ReadBool(RewardKey()); }
void AlbumSetConfig::SetRewardObtained() const { Store().WriteBool(RewardKey(), true); }
// The key stays in the store with false, so the next read finds the reward unclaimed.
void AlbumSetConfig::ResetRewardStatus() const { Store().WriteBool(RewardKey(), false); }

// The id is the row's and not the product's, so several rewards of one product are claimed
// separately.
std::string AlbumGiftBagConfig::RewardKey() const
{
    return std::string(AlbumCollectionKeys::ExtraRewardPrefix) + std::to_string(id);
}
bool AlbumGiftBagConfig::IsRewardObtained() const { return Store().ReadBool(RewardKey()); }
void AlbumGiftBagConfig::SetRewardObtained() const { Store().WriteBool(RewardKey(), true); }
void AlbumGiftBagConfig::ResetRewardStatus() const { Store().WriteBool(RewardKey(), false); }
