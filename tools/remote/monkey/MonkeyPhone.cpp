// What the monkey does to the phone: its clocks, its services, and another phone that shares the account.

#include "World.h"
#include "account/login/ZQAccount.h"
#include "engine/base/Format.h"
#include "engine/time/Clock.h"
#include "map/hub/MapMainUI.h"
#include "monkey/Monkey.h"
#include "services/PelmarSDK.h"
#include "services/Phone.h"
#include "ui/dialogs/ZQUIDialogManager.h"

namespace
{
using Lines = MonkeyMove::Lines;
using Phone::Service, Phone::Answers;
constexpr int SecondsInAnHour = 3600, SecondsInADay = 24 * SecondsInAnHour;

Lines PauseAWhile(Dice& dice)
{
    constexpr int Seconds[] = {1, 30, 90, SecondsInAnHour, SecondsInADay};
    return {Format("pause {0}", dice.OneOf(Seconds))};
}

// The server's answer tells the local time at which it was asked. One that is under way would be wrong by the whole leap.
bool IsTimeOnItsWay() { return Phone::IsAnswering(Service::Time); }

// Real time only goes forward; the phone's clock is set either way.
Lines JumpClock(Dice& dice)
{
    constexpr int Jumps[] = {600, SecondsInAnHour, SecondsInADay, 8 * SecondsInADay};
    const bool isPhoneOnly = dice.Between(0, 1) == 1;
    if (!isPhoneOnly && IsTimeOnItsWay()) return {};
    const int direction = isPhoneOnly && dice.Between(0, 1) == 1 ? -1 : 1;
    const double serverAhead = isPhoneOnly ? 0 : libmediation::PelmarSDK::Instance().ServerAhead();
    const DateTime date =
        Clock::LocalTime() + std::chrono::seconds(std::lround(serverAhead) + direction * dice.OneOf(Jumps));
    return {Format("clock \"{0}\"{1}", date.ToText(World::DatePattern), isPhoneOnly ? " phone" : "")};
}

Lines Travel(Dice& dice) { return IsTimeOnItsWay() ? Lines{} : Lines{Format("zone {0}", dice.Between(-11, 13))}; }

// As often one of those on which purchases depend as any.
Lines ChangeAService(Dice& dice)
{
    constexpr Service OfPurchases[] = {Service::Purchase, Service::Time, Service::Login, Service::Save};
    const auto anyOf = [&dice](std::string_view members) {
        return std::string(MemberName(members, dice.Between(0, static_cast<int>(std::ranges::count(members, ',')))));
    };
    const std::string service = dice.Between(0, 1) == 1 ? NameOf(dice.OneOf(OfPurchases)) : anyOf(MembersOf(Service{}));
    return {"answers " + service + " " + anyOf(MembersOf(Answers{}))};
}

// As often as not, the next start meets a service that has changed.
Lines EndTheGame(Dice& dice)
{
    constexpr const char* Ways[] = {"kill", "kill", "restart", "reboot"};
    Lines lines{dice.OneOf(Ways)};
    if (dice.Between(0, 1) == 1) lines.push_back(ChangeAService(dice)[0]);
    return lines;
}

// From the map, where the settings are.
Lines SignIn(Dice&)
{
    const bool canSignIn = MapMainUI::Instance() && !ZQUIDialogManager::IsAnyDialogShow();
    return canSignIn && !ZQAccount::IsSocialAccountLogin() ? Lines{"sign in"} : Lines{};
}

// So that the next login asks which save to keep.
Lines PlayOnAnotherPhone(Dice& dice)
{
    if (!ZQAccount::IsSocialAccountLogin()) return {};
    return {Format("cloud earns {0}", dice.Between(1, 1000))};
}
} // namespace

PLUG_IN(MonkeyPhone)
{
    monkeyMoves.Add("pause", {3, PauseAWhile});
    monkeyMoves.Add("clock", {3, JumpClock});
    monkeyMoves.Add("zone", {1, Travel});
    monkeyMoves.Add("service", {5, ChangeAService});
    monkeyMoves.Add("end", {1, EndTheGame});
    monkeyMoves.Add("sign in", {1, SignIn});
    monkeyMoves.Add("another phone", {1, PlayOnAnotherPhone});
}
