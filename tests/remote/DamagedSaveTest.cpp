/*
 * Damages one file of a far advanced save at a time, visits the map with it and checks that the
 * other files keep their values. The constructor plays the whole save once; Restore then makes a
 * fresh copy of it for each attempt. A visit with an undamaged copy comes first, because it shows
 * which values change anyway. Each store is then compared as it was before the damaged visit,
 * after it, and after the undamaged one.
 */
#include "engine/system/Files.h"
#include "framework/database/ZQKVDataBase.h"
#include "remote/PlaysStories.h"

#include <filesystem>

namespace
{
namespace fs = std::filesystem;
using Values = std::map<std::string, ZQKVValue>;

// Gives no values for anything but a regular .ndb file, so a store that is missing or has become a
// folder simply has nothing to lose. The store is built from the bytes and not from the path,
// which leaves the file alone.
Values ReadStore(const std::string& file)
{
    const bool isStore = file.ends_with(".ndb") && fs::is_regular_file(file);
    const std::string bytes = isStore ? Files::Read(file).value_or("") : "";
    return ZQKVDataBase(ZQKVDataStream::BytesOf(bytes)).ReadAllData();
}

// The values that are neither as they were, nor as a visit to the map leaves them: one a line.
std::string Lost(const Values& before, const Values& now, const Values& afterVisit)
{
    std::string lost;
    for (const auto& [key, value] : before)
    {
        // If a value was 3 and the undamaged visit makes it 4, both 3 and 4 are fine, but 5 is a
        // loss. A missing key is always a loss, and keys that are new are not looked at.
        const auto found = now.find(key), visited = afterVisit.find(key);
        const bool isKept = found != now.end() && (found->second == value ||
                                                   (visited != afterVisit.end() && found->second == visited->second));
        if (!isKept) lost += key + "\n";
    }
    return lost;
}

// The files of a player who has come far, as the game has written them.
class DamagedSaveTest : public PlaysStories
{
protected:
    static constexpr const char* MapStore = "umapdata.ndb";

    DamagedSaveTest()
    {
        EXPECT_TRUE(PlayIn(whole, "include monkey/finished.txt\n" + VisitTo("the map"))) << output;
        for (const auto& entry : fs::recursive_directory_iterator(whole))
            if (entry.is_regular_file() && entry.path().string().find("/packs/") == std::string::npos)
                files.push_back(fs::relative(entry.path(), whole));
        // The order of a directory iterator is unspecified, and the test picks the damage by a
        // file's index. Sorting gives a file the same damage on each run.
        std::ranges::sort(files);
    }
    ~DamagedSaveTest() override
    {
        fs::remove_all(whole);
        fs::remove_all(played);
    }

    static std::string VisitTo(const std::string& where)
    {
        return "include shared/play.txt\n" +
               std::string(where == "the map" ? "wait-map 15" : "wait 15 Fight/fight_ui") + "\nrun 2\n";
    }
    bool PlayIn(const std::string& folder, const std::string& story)
    {
        StoryPlayer::Options options{.dataFolder = folder};
        // All plays happen at the same moment, so that the clock alone makes no difference between
        // two visits.
        options.world.now = "2027-02-12 18:00:00";
        // Damaged files make the game log errors, which would otherwise fail the story. These
        // lines have to come before the story they apply to.
        return Play("allow-error damaged\nallow-error unreadable\nallow-error \"Is a directory\"\n" + story, options);
    }
    void Restore() const
    {
        // The copy doesn't overwrite, so it would fail on files that are still there, and a folder
        // left by the last damage would remain.
        fs::remove_all(played);
        fs::copy(whole, played, fs::copy_options::recursive);
    }

    const std::string whole = testing::TempDir() + "whole/", played = testing::TempDir() + "played/";
    std::vector<std::string> files;
};

struct Damage
{
    const char* what;
    // The bytes come by value because a damage may change them before it writes them back.
    void (*inflict)(const std::string& file, std::string bytes, const std::string& otherFile);
};
constexpr Damage Damages[] = {
    {"cut", [](auto& file, auto bytes, auto&) { Files::Write(file, bytes.substr(0, bytes.size() / 2)); }},
    {"flipped",
     [](auto& file, auto bytes, auto&) {
         constexpr std::size_t Places = 40;
         // Spreads the places evenly: in a file of 400 bytes they are 0, 10, 20 and so on up to
         // 390.
         for (std::size_t i = 0; i < Places; i++) bytes[bytes.size() * i / Places] ^= 0x15;
         Files::Write(file, bytes);
     }},
    {"foreign", [](auto& file, auto, auto& other) { Files::Write(file, Files::Read(other).value_or("")); }},
    {"empty", [](auto& file, auto, auto&) { Files::Write(file, ""); }},
    {"missing", [](auto& file, auto, auto&) { Files::Remove(file); }},
    {"a folder",
     [](auto& file, auto, auto&) {
         Files::Remove(file);
         // The inner folder keeps the outer one from being empty, so that a plain remove can't
         // clear it away.
         Files::MakeFolder(file + "/inside");
     }},
};

constexpr std::size_t DamagesOfEach = 2;

TEST_F(DamagedSaveTest, AnyFileMayBeLostWithoutTheOthers)
{
    Restore();
    EXPECT_TRUE(PlayIn(played, VisitTo("the map"))) << output;
    std::map<std::string, Values> afterVisit;
    for (const std::string& file : files) afterVisit[file] = ReadStore(played + file);

    for (std::size_t i = 0; i < files.size(); i++)
        for (std::size_t turn = 0; turn < DamagesOfEach; turn++) // all of them would take minutes
        {
            // Goes around the six damages in pairs: file 0 is cut and flipped, file 1 gets foreign
            // and empty content, file 2 goes missing and becomes a folder, and file 3 is cut
            // again. A new file therefore shifts the damages of those sorted after it.
            const Damage& damage = Damages[(i * DamagesOfEach + turn) % std::size(Damages)];
            Restore();
            const std::string& file = files[i];
            damage.inflict(played + file, Files::Read(played + file).value_or(""),
                           whole + files[(i + 1) % files.size()]);
            std::map<std::string, Values> before;
            // Read after the damage, so that only what the visit itself loses is counted, and not
            // what the damage has destroyed.
            for (const std::string& each : files) before[each] = ReadStore(played + each);

            // Without a position on the map, the player begins with the first level, but keeps the rest.
            EXPECT_TRUE(PlayIn(played, VisitTo("the map")) ||
                        (file.ends_with(MapStore) && PlayIn(played, VisitTo("the first level"))))
                << file << " " << damage.what << ":\n"
                << output;
            for (const std::string& each : files)
            {
                // Of its own values, the damaged file may lose one that makes no sense any more.
                const std::string lost = Lost(before[each], ReadStore(played + each), afterVisit[each]);
                // Lost writes one line for each key, so the line breaks count the lost values.
                EXPECT_LE(std::ranges::count(lost, '\n'), each == file ? 1 : 0)
                    << file << " " << damage.what << ": " << each << " has lost\n"
                    << lost;
            }
        }
}
} // namespace
