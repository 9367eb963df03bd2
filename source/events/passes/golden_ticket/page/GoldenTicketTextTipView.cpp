/*
 * Places a text bubble at a given point, plays its entrance and hides it after a while.
 */
#include "events/passes/golden_ticket/page/GoldenTicketTextTipView.h"

#include "engine/animation/Animator.h"
#include "ui/binding/Binder.h"
#include "ui/language/ZQUILangText.h"

REGISTER_COMPONENT(GoldenTicketTextTipView);

void GoldenTicketTextTipView::Bind(Binder& b)
{
    b.Node("tips", m_tipNodeTransform);
    b.Node("tips/ani", m_animator);
    b.Node("tips/ani/group", m_bubble);
    b.Animation("tips/ani", "GiftTips_default");
    b.Node("tips/ani/group/Text", m_tipsText);
}

void GoldenTicketTextTipView::ShowTips(Vec2 worldPosition, int textId)
{
    GetNode().SetActive(true);
    m_tipsText->OnSetLanCfgId(textId);
    m_tipNodeTransform->SetPosition(worldPosition);
    // The bubble stays on the page: near an edge, it reaches the other way.
    const Node& page = *GetNode().Parent();
    // The pivot is the point's share of the page's width. On a page 1000 wide with pivot 0.5, a
    // local x of 400 gives 0.9, so nine tenths of the bubble lie to the left.
    m_bubble->SetPivot({page.ToLocal(worldPosition).x / page.Size().x + page.Pivot().x, 0});
    m_animator->Play("GiftTips_default"); // leads on to its entrance
    // Ends the previous tip's timer, which would otherwise hide this one too early.
    m_timer.End();
    m_timer = HideLater();
}

Routine GoldenTicketTextTipView::HideLater()
{
    constexpr int TimeToRead = 5;
    co_await Seconds(TimeToRead);
    RemoveTips();
}
