/*
 * Checks how addresses lead to files, sprites and textures. The first fixture builds a small pack
 * in a temporary folder, with files and an atlas, to see which addresses it may answer and which
 * sprite a short name means. The second starts with as few atlas pages loaded as possible and
 * watches them come and go, by ending frames by hand and changing the static budget, which it puts
 * back afterwards.
 */
#include "SceneTest.h"

#include "engine/assets/Assets.h"
#include "engine/assets/AtlasPage.h"
#include "engine/assets/Sprite.h"
#include "engine/base/Folders.h"
#include "engine/base/Format.h"
#include "engine/drawing/Texture.h"
#include "engine/scene/Template.h"
#include "engine/system/Files.h"
#include "engine/ui/Image.h"

#include <filesystem>

namespace
{
// An installed pack for "Assets/Duviriz/Isle/", which also carries a file and a sprite that aren't its own.
class AssetPackTest : public SceneTest
{
protected:
    AssetPackTest()
    {
        // The second file lies outside the bundle the pack is registered for, so its text must
        // never be served.
        for (const char* file : {"Assets/Duviriz/Isle/note.txt", Styles})
        {
            Files::MakeFolder(std::filesystem::path(m_folder + "/" + file).parent_path());
            Files::Write(m_folder + "/" + file, "from the pack");
        }
        std::filesystem::copy(Folders::Art("/atlas/Act_PiggyBank-page-0.png"), m_folder + "/page.png");
        std::string sprites;
        // Joins the entries of a JSON object, with a comma before each but the first. The width of
        // 777 serves as a mark: a sprite of that width came from this pack.
        for (const char* name :
             {"Isle/map/Sprites/bg", "Isle/page/Sprites/bg", "Isle/page/Sprites/btn_close", "UI_Pub/Sprites/kit/white"})
            sprites += (sprites.empty() ? "\"Assets/Duviriz/" : ",\"Assets/Duviriz/") + std::string(name) +
                       R"(.png":{"page":0,"x":0,"y":0,"w":7,"h":7,"width":777,"height":7})";
        Files::Write(m_folder + "/sprites.json",
                     R"({"pages":[{"file":"page.png","width":8,"height":8}],"sprites":{)" + sprites + "}}");
        // A pack names the bundles it answers for and the folder in which it is installed.
        Assets::SetPacks({{{"Assets/Duviriz/Isle/"}, m_folder}});
    }
    ~AssetPackTest() override
    {
        // The packs go first, as they refer to files in the folder that is removed next.
        Assets::SetPacks({});
        Files::Remove(m_folder);
    }

    static constexpr const char* Styles = "Assets/Duviriz/UI_Pub/Fonts/styles.xml";

private:
    std::string m_folder = testing::TempDir() + "isle";
};

class AtlasPageTest : public testing::Test
{
protected:
    AtlasPageTest()
    {
        // The budget is static, and so are the pages that earlier tests loaded. With no budget the
        // first end of a frame may still spare what that frame showed; the second finds nothing
        // shown and lets those pages go.
        AtlasPage::budget = 0;
        AtlasPage::EndFrame();
        AtlasPage::EndFrame();
        AtlasPage::budget = m_budget;
    }
    ~AtlasPageTest() override { AtlasPage::budget = m_budget; }

    // Asks for the texture, which counts as showing it in this frame. A weak pointer tells when
    // the page is released without keeping it alive.
    static std::weak_ptr<const void> Draw(const Sprite* sprite) { return sprite->GetTexture()->Life(); }

    const Sprite* card = Sprite::Load("Assets/Duviriz/GameMap/base/Texture/world_card_3.png");
    const Sprite* pan = Sprite::Load("Assets/Duviriz/RidurovOzaze_1_1/Sprites/pan_1.png");
    const Sprite* button = Sprite::Load("btn_close");

private:
    // Members are initialized before the body of the constructor runs, so this holds the budget
    // from before it was set to 0.
    std::size_t m_budget = AtlasPage::budget;
};
} // namespace

TEST(AddressTest, CantLeaveTheAssets)
{
    EXPECT_TRUE(Assets::FileOf("Assets/Duviriz/UI_Pub/Fonts/styles.xml"));
    // Steps upward, paths from elsewhere or from the root, "." and empty parts, and folders
    // without a file are all refused.
    for (const char* address : {"Assets/../CMakeLists.txt", "Assets/Duviriz/../../CMakeLists.txt", "CMakeLists.txt",
                                "/etc/passwd", "Assets/./x", "Assets//etc/passwd", "", "Assets/", "Assets/Duviriz"})
        EXPECT_FALSE(Assets::FileOf(address)) << address;

    std::vector<std::string> logged;
    const Log::Listener listener([&](LogLevel, std::string_view line) { logged.emplace_back(line); });
    // A missing file gives no value, which differs from an empty text, and a line in the log.
    EXPECT_FALSE(Assets::LoadText("Assets/missing.txt"));
    EXPECT_EQ(logged.size(), 1u) << "none, and one line";
}

TEST_F(AssetPackTest, ServesItsOwnAddressesAndNoOthers)
{
    EXPECT_EQ(Assets::LoadText("Assets/Duviriz/Isle/note.txt"), "from the pack");
    EXPECT_TRUE(Sprite::Load("Assets/Duviriz/Isle/map/Sprites/bg.png")->GetTexture());
    // The pack has a file at this address too, but its bundle doesn't cover it, so the game's own
    // text is read.
    EXPECT_NE(Assets::LoadText(Styles), "from the pack");
    EXPECT_NE(Sprite::Load("white")->Size().x, 777);

    // An empty folder stands for a pack that isn't installed. Its addresses then don't exist, even
    // where the game's own assets have a file for them.
    Assets::SetPacks({{{"Assets/Duviriz/GameMap/"}, ""}});
    EXPECT_FALSE(Assets::Exists("Assets/Duviriz/GameMap/base/Prefabs/SceneMain.prefab")) << "not installed yet";
    EXPECT_FALSE(Assets::Exists("Assets/Duviriz/GameMap/base/Texture/world_card_3.png"));
}

TEST_F(AssetPackTest, ATemplateOutsideAPackGetsItsSpritesOnceItIsInstalled)
{
    const std::string overlay = testing::TempDir() + "outside", address = "Assets/icon.prefab";
    Files::MakeFolder(overlay + "/Assets");
    Files::Write(overlay + "/" + address, R"(<image sprite="Assets/Duviriz/Isle/map/Sprites/bg.png"/>)");
    Assets::AddOverlay(overlay);
    // A copy, because SetPacks replaces the packs within the loop.
    const Assets::Pack installed = *Assets::PackOf("Assets/Duviriz/Isle/");
    // First without its folder, then installed. The same template is loaded both times, so a
    // sprite that was missing in the first round must not stay missing in the second.
    for (const Assets::Pack& pack : {Assets::Pack{installed.bundles, ""}, installed})
    {
        Assets::SetPacks({pack});
        EXPECT_EQ(Assets::LoadTemplate(address)->Root().Get<Image>()->GetSprite() != nullptr, pack == installed);
    }
    Assets::RemoveOverlay(overlay);
    Files::Remove(overlay);
}

TEST_F(AssetPackTest, AShortNameIsTheClosestOfTheFeatureElseTheKits)
{
    // Closeness is judged from the template's folder. From Isle/map the "bg" beside it wins; from
    // Isle/Prefab two are equally near, so none is taken. A "btn_close" elsewhere in the feature
    // still comes before the kit's, while a template in GameMap doesn't see it and gets the one of
    // the kit.
    const struct
    {
        const char *templateAt, *name, *found;
    } cases[] = {
        {"Isle/map/Prefab", "bg", "Isle/map/Sprites/bg"},
        {"Isle/page/Prefab", "bg", "Isle/page/Sprites/bg"},
        {"Isle/Prefab", "bg", nullptr}, // ambiguous
        {"Isle/map/Prefab", "btn_close", "Isle/page/Sprites/btn_close"},
        {"Isle/map/Prefab", "white", "UI_Pub/Sprites/kit/white"},
        {"Isle/map/Prefab", "world_card_3", nullptr}, // another feature's
        {"GameMap/base", "btn_close", "UI_Pub/Sprites/kit/btn_close"},
    };
    for (const auto& [templateAt, name, found] : cases)
    {
        const auto made = Template::Parse(Format("Assets/Duviriz/{0}/a.prefab", templateAt),
                                          Format(R"(<image sprite="{0}"/>)", name));
        const Sprite* sprite = made->Root().Get<Image>()->GetSprite();
        // No sprite and an empty expectation both become an empty text, so they can be compared
        // like the others.
        EXPECT_EQ(sprite ? sprite->Address() : "", found ? Format("Assets/Duviriz/{0}.png", found) : "")
            << templateAt << " " << name;
    }
}

TEST_F(AtlasPageTest, GoesWhenNothingShowsItAndComesBack)
{
    const auto map = Draw(card), kit = Draw(button), kitchen = Draw(pan);
    // The card was drawn before the loop and not again. The first round ends the frame that showed
    // it, so its page has to last until the last round and go at the end of that one.
    for (std::uint64_t frame = 0; frame <= AtlasPage::FramesUntilRelease; frame++)
    {
        ASSERT_FALSE(map.expired());
        // Drawn in each frame, so this page never counts as unused.
        Draw(pan);
        AtlasPage::EndFrame();
    }
    EXPECT_TRUE(map.expired());
    EXPECT_FALSE(kit.expired()) << "each screen needs it";
    EXPECT_FALSE(kitchen.expired());
    // The sprite outlives its page, and asking for the texture loads it again.
    EXPECT_TRUE(card->GetTexture());
}

TEST_F(AtlasPageTest, ALoadingScreenSpreadsThemOverFrames)
{
    std::vector<const Sprite*> sprites{card, pan, button};
    for (const char* kitchen : {"1_1", "1_2", "1_3", "1_4"}) // 7 MB each
        sprites.push_back(Sprite::Load(Format("Assets/Duviriz/RidurovOzaze_{0}/Sprites/foreground.png", kitchen)));
    // Counts the textures that are there. Asking is also what requests the missing ones.
    const auto countShown = [&] { return std::ranges::count_if(sprites, &Sprite::GetTexture); };
    // The first count only makes the requests, then the missing pages are loaded, and the second
    // count tells how many were ready within this one frame.
    const auto countAfterLoading = [&] {
        AtlasPage::BeginFrame();
        countShown();
        AtlasPage::LoadMissing();
        const auto count = countShown();
        AtlasPage::EndFrame();
        return count;
    };
    // The limit lasts as long as this object does. The optional allows ending it early, after
    // which the same frame routine loads all seven.
    std::optional<AtlasPage::FewPerFrame> covered(std::in_place);
    EXPECT_EQ(countAfterLoading(), 2) << "those on top";
    covered.reset();
    EXPECT_EQ(countAfterLoading(), 7);
}

TEST_F(AtlasPageTest, OverTheBudgetTheOldestGoFirstAndWhatIsShownNever)
{
    // Each page is shown in a frame of its own, so their ages differ: the map is the oldest, and
    // the kit belongs to the frame still running.
    const auto map = Draw(card);
    AtlasPage::EndFrame();
    const auto kitchen = Draw(pan);
    AtlasPage::EndFrame();
    const auto kit = Draw(button);
    // One byte too few, so releasing a single page is enough and the second oldest must stay.
    AtlasPage::budget = AtlasPage::LoadedBytes() - 1;
    AtlasPage::EndFrame();
    EXPECT_TRUE(map.expired());
    EXPECT_FALSE(kitchen.expired());

    Draw(button);
    // Now nothing fits any more. The kitchen goes, but the button was drawn in this very frame and
    // keeps its page even over the budget.
    AtlasPage::budget = 0;
    AtlasPage::EndFrame();
    EXPECT_TRUE(kitchen.expired());
    EXPECT_FALSE(kit.expired());
}
