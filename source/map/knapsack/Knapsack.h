#pragma once

#include "config/CD0_GConfig_Helper.h"
#include "ui/dialogs/ZQ47UIDialog.h"

class PackPropsItem;
class ScrollView;

// The player's bag: a card for each booster and prop that they own. It only shows; items are used and bought elsewhere.
class Knapsack final : public ZQ47UIDialog
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/UI_Pub/Prefab/Knapsack/popup_knapsack.prefab";
    static Task<> SetStage();
    static Task<> Show();

    void Bind(Binder& b) override;
    void OnStart() override;
    void OnShowed() override;

private:
    Task<> InitDatas();
    void GenerateProps(const Template& cell, const std::vector<CD0_Item>& items);
    Task<> OnPropsItemClicked(PackPropsItem& cell);

    Ref<ScrollView> m_scrollRect;
    Ref<Node> m_content, m_emptyTips;
};
