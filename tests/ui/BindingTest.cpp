#include "SceneTest.h"

#include "engine/assets/Assets.h"
#include "engine/base/ClassName.h"
#include "engine/scene/Template.h"
#include "engine/ui/Text.h"
#include "ui/binding/ZQUIButton.h"
#include "ui/registry/Screens.h"

namespace
{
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
        b.Optional("badge", badge);
        b.Button("order", [] { throw std::runtime_error("sold out"); });
    }
    Ref<PriceTag> tag;
    Ref<Node> badge;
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
    EXPECT_EQ(Missing(menu, MenuWith(R"(<node name="tag"/>)")), (Story{"tag/price", "order"}));
}

TEST_F(BindingTest, AFailingHandlerIsLoggedWithItsClassAndPath)
{
    Menu menu;
    BindNodeAndEvent(menu, MenuWith(R"(<node name="tag"/><node name="order"/>)"))[0]->SimTouched();
    EXPECT_EQ(logged, Story{"[ZQUIButtonAttribute:order][Menu], Error:sold out"});
}

TEST_F(BindingTest, EveryDialogFindsItsNodes)
{
    int checked = 0;
    for (const ScreenClass& screen : Screens::all.Members())
    {
        if (!screen.makeDialog) continue;
        const auto made = Assets::LoadTemplate(screen.prefab);
        ASSERT_TRUE(made) << screen.prefab;
        EXPECT_EQ(Missing(*screen.makeDialog(), made->Instantiate()), Story{}) << screen.name;
        checked++;
    }
    EXPECT_GT(checked, 0);
}

TEST_F(BindingTest, EveryTemplateLoadsAndItsComponentsFindTheirNodes)
{
    Node& hidden = Node::New("hidden"); // so that nothing in them starts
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
        root.Destroy();
    }
    EXPECT_GT(checked, 0);
    EXPECT_EQ(logged, Story{});
}
