/*
 * Turns lines of text into play. Do() looks up a line's first word in Lines, checks that enough
 * words follow, calls the member function beside it and prints the JSON that this returns. Fingers
 * are touches sent to Input, each followed by frames of 1/60 second from Advance(), so that the
 * game can react before the next step. The lines that end the game set m_end; whoever calls Do()
 * must then check HasEnded() and make a new Hand from Again().
 */
#include "Hand.h"

#include "Cook.h"
#include "Look.h"
#include "Show.h"
#include "engine/assets/Assets.h"
#include "engine/drawing/Drawing.h"
#include "engine/drawing/Painter.h"
#include "engine/drawing/Screen.h"
#include "engine/input/EventSystem.h"
#include "engine/input/Input.h"
#include "engine/scene/Template.h"
#include "engine/sound/Audio.h"
#include "engine/system/Device.h"
#include "engine/system/Http.h"
#include "engine/tables/Table.h"
#include "engine/time/Clock.h"
#include "framework/database/ZQKVDataBase.h"
#include "framework/time/ZQTimeSystem.h"
#include "level/engine/run/ZQ_FightManager.h"
#include "level/view/kitchen/ZQ_MonoDeviceTool.h"
#include "services/PelmarSDK.h"
#include "services/Phone.h"

#include <filesystem>
#include <iostream>

// The number is the index of the last word that must be there, with the line's own word at 0: drag
// has 3, so its function may read words[1] to words[3] unchecked. Further words are optional and
// need a Has() first.
const Hand::Line Hand::Lines[] = {
    {"scene", "ADDRESS", 1, &Hand::ChangeScene},
    {"run", "SECONDS", 1, &Hand::Run},
    {"wait", "SECONDS PATH", 2, &Hand::WaitFor},
    {"tap", "PATH or X,Y", 1, &Hand::Tap},
    {"hold", "PATH or X,Y, SECONDS", 2, &Hand::Hold},
    {"drag", "FROM TO SECONDS", 3, &Hand::Drag},
    {"press", "PATH or X,Y", 1, &Hand::Press},
    {"move", "PATH or X,Y, SECONDS", 2, &Hand::Move},
    {"lift", "nothing", 0, &Hand::Lift},
    {"back", "nothing", 0, &Hand::Back},
    {"show", "a dialog's class, or toast, message, question, character, wait, and a text", 1, &Hand::ShowScreen},
    {"kitchen", "WORLD KITCHEN LEVEL", 3, &Hand::OpenKitchen},
    {"cook", "SECONDS, and how many before each tap", 1, &Hand::CookOn},
    {"see", "PATH, sounds, table NAME ID, or nothing", 0, &Hand::See},
    {"expect", "PATH, sounds or time, \"text\" if wanted; or STORE KEY VALUE", 1, &Hand::Expect},
    {"expect-none", "PATH", 1, &Hand::ExpectNone},
    {"picture", "FILE.png", 1, &Hand::Picture},
    {"get", "STORE KEY, or STORE for its keys", 1, &Hand::GetValue},
    {"set", "STORE KEY TYPE VALUE", 4, &Hand::SetValue},
    {"clock", "\"2026-01-05 10:00:00\"; with phone behind, only the phone's clock is set", 1, &Hand::SetClock},
    {"zone", "HOURS ahead of UTC", 1, &Hand::SetZone},
    {"pause", "SECONDS", 1, &Hand::Pause},
    {"restart", "nothing", 0, &Hand::Restart},
    {"kill", "nothing", 0, &Hand::Kill},
    {"reboot", "nothing", 0, &Hand::Reboot},
    {"native", "MESSAGE, its text if it has one", 1, &Hand::Native},
    {"answers", "SERVICE ok|fail|late|twice|silent", 2, &Hand::SetAnswers},
};

namespace
{
constexpr double FrameTime = 1.0 / 60;
constexpr double QuickTap = 0.05;
constexpr std::string_view DatePattern = "yyyy-MM-dd HH:mm:ss";

// Throws, so that it can stand inside an expression; Do() turns std::invalid_argument into a
// failed answer.
double Number(const std::string& text)
{
    double number = 0;
    if (!ReadNumber(text, number)) throw std::invalid_argument("\"" + text + "\" is no number");
    return number;
}

// Rounds, because a quotient can fall just short of a whole number: 0.05 seconds are 3 frames.
// Times of 0 or less still give one.
int FramesIn(double seconds) { return std::max(1, static_cast<int>(std::lround(seconds / FrameTime))); }

nlohmann::ordered_json Failure(const std::string& why) { return {{"ok", false}, {"why", why}}; }
nlohmann::ordered_json Done() { return {{"ok", true}}; }
} // namespace

Hand::Hand(const Options& options) : m_options(options)
{
    // Clock, screen, network and uptime are set before the Game is made, so that it starts with
    // them.
    Clock::Start();
    Clock::SetSecondsAheadOfUtc(static_cast<int>(options.secondsAheadOfUtc));
    Clock::SetLocalTime(DateTime::Parse(options.now, DatePattern).value_or(Year1970));
    Screen::SetSize(options.size);
    Http::SetOnline(false);
    Device::PretendUptime(options.uptime);
    m_game = std::make_unique<Game>(Game::Options{options.dataFolder, options.seed});
    libmediation::PelmarSDK::Instance().SetServerAhead(options.serverAhead);
    m_game->Start();
    // Plays one frame, the least that FramesIn() gives.
    Advance(0);
}

Hand::~Hand() = default;

// Clocks and uptime are read as they are now, not taken from m_options, so that the time played
// and any change by clock or zone carry over. The seed goes up by one, so the next start doesn't
// get the same again.
Hand::Options Hand::Again() const
{
    Options next = m_options;
    next.now = Clock::LocalTime().ToText(DatePattern);
    next.secondsAheadOfUtc = Clock::SecondsAheadOfUtc();
    next.serverAhead = libmediation::PelmarSDK::Instance().ServerAhead();
    next.uptime = Device::Uptime();
    next.seed++;
    return next;
}

bool Hand::Do(const std::string& text)
{
    const Words words(text);
    // A blank line succeeds and prints no answer.
    if (!words.Has(0)) return true;
    Answer answer;
    const auto line =
        std::find_if(std::begin(Lines), std::end(Lines), [&](const Line& known) { return words[0] == known.word; });
    if (line == std::end(Lines))
        answer = Failure("there is no line \"" + words[0] + "\"");
    else if (!words.Has(line->needs))
        answer = Failure(words[0] + " wants " + line->use);
    else
    {
        try
        {
            answer = (this->*line->act)(words);
        }
        catch (const std::invalid_argument& wrong)
        {
            answer = Failure(wrong.what());
        }
    }
    if (Device::TakeQuitApp()) Restart(words); // the player has left the game himself
    const bool isOk = answer["ok"];
    if (!isOk) answer["line"] = text;
    // std::endl flushes, so a program that waits at the other end of a pipe gets the answer at
    // once.
    std::cout << answer.dump() << std::endl;
    return isOk;
}

Hand::Answer Hand::ChangeScene(const Words& words)
{
    const auto scene = Assets::LoadTemplate(words[1]);
    if (!scene) return Failure("there is no " + words[1]);
    if (Node* root = Look::Find("UIRoot")) root->SurviveSceneChange(); // for scenes that are only a part of the game
    Scene::Current().Change(scene->Root().Name(), *scene);
    Advance(FrameTime);
    return Done();
}

// ---- time

void Hand::Advance(double seconds)
{
    for (int frames = FramesIn(seconds); frames > 0; frames--) m_game->Frame(FrameTime);
}

Hand::Answer Hand::Run(const Words& words)
{
    Advance(Number(words[1]));
    return Done();
}

// Looks before it tests the time, so a node that is already there costs no frame, and with 0
// seconds this is a single look. A node that comes with the last frame still counts.
Hand::Answer Hand::WaitFor(const Words& words)
{
    const double end = Clock::Now() + Number(words[1]);
    while (!Look::Find(words[2]))
    {
        if (Clock::Now() >= end) return Failure(words[2] + " has not appeared");
        Advance(FrameTime);
    }
    return Done();
}

Hand::Answer Hand::SetClock(const Words& words)
{
    const std::optional<DateTime> date = DateTime::Parse(words[1], DatePattern);
    if (!date) return Failure("a date looks like 2026-01-05 10:00:00");
    libmediation::PelmarSDK& services = libmediation::PelmarSDK::Instance();
    const double before = Clock::WallClock();
    Clock::SetLocalTime(*date);
    const bool isPhoneOnly = words.Has(2) && words[2] == "phone";
    // With phone, the server's time must stay put while the phone's jumps, so the jump is taken
    // off the lead. From a lead of 0, moving the clock from 10:00 to 12:00 gives 0 + 10:00 -
    // 12:00, or -7200 seconds. Otherwise both clocks are made to agree.
    services.SetServerAhead(isPhoneOnly ? services.ServerAhead() + before - Clock::WallClock() : 0);
    if (!isPhoneOnly) services.getServerTime(); // the game hears of it
    return Done();
}

Hand::Answer Hand::SetZone(const Words& words)
{
    Clock::SetSecondsAheadOfUtc(static_cast<int>(Number(words[1]) * 3600));
    return Done();
}

Hand::Answer Hand::Pause(const Words& words)
{
    const double seconds = Number(words[1]);
    m_game->Pause();
    m_game->Focus(false);
    m_game->Focus(true);
    m_game->Resume();
    // The whole absence is one long frame: pause 2 gives a single frame of 2 seconds, where run 2
    // gives 120 short ones.
    m_game->Frame(seconds);
    return Done();
}

Hand::Answer Hand::Restart(const Words&)
{
    m_game->Quit();
    m_end = End::Quit;
    return Done();
}

// Unlike Restart(), it doesn't call Game::Quit(), so the game gets no chance to finish anything
// there.
Hand::Answer Hand::Kill(const Words&)
{
    m_end = End::Killed;
    return Done();
}

Hand::Answer Hand::Reboot(const Words& words)
{
    // Again() hands Device::Uptime() on, so the next start inherits what is set here.
    Device::PretendUptime(-Clock::Now());
    return Kill(words);
}

// ---- the phone's services

Hand::Answer Hand::Native(const Words& words)
{
    Phone::SendMessage(words[1], words.Has(2) ? words[2] : "");
    return Done();
}

Hand::Answer Hand::SetAnswers(const Words& words)
{
    // Raises the first letter, so that a word like late can match a member Late. For an unknown
    // word, the exception lists the members, and Do() answers with it.
    const auto named = [](std::string_view members, std::string word) {
        word[0] = static_cast<char>(std::toupper(word[0]));
        const std::optional<int> number = MemberNumber(members, word);
        if (!number) throw std::invalid_argument("it is one of " + std::string(members));
        return *number;
    };
    Phone::SetAnswers(static_cast<Phone::Service>(named(MembersOf(Phone::Service{}), words[1])),
                      static_cast<Phone::Answers>(named(MembersOf(Phone::Answers{}), words[2])));
    return Done();
}

// ---- fingers

std::optional<Vec2> Hand::PointOf(const std::string& place) const
{
    Vec2 point;
    if (!FieldValue<Vec2>::Read(place, point, Scene::Current().Root()))
    {
        const Node* node = Look::Find(place);
        if (!node) return std::nullopt;
        point = Look::MiddleOnScreen(*node);
    }
    // Up to here y counts from the top, but touches count from the bottom: on a screen 720 high,
    // 700,560 becomes 700,160.
    return Vec2{point.x, Screen::Size().y - point.y};
}

Hand::Answer Hand::Press(const Words& words)
{
    const std::optional<Vec2> point = PointOf(words[1]);
    if (!point) return Failure(words[1] + " isn't shown");
    // Asked before the touch, which may itself change what lies there. It can be another node than
    // the one named, if that is covered, and the answer shows it.
    const Node* touched = EventSystem::HitAt(*point).node;
    Answer answer = Done();
    answer["touched"] = touched ? Look::PathOf(*touched) : "nothing";
    // MoveTo() starts from m_finger, so it must be kept up to date with the touch.
    Input::TouchBegins(0, m_finger = *point);
    Advance(FrameTime);
    return answer;
}

Hand::Answer Hand::Move(const Words& words) { return MoveTo(words[1], Number(words[2])); }

Hand::Answer Hand::MoveTo(const std::string& place, double seconds)
{
    const std::optional<Vec2> to = PointOf(place);
    if (!to) return Failure(place + " isn't shown");
    const Vec2 from = m_finger;
    const int steps = FramesIn(seconds);
    for (int step = 1; step <= steps; step++)
    {
        // Reckoned from the start each time, so no error adds up, and the last step, with a
        // fraction of 1, ends at the target. The target was looked up once; if it moves meanwhile,
        // the finger doesn't follow.
        m_finger = Lerp(from, *to, static_cast<float>(step) / static_cast<float>(steps));
        Input::TouchMoves(0, m_finger);
        Advance(FrameTime);
    }
    return Done();
}

Hand::Answer Hand::Lift(const Words&)
{
    Input::TouchEnds(0);
    Advance(FrameTime);
    return Done();
}

Hand::Answer Hand::PressFor(const Words& words, double seconds)
{
    Answer answer = Press(words);
    if (!answer["ok"]) return answer;
    // Press() has already played one frame of this time: a tap of 0.05 seconds has 1 + 2 frames
    // with the finger down, and Lift() plays one more. Even a hold of 0 seconds gets a second
    // frame, by the minimum in FramesIn().
    Advance(seconds - FrameTime);
    Lift(words);
    return answer;
}

Hand::Answer Hand::Tap(const Words& words) { return PressFor(words, QuickTap); }

// The number is read before the finger goes down, so a wrong one leaves no touch behind.
Hand::Answer Hand::Hold(const Words& words) { return PressFor(words, Number(words[2])); }

Hand::Answer Hand::Drag(const Words& words)
{
    // Tested before the press, so that no finger goes down for a missing target. MoveTo() looks it
    // up again, and so goes by where it is after the press.
    if (!PointOf(words[2])) return Failure(words[2] + " isn't shown");
    Answer answer = Press(words);
    if (answer["ok"]) MoveTo(words[2], Number(words[3]));
    Lift(words);
    return answer;
}

Hand::Answer Hand::Back(const Words&)
{
    Input::KeyMoves(Input::Key::Back, true);
    Input::KeyMoves(Input::Key::Back, false);
    Advance(2 * FrameTime);
    return Done();
}

// ---- eyes

Hand::Answer Hand::ShowScreen(const Words& words)
{
    return Show(words[1], words.Has(2) ? words[2] : "") ? Done() : Failure("there is no screen " + words[1]);
}

Hand::Answer Hand::OpenKitchen(const Words& words)
{
    const auto number = [&words](std::size_t i) { return static_cast<int>(Number(words[i])); };
    constexpr double LongestLoading = 10;
    // Gives the game up to 10 seconds, or 600 frames, to show btn_play, then goes on in either
    // case.
    for (double waited = 0; !Look::Find("btn_play") && waited < LongestLoading; waited += FrameTime) Advance(FrameTime);
    for (const char* view : {"SMainStart", "SceneMain"})
        if (Node* node = Look::Find(view)) node->SetActive(false);

    ZQ_FightManager& level = ZQ_FightManager::Instance();
    // Two waits follow: for the task to be over, then for the state to become Start. Without
    // FightData() the second ends at once, or it would never end, and the line fails.
    const Task<bool> loading = level.StartFight({.worldId = number(1), .kitchenId = number(2), .level = number(3)});
    while (!loading.IsOver()) Advance(FrameTime);
    while (level.FightData() && level.FightState() != ZQ_FightState::Start) Advance(FrameTime);
    return level.FightData() ? Done() : Failure("there is no such level");
}

Hand::Answer Hand::CookOn(const Words& words)
{
    const ZQ_FightManager& level = ZQ_FightManager::Instance();
    const double end = Clock::Now() + Number(words[1]);
    while (level.FightState() != ZQ_FightState::Start && Clock::Now() < end) Advance(FrameTime); // until it has begun
    if (level.FightState() != ZQ_FightState::Start) return Failure("no level is being played");
    Cook cook({.secondsPerTap = words.Has(2) ? static_cast<float>(Number(words[2])) : 1});
    // Stops when the state leaves Start, even with time left. The Advance() in the loop's head
    // also runs on continue, so time passes while there is nothing to tap.
    for (; Clock::Now() < end && level.FightState() == ZQ_FightState::Start; Advance(FrameTime))
    {
        const Cook::Tap tap = cook.Look(*level.FightData());
        if (tap.times == 0) continue;
        // Going by the path and PressFor(), the tap hits whatever lies on top, as a finger would.
        // Each takes 4 frames: 3 with the finger down and 1 after it is lifted.
        const Words words("tap " + Look::PathOf(tap.slot->ToolObject()->GetNode()));
        for (int n = 0; n < tap.times; n++) PressFor(words, QuickTap);
    }
    // Falling short of the target is no failure; the caller must compare the two numbers.
    const ZQ_FightDataManager::Progress& progress = level.FightData()->GetProgress();
    return {{"ok", true}, {"reached", progress.Reached}, {"of", progress.Target}};
}

Hand::Answer Hand::See(const Words& words)
{
    if (words.Has(1) && words[1] == "sounds") return SeeSounds();
    if (words.Has(1) && words[1] == "table") return SeeTable(words);
    Node* top = words.Has(1) ? Look::Find(words[1]) : nullptr;
    // A null top also stands for no path given, so a path that isn't found must be told apart
    // here.
    if (words.Has(1) && !top) return Failure(words[1] + " isn't shown");
    const std::vector<Node*> seen = Look::SeenBelow(top);
    for (const Node* node : seen) std::cout << Look::Describe(*node).dump() << '\n';
    return {{"ok", true}, {"seen", seen.size()}};
}

Hand::Answer Hand::SeeTable(const Words& words)
{
    if (!words.Has(3)) return Failure("see table wants NAME ID");
    std::size_t seen = 0;
    for (const std::string& address : TableKind::Files())
    {
        // Either the name or the full address will do. Several files can have the same name; their
        // matching rows are counted together.
        if (TableKind::NameIn(address) != words[2] && address != words[2]) continue;
        const std::shared_ptr<Table> table = TableKind::Load(address);
        if (!table) return Failure(address + " can't be read");
        for (const std::size_t row : table->Find(words[3]))
        {
            std::cout << table->RowText(row) << '\n';
            seen++;
        }
    }
    return seen > 0 ? Answer{{"ok", true}, {"seen", seen}} : Failure("there is no such row");
}

Hand::Answer Hand::Expect(const Words& words)
{
    if (words[1] == "sounds") return ExpectSounds(words);
    if (words[1] == "time") return ExpectTime(words);
    // The ending alone tells a store from a node's path.
    if (words[1].ends_with(".ndb")) return ExpectValue(words);
    const Node* node = Look::Find(words[1]);
    if (!node) return Failure(words[1] + " isn't shown");
    const std::string text = Look::TextOf(*node);
    if (words.Has(2) && text != words[2]) return Failure(words[1] + " says \"" + text + "\"");
    return Done();
}

Hand::Answer Hand::SeeSounds()
{
    // Indexed by heard.kind, so the order must stay that of its enum.
    constexpr const char* Kinds[] = {"music", "silence", "sound"};
    const std::deque<Audio::Heard> news = Audio::TakeHistory();
    for (const Audio::Heard& heard : news)
        std::cout << Answer{{Kinds[heard.kind], heard.name},
                            {"at", std::round(heard.seconds * 100) / 100},
                            {"volume", heard.volume}}
                  << '\n';
    return {{"ok", true}, {"heard", news.size()}};
}

Hand::Answer Hand::ExpectSounds(const Words& words)
{
    std::string names;
    // The names are joined in the order heard, as in "click, silence", and a wanted text must
    // match the whole. Taking the history empties it, so a failed line can't be repeated for the
    // same sounds.
    for (const Audio::Heard& heard : Audio::TakeHistory())
        names += (names.empty() ? "" : ", ") + (heard.kind == Audio::Heard::Silence ? "silence" : heard.name);
    const bool isOk = words.Has(2) ? names == words[2] : !names.empty();
    return isOk ? Done() : Failure("heard \"" + names + "\"");
}

// That the game goes by, at least as far as it is told: "2026-01-05 10" is all of that hour.
Hand::Answer Hand::ExpectTime(const Words& words)
{
    const std::string time = ZQTimeSystem::GetCurrentDateTime().ToText(DatePattern);
    const bool isOk = words.Has(2) ? time.starts_with(words[2]) : ZQTimeSystem::IsNetworkTimeValid();
    return isOk ? Done()
                : Failure("it is " + time + (ZQTimeSystem::IsNetworkTimeValid() ? "" : " by the phone's clock"));
}

Hand::Answer Hand::ExpectNone(const Words& words)
{
    const Node* node = Look::Find(words[1]);
    return node ? Failure(Look::PathOf(*node) + " is shown") : Done();
}

Hand::Answer Hand::Picture(const Words& words)
{
    PicturePainter painter;
    Drawing::DrawScene(painter);
    return painter.SavePng(words[1]) ? Done() : Failure("can't write " + words[1]);
}

// ---- the player's things

// The store that the game has open, or else its file.
Hand::Answer Hand::UseStore(const std::string& name, const std::function<Answer(ZQKVDataBase&)>& use) const
{
    if (ZQKVDataBase* open = ZQKVDataBase::FindOpen("/" + name)) return use(*open);
    // Searches subfolders too and takes the first file of that name. The order of the search is
    // unspecified, so among several it may be any.
    for (const auto& entry : std::filesystem::recursive_directory_iterator(m_options.dataFolder))
    {
        if (entry.path().filename() != name) continue;
        // Lives only for this call, so `use` must not keep the reference.
        ZQKVDataBase store(entry.path());
        return use(store);
    }
    return Failure("there is no store " + name);
}

Hand::Answer Hand::GetValue(const Words& words)
{
    return UseStore(words[1], [&](const ZQKVDataBase& store) {
        Answer answer = Done();
        if (!words.Has(2))
        {
            answer["keys"] = Answer::array();
            for (const auto& [key, value] : store.ReadAllData()) answer["keys"].push_back(key);
            return answer;
        }
        const std::optional<ZQKVValue> value = store.ReadValue(words[2]);
        if (!value) return Failure(words[1] + " has no " + words[2]);
        answer["type"] = WordFor(*value);
        answer["value"] = ToText(*value);
        return answer;
    });
}

Hand::Answer Hand::ExpectValue(const Words& words)
{
    if (!words.Has(3)) return Failure("expect wants STORE KEY VALUE");
    const Answer answer = GetValue(words);
    // A failed lookup passes here too, so that GetValue()'s own failure is returned unchanged.
    // Values are compared as text.
    const bool isOk = !answer["ok"] || answer["value"] == words[3];
    return isOk ? answer : Failure(words[2] + " is " + answer["value"].get<std::string>());
}

Hand::Answer Hand::SetValue(const Words& words)
{
    // Parsed before the store is looked for, so a value that doesn't fit its type changes nothing.
    const std::optional<ZQKVValue> value = ParseZQKVValue(words[3], words[4]);
    if (!value) return Failure(words[4] + " is no " + words[3]);
    return UseStore(words[1], [&](ZQKVDataBase& store) {
        return store.WriteValue(words[2], *value) ? Done() : Failure(words[1] + " doesn't take it");
    });
}
