/*
 * Shows one board and plays what a tap on a brick leads to. InitView copies bricks and gems from
 * the stored board, and a tapped brick comes back to OnBrickItemClicked, where Dig settles the
 * result before the animations start. What follows is show: the pickaxe, the breaking brick, a
 * found reward, the gem's flight to its slot. Several taps can be under way at once, so the
 * animated nodes are held in Refs. When the last gem has arrived, the page hears of it through the
 * callback.
 */
#include "events/treasure/quest/page/TreasureQuestPhaseView.h"

#include "config/Enum_CD2_1_Guide_gt.h"
#include "engine/animation/Animator.h"
#include "engine/animation/Tween.h"
#include "engine/ui/Text.h"
#include "framework/core/ZQDebug.h"
#include "framework/scene/ZQAnimatorExt.h"
#include "map/scene/MapGuide.h"
#include "player/rewards/ZQRewardHelper.h"
#include "popups/rewards/ZQRewardItem.h"
#include "presentation/input/GlobalEventInterrupter.h"
#include "presentation/sound/Enum_CD11_Sounds.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"
#include "ui/sprites/ZQ_SpriteAtlas.h"
#include "ui/tips/FloatTips.h"

REGISTER_COMPONENT(TreasureQuestPhaseView);

namespace
{
using Sound = Enum_CD11_Sounds_gt;
constexpr int NoPickaxeText = 9303358;
} // namespace

void TreasureQuestPhaseView::Bind(Binder& b)
{
    b.Node("", _animator);
    b.Animation("", "phashe_out");
    b.Node("board", _boardTransform);
    b.Node("board/frame", m_frame);
    b.Node("board/gem", _gemContainer);
    b.Node("board/brick", _brickContainer);
    b.Node("board/pickaxe/icon", _pickaxeIcon);
    b.Node("board/pickaxe/count", _pickaxeCount);
    b.Node("door/gem_target", _gemTarget);
}

void TreasureQuestPhaseView::InitView(const TreasureQuestParts& parts, Action<> onPhaseComplete)
{
    // The steps below use the bound nodes, so binding comes first. Gems and bricks are then built
    // from a single load of the board, so they match.
    BindNodeAndEvent(*this, GetNode());
    m_parts = parts;
    _onPhaseCompleteCallback = std::move(onPhaseComplete);
    const TreasureQuestBoard board = TheQuest().LoadBoardState();
    FitBoard(board.GetBoardSize());
    InitGems(board);
    InitBricks(board);
    UpdatePickaxeCount();
}

// Small boards are shown larger.
void TreasureQuestPhaseView::FitBoard(int cells)
{
    constexpr float Room = 430, LargestScale = 1.8f, FrameWidth = 32;
    const float side = static_cast<float>(std::max(cells, 1)) * BoardGrid::CellSize;
    // A side of 500 is scaled by 0.86 to fill 430; one of 200 would need 2.15 and stops at 1.8.
    // Counting at least one cell keeps the side from being zero in this division.
    const float scale = std::min(Room / side, LargestScale);
    for (Node* layer : {m_frame.Get(), _gemContainer.Get(), _brickContainer.Get()})
    {
        layer->SetSize({side, side});
        layer->SetScale(scale);
    }
    // The frame is scaled too, so its 32 on each side appear as 57.6 at a scale of 1.8.
    m_frame->SetSize(m_frame->Size() + Vec2{FrameWidth, FrameWidth} * 2);
}

void TreasureQuestPhaseView::InitBricks(const TreasureQuestBoard& board)
{
    for (const BrickItemData& data : board.BrickItems)
    {
        Node& node = m_parts.brick->Copy(_brickContainer);
        node.SetActive(true);
        auto& brick = node.GetOrAdd<TreasureQuestBrickItem>();
        brick.SetData(data, *m_parts.bricks, [this](TreasureQuestBrickItem* tapped) { OnBrickItemClicked(tapped); });
        _brickItems.emplace_back(&brick);
    }
}

// Gems that are found lie in the door.
void TreasureQuestPhaseView::InitGems(const TreasureQuestBoard& board)
{
    for (const PlacedGem& gem : board.PlacedGems)
    {
        if (gem.Found) continue;
        Node& node = m_parts.gem->Copy(_gemContainer);
        node.SetActive(true);
        node.GetOrAdd<TreasureQuestGemItem>().SetData(gem, m_parts.GemPicture(gem));
    }
    // This also adds the slot component that ShowGemFoundAnimation later expects on these nodes.
    for (Node* slot : _gemTarget->Children()) slot->GetOrAdd<TreasureQuestGemTarget>().UpdateView(board, m_parts);
}

void TreasureQuestPhaseView::UpdatePickaxeCount()
{
    _pickaxeCount->SetText(std::to_string(TheQuest().GetPickaxeCount()));
}

// ---- a tap

Task<> TreasureQuestPhaseView::OnBrickItemClicked(TreasureQuestBrickItem* tapped)
{
    const Ref<TreasureQuestBrickItem> brick(tapped);
    const BoardCell cell = brick->GetBrickData();
    const Vec2 position = brick->GetNode().Position().xy();
    if (TheQuest().GetPickaxeCount() < 1) co_return (void) FloatTips::ShowTips(NoPickaxeText);
    const auto find = TheQuest().Dig(cell);
    if (!find) co_return;
    ZQDebug::Log(Format("砖块---->第{0}行 第{1}列被点击了", cell.Row, cell.Col));
    // The stored count already holds the pickaxes found. If it is 6 after a find of 2, the label
    // says 4 until the reward's animation is over.
    _pickaxeCount->SetText(std::to_string(TheQuest().GetPickaxeCount() - (find->reward ? find->reward->pickaxe : 0)));

    // The last gem's flight leads to the next phase, so nothing else may begin.
    const bool isPhaseComplete = find->gem && TheQuest().IsPhaseComplete();
    std::optional<InputBlock> block(std::in_place);
    co_await ShowPickaxeAnimation(position);
    // After the strike the next brick may be tapped while this one's animations still run. With
    // the last gem the block stays until its flight is over.
    if (!isPhaseComplete) block.reset();
    ZQKitchenSoundsManager::Play(Sound::TreasureQuestDig);
    brick->Break();
    TreasureQuestParts::PlaceEffect(*m_parts.chippings, GetNode(), position);

    if (find->reward) co_await ShowEmptyRewardAnimation(position, *find->reward);
    if (find->gem) co_await ShowGemFoundAnimation(*find->gem, position);
    // Released before the callback, since the page sets input blocks of its own.
    block.reset();
    if (isPhaseComplete) _onPhaseCompleteCallback();
}

namespace
{
// Runs on after its caller is done, so it takes its Refs by value. The flown gem is already
// transparent; leaving it until the press is over gives its trail time to fade.
Task<> PressIn(Ref<TreasureQuestGemTarget> slot, Ref<TreasureQuestGemItem> flown)
{
    co_await slot->ShowScaleAnimation();
    if (flown) flown->GetNode().Destroy();
}

Task<> PutAway(Ref<Animator> pickaxe)
{
    co_await ZQAnimatorExt::PlayAsync(*pickaxe, "knock_2");
    if (pickaxe) pickaxe->GetNode().Destroy();
}
} // namespace

Task<> TreasureQuestPhaseView::ShowPickaxeAnimation(Vec2 position)
{
    const Ref<Animator> pickaxe(&TreasureQuestParts::Place(*m_parts.pickaxe, GetNode(), position).GetOrAdd<Animator>());
    co_await ZQAnimatorExt::PlayAsync(*pickaxe, "knock_1");
    // The second half of the swing isn't waited for, so the brick breaks at the strike.
    if (pickaxe) PutAway(pickaxe);
}

Task<> TreasureQuestPhaseView::ShowEmptyRewardAnimation(Vec2 position, const TreasureQuestEmptyReward& row)
{
    constexpr float IconSize = 50, GrowSeconds = 0.25f, SettleSeconds = 0.1f, RestSeconds = 0.2f;
    Node& node = TreasureQuestParts::Place(*m_parts.reward, GetNode(), position);
    const Ref<ZQRewardItem> cell(&node.GetOrAdd<ZQRewardItem>());
    const std::vector<RewardObject> rewards = ZQRewardHelper::BuildRewardList(row.GetRewardData());
    // A pickaxe reward comes before the others, and of a list just the first entry is shown.
    if (row.pickaxe > 0)
        cell->UpdateSpriteItem(_pickaxeIcon->GetSprite(), row.pickaxe);
    else if (!rewards.empty())
        cell->SetReward(rewards[0]);
    cell->SetIconSize(IconSize, IconSize);
    ZQKitchenSoundsManager::Play(Sound::TreasureGiftClaimed);

    // The scale of the copied part is the goal: with 0.8 the cell grows from 0 to 0.88 and settles
    // at 0.8.
    const float scale = node.Scale().x;
    node.SetScale(0);
    const Completion<bool> grown;
    Tween(node)
        .Then(ScaleTo(node, 1.1f * scale), GrowSeconds, Ease::InQuad)
        .Then(ScaleTo(node, scale), SettleSeconds, Ease::InQuad)
        .OnEnd([grown] { grown.Set(true); });
    co_await grown;
    co_await Seconds(RestSeconds);
    co_await cell->ShowFloatCollectionAnimation();
    if (cell) cell->GetNode().Destroy();
    UpdatePickaxeCount();
}

Task<> TreasureQuestPhaseView::ShowGemFoundAnimation(const PlacedGem& gem, Vec2 position)
{
    // Picture and slot are both found by the gem's name. If either is missing the flight is
    // skipped, and the tap still goes on to its end.
    Node* picture = _gemContainer->Child(gem.Name);
    Node* target = _gemTarget->Child(gem.Name);
    if (!picture || !target)
    {
        ZQDebug::LogError(picture ? "找不到对应的宝石目标框！" : "找不到对应的宝石！");
        co_return;
    }
    const Ref<TreasureQuestGemItem> item(picture->Get<TreasureQuestGemItem>());
    const Ref<TreasureQuestGemTarget> slot(target->Get<TreasureQuestGemTarget>());
    picture->SetParent(_boardTransform, Node::Keep::WorldPlace); // above the bricks
    const Ref<Node> stars = TreasureQuestParts::PlaceEffect(*m_parts.gemFound, GetNode(), position);
    co_await item->ShowFoundAnimation();
    // PlaceEffect may have destroyed the stars already, when their last emitter finished.
    if (stars) stars->Destroy();
    co_await item->FlyTo(slot->GetNode());
    // The slot paints a gem that the board says is found, so the state is loaded anew after the
    // dig. Doing this after the flight keeps the gem from showing in two places.
    slot->UpdateView(TheQuest().LoadBoardState(), m_parts);
    slot->ShowParticle(gem, m_parts);
    slot->GetNode().SetLastSibling();
    PressIn(slot, item);
}

// ---- the page's requests

Task<> TreasureQuestPhaseView::ShowGuide()
{
    // Without pickaxes the flag stays set, so the guide can come at a later opening.
    if (!TheQuest().NeedShowBrickGuide() || TheQuest().GetPickaxeCount() < 1) co_return;
    const BoardCell cell = TheQuest().GetFirstGemFirstBlockPosition();
    const auto isThere = [&](const Ref<TreasureQuestBrickItem>& brick) { return brick->GetBrickData() == cell; };
    const auto found = std::ranges::find_if(_brickItems, isThere);
    if (found == _brickItems.end()) co_return;
    ZQDebug::Log(Format("钻石位置---->第{0}行 第{1}列", cell.Row, cell.Col));
    const Ref<TreasureQuestBrickItem> brick = *found;
    // The flag is cleared after the guide has ended with true; a false leaves it set.
    if (!co_await MapGuide::Show(Enum_CD2_1_Guide_gt::FirstPickaxes, &brick->GetNode())) co_return;
    TheQuest().SetNeedShowBrickGuide(false);
    brick->SimTouched();
}

Task<> TreasureQuestPhaseView::ShowOutAnimation() { co_await ZQAnimatorExt::PlayAsync(*_animator, "phashe_out"); }
