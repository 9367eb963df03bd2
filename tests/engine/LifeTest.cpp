/*
 * Pins down when components get their callbacks, by letting witnesses on several nodes write into
 * one shared trace that each test takes and compares. Adding, activating and destroying are tried
 * between frames as well as from inside a running update. The remaining tests cover what nodes
 * offer besides: copying, searching, placing by anchors, and loading from a template whose
 * mistakes end up in the log.
 */
#include "SceneTest.h"

#include "engine/scene/ComponentClass.h"
#include "engine/scene/Template.h"

namespace
{
// Shared by all witnesses, so that the order of callbacks across nodes can be compared too.
Story trace;

// Records its callbacks.
class Witness final : public Component
{
public:
    static void Describe(Description<Witness>& is)
    {
        // Templates use this name, as in Witness.friend="b/c". The member is called otherwise
        // because friend is a keyword of C++.
        is.Field("friend", &Witness::ally);
        is.Field("mark", &Witness::mark);
    }

    std::string mark;
    Ref<Node> ally;
    std::function<void()> onCreated, onUpdate;

    // The mark is read at the moment of the callback, so the trace also tells whether a field had
    // been set by then.
    void Trace(const std::string& what) { trace.push_back(GetNode().Name() + mark + " " + what); }
    void Created() override
    {
        Trace("created");
        if (onCreated) onCreated();
    }
    void Enabled() override { Trace("enabled"); }
    void Started() override { Trace("started"); }
    void Update() override
    {
        Trace("update");
        if (onUpdate) onUpdate();
    }
    void LateUpdate() override { Trace("late"); }
    void Disabled() override { Trace("disabled"); }
    void Destroyed() override { Trace("destroyed"); }
};
REGISTER_COMPONENT(Witness);

class LifeTest : public SceneTest
{
protected:
    // The trace outlives a test, and nodes that go with the previous one may still have written to
    // it.
    LifeTest() { trace.clear(); }
    ~LifeTest() override { scene.Root().DestroyChildren(); }
    // Empties the trace as well, so each comparison covers only what happened since the last one.
    Story TakeTrace() { return std::exchange(trace, {}); }
};
} // namespace

TEST_F(LifeTest, CallersSetFieldsBetweenCreatedAndStarted)
{
    Node& pan = Node::New("pan");
    pan.Add<Witness>().mark = "!";
    // Both callbacks ran inside Add, before the mark was assigned, hence no "!". Started waits for
    // the next frame, which is what gives callers time to set fields.
    EXPECT_EQ(TakeTrace(), (Story{"pan created", "pan enabled"}));
    scene.Frame(0.1);
    EXPECT_EQ(TakeTrace(), (Story{"pan! started", "pan! update", "pan! late"}));
    scene.Frame(0.1);
    EXPECT_EQ(TakeTrace(), (Story{"pan! update", "pan! late"}));
}

TEST_F(LifeTest, AnInactiveNodeIsCreatedOnFirstActivation)
{
    Node& kitchen = Node::New("kitchen");
    kitchen.SetActive(false);
    Node& pan = Node::New("pan", &kitchen);
    pan.Add<Witness>();
    pan.Add<Witness>().SetEnabled(false);
    scene.Frame(0.1);
    EXPECT_EQ(TakeTrace(), Story{});

    kitchen.SetActive(true);
    // The disabled component is created as well, but not enabled. Both are created before the
    // first is enabled.
    EXPECT_EQ(TakeTrace(), (Story{"pan created", "pan created", "pan enabled"}));
    kitchen.SetActive(false);
    scene.Frame(0.1);
    // Started is due only in a frame, and none ran while the node was active. Disabled comes all
    // the same, since Enabled had.
    EXPECT_EQ(TakeTrace(), (Story{"pan disabled"})) << "it was gone before it could start";
    kitchen.SetActive(true);
    scene.Frame(0.1);
    // Created isn't repeated on a second activation, and the start that was missed is made up for.
    EXPECT_EQ(TakeTrace(), (Story{"pan enabled", "pan started", "pan update", "pan late"}));
}

TEST_F(LifeTest, DestroyInvalidatesAtOnceAndNotifiesAtTheEndOfTheFrame)
{
    Node& table = Node::New("table");
    Node& cup = Node::New("cup", &table);
    Witness& onCup = cup.Add<Witness>();
    Node& knife = Node::New("knife", &table);
    // Must not get its turn: the cup updates first and destroys the knife, which then has neither
    // an update nor a late update.
    knife.Add<Witness>().onUpdate = [&] {
        if (!cup.IsDestroyed()) cup.Destroy();
    };
    const Ref<Node> held = &cup;
    const Ref<Witness> heldPart = &onCup;
    onCup.onUpdate = [&] {
        knife.Destroy();
        EXPECT_EQ(table.Children(), std::vector<Node*>{&cup}) << "layouts in this frame must not count it";
    };
    scene.Frame(0.1);
    // The knife's last two callbacks come after the cup's late update, although it was destroyed
    // during the cup's update. Its place among the table's children was lost at once.
    EXPECT_EQ(TakeTrace(), (Story{"cup created", "cup enabled", "knife created", "knife enabled", "cup started",
                                  "knife started", "cup update", "cup late", "knife disabled", "knife destroyed"}));
    EXPECT_TRUE(held && heldPart);

    // This lambda is stored in the very component it destroys. The references are empty as soon as
    // DestroyNow returns, yet the object's memory has to last until the update is over, since the
    // following lines still use what the lambda captured.
    onCup.onUpdate = [&] {
        cup.DestroyNow();
        EXPECT_FALSE(held || heldPart);
        EXPECT_EQ(trace.back(), "cup destroyed");
        cup.Destroy(); // twice does no harm
    };
    scene.Frame(0.1);
    // DestroyNow gives both last callbacks before it returns, so the late update of this frame is
    // left out.
    EXPECT_EQ(TakeTrace(), (Story{"cup update", "cup disabled", "cup destroyed"}));
    // The new node may get the address of the cup. A reference that compared addresses alone would
    // then seem to hold the plate.
    EXPECT_NE(&Node::New("plate"), held.Get()) << "also where the memory is used again";
}

TEST_F(LifeTest, CallbacksMayAddAndRemoveComponents)
{
    Node& pan = Node::New("pan");
    Witness& first = pan.Add<Witness>();
    first.mark = "1";
    // Adds a second component in the first frame and destroys it in the next, each time while the
    // node's components are being updated.
    first.onUpdate = [&] {
        if (pan.Components().size() == 1)
            pan.Add<Witness>().mark = "2";
        else
            pan.Components()[1]->Destroy();
    };
    TakeTrace();
    scene.Frame(0.1);
    // The newcomer is created within the update, before its mark is set. It is started and gets
    // its late update in the same frame, but its first update would come only in the next.
    EXPECT_EQ(TakeTrace(), (Story{"pan1 started", "pan1 update", "pan created", "pan enabled", "pan2 started",
                                  "pan1 late", "pan2 late"}));
    scene.Frame(0.1);
    // Destroyed by its neighbour before its turn, the second component gets no update at all.
    EXPECT_EQ(TakeTrace(), (Story{"pan1 update", "pan1 late", "pan2 disabled", "pan2 destroyed"}));
}

TEST_F(LifeTest, ReferencesInACopyPointIntoIt)
{
    Node& outside = Node::New("outside");
    Node& tray = Node::New("tray");
    Node& cup = Node::New("cup", &tray);
    // One reference leads to a node that is copied along, the other to one that isn't. Only the
    // first may be turned to its counterpart in the copy.
    cup.Add<Witness>().ally = &tray;
    tray.Add<Witness>().ally = &outside;
    tray.Get<Witness>()->mark = "!";

    Node& copy = tray.Copy(&outside);
    EXPECT_EQ(copy.Name(), "tray(Clone)");
    EXPECT_EQ(copy.Parent(), &outside);
    EXPECT_EQ(copy.Find("cup")->Get<Witness>()->ally, &copy) << "inside the copy";
    EXPECT_EQ(copy.Get<Witness>()->ally, &outside) << "outside of it";
    EXPECT_EQ(copy.Get<Witness>()->mark, "!");
}

TEST_F(LifeTest, NodesAreFoundByPathAndKind)
{
    Node& tray = Node::New("tray");
    Node& cup = Node::New("cup", &tray);
    Node& spoon = Node::New("spoon", &cup);
    spoon.Add<Witness>();
    cup.SetActive(false);

    EXPECT_EQ(tray.Find("cup/spoon"), &spoon);
    EXPECT_EQ(tray.Find(""), &tray);
    // A path starts with a direct child; deeper nodes aren't searched by their bare name.
    EXPECT_EQ(tray.Find("spoon"), nullptr);
    EXPECT_EQ(tray.GetBelow<Witness>(), nullptr);
    EXPECT_EQ(cup.GetBelow<Witness>(), spoon.Get<Witness>()) << "active is judged from where the search begins";
    EXPECT_EQ(scene.Find<Witness>(Node::Which::All), spoon.Get<Witness>());

    // The spoon lies below the tray, so this would close a circle. The call leaves the tray
    // without a parent.
    tray.SetParent(&spoon);
    EXPECT_EQ(tray.Parent(), nullptr) << "nothing can lie inside itself";
}

TEST_F(LifeTest, PositionsFollowParentsAndAnchors)
{
    Node& panel = Node::New("panel");
    panel.SetSize({400, 200});
    panel.SetScale(0.01f);
    panel.SetPosition({3, 1, 0});

    struct Case
    {
        Node::Anchors anchors;
        Vec2 pivot, at, sizeDelta;
        Vec2 position, size;
    };
    // At scale 0.01 a point of the panel is a hundredth of a world unit. The first child sits 10
    // and 20 points from the centre, so at 3 + 0.1 and 1 + 0.2. The second hangs from the upper
    // right corner: 200 - 10 points give 3 + 1.9. Where anchors lie apart, the size delta is added
    // to their distance: 400 - 20 = 380 wide and 200 - 40 = 160 high.
    const Case cases[] = {
        {{{0.5f, 0.5f}, {0.5f, 0.5f}}, {0.5f, 0.5f}, {10, 20}, {30, 40}, {3.1f, 1.2f}, {30, 40}},
        {{{1, 1}, {1, 1}}, {1, 1}, {-10, -10}, {30, 40}, {4.9f, 1.9f}, {30, 40}},
        {{{0, 0}, {1, 1}}, {0.5f, 0.5f}, {0, 0}, {-20, -40}, {3, 1}, {380, 160}},
        {{{0, 0}, {1, 0}}, {0, 0}, {5, 5}, {-10, 50}, {1.05f, 0.05f}, {390, 50}},
    };
    for (const Case& wanted : cases)
    {
        Node& child = Node::New("child", &panel);
        child.SetAnchors(wanted.anchors);
        child.SetPivot(wanted.pivot);
        child.SetAt(wanted.at);
        child.SetSizeDelta(wanted.sizeDelta);
        EXPECT_NEAR(child.Position().x, wanted.position.x, 1e-4);
        EXPECT_NEAR(child.Position().y, wanted.position.y, 1e-4);
        EXPECT_EQ(child.Size(), wanted.size);

        // Without the panel the child must take over its scale, or it would become a hundred times
        // as large.
        child.SetParent(nullptr, Node::Keep::WorldPlace);
        EXPECT_NEAR(child.Position().x, wanted.position.x, 1e-4) << "it stays where it was";
        EXPECT_NEAR(child.WorldScale().x, 0.01f, 1e-6);
    }
}

TEST_F(LifeTest, WrongLinesOfATemplateAreNamedAndTheRestLoads)
{
    // The friend of "a" is a node that comes later in the text, so paths can be resolved only when
    // the whole tree is there.
    const auto made = Template::Parse("menu.prefab", R"(<node name="menu" size="100,50">
  <node name="a" Witness.mark="x" Witness.friend="b/c"/>
  <node name="b" at="1;2" Nobody.x="1"
        Witness.hat="red"><node name="c"/></node>
  <oven/>
  <node name="d" Witness.friend="nowhere" at="3,4"/>
</node>)");
    ASSERT_TRUE(made);
    const Node& menu = made->Instantiate();
    EXPECT_EQ(menu.Find("a")->Get<Witness>()->ally, menu.Find("b/c"));
    EXPECT_EQ(menu.Find("d")->At(), (Vec2{3, 4}));

    // The wrong "hat" stands on the fourth line but is reported for the third, where its element
    // begins.
    const std::pair<const char*, const char*> problems[] = {
        {"menu.prefab:3: at=\"1;2\"", "two numbers"},
        {"menu.prefab:3: Nobody", "the name of a component"},
        {"menu.prefab:3: Witness.hat", "a field of Witness"},
        {"menu.prefab:5: <oven>", "a component"},
        {"menu.prefab:6: friend=\"nowhere\"", "the path of a node"},
    };
    // Has to stop the test when it fails, because the loop indexes the problems by the number of
    // logged lines.
    ASSERT_EQ(logged.size(), std::size(problems));
    for (std::size_t i = 0; i < logged.size(); i++)
    {
        EXPECT_TRUE(logged[i].starts_with(problems[i].first)) << logged[i];
        EXPECT_NE(logged[i].find(problems[i].second), std::string::npos) << logged[i];
    }
}
