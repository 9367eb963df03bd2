#include "config/CD0_GConfig_Helper.h"
#include "config/Enum_CD0_GConfig_k.h"
#include "framework/events/ZQEventDispatcher.h"
#include "player/profile/AvatarDataManager.h"
#include "player/stores/GUserData.h"
#include "player/stores/GUserGuideData.h"
#include "player/stores/SGameLevelStats.h"

#include <algorithm>
#include <charconv>

int GUserGuideData::GetCurrentGuideId()
{
    return GetDataBase().ReadBool("alldone") ? -1 : GetDataBase().ReadInt("GuideCurrentId");
}

void SGameLevelStats::ClearDataBase()
{
    m_main.Clear();
    m_daily.Clear();
    Clear();
}

bool SGameLevelStats::WriteFileFromMemoryDaily(std::span<const std::uint8_t> bytes)
{
    return Instance().Restore(Instance().m_daily, bytes);
}

void GUserData::CostIthew(int value)
{
    if (!IsIthewInInfinite()) ZQEventDispatcher::DoEventAction(GameEvents::AddEnergy, -std::abs(value));
}

int GUserData::GetItemState(Item item)
{
    constexpr int FirstKitchen = 10000, FirstLevel = 2000000, JustUnlocked = -1;
    const int state = GetConfigValueIntP2(Key::S_PropState, item);
    const CD0_GConfig* unlock = CD0_GConfig_Helper::Instance().GetCD0_GConfigItemUnlockInfo(static_cast<int>(item));
    if (state >= 1 || !unlock) return state;
    const std::pair player(GetConfigValueIntP1(Key::S_CurrentMainKitchen),
                           GetConfigValueIntP1(Key::S_CurrentMainLevel));
    if (player < std::pair(unlock->UnlockKitchen() + FirstKitchen, unlock->UnlockLevel() + FirstLevel)) return state;
    SetItemUnlock(item, JustUnlocked);
    return JustUnlocked;
}

void AvatarDataManager::UnlockItemById(int avatarItemId)
{
    if (const AvatarConfig* row = GetAvatar(avatarItemId)) row->Unlock();
}
