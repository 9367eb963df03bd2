/*
 * Checks how a guest looks and moves: gliding, anger, leaving, hands, and the parts that must not
 * be mirrored. Most tests call the animator of a copied figure directly and then run frames,
 * because callbacks and changes of pose come with time. The touch test uses the level's own guest
 * instead.
 */
#include "engine/drawing/Camera.h"
#include "engine/input/EventSystem.h"
#include "level/view/LevelViewTest.h"
#include "level/view/customers/ZQ_MonoCustomer.h"

namespace
{
// A figure that no customer drives.
class CustomerViewTest : public LevelViewTest
{
protected:
    CustomerViewTest()
    {
        Open();
        // The copy takes its looks from a real customer, but the level does not move it or change
        // its animations, so a test alone decides what it plays.
        Node& node = View().GetCustomerById(Customer().Id())->Copy();
        node.SetActive(true);
        figure = node.Get<ZQ_MonoCustomer>();
        figure->Init(Customer().Id());
    }

    ZQ_FightCustomerAnimator& Animations() const { return *figure->GetNode().Get<ZQ_FightCustomerAnimator>(); }
    std::string Playing() const { return figure->GetNode().GetBelow<Figure>()->Current(); }

    Ref<ZQ_MonoCustomer> figure;
};

TEST_F(CustomerViewTest, GlidesQuicklyFromAfarAndNeverOvershoots)
{
    figure->StartSmooth(1);
    figure->SetLogicPosition({1, 0, 5});
    // From 1 away it covers 0.5 in 0.1 s, and it stays at 1 once there. Below, with 0.28 to go, it
    // covers only 0.25 in the same time.
    for (const float x : {0.5f, 1.0f, 1.0f})
    {
        scene.Frame(0.1);
        EXPECT_NEAR(figure->GetNode().LocalPosition().x, x, 0.001f);
    }
    figure->SetLogicPosition({1.28f, 0, 5});
    scene.Frame(0.1);
    EXPECT_NEAR(figure->GetNode().LocalPosition().x, 1.25f, 0.001f);
    EXPECT_EQ(figure->GetNode().Depth(), 5);
}

TEST_F(CustomerViewTest, AngerInterruptsAnIdleOnceAndLastsUntilTheNextOne)
{
    int idlesEnded = 0;
    Animations().IdleRandom([&idlesEnded] { idlesEnded++; });
    Animations().UpdateAngry();
    EXPECT_EQ(idlesEnded, 1);
    EXPECT_EQ(Playing(), "turn_angry");
    Run(1);
    // The turn is over after a second, so the same call now leads to the lasting anger.
    Animations().UpdateAngry();
    EXPECT_EQ(Playing(), "angry");

    Animations().IdleRandom([&idlesEnded] { idlesEnded++; });
    EXPECT_EQ(Playing(), "idle");
    Animations().UpdateAngry();
    EXPECT_EQ(Playing(), "turn_angry");
    // The second idle was interrupted too, but its callback is not called, so the count stays at
    // 1.
    EXPECT_EQ(idlesEnded, 1);
}

// Else it would walk on the spot for a while.
TEST_F(CustomerViewTest, SaysWhenItHasTakenLeave)
{
    for (const auto leave : {&ZQ_FightCustomerAnimator::LeaveHappy, &ZQ_FightCustomerAnimator::LeaveAngry})
    {
        bool hasLeft = false;
        (Animations().*leave)([&hasLeft] { hasLeft = true; });
        // The callback must come with the end of the animation, not from within the call.
        EXPECT_FALSE(hasLeft);
        Run(1.2);
        EXPECT_TRUE(hasLeft) << Playing();
    }
}

// The arms of a passing customer hang down behind the appliances.
TEST_F(CustomerViewTest, KeepsNoTouchesFromTheKitchen)
{
    const Node& guest = Customer().CustomerObject()->GetNode();
    Run(0.1);
    const Vec2 body = guest.Find("skeleton/figure/body")->Position().xy();
    const Node* touched = EventSystem::HitAt(Camera::Main()->ToScreen(body)).node;
    // The name is read only if the check fails, and then touched is not null.
    EXPECT_FALSE(touched && touched->IsBelow(guest)) << touched->Name();
}

TEST_F(CustomerViewTest, HandsLeaveTheCounterBeforeTheyMarch)
{
    const Node &seated = *figure->GetNode().Find("skeleton/figure/seated"),
               &walking = *figure->GetNode().Find("skeleton/figure/walking");
    const auto areSeen = [&] { return std::pair(seated.IsActiveSelf(), walking.IsActiveSelf()); };
    Animations().Idle();
    EXPECT_EQ(areSeen(), std::pair(true, false));
    Animations().Walk();
    EXPECT_EQ(areSeen(), std::pair(true, false));
    // Three steps make 0.9 s, more than one round of the walk, so the seated hands must not come
    // back when it repeats.
    for (int turns = 0; turns < 3; turns++)
    {
        Run(0.3); // the walk takes 0.56 s
        EXPECT_EQ(areSeen(), std::pair(false, true));
    }
}

// Ordinary, broad and slim guests, and a child.
TEST_F(CustomerViewTest, TheBagAndTheSignOfAngerKeepTheirSideAndSizeWhenTheGuestTurnsRound)
{
    for (const int id : {101, 102, 107, 112})
        for (const char* part : {"skeleton/figure/walking/left/arm/bag", "skeleton/signs/anger"})
        {
            Node& guest = View().GetCustomerById(id)->Copy();
            const Node& node = *guest.Find(part);
            const auto side = [&] { return node.Position().x - guest.Position().x; };
            // Turning round may mirror the node and make its scale negative, so only the amounts
            // are compared.
            const auto size = [&] { return std::pair(std::abs(node.WorldScale().x), std::abs(node.WorldScale().y)); };
            const float before = side();
            const auto sizeBefore = size();
            EXPECT_LT(before, -0.1f) << id << part;
            for (const float direction : {-1.0f, 1.0f, -1.0f})
            {
                guest.Get<ZQ_FightCustomerAnimator>()->SetDirection(direction);
                // A part that changed sides would move by more than 0.2, since it starts beyond
                // -0.1, so the tolerance cannot hide it.
                EXPECT_NEAR(side(), before, 0.1f) << id << part; // he leans the other way
                EXPECT_EQ(size(), sizeBefore) << id << part;
            }
        }
}

TEST_F(CustomerViewTest, WithoutARowNothingIsPlayed)
{
    bool hasLeft = false;
    // No customer has this id, so the figure keeps its walk and the callback never comes; a caller
    // must not wait for it.
    Animations().Init(12345);
    Animations().LeaveHappy([&hasLeft] { hasLeft = true; });
    Run(2);
    EXPECT_EQ(Playing(), "walk");
    EXPECT_FALSE(hasLeft);
}
} // namespace
