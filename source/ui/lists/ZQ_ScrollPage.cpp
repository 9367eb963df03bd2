/*
 * Slides a row of cells so that it rests on multiples of CellSize, and lights the dot of the
 * current page. The content's x decides: Update works the index out from it in each frame. The
 * drag handlers note the starting page and the last speed, then choose a target, and Update
 * carries the slide out. Init turns the scroll view's inertia off, which would otherwise pull
 * against the slide.
 */
#include "ui/lists/ZQ_ScrollPage.h"

#include "engine/time/Clock.h"
#include "engine/ui/Image.h"

void ZQ_ScrollPage::Describe(Description<ZQ_ScrollPage>& is)
{
    is.Field("content", &ZQ_ScrollPage::m_Content);
    is.Field("indicator", &ZQ_ScrollPage::m_Indicator);
    is.Field("dot", &ZQ_ScrollPage::m_IndicatorItem);
    is.Field("cell", &ZQ_ScrollPage::CellSize);
}
REGISTER_COMPONENT(ZQ_ScrollPage);

void ZQ_ScrollPage::Init()
{
    Scroll().hasInertia = false;
    if (!m_Content) return;
    SetCurrentIndex(0);
    SetIndicator(static_cast<int>(std::ranges::count_if(m_Content->Children(), &Node::IsActiveSelf)));
    UpdateIndicator();
    SetContentX(0);
}

void ZQ_ScrollPage::SetCurrentIndex(int index)
{
    m_currentIndex = index;
    m_slideProgress = 1;
}

void ZQ_ScrollPage::SetIndicator(int count)
{
    if (!m_Indicator) return;
    m_Indicator->SetActive(true);
    const std::vector<Node*>& dots = m_Indicator->Children();
    // `dots` is the indicator's own list of children, so each copy brings the loop nearer its end.
    while (m_IndicatorItem && std::ssize(dots) < count)
    {
        const std::string name = std::to_string(dots.size());
        m_IndicatorItem->Copy(m_Indicator).SetName(name);
    }
    for (int index = 0; index < std::ssize(dots); index++) dots[index]->SetActive(index < count);
}

void ZQ_ScrollPage::UpdateIndicator()
{
    if (!m_Indicator) return;
    constexpr float Dimmed = 0.5f;
    const std::vector<Node*>& dots = m_Indicator->Children();
    for (int index = 0; index < std::ssize(dots); index++)
        if (Image* dot = dots[index]->Get<Image>())
            dot->SetColor(dot->GetColor().WithAlpha(index == m_currentIndex ? 1 : Dimmed));
}

void ZQ_ScrollPage::Update()
{
    if (!m_Content || CellSize <= 0) return;
    // Rounds to the nearest page: with a CellSize of 100, x = -149 gives 199 / 100 = 1, and x =
    // -150 gives 2.
    m_currentIndex = static_cast<int>(static_cast<float>(CellSize / 2) - m_Content->At().x) / CellSize;
    if (IsDragging() || m_slideProgress >= 1) return;

    constexpr float SlideSeconds = 0.2f;
    SetContentX(Lerp(m_slideFrom, m_slideTo, m_slideProgress));
    m_slideProgress += Clock::Delta() / SlideSeconds;
    // The last step usually overshoots 1, so the content is put exactly on its target.
    if (m_slideProgress >= 1) SetContentX(m_slideTo);
}

void ZQ_ScrollPage::DragBegan()
{
    m_indexAtDragStart = m_currentIndex;
    m_dragSpeed = 0;
}

void ZQ_ScrollPage::Dragged(Vec2 screenDelta)
{
    constexpr float QuickSwipe = 0.1f; // how much of a longer frame the finger has moved for isn't known
    // 60 pixels in a frame of 0.05 seconds make 1200 a second; a frame of 0.5 seconds counts as
    // 0.1 and makes 600.
    if (Clock::UnscaledDelta() > 0) m_dragSpeed = screenDelta.x / std::min(Clock::UnscaledDelta(), QuickSwipe);
}

void ZQ_ScrollPage::DragEnded()
{
    constexpr float DragSpeedThreshold = 600;
    // A drag that has already reached another page stays there, however fast it was.
    const bool isFlick = m_currentIndex == m_indexAtDragStart && std::abs(m_dragSpeed) > DragSpeedThreshold;
    SlideToPage(!isFlick ? m_currentIndex : m_dragSpeed > 0 ? m_currentIndex - 1 : m_currentIndex + 1);
}

void ZQ_ScrollPage::TurnPage(int step)
{
    if (m_slideProgress >= 1) SlideToPage(m_currentIndex + step);
}

void ZQ_ScrollPage::SlideToPage(int index)
{
    if (!m_Content) return;
    // In this order an empty content gives 0, not -1.
    m_currentIndex = std::max(0, std::min(index, static_cast<int>(m_Content->Children().size()) - 1));
    m_slideFrom = m_Content->At().x;
    m_slideTo = static_cast<float>(-CellSize * m_currentIndex);
    m_slideProgress = 0;
    // Lit now for the target, because Update sets the index back to the page that the content is
    // still passing.
    UpdateIndicator();
}
