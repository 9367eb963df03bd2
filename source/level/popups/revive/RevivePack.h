#pragma once

#include "engine/base/Action.h"
#include "framework/core/SingleTon.h"
#include "player/rewards/RewardReceipt.h"

struct ShopDataConfig;

// The pack that is sold for money beside an offer to play on: a product's contents, and the item that the offer asks for.
// It can be bought once in a run.
class RevivePack final : public SingleTon<RevivePack>
{
public:
    struct Variant
    {
        int ProductID = 0;
        const char* suffix = ""; // of its template
        const char* page = "";   // in the shop's results and analytics
    };

    bool ChannelGP = true; // chooses between the two packs of the first tier
    bool FlagBuy = false;  // bought in this run

    static int Tier(); // 1 to 3, by what the player has paid lately and holds in diamonds
    static int Tier(int centsInLastWeek, int diamonds);
    const Variant& VariantOf(int tier) const;
    const ShopDataConfig* ProductOnSale(int tier) const; // null when there is nothing to sell

    // All is granted when the store confirms: whether or not the caller is still there to show it, and also after a restart.
    void Buy(int tier, Props::Item continueItem, Action<RewardReceipt> bought);
    void OnPayResult(const ShopDataConfig& product); // the shop has granted its own contents

private:
    const ShopDataConfig* m_ordered = nullptr; // the latest one
    Action<RewardReceipt> m_bought;            // hears of that alone: an earlier order was for another offer
};
