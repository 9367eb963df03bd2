/*
 * Runs a race against simulated opponents for one player, from joining to the payment at the end.
 * The join time and what the player has seen are kept in the main store under the race's prefix,
 * while scores and the state belong to ZQLocRank, which is asked with BoardTime().
 * StartLocalRank() sets up both sides, AddScore() feeds a running board, and Settle() pays what is
 * due together with the wipe by ResetData(). Asking for the state can change it, since the board
 * notices only then that its time is up.
 */
#include "events/races/ranking/RaceManager.h"

#include "config/AddressableAssetManager.h"
#include "config/ZQGameConfigManager.h"
#include "framework/time/StoredMoment.h"
#include "framework/time/ZQTimeSystem.h"
#include "player/profile/AvatarDataManager.h"
#include "player/profile/ZQRandomName.h"
#include "player/rewards/RewardClaim.h"
#include "player/stores/UserStore.h"
#include "popups/schedule/PopupManager.h"

namespace
{
constexpr const char *OpenTimeFormat = "yyyyMMddHHmmss", *ZoneSuffix = "_ZONE";
ZQLocRank& Boards() { return ZQLocRank::Instance(); }
DateTime Now() { return ZQTimeSystem::GetCurrentDateTime(); }
} // namespace

RaceManager::RaceManager(Race race) : m_race(std::move(race))
{
    const ZQRandomName& names = ZQRandomName::Instance();
    for (const CDRN& name : ZQGameConfigManager::Instance().IsChannelCN() ? names.CN_User() : names.EN_User())
        AiNameList.push_back(name.n);

    // The lists of rewards hold pointers into this table, so the manager keeps a share in it.
    m_table = AddressableAssetManager::Instance().GetAssets<RankingRewardConfig>();
}

ZQKVDataBase& RaceManager::Store() { return UserStore(); }

// ---- the schedule

PopupDataConfig* RaceManager::Row() const
{
    return PopupManager::Instance().GetPopupDataConfigByResourceName(m_race.row);
}
bool RaceManager::RemoteResourceDownloadSuccess() const { return Row() && Row()->IsPackReady(); }
bool RaceManager::IsActAvailable() const
{
    // The order matters: the second test is also the one that finds a missing row before the third
    // uses it.
    return ZQTimeSystem::IsNetworkTimeValid() && RemoteResourceDownloadSuccess() && Row()->IsAvailable();
}

void RaceManager::OpenToAll() const
{
    if (!Row()) return;
    Row()->availableLevel.clear();
    Row()->adt.clear();
}

std::optional<DateTime> RaceManager::OpenTime() const
{
    return DateTime::Parse(Store().ReadString(Key(m_race.openTimeKey)), OpenTimeFormat);
}
void RaceManager::SetOpenTime(DateTime time)
{
    Store().WriteString(Key(m_race.openTimeKey), time.ToText(OpenTimeFormat));
    // The offset is saved with the time, as the text alone doesn't tell in which zone it was read.
    // RaceClock() needs both.
    Store().WriteInt(Key(m_race.openTimeKey) + ZoneSuffix, Clock::SecondsAheadOfUtc());
}
bool RaceManager::IsActivityInValid() const { return OpenTime() && RaceClock() < *OpenTime(); }
bool RaceManager::IsStartAheadHere() const { return OpenTime() && Now() < *OpenTime(); }

DateTime RaceManager::RaceClock() const
{
    if (m_race.begins == ZQLocRank::Begins::AtStartTime) return Now(); // it ends with its row
    // Without a saved offset the present one is taken, and the clock is the local one. A race
    // joined at 10800 seconds ahead of UTC and continued at 3600 adds 7200, so it still reads the
    // time of the place where it began.
    const int here = Clock::SecondsAheadOfUtc(), there = Store().ReadInt(Key(m_race.openTimeKey) + ZoneSuffix, here);
    return Now() + std::chrono::seconds(there - here);
}
DateTime RaceManager::RaceTime() const
{
    const std::optional<DateTime> joined = OpenTime();
    return joined ? std::max(RaceClock(), *joined) : Now();
}
DateTime RaceManager::BoardTime() const
{
    // Until the player has joined there is no start to rest at, so the local time has to do.
    return ZQTimeSystem::IsNetworkTimeValid() ? RaceTime() : OpenTime().value_or(Now());
}

void RaceManager::CatchUp()
{
    SetShowGuidePopup(false);
    UpdateLastUserRank(GetCurrentUserRanking());
    // Claim() refuses the milestones that the score hasn't reached, so only those passed are
    // marked.
    for (const RankingRewardConfig* row : PhaseRewardConfigs()) Claim(*row);
}

DateTime RaceManager::RowStart() const
{
    if (!Row()) return Now();
    Row()->GetLeftCountDownTime(); // a count-down that hasn't started does now
    return ZQTimeSystem::OrignalDateTime(Row()->GetCountDownStartDateTime());
}

// ---- the board

ZQLocRank::Field RaceManager::Opponents() const
{
    AvatarDataManager& avatars = AvatarDataManager::Instance();
    const std::vector<int> icons = avatars.GetAIAvatarIds();
    // Leaders and the rest draw from the same icons here.
    return {AiNameList, icons, icons, avatars.GetAIAvatarFrameIds()};
}

void RaceManager::StartLocalRank()
{
    Store().DeleteAll(Key(m_race.progressKey));
    // A race that follows its row counts from the start of the row's count-down, even if the
    // player joins later. The others count from this moment.
    const DateTime start = m_race.begins == ZQLocRank::Begins::AtStartTime ? RowStart() : Now();
    Boards().StartRank(Board(), Opponents(), m_race.begins, Now(), start);
    // This is the moment of joining, not the board's start, which may lie earlier.
    SetOpenTime(Now());
}

ZQLocRankState RaceManager::GetCurrentRankState() const
{
    // This may write: State() stores a time-out when the duration has passed, and drops a board
    // whose start lies too far ahead.
    return Board() == 0 ? ZQLocRankState::Invalid : Boards().State(Board(), BoardTime(), Length());
}

void RaceManager::EnsureBoard()
{
    const std::optional<DateTime> joined = OpenTime();
    const bool isTrusted = joined && !StoredMoment(ZQTimeSystem::TimeStampOf(*joined)).IsFromWrongClock();
    if (isTrusted && GetCurrentRankState() != ZQLocRankState::Invalid) return;
    // Must be read before the restart, which deletes the board's keys and stores a score of 0.
    const int score = GetUserScore();
    StartLocalRank();
    if (isTrusted && m_race.begins == ZQLocRank::Begins::AtStartTime) SetOpenTime(*joined); // it is the same race
    // Goes through the same check as points that are won, so a restored score that reaches the
    // target ends the new race at once.
    Boards().SetScore(Board(), score);
}

bool RaceManager::ForgetEndedRace()
{
    // Relies on the order of the states: Invalid and Running don't count as ended, and whatever
    // follows Running does.
    if (GetCurrentRankState() <= ZQLocRankState::Running || ExsitNotObtainedAward(/*checkRankingReward=*/true))
        return false;
    ResetData();
    return true;
}

const ZQLocRankData* RaceManager::BoardData() const
{
    return Board() == 0 ? nullptr : Boards().GetRank(Board(), BoardTime(), ZQLocRankSort::ByRank, Length());
}

std::vector<ZQLocRankDataAI> RaceManager::GetRankData() const
{
    const ZQLocRankData* board = BoardData();
    return board ? board->RankList : std::vector<ZQLocRankDataAI>();
}

// Moves only the player's row, and the rows between slide by one place. With A B P C D and a last
// rank of 5 the result is A B C D P, and with a last rank of 1 it is P A B C D. Each row keeps its
// present Rank, so the places and the numbers differ on purpose.
std::vector<ZQLocRankDataAI> RaceManager::RowsAsLastSeen()
{
    std::vector<ZQLocRankDataAI> rows = GetRankData();
    const auto player = std::ranges::find_if(rows, &ZQLocRankDataAI::IsPlayer);
    if (player == rows.end()) return {};
    const int last = GetLastUserRank();
    // The saved rank becomes an index below, so it has to lie within 1 and the number of rows.
    if (last < 1 || last > static_cast<int>(rows.size())) UpdateLastUserRank(player->Rank); // never, or a damaged save
    const auto seen = rows.begin() + GetLastUserRank() - 1;
    // The player has climbed since, so the row goes down to its old place. In the other case it
    // goes up.
    if (player < seen)
        std::rotate(player, player + 1, seen + 1);
    else
        std::rotate(seen, player, player + 1);
    return rows;
}

std::optional<ZQLocRankDataAI> RaceManager::GetPlayerRankData() const
{
    const ZQLocRankData* board = BoardData();
    const ZQLocRankDataAI* player = board ? board->Player() : nullptr;
    return player ? std::optional(*player) : std::nullopt;
}

int RaceManager::GetCurrentUserRanking() const
{
    const auto player = GetPlayerRankData();
    return player ? player->Rank : 0;
}

int RaceManager::GetUserScore() const
{
    const auto player = GetPlayerRankData();
    return player ? player->Score : 0;
}

// The names may have changed since the race began, and another store's list may be shorter.
std::string RaceManager::NameOf(const ZQLocRankDataAI& row) const
{
    if (row.IsPlayer) return AvatarDataManager::Instance().GetUserName();
    // The board stores an index into the names, not the name itself. The remainder keeps an old
    // index within a list that has become shorter: 120 in a list of 100 gives name 20.
    const auto index = static_cast<std::size_t>(row.Name);
    return AiNameList.empty() ? "" : AiNameList[index % AiNameList.size()];
}

bool RaceManager::AddScore(int score)
{
    if (GetCurrentRankState() != ZQLocRankState::Running) return false;
    // A loss is cut to what the player has: with 5 points, -8 becomes -5. The icon is then told
    // the same number that the board gets.
    score = std::max(score, -GetUserScore());
    SetActivityCollectCount(score);
    Boards().AddScore(Board(), score);
    return true;
}

bool RaceManager::NeedRedDot()
{
    const auto isOver = [](ZQLocRankState state) { return state > ZQLocRankState::Running; };
    // The old state is replaced at each call, so the dot is raised by the change to an ended state
    // and not by the state itself. After ClearRedDot() an ended race therefore stays quiet.
    const ZQLocRankState state = GetCurrentRankState(), before = std::exchange(m_previousRankState, state);
    if (isOver(state) && !isOver(before)) m_showRedDot = true;
    return m_showRedDot;
}

void RaceManager::ResetData()
{
    Store().Delete(Key("OPENED"));
    // DeleteAll also takes keys that merely begin with the name, such as the zone offset beside
    // the open time. The guide's key isn't in the list, so a new race doesn't show the guide
    // again.
    for (const char* name : {m_race.progressKey, m_race.lastRankKey, m_race.openTimeKey}) Store().DeleteAll(Key(name));
    // Without a sound key, Key() would give the bare prefix that the race's other keys share, and
    // the guide's mark would go too.
    if (*m_race.soundKey) Store().DeleteAll(Key(m_race.soundKey));
    // Every row is tested, as a subclass may wipe more rewards than those it pays.
    for (const RankingRewardConfig& row : AddressableAssetManager::Instance().GetRows<RankingRewardConfig>())
        if (IsWipedWith(row)) row.ResetAwardStatus();
    if (Board() != 0) Boards().CloseRank(Board());
}

// ---- rewards

RaceManager::Rows RaceManager::RewardsOf(Enum_RankingRewardConfig_RewardType type) const
{
    Rows rows;
    if (!m_table) return rows;
    for (const RankingRewardConfig& row : m_table->data)
        if (row.RewardType == type && IsOwnReward(row)) rows.push_back(&row);
    return rows;
}

int RaceManager::RankingRewardThreshold() const
{
    int worst = 0;
    for (const RankingRewardConfig* row : RankingRewardConfigs()) worst = std::max(worst, row->RankLow());
    return worst;
}

const RankingRewardConfig* RaceManager::RewardOf(int rank) const
{
    const Rows rows = RankingRewardConfigs();
    // If scopes overlap, the first row in the table's order wins.
    const auto found = std::ranges::find_if(rows, [=](const auto* row) { return row->Pays(rank); });
    return found == rows.end() ? nullptr : *found;
}

int RaceManager::GetCurrentPhase() const
{
    return static_cast<int>(std::ranges::count_if(PhaseRewardConfigs(), &RankingRewardConfig::IsRewardAvailable));
}

int RaceManager::GetObtainedRewardStage() const
{
    return static_cast<int>(std::ranges::count_if(PhaseRewardConfigs(), &RankingRewardConfig::IsAwardObtained));
}

// Needs the milestones in ascending order, as the first one not below the score sets the stretch.
// With targets 10, 30 and 60 and a score of 20, the second stretch is half done: 100 * (1 + 0.5) /
// 3 = 50.
float RaceManager::PhaseProgress() const
{
    const int score = GetUserScore();
    const Rows phases = PhaseRewardConfigs();
    for (std::size_t i = 0; i < phases.size(); i++)
    {
        const int from = i == 0 ? 0 : phases[i - 1]->Target(), to = phases[i]->Target();
        if (score > to) continue;
        // A first milestone at 0 with a score of 0 would divide 0 by 0. It counts as reached.
        const float way = to == from ? 1 : static_cast<float>(score - from) / static_cast<float>(to - from);
        return 100 * (static_cast<float>(i) + way) / static_cast<float>(phases.size());
    }
    return phases.empty() ? 0 : 100;
}

// Before a race has begun, nothing is waiting.
bool RaceManager::ExsitNotObtainedAward(bool checkRankingReward) const
{
    if (GetCurrentRankState() == ZQLocRankState::Invalid) return false;
    const bool hasPhase = std::ranges::any_of(PhaseRewardConfigs(), &RankingRewardConfig::IsClaimable);
    // A board may give rank 1 to 50 while only the first 10 are paid, so the rank is held against
    // the worst paid one.
    return hasPhase || (checkRankingReward && GetCurrentUserRanking() <= RankingRewardThreshold());
}

std::optional<RewardReceipt> RaceManager::Claim(const RankingRewardConfig& phase)
{
    if (!phase.IsRewardAvailable()) return std::nullopt;
    // The claim gets the same key that IsAwardObtained() reads.
    return RewardClaim::Claim(phase.GetRewardData(), RewardClaim::Once(phase.ObtainedKey()));
}

void RaceManager::CloseRow(PopupDataConfig& row) const { row.ClearCountDownStartTime(); }

RaceManager::Rows RaceManager::DueAtEnd() const
{
    Rows due; // the page that pays the phases may have been closed before it could
    if (GetCurrentRankState() == ZQLocRankState::Invalid) return due;
    std::ranges::copy_if(PhaseRewardConfigs(), std::back_inserter(due), &RankingRewardConfig::IsClaimable);
    if (const RankingRewardConfig* prize = RewardOf(GetCurrentUserRanking())) due.push_back(prize);
    return due;
}

std::optional<RewardReceipt> RaceManager::Settle()
{
    // None also means that it is too early to settle. Nothing has been wiped then, and the call
    // can be repeated later.
    if (IsActivityInValid() || !ZQTimeSystem::IsNetworkTimeValid()) return std::nullopt; // a wrong clock ends nothing
    // Collected before the wipe, which removes both the final rank and the marks of the paid
    // milestones.
    const Rows due = DueAtEnd();
    CommomRewardData reward;
    for (const RankingRewardConfig* row : due) reward = reward + row->GetRewardData();
    // Handed to the claim instead of being run here, so that the payment and the wipe belong
    // together. Run on its own before the claim, it could lose the reward.
    const auto wipe = [this] {
        ResetData();
        if (Row()) CloseRow(*Row());
        return true;
    };
    if (!due.empty()) return RewardClaim::Claim(reward, wipe);
    // With nothing to pay there is no claim to carry the wipe, but the race must still be cleared.
    wipe();
    return std::nullopt;
}
