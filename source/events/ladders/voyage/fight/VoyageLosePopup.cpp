#include "events/ladders/voyage/fight/VoyageLosePopup.h"

void VoyageLosePopup::Bind(Binder& b)
{
    LosePopup::Bind(b);
    b.Node("Bg/ActPro", m_ActPro);
    b.Button("Bg/btn_return", [this] { OnBtn_Close(); }, {.quick = true});
}

void VoyageLosePopup::OnStart()
{
    LosePopup::OnStart();
    m_ActPro->OnUpdateUI(m_level.place.level, ZQ_Popup_ActProgressEnum::Lose);
}

void VoyageLosePopup::OnShowed()
{
    const bool isFirst = IsFirstShow();
    LosePopup::OnShowed();
    if (isFirst) m_ActPro->PlayAniDecrease(m_level.place.level, m_voyage.LevelToPlay());
}
