/*
 * Checks that each edition of the albums and of the treasure hunts has its templates, and that a
 * hunt's packs are on sale on the same dates as the hunt. The first edition in each list is the
 * measure: its folder is read from disk, and the same file names are looked up for the others.
 */
#include "engine/assets/Assets.h"
#include "engine/base/Folders.h"
#include "events/collection/album/Albums.h"
#include "events/treasure/hunt/TreasureHuntManager.h"
#include "popups/schedule/ScheduleTest.h"

#include <filesystem>

namespace
{
using EditionsTest = ScheduleFixture;
using Hunt = TreasureHuntManager;

// The code asks for a template by the edition's name, so nothing but this test notices one that was forgotten.
void ExpectSameTemplates(const std::string& folder, const std::string& first, const std::string& edition)
{
    // Only names are compared, not contents. For the first edition the folder is compared with
    // itself.
    for (const auto& file : std::filesystem::directory_iterator(Folders::Game() + "/" + folder + first))
    {
        const std::string address = folder + edition + "/" + file.path().filename().string();
        EXPECT_TRUE(Assets::Exists(address)) << "there is no " << address;
    }
}

TEST_F(EditionsTest, EachAlbumHasAllTemplates)
{
    for (const AlbumInfo& album : Albums::All)
    {
        ExpectSameTemplates("Assets/Duviriz/Act_AlbumCollection/map/Prefab/", Albums::All[0].name, album.name);
        for (const char* phase : {"_1", "_2"})
        {
            const std::string icon =
                std::string("Assets/Duviriz/UI_Float/Prefab/items/") + album.name + phase + ".prefab";
            EXPECT_TRUE(Assets::Exists(icon)) << "there is no " << icon;
        }
    }
}

TEST_F(EditionsTest, EachHuntHasAllTemplatesAndSellsItsPacksWhileItRuns)
{
    for (const std::string name : Hunt::Editions)
    {
        ExpectSameTemplates("Assets/Duviriz/Act_TreasureHunt/Prefab/", Hunt::Editions[0], name);
        const PopupDataConfig* hunt = PopupManager::Instance().GetPopupDataConfigByResourceName(name);
        const PopupDataConfig* packs = PopupManager::Instance().GetPopupDataConfigByResourceName(name + "Pack");
        // Ends the test here, because the next check reads both.
        ASSERT_TRUE(hunt && packs) << "PopupDataConfig lacks " << name << " or its Pack";
        // Joined into one string, the two dates are compared at once, and a failure shows both
        // spans whole.
        EXPECT_EQ(packs->availableDate + "-" + packs->expireDate, hunt->availableDate + "-" + hunt->expireDate)
            << name << "Pack has other dates in PopupDataConfig than its hunt";
    }
}
} // namespace
