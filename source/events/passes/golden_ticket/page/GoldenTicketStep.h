#pragma once

#include "events/passes/golden_ticket/page/GoldenTicketRewardItem.h"

#include <array>

class Animator;
class Text;

// A level of the pass on its page: the cells of both tracks, with the level's number between them.
class GoldenTicketStep final : public Component, public ZQUIObject
{
public:
    void SetLevel(int level);
    int Level() const { return m_level; }
    void UpdateView();
    void ShowDotAnimation(); // the track has just come to this level

    Ref<GoldenTicketRewardItem> free, golden, activation; // the last is the golden one of level 0, which has no card
    std::array<GoldenTicketRewardItem*, 3> Cells() const { return {free.Get(), golden.Get(), activation.Get()}; }

    void Bind(Binder& b) override;
    void Created() override;

private:
    const char* DotState() const;

    int m_level = 0;
    Ref<Animator> m_dot;
    Ref<Text> m_levelText;
};
