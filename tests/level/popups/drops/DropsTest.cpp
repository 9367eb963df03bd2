/*
 * Fills the column of event drops beside a popup from small schedule tables and compares its
 * position and contents as one line of text. Show drives the column: it is initialised for an
 * entry, shown, and given a second for its drops to load. The drops are NamedDrop components,
 * which carry their row's name into the scene or fail on purpose. Win streaks are checked through
 * callbacks that write into a shared list of calls. The blue level flag is static, so the fixture
 * sets it anew for every test.
 */
#include "level/popups/drops/DropHooks.h"
#include "level/popups/drops/ZQ_ActFightDropContainer.h"
#include "popups/schedule/ScheduleTest.h"

namespace
{
using Entry = ZQ_ActFightDropEntryType;

// Takes its row's name. The one of the row "Broken" throws, and that of "Gone" takes itself away.
class NamedDrop final : public ZQ_ActFightDrop
{
public:
    // Both failures come after a wait, when the drop already exists, so the column has to cope
    // with a drop that is lost while loading.
    Task<> OnInit() override
    {
        co_await NextFrame();
        if (m_ActConfig->resourceName == "Broken") throw std::runtime_error("broken drop");
        GetNode().SetName(m_ActConfig->resourceName);
        if (m_ActConfig->resourceName != "Gone") co_return;
        co_await EndOfFrame();
        GetNode().Destroy();
    }
    void OnUpdate(float) override { updates++; }

    int updates = 0;
};
REGISTER_COMPONENT(NamedDrop);

class DropsTest : public ScheduleFixture
{
protected:
    DropsTest()
    {
        Write("Assets/Duviriz/tag.prefab",
              R"(<use template="Assets/Duviriz/RidurovOzaze/UI/Drops/drop.prefab" add="NamedDrop"/>)");
        Write("Assets/Duviriz/plain.prefab", "<node/>");
        Replace(PlayerHooks::latestLevel, [] { return LevelPlace{1, 1, 9, 1}; });
        Replace(PlayerHooks::levelStars, [](int, int, int) { return 1; });
        ClearForTest(DropHooks::startConditions);
        ClearForTest(DropHooks::winStreaks);
        ZQ_ActFightDropContainer::SetBlueLevel(true);
    }

    void AddStreak(const char* name, int rowId)
    {
        // The callbacks outlive this call, so they copy the name and the text. The name's pointer
        // is copied too, which is fine for the literals passed here.
        const auto note = [=, this](std::string what) { return [=, this] { calls.push_back(name + what); }; };
        DropHooks::winStreaks.Add(name, {rowId, note(" won"), note(" lost"), note(" cleared")});
    }

    // The column's position, and its drops from the lowest up.
    std::string Show(Entry entry)
    {
        column.OnInit(entry);
        column.OnShow();
        Run(1);
        const Node& node = column.GetNode();
        if (!node.IsActive()) return "hidden";
        std::string shown = Format("{0},{1}:", static_cast<int>(node.At().x), static_cast<int>(node.At().y));
        for (const Node* drop : node.Child("act")->Children())
            if (drop->Name() != "tap") shown += Format(" {0}@{1}", drop->Name(), static_cast<int>(drop->At().y));
        return shown;
    }

    ZQ_ActFightDropContainer& column = *Assets::LoadTemplate("Assets/Duviriz/RidurovOzaze/UI/Drops/activities.prefab")
                                            ->Instantiate()
                                            .Get<ZQ_ActFightDropContainer>();
    Story calls;
};

TEST_F(DropsTest, EachPopupShowsItsTwoLightestDropsThatWork)
{
    // The keys ps1, ps2 and ps3 put a row into PopLevel, Win and Lose, and the lower pw goes
    // first. At Win, Light with 4 and Race with 5 fill the two places and leave out Heavy with 9.
    // Rows 4 to 8 each fail in another way and must not take a place.
    Load("PopupDataConfig", R"({"id":1,"resourceName":"Heavy","pn":"tag","pw":9,"ps1":1,"ps2":1,"ps3":1},
        {"id":2,"resourceName":"Race","pn":"tag","pw":5,"ps1":1,"ps2":1},
        {"id":3,"resourceName":"Light","pn":"tag","pw":4,"ps2":1},
        {"id":4,"resourceName":"NoTemplate","ps2":1}, {"id":5,"resourceName":"Missing","pn":"gone","ps2":1},
        {"id":6,"resourceName":"NoScript","pn":"plain","ps2":1}, {"id":7,"resourceName":"Broken","pn":"tag","ps2":1},
        {"id":8,"resourceName":"Gone","pn":"tag","ps2":1})");
    bool isRaceOpen = false;
    DropHooks::startConditions.Add("Race", {2, [&] { return isRaceOpen; }});
    EXPECT_EQ(Show(Entry::PopLevel), "-210,365: Heavy@0");
    isRaceOpen = true;
    // Drops stand 200 apart. With a second one the column itself starts 200 lower, at 165 instead
    // of 365, so the top drop keeps its height.
    EXPECT_EQ(Show(Entry::PopLevel), "-210,165: Race@0 Heavy@200");
    EXPECT_EQ(Show(Entry::Win), "-260,165: Light@0 Race@200");
    EXPECT_EQ(logged, (Story{"吊牌资源不存在,ID:6", "broken drop"}));
    EXPECT_EQ(Show(Entry::Lose), "-220,365: Heavy@0");

    const NamedDrop& drop = *column.GetNode().GetBelow<NamedDrop>();
    const int before = drop.updates;
    Run(1);
    // Updates come about ten times a second and not in every frame.
    EXPECT_NEAR(drop.updates - before, 9, 1);
}

TEST_F(DropsTest, StreaksCountEachResultOfABlueLevelOnce)
{
    Load("PopupDataConfig", R"({"id":1,"resourceName":"Cake","pn":"tag","availableLevel":"1-1-5-1"},
        {"id":2,"resourceName":"JustOpened","pn":"tag","ps2":1,"availableLevel":"1-1-9-1"})");
    // Cake opened before the latest level, JustOpened exactly at it, and Over has no row in the
    // table. A win counts for Cake alone, a loss for the first two, and the clearing after a loss
    // reaches all three.
    AddStreak("Cake", 1);
    AddStreak("JustOpened", 2);
    AddStreak("Over", 3);
    ZQ_ActFightDropContainer::CountWin();
    EXPECT_EQ(std::exchange(calls, {}), Story{"Cake won"});
    // Cake shows here without a ps2 in its row, while JustOpened has one and stays away.
    EXPECT_EQ(Show(Entry::Win), "-260,365: Cake@0");
    ZQ_ActFightDropContainer::CountLoss();
    EXPECT_EQ(std::exchange(calls, {}),
              (Story{"Cake lost", "JustOpened lost", "Cake cleared", "JustOpened cleared", "Over cleared"}));

    EXPECT_EQ(Show(Entry::Lose), "hidden");
    EXPECT_EQ(calls, Story{}) << "a popup only shows";

    ZQ_ActFightDropContainer::SetBlueLevel(false);
    ZQ_ActFightDropContainer::CountWin();
    ZQ_ActFightDropContainer::CountLoss();
    for (const Entry entry : {Entry::Win, Entry::Lose}) EXPECT_EQ(Show(entry), "hidden");
    EXPECT_EQ(calls, Story{});
}
} // namespace
