#include "events/passes/golden_ticket/page/GoldenTicketStep.h"

#include "engine/animation/Animator.h"
#include "engine/animation/Tween.h"
#include "engine/ui/Text.h"
#include "ui/binding/Binder.h"

REGISTER_COMPONENT(GoldenTicketStep);

void GoldenTicketStep::Bind(Binder& b)
{
    b.Node("golden", golden);
    b.Node("free", free);
    b.Node("dot", m_dot);
    b.Node("dot/Text", m_levelText);
}

void GoldenTicketStep::Created() { BindNodeAndEvent(*this, GetNode()); }

void GoldenTicketStep::SetLevel(int level)
{
    using Track = GoldenTicketManager::Track;
    m_level = level;
    m_levelText->SetText(std::to_string(level));
    const GoldenTicketManager& pass = ThePass();
    for (const auto& [cell, track] : {std::pair(golden, Track::Paid), std::pair(free, Track::Free)})
    {
        const auto* row = pass.GetRewardCfgByLevel(track, level);
        cell->GetNode().SetActive(row != nullptr);
        if (row) cell->SetData(*row);
    }
    UpdateView();
}

void GoldenTicketStep::UpdateView()
{
    golden->UpdateView();
    free->UpdateView();
    m_dot->Play(ThePass().GetMainProgressLastLevel() >= m_level ? "reached" : "ahead");
}

void GoldenTicketStep::ShowDotAnimation()
{
    UpdateView();
    Node& dot = m_dot->GetNode();
    Tween(*this).Then(ScaleTo(dot, 1.4f), 0.15f).Then(ScaleTo(dot, 1), 0.25f, Ease::OutBack);
}
