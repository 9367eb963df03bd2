/*
 * Stacks grids of items down a content node and gives pooled nodes only to the items near the
 * viewport. Init comes first, because it binds the two nodes that the rest works on. OnCountItems
 * then turns the order of the items into positions, and OnUpdateItems compares these with the
 * viewport to link and unlink nodes. Update repeats that pass on every third frame, which is how
 * scrolling takes effect.
 */
#include "ui/lists/ZQScrollView.h"

#include "engine/scene/ComponentClass.h"
#include "ui/binding/Binder.h"

REGISTER_COMPONENT(ZQScrollView);

void ZQScrollView::Bind(Binder& b)
{
    b.Node("Viewport", m_ViewportRectTransform);
    b.Node("Viewport/Content", m_ContentRectTransform);
}

void ZQScrollView::Init()
{
    BindNode(*this, GetNode());
    // The nodes must go back to their pool before the items that hold them are dropped.
    for (const auto& item : m_ItemList) item->PutLinkedObject();
    m_ItemList.clear();
}

// In whole pixels, so that cells stay crisp.
void ZQScrollView::OnCountItems()
{
    if (!m_ContentRectTransform) return;
    Node& content = *m_ContentRectTransform;
    const int width = static_cast<int>(content.Size().x);

    const ZQScrollViewItemConfig* grid = nullptr;
    int rowTop = 0, column = 0;
    const auto endOfGrid = [&] { return grid ? rowTop + grid->Height + grid->Bottom : 0; };
    for (const auto& item : m_ItemList)
    {
        if (!item->Cfg) continue;
        if (item->Cfg.get() != grid)
        {
            // Keeps the division by CellCount below valid.
            item->Cfg->CellCount = std::max(item->Cfg->CellCount, 1);
            // endOfGrid still reads the previous grid here, so `grid` may change only after this.
            // With Top and Bottom 5, Height 100 and two cells, three items fill rows at 5 and 105,
            // and the grid ends at 210.
            rowTop = endOfGrid() + item->Cfg->Top;
            column = 0;
            grid = item->Cfg.get();
        }
        else if (++column == grid->CellCount)
        {
            rowTop += grid->Height;
            column = 0;
        }
        const int cell = width / grid->CellCount;
        item->width = grid->Width;
        item->height = grid->Height;
        // In a width of 600, three cells are 200 wide each, with centres at -200, 0 and 200.
        item->x = static_cast<float>(column * cell + cell / 2 - width / 2);
        item->y = static_cast<float>(-rowTop - grid->Height / 2);
    }
    content.SetSizeDelta({content.SizeDelta().x, static_cast<float>(endOfGrid())});
}

void ZQScrollView::OnUpdateItems(Refill refill)
{
    if (!m_ContentRectTransform || !m_ViewportRectTransform) return;
    constexpr float SpareAbove = 16;
    const Rect view = m_ViewportRectTransform->Box();
    const float contentTop = m_ContentRectTransform->LocalPosition().y + m_ContentRectTransform->Box().max.y;
    // Measured from the content's upper edge, with negative values below it: scrolled down by 300
    // in a view 800 high, top is -284 and bottom -1100.
    const float top = view.max.y - contentTop + SpareAbove, bottom = view.min.y - contentTop;

    // Items that leave go first, so that their nodes serve those that come.
    for (const auto& item : m_ItemList)
        if (item->LinkedObject() && !item->IsVisiableY(top, bottom)) Unlink(*item);
    for (std::size_t index = 0; index < m_ItemList.size(); index++)
    {
        ZQScrollViewItem& item = *m_ItemList[index];
        if (!item.IsVisiableY(top, bottom)) continue;
        if (!item.LinkedObject())
            Link(item, index);
        else if (refill == Refill::All)
            item.UpdateLinkedObject();
    }
}

void ZQScrollView::Link(ZQScrollViewItem& item, std::size_t index)
{
    Node* object = item.GetLinkedObject();
    // Without a node the item stays unlinked, and the next pass tries again.
    if (!object) return;
    constexpr Vec2 TopCenter{0.5f, 1};
    object->SetName("_" + std::to_string(index));
    item.SetLinkedObject(object);
    object->SetParent(m_ContentRectTransform);
    object->SetAnchors({TopCenter, TopCenter});
    object->SetAt({item.x, item.y});
    object->SetScale(1);
    item.UpdateLinkedObject();
    object->SetActive(true);
}

void ZQScrollView::Unlink(ZQScrollViewItem& item)
{
    item.LinkedObject()->SetName("__");
    // The item must still hold the node when it gives it back. The null afterwards reaches a
    // subclass's SetLinkedObject too, which has to accept it.
    item.PutLinkedObject();
    item.SetLinkedObject(nullptr);
}

void ZQScrollView::Update()
{
    constexpr int FramesBetweenPasses = 3;
    if (++m_UpdateFrame < FramesBetweenPasses) return;
    m_UpdateFrame = 0;
    OnUpdateItems();
}
