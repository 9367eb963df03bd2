/*
 * Turns nodes into descriptions of holes and shows them as a lesson of a single step. The shape
 * structs build their list and go through ZQ_ScreenGuide::Show, with `complete` wrapped so that a
 * step that ended early doesn't run it. The step keeps its targets from OnInit, hands them to the
 * base class in FindTargets, and sets m_isDone in OnNext, which m_Action1 then reports.
 */
#include "tutorial/screens/ZQ_GuideMap.h"

#include "engine/ui/Canvas.h"
#include "tutorial/overlay/ZQ_Guide.h"

#include <algorithm>

// ---- the step

static ZQ_ScreenGuide::Holes Around(const std::vector<Node*>& targets, ZQ_ScreenGuide::Shape* shape)
{
    ZQ_ScreenGuide::Holes holes;
    std::ranges::transform(targets, std::back_inserter(holes), shape);
    return holes;
}

bool ZQ_ScreenGuide::Show(Holes targets, Guide gt, Action<bool> ended)
{
    return ZQ_Guide::ShowSync<ZQ_ScreenGuide>(std::move(targets), gt, std::move(ended));
}

Task<bool> ZQ_ScreenGuide::ShowAll(std::vector<Node*> targets, Guide gt, Shape* shape)
{
    const Completion<bool> done;
    // A refused lesson answers false at once instead of waiting for an end.
    if (!Show(Around(targets, shape), gt, [done](bool isDone) { done.Set(isDone); })) co_return false;
    co_return co_await done;
}

// The overlay has gone when the action runs, so that it can show another lesson.
void ZQ_ScreenGuide::OnInit(Holes targets, Guide gt, Action<bool> ended)
{
    m_targets = std::move(targets);
    // Remembered so that FindTargets can tell a target that has vanished since from one that was
    // null at the start.
    m_hadTargets = HasTargets();
    m_GuideType = gt;
    // Reads m_isDone when it runs, not now, so it tells whether OnNext came before it.
    m_Action1 = [this, ended] { ended(m_isDone); };
}

bool ZQ_ScreenGuide::FindTargets()
{
    for (const ZQGuideCfg& target : m_targets)
        AddTarget(target.m_GObject, target.m_HighlightType, target.Width, target.Height, target.AutoSize);
    // After HideNow this is no longer the current step, so OnShow logs no error. Targets missing
    // from the start do count as one.
    if (m_hadTargets && !HasTargets()) ZQ_Guide::HideNow(); // its screen has closed: the lesson comes another time
    // AddTarget skips null nodes, so one missing target of three leaves two and the answer is
    // false.
    return !m_targets.empty() && Targets().size() == m_targets.size();
}

bool ZQ_ScreenGuide::HasTargets() const
{
    return std::ranges::all_of(m_targets, [](const ZQGuideCfg& target) { return target.m_GObject.Get(); });
}

ZQGuideCfg ZQ_ScreenGuide::CircleOrBar(Node* target)
{
    constexpr float Squareness = 10;
    // A null node, or one outside a canvas, gets a size of zero. Its sides then count as equal,
    // and it becomes a circle of the default size.
    const Vec2 size = target && Canvas::Around(*target) ? target->Size() : Vec2{};
    // 200 by 195 is still a circle, 300 by 80 a bar.
    if (std::abs(size.x - size.y) <= Squareness) return Circle(target);
    return {{}, target, ZQ_GuideTargetType::RoundedRect, size.x, size.y, /*AutoSize=*/false};
}

// ---- its shapes

static Action<bool> IfDone(Action<> complete)
{
    return [complete = std::move(complete)](bool isDone) {
        if (isDone) complete();
    };
}

bool ZQ_GuideMap::Show(Node* target, Guide gt, Action<> complete)
{
    return ZQ_ScreenGuide::Show({ZQ_ScreenGuide::Circle(target)}, gt, IfDone(std::move(complete)));
}

bool ZQ_GuideMap_RoundedRect::Show(Node* target, Enum_CD2_1_Guide_gt gt, Action<> complete)
{
    return ZQ_ScreenGuide::Show({ZQ_ScreenGuide::RoundedRect(target)}, gt, IfDone(std::move(complete)));
}

bool ZQ_GuideCircle_MultiTarget::Show(const std::vector<Node*>& targets, Enum_CD2_1_Guide_gt gt, Action<> complete)
{
    return ZQ_ScreenGuide::Show(Around(targets, ZQ_ScreenGuide::Circle), gt, IfDone(std::move(complete)));
}

bool ZQ_GuideMap_MultiTarget::Show(const std::vector<Node*>& targets, Enum_CD2_1_Guide_gt gt, Action<> complete)
{
    return ZQ_ScreenGuide::Show(Around(targets, ZQ_ScreenGuide::CircleOrBar), gt, IfDone(std::move(complete)));
}

bool ZQ_GuideGolden_960::Show(Node* icon, Node* row, Action<> complete)
{
    constexpr float BesideTheRow = 280; // of the page's width
    const Canvas* page = row ? Canvas::Around(*row) : nullptr;
    // From world units to those of the page: a row 60 high at a page scale of 0.5 gives 120. On a
    // page 1080 wide the hole is 800 wide.
    const float height = page ? row->WorldBox().Height() / page->GetNode().WorldScale().y : 0;
    const Vec2 size{page ? page->GetNode().Size().x - BesideTheRow : 0, height};
    const ZQGuideCfg hole{{}, row, ZQ_GuideTargetType::RoundedRect, size.x, size.y, /*AutoSize=*/false};
    // The icon comes first, since the first target gets the row's mark.
    return ZQ_ScreenGuide::Show({ZQ_ScreenGuide::Circle(icon), hole}, Enum_CD2_1_Guide_gt::PassPaidRewards,
                                IfDone(std::move(complete)));
}
