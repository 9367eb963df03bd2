/*
 * Names the entries under which the pass keeps its state in the player's main store, so that its
 * source files read and write the same ones. The groups differ in how long they last: the manager
 * clears most of the first group and the track's position at the end of a month, but leaves the
 * payment's time and product, from which it can restore a purchase.
 */
#pragma once

#include "player/stores/UserStore.h"

// The pass's keys in the player's main store.
namespace GoldenTicketKeys
{
// These strings are the names inside existing saves. If one is respelled, the old value is no
// longer found and the entry reads as unset.
constexpr const char *Activity = "GoldenTicketLastestActivityIDKey", *Score = "GoldenTicketScoreKey",
                     *NormalLevelScore = "GoldenTicketNormalLevelScoreKey",
                     *DifficultLevelScore = "GoldenTicketDifficultLevelScoreKey",
                     *Purchased = "GoldenTicketPurchasedKey", *SuperPurchased = "GoldenTicketPurchasedHighPackKey",
                     *MainPopupDisplayed = "GoldenTicketMainPopupDisplayedKey",
                     *LastDisplayedRow = "LastDisplayGoldenTicketAwardKey",
                     *BoxesClaimed = "GoldenTicketFinalRewardObtainCountKey_",
                     *PhasePackSeenAtLevel = "GoldenTicketPhasePackDisplayedLevelKey_",
                     *PhasePackOpenedAtLevel = "LatestShowPhasePackLevelKey",
                     *TipsAreDue = "GoldenTicketActivityGuideKey", *ScoreBarLevel = "GoldenTicketLastLevelKey",
                     *TrackLevel = "GoldenTicketLastMainProgressLevelKey",
                     *BoxDraw = "GoldenTicketRandom"; // followed by the row's index
// They outlast a month.
constexpr const char *PaidAt = "GoldenTicketPaidAtKey", *PaidProduct = "GoldenTicketPaidProductKey";
// Of the page.
constexpr const char *TrackPercent = "GoldenTicketLastProgressPercentKey",
                     *TrackPosition = "GoldenTicketLastScrollRectPositionXKey",
                     *FirstVisit = "KEY_SHOW_GOLDEN_INIT_ANI";

inline ZQKVDataBase& Store() { return UserStore(); }
} // namespace GoldenTicketKeys
