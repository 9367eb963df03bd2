/*
 * Hands out goods to testers through two panels. The piggy bank panel has a button for each fixed
 * amount, while the props panel combines a typed count with a row of toggles. Its toggles follow
 * GivenProps index by index, from binding through hiding to giving.
 */
#include "asleep/testers/GM_Goods.h"

#include "config/Enum_CD0_GConfig_data.h"
#include "config/ZQGameConfigManager.h"
#include "offers/piggy_bank/PiggyBankDialog.h"
#include "offers/piggy_bank/PiggyBankManager.h"
#include "player/stores/UserItems.h"
#include "ui/binding/Binder.h"

#include <charconv>

REGISTER_COMPONENT(GM_PiggyBank);
REGISTER_COMPONENT(GM_PropsDebug);

namespace
{
using Item = Enum_CD0_GConfig_data;

// The numeric value of each entry is also the name of its toggle's node, so a new prop needs a
// node with that number.
constexpr Item GivenProps[] = {Item::UltraCooker,  Item::DoubleProfit,   Item::InstantCook,   Item::AutoServing,
                               Item::Cake,         Item::MagicWand,      Item::Candy,         Item::MagicHat,
                               Item::SecondChance, Item::ThreeCustomers, Item::ThirtySeconds, Item::SkipAd};

bool IsSold(Item prop) { return prop != Item::SkipAd || ZQGameConfigManager::Instance().IsChannelCN(); }
} // namespace

void GM_PiggyBank::Bind(Binder& b)
{
    for (const int diamonds : {10, 100, 500})
        b.Button("btn_" + std::to_string(diamonds), [diamonds] { Add(diamonds); });
}

void GM_PiggyBank::Created()
{
    BindNodeAndEvent(*this, GetNode());
    GetNode().SetActive(ZQGameConfigManager::CanShowDebugView());
}

void GM_PiggyBank::Add(int diamonds)
{
    PiggyBankManager::IncreaseDiamond(diamonds);
    if (const auto open = ZQUIDialogManager::GetDialog<PiggyBankDialog>()) open->UpdateView();
}

void GM_PropsDebug::Bind(Binder& b)
{
    b.Node("InputField", m_input);
    // Sized before the loop, which hands out a reference to each element.
    m_toggles.resize(std::size(GivenProps));
    for (std::size_t i = 0; i < std::size(GivenProps); i++)
        b.Node("toggles/" + std::to_string(static_cast<int>(GivenProps[i])), m_toggles[i]);
    b.Button("Button_01", this, &GM_PropsDebug::AddProps);
}

void GM_PropsDebug::Created()
{
    BindNodeAndEvent(*this, GetNode());
    for (std::size_t i = 0; i < std::size(GivenProps); i++) m_toggles[i]->GetNode().SetActive(IsSold(GivenProps[i]));
}

void GM_PropsDebug::AddProps()
{
    const std::string text = m_input->GetText();
    int count = 0;
    std::from_chars(text.data(), text.data() + text.size(), count);
    // Text that doesn't start with a number, or one too big for an int, leaves 0 and so gives one
    // of each; "12x" gives 12.
    if (count == 0) count = 1;
    // IsSold is asked again because a hidden toggle may still be selected.
    for (std::size_t i = 0; i < std::size(GivenProps); i++)
        if (m_toggles[i]->Select() && IsSold(GivenProps[i])) TheItems().AddItemCount(GivenProps[i], count);
}
