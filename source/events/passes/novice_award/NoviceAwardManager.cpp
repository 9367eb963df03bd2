/*
 * Keeps the table of milestones in order of id and answers what is reached, claimed or still to be
 * claimed. The answers are worked out from the rows at each call; what must outlast a session is
 * in UserStore. Claim is the way a reward is paid out, and it also ends the event once the last
 * milestone is claimed.
 */
#include "events/passes/novice_award/NoviceAwardManager.h"

#include "config/AddressableAssetManager.h"
#include "platform/analytics/QTRPro_SGameEvent.h"
#include "player/rewards/RewardClaim.h"
#include "player/stores/UserStore.h"
#include "popups/schedule/PopupManager.h"

#include <algorithm>

namespace
{
constexpr const char* LastProgressKey = "Key_NoviceAward_Last_Progress";
} // namespace

void NoviceAwardManager::Init()
{
    const auto rows = AddressableAssetManager::Instance().GetRows<NoviceAwardConfig>();
    m_noviceAwardConfigs.assign(rows.begin(), rows.end());
    // LastReachedInARow and the popup's row of cards depend on this order.
    std::ranges::sort(m_noviceAwardConfigs, {}, &NoviceAwardConfig::id);
}

int NoviceAwardManager::GetReachedAwardCount() const
{
    return static_cast<int>(std::ranges::count_if(m_noviceAwardConfigs, &NoviceAwardConfig::isAwardAvailable));
}

int NoviceAwardManager::GetNotObtainedAwardCount() const
{
    return static_cast<int>(std::ranges::count_if(m_noviceAwardConfigs, &NoviceAwardConfig::IsClaimable));
}

bool NoviceAwardManager::IsAllAwardObtained() const
{
    // This is also true for an empty table.
    return std::ranges::all_of(m_noviceAwardConfigs, &NoviceAwardConfig::IsAwardObtained);
}

std::optional<RewardReceipt> NoviceAwardManager::Claim(const NoviceAwardConfig& row) const
{
    if (!row.isAwardAvailable()) return {};
    // The key is the one IsAwardObtained reads, so paying once and showing the card as claimed
    // rest on the same entry.
    const auto receipt = RewardClaim::Claim(row.GetRewardData(), RewardClaim::Once(row.ObtainedKey()));
    if (!receipt) return {};
    QTRPro_SGameEvent::SendEvent_ResourceGet(QTRParam::Get::NoviceAward, receipt->Reward());
    PopupDataConfig* schedule = PopupManager::Instance().GetPopupDataConfigByResourceName(ResourceName);
    // It is asked after the claim, so that this milestone counts too. The schedule may have no
    // entry for the event.
    if (schedule && IsAllAwardObtained()) schedule->SetActivityFinished();
    return receipt;
}

int NoviceAwardManager::LastReachedInARow() const
{
    // The search stops at the first gap: with 1, 2 and 4 reached it stops at 3 and the result is
    // 2, though GetReachedAwardCount gives 3. When all are reached, the step back from the end
    // gives the last id.
    const auto next = std::ranges::find_if_not(m_noviceAwardConfigs, &NoviceAwardConfig::isAwardAvailable);
    return next == m_noviceAwardConfigs.begin() ? 0 : std::prev(next)->id;
}

bool NoviceAwardManager::ExsitNotDisplayAward() const
{
    return LastReachedInARow() > UserStore().ReadInt(LastDisplayAwardKey);
}

void NoviceAwardManager::UpdateLastDisplayAward() const
{
    // The popup stores this when it starts, and ExsitNotDisplayAward compares later progress with
    // it.
    UserStore().WriteInt(LastDisplayAwardKey, LastReachedInARow());
}

void NoviceAwardManager::SetNoviceAwardDisplayed(bool isDisplayed) const
{
    UserStore().WriteBool(KEY_NoviceAward_Displayed, isDisplayed);
}

float NoviceAwardManager::LastProgress() const { return UserStore().ReadFloat(LastProgressKey); }
void NoviceAwardManager::SetLastProgress(float percent) const { UserStore().WriteFloat(LastProgressKey, percent); }
