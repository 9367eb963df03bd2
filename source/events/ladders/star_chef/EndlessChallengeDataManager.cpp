/*
 * Keeps the progress of the star chef event in the user store: the levels won in all and on the
 * present day, that day's date, and marks for gifts and popups. Settle checks the schedule and
 * clears the progress when the event is not open to the player. CheckNewDay begins a new day, both
 * at Init and before a win is counted. Either way, gifts that were reached but not taken are paid
 * before the counts are deleted.
 */
#include "events/ladders/star_chef/EndlessChallengeDataManager.h"

#include "events/ladders/star_chef/run/ZQ_FightManager_EndlessChallenge.h"
#include "framework/time/StoredMoment.h"
#include "map/progress/MapDataManager.h"
#include "platform/analytics/QTRPro_SGameEvent.h"
#include "player/rewards/RewardClaim.h"
#include "player/stores/UserStore.h"
#include "popups/rewards/LateRewards.h"
#include "popups/schedule/PopupManager.h"

namespace
{
// Players' progress is stored under these names, so a renamed key would no longer find what was
// saved.
constexpr const char *PassCount = "KEY_ENDLESS_CHALLENGE_PASS_LEVEL_COUNT",
                     *DailyPassCount = "KEY_ENDLESS_CHALLENGE_DAILY_PASS_LEVEL_COUNT",
                     *DailyResetTime = "KEY_ENDLESS_CHALLENGE_DAILY_REWARD_REST_TIME",
                     *NeedsGuide = "EndlessChallengeActivityGuideKey",
                     *PopupDisplayed = "KEY_ENDLESS_CHALLENGE_POPUP_DISPLAYED",
                     *FinishedDisplayed = "KEY_ENDLESS_CHALLENGE_FINISHED_DISPLAYED",
                     *NeedsReload = "KEY_ENDLESS_CHALLENGE_NEED_RELOAD_ANIMATION", *DayFormat = "yyyyMMdd";

ZQKVDataBase& Store() { return UserStore(); }
} // namespace

void EndlessChallengeDataManager::Init()
{
    // The gifts are 2 diamonds for 10 levels, 3 for 20 and 5 for 30.
    for (const auto& [levels, diamonds] : {std::pair(10, 2), {20, 3}, {30, 5}})
        _rewardConfigs.emplace_back(levels, diamonds);
    // Has to follow the list of gifts, because a new day pays and resets the gifts in it.
    CheckNewDay();
}

// ---- the schedule

PopupDataConfig* EndlessChallengeDataManager::Row() const
{
    return PopupManager::Instance().GetPopupDataConfigByResourceName(RowName);
}

// Without a schedule row the pack counts as not ready.
bool EndlessChallengeDataManager::RemoteResourceDownloadSuccess() const { return Row() && Row()->IsPackReady(); }

bool EndlessChallengeDataManager::IsActAvailable(bool checkRemoteResource) const
{
    PopupDataConfig* row = Row();
    // The pack is checked on request only. Settle leaves it out, so that a download still to come
    // is not taken for the end of the event and does not cost the player their progress.
    if (!row || (checkRemoteResource && !RemoteResourceDownloadSuccess())) return false;
    return MapDataManager::Instance().IsAllWorldComplete() && row->IsAvailable();
}

void EndlessChallengeDataManager::Settle()
{
    PopupDataConfig* row = Row();
    if (!row || !ZQTimeSystem::IsNetworkTimeValid()) return; // the phone's clock alone ends nothing
    if (IsActAvailable(/*checkRemoteResource=*/false))
    {
        if (IsFinishedPopupDisplayed()) SetFinishedPopupDisplayed(false); // that was the last show's
        return;
    }
    // Tells the two reasons for a closed event apart. With all worlds complete it is marked as
    // finished. Otherwise the player has not got there yet, and the finished state is taken back
    // so that the event can still open later. The row is changed only when its state differs.
    const bool isAllComplete = MapDataManager::Instance().IsAllWorldComplete();
    if (row->IsActivityFinished() != isAllComplete)
        isAllComplete ? row->SetActivityFinished() : row->ResetActivityFinishStatus();
    row->ClearCountDownStartTime();
    // Keeps the mark of the finished popup when all worlds are complete, and deletes it when they
    // are not.
    ResetAllData(/*includeCompleteFlag=*/!isAllComplete);
}

void EndlessChallengeDataManager::ResetAllData(bool includeCompleteFlag)
{
    // Read now, because the count is deleted before the answer is used at the end.
    const bool hasPlayed = GetCurrentPassLevelCount() > 0;
    // Pays while the counts and the obtained marks still exist. Once they are deleted, nothing
    // tells which gifts were reached.
    PayReachedGifts();
    // The marks for the guide and for the reload animation are not in this list, so they outlive
    // the reset.
    for (const char* key : {PassCount, DailyPassCount, DailyResetTime, PopupDisplayed}) Store().Delete(key);
    for (const EndlessChallengeRewardConfig& gift : _rewardConfigs) Store().Delete(gift.ObtainedKey());
    if (includeCompleteFlag) Store().Delete(FinishedDisplayed);
    // Depends on a won level, so that a second reset, which finds a count of 0, leaves the kitchen
    // as it is.
    if (hasPlayed) ZQ_FightManager_EndlessChallenge::Instance().ChangeRandomKitchen();
}

// ---- won levels

int EndlessChallengeDataManager::GetCurrentPassLevelCount() const { return Store().ReadInt(PassCount); }
int EndlessChallengeDataManager::GetCurrentDailyPassLevelCount() const { return Store().ReadInt(DailyPassCount); }
void EndlessChallengeDataManager::ResetPassLevelCount() { Store().Delete(PassCount); }
void EndlessChallengeDataManager::ResetDailyPassLevelCount() { Store().Delete(DailyPassCount); }

void EndlessChallengeDataManager::IncreaseCurrentPassLevelCount(int lvCount)
{
    CheckNewDay(); // a level may be begun before midnight, and won after it
    const int count = GetCurrentPassLevelCount() + lvCount;
    // Set when the total lands on a full ladder. The first test is needed because 0 is a multiple
    // too.
    if (count >= LevelsOfLadder && count % LevelsOfLadder == 0) SetNeedReloadAnimation(true);
    Store().WriteInt(PassCount, count);
    // The day's count is read after CheckNewDay, so the first win after midnight is added to 0 and
    // not to yesterday's wins.
    Store().WriteInt(DailyPassCount, GetCurrentDailyPassLevelCount() + lvCount);
}

// ---- the daily gifts

std::optional<RewardReceipt> EndlessChallengeDataManager::Claim(const EndlessChallengeRewardConfig& gift)
{
    if (!gift.isAwardAvailable()) return std::nullopt;
    // The gift's own key goes into the claim, which ties the payment to one time. The analytics
    // event is sent only when the claim has paid.
    const auto paid = RewardClaim::Claim(gift.GetRewardData(), RewardClaim::Once(gift.ObtainedKey()));
    if (paid)
        QTRPro_SGameEvent::SendEvent_ResourceGet(QTRParam::Get::EventKitchen, paid->Reward(), QTRParam::StarChefMap);
    return paid;
}

void EndlessChallengeDataManager::PayReachedGifts()
{
    // Gifts that are not available give no receipt and are passed over. The others are paid now,
    // and their receipts go to LateRewards.
    for (const EndlessChallengeRewardConfig& gift : _rewardConfigs)
        if (const auto paid = Claim(gift)) LateRewards::Add(*paid);
}

int EndlessChallengeDataManager::GetObtainedRewardStage() const
{
    // Counts the gifts marked as obtained, from 0 to 3.
    return static_cast<int>(std::ranges::count_if(_rewardConfigs, &EndlessChallengeRewardConfig::IsAwardObtained));
}

DateTime EndlessChallengeDataManager::GetDailyRewardResetTime() const
{
    // A missing or unreadable day becomes a default DateTime, so callers need no case of their own
    // for it.
    return DateTime::Parse(Store().ReadString(DailyResetTime), DayFormat).value_or(DateTime());
}

void EndlessChallengeDataManager::UpdateDailyRewardResetTime()
{
    // Stores the start of the day as a date without hours, so reading it back gives midnight.
    Store().WriteString(DailyResetTime, ZQTimeSystem::GetCurrentDayStartDateTimeSince1970().ToText(DayFormat));
}

std::int64_t EndlessChallengeDataManager::GetDailyLeftCountDownTime() const
{
    // The day ends 24 hours after the stored midnight. At 22:00 this leaves 2 hours, or 7200
    // seconds. The result is negative when the day has passed and CheckNewDay has not run since.
    const DateTime end = GetDailyRewardResetTime() + std::chrono::days(1);
    return (end - ZQTimeSystem::GetCurrentDateTimeSince1970()) / std::chrono::seconds(1);
}

void EndlessChallengeDataManager::ResetDailyRewardData()
{
    // The old day's gifts are paid while its count still stands. After that the marks and the
    // day's count are cleared, so the same gifts can be earned again. The event's total count is
    // not touched.
    PayReachedGifts();
    UpdateDailyRewardResetTime();
    for (const EndlessChallengeRewardConfig& gift : _rewardConfigs) gift.SetAwardObtained(false);
    ResetDailyPassLevelCount();
}

void EndlessChallengeDataManager::CheckNewDay()
{
    // StoredMoment is given whole seconds since year 1, so the stored day is converted first.
    const StoredMoment day(GetDailyRewardResetTime().SinceYear1() / std::chrono::seconds(1));
    // Only a stored day before today starts a new one. If the clock is set back, the stored day
    // lies ahead and the gifts are not reset again.
    if (day.IsOnEarlierDay()) ResetDailyRewardData();
}

// ---- what the player has seen

bool EndlessChallengeDataManager::NeedShowGuidePopup() const { return Store().ReadBool(NeedsGuide, true); }
void EndlessChallengeDataManager::SetShowGuidePopup(bool needShow) { Store().WriteBool(NeedsGuide, needShow); }
bool EndlessChallengeDataManager::EndlessChallengePopupDisplayed() const { return Store().ReadBool(PopupDisplayed); }
void EndlessChallengeDataManager::SetEndlessChallengePopupDisplayed(bool displayed)
{
    Store().WriteBool(PopupDisplayed, displayed);
}
bool EndlessChallengeDataManager::IsFinishedPopupDisplayed() const { return Store().ReadBool(FinishedDisplayed); }
void EndlessChallengeDataManager::SetFinishedPopupDisplayed(bool displayed)
{
    Store().WriteBool(FinishedDisplayed, displayed);
}
bool EndlessChallengeDataManager::NeedReloadAnimation() const { return Store().ReadBool(NeedsReload); }
void EndlessChallengeDataManager::SetNeedReloadAnimation(bool need) { Store().WriteBool(NeedsReload, need); }
