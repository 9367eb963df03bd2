// What the album pays: for full sets, for all of them, and for stars.

#include "config/Enum_CD0_GConfig_data.h"
#include "engine/base/Format.h"
#include "events/collection/album/AlbumCollectionKeys.h"
#include "events/collection/album/AlbumCollectionManager.h"
#include "framework/events/ZQEventDispatcher.h"
#include "platform/analytics/QTRPro_SGameEvent.h"
#include "player/rewards/RewardClaim.h"

using Item = Props::Item;

std::optional<RewardReceipt> AlbumCollectionManager::ClaimSet(int setId)
{
    // Besides refusing an unfinished set, this guarantees that the row dereferenced on the next
    // line exists.
    if (!IsSetComplete(setId)) return std::nullopt;
    const AlbumSetConfig& set = *GetSetConfig(setId);
    const auto receipt =
        RewardClaim::Claim(set.GetRewardData(), RewardClaim::Once(GUserActivityData::Instance(), set.RewardKey()));
    if (receipt) ProcessResourceGetEvent(receipt->Reward(), setId);
    return receipt;
}

std::optional<RewardReceipt> AlbumCollectionManager::ClaimAlbum()
{
    if (!IsAlbumOpened() || !IsAllSetsComplete()) return std::nullopt;
    const int phase = GetCurrentAlbumId();
    // The phase is part of the key, so each phase has a prize of its own to claim, for example
    // under "AlbumCollection_Spring_KEY_ALBUM_COMPLETE1". IsAlbumCollectionComplete builds the
    // same key and must change together with this one.
    const std::string key = GetKey(AlbumCollectionKeys::Complete) + std::to_string(phase);
    const auto receipt =
        RewardClaim::Claim(GetAlbumCompleteRewardData(phase), RewardClaim::Once(GUserActivityData::Instance(), key));
    if (receipt) ProcessResourceGetEvent(receipt->Reward(), phase);
    return receipt;
}

bool AlbumCollectionManager::BeginSecondPhase()
{
    const int phase = GetCurrentAlbumId();
    // The phase's prize must be claimed first, because ClaimAlbum needs full sets and the reset
    // below empties them. The comparison with SecondPhase rules out a third round.
    if (!IsAlbumOpened() || phase >= SecondPhase || !IsAlbumCollectionComplete(phase)) return false;
    // Taken before the reset, which clears the player's packs. They are put back below one by one,
    // as the list has an entry for each pack.
    const Packs unopened = GetUserPackIds();
    ResetPhaseData();
    // From here on, ClaimAlbum pays the second prize and uses the second phase's key.
    SetCurrentAlbumId(phase + 1);
    for (const Pack pack : unopened) AddPack(pack, 1);
    AddPack(FreePack, 1);
    // Both events wait until cards, phase and packs are in their new state, because listeners may
    // read them at once.
    ZQEventDispatcher::DoEventAction(GameEvents::UpdateMapFloatData);
    ZQEventDispatcher::DoEventAction(AlbumCollectionCompleteDelegate);
    return true;
}

bool AlbumCollectionManager::IsAlbumCollectionComplete(int phase) const
{
    return ActivityDataBase().ReadBool(GetKey(AlbumCollectionKeys::Complete) + std::to_string(phase));
}

// The rewards are static, so the returned reference stays valid after the call. Any id other than
// 2 gets the first phase's reward.
const CommomRewardData& AlbumCollectionManager::GetAlbumCompleteRewardData(int albumId) const
{
    using enum Props::Item;
    static const CommomRewardData first{.diamond = 200,
                                        .PropsDictionary = {{DoubleProfit, 3},
                                                            {AutoServing, 3},
                                                            {InstantCook, 3},
                                                            {UltraCooker, 3},
                                                            {MagicHat, 3},
                                                            {UnlimitedEnergyOneMinute, 60}},
                                        .AvatarIds = {9200}};
    static const CommomRewardData second{.diamond = 300,
                                         .PropsDictionary = {{DoubleProfit, 4},
                                                             {AutoServing, 4},
                                                             {InstantCook, 4},
                                                             {UltraCooker, 4},
                                                             {MagicHat, 4},
                                                             {UnlimitedEnergyOneMinute, 120}},
                                         .AvatarIds = {9201}};
    return albumId == SecondPhase ? second : first;
}

void AlbumCollectionManager::ProcessResourceGetEvent(const CommomRewardData& reward, int albumSetId) const
{
    // A reward with neither currency nor props, such as one of avatars alone, sends no resource
    // event, but the activity event below is still sent.
    if (reward.diamond + reward.coin > 0 || !reward.PropsDictionary.empty())
        QTRPro_SGameEvent::SendEvent_ResourceGet(QTRParam::Get::AlbumCollection, reward);
    // The first number is the phase, the second what ClaimSet or ClaimAlbum passed: set 4 in phase
    // 1 gives "1-4", the prize of phase 2 gives "2-2".
    QTRPro_SGameEvent::SendEvent_Activity("albumcollection", "get_resource",
                                          Format("{0}-{1}", GetCurrentAlbumId(), albumSetId));
}

std::optional<RewardReceipt> AlbumCollectionManager::BuyChest(const AlbumChestConfig& chest) const
{
    // Payment is handed over as a step of the claim. ConsumeStars answers false when the stars
    // don't suffice, and then takes none.
    return RewardClaim::Claim(chest.GetRewardData(), [&] { return ConsumeStars(chest.requiredStars); });
}
