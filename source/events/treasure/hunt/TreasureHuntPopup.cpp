/*
 * Lets the player pick a copper, silver or gold ticket and starts a hunt with it. Bind connects
 * the nodes of each entry in m_tickets, and UpdateCounts writes the manager's ticket counts into
 * those same nodes. A tap ends in OnTicketClicked, which offers the ticket packs when the count is
 * below 1, and otherwise starts the run and puts the main page in place of the popup. The lesson
 * ends in that method too, as if the copper ticket had been tapped.
 */
#include "events/treasure/hunt/TreasureHuntPopup.h"

#include "config/Enum_CD2_1_Guide_gt.h"
#include "engine/animation/Animator.h"
#include "engine/ui/Text.h"
#include "events/treasure/hunt/TreasureHuntPackPopup.h"
#include "events/treasure/hunt/TreasureHuntTips.h"
#include "events/treasure/hunt/page/TreasureHuntMainPage.h"
#include "map/scene/MapGuide.h"
#include "popups/schedule/PopupManager.h"

REGISTER_DIALOG(TreasureHuntPopup);

namespace
{
using Guide = Enum_CD2_1_Guide_gt;
}

void TreasureHuntPopup::Bind(Binder& b)
{
    PopupBase::Bind(b);
    b.Node("", _animator);
    b.Animation("", "mainpopup_in");
    b.Animation("", "mainpopup_st");
    for (Ticket& ticket : m_tickets)
    {
        const std::string path = ticket.path;
        b.Node(path + "/num", ticket.count);
        b.Node(path + "/num/txt", ticket.countText);
        b.Node(path + "/add", ticket.add);
        // The card is captured by value, so each button keeps its own after the loop has moved on.
        b.Button(path, [this, card = ticket.card] { OnTicketClicked(card); });
    }
    b.Node("Bg/content/copper/ticket", _copperGuideNode);
    b.Node("Bg/timeLimited/time_text", _countDownText);
    b.Button("Bg/btn_info", [this] { TreasureHuntTips::ShowTips(Config()->resourceName); });
}

void TreasureHuntPopup::OnConfig()
{
    PopupBase::OnConfig();
    OptionsShowAni = ZQUIDialogOptionsShowAni::Custom;
}

void TreasureHuntPopup::OnDataAssigned()
{
    CountDownOn(*_countDownText);
    TheHunt().Open(Config()->resourceName);
    UpdateCounts();
}

void TreasureHuntPopup::OnAnimationIn() { ComeIn(_animator, "mainpopup_in", "mainpopup_st"); }

void TreasureHuntPopup::OnShow()
{
    PopupBase::OnShow();
    UpdateCounts(); // the ticket packs may have covered it
}

void TreasureHuntPopup::OnShowed()
{
    PopupBase::OnShowed();
    // Without a ticket the way leads to the packs and back, and the lesson would never let the player out.
    const bool hasTicket = TreasureHuntManager::GetTicketCount(Card::Copper) > 0;
    if (hasTicket) ShowLesson();
}

Task<> TreasureHuntPopup::ShowLesson()
{
    // The popup may be gone by the time the lesson ends, so this is checked before the click
    // handler uses it.
    if (co_await MapGuide::Show(Guide::TreasureHuntTicket, _copperGuideNode, Guide::TreasureHuntChest) && !IsDestory())
        OnTicketClicked(Card::Copper);
}

void TreasureHuntPopup::UpdateCounts() const
{
    for (const Ticket& ticket : m_tickets)
    {
        const int count = TreasureHuntManager::GetTicketCount(ticket.card);
        // Exactly one of the two shows: at 0 the add mark, from 1 on the number.
        ticket.count->SetActive(count > 0);
        ticket.add->SetActive(count < 1);
        ticket.countText->SetText(std::to_string(count));
    }
}

void TreasureHuntPopup::OnTicketClicked(Card card)
{
    const std::string activity = Config()->resourceName;
    if (TreasureHuntManager::GetTicketCount(card) < 1)
    {
        TreasureHuntPackPopup::Show(activity);
        return;
    }
    // The run has to start before anything closes; if the manager refuses, the popup stays open.
    if (!TheHunt().StartTreasureHunt(activity, card)) return;
    PopupManager::Instance().ClearAllPopup();
    TreasureHuntMainPage::Show(activity, card);
    OnClose();
}
