/*
 * Checks the order in which map entities are drawn, from the back to the front. Place turns short
 * descriptions into entities, and Names turns a sorted list back into a string of their letters,
 * so an expected order reads like "bca". The tests cover whole sorts, the single comparisons, the
 * cutting of cyclic dependencies, and finally the manager as a component that writes orders into a
 * scene's renderers. The first three call static functions of the manager or the entity and need
 * no frames, while the last depends on Run.
 */
#include "presentation/sorting/ZQ2DSortEntityManager.h"

#include "SceneTest.h"
#include "engine/scene/Template.h"

namespace
{
// An entity of 2 x 2 units with a foot point at this height, or a wall with a foot segment.
struct Placement
{
    char name;
    Vec2 foot, foot2;
    // Copying foot into foot2 relies on foot being declared first. Two equal points tell Place
    // that this is a single foot point, not a segment.
    Placement(char name, float height) : name(name), foot{0, height}, foot2(foot) {}
    Placement(char name, Vec2 from, Vec2 to) : name(name), foot(from), foot2(to) {}
};

struct SortCase
{
    const char* name;
    std::vector<Placement> placements;
    const char* fromTheBack;
};

class SortEntityTest : public SceneTest
{
protected:
    using Manager = ZQ2DSortEntityManager<ZQ2DSortEntity>;
    using Entities = Manager::Entities;

    static Entities Place(const std::vector<Placement>& placements)
    {
        Entities entities;
        for (const Placement& placement : placements)
        {
            Node& node = Node::New(std::string(1, placement.name));
            node.SetPosition(Vec2{0, placement.foot.y});
            auto& entity = node.Add<ZQ2DSortEntity>();
            entity.UseCustomBounds = true;
            entity.m_BoundsRect = {.left = 1, .top = 2, .right = 1, .bottom = 0};
            // Foot points are stored relative to the node, so its position is taken off again. The
            // wall from (-1, 1) to (1, 1) sits on a node at height 1 and gets the points (-1, 0)
            // and (1, 0).
            entity.m_Point1 = placement.foot - node.Position().xy();
            entity.m_Point2 = placement.foot2 - node.Position().xy();
            if (placement.foot != placement.foot2) entity.SortType = ZQ2DSortEntity_Type::TwoPoints;
            entities.push_back(&entity);
        }
        return entities;
    }
    static std::string Names(const Entities& entities)
    {
        std::string names;
        for (const ZQ2DSortEntity* entity : entities) names += entity->GetNode().Name();
        return names;
    }
};

TEST_F(SortEntityTest, DrawsWhatStandsFartherUpFirst)
{
    // A box reaches from the node's height to 2 above it. Heights 0 and 9 do not overlap and keep
    // the order given, while 0 and 2 share an edge, which is enough to be sorted. The wall from
    // (-1, 0) to (1, 1) is 0.5 high at x = 0, so a point at 1.1 or exactly 0.5 is drawn before it,
    // and one at 0.4 after it.
    const SortCase cases[] = {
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
    for (const SortCase& one : cases)
    {
        const Entities placed = Place(one.placements);
        for (int frame = 0; frame < 2; frame++) // the second pass is cached
        {
            // A fresh copy lets both passes start from the order of placement, so the cached
            // result has to match the computed one for the same input.
            Entities list = placed;
            EXPECT_EQ(Names(Manager::UpdateSorting(list)), one.fromTheBack) << one.name;
        }
    }
}

TEST_F(SortEntityTest, ComparesPointsAndSegments)
{
    using Entity = ZQ2DSortEntity;
    const Entities all = Place({{'p', 3}, {'w', {-1, 0}, {1, 2}}, {'x', {-1, 1.5f}, {1, 0}}, {'h', {-1, 3}, {1, 3}}});
    const Entity &point = *all[0], &wall = *all[1], &crossing = *all[2], &high = *all[3];
    const Entity& withoutBounds = Node::New("bare").Add<Entity>();
    // A result of -1 means that the first one stands farther up and is drawn earlier. The wall
    // rises from (-1, 0) to (1, 2), so at x = 0.5 it is 1.5 high and 1.4 lies below it, while at x
    // = -0.5 it is 0.5 high and 0.6 lies above. The crossing segment has its centre at 0.75, under
    // the wall's at 1.
    const std::tuple<const char*, int, int> cases[] = {
        {"point, wall", Entity::SortEntity(point, wall), -1},
        {"wall, point", Entity::SortEntity(wall, point), 1},
        {"below the slope", Entity::ComparePoint1({0.5f, 1.4f}, wall), 1},
        {"above the slope", Entity::ComparePoint1({-0.5f, 0.6f}, wall), -1},
        {"a segment above another", Entity::ComparePoint2(high, wall), -1},
        {"crossing segments go by their centres", Entity::ComparePoint2(crossing, wall), 1},
        {"the higher centre", Entity::CompareCenter(wall, crossing), -1},
        {"overlapping boxes", Manager::CalculateBoundsIntersection(point, crossing), true},
        {"separate boxes", Manager::Intersects(point.OutBounds(), wall.OutBounds()), false},
        {"no bounds", Manager::CalculateBoundsIntersection(wall, withoutBounds), false},
    };
    for (const auto& [name, result, expected] : cases) EXPECT_EQ(result, expected) << name;
}

TEST_F(SortEntityTest, TheCycleCutterRemovesTheLongestLinkAndPrefersFootPoints)
{
    // The links are t > a > b > c > a, at x = 50, 0, 1 and 5. The link from t is long, but outside the cycle.
    const std::pair<Placement, const char*> cases[] = {
        {{'c', {5, 0}, {5, 0}}, "t>a a>b b>c c> "},
        {{'c', {4, 0}, {6, 0}}, "t>a a> b>c c>a "},
    };
    for (const auto& [c, linksLeft] : cases)
    {
        const Entities all = Place({{'t', {50, 0}, {50, 0}}, {'a', 0}, {'b', {1, 0}, {1, 0}}, c});
        // The index i % 3 + 1 gives 1, 2, 3, 1, which links t to a and closes the ring a, b, c.
        for (int i = 0; i < 4; i++) all[i]->group = {all[i % 3 + 1]};
        Entities path;
        std::unordered_set<std::uint32_t> onPath;
        EXPECT_TRUE(Manager::RemoveDepInGroup(*all[0], path, onPath));
        // True reports a cut, so false here means that one cut was enough to leave no cycle.
        EXPECT_FALSE(Manager::RemoveDepInGroup(*all[0], path, onPath));
        std::string links;
        for (const ZQ2DSortEntity* entity : all) links += entity->GetNode().Name() + ">" + Names(entity->group) + " ";
        EXPECT_EQ(links, linksLeft);
    }
}

TEST_F(SortEntityTest, TheSceneSorterOrdersChildrenTooAndIsStable)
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
    // Both stand at height 0, so which one is in front is left open, and only a later change of
    // that choice counts as an error.
    const int tree = orderOf("tree"), twin = orderOf("twin");
    EXPECT_EQ(orderOf("house"), 0);
    EXPECT_EQ(orderOf("house/sign"), 0);
    EXPECT_EQ(orderOf("house/shadow"), 7);
    for (int frame = 0; frame < 3; frame++)
    {
        // The house moves but stays farthest up, so the tie between tree and twin must not flip
        // from frame to frame.
        map.Find("house")->SetAt({0, 0.2f + 0.01f * static_cast<float>(frame)});
        Run(0);
        EXPECT_EQ(orderOf("tree"), tree);
        EXPECT_EQ(orderOf("twin"), twin);
    }

    map.Find("tree")->Destroy();
    map.Find("house")->SetAt({0, -0.2f});
    Run(0);
    // With the tree gone and the house below the twin, the orders close up to 0 and 1, and the
    // house passes its own on to its sign and canvas.
    EXPECT_EQ(orderOf("twin"), 0);
    EXPECT_EQ(orderOf("house/sign"), 1);
    EXPECT_EQ(map.Find("house/number")->Get<Canvas>()->Order(), 1);
}
} // namespace
