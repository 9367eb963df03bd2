#pragma once

#include "events/ladders/voyage/Voyage.h"
#include "events/ladders/voyage/fight/VoyageProgress.h"
#include "level/popups/lose/LosePopup.h"

// A level of a ladder is lost: the player falls back, step by step. The only way on is the map.
class VoyageLosePopup : public LosePopup
{
public:
    void Bind(Binder& b) override;
    void OnShow() override;
    void OnShowed() override;

protected:
    VoyageLosePopup(Voyage& voyage, Parts parts) : LosePopup(parts), m_voyage(voyage) {}

private:
    Voyage& m_voyage; // has fallen back already
    Ref<VoyageProgress> m_ActPro;
};
