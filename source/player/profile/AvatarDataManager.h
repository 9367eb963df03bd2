#pragma once

#include "framework/core/SingleTon.h"
#include "player/rewards/AvatarConfig.h"
#include "player/rewards/RewardReceipt.h"

#include <optional>
#include <span>
#include <string>
#include <vector>

// The player's picture and name: which avatars and frames exist, which are owned, and which are worn. It reads the table and
// the main store each time.
class AvatarDataManager final : public SingleTon<AvatarDataManager>
{
public:
    using Type = Enum_AvatarConfig_Type;
    static constexpr int DefaultAvatarId = 8010, DefaultAvatarFrameId = 9010;
    // In the main store.
    static constexpr const char* SelectedAvatarIdKey = "SelectedAvatarIdKey";
    static constexpr const char* SelectedAvatarFrameIdKey = "SelectedAvatarFrameIdKey";
    static constexpr const char* UserNameKey = "UserNameKey";

    // ---- the table, in its own order

    std::span<const AvatarConfig> AvatarConfigs() const;
    std::vector<AvatarConfig> GetAllConfigsByType(Type type) const;
    std::vector<AvatarConfig> GetAvailableConfigsByType(Type type) const; // owned, or on offer today
    const AvatarConfig* GetAvatar(int avatarId) const;
    bool IsAvatarExist(int avatarId) const { return GetAvatar(avatarId) != nullptr; }

    // ---- owning. The ids are those of avatars or of frames

    bool IsAvatarUnlocked(int avatarItemId) const;
    DateTime GetAvatarUnlockedDateTime(int avatarItemId) const;
    bool HasNews(Type type) const; // one that is owned and was never looked at
    bool ExistUnViewdUnlockItem() const { return HasNews(Type::Avatar) || HasNews(Type::AvatarFrame); }
    // Charges and unlocks in one step; it doesn't select. None, with nothing written, when the item is owned, isn't for sale or
    // costs more than the player has.
    std::optional<RewardReceipt> Buy(int avatarItemId);

    // ---- the selection

    int GetSelectedAvatarId();
    int GetSelectedAvatarFrameId(); // writes: the default one replaces one that has lapsed
    void SetSelectedAvatarId(int avatarId);
    void SetSelectedAvatarFrameId(int avatarFrameId);
    // For simulated opponents: all but the player's own.
    std::vector<int> GetAIAvatarIds() { return IdsExcept(Type::Avatar, GetSelectedAvatarId()); }
    std::vector<int> GetAIAvatarFrameIds() { return IdsExcept(Type::AvatarFrame, GetSelectedAvatarFrameId()); }

    // ---- the name. It is the player's own input: never show it in a text with markup, or use it as a format

    std::string GetUserName(); // draws and keeps a random one while there is none
    void SetUserName(const std::string& userName);
    std::string SetRandomUserName();

    // asleep
    void UnlockItemById(int avatarItemId);

private:
    std::vector<int> IdsExcept(Type type, int exceptId) const;
};
