/*
 * Builds a dish icon out of its parts, and later sees it ticked off. Init picks the parts, lets
 * each show its look, turns the images into siblings and throws the parts away. OnTriggerGetFood
 * runs when the dish is served, and moves the flag on to ServeFinish once the slot is hidden.
 */
#include "level/view/customers/ZQ_MonoUIFood.h"

#include "engine/ui/Image.h"
#include "framework/core/ZQDebug.h"
#include "level/view/customers/ZQ_FightOrderContainer.h"
#include "level/view/kitchen/LookByLevel.h"
#include "level/view/root/ZQ_FightLvMono.h"

REGISTER_COMPONENT(ZQ_MonoUIFood);

void ZQ_MonoUIFood::Init(std::span<const int> foodExtends)
{
    ServeFlag = ZQ_MonoUIFood_ServeFlag::WaitServe;
    // An empty list leaves the template's parts as they are.
    if (!foodExtends.empty())
        for (const ZQ_MonoUIFoodItem* part : GetNode().AllBelow<ZQ_MonoUIFoodItem>(Node::Which::All))
            part->GetNode().SetActive(std::ranges::count(foodExtends, part->Id) > 0);
    const std::vector<ZQ_MonoUIFoodItem*> parts = GetNode().AllBelow<ZQ_MonoUIFoodItem>();
    for (ZQ_MonoUIFoodItem* part : parts) part->Init();
    LookByLevel::InitBelow(GetNode());
    Flatten();
    // Must follow Flatten: until then the images hang below the parts, and would be destroyed with
    // them.
    for (ZQ_MonoUIFoodItem* part : parts) part->GetNode().Destroy();
}

// The layers of different parts interleave, as cheese lies between the halves of a bun. So all images become siblings,
// sorted by depth.
void ZQ_MonoUIFood::Flatten() const
{
    Node& icon = GetNode();
    std::vector<Node*> layers;
    for (const Image* image : icon.AllBelow<Image>())
        if (&image->GetNode() != &icon) layers.push_back(&image->GetNode());
    for (Node* layer : layers)
    {
        // An image nested in one that has already moved still gets the right sum, as the outer one
        // now holds its whole offset itself.
        const Vec3 offset = GetOffSet(icon, *layer);
        layer->SetParent(&icon);
        layer->SetAt(offset.xy());
        layer->SetDepth(offset.z);
    }
    // Greatest depth first, so the smallest ends as the last sibling: 3, 1, 2 become 3, 2, 1.
    // Equal depths keep their order.
    std::ranges::stable_sort(layers, std::greater{}, &Node::Depth);
    for (Node* layer : layers) layer->SetLastSibling();
}

// `rp` itself isn't counted. A layer at (2, 1) with depth 1, in a part at (10, 0) with depth 3,
// gives (12, 1) and 4.
Vec3 ZQ_MonoUIFood::GetOffSet(const Node& rp, const Node& rt)
{
    Vec2 at;
    float depth = 0;
    for (const Node* node = &rt; node && node != &rp; node = node->Parent())
    {
        at += node->At();
        depth += node->Depth();
    }
    return {at, depth};
}

Task<> ZQ_MonoUIFood::OnTriggerGetFood()
{
    constexpr float TickSeconds = 0.6f;
    ServeFlag = ZQ_MonoUIFood_ServeFlag::MarkFinish;
    if (m_Container)
    {
        m_Container->OnTriggerGetFoodSync();
        // The callers don't await this task, so the customer is told of the dish while its slot is
        // still visible.
        co_await Seconds(TickSeconds);
        m_Container->GetNode().SetActive(false);
    }
    else
        ZQDebug::LogError("ZQ_MonoUIFood::OnTriggerGetFood m_Container is null");
    ServeFlag = ZQ_MonoUIFood_ServeFlag::ServeFinish;
}

// ---- parts

void ZQ_MonoUIFoodItem::Describe(Description<ZQ_MonoUIFoodItem>& is)
{
    is.Field("id", &ZQ_MonoUIFoodItem::Id);
    is.Field("ex", &ZQ_MonoUIFoodItem::ex);
}
REGISTER_COMPONENT(ZQ_MonoUIFoodItem);

void ZQ_MonoUIFoodItem::Init() { ZQ_FightLvMono::ShowPart(GetNode(), {Id, ex}, ZQ_FightLvMono::Place::Order); }
