/*
 * Puts the manager into a known state for screens that need one: an open event, a fresh run, a run
 * some rounds in, or a pending joker. The helpers share one activity and card and change the state
 * of TheHunt() itself, so StartRun discards the run that was there.
 */
#include "events/treasure/hunt/TreasureHuntSamples.h"

#include "popups/schedule/PopupDataConfig.h"

void TreasureHuntSamples::OpenHunt()
{
    PopupDataConfig* row = TreasureHuntManager::ScheduleRow(Activity);
    if (!row) return;
    row->availableLevel.clear();
    row->adt.clear();
    row->WeeksControl = {};
    row->UpdateCountDownStartTime(0); // now
}

void TreasureHuntSamples::StartRun()
{
    OpenHunt();
    TheHunt().ResetDataByType(Activity, Card);
    TheHunt().AddTicket(Card, 1);
    TheHunt().StartTreasureHunt(Activity, Card);
}

void TreasureHuntSamples::WinRounds(int count)
{
    const auto round = [] { return TreasureHuntManager::GetUserCurrentRound(Activity, Card); };
    // The round is read afresh in each pass, because StartRun may have replaced the run.
    // WinRounds(4) returns once the current round is above 4.
    while (round() <= count)
    {
        if (TreasureHuntManager::IsJokerRound(Activity, Card, round())) StartRun(); // another one
        TheHunt().OpenBox(Activity, Card, 1);
    }
}

void TreasureHuntSamples::FindJoker()
{
    while (!TheHunt().IsJokerPending(Activity, Card)) TheHunt().OpenBox(Activity, Card, 1);
}

TreasureHuntManager::Rewards TreasureHuntSamples::AllSets()
{
    StartRun();
    TreasureHuntManager::Rewards rewards;
    // Odd rounds take the reward at place 1 and even rounds the one at place 0, so the list is
    // mixed.
    for (int round = 1; round <= TheHunt().GetTotalRound(Card); round++)
        rewards.push_back(TheHunt().GetRewardConfisOfRound(Activity, Card, round).at(round % 2));
    TheHunt().ResetDataByType(Activity, Card);
    return rewards;
}
