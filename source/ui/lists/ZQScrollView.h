#pragma once

#include "engine/scene/Component.h"
#include "ui/binding/ZQUIObject.h"
#include "ui/lists/ZQScrollViewItem.h"

#include <memory>
#include <vector>

// A vertical list of grids, in which only the items in view have a node. A screen calls Init, AddItem for each item,
// OnCountItems and OnUpdateItems(Refill::All).
class ZQScrollView final : public Component, public ZQUIObject
{
public:
    void Init(); // empties the list
    void AddItem(std::shared_ptr<ZQScrollViewItem> item) { m_ItemList.push_back(std::move(item)); }
    void OnCountItems(); // lays the items out

    // Links the items that have come into view, and unlinks those that have left it. It also runs by itself.
    enum class Refill { OnlyNew, All };
    void OnUpdateItems(Refill refill = Refill::OnlyNew);

    void Bind(Binder& b) override;
    void Update() override;

private:
    void Link(ZQScrollViewItem& item, std::size_t index);
    static void Unlink(ZQScrollViewItem& item);

    Ref<Node> m_ViewportRectTransform, m_ContentRectTransform;
    std::vector<std::shared_ptr<ZQScrollViewItem>> m_ItemList;
    int m_UpdateFrame = 0;
};
