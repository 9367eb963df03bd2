#include "tutorial/screens/ZQ_GuideMap.h"

#include "engine/ui/Canvas.h"
#include "tutorial/overlay/ZQ_Guide.h"

#include <algorithm>
#include <array>

// ---- the step

bool ZQ_ScreenGuide::Show(Holes targets, Guide gt, Action<bool> ended)
{
    return ZQ_Guide::ShowSync<ZQ_ScreenGuide>(std::move(targets), gt, std::move(ended));
}

// The overlay has gone when the action runs, so that it can show another lesson.
void ZQ_ScreenGuide::OnInit(Holes targets, Guide gt, Action<bool> ended)
{
    m_targets = std::move(targets);
    m_hadTargets = HasTargets();
    m_GuideType = gt;
    m_Action1 = [this, ended] { ended(m_isDone); };
}

bool ZQ_ScreenGuide::FindTargets()
{
    for (const ZQGuideCfg& target : m_targets)
        AddTarget(target.m_GObject, target.m_HighlightType, target.Width, target.Height, target.AutoSize);
    if (m_hadTargets && !HasTargets()) ZQ_Guide::HideNow(); // its screen has closed: the lesson comes another time
    return !m_targets.empty() && Targets().size() == m_targets.size();
}

bool ZQ_ScreenGuide::HasTargets() const
{
    return std::ranges::all_of(m_targets, [](const ZQGuideCfg& target) { return target.m_GObject.Get(); });
}

// Its words, its count or its button are about as wide as the target.
static bool HasWideCaption(const Node& target)
{
    constexpr float Most = 0.95f;
    return std::ranges::any_of(std::array{"Text", "num", "btn_claim"}, [&target](const char* name) {
        const Node* caption = target.Child(name);
        return caption && caption->Size().x >= Most * target.Size().x;
    });
}

ZQGuideCfg ZQ_ScreenGuide::Fitting(Node* target)
{
    constexpr float LongestForCircle = 2, SmallestCard = 180; // times its narrower side; pixels
    if (!target || !Canvas::Around(*target)) return Circle(target);
    const Vec2 size = target->Size();
    const float narrow = std::min(size.x, size.y);
    const bool isBar = std::max(size.x, size.y) > LongestForCircle * narrow, isCard = narrow > SmallestCard;
    return isBar || isCard || HasWideCaption(*target) ? RoundedRect(target) : Circle(target);
}

// ---- its shapes

namespace
{
ZQ_ScreenGuide::Holes Circles(const std::vector<Node*>& targets)
{
    ZQ_ScreenGuide::Holes holes;
    std::ranges::transform(targets, std::back_inserter(holes), &ZQ_ScreenGuide::Circle);
    return holes;
}

Action<bool> IfDone(Action<> complete)
{
    return [complete = std::move(complete)](bool isDone) {
        if (isDone) complete();
    };
}

ZQGuideCfg CircleOrBar(Node* target)
{
    constexpr float Squareness = 10;
    const Vec2 size = target && Canvas::Around(*target) ? target->Size() : Vec2{};
    if (std::abs(size.x - size.y) <= Squareness) return ZQ_ScreenGuide::Circle(target);
    return {{}, target, ZQ_GuideTargetType::RoundedRect, size.x, size.y, /*AutoSize=*/false};
}
} // namespace

bool ZQ_GuideMap::Show(Node* target, Guide gt, Action<> complete)
{
    return ZQ_ScreenGuide::Show({ZQ_ScreenGuide::Fitting(target)}, gt, IfDone(std::move(complete)));
}

bool ZQ_GuideMap_RoundedRect::Show(Node* target, Enum_CD2_1_Guide_gt gt, Action<> complete)
{
    return ZQ_ScreenGuide::Show({ZQ_ScreenGuide::RoundedRect(target)}, gt, IfDone(std::move(complete)));
}

bool ZQ_GuideCircle_MultiTarget::Show(const std::vector<Node*>& targets, Enum_CD2_1_Guide_gt gt, Action<> complete)
{
    return ZQ_ScreenGuide::Show(Circles(targets), gt, IfDone(std::move(complete)));
}

bool ZQ_GuideMap_MultiTarget::Show(const std::vector<Node*>& targets, Enum_CD2_1_Guide_gt gt, Action<> complete)
{
    ZQ_ScreenGuide::Holes holes;
    std::ranges::transform(targets, std::back_inserter(holes), CircleOrBar);
    return ZQ_ScreenGuide::Show(std::move(holes), gt, IfDone(std::move(complete)));
}

bool ZQ_GuideGolden_960::Show(Node* icon, Node* row, Action<> complete)
{
    return ZQ_ScreenGuide::Show({ZQ_ScreenGuide::Circle(icon), ZQ_ScreenGuide::RoundedRect(row)},
                                Enum_CD2_1_Guide_gt::PassPaidRewards, IfDone(std::move(complete)));
}
