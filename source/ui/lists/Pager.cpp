#include "ui/lists/Pager.h"

// Found on first use, because dialogs fill their pages before Created has run on them.
ScrollView& Pager::Scroll()
{
    if (!m_scrollRect) m_scrollRect = &GetNode().GetOrAdd<ScrollView>();
    return *m_scrollRect;
}

void Pager::Enabled() { Scroll().wheelStep = 0; }

// No release will arrive, so it settles on a page when it is shown again.
void Pager::Disabled()
{
    if (std::exchange(m_pointerId, std::nullopt) && !IsDestroyed()) DragEnded();
}

void Pager::OnBeginDrag(PointerEvent& event)
{
    if (!Scroll().AcceptsInput()) return;
    m_pointerId = event.id;
    DragBegan();
}

void Pager::OnDrag(PointerEvent& event)
{
    if (m_pointerId == event.id) Dragged(event.delta);
}

void Pager::OnEndDrag(PointerEvent& event)
{
    if (m_pointerId != event.id) return;
    m_pointerId.reset();
    DragEnded();
}

void Pager::OnScroll(PointerEvent& event)
{
    const float onwards = event.scrollDelta.x - event.scrollDelta.y;
    if (onwards != 0 && Scroll().AcceptsInput() && !IsDragging()) TurnPage(onwards > 0 ? 1 : -1);
}
