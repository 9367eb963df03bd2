// The pass's rewards: which are due, and how they are claimed.
#include "config/AddressableAssetManager.h"
#include "events/passes/golden_ticket/GoldenTicketFinalRewardConfig.h"
#include "events/passes/golden_ticket/GoldenTicketKeys.h"
#include "events/passes/golden_ticket/GoldenTicketManager.h"
#include "framework/math/WeightedRandom.h"
#include "framework/math/ZQMath.h"
#include "framework/time/ZQTimeSystem.h"
#include "platform/analytics/QTRPro_SGameEvent.h"
#include "player/profile/AvatarDataManager.h"
#include "player/rewards/RewardClaim.h"
#include "player/stores/UserEnergy.h"

using namespace GoldenTicketKeys;

// ---- what is due

const GoldenTicketRewardConfig* GoldenTicketManager::GetRewardCfgByLevel(Track track, int level) const
{
    // Goes through the rows by id and returns the first match. Callers must expect null, as a
    // track need not have a row on each level.
    for (const Row* row : CurrentLadder().rows)
        if (row->RewardType == track && row->level == level) return row;
    return nullptr;
}

bool GoldenTicketManager::IsAwardAvailable(const Row& row) const
{
    // Both tracks are measured by the same totals, so a level's free and paid rows become due
    // together. Whether the player owns the paid one is not asked here.
    return GetCurrentUserScore() >= GetTotalScoreByLevel(row.level);
}

GoldenTicketManager::Rows GoldenTicketManager::GetAllUnObtainedAwards() const
{
    // A copy, because the next line removes rows from it and the ladder itself must stay whole.
    Rows rows = IsGoldenTicketPackPurchased() ? CurrentLadder().rows : CurrentLadder().freeRows;
    std::erase_if(rows, [this](const Row* row) { return !IsAwardAvailable(*row) || row->IsAwardObtained(); });
    return rows;
}

bool GoldenTicketManager::ExsitNotObtainedAward(Tracks tracks) const
{
    // Both counts the paid rows even for a player without the pass, so it can tell what a purchase
    // would bring.
    const bool hasBoth = tracks == Tracks::Both || IsGoldenTicketPackPurchased();
    return std::ranges::any_of(hasBoth ? CurrentLadder().rows : CurrentLadder().freeRows,
                               [this](const Row* row) { return IsAwardAvailable(*row) && !row->IsAwardObtained(); });
}

bool GoldenTicketManager::IsAllAwardObtained() const
{
    // Paid rows count whether or not the pass is owned, so unclaimed ones keep this false. An
    // empty ladder gives true.
    return std::ranges::all_of(CurrentLadder().rows, &Row::IsAwardObtained);
}

bool GoldenTicketManager::IsEverythingObtained() const
{
    return GetFinalRewardObtainedCount() >= MAX_GIFT_BOX_COUNT && IsAllAwardObtained();
}

const GoldenTicketRewardConfig* GoldenTicketManager::LastReachedRow(int lowestLevel) const
{
    const Row* last = nullptr;
    for (const Row* row : CurrentLadder().rows)
    {
        // Stops at the first row out of reach, which relies on ids rising along with levels.
        if (!IsAwardAvailable(*row)) break;
        if (row->level >= lowestLevel) last = row;
    }
    return last;
}

bool GoldenTicketManager::ExsitNotDisplayAward() const
{
    // Rows of level 0 are due from the start and so don't count as news. UpdateLastDisplayAward
    // does include them, which is harmless to the comparison by id below.
    const Row* last = LastReachedRow(/*lowestLevel=*/1);
    return last && Store().ReadInt(LastDisplayedRow) < last->id;
}

void GoldenTicketManager::UpdateLastDisplayAward() const
{
    const Row* last = LastReachedRow(/*lowestLevel=*/0);
    Store().WriteInt(LastDisplayedRow, last ? last->id : 0);
}

// ---- what it brings

namespace
{
CommomRewardData Times(const CommomRewardData& reward, int factor)
{
    // Multiplies in 64 bits before limiting, so a huge amount stops at the limit instead of
    // turning negative. Avatars are copied as they are, since owning one twice means nothing.
    const auto times = [factor](int amount) { return ZQMath::Saturate(std::int64_t{amount} * factor); };
    CommomRewardData product{
        .diamond = times(reward.diamond), .coin = times(reward.coin), .AvatarIds = reward.AvatarIds};
    for (const auto& [item, count] : reward.PropsDictionary) product.PropsDictionary.Add(item, times(count));
    return product;
}
} // namespace

bool GoldenTicketManager::IsGiftBoxRow(const Row& row)
{
    if (!row.IsPaid() || row.level != ActMaxLevel) return false;
    const std::vector<int> avatars = row.AvatarIds();
    const AvatarDataManager& owned = AvatarDataManager::Instance();
    if (avatars.empty() || !owned.IsAvatarExist(avatars[0])) return true;
    // An avatar unlocked in the current month stays visible as such, so the row does not turn into
    // a box right after its claim. Comparing the starts of months takes the year into account.
    return owned.IsAvatarUnlocked(avatars[0]) &&
           owned.GetAvatarUnlockedDateTime(avatars[0]).MonthStart() != ZQTimeSystem::GetCurrentDateTime().MonthStart();
}

CommomRewardData GoldenTicketManager::RewardOf(const Row& row) const
{
    CommomRewardData reward = row.GetRewardData();
    if (!row.IsPaid() || !IsGoldenTicketSuperPackPurchased()) return reward;
    // The activation row is not doubled: its avatars are replaced by the super pass's frame, and
    // its extra score is added in Claim.
    if (!row.IsActivation()) return Times(reward, 2);
    reward.AvatarIds = {SuperAvatarFrame};
    return reward;
}

// ---- claiming

std::optional<RewardReceipt> GoldenTicketManager::Claim(const Row& row)
{
    if (!IsAwardAvailable(row) || (row.IsPaid() && !IsGoldenTicketPackPurchased())) return std::nullopt;
    const bool isOrdinary = !row.IsActivation() && !IsGiftBoxRow(row); // the claim renews the box's avatar
    // The row's own key makes this a single payment: once it is marked, a second claim returns
    // nothing and the steps below are skipped.
    const auto receipt = RewardClaim::Claim(RewardOf(row), RewardClaim::Once(row.ObtainKey()));
    if (!receipt) return std::nullopt;
    if (row.IsActivation())
    {
        TheEnergy().SetFullIthew(); // up to the pass's higher maximum
        // Not as a part of the reward, which would lose it if a month ended in this frame.
        if (IsGoldenTicketSuperPackPurchased()) IncreaseScore(SuperScore, /*isDifficultLevel=*/false);
    }
    ReportClaim(row);
    // The activation row and the gift box are left out here and appear in ReportClaim's event
    // alone.
    if (isOrdinary) ProcessGoldResourceGetEvent(row.RewardType, row.GetRewardData());
    return receipt;
}

int GoldenTicketManager::GetFinalRewardObtainedCount() const { return Store().ReadInt(BoxesClaimed); }

bool GoldenTicketManager::IsGiftBoxAvailable() const
{
    const int claimed = GetFinalRewardObtainedCount();
    // Each claimed box uses up 100 score beyond the ladder. With a ladder of 1000 and 2 boxes
    // claimed, a score of 1290 leaves 90 and is too little, while 1300 opens the third.
    return claimed < MAX_GIFT_BOX_COUNT && IsGoldenTicketPackPurchased() &&
           GetCurrentUserScore() - GetTotalScoreByLevel(ActMaxLevel) - claimed * GIFT_BOX_COST >= GIFT_BOX_COST;
}

std::optional<RewardReceipt> GoldenTicketManager::ClaimGiftBox() const
{
    const auto boxes = AddressableAssetManager::Instance().GetRows<GoldenTicketFinalRewardConfig>();
    // Checked before the draw, which works on the player's store, so a refused claim does not
    // touch it.
    if (!IsGiftBoxAvailable() || boxes.empty()) return std::nullopt;
    std::vector<int> weights;
    for (const GoldenTicketFinalRewardConfig& box : boxes) weights.push_back(box.count);
    // The weights are in the order of the boxes, so the drawn index fits both lists.
    const auto& box = boxes[WeightedRandom::GetRandomWeightedIndex(Store(), weights, BoxDraw)];

    const auto receipt =
        RewardClaim::Claim(Times(box.GetRewardData(), IsGoldenTicketSuperPackPurchased() ? 2 : 1),
                           [this] { return Store().WriteInt(BoxesClaimed, GetFinalRewardObtainedCount() + 1); });
    if (receipt) ProcessGoldResourceGetEvent(Track::Paid, receipt->Reward());
    return receipt;
}

std::optional<RewardReceipt> GoldenTicketManager::SettleMonth() const
{
    // Both tracks are entered at once, so each gets its event below even if nothing was left on
    // it.
    std::map<Track, CommomRewardData> rewards{{Track::Free, {}}, {Track::Paid, {}}};
    for (const Row* row : GetAllUnObtainedAwards())
    {
        // Level 0, too, which a claim pays once.
        const bool isDoubled = row->IsPaid() && IsGoldenTicketSuperPackPurchased();
        CommomRewardData reward = Times(row->GetRewardData(), isDoubled ? 2 : 1);
        // Cleared for each row before it is added, so no avatar reaches the sum.
        reward.AvatarIds.clear();
        rewards[row->RewardType] = rewards[row->RewardType] + reward;
    }
    // Has to precede the claim: the events carry the current level, and EndMonth clears the score
    // from which that is worked out.
    for (const auto& [track, reward] : rewards)
        ProcessGoldResourceGetEvent(track, reward); // of the level that was reached
    // The month ends inside the claim, after the rewards have been summed up. If it ended earlier,
    // the score and marks that decide what is due would be gone; if it didn't end, the same rows
    // could be settled again.
    return RewardClaim::Claim(rewards[Track::Free] + rewards[Track::Paid], [this] {
        EndMonth();
        return true;
    });
}

// ---- analytics

void GoldenTicketManager::ReportClaim(const Row& row) const
{
    QTRParam record;
    record.SetResSourcePosition(row.IsPaid() ? "get_goldpaid" : "get_goldfree");
    // Takes the reward as the table has it, without the super pass's doubling.
    QTRPro_SGameEvent::AddBundle(record, row.GetRewardData());
    QTRPro_SGameEvent::SendEvent_ResourceGet(record.AddParam("stage", row.level));
}

void GoldenTicketManager::ProcessGoldResourceGetEvent(Track track, const CommomRewardData& reward) const
{
    const auto source = track == Track::Free ? QTRParam::Get::GoldenTicketFree : QTRParam::Get::GoldenTicketPaid;
    QTRPro_SGameEvent::SendEvent_ResourceGet(source, reward);
    // The level here is the one the score has reached, which may be higher than that of the
    // claimed row; ReportClaim sends the row's own.
    QTRPro_SGameEvent::SendEvent_Activity("velko_gold", "get_resource", GetCurrentActLevel());
}

void GoldenTicketManager::ProcessGoldPayQtrEvent(const std::string& productId, const std::string& page) const
{
    QTRPro_SGameEvent::SendEvent_Activity(QTRParam()
                                              .AddParam("activity_name", "velko_gold")
                                              .AddParam("action_name", "purchase")
                                              .AddParam("stage", std::to_string(GetCurrentActLevel()))
                                              .AddParam("purchase_source", page)
                                              .AddParam("purchase_id", productId));
}
