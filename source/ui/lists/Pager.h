#pragma once

#include "engine/ui/ScrollView.h"

#include <optional>

// The base of the page views. It lies beside a horizontal ScrollView, and hears of the drags that move it and of each
// notch of the mouse wheel, which turns a page.
class Pager : public Component, public BeginDragHandler, public DragHandler, public EndDragHandler, public ScrollHandler
{
public:
    void OnBeginDrag(PointerEvent& event) final;
    void OnDrag(PointerEvent& event) final;
    void OnEndDrag(PointerEvent& event) final;
    void OnScroll(PointerEvent& event) final;

    void Enabled() override;
    void Disabled() override;

protected:
    ScrollView& Scroll();
    bool IsDragging() const { return m_pointerId.has_value(); }

    virtual void DragBegan() = 0;
    virtual void Dragged(Vec2 screenDelta) { (void)screenDelta; }
    virtual void DragEnded() = 0;
    virtual void TurnPage(int step) = 0; // 1 or -1

private:
    Ref<ScrollView> m_scrollRect;
    std::optional<int> m_pointerId;
};
