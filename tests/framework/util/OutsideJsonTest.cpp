/*
 * Checks which texts OutsideJson::Parse accepts, above all that it refuses more than 32 levels of
 * arrays and objects. The cases also show that brackets inside strings don't count and that broken
 * or empty text is discarded.
 */
#include "framework/util/OutsideJson.h"

#include <gtest/gtest.h>

TEST(OutsideJsonTest, RefusesWhatIsNestedTooDeeply)
{
    const auto nested = [](std::size_t depth, const std::string& inside) {
        return std::string(depth, '[') + inside + std::string(depth, ']');
    };
    // A hundred neighbours are only three levels deep, so closing brackets must lower the count
    // again.
    std::string neighbours = "[0";
    for (int i = 0; i < 100; i++) neighbours += ",[{}]";
    // 20 arrays, an object and 20 more arrays make 41 levels. In the sixth case the closing
    // brackets in the string must not lower the count, so 1 + 32 is one too many.
    const std::pair<std::string, bool> cases[] = {{nested(32, "1"), true},
                                                  {nested(33, "1"), false},
                                                  {nested(20, R"({"a":)" + nested(20, "") + "}"), false},
                                                  {neighbours + "]", true},
                                                  {R"(["\\\"[)" + std::string(100, '[') + R"("])", true},
                                                  {R"(["]]]]\\",)" + nested(32, "") + "]", false},
                                                  {"[1", false},
                                                  {"", false}};
    for (const auto& [text, isRead] : cases) EXPECT_EQ(!OutsideJson::Parse(text).is_discarded(), isRead) << text;
}
