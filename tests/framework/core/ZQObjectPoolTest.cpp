/*
 * Checks that the pool hands out returned nodes, the latest first, and that clearing it destroys
 * only the nodes lying in it.
 */
#include "SceneTest.h"

#include "framework/core/ZQObjectPool.h"

using ZQObjectPoolTest = SceneTest;

TEST_F(ZQObjectPoolTest, ReusesPooledNodesBeforeItCopies)
{
    ZQObjectPool plates;
    EXPECT_EQ(plates.Get(), nullptr);
    plates.Init(&Node::New("plate"));

    Node& first = *plates.Get();
    Node& second = *plates.Get();
    Node& third = *plates.Get();
    for (Node* plate : {&first, &second, &third}) plates.Put(*plate);
    // third lies on top but no longer exists, so Get() passes over it to second, and first alone
    // remains.
    third.Destroy();

    EXPECT_EQ(plates.Get(), &second) << "the last one put back that still exists";
    EXPECT_FALSE(second.IsActive());
    EXPECT_EQ(plates.Size(), 1);

    plates.OnDestory();
    EXPECT_TRUE(first.IsDestroyed());
    EXPECT_FALSE(second.IsDestroyed());
    EXPECT_EQ(plates.Size(), 0);
}
