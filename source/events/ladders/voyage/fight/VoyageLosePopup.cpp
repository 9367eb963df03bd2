/*
 * Shows the fall after a lost level. OnShow draws the row at the lost level, and OnShowed then
 * moves it down to the level the ladder now offers.
 */
#include "events/ladders/voyage/fight/VoyageLosePopup.h"

#include "presentation/sound/Enum_CD11_Sounds.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"

void VoyageLosePopup::Bind(Binder& b)
{
    LosePopup::Bind(b);
    b.Node("Bg/ActPro", m_ActPro);
    b.Button("Bg/btn_return", [this] { OnBtn_Close(); }, {.quick = true});
}

// Whenever it comes back to the top, the player falls once more.
void VoyageLosePopup::OnShow()
{
    const bool isFirst = IsFirstShow();
    LosePopup::OnShow();
    m_ActPro->OnUpdateUI(m_level.place.level, ZQ_Popup_ActProgressEnum::Lose);
    // On the first show this class adds no sound of its own.
    if (!isFirst) ZQKitchenSoundsManager::Play(Enum_CD11_Sounds_gt::LevelFailed);
}

void VoyageLosePopup::OnShowed()
{
    LosePopup::OnShowed();
    m_ActPro->PlayAniDecrease(m_level.place.level, m_voyage.LevelToPlay());
}
