#pragma once

#include "GameProcess.h"
#include "Script.h"
#include "TemporaryFolder.h"

#include <ostream>

// Plays a story (see README.md) and answers each line with JSON. It runs the commands that outlast one run of the game
// itself, and hands all others to a GameProcess, which it starts whenever there is none.
class StoryPlayer
{
public:
    struct Options
    {
        World world;
        std::string dataFolder;   // none: a new player, who is gone afterwards
        std::string outputFolder; // for pictures; none: the working directory
    };
    StoryPlayer(Options options, std::ostream& output);

    // False if anything failed. `file` is where the input comes from, if from one.
    bool Play(std::istream& input, const std::string& file = "");

private:
    using Step = Script::Step;
    using Json = DriverLine::Json;
    struct Command
    {
        std::string_view name, usage;
        void (StoryPlayer::*run)(DriverLine&);
    };
    static const Command Commands[];

    void PlayAll(Script& script);
    void PlayStep(const Step& step);
    Json RunLine(const std::string& text); // throws DriverLine's exceptions
    Json RunInGame(const std::string& text);
    void NoteErrors(const std::vector<std::string>& errors);
    void ReportErrors();
    void Report(const Step& step, const std::string& why);
    void Print(const Json& line);

    void Include(DriverLine& line);
    void Let(DriverLine& line);
    void If(DriverLine& line);
    void Else(DriverLine& line);
    void End(DriverLine&) {}
    void SkipBranch();
    std::string TextAfter(std::size_t words) const;

    void ExpectError(DriverLine& line);
    void AllowError(DriverLine& line);
    void Picture(DriverLine& line);

    void Restart(DriverLine& line);
    void Kill(DriverLine& line);
    void Reboot(DriverLine& line);
    void SwitchPhone(DriverLine& line);
    void Resize(DriverLine& line);
    void SetChannel(DriverLine& line);

    // In StoryPlayerLife.cpp.
    void Live(DriverLine& line);
    std::optional<Json> PlayVisit(const std::string& visit, bool isKilled); // none if he got stuck

    // In StoryPlayerChecks.cpp.
    void PlayQuietly(const std::vector<Step>& steps);
    void CheckScreens(DriverLine& line);
    void Monkey(DriverLine& line);
    void PrintRepeatingStory();
    void SuddenDeath(DriverLine& line);
    void PlayRestFromEachSnapshot(DriverLine& line);

    const Options m_options;
    std::ostream& m_output;
    const TemporaryFolder m_scratch;
    const std::string m_dataFolder;
    std::string m_phone = "first"; // whose files are in the data folder
    World m_world;
    std::optional<GameProcess> m_game;

    Script* m_script = nullptr;
    Step m_step;                        // that is being played
    std::vector<std::string> m_history; // the lines so far, with includes and monkeys expanded
    Script::Variables m_variables;
    std::string m_context;  // added to failures: which sudden death this is
    bool m_isQuiet = false; // only failures are printed
    bool m_hasCrashed = false;
    int m_failures = 0;

    struct LoggedError
    {
        std::string text;
        Step step;
    };
    std::vector<LoggedError> m_unexpectedErrors;
    // The store names an owner's no-ads pack again at each launch.
    std::vector<std::string> m_allowedErrors{"当前商品已经解锁,跳过发货"};

    bool m_takesSnapshots = false; // between `sudden-death` and `kill`
    bool m_isPlayedAgain = false;  // the same lines follow for a later death
    std::vector<std::pair<GameProcess::Snapshot, Step>> m_snapshots;
};
