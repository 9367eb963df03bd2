/*
 * Finds the map's row for the running level, works out what the win gives, credits the events and
 * builds the award rows. Crediting and showing are apart: CreditEvents gathers a WinShow from the
 * plug-ins, and OnFightWin later turns those into rows. For collections the two halves meet in
 * CreditedCount, which crediting raises and the rows display.
 */
#include "level/popups/win/ZQ_FightHelper.h"

#include "engine/ui/Layout.h"
#include "framework/core/Guarded.h"
#include "map/progress/MapDataManager.h"

const MapLevelConfig* ZQ_FightHelper::MapLevelOfRun()
{
    const LevelType type = TheLevel().LevelTypeD();
    // Other level types have no row on the map, and callers take null as nothing to do.
    if (type != LevelType::Main && type != LevelType::Pink) return nullptr;
    const ZQ_FightManager::Level& level = TheLevel().CurrentLevel();
    const MapWorldConfig* world = MapDataManager::Instance().GetMapCachedWorldInfo(level.worldId);
    return world ? world->GetLevelCfg(level.kitchenId, level.level) : nullptr;
}

ZQ_FightHelper::MapReward ZQ_FightHelper::MapRewardOfRun()
{
    const MapLevelConfig* row = MapLevelOfRun();
    // A pink level does have a row, but gives neither keys nor diamonds.
    if (!row || TheLevel().LevelTypeD() != LevelType::Main) return {};
    // The grades don't add up: three stars give the third pair alone.
    switch (TheLevel().CurrentLevel().star)
    {
    case 1: return {row->key_count_lv1, row->diamond_lv1};
    case 2: return {row->key_count_lv2, row->diamond_lv2};
    case 3: return {row->key_count_lv3, row->diamond_lv3};
    default: return {};
    }
}

// Also takes results other than a win, and passes on whether the level was won.
void ZQ_FightHelper::OnFightQuit(ZQ_FightResultState result)
{
    const MapLevelConfig* row = MapLevelOfRun();
    if (!row) return;
    MapDataManager& map = MapDataManager::Instance();
    const bool isPink = TheLevel().LevelTypeD() == LevelType::Pink;
    if (isPink) map.RandomPinkLevel(row->world_id, row->kitchen);
    map.UpdateUserFightResultData({row, result == ZQ_FightResultState::Win, isPink, TheLevel().IsBlueLevel()});
}

// ---- the events' shares of a win

std::vector<WinShow> ZQ_FightHelper::CreditEvents()
{
    std::vector<WinShow> shows;
    // Guarded one by one, so a member that throws adds no show and the next still gets its turn.
    for (const auto& credit : WinHooks::awards.Members()) Guarded([&] { shows.push_back(credit()); });
    return shows;
}

// May be called repeatedly, as it credits just the growth. With RealCount 7 and CreditedCount 5 it
// credits 2, or 4 if the entry is doubled.
void ZQ_FightHelper::CreditCollections()
{
    for (const auto& entry : TheLevel().FightData()->ActDataList())
    {
        const LevelHooks::Collection* event = LevelHooks::FindCollection(entry->ActType);
        const int added = entry->RealCount - entry->CreditedCount;
        if (!event || added < 1) continue;
        Guarded([&] {
            // Raised by the undoubled number, to stay comparable with RealCount, and only when the
            // credit succeeds. Otherwise the same amount is tried again at the next call.
            if (event->credit(entry->WinDouble ? 2 * added : added)) entry->CreditedCount += added;
        });
    }
}

// ---- their rows

Task<> ZQ_FightHelper::OnFightWin(WinAwards::Rows& rList, std::vector<WinShow> shows, const Node& awardPrafab,
                                  Node& awardContent)
{
    constexpr int MostLargeRows = 6;
    constexpr float LargeRows = 1.2f;
    WinAwards awards(awardPrafab, awardContent);
    for (const WinShow& show : shows)
        if (show.addRows) Guarded([&] { show.addRows(awards); });
    // Handed over before the first wait, so the popup knows its rows even if this task is ended
    // halfway.
    rList = awards.rows;
    // Six rows still get the larger scale; from seven on it is 1.
    awardContent.SetScale(awards.rows.size() <= MostLargeRows ? LargeRows : 1);
    if (Layout* layout = awardContent.Get<Layout>()) layout->Rebuild();

    // Icons load one after another, all before the first row enters. A row that is gone by then is
    // skipped.
    for (const Ref<ZQ_Popup_Win_Award>& row : awards.rows)
        if (row) co_await Guarded(row->OnLoadIcon());
    co_await ShowAwardAnimation(awards.rows);
}

void ZQ_FightHelper::AddMapRows(WinAwards& awards)
{
    const auto [keys, diamonds] = MapRewardOfRun();
    if (keys > 0) awards.Add<ZQ_Popup_Win_Key>(keys);
    if (diamonds > 0) awards.Add<ZQ_Popup_Win_Diamond>(diamonds);
}

void ZQ_FightHelper::OnCheckActReward(WinAwards& awards)
{
    for (const auto& entry : TheLevel().FightData()->ActDataList())
    {
        const auto* event = LevelHooks::FindCollection(entry->ActType);
        if (!event || entry->CreditedCount < 1) continue;
        // The row starts with the undoubled count, and its badge later rolls it up: 7 becomes 14.
        ZQ_Popup_Win_Comm& row = awards.Add(event->icon, entry->CreditedCount);
        row.rewardType = event->rewardType;
        row.ShowDoubleAni = entry->WinDouble;
    }
}

bool ZQ_FightHelper::ShowDoubleAni()
{
    return TheLevel().LevelParams().FlagScoreMore ||
           std::ranges::any_of(TheLevel().FightData()->ActDataList(), &ZQ_FightActData::WinDouble);
}

// The list is taken by value, so changes to the caller's list during the waits don't disturb the
// loop.
Task<> ZQ_FightHelper::ShowAwardAnimation(WinAwards::Rows rList)
{
    co_await Seconds(WinRewardDelayMS / 1000.0f);
    for (const Ref<ZQ_Popup_Win_Award>& row : rList)
    {
        if (row) row->OnPlayAnimation();
        co_await Seconds(WinRewardDelayMS / 1000.0f);
    }
    co_await OnCheckActRewardAnimation(rList);
}

Task<> ZQ_FightHelper::OnCheckActRewardAnimation(WinAwards::Rows items)
{
    for (const Ref<ZQ_Popup_Win_Award>& row : items)
    {
        if (!row || !(row->ShowDoubleAni || row->ShowMutipleAni())) continue;
        co_await Seconds(WinRewardItemAnimationDelayMS / 1000.0f);
        // The row may have been destroyed during the wait.
        if (!row) continue;
        // Doubling takes the place of the row's own multiplier; the two are not combined.
        const int factor = row->ShowDoubleAni ? 2 : row->Multiplier;
        const auto roll = [row, factor] {
            row->HideMultiplier();
            row->OnSetAniNumberTarget(row->RewardCount * factor);
        };
        row->OnPlayAnimationDouble(roll, row->ShowDoubleAni, factor);
    }
}
