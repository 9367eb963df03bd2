#pragma once

#include "level/view/customers/ZQ_FightOrder.h"
#include "ui/sprites/ZQ_SpriteAtlas.h"

#include <array>

// The HUD layer of the order bubbles. It has an anchor for each of the four seats, and creates the bubbles below them.
class ZQ_FightOrderList final : public CustomerOrderList, public ZQUIObject
{
public:
    void Bind(Binder& b) override;
    void Init();
    static void InitObject(Node& orderObj);

    ZQ_FightOrder* GetOrderByPositionId(int customerId, int orderPositionID) override;
    Task<> PutOrder(Ref<ZQ_FightOrder> order); // destroys it, once the dishes that fly to it have landed

private:
    Ref<ZQ_AssetsPrefab> m_PrefabOrderAssets;
    std::array<Ref<Node>, 4> m_anchors;
};
