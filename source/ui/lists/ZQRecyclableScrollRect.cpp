/*
 * Scrolls long lists with only as many row nodes as the view needs. ReloadData asks the data
 * source for all sizes and lays out the spans; after that, each scroll finds the visible range,
 * returns rows outside it to a pool and fills the gaps from there. New nodes are requested only
 * when the pool is empty. A sideways list uses the same code, with a span's top and height
 * measured along x.
 */
#include "ui/lists/ZQRecyclableScrollRect.h"

#include "framework/core/ZQDebug.h"

void ZQRecyclableScrollRect::Describe(Description<ZQRecyclableScrollRect>& is)
{
    is.Field("spacing", &ZQRecyclableScrollRect::spacing);
    is.Field("left", &ZQRecyclableScrollRect::left);
    is.Field("right", &ZQRecyclableScrollRect::right);
    is.Field("top", &ZQRecyclableScrollRect::top);
    is.Field("bottom", &ZQRecyclableScrollRect::bottom);
}
REGISTER_COMPONENT(ZQRecyclableScrollRect);
REGISTER_COMPONENT(ZQRecyclableScrollRectItem);

void ZQRecyclableScrollRect::Started()
{
    if (!m_scrollRect) ReloadData(); // else the screen has done it, and may have scrolled since
}

void ZQRecyclableScrollRect::ReloadData()
{
    if (!DataSource) return ZQDebug::LogError("ZQRecyclableScrollRect需要设置数据源");
    auto* scrollRect = GetNode().Get<ScrollView>();
    if (!scrollRect || !scrollRect->Content()) return ZQDebug::LogError(GetNode().Path() + " has no content to scroll");
    m_scrollRect = scrollRect;
    scrollRect->onValueChanged = {this, &ZQRecyclableScrollRect::OnScrolled};

    // No index lies in this empty range, so every active row goes back to the pool. That also
    // keeps UpdateVisibleItems from stopping early when the range is the same as before the
    // reload.
    RecycleOutside(0, -1);
    LayOut();
    Node& content = *scrollRect->Content();
    content.SetSizeDelta(IsSideways() ? Vec2{m_contentHeight, content.SizeDelta().y}
                                      : Vec2{content.SizeDelta().x, m_contentHeight});
    content.SetAt(IsSideways() ? Vec2{0, content.At().y} : Vec2{content.At().x, 0});
    scrollRect->StopMovement();
    UpdateVisibleItems();
}

// Spacing goes between rows only. With top 10, spacing 5 and heights 110 and 80, the rows start at
// 10 and 125, and the content is 205 plus bottom long.
void ZQRecyclableScrollRect::LayOut()
{
    m_rows.resize(std::max(DataSource->NumberOfItems(*this), 0));
    m_contentHeight = IsSideways() ? left : top;
    for (int index = 0; index < std::ssize(m_rows); index++)
    {
        if (index > 0) m_contentHeight += spacing;
        m_rows[index] = {m_contentHeight, DataSource->HeightForItem(*this, index)};
        m_contentHeight += m_rows[index].height;
    }
    m_contentHeight += IsSideways() ? right : bottom;
}

void ZQRecyclableScrollRect::UpdateVisibleItems()
{
    if (!DataSource || !m_scrollRect || m_rows.empty()) return;
    const Vec2 at = m_scrollRect->Content()->At(), view = m_scrollRect->Viewport()->Size();
    // The content moves left as a sideways list advances and up as a vertical one does, hence the
    // differing signs.
    const float from = IsSideways() ? -at.x : at.y, to = from + (IsSideways() ? view.x : view.y);
    // A binary search for how many leading rows meet the condition. It relies on the rows being in
    // ascending order.
    const auto countWhile = [this](auto holds) {
        return static_cast<int>(std::ranges::partition_point(m_rows, holds) - m_rows.begin());
    };
    // With rows at 10 to 120 and 125 to 205 and a view from 122 to 322, one row ends before the
    // view, so first is 1; both start before its end, so last is 1 too. A row that just touches an
    // edge counts as visible.
    const int first = countWhile([from](const Span& row) { return row.top + row.height < from; });
    const int last = countWhile([to](const Span& row) { return row.top <= to; }) - 1;
    if (!m_activeItems.empty() && first == m_firstVisibleIndex && last == m_lastVisibleIndex) return;

    m_firstVisibleIndex = first;
    m_lastVisibleIndex = last;
    // Done before the loop, so that rows leaving the view can serve those entering it.
    RecycleOutside(first, last);
    for (int index = first; index <= last; index++)
        if (!ActiveItem(index)) ShowRow(index);
}

void ZQRecyclableScrollRect::RecycleOutside(int first, int last)
{
    std::erase_if(m_activeItems, [&](const Ref<ZQRecyclableScrollRectItem>& item) {
        // The node was destroyed elsewhere, so only its entry goes.
        if (!item) return true;
        if (item->Index >= first && item->Index <= last) return false;
        m_itemPool.emplace_back(&item->GetNode());
        item->GetNode().SetActive(false);
        return true;
    });
}

ZQRecyclableScrollRectItem* ZQRecyclableScrollRect::ActiveItem(int index) const
{
    for (ZQRecyclableScrollRectItem* item : m_activeItems)
        if (item && item->Index == index) return item;
    return nullptr;
}

// Hands out the row recycled last, after dropping nodes destroyed in the meantime. Null means that
// the caller needs a new one.
Node* ZQRecyclableScrollRect::GetReusableItem(std::string_view)
{
    std::erase(m_itemPool, nullptr);
    if (m_itemPool.empty()) return nullptr;
    Node* row = m_itemPool.back();
    m_itemPool.pop_back();
    row->SetActive(true);
    return row;
}

void ZQRecyclableScrollRect::Place(Node& row, int index) const
{
    const Span& span = m_rows[index];
    if (IsSideways())
    {
        row.SetPivot({0, 0.5f});
        row.SetAnchors({{0, 0}, {0, 1}});
        row.SetSizeDelta({span.height, -top - bottom});
        // The row's pivot is at mid-height, so uneven margins shift it by half their difference:
        // top 20 and bottom 10 move it down by 5.
        return row.SetAt({span.top, (bottom - top) / 2});
    }
    row.SetPivot({0.5f, 1});
    row.SetAnchors({{0, 1}, {1, 1}});
    row.SetSizeDelta({-left - right, span.height});
    row.SetAt({0, -span.top});
}

void ZQRecyclableScrollRect::ShowRow(int index)
{
    Node* row = GetReusableItem();
    // Any row will do, as UpdateItemForIndex fills it for the real index; hence the constant 0.
    if (!row) row = DataSource->ItemForIndex(*this, 0);
    if (!row) return;
    if (row->Parent() != m_scrollRect->Content()) row->SetParent(m_scrollRect->Content());
    row->SetActive(true); // a new one may be the copy of a hidden original

    auto& item = row->GetOrAdd<ZQRecyclableScrollRectItem>();
    // ActiveItem and RecycleOutside recognise the row by this index, so a reused one must get its
    // new value.
    item.Index = index;
    Place(*row, index);
    // Called once the row is active, in the content and at its size, so the data source can rely
    // on all three.
    DataSource->UpdateItemForIndex(*this, *row, index);
    row->SetName("Item_" + std::to_string(index));
    m_activeItems.emplace_back(&item);
}
