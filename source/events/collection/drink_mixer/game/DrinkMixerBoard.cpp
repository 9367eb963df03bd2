/*
 * Shows the level's rounds as rows in a scroll view and moves bottles between the table, the slots
 * and the container. A tap changes the manager's saved round first, and the flight then follows on
 * screen. When the last bottle has landed in a full round, onRoundFull tells the page, which calls
 * CheckRound and then either ShowNextRound, or PourDrink and ShowNextLevel. Those rely on the
 * manager having already gone on to the next round or level. Several flights can run at once, and
 * m_flying counts those towards the slots.
 */
#include "events/collection/drink_mixer/game/DrinkMixerBoard.h"

#include "engine/animation/Tween.h"
#include "engine/ui/ScrollView.h"
#include "events/collection/drink_mixer/DrinkMixerManager.h"
#include "events/collection/drink_mixer/game/DrinkMixerBezierAni.h"
#include "framework/core/ZQDebug.h"
#include "framework/scene/ZQAnimatorExt.h"
#include "presentation/input/GlobalEventInterrupter.h"
#include "presentation/sound/Enum_CD11_Sounds.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"
#include "ui/tips/FloatTips.h"

REGISTER_COMPONENT(DrinkMixerBoard);

using Sound = Enum_CD11_Sounds_gt;

namespace
{
constexpr float FlightSeconds = 0.3f, ScaleInSlot = 0.4f, ScaleOnTable = 0.62f;

void LogRecord() { ZQDebug::Log("currentRecordString:" + TheMixer().GetLatestRoundRecord()); }
} // namespace

void DrinkMixerBoard::Bind(Binder& b)
{
    b.Node("RoundItem", m_roundItemTemplate);
    b.Node("content", m_content);
    b.Node("content/recipe", m_recipe);
    b.Node("content/ScrollView", m_scrollRect);
    b.Node("table", m_tableContainer);
    b.Node("desktop", m_containerAnimator);
    b.Node("desktop/container/bottlePosition", m_dumpPositions);
    b.Node("desktop/container/mix", m_mix);
    b.Node("role", m_role);
    for (const char* state : {"container_in", "container_out"}) b.Animation("desktop", state);
    for (const char* state : {"idle_1", "idle_2"}) b.Animation("role", state);
}

// ---- the rounds

void DrinkMixerBoard::Show()
{
    // Remembered so that a tap can tell whether the saved level is still the one on screen.
    m_level = TheMixer().GetCurrentUserLevel();
    // Before the rows are added, so that each is fitted with the right scale. It also begins the
    // first round if there is none.
    FitRounds();
    for (const std::string& record : TheMixer().GetUserRoundRecord()) AddRoundItem(record);
    m_tableContainer->SetBottleTouchedCallback({this, &DrinkMixerBoard::OnTableBottleItemClicked});
    m_tableContainer->UpdateView();
}

void DrinkMixerBoard::FitRounds()
{
    // SetRowScale has changed this node's size and scale, so the drawn ones must be back before
    // the room is measured; else each resize would build on the last.
    m_drawnRounds.Restore(m_scrollRect->GetNode());
    m_room = m_scrollRect->GetNode().Size();
    SetRowScale(RowScaleFor(std::ssize(TheMixer().GetUserRoundRecord())));
}

void DrinkMixerBoard::AddRoundItem(const std::string& record)
{
    // Only the newest row counts as the latest round, so the former one gives this up before the
    // new one takes its place.
    if (m_currentRoundItem) m_currentRoundItem->IsLatestRound = false;
    Node& row = m_roundItemTemplate->Copy(m_scrollRect->Content());
    row.SetActive(true);
    m_currentRoundItem = &row.GetOrAdd<RoundItem>();
    m_currentRoundItem->SetRecord(record, {this, &DrinkMixerBoard::OnRoundBottleItemClicked});
    FitContent();
}

// Pushes the rounds of a level that is over out of sight.
void DrinkMixerBoard::AddEmptyNode()
{
    // It goes with the old rows once ShowNextLevel has rolled them away.
    Node::New("empty_" + std::to_string(m_level), m_scrollRect->Content()).SetSize(m_scrollRect->Viewport()->Size());
}

// At least as high as the view, so that the latest round lies at its lower end. The recipe fills what is free above.
void DrinkMixerBoard::FitContent()
{
    constexpr float LowestRecipe = 140, HighestRecipe = 184; // a higher one would reach into the scribbles beside it
    Node& content = *m_scrollRect->Content();
    float height = 0;
    for (const Node* row : content.Children()) height += row->Size().y;
    const float viewHeight = m_scrollRect->Viewport()->Size().y;
    content.SetSize({content.Size().x, std::max(height, viewHeight)});
    // Rows are measured in their own scale, the recipe in the page's. A view 300 high with rows of
    // 230 in all, at a scale of 2, leaves 70 * 2 = 140, which is just enough to show the recipe.
    const float free = (viewHeight - height) * m_rowScale;
    m_recipe->SetActive(free >= LowestRecipe);
    m_recipe->SetSize({m_recipe->Size().x, std::clamp(free, LowestRecipe, HighestRecipe)});
}

void DrinkMixerBoard::SetRowScale(float scale)
{
    // Set first, as FitContent needs it for the recipe.
    m_rowScale = scale;
    m_scrollRect->GetNode().SetScale(scale);
    // The larger the rows, the smaller the view's own size, so that it still covers the same room:
    // 600 at a scale of 2 becomes 300.
    m_scrollRect->GetNode().SetSize(m_room / scale);
    FitContent();
}

// The rounds fill the board, and shrink as more of them come. Smaller than they are drawn they don't get: then one scrolls.
float DrinkMixerBoard::RowScaleFor(std::ptrdiff_t rounds) const
{
    constexpr float RowHeight = 92, SlotWidth = 112, RowMargin = 36, Largest = 2.2f;
    constexpr std::ptrdiff_t FewestRounds = 2;
    // Four slots need 36 + 4 * 112 = 484. In a room of 726 by 552, two rounds allow min(1.5, 3) =
    // 1.5, and six allow min(1.5, 1) = 1.
    const float rowWidth = RowMargin + SlotWidth * static_cast<float>(TheMixer().LatestRound().size());
    // A single round is counted as two, so the rows keep their scale when the second one comes.
    const float height = RowHeight * static_cast<float>(std::max(rounds, FewestRounds));
    return std::clamp(std::min(m_room.x / rowWidth, m_room.y / height), 1.0f, Largest);
}

// The distance is in pixels of the page, whatever the rows' scale.
Task<> DrinkMixerBoard::RollIn(float distance, float seconds)
{
    Node& content = *m_scrollRect->Content();
    m_scrollRect->StopMovement();
    // Scrolling is off while the tween moves the content, so that the two don't pull at it
    // together.
    m_scrollRect->isVertical = false;
    // The content lies within the scaled view, so 180 pixels at a scale of 1.5 are 120 here.
    content.SetAt({0, -distance / m_rowScale});
    Tween(content).Then(SlideTo(content, {}), seconds, Ease::InOutQuart);
    co_await Seconds(seconds);
    m_scrollRect->isVertical = true;
}

void DrinkMixerBoard::ShowLatestRound()
{
    m_scrollRect->StopMovement(); // or an earlier swipe would roll it away again
    // Zero is where the latest round is in view, and where RollIn ends, too.
    m_scrollRect->Content()->SetAt({});
}

Task<bool> DrinkMixerBoard::CheckRound()
{
    // Held until the coroutine ends, so through the whole animation.
    const InputBlock block;
    ShowLatestRound();
    co_return co_await m_currentRoundItem->CheckResult();
}

Task<> DrinkMixerBoard::ShowNextRound()
{
    constexpr float Distance = 180, RollSeconds = 0.5f;
    const InputBlock block;
    // The manager has begun the next round by now, so the count includes the row that is about to
    // be added.
    SetRowScale(RowScaleFor(std::ssize(TheMixer().GetUserRoundRecord())));
    AddRoundItem(TheMixer().GetLatestRoundRecord());
    co_await RollIn(Distance, RollSeconds);
    co_await m_tableContainer->ShowInAnimation();
}

Task<> DrinkMixerBoard::ShowNextLevel()
{
    constexpr float BelowTheView = 220, RollSeconds = 1;
    const InputBlock block;
    m_mix->SetFill(0);
    m_containerAnimator->Play("container_in");
    // The new level starts with one round. The old rows take this scale, too, while they roll
    // away.
    SetRowScale(RowScaleFor(1));
    AddEmptyNode();
    // Only after AddEmptyNode, which names its node by the old level. From here on taps on the
    // table are accepted again.
    m_level = TheMixer().GetCurrentUserLevel();
    AddRoundItem(TheMixer().GetLatestRoundRecord());
    // The whole height of the room and a bit more, so that the new row comes in from below the
    // view.
    co_await RollIn(m_room.y + BelowTheView, RollSeconds);
    // The new round was added last, so all the children before it are old rows and the empty node.
    const std::vector<Node*> rows = m_scrollRect->Content()->Children();
    for (Node* row : rows)
        if (row != rows.back()) row->Destroy();
    // Height and recipe are worked out anew for the one row that stays.
    FitContent();
    co_await m_tableContainer->ShowInAnimation();
}

// ---- placing a bottle and taking it back

void DrinkMixerBoard::OnTableBottleItemClicked(BottleItem* bottle)
{
    constexpr int NoBottlesText = 9303343;
    if (TheMixer().GetCurrentUserLevel() != m_level) return; // the event has been wiped
    if (TheMixer().GetCurrentUserScore() < 1)
    {
        FloatTips::ShowTips(NoBottlesText);
        return;
    }
    // The slot must be at its resting place before the flight takes its position as the target.
    ShowLatestRound();
    // Saved before the bottle flies, so a flight that is cut short loses nothing.
    if (!TheMixer().PlaceBottle(bottle->BottleColor())) return;
    LogRecord();
    onBottlesChanged();
    FlyToSlot(bottle);
}

// The slot is taken at once, so that the next bottle flies to the next one.
Task<> DrinkMixerBoard::FlyToSlot(Ref<BottleItem> fromTable)
{
    DrinkMixerStage* slot = m_currentRoundItem->GetAvailableStageItem();
    if (!slot) co_return;
    slot->Empty = false;
    // A copy flies. The table's own bottle is only hidden, and FlyToTable shows it again when the
    // colour comes back.
    Node& copy = fromTable->GetNode().Copy(m_content);
    copy.SetPosition(fromTable->GetNode().Position());
    fromTable->GetNode().SetActive(false);
    const Ref<BottleItem> bottle = copy.Get<BottleItem>();
    bottle->SetFlying(true);

    ZQKitchenSoundsManager::Play(Sound::MixerBottleIn);
    m_flying++;
    // The copy flies outside the scaled rows, so their scale is worked into its own: 0.4 * 2 = 0.8
    // for rows at 2.
    co_await Fly<DrinkMixerBezierAni>(copy, slot->GetBottlePosition(), FlightSeconds, ScaleInSlot * m_rowScale,
                                      /*isUp=*/true);
    m_flying--;
    bottle->SetFlying(false);
    ZQKitchenSoundsManager::Play(Sound::MixerBottleJump);
    slot->PlaceBottleManual(*bottle);
    // The saved round is full as soon as the last bottle is tapped, while others may still fly.
    // With two in the air the first to land finds m_flying at 1 and keeps quiet; the second finds
    // 0 and reports.
    if (m_flying == 0 && TheMixer().LatestRound().IsFull()) onRoundFull();
}

void DrinkMixerBoard::OnRoundBottleItemClicked(DrinkMixerStage* slot)
{
    // A slot whose bottle is still on its way has none to give back yet.
    if (!slot->Bottle() || !TheMixer().TakeBottleBack(slot->Bottle()->BottleColor())) return;
    LogRecord();
    onBottlesChanged();
    FlyToTable(slot->TakeBottle());
}

Task<> DrinkMixerBoard::FlyToTable(Ref<BottleItem> bottle)
{
    const Ref<BottleItem> place = m_tableContainer->GetBottleItemByColor(bottle->BottleColor());
    bottle->SetFlying(true);
    // Taken out of its scaled row without a jump on screen.
    bottle->GetNode().SetParent(m_content, Node::Keep::WorldPlace);
    ZQKitchenSoundsManager::Play(Sound::MixerBottleIn);
    co_await Fly<DrinkMixerBezierAni>(bottle->GetNode(), place->GetNode().Position().xy(), FlightSeconds, ScaleOnTable,
                                      /*isUp=*/false);
    // The bottle that flew is gone now, and the one hidden on the table stands in for it.
    bottle->GetNode().Destroy();
    place->GetNode().SetActive(true);
    place->PlayAnimation("bottle_shake");
    ZQKitchenSoundsManager::Play(Sound::MixerBottleJump);
}

// ---- the drink is mixed

Task<> DrinkMixerBoard::PourDrink()
{
    const InputBlock block;
    const std::vector<Ref<BottleItem>> bottles = m_currentRoundItem->GetBottleItems();
    // All hop before the first one pours, as AllOf waits for the whole act.
    for (const auto act : {&DrinkMixerBoard::Hop, &DrinkMixerBoard::Pour})
    {
        std::vector<Task<>> all;
        // The tasks gathered so far give the index, which is 0 for the first bottle.
        for (const Ref<BottleItem>& bottle : bottles) all.push_back((this->*act)(bottle, static_cast<int>(all.size())));
        co_await AllOf(std::move(all));
    }
    co_await ShowContainerAndRoleAnimation();
}

Task<> DrinkMixerBoard::Hop(Ref<BottleItem> bottle, int index)
{
    constexpr float SecondsBetween = 0.1f, Scale = 0.6f;
    Node& node = bottle->GetNode();
    // The places are named from 1, so index 0 goes to "1". Without such a place the bottle keeps
    // its parent.
    Node* place = m_dumpPositions->Child(std::to_string(index + 1));
    if (place) node.SetParent(place, Node::Keep::WorldPlace);
    co_await Seconds(SecondsBetween * static_cast<float>(index));
    ZQKitchenSoundsManager::Play(Sound::MixerBottleIn);
    const float width = index % 2 == 0 ? -Scale : Scale; // every other one is mirrored
    Tween(node).Then(ScaleTo(node, Vec2{width, Scale}), 0.2f, Ease::InQuad);
    Tween(node)
        .Then(MoveBy(node, {0, 0.8f}), 0.2f, Ease::InQuad)
        .Then(MoveBy(node, {0, -0.2f}), 0.1f, Ease::InQuad)
        .Then(MoveBy(node, {0, 0.1f}), 0.1f, Ease::InQuad);
    // As long as the three moves together, 0.2 + 0.1 + 0.1, which lift it by 0.7 in all.
    co_await Seconds(0.4f);
}

Task<> DrinkMixerBoard::Pour(Ref<BottleItem> bottle, int index)
{
    constexpr float SecondsBetween = 0.3f, Duration = 0.5f, Portion = 1.f / 7;
    Node& node = bottle->GetNode();
    co_await Seconds(SecondsBetween * static_cast<float>(index));
    // Undoes the mirroring from Hop before the flight.
    node.SetScale({std::abs(node.Scale().x), node.Scale().y});
    ZQKitchenSoundsManager::Play(Sound::MixerBottleIn);
    co_await Fly<DrinkMixerDumpBezierAni>(node, node.Parent()->Position().xy(), Duration, ScaleInSlot,
                                          /*needFlip=*/index % 2 == 0);
    ZQKitchenSoundsManager::Play(Sound::MixerPourIntoMachine);
    // Each bottle sets the level to reach rather than adding to it: the third fills to 3/7. Pours
    // start 0.3 seconds apart and a rise takes 0.5, so they overlap.
    Tween(*m_mix).Then(ValueTo([this] { return m_mix->Fill(); }, [this](float part) { m_mix->SetFill(part); },
                               Portion * static_cast<float>(index + 1)),
                       Duration);
    if (node.Parent()->At().x > 0)
        node.SetScale({-ScaleInSlot, ScaleInSlot}); // it stands at the right, and pours to the left
    co_await bottle->PlayAnimation("bottle_water");
    node.Destroy();
}

Task<> DrinkMixerBoard::ShowContainerAndRoleAnimation()
{
    co_await ZQAnimatorExt::PlayAsync(*m_containerAnimator, "container_out");
    ZQKitchenSoundsManager::Play(Sound::MixerMachineShake);
    co_await ZQAnimatorExt::PlayUntilSeen(*m_role, "idle_2");
}
