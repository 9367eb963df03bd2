#pragma once

#include "events/treasure/quest/page/TreasureQuestPieces.h"

class Text;
class ZQRewardItem;

// A phase on the page: the board at which the player digs, and the door whose slots take the gems. What a tap changes is
// stored at once; the view only shows it.
class TreasureQuestPhaseView final : public Component, public ZQUIObject
{
public:
    void InitView(const TreasureQuestParts& parts, Action<> onPhaseComplete);
    Task<> ShowGuide(); // leads to the first gem
    Task<> ShowOutAnimation();

    void Bind(Binder& b) override;

private:
    void FitBoard(int cells);
    void InitBricks(const TreasureQuestBoard& board);
    void InitGems(const TreasureQuestBoard& board);
    void UpdatePickaxeCount();

    Task<> OnBrickItemClicked(TreasureQuestBrickItem* brick);
    Task<> ShowPickaxeAnimation(Vec2 position); // until it strikes
    Task<> ShowEmptyRewardAnimation(Vec2 position, const TreasureQuestEmptyReward& row);
    Task<> ShowGemFoundAnimation(const PlacedGem& gem, Vec2 position);

    TreasureQuestParts m_parts;
    Action<> _onPhaseCompleteCallback;
    std::vector<Ref<TreasureQuestBrickItem>> _brickItems; // row by row

    Ref<Animator> _animator;
    Ref<Node> _boardTransform, _brickContainer, _gemContainer, _gemTarget, m_frame;
    Ref<Image> _pickaxeIcon;
    Ref<Text> _pickaxeCount;
};
