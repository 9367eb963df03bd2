#include "KitchenTest.h"

namespace
{
struct Dish
{
    const char *steps, *pans, *plates, *rack;
};

void PrintTo(const Dish& dish, std::ostream* out) { *out << dish.steps; }

class CookingTest : public KitchenTest, public testing::WithParamInterface<Dish>
{
};

TEST_P(CookingTest, GoesOnWithEachTap)
{
    Open();
    Do(GetParam().steps);
    EXPECT_EQ(On(20), GetParam().pans);
    EXPECT_EQ(On(30), GetParam().plates);
    EXPECT_EQ(On(55), GetParam().rack);
    EXPECT_EQ(logged, std::vector<std::string>{});
}

INSTANTIATE_TEST_SUITE_P(Dishes, CookingTest,
                         testing::Values(Dish{"10", "1001 -", "- -", "- -"},           // batter into the first pan
                                         Dish{"10, 10", "1001 1001", "- -", "- -"},    // two quick taps both count
                                         Dish{"10, 10, 10", "1001 1001", "- -", "- -"} // no room for a third
                                         ));
} // namespace
