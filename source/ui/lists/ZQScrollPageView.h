#pragma once

#include "ui/lists/Pager.h"
#include "ui/particles/RangeCurve.h"

#include <vector>

// A row of equal pages, any of which can stand in the middle. After a drag it lets the inertia run down, and glides to
// the nearest page. The pages are the content's children, and the content's pivot is at its left edge.
class ZQScrollPageView final : public Pager
{
public:
    static void Describe(Description<ZQScrollPageView>& is);

    float gridSpace = 0;
    bool isSnap = true;
    bool isScale = false;
    KeyCurve scaleCurve{{{0, 1}, {1, 0.5f}}}; // by the distance from the middle, in widths of the viewport
    bool EnableUpdate = false;                // on from the first layout that has pages

    Action<> OnScrollStartDrag;
    Action<int> OnScrollEndDrag; // a snap has ended on this page
    Action<int> OnSelectGridChanged;

    void UpdateLayout(); // after adding or removing pages; returns to the first
    Node* ContentView() { return Scroll().Content(); }
    void SetDragEnable(bool enable);

    // Positions are the content's: page i is in the middle at x = -i × (page width + gridSpace).
    void SetPosition(Vec2 position);
    // Smoothly. It always arrives, at the end of the row if the position lies beyond it.
    void MoveToPositionWithAction(Vec2 position, Action<> complete = {});
    void MoveToPageIndex(int pageIndex, Action<> complete = {}); // by whole pages from where it is
    bool IsContentMoving() const { return m_isContentMoving; }

    void Created() override;
    void Update() override;
    void RectResized() override; // the page in the middle stays there

    // asleep
    int CurSelectIndex() const { return m_curSelectIndex; }
    Vec2 MoveToPosition() const { return m_moveToPosition; }

private:
    enum class SnapState { None, Inertia, Reverse };
    struct Page
    {
        Ref<Node> node;
        Vec2 center; // from the content's upper left corner

        bool IsShown() const { return node && node->IsActiveSelf(); }
    };

    void DragBegan() override;
    void DragEnded() override;
    void TurnPage(int step) override;

    void StepMove();
    void GlideTo(int index);
    void StepGlide();
    float DistanceOf(const Page& page); // from the viewport's middle
    int NearestPage();                  // -1 when none is shown
    void UpdatePages();
    void ScalePage(const Page& page);

    std::vector<Page> m_gridList;
    Vec2 m_gridSize;
    float m_halfViewport = 0;
    int m_curSelectIndex = 0;

    SnapState m_snapState = SnapState::None;
    float m_snapTargetX = 0;

    bool m_isContentMoving = false;
    Vec2 m_moveToPosition, m_moveVelocity;
    Action<> m_moveToPositionCallback;
};
