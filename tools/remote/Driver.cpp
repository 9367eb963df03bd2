/*
 * Sets up a pretended device from a World, starts the game on it and carries out text commands
 * while stepping time. The clock, screen, network and data folder are set before the game is made.
 * Run finds a line's command, lets it act, and then steps on until a frame has been drawn and the
 * fingers' state has been noticed. Time passes through Frame, which gathers small steps and draws
 * once enough have come together. Settings changed on the way are kept in m_world, from which
 * WorldNow makes the world of the next start.
 */
#include "Driver.h"

#include "Disk.h"
#include "Finger.h"
#include "View.h"
#include "Words.h"
#include "account/login/UIPopup_AccountSync.h"
#include "account/privacy/UIPopup_Privacy.h"
#include "boot/SMainStart.h"
#include "config/ZQGameConfigManager.h"
#include "config/ZQPADManager.h"
#include "engine/base/Folders.h"
#include "engine/drawing/Screen.h"
#include "engine/system/Device.h"
#include "engine/system/Http.h"
#include "engine/system/Settings.h"
#include "engine/time/Clock.h"
#include "lines/Belongings.h"
#include "orders/CardPacks.h"
#include "services/PelmarSDK.h"
#include "services/ZQPlayAssetDeliveryManager.h"
#include "tutorial/overlay/ZQ_Guide.h"

// Null while no Driver lives. Current needs one; IsPopupOff, AreTipsOff and SaveIsReplaced can
// also be called without.
static Driver* currentDriver = nullptr;

Driver::Driver(const World& world, const std::string& dataFolder) : m_world(world)
{
    currentDriver = this;
    Clock::Start();
    Clock::SetSecondsAheadOfUtc(world.secondsAheadOfUtc);
    Clock::SetLocalTime(DateTime::Parse(world.now, World::DatePattern).value_or(Year1970));
    Screen::SetSize({static_cast<float>(world.width), static_cast<float>(world.height)});
    Http::SetOnline(false);
    Device::PretendNetwork(true); // whatever the machine has
    Device::PretendUptime(world.uptime);
    Folders::SetPlayer(dataFolder);
    if (!world.disk.empty()) Disk::Set(world.disk);
    m_game = std::make_unique<Game>(Game::Options{dataFolder, world.seed});
    // A story's player has agreed to the privacy terms, unless the story has said `forget consent`.
    if (!Settings::Has(UIPopup_Privacy::KEY_USER_ACCEPT_PRIVACY)) UIPopup_Privacy::StoreAcceptance();
    libmediation::PelmarSDK::Instance().SetServerAhead(world.serverAhead);
    if (!world.channel.empty()) ZQGameConfigManager::Instance().SetChannelString(world.channel);
    ZQ_Guide::SetOff(!world.lessons);
    m_game->Start();
    Frame();
}

Driver::~Driver() { currentDriver = nullptr; }
Driver& Driver::Current() { return *currentDriver; }
// With "all" no popup is off; with a single name, all others are. Without a driver the game shows
// what it likes.
bool Driver::IsPopupOff(const std::string& name)
{
    return currentDriver && currentDriver->m_world.popups != "all" && currentDriver->m_world.popups != name;
}
bool Driver::AreTipsOff() { return currentDriver && !currentDriver->m_world.tips; }

World Driver::WorldNow() const
{
    World next = m_world;
    next.now = Clock::LocalTime().ToText(World::DatePattern);
    next.secondsAheadOfUtc = Clock::SecondsAheadOfUtc();
    next.serverAhead = libmediation::PelmarSDK::Instance().ServerAhead();
    next.uptime = Device::Uptime();
    // Only the copy's seed goes up, so the next start differs from this one, but asking twice
    // gives the same world.
    next.seed++;
    next.lessons = !ZQ_Guide::IsOff();
    return next;
}

bool Driver::SetWindow(const std::string& size)
{
    // Parsed into a copy, so that a bad size leaves the current world as it was.
    World next = m_world;
    if (!next.SetSize(size)) return false;
    m_world = next;
    Screen::SetSize({static_cast<float>(m_world.width), static_cast<float>(m_world.height)});
    return true;
}

DriverLine Driver::Run(const std::string& text)
{
    const std::vector<std::string> words = SplitWords(text);
    // Two words are tried before one: "watch belongings" is looked up as a whole first, and only
    // if there is no such command does "belongings" become an argument of "watch".
    const bool hasLongName = words.size() > 1 && driverCommands.Find(words[0] + " " + words[1]);
    const std::string name = hasLongName ? words[0] + " " + words[1] : words.at(0);
    const DriverCommand* command = driverCommands.Find(name);
    if (!command) throw DriverLine::Mistake("there is no command \"" + name + "\"");

    std::vector<std::string> arguments(words.begin() + (hasLongName ? 2 : 1), words.end());
    CheckUsage(name, command->usage, arguments.size());
    DriverLine line(std::move(arguments));
    command->run(line);
    while (m_sinceFrame > 0 || !Finger::IsNoticed()) Frame(); // so that the next line sees what this one has done
    // After the frames above, so that a loss they bring to light is blamed on the line that caused
    // it.
    if (m_world.watchesBelongings && HasLoaded()) CheckBelongings();
    if (words[0] == "see") line.answer["seen"] = line.printed.size();
    return line;
}

// ---- time

void Driver::HoldUp(double seconds, double after) { m_longFrame = {seconds, Clock::Now() + after}; }

double Driver::LengthOfFrame(double asked) const
{
    // At a frame rate of 10, steps of 1/60 s give a frame of 0.1 s, thus six steps. A held-up
    // frame counts only once its time has come, and never makes a frame shorter than usual.
    const double usual = std::max(asked, 1.0 / m_world.frameRate);
    return Clock::Now() < m_longFrame.from ? usual : std::max(usual, m_longFrame.seconds);
}

// The player's time goes on in small steps, also while the phone is busy with one frame: so his fingers don't get slower with it.
void Driver::Frame(double seconds)
{
    // Six steps of 1/60 may add up to a hair less than 0.1; without this tolerance such a frame
    // would take a seventh.
    constexpr double Rounding = 1e-6;
    Finger::MoveSecond();
    m_sinceFrame += seconds;
    // What a frame is late by is taken off the wait for the next, so that the average rate is
    // right. At 25 frames a second, each due after 0.04 s, steps of 1/60 s draw after 3, 2, 3, 2
    // and 2 steps: five frames in 12 steps, or 0.2 s.
    const double late = m_sinceFrame + m_late - LengthOfFrame(seconds);
    if (late < -Rounding) return;
    m_late = std::max(0.0, late);
    DrawFrame();
}

void Driver::DrawFrame()
{
    // The frame that is now due was the held-up one if its time had come. Forgetting it here gives
    // the following frames their usual length again.
    if (Clock::Now() >= m_longFrame.from) m_longFrame = {};
    if (m_deliveries) m_deliveries->FrameBegins();
    // The game gets all the gathered steps as one frame. The zero left behind is what tells Run
    // that a frame has just been drawn.
    m_game->Frame(std::exchange(m_sinceFrame, 0));
    if (m_deliveries)
    {
        m_deliveries->FrameEnds();
        CardPacks::Look();
    }
    if (afterFrame) afterFrame();
}

void Driver::NextFrame()
{
    for (const std::uint64_t last = Clock::Frame(); Clock::Frame() == last;) Frame();
}

void Driver::Advance(double seconds, double frameTime)
{
    // 0.05 s at 1/60 s are three steps; zero seconds still make one. On a slow phone these are
    // steps of time, not frames drawn.
    for (long frames = std::max(1L, std::lround(seconds / frameTime)); frames > 0; frames--) Frame(frameTime);
}

bool Driver::AdvanceUntil(const std::function<bool()>& isDone, double seconds, double frameTime)
{
    // The condition is tested before the deadline, so one that already holds costs no time, and
    // one that the last step fulfils still counts.
    for (const double end = Clock::Now() + seconds; !isDone(); Frame(frameTime))
        if (Clock::Now() >= end) return false;
    return true;
}

bool Driver::HasLoaded() { return !Scene::Current().Find<SMainStart>() || View::Find("btn_play"); }

void Driver::SetDisk(const std::string& state)
{
    // Throws for an unknown state, and then the world keeps the old one.
    Disk::Set(state);
    m_world.disk = state;
}

void Driver::WatchBelongings()
{
    FinishLoading();
    m_world.watchesBelongings = true; // so that this line is the first that is checked
    // Orders confirmed before this point count as settled; the watch starts from here.
    m_world.ordersDelivered = m_world.ordersReported = Deliveries::ConfirmedOrders();
    m_world.paidUntil.clear();
}

void Driver::CheckBelongings()
{
    // The first check after loading creates the Deliveries here; from then on DrawFrame tells them
    // where each frame begins and ends.
    GetDeliveries().Check();
    Belongings::Check(m_world.belongings);
    if (const std::string fault = CardPacks::TakeFault(); !fault.empty()) DriverLine::Fail(fault);
}

void Driver::SaveIsReplaced()
{
    if (!currentDriver) return; // in a test
    World& world = currentDriver->m_world;
    world.paidUntil.clear();
    const bool isChosen = ZQUIDialogManager::GetDialog<UIPopup_AccountSync>() != nullptr;
    if (isChosen) world.belongings.clear(); // else nobody has given them up
    if (currentDriver->m_deliveries) currentDriver->m_deliveries->SaveIsReplaced();
}

Deliveries& Driver::GetDeliveries()
{
    if (!m_world.watchesBelongings) throw DriverLine::Mistake("this needs \"watch belongings\" before it");
    // Loading has to be over before the Deliveries are made, so its frames run without them.
    FinishLoading();
    if (!m_deliveries) m_deliveries = std::make_unique<Deliveries>(m_world);
    return *m_deliveries;
}

void Driver::FinishLoading()
{
    if (!AdvanceUntil(HasLoaded, LongestLoading)) DriverLine::Fail("the game doesn't finish loading");
}

void Driver::InstallPacks()
{
    FinishLoading();
    ZQPlayAssetDeliveryManager::Instance().InstallAll();
    ZQPADManager& packs = ZQPADManager::Instance();
    for (const ZQGooglePlayAssetPackCfg& pack : packs.PADPackList())
        if (!packs.IsPackReady(pack.PackName)) DriverLine::Fail(pack.PackName + " hasn't been built");
}
