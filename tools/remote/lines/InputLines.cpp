// Touches, typing and the back key.

#include "Driver.h"
#include "Finger.h"
#include "View.h"
#include "engine/base/Format.h"
#include "engine/input/EventSystem.h"
#include "engine/input/Input.h"
#include "engine/scene/FieldValue.h"
#include "engine/scene/Scene.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/InputField.h"
#include "engine/ui/ScrollView.h"
#include "lines/Belongings.h"
#include "player/rewards/ZQPropHelper.h"
#include "presentation/input/GlobalEventInterrupter.h"
#include "ui/binding/ZQUIButton.h"

#include <array>

namespace
{
std::optional<Vec2> ParsePoint(const std::string& place)
{
    Vec2 point;
    if (!FieldValue<Vec2>::Read(place, point, Scene::Current().Root())) return std::nullopt;
    return View::FlipY(point);
}

// A place is "700,560", or the path of a shown node.
Vec2 PointOf(const std::string& place)
{
    const std::optional<Vec2> point = ParsePoint(place);
    return point ? *point : View::CenterOnScreen(View::Get(place));
}

enum class Target { Reachable, Covered };

// Where the line's first argument is touched.
Vec2 Aim(DriverLine& line, Target expected = Target::Reachable)
{
    std::optional<Vec2> point = ParsePoint(line[0]);
    if (!point)
    {
        Node& target = View::Get(line[0]);
        const std::optional<std::string> obstacle = Finger::Obstacle(target);
        if (obstacle && expected == Target::Reachable) DriverLine::Fail(line[0] + " " + *obstacle);
        if (!obstacle && expected == Target::Covered) DriverLine::Fail(line[0] + " isn't covered");
        point = View::CenterOnScreen(target);
        Finger::AwaitAnswer(*point);
    }
    const Node* touched = EventSystem::HitAt(*point).node;
    line.answer["touched"] = touched ? View::PathOf(*touched) : "nothing";
    return *point;
}

// An avatar is paid for only once it was chosen on the same page, so no tap that was meant for another one can buy it.
bool PaysForAChoice(const ZQUIButton& button)
{
    return View::PathOf(button.GetNode()).find("UIPopupAvatar/") != std::string::npos;
}

// Fails if the tap pays at a button that doesn't say so, and which therefore also takes taps that were meant for another page.
void Tap(DriverLine& line)
{
    const Vec2 point = Aim(line);
    const Ref<const ZQUIButton> button = Finger::ButtonAt(point);
    const bool mayCost = !button || button->Costs() || PaysForAChoice(*button) || Finger::IsSecondBusy();
    Belongings::Amounts before = Belongings::Spent();
    Finger::Tap(point);
    for (const char* currency : {Belongings::Coins, Belongings::Diamonds})
        if (const auto now = Belongings::Spent().find(currency);
            !mayCost && now != Belongings::Spent().end() && now->second > before[currency])
            DriverLine::Fail("this button pays " + std::string(currency) +
                             ", so its template must set ZQUIButton.costs");
}

Ref<const Canvas> PageAt(Vec2 point)
{
    const Node* touched = EventSystem::HitAt(point).node;
    return touched ? touched->GetInParents<Canvas>() : nullptr;
}

// Card packs open, what keeps a level going is used as it is bought, what is left of a hunt's tickets is exchanged, and where
// an ad would begin, a bought chance to skip it is used.
bool GoesByItself(std::string_view name)
{
    using enum Props::Item;
    constexpr std::array Others{SecondChance,         ThreeCustomers,     ThirtySeconds,
                                OneCustomer,          FifteenSeconds,     TreasureCopperTicket,
                                TreasureSilverTicket, TreasureGoldTicket, SkipAd};
    const auto isIt = [name](Props::Item item) { return name == Belongings::NameOf(item); };
    return std::ranges::any_of(ZQPropHelper::GetAlbumPackPropsIds(), isIt) || std::ranges::any_of(Others, isIt);
}

// As shaky hands do. The second tap may hit a button on a page that came with the first, and that nobody has read.
void TapTwice(DriverLine& line)
{
    constexpr double BetweenTaps = 0.4, UntilItCosts = 0.3;
    const Vec2 point = Aim(line);
    const Ref<const Canvas> page = PageAt(point);
    const bool isMeant = (Finger::ButtonAt(point) || GlobalEventInterrupter::IsEventInterrupted()) && // or it missed
                         !Finger::IsSecondBusy(); // which may pay, too
    Finger::Tap(point);
    Driver::Current().Advance(BetweenTaps - Finger::TapSeconds);

    const bool isUnread = isMeant && Finger::ButtonAt(point) && PageAt(point) != page;
    Belongings::Amounts before = Belongings::Spent();
    Finger::Tap(point);
    Driver::Current().Advance(UntilItCosts);
    for (const auto& [name, amount] : Belongings::Spent())
        if (isUnread && amount > before[name] && !GoesByItself(name))
            DriverLine::Fail(
                Format("the second tap costs {0} {1}, on a page that nobody has read", amount - before[name], name));
}

void Drag(DriverLine& line)
{
    const Vec2 to = PointOf(line[1]);
    const double seconds = line.Number(2);
    Finger::Drag(Aim(line), to, seconds);
}

// Drags while the next lines run.
void DragSecond(DriverLine& line)
{
    const Vec2 to = PointOf(line[1]);
    Finger::DragSecond(Aim(line), to, line.Number(2));
}

// One notch, and the time until the list rests. False when it didn't move.
bool ScrollOneNotch(const Ref<ScrollView>& list, float direction)
{
    constexpr int MostFrames = 120;
    const auto place = [&] { return list && list->Content() ? list->Content()->At() : Vec2{}; };
    const Vec2 start = place();
    Finger::TurnWheel(View::CenterOnScreen(*list->Viewport()), direction);
    for (int frame = 0; frame < MostFrames; frame++)
    {
        const Vec2 before = place();
        Driver::Current().NextFrame();
        if (place() == before) break;
    }
    return list && place() != start;
}

void ScrollTo(DriverLine& line)
{
    const Ref<ScrollView> list = View::Get(line[0]).GetBelow<ScrollView>();
    if (!list) DriverLine::Fail(line[0] + " is no list");
    const auto isInView = [&] {
        const Node* node = View::Find(line[1]);
        return node && list && list->Viewport()->WorldBox().Contains(node->WorldBox().Center());
    };
    for (const float direction : {1.0f, -1.0f})
        while (list && !isInView() && ScrollOneNotch(list, direction))
        {
        }
    if (!isInView()) DriverLine::Fail(line[1] + " doesn't come into view");
}

// Taps a text field, deletes what it holds, types, and presses Return.
void TypeText(DriverLine& line)
{
    const Ref<InputField> field = View::Get(line[0]).GetBelow<InputField>();
    if (!field) DriverLine::Fail(line[0] + " is no text field");
    Finger::Tap(Aim(line));
    if (!field || !field->IsEditing()) DriverLine::Fail(line[0] + " takes no text");

    TextInput::Send({TextInput::Edit::End});
    for (std::size_t i = 0; i < field->Length(); i++) TextInput::Send({TextInput::Edit::Backspace});
    TextInput::Send({TextInput::Edit::Insert, line[1]});
    for (const bool isDown : {true, false})
    {
        Input::KeyMoves(Input::Key::Submit, isDown);
        Driver::Current().NextFrame();
    }
}
} // namespace

PLUG_IN(InputLines)
{
    using Line = DriverLine;
    driverCommands.Add("tap", {"PLACE", Tap});
    driverCommands.Add("tap-twice", {"PLACE", TapTwice});
    driverCommands.Add("tap-covered", {"PATH", [](Line& line) { Finger::Tap(Aim(line, Target::Covered)); }});
    driverCommands.Add("hold", {"PLACE SECONDS", [](Line& line) { Finger::Tap(Aim(line), line.Number(1)); }});
    driverCommands.Add("drag", {"PLACE PLACE SECONDS", Drag});
    driverCommands.Add("press", {"PLACE", [](Line& line) { Finger::Press(Aim(line)); }});
    driverCommands.Add("move", {"PLACE SECONDS", [](Line& line) { Finger::MoveTo(PointOf(line[0]), line.Number(1)); }});
    driverCommands.Add("lift", {"", [](Line&) { Finger::Lift(); }});
    driverCommands.Add("lose-press", {"", [](Line&) { Finger::LosePress(); }});
    driverCommands.Add("second-finger", {"PLACE PLACE SECONDS", DragSecond});
    driverCommands.Add("wheel", {"PLACE NOTCHES",
                                 [](Line& line) { Finger::TurnWheel(Aim(line), static_cast<float>(line.Number(1))); }});
    driverCommands.Add("scroll-to", {"LIST PATH", ScrollTo});
    driverCommands.Add("type", {"PATH TEXT", TypeText});
    driverCommands.Add("back", {"", [](Line&) { Finger::AwaitAllAnswers(), Finger::PressBackKey(); }});
}
