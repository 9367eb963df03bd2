/*
 * Binds an event icon's widgets and runs its doubling timer. Init decides whether the timer is
 * wanted and stores its end, and Update counts down to it and hides the tip when it is over.
 */
#include "level/popups/event_icons/ZQ_Popup_LeftIcon.h"

#include "config/Enum_CD0_GConfig_data.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "framework/time/ZQTimeSystem.h"
#include "player/stores/UserItems.h"
#include "popups/schedule/PopupDataConfig.h"

void ZQ_Popup_LeftIcon::Bind(Binder& b)
{
    b.Node("Ani/Icon", m_Icon);
    b.Node("Ani/Txt", m_Text);
    b.Node("Ani/DoubleTip", m_DoubleTip);
    b.Node("Ani/DoubleTip/Time", m_TimeText);
    b.Node("Ani/MutipleTxt", m_MutipleTxt);
    if (IsButton()) b.Button("Btn", [this] { OnActCallback(m_popupData); });
}

void ZQ_Popup_LeftIcon::Init(std::weak_ptr<ZQUIDialog> dialog, PopupDataConfig* act, const LevelSetup&)
{
    m_Dialog = std::move(dialog);
    m_popupData = act;
    BindNodeAndEvent(*this, GetNode());
    m_DoubleTip->SetActive(false);
    // Without a row, EnableDouble keeps the value it already had.
    if (act) EnableDouble = act->LevelIconShowsDoubling();
    // Read once, because the reading writes to the store.
    if (EnableDouble) m_doubleEnd = TheItems().GetItemUnlimitedDateTime(UserItems::Item::DoubleScoreSeconds);
}

void ZQ_Popup_LeftIcon::SetScore(int score) { m_Text->SetText(std::to_string(score)); }
void ZQ_Popup_LeftIcon::SetSeasonScore(int score) { m_MutipleTxt->SetText("x" + std::to_string(score)); }

void ZQ_Popup_LeftIcon::Update()
{
    if (m_doubleEnd == DateTime()) return;
    // The division drops fractions: 1.9 seconds left count as 1, and 0.9 as 0, which hides the
    // tip.
    const std::int64_t seconds = (m_doubleEnd - ZQTimeSystem::GetSteadyDateTime()) / std::chrono::seconds(1);
    m_DoubleTip->SetActive(seconds > 0);
    // An empty m_doubleEnd makes the following updates return at once.
    if (seconds < 1)
        m_doubleEnd = {}; // for good
    else if (std::exchange(m_secondsShown, seconds) != seconds)
        m_TimeText->SetText(ZQTimeSystem::TimeSpanFormat(seconds));
}
