#pragma once

#include "engine/ui/Image.h"
#include "events/treasure/quest/TreasureQuestManager.h"
#include "popups/rewards/ZQRewardGift.h"
#include "ui/binding/Binder.h"

class Animator;
class ZQ_SpriteAtlas;

// What the page's template lends to its boards: one node of each piece, to be copied, and the pictures of bricks and gems.
struct TreasureQuestParts
{
    Ref<Node> brick, gem, chippings, reward, pickaxe, gemFound, gemTarget;
    Ref<ZQ_SpriteAtlas> bricks, gems;

    const Sprite* GemPicture(const PlacedGem& gem) const;
    // A copy, shown at that point of the world. An effect goes when its last particle has.
    static Node& Place(const Node& part, Node& parent, Vec2 position);
    static Ref<Node> PlaceEffect(const Node& part, Node& parent, Vec2 position);
};

// The board's cells, in its own space.
namespace BoardGrid
{
constexpr float CellSize = 56;
Vec2 CentreOf(BoardCell corner, Vec2 size); // of what has its top left corner in that cell
} // namespace BoardGrid

// A brick over the ground.
class TreasureQuestBrickItem final : public Component, public ZQUIObject
{
public:
    void SetData(const BrickItemData& data, const ZQ_SpriteAtlas& pictures, Action<TreasureQuestBrickItem*> onClicked);
    void Break();
    const BrickItemData& GetBrickData() const { return _brickItemData; }
    void OnItemClicked();
    void SimTouched() { OnItemClicked(); }

    void Bind(Binder& b) override;

private:
    BrickItemData _brickItemData;
    Action<TreasureQuestBrickItem*> _onItemClickedCallback;
    Ref<Image> _icon;
};

// A gem in the ground. Once it is free it shakes, and flies to its slot with a trail.
class TreasureQuestGemItem final : public Component, public ZQUIObject
{
public:
    void SetData(const PlacedGem& gem, const Sprite* picture);
    Task<> ShowFoundAnimation();
    Task<> FlyTo(const Node& slot);

    void Bind(Binder& b) override;

private:
    void ShowGemTrail() { _trail->SetActive(true); }
    void StopGemTrail(); // what is in the air still burns out

    Ref<Image> _image;
    Ref<Node> _trail;
    Ref<Animator> _animator;
};

// A socket in the door, named like the gem that belongs there.
class TreasureQuestGemTarget final : public Component
{
public:
    void UpdateView(const TreasureQuestBoard& board, const TreasureQuestParts& parts);
    void ShowParticle(const PlacedGem& gem, const TreasureQuestParts& parts); // a flash in the shape of the gem
    Task<> ShowScaleAnimation();

private:
    void ShowGemOverlay(const Sprite& picture);
};

// A phase's gift on the bar. Its node is named by the phase.
class TreasureQuestGiftBox final : public Component, public ZQUIObject
{
public:
    void SetData(const TreasureQuestConfig* row, Action<TreasureQuestGiftBox*> giftClickCallback);
    void UpdateView();
    void OnGiftClicked() { GiftClickCallback(this); }
    const TreasureQuestConfig* Config() const { return _config; }
    GiftBoxParam TakeGift(); // hides the box, which now flies

    void Bind(Binder& b) override;

private:
    const TreasureQuestConfig* _config = nullptr;
    Action<TreasureQuestGiftBox*> GiftClickCallback;
    Ref<Node> _icon, _tick;
};
