/*
 * Connects the album to the rest of the game by adding its tables to the catalogue and its
 * handlers to the player, reward, shop and schedule hooks. The handlers keep no state: each asks
 * the album, the gift bag or the settlement functions when it is called.
 */
#include "config/AddressableAssetManager.h"
#include "events/collection/album/AlbumCollectionManager.h"
#include "events/collection/album/AlbumSettlement.h"
#include "events/collection/album/giftbag/AlbumGiftBag.h"
#include "events/collection/album/packs/AlbumOpenPackDialog.h"
#include "player/PlayerHooks.h"
#include "player/rewards/ZQPropHelper.h"
#include "popups/rewards/RewardHooks.h"
#include "popups/schedule/ActivityStatusManager.h"
#include "shop/purchases/ProductFamily.h"

namespace
{
// A bag that isn't the running album's offer has paid out its extra rewards already.
CommomRewardData ExtrasOf(ProductFamily::Product product)
{
    // The bag now on offer reports an empty reward here, so its extras don't count as paid out
    // yet.
    return TheGiftBag().IsOnOffer(product) ? CommomRewardData()
                                           : TheGiftBag().GetAllExtraReward(product.product_id_internal);
}

// False means that no dialog was opened. Neither `shown` nor `done` is called then, so the caller
// must not wait for them.
bool OpenPacks(const RewardHooks::CardPacks& packs, Action<> shown, Action<> done)
{
    if (!TheAlbum().IsAlbumOpened()) return false;
    // Show takes `done` before `shown`, the reverse of this function's order. Both have the same
    // type, so a mix-up would still compile.
    AlbumOpenPackDialog::Show(packs, std::move(done), std::move(shown));
    return true;
}
} // namespace

PLUG_IN(Album)
{
    AddToCatalogue<AlbumCardConfig, AlbumSetConfig, AlbumPackConfig, AlbumChestConfig, AlbumGiftBagConfig,
                   AlbumNameMap>();
    PlayerHooks::isEventRunning.Add("Album", [](Props::Item item) {
        return ZQPropHelper::IsAlbumPackProp(item) && TheAlbum().IsAlbumActivityAvailable();
    });
    // Without this the manager would go on with the cards of the save that was replaced.
    PlayerHooks::onSaveReplaced.Add("Album", [] { TheAlbum().LoadPlayerData(); });
    RewardHooks::ownedCardPacks.Add("Album", [] { return TheAlbum().GetUserPackIds(); });
    RewardHooks::openCardPacks.Add("Album", OpenPacks);
    ProductFamilies::all.Add(
        "AlbumCollection", {.idText = "com.velkomarun.albumcollection",
                            .afterContents = [](ProductFamily::Product product,
                                                const PayOrigin& origin) { TheGiftBag().OnPayResult(product, origin); },
                            .restoredExtras = ExtrasOf});
    ActivityStatusManager::steps.Add("CheckAlbumCollectionGiftBagStatus",
                                     {.run = AlbumSettlement::CheckAlbumCollectionGiftBagStatus});
    ActivityStatusManager::steps.Add("CheckAlbumCollectionStatus",
                                     {.run = AlbumSettlement::CheckAlbumCollectionStatus});
}
