#include "level/popups/boosters/LevelLoadout.h"

#include "level/popups/boosters/ZQ_Com_ItemTipGroup.h"
#include "level/popups/boosters/ZQ_Level_VideoBufItem.h"
#include "level/popups/boosters/ZQ_Level_VideoBufItemBtn.h"
#include "level/popups/boosters/ZQ_Popup_ItemBuy.h"
#include "level/popups/boosters/ZQ_Popup_ItemDetail.h"
#include "level/popups/boosters/ZQ_Popup_VideoBufItem.h"
#include "player/stores/UserItems.h"

namespace
{
// What was picked for the next start of each kind of level.
struct KeptBoosters
{
    std::map<LevelType, std::vector<Enum_CD0_GConfig_data>> ofLevels;
};
auto& Kept() { return Singletons::The<KeptBoosters>().ofLevels; }

// Yacht and dining car pay no coins. There only a goal of coins can be doubled.
bool HasCoinsToDouble(const LevelSetup& level)
{
    const bool isOnVoyage = level.Type() == LevelType::Yacht || level.Type() == LevelType::DiningCar;
    return !isOnVoyage || level.row.t == Enum_CF2_1_t::EarnCoins;
}
} // namespace

void LevelLoadout::Bind(Binder& b)
{
    b.Node("Bg/PropsGroup", m_ItemProp);
    b.Node("Bg/PropsRecomend", m_ItemTipGroup);
    b.Node("Bg/Tips/props_tip", m_LevelPopTip);
    b.Node("Bg/Prop", m_caption);
    for (const char* button : {"Bg/Prop/props_text/btn_describ", "Bg/Prop/line"})
        b.Button(button, [] { ZQ_Popup_ItemDetail::Show(); });
    b.TouchMask("", [this] { m_LevelPopTip->Hide(); });
}

void LevelLoadout::BindBuffs(Binder& b, std::string_view buffRow)
{
    b.Node(buffRow, m_TimeLimitedBoosts);
    b.Node("Bg/btn_itemads", m_btn_itemads);
    b.Node("popup_itemads", m_popup_itemads);
}

void LevelLoadout::Init(BoosterChoice choice)
{
    m_choice = choice;
    m_ItemProp->Init(m_ItemTipGroup, m_LevelPopTip, choice);
    m_ItemProp->SetPickedCallback({this, &LevelLoadout::OnPicked});
    if (!m_btn_itemads) return;
    m_TimeLimitedBoosts->Init(*m_ItemProp);
    m_popup_itemads->Init(*m_TimeLimitedBoosts);
    m_btn_itemads->Init(*m_popup_itemads);
}

void LevelLoadout::OnUpdateUI(const LevelSetup& level)
{
    constexpr int NothingToDouble = 9306010;
    ZQ_Popup_ItemBuy::Set_QTR_Param(level.place);
    m_ItemProp->GetItem(Enum_CD0_GConfig_data::DoubleProfit)->SetUseless(HasCoinsToDouble(level) ? 0 : NothingToDouble);
    m_LevelPopTip->Hide();
    const auto [world, kitchen, number, star] = level.place;
    m_level = {level.Type(), world, kitchen, number, level.params.isBlueLevel, m_ItemProp->GetUsingItemList()};
    if (const ZQ_FightDataManager* run = TheLevel().FightData(); run && m_choice == BoosterChoice::InFight)
        m_ItemProp->UpdateUsingItem(run->Boosters().ItemUsingList());
    if (const auto kept = Kept().find(level.Type()); kept != Kept().end())
        m_ItemProp->Pick(std::vector(kept->second)); // a copy, because each pick updates the original
    m_ItemProp->OnUpdateUI(level.row, JoiningBoosters());
    m_caption->SetActive(m_ItemProp->IsAnyUnlocked());
    if (!m_btn_itemads) return;

    m_popup_itemads->GetNode().SetActive(false);
    m_TimeLimitedBoosts->OnCheckBufItem(m_level);
    m_btn_itemads->OnCheckBufItemAdStatus(m_level, level.IsHard());
}

// In a run those that it has begun with, before it the timed ones: as long as nothing is picked in their place.
std::vector<Enum_CD0_GConfig_data> LevelLoadout::JoiningBoosters() const
{
    std::vector<Enum_CD0_GConfig_data> boosters;
    if (const ZQ_FightDataManager* run = TheLevel().FightData(); run && m_choice == BoosterChoice::InFight)
        std::ranges::transform(run->Boosters().ItemUsingList(), std::back_inserter(boosters),
                               &ZQ_FightUsingItemData::item);
    else if (m_btn_itemads)
    {
        ZQ_FightUserData::BuffLevel level = m_level;
        level.picked.clear();
        boosters = ZQ_FightUserData::Instance().GetLevelBufItems(level);
    }
    std::ranges::transform(boosters, boosters.begin(), UserItems::GetRealItemEnum);
    return boosters;
}

void LevelLoadout::OnPicked()
{
    m_level.picked = m_ItemProp->GetUsingItemList();
    if (m_choice == BoosterChoice::ForNextStart || Kept().contains(m_level.type)) Keep();
    if (!m_btn_itemads) return;
    m_TimeLimitedBoosts->OnCheckBufItem(m_level);
    m_btn_itemads->OnPicked(m_level);
}

// Unlimited ones are selected anyway as long as they are free.
void LevelLoadout::Keep() const
{
    std::vector<Enum_CD0_GConfig_data>& kept = Kept()[m_level.type] = m_level.picked;
    std::erase_if(kept, [](auto booster) { return TheItems().HaveItemUnlimited(booster); });
}

void LevelLoadout::ForgetKept(LevelType type) { Kept().erase(type); }
