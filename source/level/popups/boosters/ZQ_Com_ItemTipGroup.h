#pragma once

#include "player/rewards/ZQPropHelper.h"
#include "ui/binding/Binder.h"

#include <array>

// The marks above the booster slots, which recommend one of them (widgets/booster_tips.prefab).
class ZQ_Com_ItemTipGroup final : public Component, public ZQUIObject
{
public:
    void Init();
    void OnUpdateUI(); // hides them all
    void SetShown(std::size_t slot, bool isShown) { m_ItemTips[slot]->SetActive(isShown); }

    void Bind(Binder& b) override;

private:
    std::array<Ref<Node>, std::size(ZQPropHelper::Boosters)> m_ItemTips;
};
