/*
 * Paints one step of the ladder from two numbers, its own round and the current one.
 * SetRoundAndUpdateView stores the first; UpdateView alone then repaints as the run advances.
 */
#include "events/treasure/hunt/page/TreasureHuntRoundItem.h"

#include "engine/ui/Text.h"
#include "events/treasure/hunt/TreasureHuntManager.h"

REGISTER_COMPONENT(TreasureHuntRoundItem);

namespace
{
constexpr const char *Ahead = "bg_blue", *Special = "bg_yellow", *Current = "bg_green", *Won = "bg_achieve";

void SetShown(const Node& step, const char* part, bool isShown)
{
    if (Node* node = step.Child(part)) node->SetActive(isShown);
}
} // namespace

void TreasureHuntRoundItem::SetRoundAndUpdateView(int round, int currentRound)
{
    _round = round;
    GetNode().SetName(std::to_string(round));
    for (Text* number : GetNode().AllBelow<Text>(Node::Which::All)) number->SetText(std::to_string(round));
    UpdateView(currentRound);
}

void TreasureHuntRoundItem::UpdateView(int currentRound)
{
    const bool isSpecial = TreasureHuntManager::IsSpecialRound(_round);
    // The order of the tests matters: with round 5 current, 5 is green and 3 is won even if
    // special; yellow is left for a special round still ahead.
    const char* look = _round == currentRound ? Current : _round < currentRound ? Won : isSpecial ? Special : Ahead;
    for (const char* background : {Ahead, Special, Current, Won}) SetShown(GetNode(), background, background == look);
    SetShown(GetNode(), "label_bg", isSpecial && _round >= currentRound);
}
