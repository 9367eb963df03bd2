#pragma once

#include "events/ladders/voyage/Voyage.h"
#include "events/ladders/voyage/fight/VoyageProgress.h"
#include "level/popups/win/ZQ_Popup_WinBase.h"

// A level of a ladder is won: the player climbs a step. What that earns is handed out on the map.
class VoyageWinPopup : public ZQ_Popup_WinBase
{
public:
    struct Data
    {
        int m_CurrentLv = 0, m_NextLv = 0; // to be played, before the win and after it
    } data;
    static Data Sample() { return {3, 4}; }

    void Bind(Binder& b) override;
    void OnStart() override;

protected:
    static Data OnSaveWin(Voyage& voyage);

private:
    bool HasAwardRows() const override { return false; }
    void OnButtonsShown() override { m_ActPro->PlayAniIncrease(data.m_CurrentLv, data.m_NextLv); }

    Ref<VoyageProgress> m_ActPro;
};
