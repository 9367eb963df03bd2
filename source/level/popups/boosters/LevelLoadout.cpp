/*
 * Ties the booster widgets of a level popup together. Init connects them once, OnUpdateUI feeds
 * them a level, and OnPicked passes each later change of the selection to the ad button. The ad
 * part is optional: without BindBuffs its references stay null, and m_btn_itemads stands for all
 * three in the checks. Bind must come before Init, and Init before OnUpdateUI.
 */
#include "level/popups/boosters/LevelLoadout.h"

#include "level/popups/boosters/ZQ_Com_ItemTipGroup.h"
#include "level/popups/boosters/ZQ_Level_VideoBufItem.h"
#include "level/popups/boosters/ZQ_Level_VideoBufItemBtn.h"
#include "level/popups/boosters/ZQ_Popup_ItemBuy.h"
#include "level/popups/boosters/ZQ_Popup_ItemDetail.h"
#include "level/popups/boosters/ZQ_Popup_VideoBufItem.h"

void LevelLoadout::Bind(Binder& b)
{
    b.Node("Bg/PropsGroup", m_ItemProp);
    b.Node("Bg/PropsRecomend", m_ItemTipGroup);
    b.Node("Bg/Tips/props_tip", m_LevelPopTip);
    b.Button("Bg/Prop/props_text/btn_describ", [] { ZQ_Popup_ItemDetail::Show(); });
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
    // A booster won from the ad travels this chain backwards: the button gives it to the popup,
    // which knows the row.
    m_popup_itemads->Init(*m_TimeLimitedBoosts);
    m_btn_itemads->Init(*m_popup_itemads);
}

void LevelLoadout::OnUpdateUI(const LevelSetup& level)
{
    ZQ_Popup_ItemBuy::Set_QTR_Param(level.place);
    m_LevelPopTip->Hide();
    const auto [world, kitchen, number, star] = level.place;
    m_level = {level.Type(), world, kitchen, number, level.params.isBlueLevel, m_ItemProp->GetUsingItemList()};
    // The run's boosters lock their slots before the row refreshes, or it could recommend one that
    // is already in use.
    if (const ZQ_FightDataManager* run = TheLevel().FightData(); run && m_choice == BoosterChoice::InFight)
        m_ItemProp->UpdateUsingItem(run->Boosters().ItemUsingList());
    m_ItemProp->OnUpdateUI(level.row);
    if (!m_btn_itemads) return;

    m_TimeLimitedBoosts->OnCheckBufItem(m_level);
    m_popup_itemads->Resume();
    m_btn_itemads->OnCheckBufItemAdStatus(m_level, level.IsHard());
}

// No ad offers what is picked already.
void LevelLoadout::OnPicked()
{
    if (!m_btn_itemads) return;
    m_level.picked = m_ItemProp->GetUsingItemList();
    m_btn_itemads->OnPicked(m_level);
}
