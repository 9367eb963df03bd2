// How soon the next level can be played.

#include "Driver.h"
#include "Finger.h"
#include "Learner.h"
#include "View.h"
#include "Waiting.h"
#include "engine/drawing/Screen.h"
#include "engine/time/Clock.h"
#include "engine/ui/Image.h"
#include "level/engine/run/ZQ_FightManager.h"
#include "level/popups/start/ZQ_Popup_Level.h"
#include "popups/schedule/ScreenTurn.h"
#include "presentation/input/GlobalEventInterrupter.h"
#include "services/AdsManager.h"
#include "ui/dialogs/ZQUIDialogManager.h"

#include <algorithm>
#include <cmath>

namespace
{
constexpr const char *Continue = "btn_group/btn_continue/btn", *Play = "ZQ_Popup_Level/Bg/BtnGroup/btn_play";

double Rounded(double value) { return std::round(value * 10) / 10; }

bool Answers(const char* path)
{
    Node* button = View::Find(path);
    return button && !GlobalEventInterrupter::IsEventInterrupted() && !Finger::Obstacle(*button);
}

bool DoesPlayAnswer()
{
    const auto popup = ZQUIDialogManager::GetDialog<ZQ_Popup_Level>();
    return popup && popup->State() == ZQUIDialogState::OnShowed && Answers(Play);
}

bool IsExit(const Node* button) { return button->Name() == "btn_close" || button->Name() == "btn_return"; }
bool IsGreen(const Node* button)
{
    const Image* face = button->Get<Image>();
    return face && face->GetSprite() && face->GetSprite()->Name() == "btn_green";
}
// The next level has a ring around it. Behind a full box there is none yet.
bool IsWayOnMap(const Node* target)
{
    constexpr float Near = 20; // pixels
    const Node* ring = target->Name() == "touchNode" ? View::Find("playerPin/ring") : nullptr;
    return target->Name() == "stageGift" ||
           (ring && (View::CenterOnScreen(*ring) - View::CenterOnScreen(*target)).Length() < Near);
}

// Out of what has come up, or through it; on the map, into the next level. Else anywhere, as some rewards want it.
Node* WayOn()
{
    const std::vector<Node*> targets = Finger::Targets();
    for (const auto isWayOn : {IsExit, IsGreen, IsWayOnMap})
        if (const auto found = std::ranges::find_if(targets, isWayOn); found != targets.end()) return *found;
    return nullptr;
}

// He wants nothing but the next level, and reads nothing but lessons.
void PlayOn(DriverLine& line)
{
    constexpr double LongestWin = 10, Reaction = 0.25, Patience = 1.5; // with a map that may still open the level
    Driver& driver = Driver::Current();
    if (line.Has(1) && line[1] != "hurrying") throw DriverLine::Mistake("expected \"hurrying\"");
    double start = Clock::Now();
    const auto tap = [&](Node* button) {
        const Vec2 lowerEdge{Screen::Size().x / 2, Screen::Size().y / 24};
        line.printed.push_back(
            {{"at", Rounded(Clock::Now() - start)}, {"tapped", button ? View::PathOf(*button) : "the lower edge"}});
        Finger::Tap(button ? View::CenterOnScreen(*button) : lowerEdge);
    };
    if (ZQ_FightManager::Instance().FightData())
    {
        if (!driver.AdvanceUntil([] { return Answers(Continue); }, LongestWin)) DriverLine::Fail("no level was won");
        start = Clock::Now();
        tap(&View::Get(Continue));
    }

    double busyAt = Clock::Now();
    Learner learner;
    Waiting waiting;
    while (!DoesPlayAnswer())
    {
        if (Clock::Now() > start + line.Number(0)) DriverLine::Fail("the next level can't be played");
        if (learner.Follow()) continue;
        driver.Frame();
        waiting.AddFrame();
        if (libmediation::AdsManager::Instance().isShowing()) start += Driver::FrameTime;
        const bool isShow = GlobalEventInterrupter::IsEventInterrupted(), hurries = line.Has(1) && Clock::Scale() == 1;
        if (isShow ? !hurries : Finger::Targets().empty()) busyAt = Clock::Now();
        if (Clock::Now() < busyAt + (isShow || ScreenTurn::IsCovered() ? Reaction : Patience)) continue;
        tap(WayOn());
        busyAt = Clock::Now();
    }
    line.answer["seconds"] = Rounded(Clock::Now() - start);
    line.answer["taps"] = line.printed.size();
    line.answer["waited"] = Rounded(waiting.Total());
    line.answer["longest wait"] = Rounded(waiting.Longest());
}
} // namespace

PLUG_IN(HasteLines) { driverCommands.Add("play-on", {"SECONDS [hurrying]", PlayOn}); }
