// The season's double packs: which pair of products is on offer.
#include "events/season/state/SeasonActivityDataManager.h"
#include "events/season/state/Seasons.h"
#include "framework/database/ZQKVDataBase.h"
#include "framework/util/ZQStringExtensions.h"
#include "player/stores/UserSettings.h"
#include "player/stores/UserStore.h"
#include "popups/schedule/PopupManager.h"
#include "shop/products/ShopDataManager.h"
#include "shop/purchases/ProductFamily.h"

namespace
{
constexpr const char *CanShowKey = "KEY_SHOW_DOUBLE_PACK",
                     *HighPriceKey = "KEY_SEASON_ACTIVITY_SHOW_HIGH_PACK_FLAG_KEY";
constexpr std::array LowPricePacks{1200058, 1200059}, HighPricePacks{1200060, 1200061};
constexpr const char* PackIds = "com.velkomarun.holidayoffer"; // begins the ids of all four

// The avatars that the pack on order has shown. The order may be delivered in the next season, which has another one.
std::string AvatarsOnOrder(const ShopDataConfig& pack) { return Format("SeasonPackAvatars_{0}", pack.id); }

std::vector<int> NotedAvatars(const ShopDataConfig& pack)
{
    return ZQStringExtensions::SplitToIntList(UserStore().ReadString(AvatarsOnOrder(pack)));
}

// The next season's pack may be tapped before the store has answered for this one.
void NoteAvatar(const ShopDataConfig& pack)
{
    std::vector<int> shown = ShopDataManager::Instance().IsPaymentUnclear() ? NotedAvatars(pack) : std::vector<int>();
    for (const int avatar : pack.AvatarsList())
        if (std::ranges::count(shown, avatar) == 0) shown.push_back(avatar);
    UserStore().WriteString(AvatarsOnOrder(pack), ZQStringExtensions::JoinIntList(shown));
}

std::vector<int> OrderedAvatars(const ShopDataConfig& pack)
{
    return UserStore().HasKey(AvatarsOnOrder(pack)) ? NotedAvatars(pack) : pack.AvatarsList();
}
} // namespace

PLUG_IN(SeasonPacks)
{
    ProductFamilies::all.Add("SeasonPacks", {.idText = PackIds,
                                             .onPurchaseStarted = NoteAvatar,
                                             .avatars = OrderedAvatars,
                                             .afterMark = [](const ShopDataConfig& pack, const PayOrigin&) {
                                                 UserStore().Delete(AvatarsOnOrder(pack));
                                             }});
}

bool SeasonActivityDataManager::CanShowDoublePack() const { return Store().ReadBool(CanShowKey); }
void SeasonActivityDataManager::SetCanShowDoublePack(bool canShow) { Store().WriteBool(CanShowKey, canShow); }

bool SeasonActivityDataManager::NeedShowHighPricePack()
{
    constexpr auto Recently = std::chrono::days(7);
    if (!Store().HasKey(HighPriceKey))
        SetShowHighPricePack(ZQTimeSystem::GetCurrentDateTime() - TheSettings().GetLastPurchaseDateTime() < Recently);
    return Store().ReadBool(HighPriceKey);
}

void SeasonActivityDataManager::SetShowHighPricePack(bool isHigh) { Store().WriteBool(HighPriceKey, isHigh); }

std::vector<const ShopDataConfig*> SeasonActivityDataManager::GetDisplayedDoublePacks()
{
    std::vector<const ShopDataConfig*> packs;
    for (const int id : NeedShowHighPricePack() ? HighPricePacks : LowPricePacks)
        if (const ShopDataConfig* pack = ShopDataManager::Instance().GetProductByID(id); pack && !pack->IsPurchased())
            packs.push_back(pack);
    std::ranges::stable_sort(packs, std::greater(), &ShopDataConfig::discount);
    return packs;
}

// A pack can be paid before the map has told which season it is. Then it brings the avatar of the one that began last.
std::vector<int> SeasonActivityDataManager::GetHighPricePackAvatarReward() const
{
    const SeasonInfo* season = Seasons::Find(m_name.empty() ? GetLastSeasonName() : m_name);
    return season && season->highPackAvatar ? std::vector{season->highPackAvatar} : std::vector<int>();
}

std::string SeasonActivityDataManager::GetLastSeasonName()
{
    const PopupDataConfig* last = nullptr;
    for (const PopupDataConfig& row : PopupManager::Instance().PopupDataConfigs())
        if (Seasons::Find(row.resourceName) && row.GetAvailableDateTime() <= ZQTimeSystem::GetCurrentDateTime() &&
            (!last || last->GetAvailableDateTime() < row.GetAvailableDateTime()))
            last = &row;
    return last ? last->resourceName : "";
}

void SeasonActivityDataManager::ResetDoublePacks()
{
    for (const char* key : {CanShowKey, HighPriceKey}) Store().Delete(key);
    for (const ShopDataConfig* pack : ShopDataManager::Instance().GetProductByProductIDSubstring(PackIds))
        pack->UnPurchase();
}
