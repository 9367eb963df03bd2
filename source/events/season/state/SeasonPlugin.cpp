/*
 * Connects the season to the rest of the game: its tables join the catalogue, the decorations join
 * the saved data, and hooks let players, currency and products ask about the season. Each hook
 * looks up its object when it is called, so it answers with the state of that moment.
 */
#include "account/cloud/SaveStores.h"
#include "account/cloud/ZQRemoteStorage.h"
#include "config/AddressableAssetManager.h"
#include "events/season/conversation/ConversationConfig.h"
#include "events/season/decoration/DecorationManager.h"
#include "events/season/state/SeasonActivityDataManager.h"
#include "events/season/state/SeasonWheel.h"
#include "player/PlayerHooks.h"
#include "popups/currency/CurrencyHooks.h"
#include "shop/products/ProductHooks.h"

PLUG_IN(Season)
{
    AddToCatalogue<SeasonActivityRewardConfig, SeasonWheelConfig, DecorationConfig, ConversationConfig>();
    saveStores.Add("Decorations", SaveStore::Of<DecorationManager>(ZQRemoteStorage::KEY_GDecoration));

    PlayerHooks::isSeasonRunning.Add("Season", [] { return TheSeason().IsRunning(); });
    PlayerHooks::isSeasonWheelComplete.Add("Season", [] { return TheSeasonWheel().IsWheelCompleted(); });
    PlayerHooks::onSaveReplaced.Add("Season", [] { TheSeason().CompleteCollectAnimation(); });
    // Season score means the harvest's placement score here and in the currency hook below, not
    // the score that opens the gifts on the path.
    PlayerHooks::addSeasonScore.Add("Season", [](int score) { TheHarvest().IncreaseCurrentPlacementScore(score); });
    CurrencyHooks::seasonStars.Add("Season", [] { return TheSeason().GetCurrentUserStar(); });
    CurrencyHooks::seasonScore.Add("Season", [] { return TheHarvest().GetCurrentPlacementScore(); });
    ProductHooks::seasonHighPriceAvatars.Add("Season", [] { return TheSeason().GetHighPricePackAvatarReward(); });
}
