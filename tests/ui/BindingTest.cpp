/*
 * Tests how an object's Bind method connects it with a node tree. Binding fills its fields and
 * attaches its handlers, while the check pass only lists the paths that the tree lacks. Small
 * classes here cover a nested widget, an optional node, handlers that throw and dialogs inside
 * other objects. The last two tests run the check over the registered screens that have a dialog
 * and over the prefabs, so a wrong path shows up without anyone opening the screen.
 */
#include "SceneTest.h"

#include "asleep/screens/ZQ_BindExt.h"
#include "engine/assets/Assets.h"
#include "engine/base/ClassName.h"
#include "engine/scene/Template.h"
#include "engine/ui/Text.h"
#include "ui/binding/ZQUIButton.h"
#include "ui/binding/ZQUITouchMask.h"
#include "ui/registry/Screens.h"

namespace
{
// Both a component and a ZQUIObject, so whoever binds a field of this type has its price bound
// too. This is where nested paths such as "tag/price" come from.
class PriceTag final : public Component, public ZQUIObject
{
public:
    void Bind(Binder& b) override { b.Node("price", price); }
    Ref<Text> price;
};

class Menu final : public ZQUIObject
{
public:
    void Bind(Binder& b) override
    {
        b.Node("tag", tag);
        // If this node is missing, the field stays empty and nothing is logged, unlike for tag.
        b.Optional("badge", badge);
        b.Button("order", [] {});
    }
    Ref<PriceTag> tag;
    Ref<Node> badge;
};

// Every kind of handler on one node, and all of them throw.
class BrokenBell final : public ZQUIObject
{
public:
    void Bind(Binder& b) override
    {
        const auto fail = [] { throw std::runtime_error("cracked"); };
        b.Button("bell", fail);
        b.DoubleTouch("bell", fail);
        b.LongTouch("bell", fail, 0.5f);
        b.TouchDown("bell", fail);
        b.TouchUp("bell", fail);
        b.TouchMask("bell", fail);
    }
};

struct KeptTab final : ZQUIDialog
{
    KeptTab() { m_DestoryOnClose = false; }
};
struct BrokenTab final : ZQUIDialog
{
    void Init(Node*) override { throw std::runtime_error("torn"); }
};
struct TabbedMenu final : ZQUIObject
{
    void Bind(Binder& b) override
    {
        // The failing one comes first, so that kept shows whether binding goes on after it.
        b.Dialog("broken", broken);
        b.Dialog("kept", kept);
    }
    std::shared_ptr<BrokenTab> broken;
    std::shared_ptr<KeptTab> kept;
};

class BindingTest : public SceneTest
{
protected:
    static Story Missing(ZQUIObject& target, Node& root)
    {
        return Binder(target, root, Binder::Pass::Check).Run().Missing();
    }
    static Node& MenuWith(const std::string& nodes)
    {
        return Template::Parse("menu.prefab", "<node name=\"menu\">" + nodes + "</node>")->Instantiate();
    }
};
} // namespace

TEST_F(BindingTest, AMissingNodeIsNamedAndGetsAStandIn)
{
    Menu menu;
    BindNodeAndEvent(menu, MenuWith(R"(<node name="order"/>)"));
    ASSERT_EQ(logged.size(), 1u);
    EXPECT_TRUE(logged[0].starts_with("Menu binds \"tag\", which its template lacks")) << logged[0];
    ASSERT_TRUE(menu.tag && menu.tag->price) << "the screen's code goes on without a check";
    EXPECT_FALSE(menu.tag->GetNode().IsActive());
    EXPECT_FALSE(menu.badge);
}

TEST_F(BindingTest, TheCheckLooksIntoWidgets)
{
    Menu menu;
    // The tag exists but has no price below it, and the order is missing altogether. The badge is
    // missing too, but being optional it isn't listed.
    EXPECT_EQ(Missing(menu, MenuWith(R"(<node name="tag"/>)")), (Story{"tag/price", "order"}));
}

TEST_F(BindingTest, AFailingHandlerIsLoggedWithItsClassAndPath)
{
    BrokenBell bell;
    Node& root = MenuWith(R"(<node name="bell"/>)");
    ZQUIButton& button = *BindNodeAndEvent(bell, root)[0];
    PointerEvent pointer;
    // The simulated touch fires Button. The first press gives TouchDown and, released after 0.1 s,
    // TouchUp without a long touch. The second press gives DoubleTouch and then TouchDown, and
    // holding it for 0.6 s passes the 0.5 s of LongTouch.
    button.SimTouched();
    button.OnPointerDown(pointer);
    Run(0.1);
    button.OnPointerUp(pointer);
    button.OnPointerDown(pointer); // the second press of a double tap, held
    Run(0.6);
    root.Find("bell")->Get<ZQUITouchMask>()->OnPointerDown(pointer);

    Story expected;
    for (const char* kind : {"Button", "TouchDown", "TouchUp", "DoubleTouch", "TouchDown", "LongTouch"})
        expected.push_back(std::string("[ZQUI") + kind + "Attribute:bell][BrokenBell], Error:cracked");
    // The touch mask is a component of its own and words its message differently.
    expected.push_back("BindEventTouchMask [BrokenBell] bell, Error:cracked");
    EXPECT_EQ(logged, expected);
}

TEST_F(BindingTest, NodesAndButtonsBindSeparatelyAndFilledFieldsStay)
{
    Menu menu;
    const std::string nodes = R"(<node name="tag"/><node name="order"/>)";
    Node &first = MenuWith(nodes), &second = MenuWith(nodes);
    // Attaches only the handlers; the fields wait for BindObj.
    ZQ_BindExt::BindEvent(first, menu);
    EXPECT_TRUE(first.Find("order")->Get<ZQUIButton>());
    EXPECT_FALSE(menu.tag);

    ZQ_BindExt::BindObj(first, menu);
    // The tag already has a value, so this call leaves it in the first tree. Only overrideAll
    // moves it to the second, and neither call attaches a button there.
    ZQObject::Bind(menu, second);
    EXPECT_EQ(&menu.tag->GetNode(), first.Find("tag"));
    ZQObject::Bind(menu, second, /*overrideAll=*/true);
    EXPECT_EQ(&menu.tag->GetNode(), second.Find("tag"));
    EXPECT_FALSE(second.Find("order")->Get<ZQUIButton>());
}

TEST_F(BindingTest, AKeptSubDialogIsCachedAndAFailingOneIsSkipped)
{
    TabbedMenu menu;
    Node& root = MenuWith(R"(<node name="broken"/><node name="kept"/>)");
    BindNodeAndEvent(menu, root);
    EXPECT_EQ(logged, Story{"ZQUIObject [TabbedMenu]->[broken] Create ZQUIDialog Exception:torn"});
    ASSERT_TRUE(menu.kept);
    EXPECT_EQ(menu.kept->GetNode(), root.Find("kept"));
    // The dialog is in the cache from the moment it is bound, without having been closed first.
    EXPECT_EQ(ZQUIDialogManager::GetCachedDialog<KeptTab>(), menu.kept);
}

TEST_F(BindingTest, EveryDialogFindsItsNodes)
{
    int checked = 0;
    for (const ScreenClass& screen : Screens::all.Members())
    {
        // Such a screen has no dialog object whose paths could be checked.
        if (!screen.makeDialog) continue;
        const auto made = Assets::LoadTemplate(screen.prefab);
        ASSERT_TRUE(made) << screen.prefab;
        EXPECT_EQ(Missing(*screen.makeDialog(), made->Instantiate()), Story{}) << screen.name;
        checked++;
    }
    // Without this the test would also pass if the list were empty.
    EXPECT_GT(checked, 0);
}

TEST_F(BindingTest, EveryTemplateLoadsAndItsComponentsFindTheirNodes)
{
    Node& hidden = Node::New("hidden"); // so that no component starts
    hidden.SetActive(false);
    int checked = 0;
    for (const std::string& address : Assets::Below("Assets/Duviriz"))
    {
        if (!address.ends_with(".prefab")) continue;
        Node& root = Assets::LoadTemplate(address)->Instantiate(&hidden);
        for (Component* component : root.AllBelow<Component>(Node::Which::All))
            if (auto* bound = dynamic_cast<ZQUIObject*>(component))
            {
                EXPECT_EQ(Missing(*bound, component->GetNode()), Story{})
                    << ClassName(typeid(*bound)) << " in " << address;
                checked++;
            }
        // Keeps the hidden node from collecting the instances of all the templates.
        root.Destroy();
    }
    EXPECT_GT(checked, 0);
    EXPECT_EQ(logged, Story{});
}
