/*
 * Counts a win on the ladder and shows the climb from the old level to the new one.
 */
#include "events/ladders/voyage/fight/VoyageWinPopup.h"

VoyageWinPopup::Data VoyageWinPopup::OnSaveWin(Voyage& voyage)
{
    // Read before CountWin, which moves the level on.
    const int before = voyage.LevelToPlay();
    voyage.CountWin();
    voyage.SetInLevel(false); // a death from here on costs nothing
    return {before, voyage.LevelToPlay()};
}

void VoyageWinPopup::Bind(Binder& b)
{
    ZQ_Popup_WinBase::Bind(b);
    b.Node("Bg/ele/ActPro", m_ActPro);
}

void VoyageWinPopup::OnStart()
{
    ZQ_Popup_WinBase::OnStart();
    m_ActPro->OnUpdateUI(data.m_CurrentLv, ZQ_Popup_ActProgressEnum::Win);
}
