/*
 * Scrolls lists by finger, wheel and code, and checks where the content ends up and which rows
 * have nodes. The tests build a list with Make, pull it or set the place of content, let some time
 * pass and read Shown. Rows is the data source of the recycling lists, which ask it for the count,
 * the sizes and new nodes and have it fill a row that comes into view.
 */
#include "ui/lists/ListTest.h"

#include "ui/lists/ZQRecyclableScrollRect.h"
#include "ui/lists/ZQScrollView.h"

namespace
{
constexpr const char* LongColumn = "<use template='kit/list'><change path='Viewport/Content' size='0,5000'/></use>";

struct Rows final : ZQRecyclableScrollRectDataSource
{
    int NumberOfItems(ZQRecyclableScrollRect&) override { return count; }
    // Rows 0, 1 and 2 are 100, 50 and 100 long. A sideways list takes the same number as a width.
    float HeightForItem(ZQRecyclableScrollRect&, int index) override { return index % 2 ? 50 : 100; }
    Node* ItemForIndex(ZQRecyclableScrollRect&, int) override { return &Node::New("row"); }
    void UpdateItemForIndex(ZQRecyclableScrollRect&, Node&, int index) override { filled.push_back(index); }

    int count = 3;
    std::vector<int> filled;
};
} // namespace

TEST_F(ListTest, GlidesOnAfterAFlingAndSpringsBackFromItsEnds)
{
    Make(LongColumn);
    Pull({0, 200}, 10);
    EXPECT_NEAR(content->At().y, 200, 0.1);
    Lift(4);
    EXPECT_GT(content->At().y, 500);
    EXPECT_EQ(scroll->Velocity().y, 0);

    content->SetAt({});
    // Past the start the content follows by less than the finger's 300 pixels, and once let go it
    // returns to 0.
    Pull({0, -300}, 30);
    EXPECT_LT(content->At().y, -50);
    EXPECT_GT(content->At().y, -200);
    Lift(1.5);
    EXPECT_NEAR(content->At().y, 0, 0.01);

    Pull({0, 200}, 10);
    Lift(0.1);
    // Set in mid-glide, which has to end the glide, or content would move on during the next
    // second.
    scroll->SetNormalizedPosition({0, 0.5f});
    const float middle = content->At().y;
    Run(1);
    EXPECT_EQ(content->At().y, middle) << "the fling is over";
}

TEST_F(ListTest, TheWheelScrollsOnwardsWithinTheEnds)
{
    Make(LongColumn);
    Wheel(2, 0.1);
    EXPECT_EQ(content->At().y, 120);
    // Two notches moved it by 120, so five back would lead to -180, but the start holds it at 0.
    Wheel(-5, 0.01);
    EXPECT_EQ(content->At().y, 0);

    Make("<use template='kit/strip'><change path='Viewport/Content' size='5000,0'/></use>");
    Run(0.01);
    // The same turn moves a sideways list along x, where onwards means that the content goes left.
    Wheel(2, 0.1);
    EXPECT_EQ(content->At().x, -120);
}

TEST_F(ListTest, KeepsItsPlaceWhileItsDialogHasNoSize)
{
    Node& list = Make(LongColumn);
    content->SetAt({0, 700});
    list.SetScale(0);
    Run(0.2);
    EXPECT_EQ(content->At().y, 700);
}

TEST_F(ListTest, FollowsOnlyTheLastFinger)
{
    Make(LongColumn);
    Pull({0, 100}, 5);
    Pull({0, 50}, 5, 1);
    // Finger 1 took over at 100 and added 50. Finger 0 moving back and lifting changes neither the
    // place nor the drag.
    Input::TouchMoves(0, Middle);
    Lift(0.1);
    EXPECT_TRUE(scroll->IsDragging());
    EXPECT_NEAR(content->At().y, 150, 0.1);
}

TEST_F(ListTest, GridsAreStackedAndOnlyCellsInViewHaveNodes)
{
    auto& list = *Make("<use template='kit/list' size='600,100' add='ZQScrollView'/>").Get<ZQScrollView>();
    const auto pool = std::make_shared<ZQObjectPool>();
    pool->Init(&Node::New("cell"));
    std::vector<std::shared_ptr<ZQScrollViewItem>> items;
    const auto addGrid = [&](int count, int columns) {
        // Items that share a config make up one grid, so each grid gets its own.
        const auto config = std::make_shared<ZQScrollViewItemConfig>();
        config->CellCount = columns, config->Top = 28, config->Bottom = 10, config->Height = 100;
        config->SetObjectPool(pool);
        for (; count > 0; count--)
        {
            items.emplace_back(std::make_shared<ZQScrollViewItem>())->Cfg = config;
            list.AddItem(items.back());
        }
    };
    list.Init();
    addGrid(7, 3);
    addGrid(2, 0);
    list.OnCountItems();
    list.OnUpdateItems(ZQScrollView::Refill::All);

    // Seven cells in three columns make three rows, 28 + 300 + 10 = 338. Zero columns count as
    // one, so two cells make two rows, 28 + 200 + 10 = 238.
    EXPECT_EQ(content->Size().y, 338 + 238);
    // Places are cell centres, in columns of 200. The last cell lies at 338 + 28 + 100 + 50 = 516
    // below the top.
    const std::pair<int, Vec2> places[] = {{0, {-200, -78}}, {5, {200, -178}}, {6, {-200, -278}}, {8, {0, -516}}};
    for (const auto& [index, place] : places) EXPECT_EQ((Vec2{items[index]->x, items[index]->y}), place) << index;
    // The second row begins at 128, just below the view of 100, and has its nodes ready already.
    EXPECT_EQ(Shown(), "_0 _1 _2 _3 _4 _5");

    content->SetAt({0, 400});
    Run(0.05);
    EXPECT_EQ(Shown(), "_7 _8");
    EXPECT_EQ(content->Children().size(), 6);
    // The cell's centre is 416 down and the content has moved up by 400, so it lies 16 below the
    // view's top, 34 pixels above its middle.
    EXPECT_NEAR(items[7]->LinkedObject()->Position().y, 0.34, 0.001);
    list.Init();
    EXPECT_EQ(pool->Size(), 6);
}

TEST_F(ListTest, RowsOfTheirOwnHeightsAreRecycled)
{
    auto& list = *Make("<use template='kit/list' size='300,150' ZQRecyclableScrollRect.spacing='10' "
                       "ZQRecyclableScrollRect.top='20' ZQRecyclableScrollRect.bottom='30' "
                       "ZQRecyclableScrollRect.left='40'/>")
                      .Get<ZQRecyclableScrollRect>();
    Run(0.01);
    EXPECT_EQ(logged, Story({"ZQRecyclableScrollRect需要设置数据源"}));

    Rows rows;
    list.DataSource = &rows;
    list.ReloadData();
    // 20 + 100 + 10 + 50 + 10 + 100 + 30 = 320. Row 2 thus begins at 190, outside the first 150.
    EXPECT_EQ(content->Size().y, 320);
    EXPECT_EQ(Shown(), "Item_0 Item_1");
    content->SetAt({0, 140});
    Run(0.01);
    EXPECT_EQ(Shown(), "Item_1 Item_2");
    EXPECT_EQ(content->Child("Item_2")->At(), (Vec2{0, -190}));
    EXPECT_EQ(content->Child("Item_2")->Size(), (Vec2{260, 100}));
    list.RefreshItem(0);
    list.RefreshItem(1);
    // Row 0 has no node any more, so refreshing it fills nothing, while row 1 is filled a second
    // time.
    EXPECT_EQ(rows.filled, std::vector({0, 1, 2, 1}));

    rows.count = 10'000;
    list.ReloadData();
    EXPECT_EQ(Shown(), "Item_0 Item_1");
    for (const int index : {5000, 9999})
    {
        // The row has its node at once, without a frame in between. Long jumps must reuse nodes
        // too, hence the limit of 4 below.
        list.ScrollToIndex(index);
        EXPECT_TRUE(content->Child("Item_" + std::to_string(index))) << Shown();
    }
    EXPECT_LE(content->Children().size(), 4);
}

TEST_F(ListTest, ColumnsOfASidewaysListAreRecycled)
{
    auto& list = *Make("<use template='kit/strip' size='150,300' ZQRecyclableScrollRect.spacing='10' "
                       "ZQRecyclableScrollRect.left='20' ZQRecyclableScrollRect.right='30'/>")
                      .Get<ZQRecyclableScrollRect>();
    Rows rows;
    list.DataSource = &rows;
    list.ReloadData();
    // The sum is as for the column, but along x: the lengths 250, the gaps 20 and the margins 50.
    EXPECT_EQ(content->Size(), (Vec2{320, 300}));
    EXPECT_EQ(Shown(), "Item_0 Item_1");
    content->SetAt({-140, 0});
    Run(0.01);
    EXPECT_EQ(Shown(), "Item_1 Item_2");
    EXPECT_EQ(content->Child("Item_2")->WorldBox().Size(), (Vec2{1, 3}));
    EXPECT_EQ(content->Child("Item_2")->At(), (Vec2{190, 0}));
}
