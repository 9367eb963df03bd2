#pragma once

#include "events/collection/drink_mixer/game/DrinkMixerTableContainer.h"
#include "events/collection/drink_mixer/game/RoundItem.h"
#include "ui/screen/DrawnPlace.h"

class ScrollView;

// The game on the drink mixer's page: the level's rounds, the table, the container that the right order is poured into, and
// the bottles on their ways between them.
class DrinkMixerBoard final : public Component, public ZQUIObject
{
public:
    void Show(); // the level as it is saved

    Action<> onBottlesChanged; // the player has one more or less
    Action<> onRoundFull;      // and nothing is in the air

    RoundItem& CurrentRound() const { return *m_currentRoundItem; }
    DrinkMixerTableContainer& Table() const { return *m_tableContainer; }

    // What follows each other; touches are blocked meanwhile.
    Task<bool> CheckRound(); // true if all is right
    Task<> ShowNextRound();
    Task<> PourDrink();
    Task<> ShowNextLevel();

    void Bind(Binder& b) override;
    void Created() override { BindNodeAndEvent(*this, GetNode()); }
    void RectResized() override { FitRounds(); }

private:
    void ShowLatestRound();
    void AddRoundItem(const std::string& record);
    void AddEmptyNode();
    void FitRounds(); // to the screen
    void FitContent();
    void SetRowScale(float scale);
    float RowScaleFor(std::ptrdiff_t rounds) const;
    Task<> RollIn(float distance, float seconds);

    void OnTableBottleItemClicked(BottleItem* bottle);
    Task<> FlyToSlot(Ref<BottleItem> fromTable);
    void OnRoundBottleItemClicked(DrinkMixerStage* slot);
    Task<> FlyToTable(Ref<BottleItem> bottle);

    Task<> Hop(Ref<BottleItem> bottle, int index);
    Task<> Pour(Ref<BottleItem> bottle, int index);
    Task<> ShowContainerAndRoleAnimation();

    int m_level = 0; // whose rounds are shown
    int m_flying = 0;
    float m_rowScale = 1;
    Vec2 m_room; // for the rounds
    DrawnPlace m_drawnRounds;

    Ref<Node> m_roundItemTemplate, m_content, m_recipe, m_dumpPositions;
    Ref<ScrollView> m_scrollRect;
    Ref<DrinkMixerTableContainer> m_tableContainer;
    Ref<Animator> m_containerAnimator, m_role;
    Ref<Image> m_mix;
    Ref<RoundItem> m_currentRoundItem;
};
