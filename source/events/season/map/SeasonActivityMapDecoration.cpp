// Decorating the season's map, and its idle income.

#include "engine/animation/ParticleSystem.h"
#include "engine/animation/Tween.h"
#include "engine/drawing/SpriteRenderer.h"
#include "engine/ui/Image.h"
#include "events/season/decoration/DecorationManager.h"
#include "events/season/map/PlacementContainer.h"
#include "events/season/map/PlacementUINode.h"
#include "events/season/map/SeasonActivityCamera.h"
#include "events/season/map/SeasonActivityMapScene.h"
#include "events/season/slots/KitchenDecorationItem.h"
#include "events/season/state/SeasonActivityDataManager.h"
#include "events/season/state/SeasonHarvest.h"
#include "framework/core/Guarded.h"
#include "popups/currency/CurrencyBar.h"
#include "popups/currency/CurrencyIcons.h"
#include "popups/currency/flights/ZQIconAnimationHelper.h"
#include "presentation/animation/ZQParticleManager.h"
#include "presentation/input/GlobalEventInterrupter.h"
#include "presentation/sound/Enum_CD11_Sounds.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"
#include "ui/language/ZQLanguageManager.h"
#include "ui/screen/UIMainCamera.h"
#include "ui/tips/FloatTips.h"

// ---- decorations

Task<> SeasonActivityMapScene::InitDecoration()
{
    ZQDebug::Log("InitDecoration Start");
    const std::string& season = TheSeason().CurrentSeasonActivityName();
    // A season without decorations leaves the list of slots empty, so the later searches and
    // updates find nothing to do.
    if (!DecorationManager::Instance().ActivitySceneCanBeDecorated(season)) co_return;
    // The slots are all started before the first is awaited, so they load side by side instead of
    // one after the other.
    std::vector<Task<>> slots;
    for (KitchenDecorationItem* slot : GetNode().AllBelow<KitchenDecorationItem>(Node::Which::All))
    {
        _decorationItems.emplace_back(slot);
        slots.push_back(slot->Init(season, {this, &SeasonActivityMapScene::OnFixEvent}));
    }
    for (Task<>& slot : slots) co_await Guarded(std::move(slot));
    UpdateFixNodes();
    ZQDebug::Log("InitDecoration End");

    co_await NextFrame(); // until the camera has its bounds
    ShowFirstTask();
}

static DecorationManager::Tasks TasksOnOffer()
{
    return DecorationManager::Instance().GetCurrentAvailableDecorations(TheSeason().CurrentSeasonActivityName());
}

// Puts the camera on the slot of the first task on offer. Without a task, a camera or a matching
// slot it stays where it is.
void SeasonActivityMapScene::ShowFirstTask() const
{
    const DecorationManager::Tasks offered = TasksOnOffer();
    auto* camera = SeasonActivityCameraController::Instance();
    if (offered.empty() || !camera) return;
    const auto slot =
        std::ranges::find(_decorationItems, offered.front()->decorateTypeID, &KitchenDecorationItem::DecorationTypeID);
    if (slot != _decorationItems.end()) camera->SetCameraPosition((*slot)->GetFixNodePosition());
}

void SeasonActivityMapScene::UpdateFixNodes()
{
    const DecorationManager::Tasks offered = TasksOnOffer();
    for (const Ref<KitchenDecorationItem>& slot : _decorationItems) slot->UpdateFixNode(offered);
}

void SeasonActivityMapScene::OnFixEvent(KitchenDecorationItem& slot, const DecorationConfig& task)
{
    // Fix goes on after this call has returned, so it gets a Ref and a pointer instead of these
    // references.
    Fix(&slot, &task);
}

// The stars and the slot are saved before anything moves, so the map only shows what is so already.
Task<> SeasonActivityMapScene::Fix(Ref<KitchenDecorationItem> slot, const DecorationConfig* task)
{
    // If the task can't be paid or done, only the tags are brought up to date.
    if (!TheSeason().Decorate(*task)) co_return UpdateFixNodes();
    co_await Guarded(PlayFix(slot, task));
    UpdateRoleStatus();
    co_await PlayConversation(task->id);
    UpdateFixNodes();
    // Comes last, after the talk and the new tags, and runs the same check of gifts and popups as
    // the arrival.
    co_await UpdateViewAndCheckAward();
}

Task<> SeasonActivityMapScene::PlayFix(Ref<KitchenDecorationItem> slot, const DecorationConfig* task)
{
    constexpr float Admiration = 1; // seconds before the talk goes on
    // Lives as long as this coroutine, so input stays blocked through the second of admiration as
    // well.
    const InputBlock block;
    co_await slot->ZoomToFit();
    // Taken after the zoom, because the star's target on the screen depends on where the camera
    // has come to rest.
    const Vec2 tag = slot->GetFixNodePosition();
    // Started but not awaited yet: the star flies while the slot changes, and the particles wait
    // for both.
    Task<> star = ZQIconAnimationHelper::ShowStarFlyAnimation(UIMainCamera::FromMap(tag), UINode);
    if (task->IsDefault())
        co_await slot->Clean();
    else
        co_await slot->ChangeDecoration(task->id, KitchenDecorationItem::Transition::Animated);
    co_await Guarded(std::move(star));

    ShowFixParticle(tag);
    ZQKitchenSoundsManager::Play(Enum_CD11_Sounds_gt::SeasonDecorationDone);
    co_await Seconds(Admiration);
}

void SeasonActivityMapScene::ShowFixParticle(Vec2 place)
{
    // The copy is destroyed after use, while _fixParticle stays as the pattern for the next one.
    Node& particle = _fixParticle->Copy(_decorationContainer);
    particle.SetPosition(place);
    particle.SetActive(true);
    if (auto* system = particle.GetBelow<ParticleSystem>())
        ZQParticleManager::SetStoppedLisitenerForParticle(*system, {&particle, &Node::Destroy});
    else
        particle.Destroy();
}

// ---- the idle income

void SeasonActivityMapScene::OnContainerCollectTouched(bool hasPlacement)
{
    // A tap on an empty bed does nothing, unlike one on the button, which shows a tip.
    if (hasPlacement) Harvest();
}

// An icon rises from each place in the bed, and all fly to the score.
Task<> SeasonActivityMapScene::Harvest()
{
    constexpr float Interval = 0.075f;
    // Created before the income is collected, so the shown score doesn't jump ahead of the icons.
    // An early return releases it too.
    std::optional<CurrencyFreeze> score(CurrencyType::SEASON_ACTIVITY); // until the first icon has landed
    if (!TheHarvest().CollectPlacement()) co_return;
    ZQKitchenSoundsManager::Play(Enum_CD11_Sounds_gt::SeasonWheelCarrotHarvest);
    TheHarvest().StartPlacementTimer();
    _placementContainer->PlayCollectAnimation();

    std::vector<Task<>> flights;
    for (const Node* start : _placementAnimationContent->Children())
    {
        // The first icon starts at once. Four places start at 0, 0.075, 0.15 and 0.225 seconds.
        if (!flights.empty()) co_await Seconds(Interval);
        flights.push_back(PlayCollectFlyAnimation(UIMainCamera::FromMap(start->Position().xy())));
    }
    for (Task<>& flight : flights)
    {
        co_await Guarded(std::move(flight));
        // Only the first landing has an effect; later resets find the optional empty.
        score.reset();
    }
    // The bed and the button are refreshed only after the last flight, while CollectByButton does
    // it before the icons fly.
    UpdatePlacementNodesAfterCollect();
}

namespace
{
Node& CreateCollectIconNode(const SpriteRenderer& look, Vec2 place, float size)
{
    CurrencyBar* bar = CurrencyBar::Instance();
    Node& icon = Node::New("CollectIconNode", bar ? &bar->GetNode() : nullptr);
    icon.Add<Image>().SetSprite(look.GetSprite());
    icon.SetSize({size, size});
    icon.SetPosition(place);
    // Starts at nothing, because PlayIconPopIn grows it from there.
    icon.SetScale(0);
    return icon;
}

// Guard: the currency bar outlives the map, so its icons have to go when the player leaves in the middle of a harvest.
struct CollectIcon
{
    ~CollectIcon()
    {
        if (node) node->Destroy();
    }
    Ref<Node> node;
};

void PlayIconPopIn(Node& icon)
{
    // The two parts last 0.35 and 0.15 seconds, together the 500 milliseconds that
    // PlayCollectFlyAnimation waits.
    Tween(icon).Then(ScaleTo(icon, 1.1f), 0.35f, Ease::OutQuad).Then(ScaleTo(icon, 1), 0.15f, Ease::InQuad);
}

void PlayIconShrinkOut(Node& icon)
{
    // The icon destroys itself at the end, and the guard then finds its node gone.
    Tween(icon).Then(ScaleTo(icon, 0), 0.35f, Ease::InQuad).OnEnd([&icon] { icon.Destroy(); });
}
} // namespace

// At one place the crop pops up, turns into the score's icon, and that flies off. Harvest runs
// several of these at the same time.
Task<> SeasonActivityMapScene::PlayCollectFlyAnimation(Vec2 start)
{
    constexpr int PopIn = 500; // milliseconds
    const CollectIcon crop{&CreateCollectIconNode(*_carrotSpriteRenderer, start, CollectIconSize)};
    PlayIconPopIn(*crop.node);
    co_await Delay(PopIn);
    {
        // The guard ends with this block and removes the icon just before the flight shows the
        // same sprite from the same place.
        const CollectIcon score{&CreateCollectIconNode(*_placementSpriteRenderer, start, CollectIconSize)};
        // The crop may have gone with the currency bar during the wait.
        if (crop.node) PlayIconShrinkOut(*crop.node);
        PlayIconPopIn(*score.node);
        co_await Delay(PopIn);
    }
    co_await FlyToSeasonIcon(start, /*icons=*/1, /*speed=*/2);
}

Task<> SeasonActivityMapScene::FlyToSeasonIcon(Vec2 start, int icons, float speed)
{
    const auto* target = Scene::Current().Find<CurrencySeasonIcon>();
    // Without a season icon in the scene there is no flight, but the income is already collected.
    if (!target) co_return;
    using Sound = Enum_CD11_Sounds_gt;
    co_await ZQIconAnimationHelper::ShowSpriteFlyAnimation(
        UINode, _placementSpriteRenderer->GetSprite(), start, target->GetNode().Position().xy(),
        {.aniNodeCount = icons,
         .speed = speed,
         .size = CollectIconSize,
         .stepStartAction = [] { ZQKitchenSoundsManager::Play(Sound::SeasonWheelPointsFly); },
         .stepCompleteAction = [] { ZQKitchenSoundsManager::Play(Sound::SeasonWheelPointsCollected); }});
}

void SeasonActivityMapScene::OnUICollectTouched(bool hasPlacement)
{
    constexpr int NothingYet = 9305078;
    if (!hasPlacement)
        ZQFloatTipsColor::ShowTips(ZQLanguageManager::Instance().GetLanString(NothingYet));
    else
        CollectByButton();
}

Task<> SeasonActivityMapScene::CollectByButton()
{
    // Held until the whole burst has landed, whereas Harvest lets the score go with the first
    // icon.
    const CurrencyFreeze score(CurrencyType::SEASON_ACTIVITY);
    if (!TheHarvest().CollectPlacement()) co_return;
    TheHarvest().StartPlacementTimer();
    UpdatePlacementNodesAfterCollect();
    co_await FlyToSeasonIcon(_placementUINode->GetNode().Position().xy(), ZQIconAnimationHelper::IconsInABurst,
                             /*speed=*/1.5f);
}

void SeasonActivityMapScene::UpdatePlacementNodesAfterCollect()
{
    // A map may have only one of the two, so each is checked by itself.
    if (_placementUINode) _placementUINode->UpdateView();
    if (_placementContainer) _placementContainer->UpdateView();
}
