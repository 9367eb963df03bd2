/*
 * Keeps one set of bottles, gathered at creation, and shows those that the current level uses and
 * the latest round hasn't placed. LayOut decides this for both refreshes: UpdateView puts the
 * bottles straight into their final pose, and ShowInAnimation lets them enter together. The state
 * is read from the manager each time, so the round must be saved before either is called.
 */
#include "events/collection/drink_mixer/game/DrinkMixerTableContainer.h"

#include "engine/ui/Layout.h"
#include "events/collection/drink_mixer/DrinkMixerManager.h"
#include "presentation/sound/Enum_CD11_Sounds.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"

REGISTER_COMPONENT(DrinkMixerTableContainer);

void DrinkMixerTableContainer::Bind(Binder& b) { b.Node("container", m_layout); }

void DrinkMixerTableContainer::Created()
{
    BindNodeAndEvent(*this, GetNode());
    m_bottles = GetNode().AllBelow<BottleItem>(Node::Which::All);
}

void DrinkMixerTableContainer::SetBottleTouchedCallback(const Action<BottleItem*>& callback)
{
    for (BottleItem* bottle : m_bottles) bottle->SetTouchedCallback(callback);
}

BottleItem* DrinkMixerTableContainer::GetBottleItemByColor(BottleItem::Color color) const
{
    // Searches hidden bottles too, so one that is now in a slot is still found. Null if the table
    // has no such colour.
    const auto found = std::ranges::find(m_bottles, color, &BottleItem::BottleColor);
    return found == m_bottles.end() ? nullptr : *found;
}

// Bottles that are in slots in this round can come back, so they keep their gaps.
std::vector<BottleItem*> DrinkMixerTableContainer::LayOut()
{
    const DrinkMixerConfig* row = TheMixer().GetCurrentMixConfig();
    DrinkMixerRound round = TheMixer().LatestRound();
    std::vector<BottleItem*> standing;
    for (BottleItem* bottle : m_bottles)
    {
        const bool isOfLevel = row && std::ranges::count(row->BottleColors(), bottle->BottleColor()) > 0;
        const DrinkMixerSlot* slot = round.Find(bottle->BottleColor());
        // With colours A, B and C in the level, B placed and C known to be right, A and B take
        // part in the layout and C doesn't. Only A is returned as standing. Without a current
        // level nothing is shown.
        bottle->GetNode().SetActive(isOfLevel && (!slot || slot->state == DrinkMixerSlot::Placed));
        if (isOfLevel && !slot) standing.push_back(bottle);
    }
    // The layout is on just for this one pass. Left on, it could close the gap when the placed
    // bottles are hidden below.
    m_layout->SetEnabled(true);
    m_layout->Rebuild();
    m_layout->SetEnabled(false);
    for (BottleItem* bottle : m_bottles) bottle->GetNode().SetActive(std::ranges::count(standing, bottle) > 0);
    return standing;
}

void DrinkMixerTableContainer::UpdateView()
{
    for (BottleItem* bottle : LayOut()) bottle->PlayAnimation("bottle_in_complete");
}

Task<> DrinkMixerTableContainer::ShowInAnimation()
{
    std::vector<Task<>> entrances;
    for (BottleItem* bottle : LayOut()) entrances.push_back(bottle->PlayAnimation("bottle_in"));
    ZQKitchenSoundsManager::Play(Enum_CD11_Sounds_gt::MixerBottleIn);
    co_await AllOf(std::move(entrances));
}
