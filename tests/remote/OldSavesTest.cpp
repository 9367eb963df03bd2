#include "engine/system/Files.h"
#include "remote/PlaysStories.h"

#include <set>

// A folder that an old version has left, and what that version read from it: see tests/saves/record.
class OldSavesTest : public PlaysStories, public testing::WithParamInterface<const char*>
{
protected:
    OldSavesTest() { Unpack(GetParam(), folder.Path()); }

    std::string Text(const std::string& file) const { return Files::Read(folder.Path() + "/" + file).value(); }
    void PlayOn(const std::string& story)
    {
        StoryPlayer::Options options{.dataFolder = folder.Path()};
        options.world.now = Text("now.txt");
        EXPECT_TRUE(Play("allow-error 数据块不正确\n" + story, options)) << output; // one save is damaged
    }
    // The lines of the file that haven't been printed now, but for what each visit settles anew: by which clock energy comes back,
    // that yesterday's sprint has ended, and that ads of an earlier day count no longer.
    std::string Lost(const std::string& file) const
    {
        const std::set<std::string> now = Lines(output);
        std::string lost;
        for (const std::string& value : Lines(Text(file)))
            if (!now.contains(value) && !IsSettledAnew(value)) lost += value + "\n";
        return lost;
    }

private:
    static bool IsSettledAnew(const std::string& value)
    {
        return std::ranges::any_of(
            std::array{"Energy.RecoveryMode", "Prefix1400039", "DisplayPrefix", "DailyDisplayCount"},
            [&](const char* key) { return value.find(key) != value.npos; });
    }
    static std::set<std::string> Lines(const std::string& text)
    {
        std::istringstream stream(text);
        std::set<std::string> lines;
        for (std::string line; std::getline(stream, line);) lines.insert(line);
        return lines;
    }

    const TemporaryFolder folder;
};

TEST_P(OldSavesTest, NothingIsLost)
{
    PlayOn("see stores\ninclude shared/relaunch.txt\nrestart");
    const std::string onOpening = Lost("lasting.txt") + Lost("passing.txt");
    EXPECT_TRUE(onOpening.empty()) << "lost on opening it:\n" << onOpening;
    PlayOn("see stores");
    const std::string onVisit = Lost("lasting.txt");
    EXPECT_TRUE(onVisit.empty()) << "lost on a visit to the map:\n" << onVisit;
}

INSTANTIATE_TEST_SUITE_P(All, OldSavesTest,
                         testing::Values("1.0.1/new", "1.0.1/second_kitchen", "1.0.1/all_events", "1.0.1/damaged",
                                         "1.0.1/killed", "1.0.1/finished", "1.1.0/all_events", "1.1.0/finished",
                                         "1.2.0/all_events", "1.2.0/finished", "1.3.0/all_events", "1.3.0/finished",
                                         "1.3.1/killed", "1.3.2/all_events", "1.3.2/finished", "1.3.2/killed",
                                         "1.3.3/second_world", "1.4.0/all_events", "1.4.0/killed", "1.4.1/all_events",
                                         "1.4.1/killed", "1.4.2/all_events", "1.4.2/killed", "1.4.3/all_events",
                                         "1.4.3/killed", "1.4.4/all_events", "1.4.4/killed", "1.4.5/all_events",
                                         "1.4.5/killed", "1.4.6/all_events", "1.4.6/killed", "1.4.7/all_events",
                                         "1.4.7/killed", "1.4.8/all_events", "1.4.8/killed"));
