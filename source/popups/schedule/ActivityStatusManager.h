#pragma once

#include "engine/base/Action.h"
#include "engine/base/PlugList.h"
#include "engine/time/Task.h"
#include "framework/core/SingleTon.h"

struct PopupDataConfig;

// One event's part of the settlement. It shows a result, resets the event, or does nothing.
struct SettlementStep
{
    // Calls `complete` at once, or passes it to its dialog as the close callback.
    std::function<void(Action<> complete)> run;
    bool needsNetworkTime = false; // it is skipped while the device's clock is all there is
};

// Settles the events that have ended while the player was away, on each arrival at a map.
class ActivityStatusManager final : public SingleTon<ActivityStatusManager>
{
public:
    // The treasure hunts first: the end of one takes the tickets, and later steps pay those of the next.
    static inline PlugList<SettlementStep> steps{"CheckTreasureHuntStatus",
                                                 "CheckSeasonWheelExpireStatus",
                                                 "CheckEndlessChallengeRankingStatus",
                                                 "CheckEndlessChallengeStatus",
                                                 "CheckGoldenTicketFinishUnObtainedAward",
                                                 "CheckSeasonActivityRakingStatus",
                                                 "CheckCookingCompetitionStatus",
                                                 "CheckDailyTaskStatus",
                                                 "CheckMiniLeaderBoardStatus",
                                                 "CheckLightningSprintStatus",
                                                 "CheckTennisMatchStatus",
                                                 "CheckTreasureQuestStatus",
                                                 "CheckAlbumCollectionGiftBagStatus",
                                                 "CheckAlbumCollectionStatus"};

    // Runs the steps one after another, whether their dialogs open or not. It ends at once when none has anything to show.
    Task<> CheckActivityStatus(Action<> complete = {});

    // For a step: whether its event's assets are there. If not, it starts their download, and a later arrival settles.
    static bool RequirePack(const PopupDataConfig& row);
};
