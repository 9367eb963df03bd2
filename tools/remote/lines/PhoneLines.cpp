// The world outside the game: time, the background, and the phone's services.

#include "Driver.h"
#include "engine/system/Device.h"
#include "engine/time/Clock.h"
#include "framework/time/ZQTimeSystem.h"
#include "services/PelmarSDK.h"
#include "services/Phone.h"

namespace
{
void Run(DriverLine& line)
{
    // Once this has passed, a second word can only be "coarsely", so the next line needs to ask
    // only whether there is one.
    if (line.Has(1) && line[1] != "coarsely") throw DriverLine::Mistake("only \"coarsely\" may follow the seconds");
    Driver::Current().Advance(line.Number(0), line.Has(1) ? Driver::CoarseFrameTime : Driver::FrameTime);
}

void SetFrameRate(DriverLine& line)
{
    // Refused here, before the driver gets a rate of zero or less.
    if (line.Int(0) < 1) throw DriverLine::Mistake("it must draw at least one frame a second");
    Driver::Current().SetFrameRate(line.Int(0));
}

// AFTER may be left out and is then 0.
void HoldUp(DriverLine& line) { Driver::Current().HoldUp(line.Number(0), line.Has(1) ? line.Number(1) : 0); }

void SetClock(DriverLine& line)
{
    const std::optional<DateTime> date = DateTime::Parse(line[0], World::DatePattern);
    if (!date) throw DriverLine::Mistake("a date looks like \"2026-01-05 10:00:00\"");
    const bool isPhoneOnly = line.Has(1);
    if (isPhoneOnly && line[1] != "phone") throw DriverLine::Mistake("only \"phone\" may follow the date");

    libmediation::PelmarSDK& services = libmediation::PelmarSDK::Instance();
    // Must be read before the clock is set, because the difference tells how far the phone's time
    // has jumped.
    const double before = Clock::WallClock();
    Clock::SetLocalTime(*date);
    // With "phone", the server's time stays where it was: the lead shrinks by as much as the phone
    // gains. If the phone goes from 1000 to 4600 and the server was 5 ahead, the lead becomes 5 +
    // 1000 - 4600 = -3595, and the server still says 1005. Without "phone", both show the new
    // date.
    services.SetServerAhead(isPhoneOnly ? services.ServerAhead() + before - Clock::WallClock() : 0);
    if (!isPhoneOnly) services.getServerTime(); // so that the game learns of it
}

// Hours may have a fraction, for zones such as 5.5, which is 19800 seconds. Negative hours lie
// behind UTC.
void SetZone(DriverLine& line) { Clock::SetSecondsAheadOfUtc(static_cast<int>(line.Number(0) * 3600)); }

// Compares a prefix: "2026-01-05 10" is all of that hour. Without one, the game must have the server's time.
void ExpectTime(DriverLine& line)
{
    const std::string time = ZQTimeSystem::GetCurrentDateTime().ToText(World::DatePattern);
    // With a date, only the text is compared, even if the time is just the phone's. The failure
    // then says whose clock it was.
    if (line.Has(0) ? time.starts_with(line[0]) : ZQTimeSystem::IsNetworkTimeValid()) return;
    DriverLine::Fail("it is " + time + (ZQTimeSystem::IsNetworkTimeValid() ? "" : " by the phone's clock"));
}

void PauseInBackground(DriverLine& line)
{
    const double seconds = line.Number(0);
    Game& game = Driver::Current().GetGame();
    // The game hears of leaving and coming back in one go, with no frame between. The whole
    // absence then arrives as the length of a single frame, which is how the game finds out how
    // long it was away.
    game.Pause();
    game.Focus(false);
    game.Focus(true);
    game.Resume();
    Driver::Current().Frame(seconds);
}

void ResizeWindow(DriverLine& line)
{
    if (!Driver::Current().SetWindow(line[0])) throw DriverLine::Mistake("a size looks like 1440x720");
    // One frame at the new size, so that the next command finds the screen already fitted to it.
    Driver::Current().Frame();
}

// Any word but "on" takes the focus away. The network command below reads its word in the same
// way.
void SetFocus(DriverLine& line) { Driver::Current().GetGame().Focus(line[0] == "on"); }

// Finds an enum's member by its name as typed in a command. Only the first letter is raised, so
// "late" and "Late" both find Late, but "LATE" doesn't. An unknown word is answered with the list
// of members, so a new member needs no change here.
template <NamedEnum Enum>
Enum ParseMember(std::string word)
{
    word[0] = static_cast<char>(std::toupper(word[0]));
    const std::optional<int> number = MemberNumber(MembersOf(Enum{}), word);
    if (!number) throw DriverLine::Mistake(word + " is none of " + std::string(MembersOf(Enum{})));
    return static_cast<Enum>(*number);
}

void SetServiceAnswers(DriverLine& line)
{
    Phone::SetAnswers(ParseMember<Phone::Service>(line[0]), ParseMember<Phone::Answers>(line[1]));
}

// A message without a text is sent with an empty one.
void SendNativeMessage(DriverLine& line) { Phone::SendMessage(line[0], line.Has(1) ? line[1] : ""); }
} // namespace

PLUG_IN(PhoneLines)
{
    // Square brackets mark the words that may be left out. The functions ask for just these with
    // Has and read the others directly.
    driverCommands.Add("run", {"SECONDS [coarsely]", Run});
    driverCommands.Add("frame-rate", {"FRAMES", SetFrameRate});
    driverCommands.Add("long-frame", {"SECONDS [AFTER]", HoldUp});
    driverCommands.Add("clock", {"DATE [phone]", SetClock});
    driverCommands.Add("zone", {"HOURS", SetZone});
    driverCommands.Add("expect time", {"[DATE]", ExpectTime});
    driverCommands.Add("pause", {"SECONDS", PauseInBackground});
    driverCommands.Add("focus", {"on|off", SetFocus});
    driverCommands.Add("window", {"WIDTHxHEIGHT", ResizeWindow});
    driverCommands.Add("quit", {"", [](DriverLine&) { Device::QuitApp(); }});
    driverCommands.Add("answers", {"SERVICE ok|fail|late|twice|silent", SetServiceAnswers});
    driverCommands.Add(
        "disk", {"full|read-only|unreadable|fine", [](DriverLine& line) { Driver::Current().SetDisk(line[0]); }});
    driverCommands.Add("network", {"on|off", [](DriverLine& line) { Device::PretendNetwork(line[0] == "on"); }});
    driverCommands.Add("install packs", {"", [](DriverLine&) { Driver::Current().InstallPacks(); }});
    driverCommands.Add("native", {"MESSAGE [TEXT]", SendNativeMessage});
}
