/*
 * Drives two kinds of paged list, one with cards that scale and one with indicator dots, by
 * touches, wheel turns and direct calls, and checks where they come to rest. Both are built from a
 * kit template that receives five pages of 300 by 200. The inherited helpers act on the list made
 * last, so a test makes its list first, then moves it and lets frames run before it reads
 * positions.
 */
#include "ui/lists/ListTest.h"

#include "engine/ui/Image.h"
#include "ui/lists/ZQScrollPageView.h"
#include "ui/lists/ZQ_ScrollPage.h"

class PageViewTest : public ListTest
{
protected:
    Node& MakeWithFivePages(const std::string& fields)
    {
        std::string pages;
        for (int page = 0; page < 5; page++) pages += "<node size='300,200'/>";
        return Make("<use " + fields + "><change path='Viewport/Content'>" + pages + "</change></use>");
    }
    ZQScrollPageView& MakeCards()
    {
        return *MakeWithFivePages("template='kit/page_view' scales='true'").Get<ZQScrollPageView>();
    }
    ZQ_ScrollPage& MakePager()
    {
        auto& pager = *MakeWithFivePages("template='kit/pager' size='300,200' cell='300'").Get<ZQ_ScrollPage>();
        pager.Init();
        Run(0.01);
        return pager;
    }
};

TEST_F(PageViewTest, CardsAreScaledAroundTheirPlaces)
{
    ZQScrollPageView& view = MakeCards();
    // Five cards of 300 with four gaps of 20 take 1580, and 250 of padding on either side makes
    // 2080. One card is therefore 320 from the next.
    EXPECT_EQ(content->Size().x, 2080);
    view.SetPosition({-320, 0});
    Run(0.01);
    EXPECT_EQ(view.CurSelectIndex(), 1);
    const Node &first = *content->Children()[0], &second = *content->Children()[1];
    EXPECT_EQ(second.Scale().x, 1);
    EXPECT_NEAR(first.Scale().x, 0.824, 0.001);
    // The first card keeps its centre a whole step of 320 units from the middle, 3.2 in the world,
    // although it is drawn smaller.
    EXPECT_NEAR((first.WorldBox().Center() - Vec2{-3.2f, second.WorldBox().Center().y}).Length(), 0, 0.001);

    view.UpdateLayout();
    EXPECT_NEAR((first.At() - Vec2{250, 0}).Length(), 0, 0.001);
}

// As when the player maximises the window.
TEST_F(PageViewTest, TheMiddleCardStaysThereWhenTheViewGrows)
{
    ZQScrollPageView& view = MakeCards();
    view.SetPosition({-640, 0});
    Run(0.01);
    view.GetNode().SetSize(view.GetNode().Size() + Vec2{200, 0});
    Run(0.01);
    const Node& third = *content->Children()[2];
    // The wider view has a new middle, so the content has to shift without any drag to set it off.
    EXPECT_NEAR(third.WorldBox().Center().x, 0, 0.001);
    EXPECT_EQ(third.Scale().x, 1);
    EXPECT_EQ(view.CurSelectIndex(), 2);
}

TEST_F(PageViewTest, CardsSnapToTheNearestWhenTheInertiaHasRunDown)
{
    // Distance, frames and expected page. Half a step is 160, so a slow pull of 140 falls back and
    // one of 180 goes on, while 400 in 8 frames has the speed to coast to the last card.
    const std::tuple<float, int, int> cases[] = {
        {-140, 60, 0},
        {-180, 60, 1},
        {-400, 8, 4},
        {700, 60, 0}, // pulled beyond the beginning by more than half a page
    };
    for (const auto& [way, frames, page] : cases)
    {
        ZQScrollPageView& view = MakeCards();
        std::vector<int> ended, selected;
        view.OnScrollEndDrag = [&](int index) { ended.push_back(index); };
        view.OnSelectGridChanged = [&](int index) { selected.push_back(index); };
        Pull({way, 0}, frames);
        Lift(3);
        EXPECT_EQ(ended, std::vector{page}) << way;
        // There is one report for each card passed: four on the way to card 4, none on a return to
        // card 0.
        EXPECT_EQ(std::ssize(selected), page) << way;
        EXPECT_NEAR(content->At().x, -320 * page, 0.01) << way;
    }
}

TEST_F(PageViewTest, AMoveByCodeAlwaysArrives)
{
    ZQScrollPageView& view = MakeCards();
    int arrivals = 0;
    view.MoveToPageIndex(2, [&] { arrivals++; });
    Run(2);
    EXPECT_NEAR(content->At().x, -640, 1);

    Wheel(-1, 0.05);
    // The target lies far beyond the end and the pull comes during the move, yet the callback must
    // run and the view rest on the last card, at -4 * 320.
    view.MoveToPositionWithAction({-9000, 0}, [&] { arrivals++; });
    Pull({100, 0}, 5);
    Lift(3);
    EXPECT_EQ(arrivals, 2);
    EXPECT_EQ(view.CurSelectIndex(), 4);

    view.SetDragEnable(false);
    Pull({400, 0}, 5);
    Lift(1);
    EXPECT_NEAR(content->At().x, -1280, 1);
}

TEST_F(PageViewTest, DraggingCanBeForbiddenBeforeTheViewIsShown)
{
    Node& view = MakeWithFivePages("template='kit/page_view' active='false'");
    // The node is still inactive here, so the setting has to last until the view first appears.
    view.Get<ZQScrollPageView>()->SetDragEnable(false);
    view.SetActive(true);
    EXPECT_EQ(logged, Story{});
    Pull({-400, 0}, 5);
    EXPECT_EQ(content->At().x, 0);
}

TEST_F(PageViewTest, AScreenCanTakeOverAPagerThatIsSliding)
{
    ZQ_ScrollPage& pager = MakePager();
    Wheel(1, 0.05);
    pager.SetCurrentIndex(3);
    pager.UpdateIndicator();
    // Page 3 lies at -3 * 300. The slide begun by the wheel must not pull the pager back
    // afterwards.
    content->SetAt({-900, content->At().y});
    Run(0.3);
    EXPECT_EQ(pager.CurrentIndex(), 3);
    EXPECT_EQ(pager.GetNode().Child("Indicator")->Children()[3]->Get<Image>()->GetColor().a, 1);
}

TEST_F(PageViewTest, APagerTurnsAtHalfAPageOrAtAFlick)
{
    // Half a page is 150. A pull of 60 in 3 frames turns by its speed alone, except to the right,
    // where no page comes before the first. The pull of 500 ends nearest to page 2 (500 / 300 =
    // 1.67), and its speed adds no further page.
    const std::tuple<float, int, int> cases[] = {{-140, 60, 0}, {-160, 60, 1}, {-60, 3, 1}, {60, 3, 0}, {-500, 5, 2}};
    for (const auto& [way, frames, page] : cases)
    {
        const ZQ_ScrollPage& pager = MakePager();
        Pull({way, 0}, frames);
        Lift(0.25);
        EXPECT_EQ(pager.CurrentIndex(), page) << way;
        EXPECT_NEAR(content->At().x, -300 * page, 0.01) << way;
        const std::vector<Node*>& dots = pager.GetNode().Child("Indicator")->Children();
        ASSERT_EQ(dots.size(), 5);
        for (int dot = 0; dot < 5; dot++) EXPECT_EQ(dots[dot]->Get<Image>()->GetColor().a, dot == page ? 1 : 0.5);
    }
}

TEST_F(PageViewTest, APagerTurnsAtAFlickThatALongFrameHides)
{
    const ZQ_ScrollPage& pager = MakePager();
    Input::TouchBegins(0, Middle);
    Run(0.01);
    Input::TouchMoves(0, Middle - Vec2{100, 0});
    // The finger has gone 100, less than half a page, and a single frame of 0.35 seconds covers
    // the whole movement.
    scene.Frame(0.35);
    Lift(0.25);
    EXPECT_EQ(pager.CurrentIndex(), 1);
}

TEST_F(PageViewTest, EachPageHasADot)
{
    ZQ_ScrollPage& pager = MakePager();
    const std::vector<Node*>& dots = pager.GetNode().Child("Indicator")->Children();
    // Fewer and then more, so dots hidden for one page must come back for two.
    for (const int pages : {3, 1, 2})
    {
        pager.SetIndicator(pages);
        EXPECT_EQ(std::ranges::count_if(dots, &Node::IsActiveSelf), pages);
    }
}

TEST_F(PageViewTest, APagerFollowsTheWheelButNothingWhileItIsFrozen)
{
    const ZQ_ScrollPage& pager = MakePager();
    Wheel(1, 0.3);
    EXPECT_EQ(content->At().x, -300);
    scroll->SetEnabled(false);
    Wheel(1, 0.3);
    Pull({-60, 0}, 3);
    Lift(0.3);
    EXPECT_EQ(pager.CurrentIndex(), 1);
}
