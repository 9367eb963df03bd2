/*
 * Asks the features above the map to show a tutorial step, turns their callback into an awaitable
 * result, and makes screen nodes that follow places of the map so that a step can point at them.
 */
#include "map/scene/MapGuide.h"

#include "config/Enum_CD2_1_Guide_gt.h"
#include "map/scene/MapSceneHooks.h"
#include "player/stores/GUserGuideData.h"
#include "popups/currency/CurrencyHooks.h"
#include "ui/screen/UIMainCamera.h"

namespace
{
class OverTheMap final : public Component
{
public:
    void Cover(const Node& place)
    {
        m_place = &place;
        // Takes the position at once, so that the node is in place before its first regular
        // update.
        LateUpdate();
    }
    void LateUpdate() override
    {
        // Once the place is gone the node stays where it was last.
        if (m_place) GetNode().SetPosition(UIMainCamera::FromMap(m_place->Position().xy()));
    }

private:
    Ref<const Node> m_place;
};
} // namespace

bool MapGuide::IsPending(Enum_CD2_1_Guide_gt guide)
{
    return MapSceneHooks::areLessonsOn() && !GUserGuideData::Instance().HasGuideComplete(static_cast<int>(guide));
}

// With `lastStep` the progress of that guide decides, not of the one shown: TapAvatar still
// appears while AvatarIntro is pending.
Task<bool> MapGuide::Show(Enum_CD2_1_Guide_gt guide, Node* target, std::optional<Enum_CD2_1_Guide_gt> lastStep)
{
    const Completion<bool> done;
    if (!target || !IsPending(lastStep.value_or(guide)) ||
        !CurrencyHooks::showGuide(static_cast<int>(guide), *target, [done](bool isDone) { done.Set(isDone); }))
        co_return false;
    co_return co_await done;
}

Node& MapGuide::StandIn(const Node& place, Node* parent, Vec2 size)
{
    Node& node = Node::New("guideNode_" + place.Name(), parent);
    node.SetSize(size);
    node.Add<OverTheMap>().Cover(place);
    return node;
}
