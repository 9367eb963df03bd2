/*
 * The driver's own commands are tested here, both that they fail a story with the right reason and
 * place, and that they let a proper one pass. The fixture adds commands that cause trouble on
 * demand: a logged error, a crash, a task that throws, and a reward whose two writes can be torn
 * apart. Stories use them like any other command, and the tests compare the printed reason, line
 * and position.
 */
#include "Driver.h"
#include "engine/system/Files.h"
#include "engine/time/Task.h"
#include "framework/core/ZQDebug.h"
#include "framework/database/SaveStep.h"
#include "player/stores/GUserData.h"
#include "remote/PlaysStories.h"

class StoryTest : public PlaysStories
{
protected:
    StoryTest()
    {
        driverCommands.Add("log-error", {"TEXT", [](DriverLine& line) { ZQDebug::LogError(line[0]); }});
        // The abort ends the game's process and not the test's, which is how the driver can still
        // report it.
        driverCommands.Add("crash", {"", [](DriverLine&) { std::abort(); }});
        driverCommands.Add("claim", {"FRAMES", Claim});
        driverCommands.Add("fail-task", {"", [](DriverLine&) { FailInNextFrame(); }});
    }

    // The wait moves the exception out of the command that started the task. Nobody awaits the
    // task, so its failure can only show up as a logged error in a later frame.
    static Task<> FailInNextFrame()
    {
        co_await NextFrame();
        throw std::runtime_error("spilt");
    }

    // Marks a reward as claimed, and pays it so many frames later.
    static void Claim(DriverLine& line)
    {
        // The step is optional so that it can end early. With 0 frames it lasts until both values
        // are written, so they are saved together. With 1 it ends after "claimed", and a death in
        // the frame between leaves a reward that is claimed but not paid.
        std::optional<SaveStep> tap(std::in_place); // which is handled within a frame
        GUserData::Instance().GetDataBase().WriteInt("claimed", 1);
        if (line.Int(0) > 0) tap.reset();
        for (int frame = 0; frame < line.Int(0); frame++) Driver::Current().Frame();
        GUserData::Instance().GetDataBase().WriteInt("paid", 1);
    }
};

TEST_F(StoryTest, EachKindOfFaultFailsTheStory)
{
    // The misspelt names are intended. Without a check, "expect-none btn_paly" would hold for ever
    // and "if exepct" would just count as false. In the third story the expectation uses up one
    // error, so the same error logged again is still a fault.
    const std::pair<const char*, const char*> faults[] = {
        {"log-error burnt", R"(logged an error: burnt","line":"log-error burnt","at":"input:1")"},
        {"log-error burnt\nkill\nexpect-error soggy", "logged an error: burnt"},
        {"log-error burnt\nexpect-error burnt\nlog-error burnt", R"("at":"input:3")"},
        {"expect-error burnt", "no such error"},
        {"expect UIRoot\nfail-task\nrun 1", "logged an error: A task failed: spilt"}, // the UI root only warns
        {"crash", "the game crashed"},
        {"show MessageTips here\ntap btn_play/btn_play", "btn_play/btn_play is covered by UIRoot/"},
        {"wait 5 btn_play\ntap-covered btn_play/btn_play", "isn't covered"},
        {"expect-none btn_paly", "neither in the scene nor in any template"},
        {"expect-none ZQ_Popup_Win/btn_play", "neither in the scene nor in any template"},
        {"expect table CD0_GConfig 119003 p1=31", "the table has"},
        {"run", "usage: run SECONDS"},
        {"if exepct UIRoot\nend", "there is no command"},
        {"include nowhere.txt", "there is no file"},
    };
    for (const auto& [story, reason] : faults) ExpectFails(story, reason);
}

TEST_F(StoryTest, WhatIsMeantPasses)
{
    // The crash stands in a branch that isn't taken. The inner if has an else and an end of its
    // own, so skipping has to count the nesting, or the outer else would be paired wrongly. The
    // last line uses what let has kept from an earlier expect.
    ExpectPasses(R"(log-error "the soup is burnt"
                    expect-error burnt
                    allow-error soggy
                    log-error soggy
                    expect-none btn_play
                    expect-none ZQ_Popup_Win/Bg/btn_group
                    show MessageTips here
                    tap-covered btn_play/btn_play
                    tap MessageTips/Bg/btn/btn_cancel/Text
                    if expect nothing
                        if expect UIRoot
                        else
                        end
                        crash
                    else
                        let label expect btn_play/btn_play
                    end
                    expect btn_play/btn_play ${label})");
}

TEST_F(StoryTest, AFirstRunsValuesAreSeenAndHaveNames)
{
    // S_Coin is a name for the stored key k.119001. It is written by name and read both ways,
    // while the list of stores prints the key.
    ExpectPasses(R"(set ud.ndb S_Coin,p1.1 int 7
                    expect ud.ndb k.119001,p1.1 7
                    expect ud.ndb S_Coin,p1.1 7
                    see stores)");
    ExpectPrinted(R"("store":"ud.ndb","key":"k.119001,p1.1","type":"int","value":"7")");
}

TEST_F(StoryTest, AnIncludedFileGetsItsArgumentsAndPicturesGoToTheStorysFolder)
{
    const TemporaryFolder folder;
    Files::Write(folder.Path() + "/piece.txt", "# a comment\npicture ${1}.png\nexpect ${1}\n");
    const std::string story = "size 200x100\ninclude " + folder.Path() + "/piece.txt soup";
    // The story is meant to fail, at the piece's third line, to show that the position leads
    // through the include and that the comment counts as a line. The picture is taken one line
    // earlier, so it exists all the same.
    EXPECT_FALSE(Play(story, {.outputFolder = folder.Path() + "/pictures"}));
    ExpectPrinted(R"("line":"expect soup","at":"input:2 > piece.txt:3")");
    EXPECT_TRUE(Files::Exists(folder.Path() + "/pictures/soup.png"));
}

TEST_F(StoryTest, SuddenDeathFindsAWindowOfOneFrame)
{
    // Both values are set back to 0 so that the flow has something to change. After each death the
    // story goes on from the kill, and "paid" must equal "claimed", whichever value that has.
    const auto story = [](const std::string& flow) {
        return "claim 0\nset ud.ndb claimed int 0\nset ud.ndb paid int 0\nsudden-death\n" + flow +
               "\nkill\nlet claimed get ud.ndb claimed\nexpect ud.ndb paid ${claimed}";
    };
    // One save leaves two states to die in, before and after it. With a frame between the writes
    // there are three, and the second has claimed 1 and paid 0.
    ExpectPasses(story("claim 0"));
    ExpectPrinted(R"("deaths":2)");
    ExpectFails(story("claim 1"), R"(paid is 0","line":"expect ud.ndb paid 1","at":"input:8, after death 2 of 3)");
    // A flow that saves nothing has no moment to test, so it is refused instead of passing
    // unnoticed.
    ExpectFails(story("get ud.ndb"), "hasn't changed");
    ExpectFails("sudden-death\nclaim 0", "needs a kill");
}
