/*
 * Checks the hunt's rules on the game's own tables, first within a run and then over the calendar.
 * The first fixture plays runs through helpers that open boxes and pay for jokers. The second
 * moves the clock, asks which editions are available and counts tickets, since tickets are shared
 * by the editions and can be lost when one of them ends. Several of its tests depend on the order
 * of asking, settling and opening, and on whether network time is there.
 */
#include "config/Enum_CD0_GConfig_data.h"
#include "config/Enum_CD0_GConfig_k.h"
#include "events/treasure/hunt/TreasureHuntManager.h"
#include "player/rewards/CommomRewardData.h"
#include "player/rewards/ZQRewardHelper.h"
#include "popups/schedule/ActivityStatusManager.h"
#include "popups/schedule/ScheduleTest.h"

#include <numeric>

namespace
{
using Hunt = TreasureHuntManager;
using Card = Hunt::Card;

// The game's own tables, and a player with a ticket of each kind.
class TreasureHuntTest : public ScheduleFixture
{
protected:
    TreasureHuntTest()
    {
        for (const Card card : Hunt::Cards) Hunt::AddTicket(card, 1);
    }

    // Spends one ticket and wins rounds until the wanted one is current. A failed ASSERT leaves
    // only this helper, so the calling test still goes on.
    void StartAt(int round, Card card = Card::Copper)
    {
        ASSERT_TRUE(hunt.StartTreasureHunt(Hunt::Magician, card));
        while (Hunt::GetUserCurrentRound(Hunt::Magician, card) < round) WinRound(card);
    }
    // Opens boxes, and pays for each joker, until there is a reward.
    const Hunt::Reward* WinRound(Card card = Card::Copper)
    {
        // Each pass that meets a joker pays for it and tries the next box of the same round. The
        // result is null when a box doesn't open, for instance because the run is complete.
        for (int box = 1; box <= 3; box++)
        {
            if (const auto opened = hunt.OpenBox(Hunt::Magician, card, box); !opened || opened->reward)
                return opened ? opened->reward : nullptr;
            // Topped up before each payment, so the price of a later joker can't stop the run.
            // Tests that compare diamonds must therefore read their balance after the last
            // WinRound.
            user.SetConfigValueIntP1(Key::S_Diamond, 1000);
            EXPECT_TRUE(hunt.PayForJoker(Hunt::Magician, card));
        }
        return nullptr;
    }
    // Leaves the run at its first joker, found in box 2 and not yet paid for.
    void FindJoker(Card card = Card::Copper)
    {
        StartAt(1, card);
        for (int round = 1; !Hunt::IsJokerRound(Hunt::Magician, card, round); round++) WinRound(card);
        // Nothing was opened in this round before, and the test counts on the first box of a joker
        // round being the joker, whichever box it is.
        const auto opened = hunt.OpenBox(Hunt::Magician, card, 2);
        ASSERT_TRUE(opened);
        ASSERT_EQ(opened->reward, nullptr);
    }

    Hunt& hunt = Hunt::Instance();
};

TEST_F(TreasureHuntTest, JokersKeepTheirDistance)
{
    // The placement is random, so each count is drawn many times and only the rules are checked,
    // not exact rounds.
    for (int run = 0; run < 500; run++)
        for (const int count : {0, 1, 2, 5, 10})
        {
            const std::vector<int> jokers = Hunt::PlaceJokers(12, count);
            const std::set<int> rounds(jokers.begin(), jokers.end());
            // Fewer jokers than asked for are allowed when they don't fit, but a count of 0 still
            // gives one. The checks on begin and rbegin below need that one.
            EXPECT_LE(std::ssize(rounds), std::max(count, 1));
            EXPECT_GE(*rounds.begin(), 2);
            EXPECT_GE(*rounds.rbegin(), 10) << "one of the last three rounds has one";
            EXPECT_LE(std::ranges::count_if(rounds, [](int round) { return round <= 5; }), 1);
            // Two joker rounds in a row pass, such as 10 and 11, but 10, 11 and 12 do not.
            for (const int round : rounds) EXPECT_FALSE(rounds.contains(round + 1) && rounds.contains(round + 2));
        }
    // All five rounds fall under the limit of one joker up to round 5, so the second is dropped
    // instead of causing an error.
    EXPECT_EQ(Hunt::PlaceJokers(5, 2).size(), 1u) << "no second one fits";
    EXPECT_THROW(Hunt::PlaceJokers(12, 11), std::invalid_argument);
}

// What the run's page relies on.
TEST_F(TreasureHuntTest, EveryRoundOfEveryTicketHasItsRewards)
{
    constexpr int BoxesOfAPage = 4;
    std::set<int> avatars;
    for (const Card card : Hunt::Cards)
    {
        ASSERT_TRUE(hunt.StartTreasureHunt(Hunt::Magician, card));
        for (int round = 1; round <= hunt.GetTotalRound(card); round++)
        {
            const Hunt::Rewards rewards = hunt.GetRewardConfisOfRound(Hunt::Magician, card, round);
            // One of the four boxes can be the joker's, which leaves three to fill with different
            // rewards.
            EXPECT_GE(std::ssize(rewards), BoxesOfAPage - 1) << NameOf(card) << round;
            for (const Hunt::Reward* reward : rewards)
            {
                EXPECT_GE(reward->probability, 0.01f) << reward->id;
                // Equality with a default object would mean that the row's reward came out empty.
                EXPECT_NE(reward->GetRewardData(), CommomRewardData()) << reward->id;
                const auto shown = ZQRewardHelper::BuildRewardList(reward->GetRewardData()).size();
                EXPECT_TRUE(shown <= 1 || !reward->box_id.empty()) << reward->id << " shows its first item only";
                for (const int avatar : reward->AvatarIds()) avatars.insert(avatar);
            }
        }
        const auto& type = *std::ranges::find(AddressableAssetManager::Instance().GetRows<TreasureHuntTypeConfig>(),
                                              card, &TreasureHuntTypeConfig::CardType);
        // The dictionary is ordered by its keys, so the last key is the largest number of jokers a
        // run can get.
        const int mostJokers = type.JokerProbabilityDictionary().rbegin()->first;
        // Keeps the tables within what PlaceJokers accepts: with 12 rounds at most 10 jokers pass
        // here, and 11 make it throw.
        EXPECT_LT(mostJokers, type.rounds - 1);
        // Each joker of a run needs a price of its own.
        EXPECT_GE(std::ssize(type.ContinueCostDictionary()), mostJokers);
    }
    // Collected over all cards and rounds, so an avatar added to or removed from the tables shows
    // up here.
    EXPECT_EQ(avatars, std::set{8025});
}

TEST_F(TreasureHuntTest, ARunPaysOnceWhatItHasWon)
{
    StartAt(1);
    EXPECT_EQ(Hunt::GetTicketCount(Card::Copper), 0);
    // Asked of another edition, because the tickets are common to all of them.
    EXPECT_FALSE(hunt.StartTreasureHunt(Hunt::SpringFestival, Card::Copper)) << "there is no ticket left";

    Hunt::Rewards won;
    while (!hunt.IsRunComplete(Hunt::Magician, Card::Copper)) won.push_back(WinRound());
    EXPECT_EQ(std::ssize(won), hunt.GetTotalRound(Card::Copper));
    EXPECT_FALSE(hunt.OpenBox(Hunt::Magician, Card::Copper, 1)) << "a last round can't be won again";
    std::set<int> sets;
    for (const Hunt::Reward* reward : won) sets.insert(reward->index);
    EXPECT_EQ(std::ssize(sets), hunt.GetTotalRound(Card::Copper)) << "each round opens another set";
    // The fifth win, at position 4, comes from set 5: the sets follow the rounds in order.
    EXPECT_EQ(won[4]->index, 5);

    const int diamonds = OwnedDiamonds();
    const auto haul = hunt.CashOut(Hunt::Magician, Card::Copper);
    ASSERT_TRUE(haul);
    EXPECT_EQ(haul->rewards, won);
    EXPECT_EQ(OwnedDiamonds(), diamonds + haul->receipt.Reward().diamond);
    // The first CashOut ended the run, so a repeated call has nothing to pay.
    EXPECT_FALSE(hunt.CashOut(Hunt::Magician, Card::Copper));
    EXPECT_FALSE(Hunt::StartedCard(Hunt::Magician));
}

TEST_F(TreasureHuntTest, AJokerHoldsTheHaulUntilItIsPaid)
{
    FindJoker();
    const int round = Hunt::GetUserCurrentRound(Hunt::Magician, Card::Copper),
              price = hunt.GetContinueCostDiamond(Hunt::Magician, Card::Copper);
    EXPECT_FALSE(hunt.OpenBox(Hunt::Magician, Card::Copper, 1));
    EXPECT_FALSE(hunt.CashOut(Hunt::Magician, Card::Copper));
    // One diamond short must be refused without ending the run, as the payment below still works.
    user.SetConfigValueIntP1(Key::S_Diamond, price - 1);
    EXPECT_FALSE(hunt.PayForJoker(Hunt::Magician, Card::Copper));
    // Enough for two payments, so the second tap is refused for being a second one and not for
    // lack of diamonds. Exactly one price is left.
    user.SetConfigValueIntP1(Key::S_Diamond, 2 * price);
    EXPECT_TRUE(hunt.PayForJoker(Hunt::Magician, Card::Copper));
    EXPECT_FALSE(hunt.PayForJoker(Hunt::Magician, Card::Copper)) << "a second tap";
    EXPECT_EQ(OwnedDiamonds(), price);

    EXPECT_FALSE(hunt.OpenBox(Hunt::Magician, Card::Copper, 2)) << "the joker's box is empty";
    const auto opened = hunt.OpenBox(Hunt::Magician, Card::Copper, 1);
    ASSERT_TRUE(opened);
    // The joker used up a box but not the round: the win counts for the round in which the joker
    // was found.
    EXPECT_EQ(opened->round, round);
    EXPECT_EQ(opened->joker, 2);
    EXPECT_EQ(Hunt::GetCurrentJokerIndex(Hunt::Magician, Card::Copper), 0);
    EXPECT_FALSE(Hunt::UserCostDiamondAfterJoker(Hunt::Magician, Card::Copper)) << "the next joker wants its own";
}

TEST_F(TreasureHuntTest, EditionsShareTheirTicketsButNotTheirRuns)
{
    // Together with the fixture's ticket this makes two Gold ones, one for each edition's run.
    Hunt::AddTicket(Card::Gold, 1);
    ASSERT_TRUE(hunt.StartTreasureHunt(Hunt::Magician, Card::Gold));
    ASSERT_TRUE(hunt.StartTreasureHunt(Hunt::SpringFestival, Card::Gold));
    hunt.ResetAllData(Hunt::Magician);
    EXPECT_FALSE(Hunt::StartedCard(Hunt::Magician));
    EXPECT_EQ(Hunt::StartedCard(Hunt::SpringFestival), Card::Gold);
    // Both Gold tickets were spent on the runs, and the reset also took the Copper and Silver
    // ones, though the other edition's run goes on.
    EXPECT_FALSE(Hunt::HasTicket());

    hunt.Open(Hunt::Magician);
    // The second call must add nothing, or the counts below would be 2.
    hunt.Open(Hunt::Magician);
    for (const Card card : Hunt::Cards) EXPECT_EQ(Hunt::GetTicketCount(card), 1) << "a welcome";
}

// The game's own rows, over the calendar.
class TreasureHuntCalendarTest : public TreasureHuntTest
{
protected:
    TreasureHuntCalendarTest()
    {
        Replace(PlayerHooks::levelStars, [](int, int, int) { return 1; });
        // Takes back what the base fixture gave, so that Tickets() starts at 0 and a welcome shows
        // as 3.
        for (const Card card : Hunt::Cards) Hunt::CostTicket(card, 1);
    }
    // Asking can change the player's data: with network time, IsAvailable may clear an earlier
    // visit's run and tickets. Some tests call this for that effect, so the order of calls
    // matters.
    static std::vector<std::string> Running()
    {
        std::vector<std::string> names;
        for (const char* name : {Hunt::Songkran, Hunt::Magician, Hunt::SpringFestival})
            if (PopupDataConfig* row = Hunt::ScheduleRow(name); row && row->IsAvailable()) names.emplace_back(name);
        return names;
    }
    // Runs the step directly, with an empty callback, as nothing here waits for its end.
    static void Settle() { ActivityStatusManager::steps.Find("CheckTreasureHuntStatus")->run({}); }
    static int Tickets()
    {
        return std::accumulate(std::begin(Hunt::Cards), std::end(Hunt::Cards), 0,
                               [](int sum, Card card) { return sum + Hunt::GetTicketCount(card); });
    }
};

TEST_F(TreasureHuntCalendarTest, TheMagicianLeavesHisMonthsToTheOthers)
{
    using Names = std::vector<std::string>;
    At("2027-01-29 12:00");
    EXPECT_EQ(Running(), Names{Hunt::Magician});
    hunt.Open(Hunt::Magician);
    At("2027-01-31 23:00");
    EXPECT_EQ(Running(), Names{Hunt::Magician});
    EXPECT_EQ(Tickets(), 3);
    hasNetworkTime = false;
    At("2027-02-12 12:00");
    // The magician's hunt is over but not settled, and settling needs network time. Until then the
    // next hunt must not begin, because tickets won in it would be cleared too.
    EXPECT_EQ(Running(), Names{}) << "its tickets would go with the magician's";
    EXPECT_EQ(Tickets(), 3) << "the phone's clock alone takes nothing";
    hasNetworkTime = true;
    // Ends the magician's hunt and takes its three tickets, which makes room for the next edition.
    Settle();
    EXPECT_EQ(Running(), Names{Hunt::SpringFestival});
    EXPECT_EQ(Tickets(), 0);

    hunt.Open(Hunt::SpringFestival);
    At("2027-03-01 12:00");
    EXPECT_EQ(Running(), Names{});
    EXPECT_EQ(Tickets(), 0);
    At("2027-04-09 12:00"); // one of the magician's Fridays
    EXPECT_EQ(Running(), Names{Hunt::Songkran});
}

// Each is opened on its first day, in a month that the hunt before it doesn't have.
TEST_F(TreasureHuntCalendarTest, AJourneyBackIntoTheMonthBeforeTakesNoTickets)
{
    // The two times of each case lie three hours apart across the end of a month, as for a player
    // who flies west.
    const struct
    {
        const char *hunt, *opened, *back;
    } cases[] = {{Hunt::Magician, "2026-03-01 01:00", "2026-02-28 22:00"},
                 {Hunt::SpringFestival, "2027-02-01 01:00", "2027-01-31 22:00"},
                 {Hunt::Magician, "2032-05-01 01:00", "2032-04-30 22:00"}};
    for (const auto& [name, opened, back] : cases)
    {
        At(opened);
        Settle();
        EXPECT_EQ(Running(), std::vector<std::string>{name}) << opened;
        hunt.Open(name);
        // The earlier time belongs to a month without this hunt, yet the hunt stays available and
        // keeps its welcome tickets.
        At(back);
        Settle();
        EXPECT_EQ(Running(), std::vector<std::string>{name}) << back;
        EXPECT_EQ(Tickets(), 3) << back;
    }
}

TEST_F(TreasureHuntCalendarTest, AHuntWelcomesAgainInTheNextYear)
{
    for (const char* time : {"2027-02-10 12:00", "2028-02-10 12:00"})
    {
        At(time);
        ASSERT_FALSE(Running().empty());
        // In the second pass this shows that the three tickets of the year before have gone.
        EXPECT_EQ(Tickets(), 0);
        hunt.Open(Hunt::SpringFestival);
        EXPECT_EQ(Tickets(), 3) << time;
    }
}

TEST_F(TreasureHuntCalendarTest, EachVisitOfTheMagicianBeginsAnew)
{
    At("2026-01-16 12:00");
    ASSERT_FALSE(Running().empty());
    hunt.Open(Hunt::Magician);
    ASSERT_TRUE(hunt.StartTreasureHunt(Hunt::Magician, Card::Silver));
    At("2026-01-19 12:00");
    EXPECT_TRUE(Running().empty());
    // Three welcome tickets less the Silver one spent. The end of a visit alone doesn't take them;
    // the beginning of the next one does.
    EXPECT_EQ(Tickets(), 2);

    At("2026-01-30 12:00");
    hasNetworkTime = false;
    EXPECT_TRUE(Running().empty()) << "the clock may be wrong, and the tickets bought";
    EXPECT_TRUE(Hunt::StartedCard(Hunt::Magician));
    hasNetworkTime = true;
    // With network time the new visit begins, and this very question clears the old run and its
    // two tickets.
    EXPECT_FALSE(Running().empty());
    EXPECT_FALSE(Hunt::StartedCard(Hunt::Magician));
    EXPECT_EQ(Tickets(), 0);
}

// A purchase drops all starts that lie in the future.
TEST_F(TreasureHuntCalendarTest, AClockThatWasSetBackTakesNoTickets)
{
    At("2026-01-17 12:00");
    ASSERT_FALSE(Running().empty());
    hunt.Open(Hunt::Magician);
    At("2026-01-15 12:00");
    // Seen from the 15th, the visit's noted start lies ahead and is dropped. Back on the 17th, the
    // same visit must not pass for a new one, which would clear the tickets.
    PopupManager::Instance().AdjustUserData();
    At("2026-01-17 12:00");
    EXPECT_FALSE(Running().empty());
    EXPECT_EQ(Tickets(), 3);
}

// Another hunt's end, which is noted late, leaves the tickets of the one that runs.
TEST_F(TreasureHuntCalendarTest, AnEditionThatWasNeverSeenTakesNoTickets)
{
    At("2027-05-14 12:00");
    Hunt::AddTicket(Card::Gold, 2);
    // Called only for its effect on the player's data; the result doesn't matter.
    Running();
    EXPECT_EQ(Hunt::GetTicketCount(Card::Gold), 2);
}

TEST_F(TreasureHuntCalendarTest, TheEndOfOneHuntLeavesTheTicketsOfAnotherThatIsOpen)
{
    At("2027-02-10 12:00");
    ASSERT_FALSE(Running().empty());
    hunt.Open(Hunt::SpringFestival);
    // Both editions are now marked as opened. Settling must close the ended one without the usual
    // loss of tickets, since they now serve the other.
    Hunt::SetTreasureHuntOpened(Hunt::Magician, true); // in January, by a version that let the next one begin
    Settle();
    EXPECT_FALSE(Hunt::IsTreasureHuntOpened(Hunt::Magician));
    EXPECT_TRUE(Hunt::IsTreasureHuntOpened(Hunt::SpringFestival));
    EXPECT_EQ(Tickets(), 3);
}

TEST_F(TreasureHuntCalendarTest, PrizesHoldTicketsWhileAHuntRuns)
{
    const CommomRewardData prize{.PropsDictionary = {{Item::TreasureSilverTicket, 1}, {Item::TreasureGoldTicket, 1}}};
    At("2026-01-16 12:00");
    EXPECT_EQ(CommomRewardData::BuildRewardData(prize), prize);
    At("2026-01-20 12:00");
    Run(0.1); // it is asked once a frame
    // With no hunt running, the two tickets turn into 30 diamonds in all.
    EXPECT_EQ(CommomRewardData::BuildRewardData(prize), CommomRewardData{.diamond = 30});

    At("2027-01-31 23:59");
    ASSERT_FALSE(Running().empty());
    hunt.Open(Hunt::Magician);
    At("2027-02-01");
    Run(0.1);
    // The magician is over but unsettled and the next hunt can't begin yet, so the prize must be
    // diamonds here as well.
    EXPECT_EQ(CommomRewardData::BuildRewardData(prize), CommomRewardData{.diamond = 30})
        << "his end, on the next arrival, would take them";
}
} // namespace
