/*
 * Checks that the update manager reaches entities on inactive nodes and copes with one that is
 * destroyed between frames.
 */
#include "level/engine/run/ZQ_UpdateEntity.h"

#include "SceneTest.h"
#include "ui/binding/Binder.h"

namespace
{
// Writes its frame count into the name of the node that it binds.
class FrameCounter final : public ZQ_UpdateEntity
{
public:
    void Bind(Binder& b) override { b.Node("", m_node); }
    void OnUpdate() override { m_node->SetName(std::to_string(++m_frames)); }

private:
    Ref<Node> m_node;
    int m_frames = 0;
};

using UpdateEntityTest = SceneTest;

TEST_F(UpdateEntityTest, InactiveEntitiesAreUpdatedAndDestroyedOnesSkipped)
{
    Node& root = Node::New("root");
    Node &hidden = Node::New("hidden", &root), &doomed = Node::New("doomed", &root);
    hidden.SetActive(false);
    hidden.Add<FrameCounter>();
    doomed.Add<FrameCounter>();
    // The manager sits on the root and serves the entities below it. The hidden node is counted in
    // all three frames, the last two of which run after its sibling is gone.
    root.Add<ZQ_UpdateEntityManager>();
    Run(0);
    doomed.Destroy();
    Run(0);
    Run(0);
    EXPECT_EQ(hidden.Name(), "3");
}
} // namespace
