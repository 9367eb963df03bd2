/*
 * Fills one row of the page's list with a level: its number, its dot and the reward cells that
 * have a row in the pass. SetLevel runs whenever the row is given a level, and sets everything
 * anew because the row is recycled. UpdateView refreshes the same level, and ShowDotAnimation adds
 * the effects when the track arrives.
 */
#include "events/passes/golden_ticket/page/GoldenTicketStep.h"

#include "engine/animation/Animator.h"
#include "engine/animation/Tween.h"
#include "engine/ui/Text.h"
#include "ui/binding/Binder.h"

REGISTER_COMPONENT(GoldenTicketStep);

static constexpr const char *Start = "start", *Ahead = "ahead", *Reached = "reached", *Last = "last";

void GoldenTicketStep::Bind(Binder& b)
{
    b.Node("free", free);
    b.Node("golden", golden);
    b.Node("activation", activation);
    b.Node("dot", m_dot);
    for (const char* state : {Start, Ahead, Reached, Last}) b.Animation("dot", state);
    b.Node("dot/Text", m_levelText);
}

void GoldenTicketStep::Created() { BindNodeAndEvent(*this, GetNode()); }

void GoldenTicketStep::SetLevel(int level)
{
    using Track = GoldenTicketManager::Track;
    m_level = level;
    m_levelText->SetText(std::to_string(level));
    const GoldenTicketManager::Row* paid = ThePass().GetRewardCfgByLevel(Track::Paid, level);
    // The paid row has two possible cells: level 0 puts it in activation, later levels in golden.
    // The unused cell gets null and is hidden below.
    const std::pair<GoldenTicketRewardItem*, const GoldenTicketManager::Row*> cells[] = {
        {free, ThePass().GetRewardCfgByLevel(Track::Free, level)},
        {golden, level > 0 ? paid : nullptr},
        {activation, level > 0 ? nullptr : paid}};
    for (const auto& [cell, row] : cells)
    {
        cell->GetNode().SetActive(row != nullptr);
        if (row) cell->SetData(*row);
    }
    m_dot->Play(DotState());
}

const char* GoldenTicketStep::DotState() const
{
    if (m_level == 0) return Start;
    // Tested before Last, so the final level also turns to Reached once the track is there.
    if (ThePass().GetMainProgressLastLevel() >= m_level) return Reached;
    return m_level == GoldenTicketManager::ActMaxLevel ? Last : Ahead;
}

void GoldenTicketStep::UpdateView()
{
    // A hidden cell may still hold the row of an earlier level, so it is passed over.
    for (GoldenTicketRewardItem* cell : Cells())
        if (cell->IsActive()) cell->UpdateView();
    m_dot->Play(DotState());
}

void GoldenTicketStep::ShowDotAnimation()
{
    // Must come first: it plays the resting states, which would otherwise replace the entrance of
    // the claim buttons.
    UpdateView();
    for (GoldenTicketRewardItem* cell : Cells()) cell->ShowGetBtnAnimation();
    Node& dot = m_dot->GetNode();
    Tween(*this).Then(ScaleTo(dot, 1.4f), 0.15f).Then(ScaleTo(dot, 1), 0.25f, Ease::OutBack);
}
