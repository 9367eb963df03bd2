/*
 * Builds the pieces that the board and the page are made of: bricks, gems, their slots in the door
 * and the gift boxes. Bricks and boxes get their data through SetData and report taps through
 * callbacks, while the animations play when the phase view or the page asks for them. Bricks and
 * gems share one grid, counted from the top left corner. A gem's flight ends with its picture
 * transparent, and the slot's overlay takes its place.
 */
#include "events/treasure/quest/page/TreasureQuestPieces.h"

#include "engine/animation/Animator.h"
#include "engine/animation/Tween.h"
#include "engine/base/Format.h"
#include "framework/scene/ZQAnimatorExt.h"
#include "presentation/sound/Enum_CD11_Sounds.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"
#include "ui/particles/ZQUIParticle.h"
#include "ui/sprites/ZQ_SpriteAtlas.h"
#include "ui/widgets/ZQNodeBezierAni.h"

// ---- parts

const Sprite* TreasureQuestParts::GemPicture(const PlacedGem& gem) const
{
    return gems->GetSprite("gem_" + gem.ShapeName);
}

Node& TreasureQuestParts::Place(const Node& part, Node& parent, Vec2 position)
{
    Node& copy = part.Copy(&parent);
    copy.SetPosition(position);
    copy.SetActive(true);
    return copy;
}

Ref<Node> TreasureQuestParts::PlaceEffect(const Node& part, Node& parent, Vec2 position)
{
    Node& effect = Place(part, parent, position);
    const std::vector<ZQUIParticle*> emitters = effect.AllBelow<ZQUIParticle>();
    // Shared by the emitters' callbacks: with three of them, the third to finish destroys the
    // effect. The Ref covers an effect that its owner has destroyed sooner. Without emitters the
    // effect stays until its owner destroys it.
    const auto running = std::make_shared<std::size_t>(emitters.size());
    for (ZQUIParticle* emitter : emitters)
        emitter->SetOnLastParticleFinish([running, node = Ref<Node>(&effect)] {
            if (--*running == 0 && node) node->Destroy();
        });
    return &effect;
}

Vec2 BoardGrid::CentreOf(BoardCell corner, Vec2 size)
{
    // Rows count downwards, so y is negative. A single cell at row 2, column 3 has its centre 3.5
    // cells across and 2.5 down; a gem two cells wide and one high has it 4 across.
    return Vec2{static_cast<float>(corner.Col), -static_cast<float>(corner.Row)} * CellSize + Vec2{size.x, -size.y} / 2;
}

// ---- a brick

void TreasureQuestBrickItem::Bind(Binder& b)
{
    b.Node("icon", _icon);
    b.Button("icon", this, &TreasureQuestBrickItem::OnItemClicked, {.quick = true, .aimed = true, .scale = false});
}

void TreasureQuestBrickItem::SetData(const BrickItemData& data, const ZQ_SpriteAtlas& pictures,
                                     Action<TreasureQuestBrickItem*> onClicked)
{
    BindNodeAndEvent(*this, GetNode());
    _brickItemData = data;
    GetNode().SetName(Format("{0}-{1}", data.Col, data.Row));
    _onItemClickedCallback = std::move(onClicked);
    GetNode().SetAnchors({{0, 1}, {0, 1}});
    GetNode().SetAt(BoardGrid::CentreOf(data, {BoardGrid::CellSize, BoardGrid::CellSize}));
    _icon->GetNode().SetActive(!data.broken);
    // Picked by chance and not kept in the brick's data, so a reopened board may look different.
    if (const auto* picture = Random::visuals.Item(pictures.m_Sprites)) _icon->SetSprite(*picture);
}

void TreasureQuestBrickItem::OnItemClicked()
{
    // Between Dig and Break the brick still counts as whole; during that time the phase view's
    // input block keeps a second tap away.
    if (!_brickItemData.broken) _onItemClickedCallback(this);
}

void TreasureQuestBrickItem::Break()
{
    _brickItemData.broken = true; // from now on it ignores taps
    _icon->GetNode().SetActive(false);
}

// ---- a gem

void TreasureQuestGemItem::Bind(Binder& b)
{
    b.Node("", _image);
    b.Node("", _animator);
    b.Node("eff_startrail", _trail);
    b.Animation("", "gem_shake");
}

void TreasureQuestGemItem::SetData(const PlacedGem& gem, const Sprite* picture)
{
    BindNodeAndEvent(*this, GetNode());
    GetNode().SetName(gem.Name);
    _image->SetSprite(picture);
    // Must come before SetAt, as the centre is worked out from the node's size.
    _image->SetNativeSize();
    GetNode().SetAnchors({{0, 1}, {0, 1}});
    GetNode().SetAt(BoardGrid::CentreOf(gem, GetNode().Size()));
    _trail->SetActive(false);
}

Task<> TreasureQuestGemItem::ShowFoundAnimation() { co_await ZQAnimatorExt::PlayAsync(*_animator, "gem_shake"); }

Task<> TreasureQuestGemItem::FlyTo(const Node& slot)
{
    constexpr float Acceleration = 5, Seconds = 0.8f;
    // The local scale that makes the gem's world scale equal to the slot's. With a local scale of
    // 1, a world scale of 1.8 and a slot at 0.6, it is a third.
    const float scale = GetNode().Scale().x * slot.WorldScale().x / GetNode().WorldScale().x;
    const Completion<bool> arrived;
    ShowGemTrail();
    auto& flight = GetNode().Add<ZQNodeBezierAni>();
    flight.SetTargetPosition(slot.Position().xy(), Acceleration, Seconds, scale);
    flight.SeCompletedCallback([arrived] { arrived.Set(true); });
    co_await arrived;
    StopGemTrail();
}

void TreasureQuestGemItem::StopGemTrail()
{
    // Transparent, not inactive: the trail lies below this node, and its last particles must still
    // be seen.
    _image->SetColor({1, 1, 1, 0});
    if (auto* trail = _trail->GetBelow<ZQUIParticle>()) trail->Stop();
}

// ---- its slot

void TreasureQuestGemTarget::UpdateView(const TreasureQuestBoard& board, const TreasureQuestParts& parts)
{
    // A found gem gets a new overlay at each call, so a slot is updated when the board is built
    // and again just when its gem arrives.
    const PlacedGem* gem = board.GetPlacedGemByName(GetNode().Name());
    const Sprite* picture = gem && gem->Found ? parts.GemPicture(*gem) : nullptr;
    if (picture) ShowGemOverlay(*picture);
}

void TreasureQuestGemTarget::ShowGemOverlay(const Sprite& picture)
{
    auto& overlay = Node::New("gem", &GetNode()).Add<Image>();
    overlay.GetNode().SetLayer(GetNode().GetLayer());
    overlay.SetSprite(&picture);
    overlay.SetNativeSize();
}

void TreasureQuestGemTarget::ShowParticle(const PlacedGem& gem, const TreasureQuestParts& parts)
{
    ZQKitchenSoundsManager::Play(Enum_CD11_Sounds_gt::TreasureQuestGemPlaced);
    // Placed beside the slot, not in it, so the press that scales the slot leaves the flash alone.
    const Ref<Node> flash =
        TreasureQuestParts::PlaceEffect(*parts.gemTarget, *GetNode().Parent(), GetNode().Position().xy());
    flash->SetSiblingIndex(0); // it lights up the door, not the other gems
    flash->SetSize(GetNode().Size());
    for (ZQUIParticle* light : flash->AllBelow<ZQUIParticle>())
        if (!light->sprite) light->sprite = parts.gems->GetSprite("shine_" + gem.ShapeName);
}

Task<> TreasureQuestGemTarget::ShowScaleAnimation()
{
    constexpr float Pressed = 0.5f, Resting = 0.6f, StepSeconds = 0.1f;
    Tween(GetNode()).Then(ScaleTo(GetNode(), Pressed), StepSeconds).Then(ScaleTo(GetNode(), Resting), StepSeconds);
    // Waits 0.2 seconds for both steps. The slot ends at 0.6, whatever its scale was before.
    co_await Seconds(2 * StepSeconds);
}

// ---- a gift

void TreasureQuestGiftBox::Bind(Binder& b)
{
    b.Node("icon", _icon);
    b.Node("tick", _tick);
    b.Button("icon", this, &TreasureQuestGiftBox::OnGiftClicked);
}

void TreasureQuestGiftBox::SetData(const TreasureQuestConfig* row, Action<TreasureQuestGiftBox*> giftClickCallback)
{
    BindNodeAndEvent(*this, GetNode());
    _config = row;
    GiftClickCallback = std::move(giftClickCallback);
    UpdateView();
}

void TreasureQuestGiftBox::UpdateView()
{
    // A box without a row counts as not obtained and keeps its icon.
    const bool isObtained = _config && _config->IsAwardObtained();
    _tick->SetActive(isObtained);
    _icon->SetActive(!isObtained);
}

GiftBoxParam TreasureQuestGiftBox::TakeGift()
{
    // The icon's place is read before it is hidden, and the tick waits for the caller's
    // UpdateView.
    const GiftBoxParam gift = _icon->GetOrAdd<ZQRewardGift>().Param();
    _icon->SetActive(false);
    return gift;
}
