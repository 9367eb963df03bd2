/*
 * Fills a reward cell either with a gift box's picture or with the row's reward, and gives it a
 * pulse that can be awaited. AddTo builds such a cell from a template; Show then chooses the
 * content.
 */
#include "events/treasure/hunt/rewards/TreasureHuntRewardItem.h"

#include "engine/animation/Tween.h"
#include "engine/assets/Sprite.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "player/rewards/CommomRewardData.h"

REGISTER_COMPONENT(TreasureHuntRewardItem);

std::string TreasureHuntRewardItem::GiftBoxSprite(const std::string& boxId)
{
    return "Assets/Duviriz/Act_TreasureHunt/Sprites/gift_bag_" + boxId + ".png";
}

// The item returned is the cell, not the place around it, so a caller may scale it down to 0
// without the row closing up.
TreasureHuntRewardItem& TreasureHuntRewardItem::AddTo(Node& row, const Node& original,
                                                      const TreasureHuntRewardConfig& reward)
{
    Node& place = Node::New("place", &row);
    place.SetSizeDelta(original.SizeDelta());
    Node& cell = original.Copy(&place);
    cell.SetActive(true);
    auto& item = cell.GetOrAdd<TreasureHuntRewardItem>();
    item.Show(reward);
    return item;
}

void TreasureHuntRewardItem::AssignNodes()
{
    constexpr float IconSize = 80;
    const bool isFirst = !m_propsIcon;
    ZQRewardItem::AssignNodes();
    // Sized only when the icon is first found, so a later call doesn't undo a size set since.
    if (isFirst && m_propsIcon) m_propsIcon->GetNode().SetSizeDelta({IconSize, IconSize});
}

void TreasureHuntRewardItem::Show(const TreasureHuntRewardConfig& row)
{
    // The box wins: a row with a box_id doesn't show its reward data here.
    if (!row.box_id.empty()) return UpdateGiftBoxItem(row.box_id);
    SetReward(row.GetRewardData());
}

void TreasureHuntRewardItem::UpdateGiftBoxItem(const std::string& boxId)
{
    UpdateSpriteItem(Sprite::Load(GiftBoxSprite(boxId)), 1);
}

void TreasureHuntRewardItem::SetCanvasGroupAlpha(float alpha) { GetNode().GetOrAdd<CanvasGroup>().opacity = alpha; }

Task<> TreasureHuntRewardItem::TriggerScale()
{
    Node& node = GetNode();
    const Completion<bool> ended;
    // Ends at scale 1 after 0.35 seconds, wherever it began, so it also brings in a cell that was
    // hidden at scale 0.
    Tween(*this)
        .Then(ScaleTo(node, 1.2f), 0.1f)
        .Then(ScaleTo(node, 0.9f), 0.15f)
        .Then(ScaleTo(node, 1), 0.1f)
        .OnEnd([ended] { ended.Set(true); });
    co_await ended;
}
