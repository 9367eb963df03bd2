#pragma once

#include "ui/dialogs/ZQ47UIDialog.h"

class LuckWheelRewardItemView;

// The odds of the lucky wheel's slots, from its table.
class LuckWheelProbabilityDialog final : public ZQ47UIDialog
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/UI_Pub/Prefab/setting/popup_probability.prefab";
    static Task<> Show();

    void Bind(Binder& b) override;
    void OnStart() override;

private:
    Ref<Node> m_list;
    Ref<LuckWheelRewardItemView> m_linePrefab;
};
