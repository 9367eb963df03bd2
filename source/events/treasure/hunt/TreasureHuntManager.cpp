/*
 * Runs the hunts: tickets are kept among the player's items, and each run in the local store under
 * keys made of activity, value and card. StartTreasureHunt draws the joker rounds and the order of
 * the reward sets, saves both and takes a ticket. OpenBox then either meets a joker, which blocks
 * the run until PayForJoker, or records a won id and moves on a round. CashOut claims the sum of
 * the recorded rewards and deletes the run. Init must come first, because the draws and lookups
 * use its tables.
 */
#include "events/treasure/hunt/TreasureHuntManager.h"

#include "config/AddressableAssetManager.h"
#include "config/Enum_CD0_GConfig_data.h"
#include "engine/base/Random.h"
#include "framework/core/ZQDebug.h"
#include "framework/events/ZQEventDispatcher.h"
#include "framework/math/WeightedRandom.h"
#include "framework/util/ZQStringExtensions.h"
#include "platform/analytics/QTRPro_SGameEvent.h"
#include "player/rewards/RewardClaim.h"
#include "player/stores/GUserLocalData.h"
#include "player/stores/UserItems.h"
#include "popups/schedule/PopupManager.h"

namespace
{
using Card = TreasureHuntManager::Card;

// KEY_OPENED is joined to the activity alone; the others belong to a run and go through RunKey.
constexpr const char *KEY_OPENED = "KEY_OPENED", *KEY_JOKER_POSITION = "KEY_JOKER_POSITION",
                     *KEY_REWARD_POSITION = "KEY_REWARD_POSITION", *KEY_USER_REWARD = "KEY_USER_REWARD",
                     *KEY_USER_ROUND = "KEY_USER_ROUND", *KEY_TOUCH_JOKER_COUNT = "KEY_TOUCH_JOKER_COUNT",
                     *KEY_USER_COST_DIAMOND = "KEY_USER_COST_DIAMOND",
                     *KEY_CURRENT_JOKER_INDEX = "KEY_CURRENT_JOKER_INDEX";

struct CardNames
{
    const char* key; // part of the save format
    UserItems::Item ticket;
    const char* analytics;
};
const CardNames& NamesOfCard(Card card)
{
    using Item = UserItems::Item;
    static constexpr CardNames Copper{"铜卡", Item::TreasureCopperTicket, "copper_open_chest"},
        Silver{"银卡", Item::TreasureSilverTicket, "silver_open_chest"},
        Gold{"金卡", Item::TreasureGoldTicket, "gold_open_chest"};
    return card == Card::Gold ? Gold : card == Card::Silver ? Silver : Copper;
}

ZQKVDataBase& LocalStore() { return GUserLocalData::Instance().GetDataBase(); }
std::string RunKey(const std::string& activity, const char* value, Card card)
{
    // The activity comes first, the same text that ResetAllData hands to DeleteAll. For activity
    // "A" and the gold card the round is kept under "AKEY_USER_ROUND金卡".
    return activity + value + NamesOfCard(card).key;
}

// One id for each reward won, in the order of winning. An id may occur twice, and the count
// matters to IsRunComplete.
std::vector<int> WonIds(const std::string& activity, Card card)
{
    return ZQStringExtensions::SplitToIntList(LocalStore().ReadString(RunKey(activity, KEY_USER_REWARD, card)));
}

// Turns a weight with two decimals into a whole number for the draw. The half rounds it: 0.29 *
// 100 can come out just below 29 and would be cut to 28 without it. Weights below 0.005 become 0.
int WholeWeight(double weight) { return static_cast<int>(weight * 100 + 0.5); }
} // namespace

void TreasureHuntManager::Init()
{
    // The maps hold pointers into the rows of these two assets, so the assets must stay loaded and
    // unchanged as long as the maps are used. If a key occurs twice, emplace keeps the first row.
    m_types = AddressableAssetManager::Instance().GetAssets<TreasureHuntTypeConfig>();
    m_rewards = AddressableAssetManager::Instance().GetAssets<TreasureHuntRewardConfig>();
    if (m_types)
        for (const TreasureHuntTypeConfig& row : m_types->data) _typeConfigs.emplace(row.CardType, &row);
    if (m_rewards)
        for (const Reward& row : m_rewards->data) _rewardConfigs[row.card_id].emplace(row.id, &row);
}

const TreasureHuntTypeConfig* TreasureHuntManager::TypeOf(Card card) const
{
    const auto found = _typeConfigs.find(card);
    return found == _typeConfigs.end() ? nullptr : found->second;
}

const char* TreasureHuntManager::AnalyticsName(Card card) { return NamesOfCard(card).analytics; }

void TreasureHuntManager::Report(Card card, const char* action, int stage)
{
    QTRPro_SGameEvent::SendEvent_Activity(AnalyticsName(card), action, stage);
}

PopupDataConfig* TreasureHuntManager::ScheduleRow(const std::string& activity)
{
    return PopupManager::Instance().GetPopupDataConfigByResourceName(activity);
}

// ---- tickets

int TreasureHuntManager::GetTicketCount(Card card) { return TheItems().GetItemCount(NamesOfCard(card).ticket); }
void TreasureHuntManager::AddTicket(Card card, int count)
{
    // The count changes before the event, so listeners that call HasTicket see the new state.
    // CostTicket comes through here with a negative count.
    TheItems().AddItemCount(NamesOfCard(card).ticket, count);
    ZQEventDispatcher::DoEventAction(TicketsChanged);
}
void TreasureHuntManager::CostTicket(Card card, int count) { AddTicket(card, -count); }
bool TreasureHuntManager::HasTicket()
{
    return std::ranges::any_of(Cards, [](Card card) { return GetTicketCount(card) > 0; });
}

// ---- the event

bool TreasureHuntManager::IsTreasureHuntActivityAvailable()
{
    return std::ranges::any_of(Editions, [](const char* name) {
        PopupDataConfig* row = ScheduleRow(name);
        return row && row->IsAvailable();
    });
}

bool TreasureHuntManager::IsTreasureHuntOpened(const std::string& activity)
{
    return LocalStore().ReadBool(activity + KEY_OPENED);
}
void TreasureHuntManager::SetTreasureHuntOpened(const std::string& activity, bool isOpened)
{
    LocalStore().WriteBool(activity + KEY_OPENED, isOpened);
}

void TreasureHuntManager::Open(const std::string& activity)
{
    if (IsTreasureHuntOpened(activity)) return;
    // The flag is set before the tickets are given, so a listener that calls Open again finds it
    // set and gives nothing.
    SetTreasureHuntOpened(activity, true);
    for (const Card card : Cards) AddTicket(card, 1);
}

void TreasureHuntManager::ResetAllData(const std::string& activity)
{
    // Tickets are the player's items, not part of this store, so they are taken away separately.
    // They don't belong to one activity: all of them go.
    LocalStore().DeleteAll(activity);
    for (const Card card : Cards) CostTicket(card, GetTicketCount(card));
}

// ---- a run

bool TreasureHuntManager::StartTreasureHunt(const std::string& activity, Card card)
{
    // A run in progress counts as success and costs no second ticket.
    if (IsTreasureHuntStarted(activity, card)) return true;
    const TreasureHuntTypeConfig* type = TypeOf(card);
    if (!type || GetTicketCount(card) < 1) return false;
    std::vector<int> jokers;
    try
    {
        // PlaceJokers throws if the config asks for too many jokers. Nothing is saved or paid at
        // this point, so the player keeps the ticket.
        jokers = PlaceJokers(type->rounds, DrawJokerCount(*type));
    }
    catch (const std::invalid_argument& error)
    {
        ZQDebug::LogError(error.what());
        return false;
    }
    const std::string jokerText = ZQStringExtensions::JoinIntList(jokers);
    const std::string rewardText = ZQStringExtensions::JoinIntList(DrawRewardOrder(type->rounds));
    ZQDebug::Log(Format("开宝箱活动:小丑数量------->:{0}", jokers.size()));
    ZQDebug::Log("开宝箱活动:小丑位置------->:" + jokerText);
    ZQDebug::Log("打印奖励------------>:" + rewardText);
    // The rewards are written before the jokers, so that a run which counts as begun has its
    // order. The ticket is taken after both.
    LocalStore().WriteString(RunKey(activity, KEY_REWARD_POSITION, card), rewardText);
    LocalStore().WriteString(RunKey(activity, KEY_JOKER_POSITION, card), jokerText); // marks the run as begun
    CostTicket(card, 1);
    Report(card, "attend_event", 0);
    return true;
}

int TreasureHuntManager::DrawJokerCount(const TreasureHuntTypeConfig& type) const
{
    std::vector<WeightedRandom::RandomItem<int>> counts;
    for (const auto& [count, weight] : type.JokerProbabilityDictionary())
        counts.push_back({count, WholeWeight(weight)});
    // An empty table gives 0, but PlaceJokers still places one joker.
    return WeightedRandom::GetRandomObject(counts).value_or(0);
}

// One of the last three rounds always has a joker, whatever the count.
std::vector<int> TreasureHuntManager::PlaceJokers(int rounds, int count)
{
    constexpr int LastRounds = 3;
    // Round 1 can't have a joker, which leaves rounds - 1 places. With 10 rounds there are 9, and
    // a count of 9 or more is refused.
    if (count >= rounds - 1) throw std::invalid_argument("Joker count is too large");
    std::vector<int> candidates;
    for (int round = 2; round <= rounds; round++) candidates.push_back(round);
    const auto draw = [&](int from) {
        const auto drawn = candidates.begin() + Random::Int(from, static_cast<int>(candidates.size()));
        const int round = *drawn;
        candidates.erase(drawn);
        return round;
    };
    // With 15 rounds the candidates are 2 to 15, and drawing from index 11 gives 13, 14 or 15. The
    // list thus has at least one joker, and IsTreasureHuntStarted relies on its text not being
    // empty.
    std::vector<int> jokers{draw(std::max(0, static_cast<int>(candidates.size()) - LastRounds))};
    // A drawn round leaves the candidates even when it isn't valid, so the loop must end. The
    // result can therefore have fewer jokers than asked for.
    while (std::ssize(jokers) < count && !candidates.empty())
        if (const int round = draw(0); IsValidJokerPosition(jokers, round)) jokers.push_back(round);
    std::ranges::sort(jokers);
    return jokers;
}

// The first block has one at most, and no three rounds in a row have one.
bool TreasureHuntManager::IsValidJokerPosition(std::vector<int> jokers, int round)
{
    const auto isInFirstBlock = [](int joker) { return joker <= RoundsPerBlock; };
    if (isInFirstBlock(round) && std::ranges::any_of(jokers, isInFirstBlock)) return false;
    // The list is a copy, so the new round can be tried in it without changing the caller's.
    jokers.push_back(round);
    std::ranges::sort(jokers);
    // The rounds are sorted and distinct, so a difference of 2 across three entries means
    // neighbours: 7, 8, 9 is refused as 9 == 7 + 2, while 7, 8, 10 passes.
    for (std::size_t i = 2; i < jokers.size(); i++)
        if (jokers[i] == jokers[i - 2] + 2) return false;
    return true;
}

// The sets of each whole block come in any order, but its special round keeps its own.
std::vector<int> TreasureHuntManager::DrawRewardOrder(int rounds)
{
    std::vector<int> order;
    // If a block had 5 rounds, 12 rounds would give 1 to 4 shuffled, then 5, then 6 to 9 shuffled,
    // then 10, and last 11 and 12 in their order, because that block isn't whole.
    for (int first = 1; first <= rounds; first += RoundsPerBlock)
    {
        std::vector<int> block;
        for (int set = first; set <= std::min(rounds, first + RoundsPerBlock - 1); set++) block.push_back(set);
        if (std::ssize(block) == RoundsPerBlock)
        {
            block.pop_back();
            Random::Shuffle(block);
            block.push_back(first + RoundsPerBlock - 1);
        }
        order.insert(order.end(), block.begin(), block.end());
    }
    return order;
}

// A damaged save would leave the run without an end, and the player without the hunt.
void TreasureHuntManager::RepairRewardOrder(const std::string& activity, Card card) const
{
    const std::string key = RunKey(activity, KEY_REWARD_POSITION, card);
    const std::vector<int> order = ZQStringExtensions::SplitToIntList(LocalStore().ReadString(key));
    // A good order has each number from 1 to the total exactly once; for 3 rounds 2,1,3 passes,
    // while 1,3,3 or 1,2 doesn't. A changed number of rounds in the config also fails and has the
    // whole order drawn again.
    if (std::ranges::is_permutation(order, std::views::iota(1, GetTotalRound(card) + 1))) return;
    ZQDebug::LogWarning("The hunt's rewards are drawn anew: " + key);
    LocalStore().WriteString(key, ZQStringExtensions::JoinIntList(DrawRewardOrder(GetTotalRound(card))));
}

bool TreasureHuntManager::IsTreasureHuntStarted(const std::string& activity, Card card)
{
    // The joker text is the sole sign of a run, so deleting it ends the run.
    return !GetJokerPositionString(activity, card).empty();
}

std::optional<Card> TreasureHuntManager::StartedCard(const std::string& activity)
{
    const auto* started = std::ranges::find_if(Cards, [&](Card card) { return IsTreasureHuntStarted(activity, card); });
    return started == std::end(Cards) ? std::nullopt : std::optional(*started);
}

void TreasureHuntManager::ResetDataByType(const std::string& activity, Card card)
{
    // KEY_OPENED is not among these, so ending a run doesn't let Open give its tickets again.
    for (const char* key : {KEY_JOKER_POSITION, KEY_REWARD_POSITION, KEY_USER_REWARD, KEY_USER_ROUND,
                            KEY_TOUCH_JOKER_COUNT, KEY_CURRENT_JOKER_INDEX, KEY_USER_COST_DIAMOND})
        LocalStore().DeleteAll(RunKey(activity, key, card));
}

std::optional<TreasureHuntManager::Opened> TreasureHuntManager::OpenBox(const std::string& activity, Card card, int box)
{
    // A joker index of 0 means that no joker is open in this round, so boxes must be numbered from
    // 1.
    const int joker = GetCurrentJokerIndex(activity, card), round = GetUserCurrentRound(activity, card);
    if (!IsTreasureHuntStarted(activity, card) || IsRunComplete(activity, card)) return std::nullopt;
    // An unpaid joker blocks all boxes. Once paid, the joker's own box stays closed to taps and
    // another must be chosen.
    if (IsJokerPending(activity, card) || box == joker) return std::nullopt;
    // The first box of a joker round is the joker, whichever it is. The round doesn't advance:
    // after payment the index is no longer 0, so the next box skips this branch and wins the same
    // round's reward.
    if (joker == 0 && IsJokerRound(activity, card, round))
    {
        IncreaseUserTouchJokerCount(activity, card);
        SetCurrentJokerIndex(activity, card, box);
        return Opened{.round = round};
    }
    RepairRewardOrder(activity, card);
    const Reward* reward = RandomUserReward(activity, card, round);
    // Round, joker and payment are still untouched here, so the same box can be tried again.
    if (!reward) return std::nullopt;
    AddUserReward(activity, card, *reward);
    // The round stops at the total, so it can't tell that the run is over; IsRunComplete counts
    // the won ids instead. With 15 rounds, the last win leaves the round at 15 and the ids at 15.
    SetUserCurrentRound(activity, card, std::min(round + 1, GetTotalRound(card)));
    // Joker and payment are cleared together. A payment left over would let the next joker pass
    // for nothing.
    SetCurrentJokerIndex(activity, card, 0);
    SetUserCostDiamondAfterJoker(activity, card, false);
    return Opened{reward, round, joker};
}

bool TreasureHuntManager::PayForJoker(const std::string& activity, Card card)
{
    const int price = GetContinueCostDiamond(activity, card);
    // Looks again at the moment of the claim and answers false if no joker is waiting, so a joker
    // that is already paid for isn't marked twice.
    const auto markPaid = [&] {
        if (!IsJokerPending(activity, card)) return false;
        SetUserCostDiamondAfterJoker(activity, card, true);
        return true;
    };
    if (!RewardClaim::Claim({}, markPaid, {.diamond = price})) return false;
    QTRPro_SGameEvent::SendEvent_ResourceUse(
        QTRParam().SetResSourcePosition(QTRParam::Use::TreasureHunt).AddResouce(QTRParam::Type::Diamond, price));
    return true;
}

bool TreasureHuntManager::IsJokerPending(const std::string& activity, Card card) const
{
    // The index stays set after payment, because OpenBox still needs to know the joker's box. Only
    // the paid flag ends the wait.
    return GetCurrentJokerIndex(activity, card) != 0 && !UserCostDiamondAfterJoker(activity, card);
}

bool TreasureHuntManager::IsRunComplete(const std::string& activity, Card card) const
{
    // A card without a type has 0 rounds and counts as complete at once, so OpenBox refuses it.
    return std::ssize(WonIds(activity, card)) >= GetTotalRound(card);
}

std::optional<TreasureHuntManager::Haul> TreasureHuntManager::CashOut(const std::string& activity, Card card)
{
    // The rewards are read before the claim, since endRun deletes the ids they come from. The list
    // points to config rows, which stay valid after that.
    Haul haul{.rewards = GetUserRewardList(activity, card), .receipt = {}};
    CommomRewardData sum;
    for (const Reward* reward : haul.rewards) sum = std::move(sum) + reward->GetRewardData();
    // Checks and ends the run as part of the claim. An unpaid joker must be dealt with first, and
    // a run that is already over answers false, so it can't be cashed out twice.
    const auto endRun = [&] {
        if (!IsTreasureHuntStarted(activity, card) || IsJokerPending(activity, card)) return false;
        ResetDataByType(activity, card);
        return true;
    };
    auto receipt = RewardClaim::Claim(sum, endRun);
    if (!receipt) return std::nullopt;
    haul.receipt = std::move(*receipt);
    QTRPro_SGameEvent::SendEvent_ResourceGet(QTRParam::Get::TreasureHunt, haul.receipt.Reward());
    Report(card, "get_resource", static_cast<int>(haul.rewards.size()));
    return haul;
}

// ---- what a run has come to

int TreasureHuntManager::GetTotalRound(Card card) const
{
    const TreasureHuntTypeConfig* type = TypeOf(card);
    return type ? type->rounds : 0;
}

int TreasureHuntManager::GetUserCurrentRound(const std::string& activity, Card card)
{
    // A new run has no saved round and so begins at 1.
    return LocalStore().ReadInt(RunKey(activity, KEY_USER_ROUND, card), 1);
}
void TreasureHuntManager::SetUserCurrentRound(const std::string& activity, Card card, int round)
{
    LocalStore().WriteInt(RunKey(activity, KEY_USER_ROUND, card), round);
}

std::string TreasureHuntManager::GetJokerPositionString(const std::string& activity, Card card)
{
    return LocalStore().ReadString(RunKey(activity, KEY_JOKER_POSITION, card));
}
bool TreasureHuntManager::IsJokerRound(const std::string& activity, Card card, int round)
{
    return std::ranges::count(ZQStringExtensions::SplitToIntList(GetJokerPositionString(activity, card)), round) > 0;
}

int TreasureHuntManager::GetCurrentJokerIndex(const std::string& activity, Card card)
{
    return LocalStore().ReadInt(RunKey(activity, KEY_CURRENT_JOKER_INDEX, card));
}
void TreasureHuntManager::SetCurrentJokerIndex(const std::string& activity, Card card, int box)
{
    LocalStore().WriteInt(RunKey(activity, KEY_CURRENT_JOKER_INDEX, card), box);
}
bool TreasureHuntManager::UserCostDiamondAfterJoker(const std::string& activity, Card card)
{
    return LocalStore().ReadBool(RunKey(activity, KEY_USER_COST_DIAMOND, card));
}
void TreasureHuntManager::SetUserCostDiamondAfterJoker(const std::string& activity, Card card, bool isPaid)
{
    LocalStore().WriteBool(RunKey(activity, KEY_USER_COST_DIAMOND, card), isPaid);
}
void TreasureHuntManager::IncreaseUserTouchJokerCount(const std::string& activity, Card card)
{
    const std::string key = RunKey(activity, KEY_TOUCH_JOKER_COUNT, card);
    // OpenBox counts the joker before its price is asked, so the first joker looks up the price
    // for 1, not 0.
    LocalStore().WriteInt(key, LocalStore().ReadInt(key) + 1);
}

// The last price holds for all further jokers.
int TreasureHuntManager::GetContinueCostDiamond(const std::string& activity, Card card) const
{
    const TreasureHuntTypeConfig* type = TypeOf(card);
    // Without a type or prices, going on costs 0 diamonds.
    if (!type || type->ContinueCostDictionary().empty()) return 0;
    const auto& prices = type->ContinueCostDictionary();
    // With prices of 10, 20 and 40 for 1, 2 and 3 jokers, the second joker costs 20 and the fifth
    // 40. Any count missing from the table, even one in a gap, gets the last price too.
    const auto price = prices.find(LocalStore().ReadInt(RunKey(activity, KEY_TOUCH_JOKER_COUNT, card)));
    return price == prices.end() ? prices.rbegin()->second : price->second;
}

// ---- rewards

const TreasureHuntManager::RewardsById& TreasureHuntManager::RewardsOf(Card card) const
{
    // The function returns a reference, so the empty result must outlive the call.
    static const RewardsById none;
    const TreasureHuntTypeConfig* type = TypeOf(card);
    // Reward rows are grouped by the type's id, which isn't the same as the Card value.
    const auto rewards = type ? _rewardConfigs.find(type->id) : _rewardConfigs.end();
    return rewards == _rewardConfigs.end() ? none : rewards->second;
}

int TreasureHuntManager::GetRewardIndexOfRound(const std::string& activity, Card card, int round)
{
    const auto order =
        ZQStringExtensions::SplitToIntList(LocalStore().ReadString(RunKey(activity, KEY_REWARD_POSITION, card)));
    // Rounds count from 1: round 3 reads order[2]. The 0 returned on failure is not a set that
    // DrawRewardOrder deals out.
    if (round >= 1 && round <= std::ssize(order)) return order[round - 1];
    ZQDebug::LogError("奖励数据未生成,请检查");
    return 0;
}

TreasureHuntManager::Rewards TreasureHuntManager::GetRewardConfisOfRound(const std::string& activity, Card card,
                                                                         int round) const
{
    const RewardsById& all = RewardsOf(card);
    if (all.empty())
    {
        ZQDebug::LogError("StartTreasureHunt--->找不到配置");
        return {};
    }
    const int set = GetRewardIndexOfRound(activity, card, round);
    Rewards rewards;
    // A set is made up of all rows that share an index, and one of them is drawn for the round.
    for (const auto& [id, row] : all)
        if (row->index == set) rewards.push_back(row);
    return rewards;
}

const TreasureHuntManager::Reward* TreasureHuntManager::RandomUserReward(const std::string& activity, Card card,
                                                                         int round) const
{
    std::vector<WeightedRandom::RandomItem<const Reward*>> rewards;
    for (const Reward* row : GetRewardConfisOfRound(activity, card, round))
        rewards.push_back({row, WholeWeight(row->probability)});
    // A round without rows gives null, on which OpenBox leaves the round as it is.
    return WeightedRandom::GetRandomObject(rewards).value_or(nullptr);
}

void TreasureHuntManager::AddUserReward(const std::string& activity, Card card, const Reward& reward)
{
    const std::string key = RunKey(activity, KEY_USER_REWARD, card), before = LocalStore().ReadString(key);
    // Adds to the comma list that WonIds splits again: "12" and id 7 become "12,7", while the
    // first id gets no comma.
    LocalStore().WriteString(key, before + (before.empty() ? "" : ",") + std::to_string(reward.id));
}

TreasureHuntManager::Rewards TreasureHuntManager::GetUserRewardList(const std::string& activity, Card card) const
{
    const RewardsById& all = RewardsOf(card);
    Rewards rewards;
    // An id that the config no longer has is left out here but still counts as a round in
    // IsRunComplete, so this list can be shorter than the rounds won.
    for (const int id : WonIds(activity, card))
        if (const auto row = all.find(id); row != all.end()) rewards.push_back(row->second);
    return rewards;
}
