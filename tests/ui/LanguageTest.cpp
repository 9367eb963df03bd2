/*
 * Covers how the starting language is picked and how the texts on a screen follow a change. The
 * fixture puts a plain string in place of the stored choice and sets LANG as the device's
 * language, so a test controls both inputs. The tests build small screens from markup, start or
 * switch the manager, and read back the texts, the fonts and the stored choice.
 */
#include "AssetsTest.h"

#include "engine/base/Folders.h"
#include "engine/base/Format.h"
#include "engine/scene/Template.h"
#include "engine/ui/Text.h"
#include "ui/language/ZQLanguageManager.h"
#include "ui/language/ZQUILangText.h"

#include <filesystem>
#include <set>

namespace
{
// The manager is constructed here but not initialised: each test calls Init when it needs to, as
// one of them wants its screen to be there before any language is.
class LanguageTest : public AssetsTest
{
protected:
    LanguageTest()
    {
        setenv("LANG", "en_GB.UTF-8", 1);
        // Both hooks use the same string, so a test can preset the choice before Init and see
        // afterwards what SetLanguage stored.
        Replace(ZQLanguageManager::loadChoice, [this] { return choice; });
        Replace(ZQLanguageManager::saveChoice, [this](const std::string& lan) { choice = lan; });
    }
    // LANG belongs to the whole process, so it is set to a neutral value again for the tests that
    // run after this one.
    ~LanguageTest() override { setenv("LANG", "C.UTF-8", 1); }

    static Node& Show(const std::string& nodes)
    {
        return Template::Parse("screen.prefab", "<node name=\"screen\">" + nodes + "</node>")->Instantiate();
    }
    static Text& TextAt(const Node& screen, const char* path) { return *screen.Find(path)->Get<Text>(); }

    std::string choice;
    ZQLanguageManager manager;
};
} // namespace

TEST_F(LanguageTest, StartsInTheChosenLanguageElseInTheDevices)
{
    struct Case
    {
        const char *choice, *device, *expected;
    };
    // A stored choice comes before the device: " fr " wins over German, blanks and all. "../en"
    // isn't a known language, so the device's Korean counts. Portuguese from Portugal gets ptbr, a
    // bare zh means zhcn, Hong Kong and Taiwan share zhtw, and a device language without a table,
    // such as fil, ends in English.
    constexpr Case Cases[] = {
        {" fr ", "de_DE.UTF-8", "fr"}, {"", "pt_PT.UTF-8", "ptbr"},    {"", "de.UTF-8", "ger"},
        {"", "ja_JP.UTF-8", "jp"},     {"", "zh_CN.UTF-8", "zhcn"},    {"", "zh", "zhcn"},
        {"", "zh_HK.UTF-8", "zhtw"},   {"", "zh_TW.UTF-8", "zhtw"},    {"", "C.UTF-8", "en"},
        {"", "fil_PH.UTF-8", "en"},    {"../en", "ko_KR.UTF-8", "ko"},
    };
    for (const Case& c : Cases)
    {
        choice = c.choice;
        setenv("LANG", c.device, 1);
        ZQLanguageManager started;
        started.Init();
        EXPECT_EQ(started.CurrentLan(), c.expected) << c.choice << "/" << c.device;
        // CurrentLan alone would only prove the name; a text other than its bare id shows that a
        // table was loaded too.
        EXPECT_NE(started.GetLanString(9100001), "Lan_9100001");
    }
}

TEST_F(LanguageTest, EachLanguageOfTheTextsCanBeChosen)
{
    std::set<std::string> written, known;
    for (const auto& file : std::filesystem::directory_iterator(Folders::Art("/Assets/Duviriz/CDLan")))
        written.insert(file.path().stem());
    // Comparing whole sets catches both mistakes: a file that isn't listed and a listed language
    // without a file. "fr", for instance, becomes CD9_Lan_fr, the stem of its JSON file.
    for (const std::string_view language : ZQLanguageManager::Languages) known.insert(Format("CD9_Lan_{0}", language));
    EXPECT_EQ(known, written) << "ZQLanguageManager::Languages, and those of art/texts.mjs";
}

TEST_F(LanguageTest, AllTextsFollowAChangeAtOnce)
{
    // The first node supplies the fonts by script. "hidden" is inactive, to show that such texts
    // follow as well, "name" has no id, and "combo" opts out of the usual font replacement and
    // brings its own fonts by language.
    const Node& screen = Show(R"(
        <node ZQLanguageFontManager.fonts="Latin: Baloo2; Japanese: NotoJP"/>
        <text name="title" style="title" ZQUILangText.id="9301022"/>
        <text name="hidden" style="body" ZQUILangText.id="9100081" active="false"/>
        <text name="name" add="ZQUILangText"/>
        <text name="combo" ZQUILangText.replace-font="false" ZQUILangSpriteFont.default="Baloo2-Heavy" ZQUILangSpriteFont.fonts="jp: NotoKR"/>)");
    // The argument arrives before there is a text to put it into, so the component has to keep it
    // until Init, and again for the switch to Japanese.
    screen.Find("title")->Get<ZQUILangText>()->OnSetText(7);
    screen.Find("name")->Get<ZQUILangText>()->SetText("Mia");
    int changes = 0;
    // The count of one expected at the end leaves room for the first switch only: Init mustn't
    // call this, nor the repeated SetLanguage.
    manager.Delegate = [&] { changes++; };

    manager.Init();
    EXPECT_EQ(TextAt(screen, "title").GetText(), "Level 7") << "opened before there was a language";
    // A copy has to carry the argument along, or it would lose the 7.
    EXPECT_EQ(screen.Find("title")->Copy().Get<Text>()->GetText(), "Level 7");
    EXPECT_EQ(TextAt(screen, "title").FontOfFamily(), "Baloo2-Heavy");
    EXPECT_EQ(TextAt(screen, "combo").FontOfFamily(), "Baloo2-Heavy");

    int completed = 0;
    for (int i = 0; i < 2; i++) manager.SetLanguage("jp", [&] { completed++; });
    EXPECT_EQ(TextAt(screen, "title").GetText(), "レベル 7");
    // The language changes the family but the style keeps its weight: the title goes from
    // Baloo2-Heavy to NotoJP-Heavy, while the body text gets plain NotoJP.
    EXPECT_EQ(TextAt(screen, "title").FontOfFamily(), "NotoJP-Heavy");
    EXPECT_EQ(TextAt(screen, "hidden").GetText(), "はい");
    EXPECT_EQ(TextAt(screen, "hidden").FontOfFamily(), "NotoJP");
    EXPECT_EQ(TextAt(screen, "name").GetText(), "Mia");
    EXPECT_EQ(TextAt(screen, "combo").FontOfFamily(), "NotoKR");
    EXPECT_EQ(choice, "jp");
    // Callers may wait for the callback, so it also runs when the language was the current one
    // already.
    EXPECT_EQ(completed, 2);
    EXPECT_EQ(changes, 1) << "the second time it was Japanese already";
}

TEST_F(LanguageTest, ALanguageThatDoesNotLoadChangesNothing)
{
    manager.Init();
    const Node& screen = Show(R"(<text name="yes" ZQUILangText.id="9100081"/>)");
    // The French table is in turn empty, cut off, an array, without data and with fields of the
    // wrong type. The other two names below aren't languages at all, so they fail whatever the
    // file holds.
    for (const char* broken : {"", "{\"data\":", "[]", "{}", R"({"data":[{"id":"one","lan":2}]})"})
    {
        Write("Assets/Duviriz/CDLan/CD9_Lan_fr.json", broken);
        for (const char* lan : {"fr", "nonsense", ""})
        {
            bool isComplete = false;
            manager.SetLanguage(lan, [&] { isComplete = true; });
            EXPECT_TRUE(isComplete) << "the callback runs either way";
            EXPECT_EQ(TextAt(screen, "yes").GetText(), "Yes");
            EXPECT_EQ(manager.CurrentLan(), "en");
            // A language that failed mustn't be stored, or the next start would try it again.
            EXPECT_EQ(choice, "");
        }
    }

    // The last broken table is still in place, so this is a start whose stored choice can't be
    // loaded.
    choice = "fr";
    ZQLanguageManager started;
    started.Init();
    EXPECT_EQ(started.GetLanString(9100081), "Yes") << "falls back to English";
}

TEST_F(LanguageTest, ARefreshReplacesALiteralWhenThereIsAnId)
{
    manager.Init();
    const Node& screen = Show(R"(<text name="button" ZQUILangText.id="9100081"/>)");
    const Text& text = TextAt(screen, "button");
    ZQUILangText& langText = *screen.Find("button")->Get<ZQUILangText>();
    // With an id set, the literal lasts only until the next refresh, which puts the table's text
    // back. Setting the id to 0 below is what lets a literal stay.
    langText.SetText("01:30");
    Run(0.1);
    EXPECT_EQ(text.GetText(), "Yes");
    langText.OnSetLanCfgId(0);
    langText.SetText("01:30");
    Run(0.1);
    EXPECT_EQ(text.GetText(), "01:30");
    langText.OnSetLanCfgId(12);
    Run(0.1);
    EXPECT_EQ(text.GetText(), "Lan_12") << "a missing id is visible";
}

TEST_F(LanguageTest, ATextIsNewInTheVeryFrameThatSetsIt)
{
    manager.Init();
    const Node& screen = Show(R"(<text name="button" ZQUILangText.id="9100081"/>)");
    // The id changes in the middle of a frame, from a resumed task. Run(0) then gives no time to
    // catch up, so the refresh has to come after the tasks within the same frame.
    const auto change = [](ZQUILangText& text) -> Task<> {
        co_await NextFrame();
        text.OnSetLanCfgId(12);
    };
    change(*screen.Find("button")->Get<ZQUILangText>());
    Run(0);
    EXPECT_EQ(TextAt(screen, "button").GetText(), "Lan_12");
}
