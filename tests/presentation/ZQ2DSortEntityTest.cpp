#include "presentation/sorting/ZQ2DSortEntityManager.h"

#include "SceneTest.h"
#include "engine/scene/Template.h"

namespace
{
// A thing of 2 x 2 units whose foot is at this height, or a wall with a foot from one point to another.
struct Thing
{
    char name;
    Vec2 foot, foot2;
    Thing(char name, float height) : name(name), foot{0, height}, foot2(foot) {}
    Thing(char name, Vec2 from, Vec2 to) : name(name), foot(from), foot2(to) {}
};

struct Case
{
    const char* name;
    std::vector<Thing> things;
    const char* fromTheBack;
};

TEST(DepthSorterTest, DrawsWhatStandsFartherUpFirst)
{
    const Case cases[] = {
        {"nothing", {}, ""},
        {"alone", {{'a', 0}}, "a"},
        {"by height", {{'a', 0}, {'b', 1}, {'c', 0.5f}}, "bca"},
        {"apart", {{'a', 0}, {'b', 9}}, "ab"},
        {"touching", {{'a', 0}, {'b', 2}}, "ba"},
        {"two at the same height", {{'a', 0}, {'b', 0}}, "ba"},
        {"three at the same height", {{'a', 0}, {'b', 0}, {'c', 0}}, "abc"},
        {"two below a third", {{'a', 0}, {'b', 0}, {'c', 1}}, "cba"},
        {"behind a wall", {{'w', {-1, 0}, {1, 1}}, {'a', 1.1f}}, "aw"},
        {"on its line", {{'w', {-1, 0}, {1, 1}}, {'a', 0.5f}}, "aw"},
        {"in front of it", {{'a', 0.4f}, {'w', {-1, 0}, {1, 1}}}, "wa"},
        {"two walls", {{'v', {-1, 0}, {1, 0.2f}}, {'w', {-1, 1}, {1, 1}}}, "wv"},
        {"an upright wall", {{'w', {0, 0}, {0, 1}}, {'a', 2}, {'b', -1}}, "awb"},
    };
    DepthSorter sorter;
    for (const Case& one : cases)
    {
        std::vector<DepthSorter::Footprint> feet;
        for (const Thing& thing : one.things)
            feet.push_back(
                {Rect::FromCenter({0, thing.foot.y + 1}, {2, 2}), thing.foot, thing.foot2, thing.foot != thing.foot2});
        for (int frame = 0; frame < 2; frame++)
        {
            std::string order;
            for (const int i : sorter.Sort(feet)) order += one.things[i].name;
            EXPECT_EQ(order, one.fromTheBack) << one.name;
        }
    }
}

class SortEntityTest : public SceneTest
{
};

TEST_F(SortEntityTest, ThingsTakeTheirPartsAlongAndNeverFlicker)
{
    Node& map = Template::Parse("map.prefab", R"(
        <node name="map" add="ZQ2DSortEntityManager">
          <sprite name="tree" sprite="key" add="ZQ2DSortEntity"/>
          <sprite name="house" sprite="key" at="0,0.2" add="ZQ2DSortEntity">
            <sprite name="shadow" sprite="key" sorting="Map" order="7"/>
            <sprite name="sign" sprite="key"/>
            <node name="number" canvas="Scene"/>
          </sprite>
          <sprite name="twin" sprite="key" at="0.1,0" add="ZQ2DSortEntity"/>
        </node>)")
                    ->Instantiate();
    const auto orderOf = [&map](const char* path) { return map.Find(path)->Get<SpriteRenderer>()->order; };
    Run(0);
    const int tree = orderOf("tree"), twin = orderOf("twin");
    EXPECT_EQ(orderOf("house"), 0);
    EXPECT_EQ(orderOf("house/sign"), 0);
    EXPECT_EQ(orderOf("house/shadow"), 7);
    for (int frame = 0; frame < 3; frame++)
    {
        map.Find("house")->SetAt({0, 0.2f + 0.01f * static_cast<float>(frame)});
        Run(0);
        EXPECT_EQ(orderOf("tree"), tree);
        EXPECT_EQ(orderOf("twin"), twin);
    }

    map.Find("tree")->Destroy();
    map.Find("house")->SetAt({0, -0.2f});
    Run(0);
    EXPECT_EQ(orderOf("twin"), 0);
    EXPECT_EQ(orderOf("house/sign"), 1);
    EXPECT_EQ(map.Find("house/number")->Get<Canvas>()->Order(), 1);
}
} // namespace
