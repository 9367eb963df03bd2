#include "level/view/customers/ZQ_MonoUIFood.h"

#include "engine/ui/Image.h"
#include "level/view/kitchen/LookByLevel.h"
#include "level/view/root/ZQ_FightLvMono.h"

void ZQ_MonoUIFoodItem::Describe(Description<ZQ_MonoUIFoodItem>& is)
{
    is.Field("id", &ZQ_MonoUIFoodItem::Id);
    is.Field("ex", &ZQ_MonoUIFoodItem::ex);
}
REGISTER_COMPONENT(ZQ_MonoUIFoodItem);

// Parts reach into each other, as cheese lies between the halves of a bun: their pictures all go on one sheet, sorted by
// their depth.
static void Flatten(Node& dish)
{
    std::vector<Node*> pictures;
    for (const Image* image : dish.AllBelow<Image>()) pictures.push_back(&image->GetNode());
    for (Node* picture : pictures) picture->SetParent(&dish, Node::Keep::WorldPlace);
    std::ranges::stable_sort(pictures, std::greater{}, &Node::Depth);
    for (Node* picture : pictures) picture->SetLastSibling();
}

void ZQ_MonoUIFood::Init(Node& dish, const std::vector<int>* foodExtends)
{
    if (foodExtends)
        for (const ZQ_MonoUIFoodItem* part : dish.AllBelow<ZQ_MonoUIFoodItem>(Node::Which::All))
            part->GetNode().SetActive(std::ranges::count(*foodExtends, part->Id) > 0);
    const std::vector<ZQ_MonoUIFoodItem*> parts = dish.AllBelow<ZQ_MonoUIFoodItem>();
    for (ZQ_MonoUIFoodItem* part : parts) part->Init();
    LookByLevel::InitBelow(dish);
    Flatten(dish);
    for (ZQ_MonoUIFoodItem* part : parts) part->GetNode().Destroy();
}

void ZQ_MonoUIFoodItem::Init() { ZQ_FightLvMono::ShowPart(GetNode(), {Id, ex}, ZQ_FightLvMono::Place::Order); }
