/*
 * Exercises the ZQGameUtil helpers for delayed calls, component searches, sprite bounds, touches
 * and clock readings. Each test builds its own nodes or sets touches, clock or uptime by hand, so
 * the expected numbers can be worked out exactly. Where a result depends on time or input, Run
 * must pass a frame between the change and the check.
 */
#include "SceneTest.h"

#include "engine/drawing/SpriteRenderer.h"
#include "engine/system/Device.h"
#include "framework/scene/ZQGameUtil.h"

namespace
{
class Guest final : public Component
{
public:
    int seat = 0;
};

using GameUtilTest = SceneTest;
} // namespace

TEST_F(GameUtilTest, ADelayedCallEndsWithItsComponent)
{
    int calls = 0;
    Guest* guests[3];
    for (Guest*& guest : guests)
    {
        guest = &Node::New("guest").Add<Guest>();
        ZQGameUtil::DelaySeconds(*guest, 0.5f, [&calls] { calls++; });
    }
    Run(0.4);
    EXPECT_EQ(calls, 0);
    // Switching a node off drops its pending call for good; switching it on again doesn't bring
    // the call back.
    guests[1]->GetNode().SetActive(false);
    guests[1]->GetNode().SetActive(true);
    guests[2]->GetNode().Destroy();
    // 0.4 + 0.2 = 0.6 s is past the delay of 0.5 s, so the one call counted is that of guests[0].
    Run(0.2);
    EXPECT_EQ(calls, 1);
}

TEST_F(GameUtilTest, FindsComponentsByTypeAndPredicate)
{
    // The inactive node comes first, so a default search that counted it would return the wrong
    // guest.
    Node::New("hidden").Add<Guest>().GetNode().SetActive(false);
    Guest& first = Node::New("first").Add<Guest>();
    // Both guests sit on one node, so the predicate has to look past a node's first match.
    Guest& second = first.GetNode().Add<Guest>();
    second.seat = 7;
    EXPECT_EQ(ZQGameUtil::GetComponentInScene<Guest>(), &first);
    EXPECT_EQ(ZQGameUtil::GetComponentInScene<Guest>([](const Guest& guest) { return guest.seat == 7; }), &second);
    EXPECT_EQ(ZQGameUtil::GetComponentsInScene<Guest>(Node::Which::All).size(), 3u);
}

TEST_F(GameUtilTest, BoundsAndCentreCoverTheSprites)
{
    Node& table = Node::New("table");
    table.SetPosition(Vec2{10, 0});
    EXPECT_EQ(ZQGameUtil::GetBoundsOfObject(table), Rect{}) << "it has no sprites";
    const Sprite* sprite = Sprite::Load("btn_close");
    // Bounds are in scene units, at 100 pixels a unit.
    const Vec2 size = sprite->Size() / 100;
    for (const float x : {-1.0f, 3.0f})
    {
        Node& plate = Node::New("plate", &table);
        plate.SetAt({x, 0});
        plate.Add<SpriteRenderer>().SetSprite(sprite);
        plate.SetActive(false);
    }
    // The plates stand at 10 - 1 = 9 and 10 + 3 = 13: the middle is 11, and the width is the gap
    // of 4 plus half a sprite on either side. Inactive sprites count here, unlike for the centre
    // below.
    const Rect bounds = ZQGameUtil::GetBoundsOfObject(table);
    EXPECT_FLOAT_EQ(bounds.Center().x, 11);
    EXPECT_FLOAT_EQ(bounds.Width(), 4 + size.x);
    EXPECT_FLOAT_EQ(bounds.Height(), size.y);

    EXPECT_EQ(ZQGameUtil::GetTransformCenterV3(table), (Vec3{10, 0, 0})) << "inactive sprites don't count";
    for (Node* plate : table.Children()) plate->SetActive(true);
    // Doubling the scale moves the plates to 8 and 16, yet the centre stays (9 + 13) / 2 = 11, as
    // at scale one.
    table.SetScale(2);
    EXPECT_FLOAT_EQ(ZQGameUtil::GetTransformCenterV3(table).x, 11);
    // Moves the table to the centre while its children keep their world positions: the second
    // plate stays at 10 + 2 * 3 = 16.
    ZQGameUtil::GetTransformCenter(table);
    EXPECT_FLOAT_EQ(table.Position().x, 11);
    EXPECT_FLOAT_EQ(table.Children()[1]->Position().x, 16) << "where it was";
}

TEST_F(GameUtilTest, ACancelledTouchIsNoTouchUp)
{
    for (const bool isCancelled : {false, true})
    {
        Input::TouchBegins(1, {5, 5});
        Run(0);
        EXPECT_TRUE(ZQGameUtil::IsTouchDown());
        isCancelled ? Input::TouchIsCancelled(1) : Input::TouchEnds(1);
        Run(0);
        EXPECT_FALSE(ZQGameUtil::IsTouchDown());
        EXPECT_EQ(ZQGameUtil::IsTouchUp(), !isCancelled);
    }
}

TEST_F(GameUtilTest, TheDayBeginsAtLocalMidnight)
{
    Clock::SetSecondsAheadOfUtc(8 * 3600);
    const std::int64_t midnight = 1767196800; // 2026-01-01 00:00 there, still the old year in UTC
    // One second before midnight still belongs to the day before, and 86399 is the last second of
    // the new day.
    const std::pair<int, std::int64_t> days[] = {{-1, midnight - 86400}, {0, midnight}, {86399, midnight}};
    for (const auto& [seconds, day] : days)
    {
        // The half second must show up as 500 ms in the time stamp but not in the day's.
        Clock::SetWallClock(static_cast<double>(midnight + seconds) + 0.5);
        EXPECT_EQ(ZQGameUtil::CurrentDayTimeStamp(), day * 1000) << seconds;
        EXPECT_EQ(ZQGameUtil::CurrentTimeStamp(), (midnight + seconds) * 1000 + 500);
    }
}

TEST_F(GameUtilTest, TheTickCountWraps)
{
    Device::PretendUptime(2'147'484); // the first whole second beyond 2^31 ms
    // 2,147,484,000 ms is 352 more than 2^31, so the signed 32-bit count goes on from its minimum.
    EXPECT_EQ(ZQGameUtil::GetTickCountFromSystemStartup(), INT32_MIN + 352);
}
