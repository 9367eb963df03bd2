/*
 * Adds a return button and the cook's picture to the general lose popup. Bind finds the cook in
 * the prefab, and OnStart then hands it to ShowStandIn.
 */
#include "events/season/levels/ZQ_Popup_Lose_Season.h"

#include "events/season/levels/SeasonIcons.h"
#include "ui/widgets/StandIn.h"

REGISTER_DIALOG(ZQ_Popup_Lose_Season);

void ZQ_Popup_Lose_Season::Bind(Binder& b)
{
    LosePopup::Bind(b);
    b.Button("Bg/btn_return", [this] { OnBtn_Close(); }, {.quick = true});
    b.Node("Bg/CharacterLeft/cook", m_chef);
}

void ZQ_Popup_Lose_Season::OnStart()
{
    LosePopup::OnStart();
    ShowStandIn(m_chef, SeasonIcons::ChefOfRun("ShawarmaGirl_Lose"));
}
