#pragma once

#include "Words.h"
#include "boot/Game.h"

#include <nlohmann/json.hpp>

#include <functional>
#include <memory>
#include <string>

class ZQKVDataBase;

// Plays the game as a person would, told by lines of text: taps, drags and waits, and looks at what is shown. Every line
// is answered with one line of JSON (`see` with one more for each thing it sees).
class Hand
{
public:
    struct Options
    {
        std::string dataFolder;
        std::string now = "2026-01-05 10:00:00";
        double secondsAheadOfUtc = 0;
        double serverAhead = 0;  // how far the server's clock is ahead of the phone's, in seconds
        double uptime = 100'000; // since the phone was switched on
        std::uint64_t seed = 1;
        Vec2 size{1440, 720};
    };

    explicit Hand(const Options& options);
    ~Hand();

    // False when an expectation or a wait has failed, or the line makes no sense.
    bool Do(const std::string& line);

    // The outside world can end the program: by quitting it properly, or by sudden death. Then it must be started anew.
    enum class End { None, Quit, Killed };
    End HasEnded() const { return m_end; }
    // For the next start: the world outside has not stood still.
    Options Again() const;

private:
    using Answer = nlohmann::ordered_json;
    struct Line
    {
        const char* word;
        const char* use; // what it expects, for those who got it wrong
        std::size_t needs;
        Answer (Hand::*act)(const Words&);
    };
    static const Line Lines[];

    Answer ChangeScene(const Words& words);
    Answer Run(const Words& words);
    Answer WaitFor(const Words& words);
    Answer Tap(const Words& words);
    Answer Hold(const Words& words);
    Answer Drag(const Words& words);
    Answer Press(const Words& words);
    Answer Move(const Words& words);
    Answer Lift(const Words& words);
    Answer Back(const Words& words);
    Answer ShowScreen(const Words& words);
    Answer OpenKitchen(const Words& words);
    // As a person does who needs so long to think before each tap. It ends with the level, or when something lies over it.
    Answer CookOn(const Words& words);
    Answer See(const Words& words);
    Answer SeeTable(const Words& words);
    Answer Expect(const Words& words);
    Answer ExpectNone(const Words& words);
    // What was heard since the last of these two, in its order.
    Answer SeeSounds();
    Answer ExpectSounds(const Words& words);
    Answer ExpectTime(const Words& words);
    Answer Picture(const Words& words);
    Answer GetValue(const Words& words);
    Answer ExpectValue(const Words& words);
    Answer SetValue(const Words& words);
    Answer SetClock(const Words& words);
    Answer SetZone(const Words& words);
    Answer Pause(const Words& words);
    Answer Restart(const Words& words);
    Answer Kill(const Words& words);
    Answer Reboot(const Words& words);
    Answer Native(const Words& words);
    Answer SetAnswers(const Words& words);

    void Advance(double seconds);
    Answer PressFor(const Words& words, double seconds);
    Answer MoveTo(const std::string& place, double seconds);
    Answer UseStore(const std::string& name, const std::function<Answer(ZQKVDataBase&)>& use) const;
    // A point as in a picture, "700,560" from the upper left, or the middle of a shown node.
    std::optional<Vec2> PointOf(const std::string& place) const;

    Options m_options;
    std::unique_ptr<Game> m_game;
    Vec2 m_finger; // in pixels of the screen, from its lower left
    End m_end = End::None;
};
