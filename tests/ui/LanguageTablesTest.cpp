/*
 * Validates the language tables as data: their placeholders, the glyphs that their texts need and
 * the ids that templates refer to. TableOf reads a table straight from its JSON, so the tests can
 * go through the languages without switching the current one. Failures name the language and,
 * where there is one, the row or template.
 */
#include "SceneTest.h"

#include "engine/assets/Assets.h"
#include "engine/base/Folders.h"
#include "engine/drawing/Fonts.h"
#include "engine/scene/Template.h"
#include "ui/language/ZQLanguageFontManager.h"
#include "ui/language/ZQLanguageManager.h"
#include "ui/language/ZQUILangText.h"

#include <filesystem>
#include <set>

namespace
{
// A table that can't be loaded is recorded as a failure but still returned, so callers have to
// cope with an empty one. It is EXPECT because ASSERT can't be used in a function that returns a
// value.
CD_LanCfg::Helper TableOf(std::string_view lan)
{
    const std::string address = "Assets/Duviriz/CDLan/CD9_Lan_" + std::string(lan) + ".json";
    CD_LanCfg::Helper table;
    EXPECT_TRUE(table.LoadJsonFromString(Assets::LoadText(address).value_or(""), address));
    table.CacheLanCfg(address);
    return table;
}
} // namespace

using LanguageTables = SceneTest;

TEST_F(LanguageTables, HaveOnlyPlaceholdersThatCanBeFilledIn)
{
    for (const std::string_view lan : ZQLanguageManager::Languages)
    {
        const CD_LanCfg::Helper table = TableOf(lan);
        // Without this an empty table would pass, as the loop below would have nothing to check.
        ASSERT_FALSE(table.data.empty()) << lan;
        for (const CD_LanCfg& row : table.data) EXPECT_TRUE(FillIn(row.lan, {"", "", ""})) << lan << " " << row.id;
    }
}

TEST_F(LanguageTables, HaveFontsForAllTheirGlyphs)
{
    Assets::LoadTemplate("Assets/Duviriz/UI_Pub/Prefab/ui_root.prefab")->Root().Find("Fonts")->Copy();
    Fonts::Forget(); // so that missing glyphs are reported again
    std::set<std::string> fonts;
    for (const std::string_view lan : ZQLanguageManager::Languages)
    {
        const CD_LanCfg::Helper table = TableOf(lan);
        const std::string font = ZQLanguageFontManager::Instance()->GetLanguageFont(table.GetStringById(9999999));
        fonts.insert(font);
        // The layouts themselves are thrown away: what counts is whether making them logs a
        // missing glyph, in the normal or the heavy weight.
        for (const CD_LanCfg& row : table.data)
            for (const char* weight : {"", "-Heavy"}) Fonts::Layout(row.lan, {.font = font + weight}, 0, 1);
        EXPECT_EQ(logged, std::vector<std::string>()) << lan;
        logged.clear();
    }
    // Languages may share a font, so this counts distinct names.
    EXPECT_EQ(fonts.size(), 6u);
}

TEST_F(LanguageTables, HaveEveryTextThatATemplateNames)
{
    // Only English is looked at, so an id that is missing just from another language goes
    // unnoticed here.
    const CD_LanCfg::Helper table = TableOf("en");
    int texts = 0;
    const std::filesystem::path folder = Folders::Game();
    for (const auto& file : std::filesystem::recursive_directory_iterator(folder / "Assets"))
    {
        if (file.path().extension() != ".prefab") continue;
        const std::string address = file.path().lexically_relative(folder);
        const auto screen = Assets::LoadTemplate(address);
        if (!screen) continue;
        for (const ZQUILangText* text : screen->Root().AllBelow<ZQUILangText>(Node::Which::All))
        {
            // Texts with an id of zero or less don't name a row, so there is nothing to look up.
            if (text->LanCfgId() <= 0) continue;
            texts++;
            // A lookup without a row gives "Lan_" and the id, such as Lan_12, so the prefix marks
            // a miss.
            EXPECT_FALSE(table.GetStringById(text->LanCfgId()).starts_with("Lan_"))
                << address << " " << text->GetNode().Path() << " " << text->LanCfgId();
        }
    }
    // Guards against a walk that finds no templates or no ids and so passes without checking
    // anything.
    EXPECT_GT(texts, 0);
}
