/*
 * Lays a scroll view's children out as a row of equal pages and tracks the shown page nearest the
 * viewport's middle. Update first advances a move by code, then refreshes scales and selection,
 * then advances the snap. A snap goes from Inertia, set when a drag ends, to Reverse, the glide to
 * a page, and back to None. Moves and snaps exclude each other, since both write the content's
 * position. Everything rests on one relation: a page is in the middle when the content's x is
 * m_halfViewport minus the page's centre.
 */
#include "ui/lists/ZQScrollPageView.h"

#include "engine/base/SmoothDamp.h"
#include "engine/time/Clock.h"
#include "framework/core/ZQDebug.h"

void ZQScrollPageView::Describe(Description<ZQScrollPageView>& is)
{
    is.Field("spacing", &ZQScrollPageView::gridSpace);
    is.Field("snap", &ZQScrollPageView::isSnap);
    is.Field("scales", &ZQScrollPageView::isScale);
    is.Field("scale-curve", &ZQScrollPageView::scaleCurve);
}
REGISTER_COMPONENT(ZQScrollPageView);

void ZQScrollPageView::Created()
{
    const Node* content = ContentView();
    // With neither direction it is a row whose dialog has already forbidden dragging.
    const bool isColumn = Scroll().isVertical && !Scroll().isHorizontal;
    if (isColumn || !content || content->Pivot().x > 0) ZQDebug::LogError("目前只支持横向从左往右列表");
    UpdateLayout();
}

void ZQScrollPageView::UpdateLayout()
{
    m_gridList.clear();
    m_snapState = SnapState::None;
    Node* content = ContentView();
    if (!content || content->Children().empty()) return;

    const Node& first = *content->Children().front();
    m_gridSize = first.Size();
    m_halfViewport = Scroll().Viewport()->Size().x / 2;
    // An earlier layout may have shrunk the first page towards its centre.
    const float top = first.At().y + (isScale ? m_gridSize.y * (1 - first.Scale().y) / 2 : 0);
    // With a viewport 400 wide, pages 300 wide and gridSpace 20, the centres are 200, 520 and 840,
    // and the content is 840 + 200 = 1040 wide. The last page is then in the middle at x = -640.
    Vec2 center{m_halfViewport, top - m_gridSize.y / 2};
    for (Node* page : content->Children())
    {
        constexpr Vec2 UpperLeft{0, 1};
        // Read before the anchors and pivot change and written back afterwards, so that the page
        // keeps its size whatever they do to it.
        const Vec2 size = page->Size();
        page->SetAnchors({UpperLeft, UpperLeft});
        page->SetPivot(UpperLeft);
        page->SetSize(size);
        page->SetAt({center.x - m_gridSize.x / 2, top});
        m_gridList.push_back({page, center});
        center.x += m_gridSize.x + gridSpace;
    }
    content->SetSize({m_gridList.back().center.x + m_halfViewport, content->Size().y});
    SetPosition({0, content->At().y});
    if (isScale) UpdatePages();
    m_curSelectIndex = 0;
    EnableUpdate = true;
}

// Where the content must lie for a page doesn't depend on the view's width, so moves and snaps go on.
void ZQScrollPageView::RectResized()
{
    if (m_gridList.empty() || !ContentView() || Scroll().Viewport()->Size().x / 2 == m_halfViewport) return;
    // UpdateLayout returns to the first page and drops the snap, so these are saved before it and
    // put back after it.
    const Vec2 position = ContentView()->At();
    const SnapState snapState = m_snapState;
    const int selected = m_curSelectIndex;
    UpdateLayout();
    SetPosition(position);
    m_snapState = snapState;
    m_curSelectIndex = selected;
    UpdatePages();
}

void ZQScrollPageView::SetDragEnable(bool enable) { Scroll().isHorizontal = Scroll().isVertical = enable; }

void ZQScrollPageView::Update()
{
    if (!ContentView()) return;
    // A drag pauses the move, which goes on from wherever the finger leaves the content.
    if (m_isContentMoving && !IsDragging()) StepMove();
    // The move may just have ended and called its callback, so the content is checked again.
    if (!EnableUpdate || !ContentView()) return;

    constexpr float SnapReverseSpeed = 500;
    UpdatePages();
    if (m_snapState == SnapState::Reverse)
        StepGlide();
    else if (m_snapState == SnapState::Inertia && std::abs(Scroll().Velocity().x) < SnapReverseSpeed)
        GlideTo(NearestPage());
}

// ---- moves by code

void ZQScrollPageView::SetPosition(Vec2 position)
{
    Scroll().StopMovement();
    if (Node* content = ContentView()) content->SetAt(position);
}

void ZQScrollPageView::MoveToPositionWithAction(Vec2 position, Action<> complete)
{
    // Against the scroll view's spring, or against a snap, it would never arrive.
    const float farthest = m_gridList.empty() ? 0 : m_gridList.back().center.x - m_halfViewport;
    m_moveToPosition = {std::min(0.0f, std::max(position.x, -farthest)), position.y};
    m_snapState = SnapState::None;
    // A move that replaces another drops the earlier callback without calling it.
    m_moveToPositionCallback = std::move(complete);
    m_isContentMoving = true;
}

void ZQScrollPageView::MoveToPageIndex(int pageIndex, Action<> complete)
{
    const Vec2 from = ContentView() ? ContentView()->At() : Vec2{};
    const float way = (m_gridSize.x + gridSpace) * static_cast<float>(m_curSelectIndex - pageIndex);
    MoveToPositionWithAction(from + Vec2{way, 0}, std::move(complete));
}

void ZQScrollPageView::StepMove()
{
    constexpr float SmoothTime = 0.3f;
    const Vec2 at = ContentView()->At();
    if ((at - m_moveToPosition).Length() > 1)
        return SetPosition(SmoothDamp(at, m_moveToPosition, m_moveVelocity, SmoothTime, Clock::Delta()));
    m_isContentMoving = false;
    m_moveVelocity = {};
    // Taken out before it is called, so that a callback that starts the next move doesn't lose the
    // new callback.
    std::exchange(m_moveToPositionCallback, {})();
}

// ---- snapping

void ZQScrollPageView::DragBegan()
{
    OnScrollStartDrag();
    m_snapState = SnapState::None;
}

void ZQScrollPageView::DragEnded()
{
    if (isSnap && !m_isContentMoving) m_snapState = SnapState::Inertia;
}

void ZQScrollPageView::TurnPage(int step)
{
    if (m_isContentMoving) return;
    // Hidden pages are skipped: from page 0 with page 1 hidden, a step of 1 glides to page 2. Past
    // either end nothing happens.
    for (int index = m_curSelectIndex + step; index >= 0 && index < std::ssize(m_gridList); index += step)
        if (m_gridList[index].IsShown()) return GlideTo(index);
}

void ZQScrollPageView::GlideTo(int index)
{
    m_snapState = index < 0 ? SnapState::None : SnapState::Reverse;
    if (index < 0) return;
    m_snapTargetX = m_halfViewport - m_gridList[index].center.x;
    Scroll().StopMovement();
}

void ZQScrollPageView::StepGlide()
{
    const Vec2 at = ContentView()->At();
    // Each frame covers the same fraction of what is left: with a deceleration of 0.1, 100 units
    // become 90, then 81.
    if (std::abs(at.x - m_snapTargetX) >= 1)
        return SetPosition({Lerp(at.x, m_snapTargetX, Clamp01(Scroll().deceleration)), at.y});
    SetPosition({m_snapTargetX, at.y});
    m_snapState = SnapState::None;
    // Brings the selection up to date before it is reported.
    UpdatePages();
    OnScrollEndDrag(m_curSelectIndex);
}

// ---- the pages

float ZQScrollPageView::DistanceOf(const Page& page)
{
    return std::abs(m_halfViewport - ContentView()->At().x - page.center.x);
}

int ZQScrollPageView::NearestPage()
{
    int nearest = -1;
    // Of two equally near pages the earlier one wins.
    for (int index = 0; index < std::ssize(m_gridList); index++)
        if (m_gridList[index].IsShown() &&
            (nearest < 0 || DistanceOf(m_gridList[index]) < DistanceOf(m_gridList[nearest])))
            nearest = index;
    return nearest;
}

void ZQScrollPageView::UpdatePages()
{
    const auto isNear = [this](const Page& page) { return DistanceOf(page) <= m_halfViewport + m_gridSize.x; };
    for (const Page& page : m_gridList)
        if (isScale && page.IsShown() && isNear(page)) ScalePage(page);

    const int nearest = NearestPage();
    if (nearest < 0 || nearest == m_curSelectIndex || !isNear(m_gridList[nearest])) return;
    m_curSelectIndex = nearest;
    OnSelectGridChanged(nearest);
}

void ZQScrollPageView::ScalePage(const Page& page)
{
    const float scale = scaleCurve.Evaluate(DistanceOf(page) / (2 * m_halfViewport));
    page.node->SetScale(scale);
    // The pivot is the upper left corner, so the page must also move for its centre to stay put. A
    // page of 300 by 200 at scale 0.5 has its corner 75 left of the centre and 50 above it.
    page.node->SetAt(page.center + m_gridSize * Vec2{-0.5f, 0.5f} * scale);
}
