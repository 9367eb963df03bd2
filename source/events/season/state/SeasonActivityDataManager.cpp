/*
 * Keeps the player's progress through a season in the user store, and works out from it which
 * level comes next, which gifts are due and when the path is finished. The schedule row and the
 * gifts are looked up by m_name, so the season must be set before they are asked for. Decorate has
 * the task recorded and then spends the stars, which become score and so leave the count of levels
 * won as it was. ResetData clears the progress of the season in use, and of the hen, the harvest
 * and the wheel beside it.
 */
#include "events/season/state/SeasonActivityDataManager.h"

#include "config/Enum_CD2_1_Guide_gt.h"
#include "events/season/decoration/DecorationManager.h"
#include "events/season/ranking/SeasonRankingManager.h"
#include "events/season/state/SeasonHarvest.h"
#include "events/season/state/SeasonHen.h"
#include "events/season/state/SeasonWheel.h"
#include "events/season/state/Seasons.h"
#include "framework/events/ZQEventDispatcher.h"
#include "platform/analytics/QTRPro_SGameEvent.h"
#include "player/rewards/RewardClaim.h"
#include "player/stores/GUserGuideData.h"
#include "player/stores/UserStore.h"
#include "popups/schedule/PopupManager.h"

namespace
{
// These texts are the addresses of saved progress: a changed one makes the value stored under the
// old text unreachable.
constexpr const char *StarKey = "KEY_SEASON_ACTIVITY_USER_STAR", *ScoreKey = "KEY_SEASON_ACTIVITY_USER_SCORE",
                     *PhaseKey = "KEY_SEASON_ACTIVITY_PHASE", *DisplayedKey = "KEY_SEASON_ACTIVITY_POPUP_DISPLAYED",
                     *ChatKey = "KEY_SEASON_CHAT_COMPLETE", *GuideKey = "SeasonActivityActivityGuideKey";

using Guide = Enum_CD2_1_Guide_gt;

void Forget(std::initializer_list<Guide> lessons)
{
    for (const Guide lesson : lessons)
        GUserGuideData::Instance().SetGuideComplete(static_cast<int>(lesson), GUserGuideState::None);
}
} // namespace

ZQKVDataBase& SeasonActivityDataManager::Store() { return UserStore(); }

// ---- which season

// A season's packs have a row of the same kind, which stands behind it in the schedule.
std::string SeasonActivityDataManager::GetActiveSeasonNameIgnoreLevel() const
{
    for (PopupDataConfig* row : PopupManager::Instance().GetPopupDataConfigByResourceNameSubString("Season_"))
        if (row->resourceName != Seasons::Trailer && row->IsAvailable({.ignoreAvailableLevel = true}))
            return row->resourceName;
    return {};
}

PopupDataConfig* SeasonActivityDataManager::Row() const
{
    return PopupManager::Instance().GetPopupDataConfigByResourceName(m_name);
}

bool SeasonActivityDataManager::IsRunning() const
{
    PopupDataConfig* row = Row();
    // The row is tested for null before it is used. CanShowDoublePack stands for a visit to the
    // map in this season.
    return row && CanShowDoublePack() && row->IsAvailable({.ignoreAvailableLevel = true}) &&
           !TheSeasonRace().IsOfEarlierRun();
}

std::vector<std::string> SeasonActivityDataManager::MapAddresses()
{
    // This changes the state: from here on, all lookups by name use the first season too.
    if (m_name.empty()) m_name = Seasons::All.front().name;
    std::vector<std::string> addresses{Seasons::PrefabOf(m_name, "SceneSeason") + ".prefab"};
    // The season in use comes up a second time here. With seasons A and B, and B in use, the list
    // is B, A, B.
    for (const SeasonInfo& season : Seasons::All)
        addresses.push_back(Seasons::PrefabOf(season.name, "SceneSeason") + ".prefab");
    return addresses;
}

bool SeasonActivityDataManager::IsLevelTrailerMode() const
{
    PopupDataConfig* row = PopupManager::Instance().GetPopupDataConfigByResourceName(Seasons::Trailer);
    return row && row->IsAvailable();
}

bool SeasonActivityDataManager::IsDecoratable() const
{
    return DecorationManager::Instance().ActivitySceneCanBeDecorated(m_name);
}

// ---- stars, score and levels

int SeasonActivityDataManager::GetCurrentUserStar() const { return Store().ReadInt(StarKey); }
int SeasonActivityDataManager::GetCurrentUserScore() const { return Store().ReadInt(ScoreKey); }

void SeasonActivityDataManager::IncreaseCurrentUserStar(int starNum)
{
    // Without decorations nothing is stored as a star; the amount goes to the score, and the star
    // event isn't sent.
    if (!IsDecoratable()) return IncreaseCurrentUserScore(starNum);
    Store().WriteInt(StarKey, GetCurrentUserStar() + starNum);
    ZQEventDispatcher::DoEventAction(OnStarValueChangedAction);
    // Spent stars move over to the score, so their sum stays the same: 5 stars and 3 score become
    // 3 and 5 after spending 2. The event above is sent before this, so a listener reads the
    // lowered stars with the old score.
    if (starNum < 0) IncreaseCurrentUserScore(-starNum);
}

void SeasonActivityDataManager::IncreaseCurrentUserScore(int score)
{
    // Collected for the path's animation only while a gift is still open, and held in memory only,
    // unlike the score itself.
    if (!IsDecoratable() && !IsAllAwardObtained()) m_collectAnimationScore += score;
    Store().WriteInt(ScoreKey, GetCurrentUserScore() + score);
}

void SeasonActivityDataManager::ClearUserScore()
{
    for (const char* key : {StarKey, ScoreKey}) Store().Delete(key);
    // What the path has yet to count up goes as well, or it would animate points that are gone.
    m_collectAnimationScore = 0;
    ZQEventDispatcher::DoEventAction(OnStarValueChangedAction);
}

int SeasonActivityDataManager::GetTotalNormalLevel() const
{
    // The highest score that a gift asks for is the number of normal levels; it is 0 without
    // gifts.
    int last = 0;
    for (const SeasonActivityRewardConfig* gift : GetRewardConfigs()) last = std::max(last, gift->score);
    return last;
}

int SeasonActivityDataManager::GetUserFightLevel() const
{
    const int next = GetCurrentPassLevelCount() + 1, total = GetTotalNormalLevel();
    // Behind the last normal level the numbers start over. With a total of 30, 12 levels won give
    // level 13, 30 give 31 - 30 = 1, and 45 give 16.
    return next > total ? next - total : next;
}

// Nothing stored means the path phase, so deleting the key in ResetData is enough to return to it.
int SeasonActivityDataManager::GetCurrentPhase() const { return Store().ReadInt(PhaseKey, PathPhase); }
void SeasonActivityDataManager::SetCurrentPhase(int phase) { Store().WriteInt(PhaseKey, phase); }

bool SeasonActivityDataManager::Decorate(const DecorationConfig& task)
{
    // The order matters: Complete records the task, so it must not be reached without enough
    // stars, and the stars are taken only after it has agreed.
    if (GetCurrentUserStar() < task.costStar || !DecorationManager::Instance().Complete(task)) return false;
    IncreaseCurrentUserStar(-task.costStar);
    return true;
}

// ---- the path's gifts

SeasonActivityDataManager::Gifts SeasonActivityDataManager::GetRewardConfigs() const
{
    Gifts gifts;
    // A table that isn't there yet is asked for again on the next call, and until then the list is
    // empty. The pointers returned lead into the table that m_gifts holds.
    if (!m_gifts) m_gifts = AddressableAssetManager::Instance().GetAssets<SeasonActivityRewardConfig>();
    if (!m_gifts) return gifts;
    for (const SeasonActivityRewardConfig& row : m_gifts->data)
        if (row.activityName == m_name) gifts.push_back(&row);
    return gifts;
}

bool SeasonActivityDataManager::IsAllAwardObtained() const
{
    // True for an empty list too, so a season without gifts counts as fully collected.
    return std::ranges::all_of(GetRewardConfigs(), &SeasonActivityRewardConfig::IsAwardObtained);
}

int SeasonActivityDataManager::GetObtainedReward() const
{
    return static_cast<int>(std::ranges::count_if(GetRewardConfigs(), &SeasonActivityRewardConfig::IsAwardObtained));
}

void SeasonActivityDataManager::ResetAwardStatus()
{
    // Reaches only the gifts of the season in use, so m_name must still be that of the season
    // being reset.
    for (const SeasonActivityRewardConfig* gift : GetRewardConfigs()) gift->SetAwardObtained(false);
}

void SeasonActivityDataManager::ForgetEarlierGifts()
{
    for (const SeasonActivityRewardConfig* gift : GetRewardConfigs())
        if (gift->IsAwardObtained() && !gift->isAwardAvailable()) gift->SetAwardObtained(false);
}

std::optional<RewardReceipt> SeasonActivityDataManager::Claim(const SeasonActivityRewardConfig& gift)
{
    if (!gift.isAwardAvailable()) return std::nullopt;
    // Once ties the claim to the gift's own key, so a gift already taken gives none and isn't
    // reported below.
    const auto reward = RewardClaim::Claim(gift.GetRewardData(), RewardClaim::Once(gift.ObtainedKey()));
    if (reward)
        QTRPro_SGameEvent::SendEvent_ResourceGet(QTRParam::Get::EventKitchen, reward->Reward(), QTRParam::SeasonMap);
    return reward;
}

// ---- what the player has seen

bool SeasonActivityDataManager::SeasonActivityPopupDisplayed() const { return Store().ReadBool(DisplayedKey); }
void SeasonActivityDataManager::SetSeasonActivityPopupDisplayed(bool displayed)
{
    Store().WriteBool(DisplayedKey, displayed);
}
// The default is true, so a player with nothing stored gets to see the rules.
bool SeasonActivityDataManager::NeedShowGuidePopup() const { return Store().ReadBool(GuideKey, true); }
void SeasonActivityDataManager::SetShowGuidePopup(bool needShow) { Store().WriteBool(GuideKey, needShow); }
bool SeasonActivityDataManager::IsSeasonChatCompleted() const { return Store().ReadBool(ChatKey); }
void SeasonActivityDataManager::SetSeasonChatCompleted(bool completed) { Store().WriteBool(ChatKey, completed); }

// ---- the end

bool SeasonActivityDataManager::HasData() const
{
    return SeasonActivityPopupDisplayed() || CanShowDoublePack() || GetCurrentPassLevelCount() != 0 ||
           TheHarvest().GetCurrentPlacementScore() != 0;
}

void SeasonActivityDataManager::ResetData()
{
    // GuideKey is left out on purpose of the list: the map's rules are shown once for each player,
    // not for each season. The stars and the score go with ClearUserScore.
    for (const char* key : {PhaseKey, DisplayedKey, ChatKey}) Store().Delete(key);
    ResetAwardStatus();
    ClearUserScore();
    TheSeasonWheel().ResetWheelData();
    TheHen().ResetHenData();
    TheHarvest().ResetAllPlacementData();
    ResetDoublePacks();
    DecorationManager::Instance().ClearDecorationData();
    Forget({Guide::SeasonStars, Guide::SeasonStarsLevelButton}); // the others are learnt for good
    // Comes last, so that whatever is hooked in finds the data already cleared.
    onReset();
}

void SeasonActivityDataManager::ResetGuideData()
{
    Forget({Guide::SeasonGiftBoxBar, Guide::SeasonLevelButton, Guide::SeasonStars, Guide::SeasonStarsLevelButton,
            Guide::SeasonCropLand, Guide::SeasonScoreButton, Guide::SeasonWheelEntrance, Guide::SeasonWheelButton});
}
