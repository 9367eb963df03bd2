#pragma once

#include "events/collection/drink_mixer/game/DrinkMixerStage.h"

// A round: a row of two to seven slots.
class RoundItem final : public Component, public ZQUIObject
{
public:
    // `onTouched` hears of bottles that can be taken back.
    void SetRecord(const std::string& record, Action<DrinkMixerStage*> onTouched);

    bool IsLatestRound = true; // bottles of earlier ones don't react

    DrinkMixerStage* GetAvailableStageItem() const; // the first empty one
    std::vector<Ref<BottleItem>> GetBottleItems() const;
    std::vector<Node*> GetCorrectGuideNodes() const;
    std::vector<Node*> GetErrorGuideNodes() const;

    Task<bool> CheckResult(); // judges the round, and shows it slot by slot. True if all is right

    void Bind(Binder& b) override;
    void Created() override { BindNodeAndEvent(*this, GetNode()); }

private:
    void Build(int slots);
    void OnStageBottleItemClicked(DrinkMixerStage* stage);

    std::vector<DrinkMixerStage*> m_stages;
    Action<DrinkMixerStage*> m_touched;
    Ref<Node> m_content, m_shadow;
};
