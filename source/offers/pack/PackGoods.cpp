/*
 * Lays out a pack's contents: coins, diamonds and sometimes unlimited energy as large cells, and
 * the rest as small copies of one template. Show can be called again with other goods, since it
 * rebuilds the small cells each time. The fields given in Describe set how many cells fit at full
 * size, how many columns there may be and whether avatars appear.
 */
#include "offers/pack/PackGoods.h"

#include "config/Enum_CD0_GConfig_data.h"
#include "engine/ui/Layout.h"
#include "engine/ui/Text.h"
#include "player/rewards/ZQRewardHelper.h"
#include "popups/rewards/ZQRewardItem.h"
#include "ui/binding/Binder.h"
#include "ui/language/TimeSpanText.h"

void PackGoods::Describe(Description<PackGoods>& is)
{
    is.Field("fits", &PackGoods::m_fits);
    is.Field("columns", &PackGoods::m_columns);
    is.Field("avatars", &PackGoods::m_showsAvatars);
}
REGISTER_COMPONENT(PackGoods);

void PackGoods::Bind(Binder& b)
{
    b.Node("money", m_money);
    b.Node("money/coins", m_coins);
    b.Node("money/coins/num", m_coinCount);
    b.Node("money/diamonds", m_diamonds);
    b.Node("money/diamonds/num", m_diamondCount);
    b.Node("money/energy", m_energy);
    b.Node("money/energy/num", m_energyTime);
    b.Node("props", m_props);
    b.Node("prop", m_prop);
}

// The popup may be hidden below a dialog when this is filled.
void PackGoods::AssignNodes()
{
    // Show calls this itself and so doesn't depend on an earlier binding. The flag lets only the
    // first call bind.
    if (!std::exchange(m_isAssigned, true)) BindNodeAndEvent(*this, GetNode());
}

void PackGoods::Show(const CommomRewardData& goods)
{
    AssignNodes();
    constexpr Props::Item Energy = Props::Item::UnlimitedEnergyOneMinute;
    // Whatever gets a large cell is taken out of this copy, and what remains is shown small.
    CommomRewardData small = goods;
    ShowLarge(*m_coins, *m_coinCount, goods.coin > 0 ? std::to_string(goods.coin) : "");
    ShowLarge(*m_diamonds, *m_diamondCount, goods.diamond > 0 ? std::to_string(goods.diamond) : "");
    // Without diamonds, unlimited energy is what the pack is about.
    const int minutes = goods.diamond > 0 ? 0 : goods.PropsDictionary.Count(Energy);
    // With no diamonds and 60 minutes, energy gets a large cell. With 300 diamonds the minutes
    // count as 0 here, and the energy stays among the small props.
    ShowLarge(*m_energy, *m_energyTime,
              minutes > 0 ? TimeSpanText::OfMinutes(minutes, TimeSpanText::Hours::Exact) : "");
    if (minutes > 0) small.PropsDictionary.Remove(Energy);
    small.coin = small.diamond = 0;
    if (!m_showsAvatars) small.AvatarIds.clear();
    m_money->SetActive(goods.coin + goods.diamond + minutes > 0);

    // Cells of an earlier Show would otherwise stay, and would also be counted below.
    m_props->DestroyChildren();
    for (const auto& [item, count] : small.PropsDictionary) AddSmall().UpdatePropItem(item, count);
    // The props have their cells by now; left in, they would be built a second time from the
    // reward list.
    small.PropsDictionary = {}; // the rest comes behind them
    for (const RewardObject& reward : ZQRewardHelper::BuildRewardList(small)) AddSmall().SetReward(reward);
    const int cells = static_cast<int>(m_props->Children().size());
    if (m_columns > 0 && cells > 0) FillRows();
    m_props->SetActive(cells > 0);
    // The row shrinks only when it holds more than fits: with room for 4, five cells give a scale
    // of 0.8, and three keep 1.
    m_props->SetScale(static_cast<float>(m_fits) / static_cast<float>(std::max(m_fits, cells)));
}

void PackGoods::ShowLarge(Node& cell, Text& number, const std::string& text)
{
    cell.SetActive(!text.empty());
    number.SetText(text);
}

ZQRewardItem& PackGoods::AddSmall()
{
    Node& cell = m_prop->Copy(m_props);
    cell.SetActive(true);
    return cell.Child("item")->GetOrAdd<ZQRewardItem>();
}

void PackGoods::FillRows()
{
    const std::vector<Node*>& cells = m_props->Children();
    Layout& grid = m_props->GetOrAdd<Layout>();
    grid.direction = Direction::Grid;
    grid.columns = Layout::EvenColumns(cells.size(), m_columns);
    const auto columns = static_cast<float>(grid.columns);
    // The gaps come off before the width is divided: 620 wide with 3 columns and a spacing of 10
    // leaves 200 for each.
    const float width = (m_props->Size().x - (columns - 1) * grid.spacing) / columns;
    // Dividing by the cell's scale makes up for it: at a scale of 0.5 a cell is set to 400 to
    // cover 200.
    for (Node* cell : cells) cell->SetSize({width / cell->Scale().x, cell->Size().y});
}
