/*
 * Plays a story line by line. Lines whose first word is in Commands are run by this class, and the
 * others go to the game through RunInGame, which starts it when none is running. Commands end the
 * game by dropping m_game, while m_world carries the size, channel and uptime over to the next
 * start. PlayStep turns a failure into a printed report and the story goes on; only a crash ends
 * the loop. Logged errors are held back until the end, so that a later expect-error can still
 * claim them.
 */
#include "StoryPlayer.h"

#include "Words.h"
#include "config/ZQGameConfigManager.h"
#include "engine/system/Device.h"

// RunLine looks here first, so a name in this table hides a game command of the same name. The
// usage text is also what the number of arguments is checked against.
const StoryPlayer::Command StoryPlayer::Commands[] = {
    {"include", "FILE [ARGUMENTS...]", &StoryPlayer::Include},
    {"let", "NAME COMMAND [ARGUMENTS...]", &StoryPlayer::Let},
    {"if", "COMMAND [ARGUMENTS...]", &StoryPlayer::If},
    {"else", "", &StoryPlayer::Else},
    {"end", "", &StoryPlayer::End},
    {"expect-error", "TEXT", &StoryPlayer::ExpectError},
    {"allow-error", "TEXT", &StoryPlayer::AllowError},
    {"picture", "FILE.png", &StoryPlayer::Picture},
    {"restart", "", &StoryPlayer::Restart},
    {"kill", "", &StoryPlayer::Kill},
    {"reboot", "", &StoryPlayer::Reboot},
    {"phone", "NAME", &StoryPlayer::SwitchPhone},
    {"size", "WIDTHxHEIGHT", &StoryPlayer::Resize},
    {"channel", "NAME", &StoryPlayer::SetChannel},
    {"check", "SCREEN [MORE...]", &StoryPlayer::CheckScreens},
    {"monkey", "STEPS [SEED]", &StoryPlayer::Monkey},
    {"live", "DAYS [pays]", &StoryPlayer::Live},
    {"sudden-death", "", &StoryPlayer::SuddenDeath},
};

// The other members read m_options, because `options` has been moved from. Without a given data
// folder the player's data lies in the scratch folder. ${version} can be used from the first line
// on.
StoryPlayer::StoryPlayer(Options options, std::ostream& output)
    : m_options(std::move(options)), m_output(output),
      m_dataFolder(m_options.dataFolder.empty() ? m_scratch.Path() + "/player" : m_options.dataFolder),
      m_world(m_options.world), m_variables{{"version", Device::AppVersion()}}
{
    std::filesystem::create_directories(m_dataFolder);
}

bool StoryPlayer::Play(std::istream& input, const std::string& file)
{
    Script script(input, file);
    PlayAll(script);
    // Errors that come up while the game finishes are noted under this place, and not under the
    // last line.
    m_step = {.place = "the end of the story"};
    if (m_takesSnapshots && !m_hasCrashed) Report(m_step, "sudden-death needs a kill after it");
    if (m_game)
    {
        const GameProcess::Reply reply = m_game->Finish();
        NoteErrors(reply.errors);
        if (reply.status != GameProcess::Reply::Status::Ok) Report(m_step, reply.answer["why"]);
        m_game.reset();
    }
    ReportErrors();
    return m_failures == 0;
}

void StoryPlayer::PlayAll(Script& script)
{
    // Some commands play a script within the script. Include and SkipBranch must then read from
    // the inner one, and from the outer one again afterwards.
    Script* const outer = std::exchange(m_script, &script);
    for (std::optional<Step> step; !m_hasCrashed && (step = script.Next());) PlayStep(*step);
    m_script = outer;
}

void StoryPlayer::PlayStep(const Step& step)
{
    m_step = step;
    // Filled in only now, so that a line sees what the `let` before it has stored.
    m_step.text = Script::Substitute(step.text, m_variables);
    m_history.push_back(m_step.text);
    const Step played = m_step; // some commands play other steps
    try
    {
        const Json answer = RunLine(played.text);
        if (!m_isQuiet) Print(answer);
    }
    catch (const std::runtime_error& error)
    {
        Report(played, error.what());
    }
}

StoryPlayer::Json StoryPlayer::RunLine(const std::string& text)
{
    const std::vector<std::string> words = SplitWords(text);
    if (words.empty()) throw DriverLine::Mistake("the line is empty");
    const Command* command = std::ranges::find(Commands, words[0], &Command::name);
    if (command == std::end(Commands)) return RunInGame(text);
    CheckUsage(command->name, command->usage, words.size() - 1);
    DriverLine line({words.begin() + 1, words.end()});
    (this->*command->run)(line);
    return line.answer;
}

StoryPlayer::Json StoryPlayer::RunInGame(const std::string& text)
{
    using Status = GameProcess::Reply::Status;
    if (!m_game) m_game.emplace(m_world, m_dataFolder);
    const GameProcess::Reply reply = m_game->Run(text, m_takesSnapshots ? m_scratch.Path() : "");
    if (!m_isQuiet)
        for (const std::string& printed : reply.printed) m_output << printed << '\n';
    // Kept with the step, to tell later during which line it was taken.
    for (const GameProcess::Snapshot& snapshot : reply.snapshots) m_snapshots.emplace_back(snapshot, m_step);
    // Comes before the throws below, so that the errors of a failed line are noted too.
    NoteErrors(reply.errors);
    m_world = reply.world.value_or(m_world);
    m_hasCrashed = reply.status == Status::Crashed;
    // With m_game empty, the next line that needs the game starts a new one.
    if (reply.hasQuit || m_hasCrashed) m_game.reset();

    if (reply.status == Status::Ok) return reply.answer;
    const std::string why = reply.answer["why"];
    // The two kinds matter to `if`: a failure means that the condition is false, while a mistake
    // or a crash must not pass for an answer.
    if (reply.status == Status::Failed) DriverLine::Fail(why);
    throw DriverLine::Mistake(why);
}

void StoryPlayer::Report(const Step& step, const std::string& why)
{
    m_failures++;
    Print({{"ok", false}, {"why", why}, {"line", step.text}, {"at", step.place + m_context}});
}

void StoryPlayer::Print(const Json& line)
{
    // Bytes that aren't valid UTF-8 are replaced, where dump would otherwise throw. The flush lets
    // whoever reads along answer at once.
    m_output << line.dump(-1, ' ', false, Json::error_handler_t::replace) << std::endl;
}

// ---- includes, variables and branches

void StoryPlayer::Include(DriverLine& line)
{
    std::vector<std::string> arguments;
    for (std::size_t i = 1; line.Has(i); i++) arguments.push_back(line[i]);
    m_script->Include(m_step, line[0], arguments);
    // The included lines enter the history themselves as they are played, so the include must not
    // stand there as well.
    m_history.pop_back();
}

// The current line without its first words, quotes and all.
std::string StoryPlayer::TextAfter(std::size_t words) const
{
    const std::string& text = m_step.text;
    std::size_t at = 0;
    // Relies on the text beginning with a word, as Script::Next cuts leading blanks. For "let
    // coins get money", two words lead to "get money". If the text runs out, `at` is npos and the
    // result is empty.
    for (; words > 0; words--) at = text.find_first_not_of(" \t", text.find_first_of(" \t", at));
    return text.substr(std::min(at, text.size()));
}

void StoryPlayer::Let(DriverLine& line)
{
    line.answer = RunInGame(TextAfter(2));
    if (!line.answer.contains("value")) throw DriverLine::Mistake(line[1] + " answers with no value");
    const Json& value = line.answer["value"];
    // A string is stored without its quotes, other values as JSON: the number 5 becomes "5".
    m_variables[line[0]] = value.is_string() ? value.get<std::string>() : value.dump();
}

void StoryPlayer::If(DriverLine& line)
{
    try
    {
        // If this succeeds, play simply goes on with the next line until it meets the `else` or
        // the `end`.
        RunInGame(TextAfter(1));
        line.answer["value"] = true;
    }
    catch (const DriverLine::Failure&)
    {
        line.answer["value"] = false;
        SkipBranch();
    }
}

// Play meets an `else` after the branch that held, for a failed condition has already skipped past
// it. So what follows is the other branch.
void StoryPlayer::Else(DriverLine&) { SkipBranch(); }

// Up to and including the branch's `else` or `end`.
void StoryPlayer::SkipBranch()
{
    int depth = 0;
    while (const std::optional<Step> step = m_script->Next())
    {
        m_history.push_back(step->text);
        const std::string word = SplitWords(step->text).at(0);
        if (depth == 0 && (word == "else" || word == "end")) return;
        // An inner `if` raises the depth and its `end` lowers it again, so an inner `else` at
        // depth 1 doesn't stop the skipping.
        depth += (word == "if") - (word == "end");
    }
    throw DriverLine::Mistake("the branch has no end");
}

// ---- logged errors

void StoryPlayer::NoteErrors(const std::vector<std::string>& errors)
{
    for (const std::string& error : errors)
    {
        const auto isInIt = [&error](const std::string& allowed) { return error.find(allowed) != error.npos; };
        // Checked when the error is noted, so allow-error works only for errors that come after
        // it.
        if (std::ranges::none_of(m_allowedErrors, isInIt)) m_unexpectedErrors.push_back({error, m_step});
    }
}

void StoryPlayer::ReportErrors()
{
    // Empties the list first, so no error is reported twice.
    for (const LoggedError& error : std::exchange(m_unexpectedErrors, {}))
        Report(error.step, "the game logged an error: " + error.text);
}

void StoryPlayer::ExpectError(DriverLine& line)
{
    const auto isMeant = [&line](const LoggedError& error) { return error.text.find(line[0]) != error.text.npos; };
    // Claims all the errors noted so far that contain the text, not just the first.
    if (std::erase_if(m_unexpectedErrors, isMeant) == 0) DriverLine::Fail("no such error has been logged");
}

void StoryPlayer::AllowError(DriverLine& line) { m_allowedErrors.push_back(line[0]); }

void StoryPlayer::Picture(DriverLine& line)
{
    if (m_isPlayedAgain) return; // only the last death's pictures would remain
    const std::filesystem::path file = std::filesystem::path(m_options.outputFolder) / line[0];
    if (file.has_parent_path()) create_directories(file.parent_path());
    // The quotes keep a path with blanks together as one word.
    line.answer = RunInGame("picture \"" + file.string() + "\"");
}

// ---- ending the game. The next line that needs it starts it again

void StoryPlayer::Restart(DriverLine&) { RunInGame("quit"); }

void StoryPlayer::Kill(DriverLine& line)
{
    // Dropped without Finish or "quit", so the game gets no request to end from here.
    m_game.reset();
    // The flag is cleared before the rest is played, so the replays don't take snapshots of their
    // own.
    if (std::exchange(m_takesSnapshots, false)) PlayRestFromEachSnapshot(line);
}

void StoryPlayer::Reboot(DriverLine&)
{
    m_game.reset();
    // This is the difference from a kill, which leaves the uptime as it is.
    m_world.uptime = 0;
}

// The phones take turns in the data folder, and the cloud's folder stays in it.
void StoryPlayer::SwitchPhone(DriverLine& line)
{
    namespace fs = std::filesystem;
    m_game.reset();
    m_world.watchesBelongings = false; // until the save has come too
    const auto move = [](const fs::path& from, const fs::path& to) {
        fs::create_directories(to);
        // Copied and then removed, because a rename fails between file systems, and the data
        // folder may lie on another one than the scratch folder.
        if (fs::exists(from)) fs::copy(from, to, fs::copy_options::recursive);
        fs::remove_all(from);
    };
    const fs::path shelf = m_scratch.Path() + "/phones", cloud = m_dataFolder + "/phone/cloud";
    // The cloud is taken out first, or it would go onto the shelf with the old phone. A phone that
    // is new has nothing on the shelf, so it starts with an empty data folder apart from the
    // cloud.
    move(cloud, shelf / ".cloud");
    move(m_dataFolder, shelf / std::exchange(m_phone, line[0]));
    move(shelf / m_phone, m_dataFolder);
    move(shelf / ".cloud", cloud);
}

void StoryPlayer::Resize(DriverLine& line)
{
    // Tried on a passing World, so a mistyped size leaves both the running game and m_world alone.
    if (!World().SetSize(line[0])) throw DriverLine::Mistake("a size looks like 1440x720");
    // Without a running game, Restart would start one just to quit it.
    if (m_game) Restart(line);
    // Set after the restart, because the reply to "quit" may replace m_world.
    m_world.SetSize(line[0]);
}

void StoryPlayer::SetChannel(DriverLine& line)
{
    // Checked before the restart, so that an unknown name doesn't end the game.
    if (!MemberNumber(MembersOf(CHANNEL{}), line[0])) throw DriverLine::Mistake("there is no channel " + line[0]);
    if (m_game) Restart(line);
    m_world.channel = line[0];
}
