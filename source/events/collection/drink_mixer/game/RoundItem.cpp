/*
 * Turns a saved round into a row of slots and answers questions about them. SetRecord comes first:
 * it parses the record, builds the slots and fills each by its state, and the queries then walk
 * m_stages in slot order. A tap goes from the slot through this class, which drops those of
 * earlier rounds, to the owner's callback. CheckResult lets the slots show their verdicts, then
 * has the manager judge the round.
 */
#include "events/collection/drink_mixer/game/RoundItem.h"

#include "events/collection/drink_mixer/DrinkMixerManager.h"

REGISTER_COMPONENT(RoundItem);

void RoundItem::Bind(Binder& b)
{
    b.Node("content", m_content);
    b.Node("shadow", m_shadow);
}

// The first and the last node are always used, and of those between them as many as are needed.
void RoundItem::Build(int slots)
{
    constexpr int LastNode = 7;
    for (int i = 1; i <= LastNode; i++)
    {
        Node* slot = m_content->Child(std::to_string(i));
        // For four slots, nodes 1, 2 and 3 stay, 4 to 6 are destroyed and 7 closes the row. For
        // seven, none is destroyed.
        if (i >= slots && i < LastNode)
        {
            slot->Destroy();
            continue;
        }
        m_stages.push_back(&slot->GetOrAdd<DrinkMixerStage>());
        // The index counts the slots kept, not the node names: in a row of four, node 7 gets index
        // 4. The manager is asked about the slot by this number.
        m_stages.back()->SetIndex(static_cast<int>(m_stages.size()));
    }
    if (Node* shadow = m_shadow->Child(std::to_string(slots))) shadow->SetActive(true);
}

// Meant to be called once for each item, as Build destroys the surplus nodes and appends to
// m_stages.
void RoundItem::SetRecord(const std::string& record, Action<DrinkMixerStage*> onTouched)
{
    const DrinkMixerRound round = DrinkMixerRound::Parse(record);
    m_touched = std::move(onTouched);
    Build(static_cast<int>(round.size()));
    // Node 7 is kept even for an empty record, so there can be more stages than slots in the
    // record; the smaller count is the limit.
    for (std::size_t i = 0; i < std::min(round.size(), m_stages.size()); i++)
    {
        DrinkMixerStage& stage = *m_stages[i];
        stage.SetBottleItemTouchedCallback({this, &RoundItem::OnStageBottleItemClicked});
        switch (round[i].state)
        {
        case DrinkMixerSlot::Empty: break;
        case DrinkMixerSlot::Right: stage.PlaceBottle(round[i].color); break;
        case DrinkMixerSlot::Wrong: stage.PlaceErrorIcon(round[i].color, DrinkMixerStage::Splash::Still); break;
        case DrinkMixerSlot::Placed: stage.PlaceTemporaryBottle(round[i].color);
        }
    }
}

void RoundItem::OnStageBottleItemClicked(DrinkMixerStage* stage)
{
    // Read at the time of the tap, so a round can be retired after it was built.
    if (IsLatestRound) m_touched(stage);
}

DrinkMixerStage* RoundItem::GetAvailableStageItem() const
{
    // A stained slot counts as taken. Null means that the round is full.
    const auto found = std::ranges::find(m_stages, true, &DrinkMixerStage::Empty);
    return found == m_stages.end() ? nullptr : *found;
}

std::vector<Ref<BottleItem>> RoundItem::GetBottleItems() const
{
    std::vector<Ref<BottleItem>> bottles;
    for (const DrinkMixerStage* stage : m_stages)
        if (stage->Bottle()) bottles.emplace_back(stage->Bottle());
    return bottles;
}

std::vector<Node*> RoundItem::GetCorrectGuideNodes() const
{
    std::vector<Node*> nodes;
    for (const DrinkMixerStage* stage : m_stages)
        if (stage->CorrectNode()->IsActive()) nodes.push_back(stage->GuideNode());
    return nodes;
}

std::vector<Node*> RoundItem::GetErrorGuideNodes() const
{
    std::vector<Node*> nodes;
    for (const DrinkMixerStage* stage : m_stages)
        if (stage->ErrorNode()->IsActive()) nodes.push_back(stage->GuideNode());
    return nodes;
}

Task<bool> RoundItem::CheckResult()
{
    constexpr float SecondsBetween = 0.1f;
    std::vector<Task<>> slots;
    // The delay grows with the tasks already queued: 0 s for the first slot, 0.1 s for the second,
    // 0.6 s for the seventh.
    for (DrinkMixerStage* stage : m_stages)
        slots.push_back(stage->CheckResult(SecondsBetween * static_cast<float>(slots.size())));
    co_await AllOf(std::move(slots));
    co_return TheMixer().JudgeRound();
}
