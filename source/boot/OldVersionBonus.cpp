/*
 * Turns what an old save has earned into diamonds and, for a player who has paid, into the end of
 * interstitials. CheckOldVersionData calls Claim, which has ReadBonus open the file and BonusFor
 * weigh it. The old folder is the only sign that a claim is due, so it is deleted last, after the
 * new save has reached the disk; a launch that breaks off earlier simply tries again.
 */
#include "boot/OldVersionBonus.h"

#include "boot/NewPlayerWipe.h"
#include "engine/system/Files.h"
#include "framework/database/SaveStep.h"
#include "framework/database/ZQKVDataBase.h"
#include "player/rewards/RewardClaim.h"
#include "player/stores/UserSettings.h"
#include "player/stores/ZQGameUserData.h"
#include "popups/rewards/CommonRewardDialog.h"
#include "ui/tips/MessageTips.h"

namespace
{
constexpr const char* BonusGrantedKey = "KEY_OLD_VERSION_BONUS";

struct Bonus
{
    int diamonds = 0;
    bool removesInterstitials = false;
};

Bonus BonusFor(const ZQKVDataBase& oldSave)
{
    constexpr const char *KitchenKey = "k.119010", *LevelKey = "k.119011";
    constexpr const char* HasPaidKey = "StatisticsPrefix_1_all_all_iap_pay";
    constexpr int FirstKitchen = 10001, LastEarlyLevel = 2000020;
    constexpr Bonus ForPlaying{.diamonds = 50}, ForPaying{.diamonds = 250, .removesInterstitials = true};

    // An empty bonus still counts as an answer, so Claim goes on to delete this save.
    if (!oldSave.HasKey(KitchenKey)) return {};
    // Both values must be low to earn nothing: kitchen 10001 with level 2000020 gives none, while
    // 10001 with 2000021, or kitchen 10002 with any level, gives 50 or 250 diamonds.
    if (oldSave.ReadInt(KitchenKey) <= FirstKitchen && oldSave.ReadInt(LevelKey) <= LastEarlyLevel) return {};
    return oldSave.ReadBool(HasPaidKey) ? ForPaying : ForPlaying;
}

// None when the file is there but can't be opened.
std::optional<Bonus> ReadBonus(const std::string& file)
{
    // A folder without the file is worth nothing and may go, unlike a file that fails to open,
    // which may still hold a bonus.
    if (Files::IsMissing(file)) return Bonus();
    const ZQKVDataBase oldSave(file);
    return oldSave.IsOpen() ? std::optional(BonusFor(oldSave)) : std::nullopt;
}
} // namespace

// While either save can't be used, the old one stays for the next launch.
std::optional<RewardReceipt> OldVersionBonus::Claim()
{
    const std::string folder = ZQGameUserData::gameOldVersionPersistentDataPath();
    if (!Files::Exists(folder)) return {};
    const std::optional<Bonus> bonus = ReadBonus(folder + "/ud.ndb");
    if (!bonus) return {};
    std::optional<RewardReceipt> receipt;
    if (bonus->diamonds > 0)
    {
        // Comes before the grant, as the wipe of new players could otherwise take the diamonds at
        // a later launch.
        if (!NewPlayerWipe::KeepSave()) return {};
        if (bonus->removesInterstitials) TheSettings().RemoveInterstitial();
        receipt = RewardClaim::Claim({.diamond = bonus->diamonds}, RewardClaim::Once(BonusGrantedKey));
    }
    // Also reached when nothing was earned. If the sync fails, the folder stays and the next
    // launch claims again under the same key.
    if (SaveStep::SyncToDisk()) ZQGameUserData::ClearAllOldVersionDataFile();
    return receipt;
}

Task<> OldVersionBonus::CheckOldVersionData()
{
    constexpr int WelcomeBack = 9100127, HereIsAGift = 9100128, Collect = 9100129;
    // The grant is complete before the message opens, so quitting during the message loses
    // nothing.
    const std::optional<RewardReceipt> receipt = Claim();
    if (!receipt) co_return;
    // Also when the back key closes the message.
    co_await ZQUIDialogManager::ShowUntilClosed<MessageTips>(
        MessageTips::MessageIds{WelcomeBack, HereIsAGift, Collect}.Translated());
    CommonRewardDialog::ShowRewardAnimation(*receipt);
}
