/*
 * Puts each text that a lesson row names into the chef's bubble, in each language in turn, and
 * measures it there.
 */
#include "GuideTest.h"
#include "engine/ui/Text.h"
#include "ui/language/ZQLanguageManager.h"

TEST_F(GuideTest, WhatTheChefSaysFitsIntoTwoLinesInEveryLanguage)
{
    constexpr float SmallestText = 0.7f, HeightOfTwoLines = 100;
    ZQLanguageManager::Instance().Init();
    ZQ_Guide::Instance()->GetNode().SetActive(true);
    Part("character").SetActive(true);
    Node& bubble = Part("character/character/Text");
    const auto table = AssetKind<TableAsset<CD2_1_Guide>>::Load("Assets/Duviriz/CD/Assets/CD2_1_Guide.asset");
    for (const std::string_view language : ZQLanguageManager::Languages)
    {
        ZQLanguageManager::Instance().SetLanguageAsync(std::string(language));
        for (const CD2_1_Guide& row : table->data)
        {
            if (row.text < 1) continue;
            bubble.Get<ZQUILangText>()->OnSetLanCfgId(row.text);
            bubble.Get<ZQUILangText>()->RefreshText();
            // A text that still begins with "Lan_" after the refresh stops the test at once, while
            // one that doesn't fit is only noted and the loop goes on.
            ASSERT_FALSE(bubble.Get<Text>()->GetText().starts_with("Lan_")) << language << " " << row.text;
            const Text::Fit fit = bubble.Get<Text>()->Measure();
            // The text may shrink, but not below 0.7: a scale of 0.65 fails even if nothing
            // overflows.
            EXPECT_TRUE(!fit.overflows && fit.scale >= SmallestText && fit.box.Height() < HeightOfTwoLines)
                << language << " " << row.text << " " << bubble.Get<Text>()->GetText();
        }
    }
}
