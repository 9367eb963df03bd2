/*
 * Tests the checks of the story player by planting faults that they have to find. One group lets
 * the monkey run into a fault and then plays the story it has printed, which must fail in the same
 * way without the monkey. The others watch the player's belongings, orders and card packs: honest
 * stories must pass, and those in which something is lost, paid twice or never delivered must fail
 * with the exact reason. Faults come in through replaced hooks and extra driver commands, which
 * stay in place for the rest of their test.
 */
#include "config/Enum_CD0_GConfig_k.h"
#include "engine/base/Random.h"
#include "engine/time/Clock.h"
#include "framework/events/ZQEventDispatcher.h"
#include "player/stores/GUserData.h"
#include "popups/rewards/RewardHooks.h"
#include "presentation/input/GlobalEventInterrupter.h"
#include "remote/PlaysStories.h"
#include "services/InAppBillingManager.h"
#include "shop/products/ShopDataManager.h"
#include "ui/loading/SceneLoading.h"

class MonkeyTest : public PlaysStories
{
protected:
    // Plants a fault behind the Play button. The monkey must find it, and its story must fail in the very same way.
    void ExpectFoundAndRepeated(void (*fault)(), const std::string& reason)
    {
        Replace(SceneLoading::onShow, fault);
        ExpectFails("zone 3\nrun 1\nkill\nmonkey 300", reason);
        // Has to be taken before the story is played again, because that gives a new output.
        const std::string failure = FirstFailure();
        const std::size_t begin = output.find("# remote");
        ASSERT_NE(begin, output.npos);
        // The printed story runs from its "# remote" line up to the next line that begins with a
        // brace.
        const std::string story = output.substr(begin, output.find("\n{", begin) - begin);
        // The story must spell out what the monkey did. With the command itself in it, the second
        // play would only search again.
        EXPECT_EQ(story.find("monkey"), story.npos);
        EXPECT_FALSE(Play(story));
        EXPECT_EQ(FirstFailure(), failure);
    }

private:
    std::string FirstFailure() const // its reason and its line
    {
        // Without a failure, find gives npos, and substr would throw. Limited to the size of the
        // output, it gives an empty text instead. What follows "at" is left out of the comparison.
        const std::size_t begin = std::min(output.find(R"({"ok":false)"), output.size());
        return output.substr(begin, output.find(R"("at":)", begin) - begin);
    }
};

TEST_F(MonkeyTest, ALoggedErrorIsRepeatedToTheFrameAndTheRandomNumber)
{
    // The expected reason covers only the first word. The rest of the message is compared between
    // the two plays, so frame, time zone and random number all have to be the same.
    const auto fault = [] {
        Log::Error(
            Format("planted {0} {1} {2}", Clock::Frame(), Clock::SecondsAheadOfUtc(), Random::Int(0, 1'000'000)));
    };
    ExpectFoundAndRepeated(fault, "logged an error: planted");
}

TEST_F(MonkeyTest, ACrashIsRepeated)
{
    ExpectFoundAndRepeated([] { std::abort(); }, "the game crashed");
}

TEST_F(MonkeyTest, BlockedInputIsRepeated)
{
    ExpectFoundAndRepeated([] { GlobalEventInterrupter::StarInterruptEvent(); }, "touches stay blocked");
}

TEST_F(MonkeyTest, WhatIsOwnedMayBeSpentButNotLost)
{
    // Goes through the event, which counts as spending.
    driverCommands.Add("spend",
                       {"", [](DriverLine&) { ZQEventDispatcher::DoEventAction(GameEvents::AddDiamond, -5); }});
    // Writes the balance directly, past the event, so the drop counts as a loss.
    driverCommands.Add(
        "lose", {"", [](DriverLine&) { GUserData::Instance().SetConfigValueIntP1(GUserData::Key::S_Diamond, 3); }});
    const std::string owner = "returning-player\nset ud.ndb k.119003 int 30\nrestart\nwatch belongings\n";
    // 30 diamonds become 25 and then 20. The watch has to go on across the kill and the restart
    // without taking either step for a loss.
    ExpectPasses(owner + "spend\nkill\nspend\nrestart\nrun 1");
    // After the kill the count starts from the 25 that are left, so the 5 spent before it no
    // longer appear in the reason.
    ExpectFails(owner + "spend\nkill\nrun 5\nlose", "25 of diamonds, 0 spent, 3 left");
    // A switch counts as one belonging: on is 1 and off is 0.
    ExpectFails(owner + "kill\nset ud.ndb KEY_KEEP_SAVE bool false", "1 of save, 0 spent, 0 left");
}

// The pass below is bought at 00:30 on 1 February in zone 9. Zone -8 is 17 hours behind, so there
// it is still 07:30 on 31 January.
TEST_F(MonkeyTest, WhatIsPaidForMustArriveOnceAndLast)
{
    // Closes the order with the store but hands nothing over.
    driverCommands.Add("close-order", {"PRODUCT", [](DriverLine& line) {
                                           libmediation::InAppBillingManager::Instance().notifySkuFinished(line[0]);
                                       }});
    // Adds a second listener beside the shop's own, which gives 60 diamonds for every answer,
    // whether or not an order belongs to it.
    driverCommands.Add("pay-again", {"", [](DriverLine&) {
                                         ShopDataManager::Instance().AddDelegate([](const auto&...) {
                                             GUserData::Instance().AddConfigValueIntP1(GUserData::Key::S_Diamond, 60);
                                         });
                                     }});
    const std::string payer = "returning-player\ninclude shared/relaunch.txt\nwatch belongings\n";
    // Takes the product without its common prefix. The text ends with a line break, so that
    // further commands can be appended directly.
    const auto buy = [](const std::string& product) {
        return "store buy com.velkomarun." + product + "\ninclude shared/pay.txt\nrun 1\n";
    };
    ExpectPasses(payer + buy("bundle1.699") + buy("noadspack4.299") + "kill\nrun 1\nexpect deliveries");
    // The maker hears of an order once, also if it comes late or twice, and never of what the store merely lists as owned.
    ExpectPasses(payer + buy("starterpack.999") + "answers purchase twice\n" + buy("diamonds1.199") +
                 "answers purchase silent\n" + buy("diamonds2.499") +
                 "kill\ninclude shared/relaunch.txt\nstore restore\nrun 1\nexpect deliveries");
    // The report is made up without any purchase, so there is no closed order to match it.
    ExpectFails(payer + "native HandleIABPositiveInfo "
                        R"({"data":{"sku":"com.velkomarun.diamonds1.199","orderId":"1","sandbox":"1"}})"
                        "\nrun 1\nexpect deliveries",
                "closed 0 orders, and 1 were reported as paid");
    // What is restored in the frame of an order isn't its second delivery.
    ExpectPasses(payer + buy("starterpack.999") + "set ud.ndb 1200012 bool false\nanswers purchase late\n" +
                 buy("dailydeal.299") + "store restore\npause 30");
    // A pass that is bought in a month's first hour waits for that month where it hasn't begun.
    ExpectPasses("returning-player\nzone 9\nreach 1 2 17\nclock \"2027-02-01 00:30:00\"\ninclude shared/relaunch.txt\n"
                 "watch belongings\n" +
                 buy("velkoticket.599") + "zone -8\nrun 1");
    // A silent answer leaves the order paid but not delivered, and the check must not pass while
    // it is open.
    ExpectFails(payer + "answers purchase silent\n" + buy("diamonds1.199") + "expect deliveries",
                "1 paid orders are still open");
    ExpectFails(payer + "answers purchase silent\n" + buy("diamonds1.199") +
                    "close-order com.velkomarun.diamonds1.199\nrun 1",
                "the order of com.velkomarun.diamonds1.199 is closed, with 0 of 60 diamonds");
    // The shop gives nothing for the second answer, as the passing story above shows, but the
    // added listener pays again.
    ExpectFails(
        payer + "pay-again\nanswers purchase twice\n" + buy("diamonds1.199"),
        "the order of com.velkomarun.diamonds1.199 was delivered twice; an answer without an order has brought 60");
    // The purchase itself goes well; the unlimited energy is wiped only afterwards, while it
    // should still last.
    ExpectFails(payer + buy("livespackage.099") + "pause 600\nrun 1\nset ud.ndb k.119121 int 0",
                "unlimited energy was paid for");
}

TEST_F(MonkeyTest, AsManyCardPacksOpenAsWereShown)
{
    // Brings the player to a reward box with two card packs and taps it, up to the point where the
    // packs open.
    const std::string collect =
        "returning-player\nclock \"2027-01-13 10:00:00\"\nreach 1 3 5\n"
        "include shared/relaunch.txt\n"
        "set user_activity_data.ndb KEY_OPENED_ALBUM_NAME string AlbumCollection_Spring\n"
        "kill\ninclude shared/play.txt\nwait-map 9\nwatch belongings\n"
        "reward box won 0 0 109901_2\nwait 9 ZQGiftBoxRewardView/btn\ntap ZQGiftBoxRewardView/btn\n";
    const std::string open = "wait 15 OpenPack/Bg/continue_text\ntap 720,690\nrun 15\ntap 720,690\nrun 5";
    const std::string story = collect + open;
    ExpectPasses(story);
    // Redeems a code just after the tap, so that another page comes up in between. Both packs must
    // still open once it is tapped away.
    const std::string coverThePage = "run 0.4\nredeem ONTHEHOUSE\nrun 4\ntap 720,400\nrun 2\ntap 720,600\n";
    ExpectPasses(collect + coverThePage + open);
    // From here on the game is told of one pack, however many the box has shown, so the second one
    // never opens. This has to come after the stories that must pass.
    Replace(RewardHooks::ownedCardPacks, [] { return RewardHooks::CardPacks{Props::Item(109901)}; });
    ExpectFails(story, "only 1 of 2 card packs have opened");
}
