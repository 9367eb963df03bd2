#pragma once

#include "engine/tables/Table.h"
#include "events/treasure/hunt/TreasureHuntRewardConfig.h"
#include "events/treasure/hunt/TreasureHuntTypeConfig.h"
#include "framework/core/SingleTon.h"
#include "framework/events/ZQEventObserver.h"
#include "player/rewards/RewardReceipt.h"

#include <optional>

struct PopupDataConfig;

// The rules of the treasure hunt, whose editions are schedule rows ("activities").
//
// A ticket buys a run: a number of rounds, in each of which the player opens one of several boxes. It adds a reward to the
// haul, except in a joker round, where the first box holds a joker: then the player pays diamonds to go on, or loses the
// haul. After any round the haul can be cashed out, and after the last one nothing else is left to do.
//
// Each edition has one run for each kind of ticket; they share the tickets. What a tap decides is stored by the tap, so a run
// goes on where it stood, whenever the game is killed.
class TreasureHuntManager final : public SingleTon<TreasureHuntManager>
{
public:
    using Card = Enum_TreasureHuntTypeConfig_CardType;
    using Reward = TreasureHuntRewardConfig;
    using Rewards = std::vector<const Reward*>;
    static constexpr Card Cards[] = {Card::Copper, Card::Silver, Card::Gold};

    static constexpr const char *Songkran = "TreasureHunt_Songkran", *Magician = "TreasureHunt_Magician",
                                *SpringFestival = "TreasureHunt_SpringFestival"; // the activities
    static constexpr const char* Editions[] = {Songkran, Magician, SpringFestival};

    // ---- tickets

    static constexpr GameEvent<> TicketsChanged{"TreasureHuntTicketsChanged"};
    static int GetTicketCount(Card card);
    static void AddTicket(Card card, int count);
    static void CostTicket(Card card, int count);
    static bool HasTicket();

    // ---- the event

    static bool IsTreasureHuntActivityAvailable(); // any edition
    // The entry popup has been shown, and has given the welcome tickets.
    static bool IsTreasureHuntOpened(const std::string& activity);
    static void SetTreasureHuntOpened(const std::string& activity, bool isOpened);
    void Open(const std::string& activity);         // gives the welcome tickets, once
    void ResetAllData(const std::string& activity); // its runs, and the tickets of all editions

    // ---- a run

    // Takes a ticket, and places the jokers. False, with nothing taken, without a ticket. A run in progress goes on.
    bool StartTreasureHunt(const std::string& activity, Card card);
    static bool IsTreasureHuntStarted(const std::string& activity, Card card);
    static std::optional<Card> StartedCard(const std::string& activity); // the first that has a run
    void ResetDataByType(const std::string& activity, Card card);        // gives the run up

    struct Opened
    {
        const Reward* reward = nullptr; // null: the joker
        int round = 0;
        int joker = 0; // the box that had shown the joker before; 0: none
    };
    // None when there is nothing to open: while a joker waits to be paid, for that joker's box, or after the last round.
    std::optional<Opened> OpenBox(const std::string& activity, Card card, int box);
    // Goes on after a joker. False, with nothing taken, without the diamonds, or when no joker waits.
    bool PayForJoker(const std::string& activity, Card card);
    bool IsJokerPending(const std::string& activity, Card card) const;
    bool IsRunComplete(const std::string& activity, Card card) const; // all rounds are won

    struct Haul
    {
        Rewards rewards;
        RewardReceipt receipt;
    };
    // Ends the run and pays what it has won. None without a run.
    std::optional<Haul> CashOut(const std::string& activity, Card card);

    // ---- what a run has come to

    int GetTotalRound(Card card) const;
    static bool IsSpecialRound(int round) { return round % RoundsPerBlock == 0; }
    static int RoundsToSpecial(int round) { return RoundsPerBlock - (round - 1) % RoundsPerBlock; } // this one included
    static int GetUserCurrentRound(const std::string& activity, Card card);
    static std::string GetJokerPositionString(const std::string& activity, Card card);
    static bool IsJokerRound(const std::string& activity, Card card, int round);
    static int GetCurrentJokerIndex(const std::string& activity, Card card); // the box with this round's joker; 0: none
    static bool UserCostDiamondAfterJoker(const std::string& activity, Card card); // and it is paid
    int GetContinueCostDiamond(const std::string& activity, Card card) const;
    Rewards GetUserRewardList(const std::string& activity, Card card) const;                 // in the order won
    Rewards GetRewardConfisOfRound(const std::string& activity, Card card, int round) const; // what its boxes may hold

    // ---- the drawing of a run

    static std::vector<int> PlaceJokers(int rounds, int count); // throws std::invalid_argument when they are too many
    static bool IsValidJokerPosition(std::vector<int> jokers, int round);

    static const char* AnalyticsName(Card card);
    static void Report(Card card, const char* action, int stage);     // to analytics
    static PopupDataConfig* ScheduleRow(const std::string& activity); // null when there is none

private:
    static constexpr int RoundsPerBlock = 5; // the last one is special
    using RewardsById = std::map<int, const Reward*>;

    void Init() override;
    const TreasureHuntTypeConfig* TypeOf(Card card) const;
    const RewardsById& RewardsOf(Card card) const;
    int DrawJokerCount(const TreasureHuntTypeConfig& type) const;
    static std::vector<int> DrawRewardOrder(int rounds);
    void RepairRewardOrder(const std::string& activity, Card card) const;
    static int GetRewardIndexOfRound(const std::string& activity, Card card, int round);
    const Reward* RandomUserReward(const std::string& activity, Card card, int round) const;

    static void AddUserReward(const std::string& activity, Card card, const Reward& reward);
    static void SetUserCurrentRound(const std::string& activity, Card card, int round);
    static void IncreaseUserTouchJokerCount(const std::string& activity, Card card);
    static void SetCurrentJokerIndex(const std::string& activity, Card card, int box);
    static void SetUserCostDiamondAfterJoker(const std::string& activity, Card card, bool isPaid);

    std::shared_ptr<TableAsset<TreasureHuntTypeConfig>> m_types;
    std::shared_ptr<TableAsset<TreasureHuntRewardConfig>> m_rewards;
    std::map<Card, const TreasureHuntTypeConfig*> _typeConfigs;
    std::map<int, RewardsById> _rewardConfigs; // by card_id
};

inline TreasureHuntManager& TheHunt() { return TreasureHuntManager::Instance(); }
