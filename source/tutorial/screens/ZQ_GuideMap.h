#pragma once

#include "tutorial/steps/ZQ_GuideCore.h"

// A lesson of one step, with which a screen points at its own nodes, or at those of the map. Its row says the rest. First ask
// whether it is done (MapGuide::IsPending). `complete` runs once the player has gone through it, and then usually does what
// the tap on the target would have done. Each function is false if the lesson can't be shown now. A flow that waits for the
// end awaits MapGuide::Show instead, or ShowAll for several targets.
class ZQ_ScreenGuide final : public ZQ_GuideCore
{
public:
    using Holes = std::vector<ZQGuideCfg>;
    static ZQGuideCfg Circle(Node* target) { return {{}, target, ZQ_GuideTargetType::Circle, Size, Size}; }
    static ZQGuideCfg RoundedRect(Node* target) { return {{}, target, ZQ_GuideTargetType::RoundedRect, Size, Size}; }
    static ZQGuideCfg CircleOrBar(Node* target); // a bar gets a rectangle of just its size

    // `ended` runs in any case, and hears whether the player has gone through it.
    static bool Show(Holes targets, Guide gt, Action<bool> ended);
    // Completes when the step ends, with whether the player has gone through it. The first target gets the row's mark.
    using Shape = ZQGuideCfg(Node* target);
    static Task<bool> ShowAll(std::vector<Node*> targets, Guide gt, Shape* shape = CircleOrBar);
    void OnInit(Holes targets, Guide gt, Action<bool> ended);

    bool FindTargets() override;
    void OnNext() override { m_isDone = true; }

private:
    static constexpr float Size = 180; // of things in the world

    bool HasTargets() const;

    Holes m_targets;
    bool m_hadTargets = false, m_isDone = false;
};

// ---- the shapes of holes that lessons use

// A circle.
struct ZQ_GuideMap
{
    using Guide = Enum_CD2_1_Guide_gt;
    static bool Show(Node* target, Guide gt, Action<> complete = {});
};
using ZQ_GuideGoldenBase = ZQ_GuideMap;

struct ZQ_GuideMap_RoundedRect
{
    static bool Show(Node* target, Enum_CD2_1_Guide_gt gt, Action<> complete = {});
};
using ZQ_GuideMap_610 = ZQ_GuideMap_RoundedRect;

// The first target gets the row's mark, the others only holes.
struct ZQ_GuideCircle_MultiTarget
{
    static bool Show(const std::vector<Node*>& targets, Enum_CD2_1_Guide_gt gt, Action<> complete = {});
};

// The same, with bars in rectangles of just their size.
struct ZQ_GuideMap_MultiTarget
{
    static bool Show(const std::vector<Node*>& targets, Enum_CD2_1_Guide_gt gt, Action<> complete = {});
};

// The golden ticket's icon, and its row of paid rewards.
struct ZQ_GuideGolden_960
{
    static bool Show(Node* icon, Node* row, Action<> complete = {});
};
