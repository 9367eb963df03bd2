/*
 * Runs the strip's popup from its opening to its closing. OnStart starts the countdown and lets
 * the derived class fill the strip, which brings control back to AddCard for each row and then
 * once to FitTo. Scrolling stays off until OnShowed.
 */
#include "events/collection/milestones/MilestonesPopup.h"

#include "engine/ui/Layout.h"
#include "engine/ui/Text.h"
#include "popups/schedule/PopupManager.h"
#include "popups/schedule/ScheduleHooks.h"

void MilestonesPopup::Bind(Binder& b)
{
    b.CloseButton("Bg/btn_close", this);
    b.Button("Bg/btn_descri", [this] { ShowRules(); });
    b.Button("Bg/btn_start", this, &MilestonesPopup::OnStartBtnClicked);
    b.Node("Bg/ScrollView", m_strip);
    b.Node("Bg/ScrollView/Viewport/Content/awards", m_cards);
    b.Node("Bg/timeLimited/time_text", m_timeLeft);
    b.Node("Bg/RewardItemView", m_cardTemplate);
}

void MilestonesPopup::OnStart()
{
    ZQ47UIDialog::OnStart();
    // Without a schedule row there is no countdown, and time does not close the popup.
    if (PopupDataConfig* row = ScheduleRow())
        m_countdown = ZQTimeSystem::OpenCountdown(
            row->GetLeftCountDownTime(), [this] { OnClose(); }, ZQTimeSystem::WriteTo(*m_timeLeft), GetNode());
    m_strip->SetEnabled(false); // until it is shown
    ShowCards();
}

void MilestonesPopup::OnShowed()
{
    ZQ47UIDialog::OnShowed();
    if (!IsDestory()) m_strip->SetEnabled(true);
}

Node& MilestonesPopup::AddCard()
{
    Node& card = m_cardTemplate->Copy(m_cards);
    // The copy is switched on here, so the template itself can stay hidden.
    card.SetActive(true);
    return card;
}

void MilestonesPopup::FitTo(const Node* next)
{
    // Rebuilt first, because the content's width is read from the laid-out cards. Without a next
    // card the strip is not moved.
    m_cards->Get<Layout>()->Rebuild();
    Node& content = *m_strip->Content();
    content.SetSize({m_cards->Size().x, content.Size().y});
    if (next) m_strip->CenterOn(*next);
}

void MilestonesPopup::OnStartBtnClicked()
{
    PopupManager::Instance().ClearAllPopup();
    OnClose(ScheduleHooks::LeadToWorldLevel);
}
