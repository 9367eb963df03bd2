/*
 * Answers which avatars and frames exist, are owned and are worn, by joining rows of the avatar
 * table with ids and flags in the player's store. Nothing is cached, so a change in the store
 * shows at the next call. Ownership is left to AvatarConfig::IsUnlocked, which may write, so even
 * const queries here can change the store.
 */
#include "player/profile/AvatarDataManager.h"

#include "config/AddressableAssetManager.h"
#include "config/ZQGameConfigManager.h"
#include "engine/base/Format.h"
#include "engine/drawing/FontLetters.h"
#include "framework/core/ZQDebug.h"
#include "framework/time/ZQTimeSystem.h"
#include "player/profile/ZQRandomName.h"
#include "player/rewards/RewardClaim.h"
#include "player/stores/UserStore.h"

namespace
{
int ReadSelection(const char* key, int defaultId)
{
    // An id of 0 counts as no selection. The default is then written back, so later reads find a
    // real id.
    if (const int id = UserStore().ReadInt(key); id != 0) return id;
    UserStore().WriteInt(key, defaultId);
    return defaultId;
}
} // namespace

// ---- the table

std::span<const AvatarConfig> AvatarDataManager::AvatarConfigs() const
{
    return AddressableAssetManager::Instance().GetRows<AvatarConfig>();
}

std::vector<AvatarConfig> AvatarDataManager::GetAllConfigsByType(Type type) const
{
    std::vector<AvatarConfig> rows;
    for (const AvatarConfig& row : AvatarConfigs())
        if (row.Type == type) rows.push_back(row);
    return rows;
}

std::vector<AvatarConfig> AvatarDataManager::GetAvailableConfigsByType(Type type) const
{
    std::vector<AvatarConfig> rows = GetAllConfigsByType(type);
    // The check also keeps owned rows whose offer has ended, and through IsUnlocked it can unlock
    // a level avatar on the way.
    std::erase_if(rows, std::not_fn(&AvatarConfig::IsInAvailableDate));
    return rows;
}

const AvatarConfig* AvatarDataManager::GetAvatar(int avatarId) const { return AvatarConfig::Find(avatarId); }

std::vector<int> AvatarDataManager::IdsExcept(Type type, int exceptId) const
{
    std::vector<int> ids;
    for (const AvatarConfig& row : AvatarConfigs())
        if (row.Type == type && row.id != exceptId) ids.push_back(row.id);
    return ids;
}

// ---- owning

bool AvatarDataManager::IsAvatarUnlocked(int avatarItemId) const
{
    const AvatarConfig* row = GetAvatar(avatarItemId);
    return row && row->IsUnlocked();
}

DateTime AvatarDataManager::GetAvatarUnlockedDateTime(int avatarItemId) const
{
    const AvatarConfig* row = GetAvatar(avatarItemId);
    // An unknown id gives the same result as the zero of the time scale, so callers can't tell the
    // two apart.
    return row ? row->GetAvatarUnlockedDateTime() : Year1970;
}

bool AvatarDataManager::HasNews(Type type) const
{
    const auto isNew = [type](const AvatarConfig& row) {
        // The type is compared first, which spares rows of the other type the store access and
        // possible writes of IsUnlocked.
        return row.Type == type && row.IsUnlocked() && !row.IsViewed();
    };
    return std::ranges::any_of(AvatarConfigs(), isNew);
}

std::optional<RewardReceipt> AvatarDataManager::Buy(int avatarItemId)
{
    const AvatarConfig* row = GetAvatar(avatarItemId);
    // Rows unlocked by level, pack or event stop here, as do those owned from the start, so the
    // price below has just two cases: diamonds, or else coins.
    if (!row || !row->isCurrencyLock()) return std::nullopt;
    const auto price = row->UnlockType == Enum_AvatarConfig_UnlockType::DiamondUnlock
                           ? RewardClaim::Price{.diamond = row->diamon}
                           : RewardClaim::Price{.coin = row->coin};
    // The grant sets the item's own flag, so the mark only has to ask.
    const auto isLocked = [row] { return !row->IsUnlocked(); };
    return RewardClaim::Claim({.AvatarIds = {avatarItemId}}, isLocked, price);
}

// ---- the selection

int AvatarDataManager::GetSelectedAvatarId() { return ReadSelection(SelectedAvatarIdKey, DefaultAvatarId); }

int AvatarDataManager::GetSelectedAvatarFrameId()
{
    const int id = ReadSelection(SelectedAvatarFrameIdKey, DefaultAvatarFrameId);
    const AvatarConfig* row = GetAvatar(id);
    if (!row) ZQDebug::LogError(Format("AvatarDataManager.GetSelectedAvatarFrameId: avatarId:{0} not found.", id));
    // An id without a row is logged but still returned, so a caller must be ready for GetAvatar to
    // give null.
    if (!row || row->IsUnlocked()) return id;
    // On the device's clock alone a monthly frame is only suspended, and so is its selection.
    if (ZQTimeSystem::IsNetworkTimeValid()) SetSelectedAvatarFrameId(DefaultAvatarFrameId);
    // Without network time the stored id stays: a suspended frame shows as 9010 for now and is
    // worn again if it counts as unlocked later.
    return DefaultAvatarFrameId;
}

void AvatarDataManager::SetSelectedAvatarId(int avatarId) { UserStore().WriteInt(SelectedAvatarIdKey, avatarId); }

void AvatarDataManager::SetSelectedAvatarFrameId(int avatarFrameId)
{
    UserStore().WriteInt(SelectedAvatarFrameIdKey, avatarFrameId);
}

// ---- the name

std::string AvatarDataManager::GetUserName()
{
    // A name that the fonts can't show is overwritten in the store by the random one, not merely
    // hidden.
    const std::string name = UserStore().ReadString(UserNameKey);
    // Earlier versions also took letters that no font has, and the player's row in a race was empty.
    return FontLetters::CanShow(name) ? name : SetRandomUserName();
}

void AvatarDataManager::SetUserName(const std::string& userName) { UserStore().WriteString(UserNameKey, userName); }

std::string AvatarDataManager::SetRandomUserName()
{
    const ZQRandomName& names = ZQRandomName::Instance();
    const CDRN* row =
        ZQGameConfigManager::Instance().IsChannelCN() ? names.GetRandom_User_CN() : names.GetRandom_User();
    // If the list is empty, an empty name is stored and returned.
    const std::string name = row ? row->n : "";
    SetUserName(name);
    return name;
}
