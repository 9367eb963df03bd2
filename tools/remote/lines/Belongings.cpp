/*
 * Finds out whether a player's stored belongings have shrunk by more than he has spent. Count
 * reads the amounts from the stores and managers under names, while the handlers plugged in at the
 * end add to spent under matching names. Check holds a new count against the amounts its caller
 * knows, brings these up to date and fails the line if a drop is unexplained. The tally of
 * spending runs from the last Check or game start, so it has to be read before the next one.
 */
#include "lines/Belongings.h"

#include "config/Enum_CD0_GConfig_k.h"
#include "engine/base/Format.h"
#include "events/collection/album/AlbumCollectionManager.h"
#include "events/season/decoration/DecorationManager.h"
#include "events/season/state/SeasonActivityDataManager.h"
#include "events/season/state/SeasonHarvest.h"
#include "events/season/state/SeasonWheel.h"
#include "framework/core/GameStart.h"
#include "framework/driver/DriverLine.h"
#include "framework/events/ZQEventDispatcher.h"
#include "level/engine/run/LevelHooks.h"
#include "map/progress/GUserMapData.h"
#include "player/PlayerHooks.h"
#include "player/profile/AvatarDataManager.h"
#include "player/stores/GUserFightData.h"
#include "player/stores/UserEnergy.h"
#include "player/stores/UserStore.h"
#include "player/stores/UserValues.h"

#include <span>

namespace
{
using Belongings::Amounts;
using StoreKey = UserValues::Key;
using Belongings::Coins, Belongings::Diamonds;
constexpr const char *Save = "save", *Energy = "energy";
const std::string SeasonPoints = "points of the season joined at ";

Amounts spent; // since the last check
// Kept apart from spent, as it only bounds how many season points may have been paid out.
int diamondsGained = 0;
constexpr int PointsPerDiamond = 5; // of a season

std::string KeyStart(StoreKey key) { return "k." + std::to_string(static_cast<int>(key)); }

void GiveUpLevel() { spent["levels in play"]++; }

void OnCurrencyChanged(GameEvents::Id currency, int change)
{
    const bool isCoins = currency == GameEvents::Id::AddCoin, isDiamonds = currency == GameEvents::Id::AddDiamond;
    if (isDiamonds && change > 0) diamondsGained += change;
    if (change >= 0) return;
    // The change is negative here, so a change of -30 adds 30. Whatever is neither coins nor
    // diamonds goes down as energy.
    spent[isCoins ? Coins : isDiamonds ? Diamonds : Energy] -= change;
}

int NumberIn(const ZQKVValue& value)
{
    // Takes each type the value can hold: true counts as 1, a fraction is cut off, and text counts
    // as 0.
    const auto convert = []<class T>(const T& number) {
        if constexpr (std::is_arithmetic_v<T>) return static_cast<int>(number);
        return 0;
    };
    return std::visit(convert, value);
}

// Adds up the keys that begin with `start`: under one name, or, if that ends with a space, under one for each key.
struct Goods
{
    std::string start, name;
};
// Adds to what is there already. With the name "item ", a key that has 7 after its start goes to
// "item 7", which is also what NameOf makes, so that count and spending meet.
void AddGoods(Amounts& has, const ZQKVDataBase& store, std::initializer_list<Goods> kinds)
{
    for (const auto& [key, value] : store.ReadAllData())
        for (const Goods& kind : kinds)
            if (key.starts_with(kind.start))
                has[kind.name + (kind.name.ends_with(' ') ? key.substr(kind.start.size()) : "")] += NumberIn(value);
}

// All that the season has brought: a spin only turns points into a slot's prize.
int EarnedSeasonPoints()
{
    // With 100 points, a spin that costs 40 leaves a score of 60 and a slot worth 40, so the sum
    // stays 100.
    int points = TheHarvest().GetCurrentPlacementScore();
    for (const SeasonWheelConfig& slot : TheSeasonWheel().GetWheelConfigs())
        if (slot.IsAwardObtained()) points += SeasonWheel::GetSpinCost(slot.wheelLevel);
    return points;
}
} // namespace

std::string Belongings::NameOf(Enum_CD0_GConfig_data item) { return "item " + std::to_string(static_cast<int>(item)); }

// From the stores alone: many of the game's own questions write something.
Amounts Belongings::Count()
{
    const ZQKVDataBase& player = UserStore();
    Amounts has{{Save, player.ReadBool("KEY_KEEP_SAVE")}};
    // The other names are then missing from the count, so Check doesn't take them for losses.
    if (has[Save] == 0) return has; // a new player starts from nothing at every launch

    // The comma ends the key's number: without it, a key 1 would also take in 12.
    AddGoods(has, player,
             {{KeyStart(StoreKey::S_Coin) + ",", Coins},
              {KeyStart(StoreKey::S_Diamond), Diamonds},
              {KeyStart(StoreKey::S_PropCount) + ",p1.", "item "}});
    // What a pass has added to the energy goes with it.
    has[Energy] = std::min(player.ReadInt(KeyStart(StoreKey::S_Energy)), UserEnergy::MAX_THEW_VALUE);
    for (const AvatarConfig& avatar : AvatarDataManager::Instance().AvatarConfigs())
        if (avatar.PurchaseResetType == Enum_AvatarConfig_PurchaseResetType{}) // others lapse
            has["avatars"] += player.ReadBool(AvatarConfig::AvatarUnlockedPrefix + std::to_string(avatar.id));
    AddGoods(has, GUserMapData::Instance().GetDataBase(), {{"star_", Stars}, {"unlocked_", "kitchens and stages"}});
    AddGoods(has, GUserFightData::Instance().GetDataBase(), {{"up_", Upgrades}});
    // What belongs to an event is listed only while that runs.
    if (TheAlbum().IsAlbumOpened())
        has[Format("cards of {0}, {1}", TheAlbum().CurrentActivityName(), TheAlbum().GetCurrentAlbumId())] =
            TheAlbum().GetAlbumProgress().owned;
    // A spot gains one for having any decoration, so swapping one for another loses nothing.
    if (const std::string& season = SeasonActivityDataManager::Instance().CurrentSeasonActivityName(); !season.empty())
        for (const auto& [spot, record] : DecorationManager::Instance().GetKitchenDecorationRecords(season))
            has["decorations of " + season] += record.cleaned + (record.decorationID != 0);
    // The time of joining is part of the name, so a new season's low score is never held against
    // an old one's.
    if (const std::string joined = player.ReadString("KEY_RANKING_REAL_OPEN_TIME"); !joined.empty())
        has[SeasonPoints + joined] = EarnedSeasonPoints();
    return has;
}

Amounts Belongings::CountWithTimes()
{
    Amounts has = Count();
    // Added even for a player without a save, for whom Count returns early.
    AddGoods(has, UserStore(), {{"k.", "value "}});
    return has;
}

// This is the live tally, not a copy: Check empties it.
const Amounts& Belongings::Spent() { return spent; }

void Belongings::Check(Amounts& known)
{
    std::string lost;
    for (const auto& [name, amount] : Count())
    {
        // Allows for the largest score that still rounds down to the diamonds gained: after 2
        // diamonds 5 * 3 - 1 = 14 points may go, after none 4.
        if (name.starts_with(SeasonPoints))
            spent[name] = PointsPerDiamond * (diamondsGained + 1) - 1; // paid out at the end
        const auto before = known.find(name);
        // A name seen for the first time is only noted. With 10 before and 3 spent, 7 left is fine
        // and 6 is a loss.
        if (before != known.end() && amount < before->second - spent[name])
            lost += Format("; {0} of {1}, {2} spent, {3} left", before->second, name, spent[name], amount);
        known[name] = amount;
    }
    // Cleared before the failure is raised, so that the next check starts from the amounts just
    // noted.
    spent.clear();
    diamondsGained = 0;
    if (!lost.empty()) DriverLine::Fail("the player has lost something" + lost);
}

PLUG_IN(Belongings)
{
    onGameStart.Add("Belongings", [] {
        spent.clear();
        diamondsGained = 0;
        ZQEventDispatcher::AddEventAction(GameEvents::CurrencyChanged, OnCurrencyChanged);
    });
    PlayerHooks::itemUsed.Add("Belongings", [](int item, int before, int after) {
        // Going from 3 to 2 adds 1.
        spent[Belongings::NameOf(Enum_CD0_GConfig_data(item))] += before - after;
    });
    LevelHooks::levelLost.Add("Belongings", GiveUpLevel);
    // Leaving by way of a pause gives the level up too; other results don't count here.
    LevelHooks::levelLeft.Add("Belongings", [](ZQ_FightResultState result) {
        if (result == ZQ_FightResultState::Pause) GiveUpLevel();
    });
}
