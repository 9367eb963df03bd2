// The commands that stand for many lines: the screen check, the monkey, and sudden deaths.

#include "StoryPlayer.h"
#include "Words.h"
#include "engine/base/Format.h"
#include "engine/system/Files.h"
#include "framework/core/RaisedFlag.h"
#include "ui/language/ZQLanguageManager.h"
#include "ui/registry/Screens.h"

#include <algorithm>
#include <fstream>
#include <random>

void StoryPlayer::PlayQuietly(const std::vector<Step>& steps)
{
    const RaisedFlag quiet(m_isQuiet);
    Script script(steps);
    PlayAll(script);
    ReportErrors();
}

void StoryPlayer::CheckScreens(DriverLine& line)
{
    const int failuresBefore = m_failures;
    const auto play = [this](const std::string& place, const std::vector<std::string>& lines) {
        std::vector<Step> steps;
        for (const std::string& text : lines) steps.push_back({text, place});
        PlayQuietly(steps);
    };
    const ScreenClass* first = Screens::all.Find(line[0]);
    play("English", {"language en", "show " + std::string(first && !first->stage.empty() ? first->stage : line[0])});
    for (int i = 0; line.Has(i); i++) play("English", {"expect words " + line[i]});

    // A level chooses its seats when it starts, and its time would run out before the last language.
    const bool isInLevel = first && (first->stage == Screens::Level || first->name == Screens::Level);
    bool areTapped = false; // the taps do the same in every language
    for (const std::string_view language : ZQLanguageManager::Languages)
        for (const std::string size : {"1440x720", "1600x720", "1024x768"})
        {
            if (isInLevel)
            {
                m_game.reset();
                m_world.SetSize(size);
            }
            const std::string place = Format("{0} at {1}", language, size);
            play(place, {"window " + size});
            if (isInLevel || size == "1440x720") play(place, {"language " + std::string(language)});
            for (int i = 0; line.Has(i); i++)
            {
                std::vector<std::string> lines{"show " + line[i], "expect layout " + line[i]};
                if (!areTapped) lines.push_back("expect answers " + line[i]);
                lines.push_back("close " + line[i]);
                play(line[i] + " in " + place, lines);
            }
            areTapped = true;
        }
    if (m_failures > failuresBefore) DriverLine::Fail("there are faults");
}

// ---- the monkey

void StoryPlayer::Monkey(DriverLine& line)
{
    constexpr int StepsBetweenExitChecks = 50;
    const int steps = line.Int(0);
    std::mt19937 chance(line.Has(1) ? line.Int(1) : m_options.world.seed);
    const Step monkey = m_step;
    m_history.pop_back();
    ReportErrors();

    const int failuresBefore = m_failures;
    const auto play = [&](const std::string& text, int step) {
        if (m_failures == failuresBefore) PlayQuietly({{text, Format("{0}, step {1}", monkey.place, step)}});
    };
    play("include shared/service_errors.txt", 0);
    play("watch belongings", 0);
    for (int step = 1; step <= steps && m_failures == failuresBefore; step++)
    {
        // A game that has to start first may crash or log errors there, and that must be in the repeating story too.
        if (!m_game) play("run 0", step);
        if (m_failures > failuresBefore) break;
        const Json move = RunInGame("monkey-move " + std::to_string(chance()));
        for (const Json& text : move["lines"]) play(text, step);
        if (step % StepsBetweenExitChecks != 0 && step != steps) continue;
        play("answers save ok", step); // without it, nobody can choose between two saves
        play("expect exit", step);
    }
    play("include shared/settle_orders.txt", steps);
    if (m_failures == failuresBefore) return;
    PrintRepeatingStory();
    const std::string copy =
        m_options.outputFolder.empty() ? "" : ", as does " + m_options.outputFolder + "/repeat.txt";
    DriverLine::Fail("the monkey found a fault; the printed story repeats it" + copy);
}

// Also as a file, where the story has a folder.
void StoryPlayer::PrintRepeatingStory()
{
    const World& start = m_options.world;
    std::string story = Format("# remote --size {0}x{1} --now \"{2}\" --seed {3}\n", start.width, start.height,
                               start.now, std::to_string(start.seed));
    if (!m_options.dataFolder.empty()) story += "# with --data, as that folder was before this run\n";
    for (const std::string& text : m_history) story += text + "\n";
    m_output << story;
    if (m_options.outputFolder.empty()) return;
    std::filesystem::create_directories(m_options.outputFolder);
    std::ofstream(m_options.outputFolder + "/repeat.txt") << story;
}

// ---- sudden deaths

namespace
{
// Installed packs are links to the same files, and only ever replaced.
bool AreAlike(const std::filesystem::path& one, const std::filesystem::path& other)
{
    const auto filesIn = [](const std::filesystem::path& folder) {
        std::vector<std::filesystem::path> files;
        for (const auto& entry : std::filesystem::recursive_directory_iterator(folder))
            if (entry.is_regular_file()) files.push_back(entry.path().lexically_relative(folder));
        std::ranges::sort(files);
        return files;
    };
    const auto files = filesIn(one);
    return files == filesIn(other) && std::ranges::all_of(files, [&](const std::filesystem::path& file) {
               return equivalent(one / file, other / file) || Files::Read(one / file) == Files::Read(other / file);
           });
}
} // namespace

void StoryPlayer::SuddenDeath(DriverLine&)
{
    if (std::exchange(m_takesSnapshots, true)) throw DriverLine::Mistake("the last sudden-death has had no kill yet");
}

// The rest reaches to the next `sudden-death`. The story goes on from the last snapshot, which is the real kill.
void StoryPlayer::PlayRestFromEachSnapshot(DriverLine& line)
{
    auto snapshots = std::exchange(m_snapshots, {});
    if (snapshots.empty()) throw DriverLine::Mistake("nothing was done since sudden-death");
    // The last one again, with what the phone's logs have got since.
    TemporaryFolder::CopyPlayer(m_dataFolder, snapshots.back().first.folder);
    // A file may have been written as it was.
    const auto areAlike = [](const auto& one, const auto& next) {
        return AreAlike(one.first.folder, next.first.folder);
    };
    snapshots.erase(std::ranges::unique(snapshots, areAlike).begin(), snapshots.end());
    if (snapshots.size() < 2) DriverLine::Fail("the player's folder hasn't changed since sudden-death");
    std::vector<Step> rest;
    std::optional<Step> next;
    while ((next = m_script->Next()) && SplitWords(next->text).at(0) != "sudden-death") rest.push_back(*next);
    if (next) m_script->Insert({*next});
    if (rest.empty()) throw DriverLine::Mistake("nothing is expected after the kill");

    const World worldAtKill = m_world;
    const std::size_t historyAtKill = m_history.size();
    const Script::Variables variablesAtKill = m_variables;
    ReportErrors();
    for (std::size_t i = 0; i < snapshots.size() && !m_hasCrashed; i++)
    {
        const auto& [snapshot, step] = snapshots[i];
        m_game.reset();
        TemporaryFolder::CopyPlayer(snapshot.folder, m_dataFolder);
        m_isPlayedAgain = i + 1 < snapshots.size();
        m_world = m_isPlayedAgain ? snapshot.world : worldAtKill;
        m_history.resize(historyAtKill);
        m_variables = variablesAtKill;
        m_context = Format(", after death {0} of {1}, at {2} ({3})", i + 1, snapshots.size(), step.place, step.text);
        PlayQuietly(rest);
    }
    m_isPlayedAgain = false;
    m_context.clear();
    line.answer["deaths"] = snapshots.size();
}
