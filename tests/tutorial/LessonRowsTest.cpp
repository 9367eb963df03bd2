/*
 * Checks the lesson tables in the game's assets against the step enum and against the table of the
 * chef's places.
 */
#include "AssetsTest.h"

#include "config/CD2_1_Guide_Helper.h"
#include "framework/assets/ZQAsyncLoader.h"
#include "tutorial/overlay/ZQGuideScriptData.h"

using LessonRowsTest = AssetsTest;

// A step without a row would end its lesson at once.
TEST_F(LessonRowsTest, EachStepHasOne)
{
    // Has to stay above the highest step number, because the loop looks only at 1 to 1199.
    constexpr int AfterTheLast = 1200;
    CD2_1_Guide_Helper rows;
    rows.CacheData(AssetKind<TableAsset<CD2_1_Guide>>::Load("Assets/Duviriz/CD/Assets/CD2_1_Guide.asset"));
    for (int number = 1; number < AfterTheLast; number++)
    {
        const auto step = static_cast<Enum_CD2_1_Guide_gt>(number);
        // A number that is no member has an empty name. Comparing the two flags works both ways: a
        // step without a row fails, and so does a row without a step.
        const bool isStep = !MemberName(MembersOf(step), number).empty();
        EXPECT_EQ(rows.GetCD10_GuideById(step) != nullptr, isStep) << number;
    }
}

// Else the chef stands in the middle of the screen, over what she explains.
TEST_F(LessonRowsTest, EachThatPointsAndSpeaksHasAPlaceForTheChef)
{
    const auto steps = AssetKind<TableAsset<CD2_1_Guide>>::Load("Assets/Duviriz/CD/Assets/CD2_1_Guide.asset");
    const ZQGuideScriptData places(AssetKind<TableAsset<ZQGuideScript_Data>>::Load(ZQGuideScriptData::Address));
    for (const CD2_1_Guide& step : steps->data)
    {
        // A step without text, or with ht None, may lack a place, but having one is no error.
        const bool hasPlace = places.GetData(step.gt),
                   needsPlace = step.text > 0 && step.ht != Enum_CD2_1_Guide_ht::None;
        EXPECT_TRUE(hasPlace || !needsPlace) << static_cast<int>(step.gt);
    }
    EXPECT_TRUE(places.GetData(Enum_CD2_1_Guide_gt::None)) << "the steps for new dishes";
}
