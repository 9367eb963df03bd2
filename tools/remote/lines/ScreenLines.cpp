// Listing, opening, checking and closing the screens of the registry.

#include "Driver.h"
#include "Finger.h"
#include "View.h"
#include "account/login/UIPopup_AccountSync.h"
#include "engine/assets/Assets.h"
#include "engine/base/Random.h"
#include "engine/drawing/Camera.h"
#include "engine/time/Clock.h"
#include "lines/LayoutCheck.h"
#include "lines/PageCheck.h"
#include "lines/TapCheck.h"
#include "popups/rewards/RewardFlights.h"
#include "popups/schedule/ScheduleHooks.h"
#include "presentation/input/GlobalEventInterrupter.h"
#include "presentation/input/ZQInputController.h"
#include "ui/language/ZQLanguageManager.h"
#include "ui/registry/Screens.h"

namespace
{
// Seconds for anything that should end by itself. Longer than the game waits for a silent service.
constexpr double Patience = 90;

const ScreenClass& ScreenNamed(std::string_view name)
{
    const ScreenClass* screen = Screens::all.Find(name);
    if (!screen) throw DriverLine::Mistake("there is no screen " + std::string(name) + "; `see screens` lists them");
    return *screen;
}

void Await(const Task<>& task, const std::string& what)
{
    const auto isOver = [&task] { return task.IsOver(); };
    if (!Driver::Current().AdvanceUntil(isOver, Patience, Driver::CoarseFrameTime))
        DriverLine::Fail(what + " doesn't end");
}

void SeeScreens(DriverLine& line)
{
    for (const ScreenClass& screen : Screens::all.Members())
    {
        DriverLine::Json& entry = line.printed.emplace_back(DriverLine::Json{{"name", screen.name}});
        if (!screen.stage.empty()) entry["stage"] = screen.stage;
        if (screen.prefab) entry["template"] = screen.prefab;
    }
}

void SetLanguage(DriverLine& line)
{
    if (std::ranges::count(ZQLanguageManager::Languages, line[0]) == 0)
    {
        std::string codes;
        for (const std::string_view code : ZQLanguageManager::Languages) codes += " " + std::string(code);
        throw DriverLine::Mistake("the languages are" + codes);
    }
    Driver::Current().FinishLoading();
    Await(ZQLanguageManager::Instance().SetLanguageAsync(line[0]), "changing the language");
    Driver::Current().Frame(); // boxes that fit their texts follow
}

// ---- opening

enum class Where { OnItsStage, Here };
void CloseAllDialogs();

void OpenScreen(const ScreenClass& screen, Where where)
{
    if (screen.find()) return;
    if (where == Where::OnItsStage && !screen.stage.empty()) OpenScreen(ScreenNamed(screen.stage), where);
    if (screen.prefab && Assets::PackOf(screen.prefab)) Driver::Current().InstallPacks();
    const std::string name(screen.name);
    Await(screen.show(), "opening " + name);
    Driver::Current().Advance(screen.secondsToSettle, Driver::CoarseFrameTime);
    if (!screen.find()) DriverLine::Fail(name + " hasn't opened");
}

void ShowScreen(DriverLine& line)
{
    if (line.Has(1) && line[1] != "here") throw DriverLine::Mistake("only \"here\" may follow the screen's name");
    const ScreenClass& screen = ScreenNamed(line[0]);
    Driver::Current().FinishLoading();
    if (line.Has(1)) return OpenScreen(screen, Where::Here);
    const bool isStageCovered = ZQUIDialogManager::IsAnyDialogShow() || ScheduleHooks::isScreenTaken();
    if (isStageCovered) CloseAllDialogs();
    OpenScreen(screen, Where::OnItsStage);
}

Node& RootOf(const std::string& screen)
{
    Node* root = ScreenNamed(screen).find();
    if (!root) DriverLine::Fail(screen + " isn't open");
    return *root;
}

void FailOn(const std::vector<std::string>& faults, const char* what = "")
{
    std::string all;
    for (const std::string& fault : faults) all += (all.empty() ? "" : "; ") + fault + what;
    if (!all.empty()) DriverLine::Fail(all);
}

ReadBy ReadersOf(const ScreenClass& screen)
{
    const bool isTestersPanel = screen.prefab && std::string_view(screen.prefab).starts_with("Assets/Duviriz/Debug/");
    return isTestersPanel ? ReadBy::Testers : ReadBy::Players;
}

void ExpectLayout(DriverLine& line) { FailOn(FindLayoutFaults(RootOf(line[0]), ReadersOf(ScreenNamed(line[0])))); }

// In a copy of the game and from the same seed, so that it doesn't matter what was open before. Views and testers' panels, which
// never stand still, may say anything.
void ExpectWords(DriverLine& line)
{
    const ScreenClass& screen = ScreenNamed(line[0]);
    if (screen.stage.empty() || ReadersOf(screen) == ReadBy::Testers) return;
    Driver::Current().InstallPacks();
    const std::string words = InACopy([&line]() noexcept {
        const Log::Listener silence([](LogLevel, std::string_view) {}); // `show` tells of its faults
        Random::Seed(1);
        ShowScreen(line);
        return WordsOf(RootOf(line[0]));
    });
    CompareWords(line[0], words);
}

void ExpectAnswers(DriverLine& line) { FailOn(FindUnansweredTaps(RootOf(line[0])), " doesn't answer a tap"); }

// ---- leaving

// What keeps the player from going on, if anything.
std::optional<std::string> Hindrance()
{
    if (GlobalEventInterrupter::IsEventInterrupted()) return "touches stay blocked";
    if (ZQUIDialogManager::IsAnyDialogShow()) return "a dialog can't be left";
    if (ScheduleHooks::isScreenTaken()) return "a page can't be left";
    if (Finger::Targets().empty()) return "nothing can be touched";
    if (!ZQInputController::EscapeEventEnable() || ZQInputController::isEscapeBlocked())
        return "the back key stays blocked";
    return std::nullopt;
}

// Does what a player would who wants to get on: waits a moment, presses the back key, and where that changes nothing, taps one
// thing after another. Tapping first would buy and spin again and again.
bool TryEverythingUntil(const std::function<bool()>& isDone)
{
    constexpr double Moment = 1, LongestWay = 3 * Patience; // such as through fifteen card packs
    constexpr std::size_t TurnsToTap = 4;                   // at the latest, because some things never stand still
    Driver& driver = Driver::Current();
    const double end = Clock::Now() + LongestWay;
    std::vector<Node*> before;
    for (std::size_t turn = 0, taps = 0; !driver.AdvanceUntil(isDone, turn == 0 ? 0 : Moment, Driver::CoarseFrameTime);
         turn++)
    {
        if (Clock::Now() > end) return false;
        std::vector<Node*> targets = Finger::Targets();
        const bool isNew = targets.empty() || std::exchange(before, targets) != targets;
        // Which save to keep must be answered, by the last button of each page. The back key would undo the first step.
        if (ZQUIDialogManager::GetDialog<UIPopup_AccountSync>() && !targets.empty())
            Finger::Tap(View::CenterOnScreen(*targets.back()));
        else if (isNew && turn % TurnsToTap != TurnsToTap - 1)
            Finger::PressBackKey();
        else if (!targets.empty())
        {
            Finger::Tap(View::CenterOnScreen(*targets[taps++ % targets.size()]));
            before.clear(); // the back key is next
        }
    }
    return true;
}

void CloseAllDialogs()
{
    constexpr double Transition = 3;
    // A view that is being left or entered blocks input for a moment, and keys pressed meanwhile would open new dialogs.
    const auto isFree = [] {
        const auto hasSettled = [] { return ZQUIDialogManager::IsAnyDialogShow() || !Hindrance(); };
        return Driver::Current().AdvanceUntil(hasSettled, Transition, Driver::CoarseFrameTime) && !Hindrance();
    };
    if (TryEverythingUntil(isFree)) return;
    std::string why = Hindrance().value_or("input is never free for long");
    if (const std::vector<Node*> targets = Finger::Targets(); !targets.empty())
        why += ", at " + View::PathOf(*targets.back());
    DriverLine::Fail(why);
}

void CloseScreen(DriverLine& line)
{
    const ScreenClass& screen = ScreenNamed(line[0]);
    if (screen.hide) screen.hide();
    CloseAllDialogs();
    const auto isGone = [&screen] { return !screen.find(); };
    const bool isView = screen.stage.empty() && !screen.hide; // stays until another view replaces it
    if (!isView && !Driver::Current().AdvanceUntil(isGone, Patience, Driver::CoarseFrameTime))
        DriverLine::Fail(line[0] + " stays open");
    const auto haveLanded = [] { return !RewardFlights::AreAny(); }; // the next screen's rewards would wait for these
    Driver::Current().AdvanceUntil(haveLanded, Patience, Driver::CoarseFrameTime);
}

// The player gets out of all dialogs, and the view below still leads somewhere: to a dialog, or to another view.
void ExpectExit(DriverLine&)
{
    CloseAllDialogs();
    const Ref<Camera> view = Camera::Main();
    const auto hasLeft = [&view] { return ZQUIDialogManager::IsAnyDialogShow() || Camera::Main() != view.Get(); };
    if (!TryEverythingUntil(hasLeft)) DriverLine::Fail("neither the back key nor a tap leads out of this view");
}
} // namespace

PLUG_IN(ScreenLines)
{
    driverCommands.Add("see screens", {"", SeeScreens});
    driverCommands.Add("language", {"CODE", SetLanguage});
    driverCommands.Add("show", {"SCREEN [here]", ShowScreen});
    driverCommands.Add("expect layout", {"SCREEN", ExpectLayout});
    driverCommands.Add("expect words", {"SCREEN", ExpectWords});
    driverCommands.Add("expect answers", {"SCREEN", ExpectAnswers});
    driverCommands.Add("close", {"SCREEN", CloseScreen});
    driverCommands.Add("expect exit", {"", ExpectExit});
}
