/*
 * Loads the game's own templates and checks that they do so without errors, that animator states
 * show the right parts and that palette colours reach them. KitTest builds nodes from short XML
 * around the kit templates, and the tests compare the names of the shown children or the colours.
 * They read real assets, so a change to a kit template can call for a change here.
 */
#include "SceneTest.h"

#include "engine/animation/Animator.h"
#include "engine/assets/Assets.h"
#include "engine/base/Folders.h"
#include "engine/scene/Template.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"

#include <filesystem>

class KitTest : public SceneTest
{
protected:
    static Node& Make(const std::string& xml) { return Template::Parse("screen.prefab", xml)->Instantiate(); }

    static std::string ShownChildren(const Node& node)
    {
        std::string names;
        // The names follow the order of the children, and the expected lists have to keep to it.
        for (const Node* child : node.Children())
            if (child->IsActive()) names += (names.empty() ? "" : " ") + child->Name();
        return names;
    }
};

TEST_F(KitTest, AllTemplatesOfTheGameLoadWithoutErrors)
{
    const std::filesystem::path game = Folders::Game();
    for (const auto& file : std::filesystem::recursive_directory_iterator(game / "Assets"))
        if (file.path().extension() == ".prefab")
            EXPECT_TRUE(Assets::LoadTemplate(file.path().lexically_relative(game).string())) << file;
    // Covers complaints that are logged without making a load fail.
    EXPECT_EQ(logged, Story());
}

TEST_F(KitTest, AStateShowsItsOwnPartsWhicheverStateCameBefore)
{
    using States = std::vector<std::pair<std::string, std::string>>;
    const std::pair<std::string, States> cases[] = {
        {"reward_cell",
         {{"normal", "light item"},
          {"locked", "light item lock"},
          {"ready", "light ready item btn_claim"},
          {"claimed", "light claimed item check"}}},
        {"cost_button",
         {{"coins", "iconCoin num"}, {"diamonds", "iconDiamond num"}, {"ad", "iconAd text"}, {"free", "text"}}},
        {"button_red", {{"enabled", "Text"}, {"disabled", "disabled Text"}}},
    };
    // Tries each ordered pair, a state with itself included, so four states give 16 runs. A state
    // that only switches its own parts on would pass from a fresh start but not here: from ready
    // to normal, btn_claim has to go.
    for (const auto& [part, states] : cases)
        for (const auto& [before, shownBefore] : states)
            for (const auto& [state, shown] : states)
            {
                Node& node = Make("<use template='kit/" + part + "' Animator.start='" + before + "'/>");
                EXPECT_EQ(ShownChildren(node), shownBefore) << part << " starts as " << before;
                // No frame runs between Play and the check, and switching the node off and on must
                // not bring back the state it started in.
                node.Get<Animator>()->Play(state);
                node.SetActive(false);
                node.SetActive(true); // as when a dialog comes back
                EXPECT_EQ(ShownChildren(node), shown) << part << " from " << before << " to " << state;
            }
}

TEST_F(KitTest, PartsTakeTheNearestPaletteAndKeepTheirAlpha)
{
    const Node& screen = Make(R"(<node>
        <use name="outside" template="kit/plate"/>
        <node name="event" Palette.dark="#0000ff" Palette.light="#00ff00">
          <use template="kit/title"/>
          <image name="veil" color="#00000080" Tint.color="dark"/>
          <node name="row" Palette.dark="#ff0000"><use template="kit/plate" active="false"/></node>
        </node></node>)");
    // The plate begins inactive, so it has to find its colour when it appears later, and from row,
    // which is nearer than event.
    screen.Find("event/row/plate")->SetActive(true);

    const auto colorAt = [&](const char* path) { return screen.Find(path)->Get<Image>()->GetColor().ToText(); };
    // Sends the expected colour through Color and ToText as well, so that both sides are in the
    // same notation.
    const auto written = [](const char* text) {
        Color color;
        Color::Parse(text, color);
        return color.ToText();
    };
    EXPECT_EQ(colorAt("outside/face"), written("#5b3216"));
    EXPECT_EQ(colorAt("event/veil"), written("#0000ff80"));
    EXPECT_EQ(colorAt("event/row/plate/face"), written("#ff0000"));
    const Text& title = *screen.Find("event/title/Text")->Get<Text>();
    // The title's outline takes dark and its rim light, both from event.
    EXPECT_EQ(title.OutlineColor(), (Color{0, 0, 1, 1}));
    EXPECT_EQ(title.RimColor(), (Color{0, 1, 0, 1}));
}
