#pragma once

#include "engine/scene/ComponentClass.h"
#include "ui/binding/ZQUIObject.h"

class Text;
class ZQRewardItem;
struct CommomRewardData;

// Lists what a pack holds: coins and diamonds in large cells, everything else in small ones, in the product's order. It sits
// on `pack/goods`.
class PackGoods final : public Component, public ZQUIObject
{
public:
    static void Describe(Description<PackGoods>& is);

    void Show(const CommomRewardData& goods);

    void Bind(Binder& b) override;
    void Created() override { AssignNodes(); }

private:
    void AssignNodes();
    void ShowLarge(Node& cell, Text& number, const std::string& text);
    ZQRewardItem& AddSmall();
    void FillRows();

    bool m_isAssigned = false;
    int m_fits = 4;    // so many small cells; more of them shrink
    int m_columns = 0; // of small cells at most, which then fill their rows. 0: one row, in which they keep their width
    bool m_showsAvatars = true; // else the popup pictures them larger
    Ref<Node> m_money, m_coins, m_diamonds, m_energy, m_props, m_prop;
    Ref<Text> m_coinCount, m_diamondCount, m_energyTime;
};
