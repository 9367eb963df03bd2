/*
 * Runs a table of texts with numbered places through the function that fills them in; a malformed
 * text or a number without a value gives no result.
 */
#include "engine/base/Format.h"

#include <gtest/gtest.h>

TEST(FormatTest, PutsValuesIntoTexts)
{
    // In "{{{0}}}" the doubled braces print as single ones around the 7. Inserted values aren't
    // searched for places again.
    const std::tuple<const char*, std::vector<std::string>, std::optional<std::string>> cases[] = {
        {"{1} of {0}, {1}!", {"40", "7"}, "7 of 40, 7!"},
        {"{{{0}}}", {"7"}, "{7}"},
        {"none", {"7"}, "none"},
        {"{0}", {"{1}", "x"}, "{1}"},
        {"{1}", {"7"}, std::nullopt},
        {"{0", {"7"}, std::nullopt},
        {"0}", {"7"}, std::nullopt},
        {"{}", {"7"}, std::nullopt},
        {"{-1}", {"7"}, std::nullopt},
        {"{99999999999999999999}", {"7"}, std::nullopt},
    };
    for (const auto& [text, values, expected] : cases) EXPECT_EQ(FillIn(text, values), expected) << text;
    EXPECT_EQ(Format("{0} x {1} = {2}", "Tea", 2, 1.5), "Tea x 2 = 1.5");
}
