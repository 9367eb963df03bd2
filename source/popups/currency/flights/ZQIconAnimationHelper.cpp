/*
 * Spawns the icons of a reward, flies them to a target and lets the caller await the result. Each
 * public function picks a template and a Route, and all but the timed props end in Fly, which
 * polls its icon every frame until that is gone or hidden. The icons of one burst share a
 * FlightBlock, which the first to finish empties, and are staggered by a delay that grows from one
 * copy of the Route to the next. A missing target, template or icon turns into a null that ends
 * the flight early, so that awaiting callers still go on.
 */
#include "popups/currency/flights/ZQIconAnimationHelper.h"

#include "engine/animation/Tween.h"
#include "engine/assets/Assets.h"
#include "engine/base/Format.h"
#include "engine/base/Random.h"
#include "engine/scene/Template.h"
#include "engine/ui/Image.h"
#include "framework/core/ZQDebug.h"
#include "popups/currency/CurrencyBar.h"
#include "popups/currency/CurrencyHooks.h"
#include "popups/currency/CurrencyIcons.h"
#include "popups/currency/flights/ZQIconAni.h"
#include "presentation/input/ZQInputController.h"
#include "presentation/sound/Enum_CD11_Sounds.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"

// No coroutine here takes a node by reference as its first argument: it would be cancelled with that node, and its awaiter
// with it.
namespace ZQIconAnimationHelper
{
namespace
{
using Sound = Enum_CD11_Sounds_gt;

constexpr float SecondsBetweenIcons = 0.05f, PopInSeconds = 0.3f;

// ---- icons

enum class AnimationType { DIAMOND = 1, COIN, PROPS, DAILY_TASK_SCORE, STAR };

// The names must stay in the order of the enum, which starts at 1: COIN is 2 and takes Names[1],
// "Coin_ani".
std::string AddressOf(AnimationType type)
{
    constexpr const char* Names[] = {"Diamond_ani", "Coin_ani", "Props_ani", "DailyTaskScore_ani", "Star_ani"};
    return std::string("Assets/Duviriz/UI_Pub/Prefab/") + Names[static_cast<int>(type) - 1] + ".prefab";
}

Node* BarNode()
{
    const CurrencyBar* bar = CurrencyBar::Instance();
    return bar ? &bar->GetNode() : nullptr;
}

// The node of one of the bar's icons. A missing one is logged.
template <class Marker>
Node* FindTarget(Node::Which which = Node::Which::All)
{
    const Node* bar = BarNode();
    if (const Marker* marker = bar ? bar->GetBelow<Marker>(which) : nullptr) return &marker->GetNode();
    ZQDebug::LogError("A reward can't fly: the currency bar doesn't show its icon");
    return nullptr;
}

// Null when the template or the parent is missing.
template <class Icon = ZQIconAni>
Icon* Spawn(const Template* prefab, Node* parent, Vec2 position)
{
    if (!prefab || !parent) return nullptr;
    Node& node = prefab->Instantiate(parent);
    node.SetPosition(position);
    return &node.GetOrAdd<Icon>();
}

// None when the template is missing. Without a parent they are drawn with the bar.
std::vector<Ref<ZQIconAni>> LoadAnimationNodes(AnimationType type, Node* parent, float scale, Vec2 startPos, int count)
{
    const auto prefab = Assets::LoadTemplate(AddressOf(type));
    std::vector<Ref<ZQIconAni>> icons;
    // A count of 12 gives 10 icons, and zero or less gives none.
    for (int i = 0; i < std::min(count, MaxIcons); i++)
    {
        ZQIconAni* icon = Spawn(prefab.get(), parent ? parent : BarNode(), startPos);
        // Template and parent are the same for each icon, so after one failure the rest needn't be
        // tried.
        if (!icon) break;
        icon->GetNode().SetName(std::to_string(i));
        icon->GetNode().SetLayer(Layer::UI);
        icon->GetNode().SetScale(scale);
        icons.emplace_back(icon);
    }
    return icons;
}

ZQIconAni* LoadAnimationNode(AnimationType type, Node* parent, float scale, Vec2 startPos)
{
    const auto icons = LoadAnimationNodes(type, parent, scale, startPos, 1);
    return icons.empty() ? nullptr : icons.front().Get();
}

ZQPropsAni* LoadProp(Node* parent, const Sprite* sprite, float scale, Vec2 startPos)
{
    ZQIconAni* icon = LoadAnimationNode(AnimationType::PROPS, parent, scale, startPos);
    ZQPropsAni* prop = icon ? &icon->GetNode().GetOrAdd<ZQPropsAni>() : nullptr;
    if (prop) prop->UpdatePropsImage(sprite);
    return prop;
}

// Grows from nothing, somewhere near its start.
void PlayNodePopIn(Node& node, float scale)
{
    // At scale 1 the icon grows to 1.1 in 0.2 seconds and settles at 1 in the remaining 0.1.
    // Together that is PopInSeconds, the time for which a burst waits.
    constexpr float Scatter = 0.25f, Overshoot = 1.1f, GrowSeconds = 0.2f;
    node.SetPosition(node.Position().xy() +
                     Vec2{Random::visuals.Float(-Scatter, Scatter), Random::visuals.Float(-Scatter, Scatter)});
    node.SetScale(0);
    Tween(node)
        .Then(ScaleTo(node, Overshoot * scale), GrowSeconds)
        .Then(ScaleTo(node, scale), PopInSeconds - GrowSeconds, Ease::InQuad);
}

// ---- one icon's flight

struct Route
{
    Ref<Node> target; // followed while it moves; without one, `end` holds
    Vec2 end;
    float speed = 1, delay = 0, scale = 1;
};

// While icons fly, the player can't leave the screen that they belong to. The first of them to arrive gives it back.
struct FlightBlock
{
    CurrencyTouchOff touchOff;
    ZQInputController::KeyOff keyOff;
};
using SharedBlock = std::shared_ptr<std::optional<FlightBlock>>;

// The flights share one optional, so the first reset gives the input back and later ones do
// nothing. If no flight resets it, it goes with the last shared pointer.
SharedBlock BlockUntilOneArrives()
{
    const auto block = std::make_shared<std::optional<FlightBlock>>();
    block->emplace();
    return block;
}

// True on arrival. An icon that is hidden on the way would hang there for ever, so it is destroyed.
Task<bool> Fly(Ref<ZQIconAni> icon, Route route, Vec2 control)
{
    if (!icon) co_return false;
    // The icon and the callback stored in it are gone when the result is read, so the callback's
    // copy has to share its state with this one.
    const Completion<bool> arrived;
    icon->Speed = route.speed;
    icon->OnScaleAnimation(route.scale);
    icon->OnFlyToPosition(route.end, control, route.delay, [arrived](ZQIconAni&) { arrived.Set(true); });
    while (icon && icon->IsActive())
    {
        // Keeps the curve's end on a target that moves. If the target is destroyed, the icon flies
        // on to its last known position.
        if (route.target) icon->Retarget(route.target->Position().xy());
        co_await NextFrame();
    }
    // Still there only if it was hidden, as arrival destroys it.
    if (icon) icon->GetNode().Destroy();
    co_return arrived.IsSet();
}

// The middle of the way, shifted by whole units. From (0, 0) to (4, 2) the middle is (2, 1), and a
// shift of (0, -2) gives (2, -1).
Vec2 RandomBezierControlpoint(Vec2 startPos, Vec2 targetPos)
{
    const int x = Random::visuals.Int(-1, 1), y = Random::visuals.Int(-2, 2);
    return (startPos + targetPos) / 2 + Vec2{static_cast<float>(x), static_cast<float>(y)};
}

// The default argument is evaluated at each call, so a single flight gets a block of its own,
// while bursts pass a shared one.
Task<bool> ShowFlyAnimation(Ref<ZQIconAni> icon, Route route, SharedBlock block = BlockUntilOneArrives())
{
    if (!icon) co_return false;
    // Needed before the control point, which is computed from the end.
    if (route.target) route.end = route.target->Position().xy();
    const Vec2 control = RandomBezierControlpoint(icon->GetNode().Position().xy(), route.end);
    const bool hasArrived = co_await Fly(icon, route, control);
    // Runs also when the icon was lost on the way, or the input would stay off until the other
    // flights are done.
    block->reset();
    co_return hasArrived;
}

// Keys and copies dip towards the middle of the view on their way.
Task<> FlyThroughMiddle(Ref<ZQIconAni> icon, Vec2 targetPos, float targetScale)
{
    if (!icon) co_return;
    // The control point lies at height 0 of the world, halfway across, which bends the path there.
    // A speed of 2 makes the flight last half a second.
    const Vec2 control{(icon->GetNode().Position().x + targetPos.x) / 2, 0};
    co_await Fly(icon, {.end = targetPos, .speed = 2, .scale = targetScale}, control);
}

// ---- several icons

// Counted flights end with the last icon but one, or with the only one.
template <class T>
Task<> UntilLastButOne(std::vector<Task<T>> flights)
{
    // Of five flights this awaits index 3, the fourth; of two or one, index 0. It relies on the
    // flights being in the order of their delays.
    if (!flights.empty()) co_await flights[std::max<std::size_t>(flights.size(), 2) - 2];
}

struct CounterKind
{
    CurrencyType currency;
    AnimationType icon;
    Sound landing;
};

Task<> FlyIntoCounter(CounterKind kind, Ref<ZQIconAni> icon, Route route, SharedBlock block)
{
    const bool hasLanded = co_await ShowFlyAnimation(icon, route, std::move(block));
    // Looked up only after the flight, since the bar may have gone in the meantime.
    CurrencyBar* bar = CurrencyBar::Existing();
    if (!hasLanded || !bar) co_return;
    bar->TriggerScale(kind.currency);
    ZQKitchenSoundsManager::Play(kind.landing);
}

// Pops the icons up, waits, then sends them off one after another and releases the counter when
// the last but one is done.
Task<> BurstIntoCounter(CounterKind kind, Ref<Node> target, const Sprite* coin, Vec2 startPos, int count, float scale)
{
    constexpr float Speed = 1.75f;
    // Without a target the count is 0, so nothing flies and the code runs straight on to Release.
    // The number doesn't stay frozen.
    const auto icons = LoadAnimationNodes(kind.icon, nullptr, scale, startPos, target ? count : 0);
    for (const Ref<ZQIconAni>& icon : icons)
    {
        if (auto* face = icon->GetNode().GetBelow<ZQCoinIcon>()) face->UpdateCoinIcon(coin);
        PlayNodePopIn(icon->GetNode(), scale);
    }
    // A flight takes its starting scale from the node when it begins. Begun during the pop-in, it
    // would start from a scale near 0 and compete with the tween for it.
    if (!icons.empty()) co_await Seconds(PopInSeconds);

    std::vector<Task<>> flights;
    // Made after the wait, so the input stays on while the icons pop up.
    const SharedBlock block = BlockUntilOneArrives();
    Route route{.target = target, .speed = Speed};
    for (const Ref<ZQIconAni>& icon : icons)
    {
        flights.push_back(FlyIntoCounter(kind, icon, route, block));
        // The flight above already has its own copy, so this affects only the next icon. Five
        // icons wait 0, 0.05, 0.1, 0.15 and 0.2 seconds.
        route.delay += SecondsBetweenIcons;
    }
    co_await UntilLastButOne(std::move(flights));
    if (CurrencyBar* bar = CurrencyBar::Existing()) bar->Release(kind.currency);
}

Task<> FlySprite(Ref<ZQIconAni> icon, Route route, SharedBlock block, std::function<void()> landed)
{
    co_await ShowFlyAnimation(icon, route, std::move(block));
    // Called whether or not the icon arrived, so a caller may count on it to match the start
    // action.
    if (landed) landed();
}
} // namespace

Task<> ShowCoinFlyAnimation(const Sprite* coinSprite, Vec2 startPos, int aniNodeCount, float aniNodeScale)
{
    constexpr CounterKind Coins{CurrencyType::COIN, AnimationType::COIN, Sound::CoinsToBar2};
    // This is no coroutine: the target is looked up during the call, and Coins must be passed by
    // value because it ends with this function.
    return BurstIntoCounter(Coins, FindTarget<CurrencyCoinIcon>(), coinSprite, startPos, aniNodeCount, aniNodeScale);
}

Task<> ShowDiamondFlyAnimation(Vec2 startPos, int aniNodeCount, float aniNodeScale)
{
    constexpr CounterKind Diamonds{CurrencyType::DIAMOND, AnimationType::DIAMOND, Sound::DiamondsToBar};
    constexpr float TimeToRead = 0.3f;
    co_await BurstIntoCounter(Diamonds, FindTarget<CurrencyDiamondIcon>(), nullptr, startPos, aniNodeCount,
                              aniNodeScale);
    // Holds the caller back a little longer after the counter was released; coins have no such
    // pause.
    co_await Seconds(TimeToRead);
}

Task<> ShowDailyTaskScoreFlyAnimation(Vec2 startPos, int aniNodeCount, float aniNodeScale)
{
    Route route{.target = CurrencyHooks::dailyTaskIcon()};
    // Checked before the block is made, so the input isn't touched when nothing can fly.
    if (!route.target) // as under a wrong clock
        co_return ZQDebug::LogWarning("Task points don't fly: the map has no icon of the daily tasks");
    std::vector<Task<bool>> flights;
    const SharedBlock block = BlockUntilOneArrives();
    for (const Ref<ZQIconAni>& icon :
         LoadAnimationNodes(AnimationType::DAILY_TASK_SCORE, nullptr, aniNodeScale, startPos, aniNodeCount))
    {
        flights.push_back(ShowFlyAnimation(icon, route, block));
        route.delay += SecondsBetweenIcons;
    }
    co_await UntilLastButOne(std::move(flights));
}

Task<> ShowStarFlyAnimation(Vec2 startPos, Ref<Node> parent, float aniNodeScale)
{
    const Route route{.target = FindTarget<CurrencyStarIcon>(), .speed = 1.5f};
    if (!route.target) co_return;
    ZQDebug::Log(Format("ShowStarFlyAnimation1({0}, {1})", startPos.x, startPos.y));
    const Ref<ZQIconAni> star = LoadAnimationNode(AnimationType::STAR, parent, aniNodeScale, startPos);
    if (!star) co_return;
    const Vec3 placed = star->GetNode().Position();
    ZQDebug::Log(Format("ShowStarFlyAnimation2({0}, {1})", placed.x, placed.y));
    // The sound plays only on arrival, not when the star was lost on the way.
    if (co_await ShowFlyAnimation(star, route)) ZQKitchenSoundsManager::Play(Sound::DiamondsToBar);
}

Task<> ShowPropsFlyAnimation(Ref<Node> parent, const Sprite* propsIcon, Vec2 startPos, PropTarget target,
                             float aniNodeScale)
{
    constexpr float LongestDelay = 0.5f;
    const bool isThew = target == PropTarget::Energy;
    // Lives until the coroutine ends, and so through the whole flight and the landing.
    std::optional<PackIconShown> pack;
    if (!isThew) pack.emplace();
    const Route route{.target = isThew ? FindTarget<CurrencyThewIcon>(Node::Which::Active) : FindTarget<PackIcon>(),
                      .speed = 1.5f,
                      .delay = Random::visuals.Float(0, LongestDelay)};
    // No target means no prop, and the flight below then returns false at once.
    const Ref<ZQIconAni> prop = route.target ? LoadProp(parent, propsIcon, aniNodeScale, startPos) : nullptr;
    const bool hasLanded = co_await ShowFlyAnimation(prop, route);

    // Comes before the check for landing, so the bar's energy is refreshed even when no prop could
    // fly.
    if (CurrencyBar* bar = CurrencyBar::Existing(); bar && isThew)
    {
        bar->ForceUpdateThewUI();
        bar->TriggerThewScale(CurrencyBar::Energy::Unlimited);
    }
    if (!hasLanded) co_return;
    if (auto* bag = route.target ? route.target->Get<PackIcon>() : nullptr) bag->TriggerScale();
    ZQKitchenSoundsManager::Play(Sound::PropCollected);
}

Task<> ShowTimePropsFlyAnimation(Ref<Node> parent, const Sprite* propsIcon, TimeFlag flag, Vec2 startPos,
                                 float aniNodeScale)
{
    const Ref<ZQPropsAni> prop = LoadProp(parent, propsIcon, aniNodeScale, startPos);
    if (!prop) co_return;
    const char* badge = flag == TimeFlag::Infinite ? "time_flag/infinite" : "time_flag/timelimit";
    if (Node* node = prop->GetNode().Find(badge)) node->SetActive(true);
    // The tween destroys the node at its end, which clears the reference that the loop below
    // polls. The sound therefore follows the fade.
    prop->ShowCollectionAnimation();
    while (prop) co_await NextFrame();
    ZQKitchenSoundsManager::Play(Sound::PropCollected);
}

Task<> ShowKeyFlyAnimation(Ref<Node> parent, Vec2 startPos, Vec2 targetPos, float targetScale)
{
    const auto prefab = Assets::LoadTemplate("Assets/Duviriz/GameMap/base/Prefabs/Key_ani.prefab");
    // The key is spawned during this call, before anything is awaited. A null one makes the task
    // complete at once.
    return FlyThroughMiddle(Spawn<ZQKeyAni>(prefab.get(), parent, startPos), targetPos, targetScale);
}

Task<> ShowNodeFlyAnimation(Ref<Node> parent, Ref<Node> targetNode, Vec2 targetPos, float targetScale)
{
    if (!parent || !targetNode) co_return;
    Node& copy = targetNode->Copy(parent);
    // The copy hangs under another parent, so its place is set anew from the original.
    copy.SetPosition(targetNode->Position());
    // The original may be hidden, and Fly destroys an inactive icon at once.
    copy.SetActive(true);
    co_await FlyThroughMiddle(&copy.GetOrAdd<ZQCoinAni>(), targetPos, targetScale);
}

Task<> ShowSpriteFlyAnimation(Ref<Node> parentNode, const Sprite* sprite, Vec2 startPos, Vec2 targetPos,
                              SpriteFlight flight)
{
    std::vector<Task<>> flights;
    const SharedBlock block = BlockUntilOneArrives();
    Route route{.end = targetPos, .speed = flight.speed};
    // The parent is checked again in each round, because a start action may destroy it.
    for (int i = 0; parentNode && i < std::min(flight.aniNodeCount, MaxIcons); i++)
    {
        Node& node = Node::New("SpriteFlyObj" + std::to_string(i), parentNode);
        node.SetLayer(parentNode->GetLayer());
        node.SetSize({flight.size, flight.size});
        node.SetPosition(startPos);
        Image& image = node.Add<Image>();
        image.SetSprite(sprite);
        image.SetEnabled(sprite != nullptr);
        image.SetKeepsShape(true);
        image.SetCatchesTouches(false);
        const Ref<ZQIconAni> icon = &node.Add<ZQIconAni>();
        // All start actions run in this loop, with no wait between them, and not when the delay of
        // their icon is over.
        if (flight.stepStartAction) flight.stepStartAction();
        flights.push_back(FlySprite(icon, route, block, flight.stepCompleteAction));
        route.delay += SecondsBetweenIcons;
    }
    // Waits for the last icon too, unlike the counted flights.
    co_await AllOf(std::move(flights));
}
} // namespace ZQIconAnimationHelper
