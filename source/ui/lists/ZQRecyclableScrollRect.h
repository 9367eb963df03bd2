#pragma once

#include "engine/ui/ScrollView.h"

#include <string>
#include <vector>

class ZQRecyclableScrollRect;

// What a screen tells its ZQRecyclableScrollRect.
class ZQRecyclableScrollRectDataSource
{
public:
    virtual int NumberOfItems(ZQRecyclableScrollRect& list) = 0;
    virtual float HeightForItem(ZQRecyclableScrollRect& list, int index) = 0;
    // A new node that can show any row; `index` is always 0. With none, the row stays empty.
    virtual Node* ItemForIndex(ZQRecyclableScrollRect& list, int index) = 0;
    virtual void UpdateItemForIndex(ZQRecyclableScrollRect& list, Node& row, int index) = 0;

protected:
    ~ZQRecyclableScrollRectDataSource() = default;
};

// On each row's node: which row it shows now.
class ZQRecyclableScrollRectItem final : public Component
{
public:
    int Index = 0;
    std::string ReuseIdentifier; // for the data source's own use
};

// A list of rows with heights of their own, beside a ScrollView. Only the rows in view have a node, and the cost of
// scrolling doesn't depend on the number of rows. If the view scrolls only sideways, the rows are columns, and what is
// called their height is their width.
class ZQRecyclableScrollRect final : public Component
{
public:
    static void Describe(Description<ZQRecyclableScrollRect>& is);

    float spacing = 0;
    float left = 0, right = 0, top = 0, bottom = 0;         // padding
    ZQRecyclableScrollRectDataSource* DataSource = nullptr; // must live as long as the list is shown

    void ReloadData(); // and returns to the first row
    // Brings the row into view: the first one to the top, later ones ever lower. It can only jump.
    enum class Motion { Jump, Animate };
    // A spare row, activated; none when there is none. Spares of all kinds are kept together.
    Node* GetReusableItem(std::string_view identifier = {});

    void Started() override;
    void RectResized() override { UpdateVisibleItems(); }

    // asleep
    void ScrollToIndex(int index, Motion motion = Motion::Jump);
    void RefreshItem(int index); // if it is shown

private:
    bool IsSideways() const { return !m_scrollRect->isVertical; }
    void LayOut();
    void Place(Node& row, int index) const;
    void OnScrolled(Vec2) { UpdateVisibleItems(); }
    void UpdateVisibleItems();
    void RecycleOutside(int first, int last);
    ZQRecyclableScrollRectItem* ActiveItem(int index) const;
    void ShowRow(int index);

    struct Span
    {
        float top, height; // from the content's first edge
    };
    Ref<ScrollView> m_scrollRect; // set by the first reload
    std::vector<Span> m_rows;
    float m_contentHeight = 0;
    int m_firstVisibleIndex = 0, m_lastVisibleIndex = 0;
    std::vector<Ref<ZQRecyclableScrollRectItem>> m_activeItems;
    std::vector<Ref<Node>> m_itemPool;
};
