#pragma once

#include "ui/lists/Pager.h"

// Pages of one width with a row of dots. A drag ends on the page in the middle, or one further after a flick. The
// pages are placed by the template, or by a Layout on the content.
class ZQ_ScrollPage final : public Pager
{
public:
    static void Describe(Description<ZQ_ScrollPage>& is);

    int CellSize = 100;

    void Init(); // after filling the content: makes the dots, and shows the first page
    // For a screen that moves the content itself: ends a slide, and lets UpdateIndicator light that page's dot. From
    // the next frame on, the index follows the content again.
    void SetCurrentIndex(int index);
    void SetIndicator(int count);
    void UpdateIndicator();

    void Update() override;

    // asleep
    int CurrentIndex() const { return m_currentIndex; }

private:
    void DragBegan() override;
    void Dragged(Vec2 screenDelta) override;
    void DragEnded() override;
    void TurnPage(int step) override;

    void SlideToPage(int index);
    void SetContentX(float x) { m_Content->SetAt({x, m_Content->At().y}); }

    Ref<Node> m_Content, m_Indicator, m_IndicatorItem;
    int m_currentIndex = 0, m_indexAtDragStart = 0;
    float m_dragSpeed = 0; // of the last movement, in screen pixels a second
    float m_slideFrom = 0, m_slideTo = 0, m_slideProgress = 1;
};
