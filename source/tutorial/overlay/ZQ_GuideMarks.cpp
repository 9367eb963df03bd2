// How the overlay marks a step's targets, and where the chef stands.

#include "engine/ui/Canvas.h"
#include "framework/assets/ZQAsyncLoader.h"
#include "framework/core/Singletons.h"
#include "presentation/sound/Enum_CD11_Sounds.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"
#include "tutorial/overlay/ZQGuideScriptData.h"
#include "tutorial/overlay/ZQ_Guide.h"
#include "ui/screen/UIMainCamera.h"

using Mark = Enum_CD2_1_Guide_ht;

namespace
{
// What each kind of mark consists of.
struct MarkParts
{
    bool hole, circle, hand, button;
};
MarkParts PartsOf(Mark mark)
{
    switch (mark)
    {
    case Mark::Highlight: return {.hole = true, .button = true};
    case Mark::Highlight_Chalk: return {.hole = true, .circle = true, .button = true};
    case Mark::Highlight_Chalk_Hand: return {.hole = true, .circle = true, .hand = true, .button = true};
    case Mark::Chalk_Hand: return {.circle = true, .hand = true, .button = true};
    case Mark::Chalk: return {.circle = true, .button = true};
    case Mark::None:
    case Mark::Hand: break;
    }
    // None and Hand get no parts at all, not even a button.
    return {};
}

// None dims the screen without a hole, while Chalk, Chalk_Hand and Hand switch the mask off.
bool IsMaskShown(Mark mark) { return mark == Mark::None || PartsOf(mark).hole; }

const ZQGuideScriptData& Places()
{
    struct Asset
    {
        ZQGuideScriptData data{AssetKind<TableAsset<ZQGuideScript_Data>>::Load(ZQGuideScriptData::Address)};
    };
    // The table is held by one shared object, not loaded again for each step.
    return Singletons::The<Asset>().data;
}
} // namespace

float ZQ_Guide::Dimming(Enum_CD2_1_Guide_b background)
{
    using Background = Enum_CD2_1_Guide_b;
    return background == Background::DimDeep ? 0.65f : background == Background::DimLight ? 0.5f : 0;
}

void ZQ_Guide::HideMarks()
{
    // The mask and the block button are left alone, so the screen stays dimmed and blocked between
    // steps.
    for (Node* mark :
         {&m_CircleAni->GetNode(), m_HandTarget.Get(), m_BtnTarget.Get(), m_Background.Get(), m_continue.Get()})
        mark->SetActive(false);
}

void ZQ_Guide::ShowTarget(const ZQ_GuideCore& step)
{
    HideMarks();
    // HideMarks has just switched this off, and taps beside the target need it.
    m_Background->SetActive(true);
    m_ZQGuideMaskBg->GetNode().SetActive(true);
    const std::vector<ZQGuideCfg>& targets = step.Targets();
    for (const ZQGuideCfg& target : targets)
        if (&target == &targets.front())
            SetFirst(target);
        else
            AddHole(target);
    ShowCharacter(step);
}

// Where a target lies in the overlay's world, whichever camera shows it.
Rect ZQ_Guide::PlaceOf(const ZQGuideCfg& target) const
{
    // The target's m_GObject must be set; callers test it first.
    constexpr Vec2 Margin{16, 16};
    const Node& node = *target.m_GObject;
    const Canvas* canvas = Canvas::Around(node);
    // A node on a canvas is seen by the canvas's camera, any other by the camera of its layer.
    // Points go through screen coordinates into the overlay's world, or stay unchanged if a camera
    // is missing.
    const Camera* from = canvas ? canvas->SeenBy() : Camera::Seeing(node.GetLayer());
    const Camera* to = UIMainCamera::UICamera();
    const auto place = [&](Vec2 point) { return from && to ? to->ToWorld(from->ToScreen(point)) : point; };

    const Vec2 perPixel = GetNode().WorldScale();
    const bool hasSize = canvas && !node.WorldBox().IsEmpty();
    const Rect box = hasSize ? node.WorldBox() : Rect::FromCenter(node.Position().xy(), {});
    const Rect seen{place(box.min), place(box.max)};
    // The margin is a total, 8 pixels on each side: a part 100 pixels wide gets a hole of 116.
    if (hasSize && target.AutoSize) return Rect::FromCenter(seen.Center(), seen.Size() + Margin * perPixel);
    // With a world scale of 0.01, a configured 200 by 100 pixels becomes 2 by 1 units.
    return Rect::FromCenter(seen.Center(), Vec2{target.Width, target.Height} * perPixel);
}

void ZQ_Guide::SetFirst(const ZQGuideCfg& target)
{
    if (!target.m_GObject) return;
    const MarkParts parts = PartsOf(target.m_TargetType);
    m_ZQGuideMaskBg->GetNode().SetActive(IsMaskShown(target.m_TargetType));
    if (parts.hole) AddHole(target);
    PlaceFirst(target);
    m_BtnTarget->SetActive(parts.button);
    m_CircleAni->GetNode().SetActive(parts.circle);
    m_HandTarget->SetActive(parts.hand);
    if (parts.circle) m_CircleAni->Play("guide", 0);
    if (parts.hand) m_HandAnimator->Play("guide_hand", 0);
    // Sound and animations start here and not in PlaceFirst, so following a resized window doesn't
    // repeat them.
    if (parts.circle) ZQKitchenSoundsManager::Play(Enum_CD11_Sounds_gt::GuideChalkCircle);
}

void ZQ_Guide::PlaceFirst(const ZQGuideCfg& target)
{
    constexpr float Smallest = 128;
    const Rect place = PlaceOf(target);
    // Back from world units to pixels, in which the marks are sized.
    const Vec2 hole = place.Size() / GetNode().WorldScale().x;
    // Small targets get a larger circle and button, but not a larger hole: 80 by 200 becomes 128
    // by 200.
    const Vec2 size{std::max(Smallest, hole.x), std::max(Smallest, hole.y)};
    const bool isRound = target.m_HighlightType == ZQ_GuideTargetType::Circle && ZQ_GuideMaskImage::IsRound(size);
    for (Node* mark : {&m_CircleAni->GetNode(), m_HandTarget.Get(), m_BtnTarget.Get()})
        mark->SetPosition(place.Center());
    m_CircleAni->GetNode().SetSize(size);
    m_BtnTarget->SetSize(size);
    m_round->SetActive(isRound);
    m_oblong->SetActive(!isRound);
    TurnHand(place.Center());
}

// The hand comes from the lower right, or from the other side where it would leave the screen.
void ZQ_Guide::TurnHand(Vec2 place)
{
    constexpr float Reach = 1.3f;
    const Camera* camera = UIMainCamera::UICamera();
    const Rect screen = camera ? camera->WorldPart() : Rect{};
    // On a screen that ends at x = 7.2, a target at x = 6 needs 7.3, so the hand is mirrored to
    // the left. A negative y scale flips it at the bottom likewise.
    const bool isAtRight = place.x + Reach > screen.max.x, isAtBottom = place.y - Reach < screen.min.y;
    m_HandTarget->SetScale({isAtRight ? -1.0f : 1.0f, isAtBottom ? -1.0f : 1.0f});
}

void ZQ_Guide::AddHole(const ZQGuideCfg& target)
{
    if (!target.m_GObject) return;
    // The target is kept, not its rectangle, so that FollowTargets can work out the place anew.
    m_holes.push_back(target);
    m_ZQGuideMaskBg->AddHighlight(PlaceOf(target), target.m_HighlightType);
}

void ZQ_Guide::ClearHighlight()
{
    m_holes.clear();
    m_ZQGuideMaskBg->ClearHighlight();
}

void ZQ_Guide::FollowTargets()
{
    m_ZQGuideMaskBg->RemoveHoles();
    // AddHole appends to m_holes, so the old list is taken out first; looping over the member
    // itself would break its iterators.
    for (const ZQGuideCfg& hole : std::exchange(m_holes, {})) AddHole(hole);
    // Holes can outlast a step, so they are renewed before this test; the other marks need a step
    // that has asked for them.
    if (!m_CurrentGuide || !m_ShowComplete) return;
    const std::vector<ZQGuideCfg>& targets = m_CurrentGuide->Targets();
    if (!targets.empty() && targets.front().m_GObject) PlaceFirst(targets.front());
    if (m_CharacterObj->IsActive()) PlaceCharacter(*m_CurrentGuide);
    if (m_continue->IsActiveSelf()) ShowContinue();
}

// "Tap to continue" stands above what the chef says, or where it covers nothing that is marked.
void ZQ_Guide::ShowContinue()
{
    constexpr float Bottom = 42, BelowTopBar = 112;
    const auto isCovered = [this] {
        const Rect place = m_continue->WorldBox();
        const auto covers = [&](const ZQGuideCfg& hole) { return hole.m_GObject && PlaceOf(hole).Overlaps(place); };
        return std::ranges::any_of(m_holes, covers);
    };
    m_continue->SetActive(true);
    if (m_CharacterObj->IsActive()) return m_continue->SetPosition(m_aboveBubble->Position().xy());
    m_continue->SetAt({0, Bottom});
    // isCovered measures the hint where it stands now, so it has to follow SetAt. In an overlay
    // 720 high the hint moves from 42 to 608, and isn't tested again there.
    if (isCovered()) m_continue->SetAt({0, GetNode().Size().y - BelowTopBar});
}

// Call it after ShowTarget, whose SetFirst may start the single-tap animation. AsksForDoubleTap
// reads the running animation, so no flag is kept.
void ZQ_Guide::SetHandDoubleTouch() { m_HandAnimator->Play("guide_hand_d", 0); }
bool ZQ_Guide::AsksForDoubleTap() const
{
    return m_HandTarget->IsActiveSelf() && m_HandAnimator->CurrentState().name == "guide_hand_d";
}

void ZQ_Guide::ShowCharacter(const ZQ_GuideCore& step)
{
    const CD2_1_Guide* row = step.Row();
    if (!row || row->text < 1) return;
    // Restarts the touch delay, which then counts from the end of her entrance.
    m_EnableTouchTick = 0;
    PlaceCharacter(step);
    m_CharacterObj->Say(row->text, row->fa);
}

// By the table of her places. Without a target she stays where the last one has led her.
void ZQ_Guide::PlaceCharacter(const ZQ_GuideCore& step)
{
    const std::vector<ZQGuideCfg>& targets = step.Targets();
    if (!step.Row() || targets.empty() || !targets.front().m_GObject) return;
    const ZQGuideScript_Data* place = Places().GetData(step.Row()->gt);
    const Vec2 offset = place ? Vec2{place->m_CharacterOffset_x, place->m_CharacterOffset_y} : Vec2{};
    // For a target at x = 3 and an offset of -4 she stands at -1, or at -4 if the place is
    // absolute. Without a row she stands at the origin.
    const Vec2 from = place && !place->m_PosAbsolute ? PlaceOf(targets.front()).Center() : Vec2{};
    SetCharacterPosition(from.x + offset.x, from.y + offset.y);
}
