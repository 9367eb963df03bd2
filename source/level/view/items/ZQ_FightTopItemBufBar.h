#pragma once

#include "level/engine/run/LevelView.h"
#include "level/view/items/ZQ_FightTopItemBuf.h"
#include "player/rewards/ZQPropHelper.h"

#include <array>

// The large icons of the boosters. They stay hidden, and stand where their copies start to fly.
class ZQ_FightTopItemBufBarAni final : public Component, public ZQUIObject
{
public:
    void Bind(Binder& b) override;
    void Init();

    std::array<Ref<Node>, std::size(ZQPropHelper::Boosters)> m_ItemBuf;
};

// The buff bar: an icon for each kind of booster that is active in the run.
class ZQ_FightTopItemBufBar final : public LevelBuffBar, public ZQUIObject
{
public:
    void Bind(Binder& b) override;
    void Init(ZQ_FightTopItemBufBarAni& itemBufAni);

    int ShowItemUse() override;
    void OnFightUsingItem(const std::vector<Enum_CD0_GConfig_data>& usingItemList) override;
    void OnFightUpdateUsingItem(float seconds) override;

private:
    void OnUpdateItemBuf(const std::vector<Enum_CD0_GConfig_data>& usingItemList); // their icons fly in
    int FirstFreePlace() const;

    std::array<Ref<ZQ_FightTopItemBuf>, std::size(ZQPropHelper::Boosters)> m_ItemBuf;
    Ref<ZQ_FightTopItemBufBarAni> m_ItemBufAni;
};
