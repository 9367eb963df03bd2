#include "life/Regular.h"

#include "Driver.h"
#include "Finger.h"
#include "View.h"
#include "WayToNextLevel.h"
#include "config/Enum_CD0_GConfig_data.h"
#include "config/Enum_CD0_GConfig_k.h"
#include "engine/base/Format.h"
#include "engine/drawing/Screen.h"
#include "engine/scene/Scene.h"
#include "engine/system/Memory.h"
#include "engine/time/Clock.h"
#include "engine/ui/Image.h"
#include "engine/ui/ScrollView.h"
#include "level/engine/run/ZQ_FightManager.h"
#include "level/popups/upgrades/ZQ_Popup_Upgrade.h"
#include "level/popups/win/WinHooks.h"
#include "level/view/kitchen/ZQ_MonoDeviceTool.h"
#include "lines/Belongings.h"
#include "map/floats/FloatItem.h"
#include "map/hub/MapMainUI.h"
#include "map/progress/MapDataManager.h"
#include "player/PlayerHooks.h"
#include "player/stores/GUserFightData.h"
#include "player/stores/UserEnergy.h"
#include "player/stores/UserItems.h"
#include "player/stores/UserWallet.h"
#include "popups/schedule/PopupManager.h"
#include "popups/schedule/ScheduleHooks.h"
#include "popups/schedule/ScreenTurn.h"
#include "presentation/input/GlobalEventInterrupter.h"
#include "services/PhoneSheet.h"
#include "tutorial/overlay/ZQ_Guide.h"
#include "ui/dialogs/ZQUIDialogManager.h"
#include "ui/loading/SceneLoading.h"
#include "ui/registry/Screens.h"

namespace
{
constexpr double Glance = 0.4;  // seconds between two looks
constexpr double Patience = 90; // with a screen that doesn't change

Regular* playing = nullptr;

bool HasLeftLevel() { return !ZQ_FightManager::Instance().FightData(); }
bool IsInLevel() { return !HasLeftLevel() && ZQ_FightManager::Instance().FightState() < ZQ_FightState::End; }
bool IsCooking() // and not before an offer to play on
{
    return ZQ_FightManager::Instance().FightState() == ZQ_FightState::Start && ZQUIDialogManager::IsIdle();
}
bool IsLoading() { return Screens::RootWith<SceneLoading>(); }
bool IsOnMap() { return MapMainUI::Instance(); }
bool IsScreenFree() { return !ScreenTurn::IsCovered() && !PhoneSheet::IsShown(); }

// Boosters and props, by their ids.
using Item = Enum_CD0_GConfig_data;
constexpr int FirstHelper = static_cast<int>(Item::UltraCooker), LastHelper = static_cast<int>(Item::FifteenSeconds);

int CountHelpers()
{
    int count = 0;
    for (int item = FirstHelper; item <= LastHelper; item++) count += TheItems().GetItemCount(static_cast<Item>(item));
    return count;
}

bool IsOfferToPlayOn(const Node& button) { return IsInLevel() && button.Name() == "btn_cost"; }

int PriceOn(Node& button)
{
    int price = 0;
    for (const Node* part : View::ShownNodes(&button)) price = std::max(price, std::atoi(View::TextOf(*part).c_str()));
    return price;
}

// Where diamonds make up for missing coins, their number stands above the button.
bool IsExchange(const Node& button) { return View::PathOf(button).ends_with("upgradeExchange/Bg/btn_cost"); }
int DiamondsOn(Node& button)
{
    return IsExchange(button) ? std::atoi(View::TextOf(*button.Parent()->Find("content/text1_3")).c_str())
                              : PriceOn(button);
}

// Coins are spent in the world that earns them. Each has its own.
bool IsMoreThanHisCoins(Node& button)
{
    const bool isInCoins = std::ranges::any_of(View::ShownNodes(&button), [](const Node* part) {
        const Image* picture = part->Get<Image>();
        const std::string name = picture && picture->GetSprite() ? picture->GetSprite()->Name() : "";
        return name == "coin" || name.starts_with("coin_world_");
    });
    return isInCoins && PriceOn(button) > TheWallet().Coins(MapDataManager::Instance().CurrentWorldId());
}

// Throws away the first food that can be.
Cook::Tap Waste(const ZQ_FightDataManager& run)
{
    for (const auto& device : run.Devices())
        for (const auto& slot : device->Tools())
            if (slot->GetFood() && slot->GetFood()->CanDiscard()) return {slot.get(), 2};
    return {};
}

// Where one burnt dish loses the level, he needs two losses to see that he must take food off in time.
bool LetsFoodBurn(const ZQ_FightDataManager& run)
{
    return Forbids(run.LevelCfg().lc_Real, Enum_CF2_1_lc::Burnt) && !ZQ_FightManager::Instance().ShowItemTip();
}
bool IsAnythingBurning(const ZQ_FightDataManager& run)
{
    return std::ranges::any_of(run.Devices(), [](const auto& device) {
        return std::ranges::count(device->Tools(), ZQ_DeviceTool_Status::Cooking2, &ZQ_DeviceTool::Status) > 0;
    });
}

Node* TopPage()
{
    const Node* parent = ZQUIDialogManager::DialogParent();
    const std::vector<Node*> pages = parent ? parent->Children() : std::vector<Node*>();
    const auto top = std::ranges::find_if(pages.rbegin(), pages.rend(), &Node::IsActive);
    return top == pages.rend() ? nullptr : *top;
}

// Pieces of a game, like the bottles that the drink mixer's board waits for.
bool IsOnTable(const Node& target) { return View::PathOf(target).find("/table/") != std::string::npos; }

// He looks at each upgrade's price, as only those that a level needs are marked.
bool IsUpgrade(const Node& target)
{
    return View::PathOf(target).find("ZQ_Popup_Upgrade/Bg/OrderView/") != std::string::npos;
}

// On the map, a badge below each level shows which of its stars the player has.
bool LacksAStar(const Node& target)
{
    const Node* level = target.Parent();
    const auto shows = [level](const char* badge) {
        const Node* stars = level->Find(badge);
        return stars && stars->IsActive();
    };
    return level && (shows("stars/level_1") || shows("stars/level_2"));
}

// The cells of a row all have the same path.
std::string PlaceOf(const Node& target)
{
    constexpr float Step = 40; // pixels
    return Format("{0} {1}", View::PathOf(target), std::lround(View::CenterOnScreen(target).x / Step));
}

// A reward's cell glows once it can be claimed.
bool IsInReadyCell(const Node& button)
{
    const Node* light = button.Parent() ? button.Parent()->Find("ready") : nullptr;
    return light && light->IsActive();
}

// What is to be seen on a button.
struct Signs
{
    explicit Signs(Node& button)
    {
        for (const Node* part : View::ShownNodes(&button)) names.insert(part->Name());
        const Image* face = button.Get<Image>();
        if (face && face->GetSprite()) colour = face->GetSprite()->Name();
    }
    bool Has(std::initializer_list<const char*> any) const
    {
        return std::ranges::any_of(any, [this](const char* name) { return names.contains(name); });
    }
    std::set<std::string> names;
    std::string colour;
};
} // namespace

Regular::Regular(Habits habits, unsigned seed) : m_habits(habits), m_dice(seed)
{
    constexpr int DreamChance = 10, SavingChance = 50, HasteChance = 50, CookingChance = 50;
    m_isDreaming = m_dice.Happens(DreamChance);
    m_isSaving = m_habits.isBadDay && m_dice.Happens(SavingChance);
    m_skipsRules = m_dice.Happens(HasteChance);
    m_cooksFirst = m_dice.Happens(CookingChance);
}

void Regular::Play(double seconds)
{
    Driver& driver = Driver::Current();
    const double end = Clock::Now() + seconds;
    const struct Watch // ends also when he finds no way on
    {
        explicit Watch(Regular& he)
        {
            playing = &he;
            Driver::Current().afterFrame = [&he] { he.Waits(); };
        }
        ~Watch()
        {
            playing = nullptr;
            Driver::Current().afterFrame = {};
        }
    } watch(*this);
    m_viewSince = Clock::Now();
    for (; Clock::Now() < end; driver.Advance(Glance, Driver::CoarseFrameTime))
    {
        LooksAround();
        if (m_learner.Follow())
        {
            m_viewSince = Clock::Now();
            m_critic.FollowsLessons(m_learner.Steps(), TopPage());
        }
        else if (IsCooking())
            Cooks(end);
        else if (m_isInHaste && WayToNextLevel::CanBegin())
            GoesOn();
        else if (IsLoading() || GlobalEventInterrupter::IsEventInterrupted())
            continue;
        else if (Reads())
            continue;
        else if ((IsOnHisWayHome() || !TapsWhatInvites()) && !TriesSomething())
        {
            diary.isOutOfEnergy = diary.levels < m_habits.levels && TheEnergy().GetThewValue() == 0;
            break;
        }
    }
    diary.lessons = {m_learner.Steps().begin(), m_learner.Steps().end()};
    diary.invitations = m_critic.invitations;
    diary.complaints = {m_critic.complaints.begin(), m_critic.complaints.end()};
}

void Regular::Waits()
{
    if (!IsInLevel()) return m_waiting.AddFrame();
    diary.longestWait = std::max(diary.longestWait, std::exchange(m_waiting, {}).Longest());
}

// As soon as the game lets him. The opening of a new restaurant doesn't count: that is worth a wait.
void Regular::GoesOn()
{
    constexpr double LongestWay = 60;
    m_isInHaste = false;
    const int kitchen = ZQ_FightManager::Instance().CurrentLevel().kitchenId;
    WayToNextLevel way(m_learner);
    const bool hasArrived = way.Go(LongestWay);
    m_viewSince = Clock::Now(), m_vainTaps = 0;
    if (!hasArrived || MapDataManager::Instance().GetLatestPlace().kitchen != kitchen) return;
    NextLevel& report = diary.waysOn.emplace_back(way.Waited());
    for (const WayToNextLevel::Tap& tap : way.Taps())
        report.taps.emplace_back(std::round(10 * tap.waited) / 10, tap.on);
}

void Regular::Cooks(double end)
{
    constexpr double FrameTime = 1.0 / 20;
    constexpr int SlipChance = 10, WasteChance = 30; // in percent
    constexpr float Mistakes = 0.06f;                // an average person's (LevelsTest)
    const bool isCareless = IsCareless();
    const float secondsPerTap = isCareless ? 6 : m_isDreaming ? 2.5f : 0.6f;
    Cook cook({.secondsPerTap = secondsPerTap,
               .cooksAhead = true,
               .usesProps = !isCareless && !m_isDreaming,
               .mistakes = Mistakes});
    m_hasLost = true; // until he wins
    m_critic.Taps(/*isGreenButton=*/false);
    const bool isForFirstStar =
        ZQ_FightManager::Instance().CurrentLevel().star == 1; // for the others he reads the rules
    Driver& driver = Driver::Current();
    for (; Clock::Now() < end && IsCooking() && !ZQ_Guide::Active(); driver.Frame(FrameTime))
    {
        const ZQ_FightDataManager& run = *ZQ_FightManager::Instance().FightData();
        if (m_skipsRules && isForFirstStar && LetsFoodBurn(run) && IsAnythingBurning(run)) continue;
        if (const Node* prop = cook.NextProp(run)) Finger::Tap(View::CenterOnScreen(*prop));
        Cook::Tap tap = cook.NextTap(run);
        if (tap.slot && m_isDreaming && m_dice.Happens(SlipChance)) tap.times = 2; // which throws the food away
        if (tap.slot && isCareless && m_dice.Happens(WasteChance)) tap = Waste(run);
        for (int n = 0; n < tap.times; n++) Finger::Tap(View::CenterOnScreen(tap.slot->ToolObject()->GetNode()));
    }
    m_viewSince = Clock::Now(), m_vainTaps = 0;
}

void Regular::NoticesEndOfLevel()
{
    if (!std::exchange(m_isInLevel, IsInLevel()) || m_isInLevel) return;
    diary.levels++;
    const LevelType type = ZQ_FightManager::Instance().LevelTypeD();
    if (type != LevelType::Main && type != LevelType::Pink) m_levelsAway++;
    m_taps.clear();
}

void Regular::NoticesWin()
{
    const ZQ_FightManager& fight = ZQ_FightManager::Instance();
    const auto& [world, kitchen, level, star] = fight.CurrentLevel();
    const LevelType type = fight.LevelTypeD() == LevelType::Pink ? LevelType::Main : fight.LevelTypeD();
    diary.wins.push_back(Format("{0} {1}-{2}-{3}", NameOf(type), world, kitchen, level));
    m_hasLost = false;
    constexpr int HasteChance = 40; // in percent
    m_isInHaste = type == LevelType::Main && fight.IsBlueLevel() && m_dice.Happens(HasteChance);
}

// On a bad day the first two levels still go well. In the others he lets food burn, and guests wait.
bool Regular::IsCareless() const
{
    constexpr int GoodLevels = 2;
    return m_habits.isBadDay && diary.levels >= GoodLevels;
}

// A visit ends on the world's map, also if he has played his last level on an event's, or lost it.
bool Regular::IsOnHisWayHome() const
{
    if (IsInLevel()) return false;
    return diary.levels >= m_habits.levels || (!IsOnMap() && m_levelsAway >= m_levelsOfTheTrip);
}

// ---- what invites him

// The stronger the pull, the sooner he taps it.
enum : int { TooDear = -2, Exit = -1, None, Worlds, WayOn, Idle, Next, Offer, Due };

// People take boosters along after a loss, and where a level is marked as hard.
bool Regular::WantsBooster() const
{
    constexpr int AfterLoss = 2, BeforeHardLevel = 1;
    if (m_habits.isBadDay) return false; // when he loses on purpose
    const int wanted = m_hasLost ? AfterLoss : View::Find("Bg/diff") ? BeforeHardLevel : 0;
    return wanted > std::ranges::count(View::ShownNodes(), "props_bg_select", &Node::Name);
}

int Regular::PullOf(Node& target) const
{
    constexpr int Thrift = 3; // he spends a third of his diamonds at most
    const Signs signs(target);
    const bool isExit = target.Name() == "btn_close" || target.Name() == "btn_return";
    if (isExit || signs.colour == "btn_red" || signs.colour == "btn_close") return Exit;
    if (signs.colour == "phone_card") // the phone's sheet that asks for the money
        return m_habits.buys && target.Name() == "btn_confirm" ? Next : TooDear;
    if (signs.Has({"symbol"}) || target.Name() == "btn_price") return m_habits.buys ? Offer : TooDear; // for money
    if (IsMoreThanHisCoins(target)) return TooDear;
    if (signs.Has({"iconDiamond"}) || IsOfferToPlayOn(target) || IsExchange(target))
        return Thrift * DiamondsOn(target) <= TheWallet().Diamonds() ? Idle : TooDear;
    if (signs.Has({"disabled"}) || (m_isSaving && signs.Has({"recommend", "btn_upgrade"}))) return None;
    if (signs.Has({"num_bg"})) return WantsBooster() ? Due : None; // one that he has
    if (signs.Has({"reddot", "ready", "recommend", "btn_upgrade", "bg_green"}) || IsInReadyCell(target)) return Due;
    if (signs.colour == "btn_green") return Next;
    if (WayToNextLevel::IsNextLevel(target) || IsOnTable(target) || IsUpgrade(target)) return Idle;
    if (target.Name() == "stageGift") return WayOn; // it opens, or leads to the next level
    if (target.Name() == "btn_map") return Worlds;
    return None;
}

// He looks at a new page for a moment before he does anything there.
bool Regular::Reads()
{
    constexpr double Moment = 1; // some pages open another one above them
    Node* page = TopPage();
    if (m_page != page) m_page = page, m_pageSince = Clock::Now(), m_hasRead = false;
    if (!page) return false;
    if (Clock::Now() < m_pageSince + Moment) return true;
    if (std::exchange(m_hasRead, true)) return false;
    const auto isWorthATap = [this](Node* target) {
        return (PullOf(*target) > None && !IsUpgrade(*target)) || target->Name() == "world_icon";
    };
    m_critic.ReadsPage(*page, !HasLeftLevel() || std::ranges::any_of(m_targets, isWorthATap));
    return false;
}

bool Regular::TapsWhatInvites()
{
    constexpr int Once = 1, OftenEnough = 20;
    if (IsOnMap() && IsScreenFree() && (GoesForAnUpgrade() || GoesForAStar() || LooksIntoAnIcon())) return true;
    Node* best = nullptr;
    int strongest = 0;
    for (Node* target : m_targets)
    {
        const int pull = PullOf(*target);
        const int mostTaps = pull == Next ? OftenEnough : Once;
        if (pull <= strongest || m_taps[PlaceOf(*target)] >= mostTaps) continue;
        best = target, strongest = pull;
    }
    if (!best) return LooksDownTheUpgrades();
    m_taps[PlaceOf(*best)]++;
    m_vainTaps = 0;
    Taps(*best);
    return true;
}

// The one to buy next may lie below the list's edge. When there is none, he goes back to what he was about to do.
bool Regular::LooksDownTheUpgrades()
{
    constexpr int Pages = 3;
    const auto page = ZQUIDialogManager::GetDialog<ZQ_Popup_Upgrade>();
    const Node* list = page ? page->GetNode()->Find("Bg/OrderView") : nullptr;
    if (!list) return false;
    if (m_taps[View::PathOf(*list)]++ >= Pages) return Finger::PressBackKey(), true;
    const Vec2 middle = View::CenterOnScreen(*list), way{0, 0.25f * Screen::Size().y};
    Finger::Drag(middle - way, middle + way, Glance);
    return true;
}

void Regular::Taps(Node& target)
{
    const std::string colour = Signs(target).colour;
    if (colour == "phone_card" && target.Name() == "btn_confirm") m_habits.buys = false; // once is enough
    m_critic.Taps(colour == "btn_green");
    const Vec2 point = View::CenterOnScreen(target);
    Finger::AwaitAnswer(point);
    Finger::Tap(point);
}

// Once all levels are won, he still saves up for upgrades. Each restaurant's sign on the map leads to its own.
bool Regular::GoesForAnUpgrade()
{
    constexpr int FullPurse = 5000;
    const int world = MapDataManager::Instance().CurrentWorldId();
    if (m_hasSeenUpgrades || !MapDataManager::Instance().IsAllWorldComplete() || TheWallet().Coins(world) < FullPurse)
        return false;
    m_hasSeenUpgrades = true;
    constexpr float Back = 0.4f; // to the restaurant, which is on the left of its levels
    return LooksAlongTheMap(Back, [world](const Node& target) {
        return target.Name() == "upgrade" &&
               !GUserFightData::Instance().GetKitchenUpgradeAll(world, std::atoi(target.Parent()->Name().c_str()));
    });
}

// Now and then he goes back for a star that a level still lacks.
bool Regular::GoesForAStar()
{
    return std::exchange(m_likesStars, false) && LooksAlongTheMap(m_dice.Between(0, 1) == 0 ? 0.4f : -0.4f, LacksAStar);
}

// Drags the map by twice this part of the screen, until something that he wants is in view, and taps it.
bool Regular::LooksAlongTheMap(float part, const std::function<bool(const Node&)>& wants)
{
    constexpr int MostDrags = 6;
    const Vec2 middle = Screen::Size() / 2, way{part * Screen::Size().x, 0};
    for (int drags = 0; drags <= MostDrags; drags++)
    {
        std::vector<Node*> found = Finger::Targets();
        std::erase_if(found, [&wants](const Node* target) { return !wants(*target); });
        if (!found.empty()) return Taps(*m_dice.OneOf(found)), true;
        Finger::Drag(middle - way, middle + way, Glance);
        Driver::Current().Advance(Glance, Driver::CoarseFrameTime);
    }
    m_targets = Finger::Targets(); // those from before the drags may be gone
    return false;
}

// In any order, so that he doesn't always end up with the same event.
bool Regular::LooksIntoAnIcon()
{
    constexpr int FirstLevels = 3;
    if (m_cooksFirst && diary.levels < FirstLevels) return false;
    std::vector<FloatItem*> icons = Scene::Current().FindAll<FloatItem>();
    std::erase_if(icons, [this](const FloatItem* icon) {
        return !icon->Config() || m_icons.contains(icon->Config()->resourceName);
    });
    if (icons.empty()) return false;
    FloatItem& icon = *m_dice.OneOf(icons);
    const std::string row = icon.Config()->resourceName;

    const auto* strip = icon.GetNode().GetInParents<ScrollView>();
    if (!strip) return false;
    const std::string path = View::PathOf(icon.GetNode());
    m_critic.LooksAlongTheIcons();
    try
    {
        Driver::Current().Run("scroll-to " + View::PathOf(strip->GetNode()) + " " + path);
        m_critic.OpensIcon();
        Driver::Current().Run("tap " + path);
        m_icons.insert(row);
        diary.met.insert(row);
        constexpr double LongestOpening = 2;
        Driver::Current().AdvanceUntil([] { return !IsScreenFree(); }, LongestOpening, Driver::CoarseFrameTime);
    }
    catch (const DriverLine::Failure&)
    {
        // Something has come up, or the strip has changed. He looks again.
    }
    return true;
}

// When nothing invites him, he tries this and that, as the games on some events' pages want it, and leaves. False on the
// world map, where he is done.
bool Regular::TriesSomething()
{
    constexpr double Moment = 1.5; // in which something may still appear
    if (Clock::Now() < m_viewSince + Moment) return true;
    if (IsOnMap() && IsScreenFree()) return false;
    const auto tapOneThat = [this](auto isMeant) {
        std::vector<Node*> meant = m_targets;
        std::erase_if(meant, [&](Node* target) { return !isMeant(PullOf(*target)); });
        if (!meant.empty()) Taps(*m_dice.OneOf(meant));
        return !meant.empty();
    };
    const auto isAffordable = [](int pull) { return pull > TooDear; };
    constexpr int Curiosity = 6;
    enum { BackKey, Exits, BackKeyAgain, Anything, LowerEdge, Ways }; // some rewards ask for a tap on the lower edge
    const int way = m_vainTaps < Curiosity && !IsOnHisWayHome() ? Anything : m_vainTaps % Ways;
    if (way == BackKey || way == BackKeyAgain)
        Finger::PressBackKey();
    else if (way == LowerEdge)
        Finger::Tap({Screen::Size().x / 2, Screen::Size().y / 24});
    else if (way == Anything || !tapOneThat([](int pull) { return pull == Exit; }))
        tapOneThat(isAffordable);
    m_vainTaps++;
    return true;
}

void Regular::NoticesPopup(const std::string& row)
{
    NoticesArrival();
    diary.met.insert(row);
    if (!diary.arrivals.empty()) diary.arrivals.back().popups.push_back(row);
    if (PopupDataConfig* config = PopupManager::Instance().GetPopupDataConfigByResourceName(row))
        m_critic.SeesPopup(*config);
}

// At the world's map or an event's. Also when a popup opens, which may be before he looks.
void Regular::NoticesArrival()
{
    const MapArrival* map = Scene::Current().Find<MapArrival>();
    if (std::exchange(m_map, map) == map || !map) return;
    constexpr int StarChance = 35, LongTripChance = 50; // in percent
    constexpr int ShortTrip = 2, LongTrip = 6;          // in levels
    diary.arrivals.emplace_back();
    m_likesStars = m_dice.Happens(StarChance);
    if (!IsOnMap()) return;
    m_vainTaps = 0;
    diary.arrivals.back().levelsAway = std::exchange(m_levelsAway, 0);
    m_levelsOfTheTrip = m_dice.Happens(LongTripChance) ? LongTrip : ShortTrip;
}

void Regular::LooksAround()
{
    constexpr int MostVainTaps = 100;
    NoticesArrival();
    NoticesEndOfLevel();
    m_critic.LooksIntoHisPurse();
    m_targets = Finger::Targets();
    std::string view;
    for (const Node* target : m_targets) view += View::PathOf(*target) + "\n";
    if (std::exchange(m_view, view) != view) m_viewSince = Clock::Now();
    if (Clock::Now() > m_viewSince + Patience || m_vainTaps > MostVainTaps)
        DriverLine::Fail("he finds no way on from\n" + view);
}

// ---- his visits

namespace
{
void Visit(DriverLine& line)
{
    Regular regular({.levels = line.Int(2), .buys = line.Has(4), .isBadDay = line[3] == "badly"},
                    static_cast<unsigned>(line.Int(0)));
    Driver::Current().InstallPacks();
    regular.Play(line.Number(1));
    // What he has opened himself doesn't come up by itself on this day.
    for (PopupDataConfig& row : PopupManager::Instance().PopupDataConfigs())
        if (!row.IsDailyDisplayCountAvailable()) regular.diary.met.insert(row.resourceName);

    const MapDataManager& map = MapDataManager::Instance();
    const LevelPlace place = map.GetLatestPlace();
    line.answer["diary"] = nlohmann::json(regular.diary).dump();
    line.answer["place"] = Format("{0}-{1}-{2}", place.world, place.kitchen, place.level);
    line.answer["hasFinished"] = map.IsAllWorldComplete();
    line.answer["coins"] = TheWallet().Coins(place.world);
    line.answer["diamonds"] = TheWallet().Diamonds();
    line.answer["energy"] = TheEnergy().GetThewValue();
    constexpr std::size_t Megabyte = 1 << 20;
    line.answer["items"] = CountHelpers();
    for (const char* what : {Belongings::Stars, Belongings::Upgrades}) line.answer[what] = Belongings::Count()[what];
    line.answer["memory"] = Memory::Resident() / Megabyte;
    for (PopupDataConfig& row : PopupManager::Instance().PopupDataConfigs())
        line.answer["rows"][row.resourceName] = row.IsAvailable();
}
} // namespace

PLUG_IN(Regular)
{
    driverCommands.Add("visit", {"SEED SECONDS LEVELS well|badly [buys]", Visit});
    WinHooks::awards.Add("Regular", [] {
        if (playing) playing->NoticesWin();
        return WinShow();
    });
    PlayerHooks::itemUsed.Add("Regular", [](int item, int before, int after) {
        if (playing && item >= FirstHelper && item <= LastHelper) playing->diary.itemsUsed += before - after;
    });
    ScheduleHooks::onAutomaticPopup.Add("Regular", [](const std::string& row) {
        if (playing) playing->NoticesPopup(row);
    });
}
