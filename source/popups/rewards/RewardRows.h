#pragma once

#include "engine/scene/ComponentClass.h"
#include "engine/scene/Template.h"
#include "engine/time/Task.h"
#include "player/rewards/RewardObject.h"

#include <vector>

class ZQRewardItem;

// The rewards of a view, in rows that are as large as fits its node. Without its templates it stays empty.
class RewardRows final : public Component
{
public:
    static void Describe(Description<RewardRows>& is);

    void Fill(const std::vector<RewardObject>& rewards, int itemPerRow);
    Task<> Show(std::vector<RewardObject> rewards, int itemPerRow); // the same, and they pop up one after another
    Task<> Collect();                                               // they all fly at once, until the last has landed

    void RectResized() override { FitRows(); }

private:
    void AddItem(const RewardObject& reward, Node& row);
    void FitRows();

    std::shared_ptr<const Template> m_rewardPrefabObject, m_rowItemPrefab;
    float m_largestScale = 1;
    std::vector<Ref<ZQRewardItem>> m_rewardItems;
};
