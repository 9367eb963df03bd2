/*
 * Goes through the albums in Albums::All and checks that each text exists and that no name or
 * sprite is missing or used twice. The three containers live outside the album loop, so a clash
 * between two albums is found as well as one within an album. Sprites are looked up by coroutines,
 * which are collected for each album and then driven with Run until they are over.
 */
#include "events/collection/album/AlbumCollectionManager.h"
#include "events/collection/album/AlbumSpriteCacheManager.h"
#include "player/PlayerTest.h"
#include "ui/language/ZQLanguageManager.h"

#include <map>
#include <set>

namespace
{
using AlbumContentTest = PlayerTest;

// The strings are taken by value because the coroutine may still be waiting when the caller's
// temporaries are gone. The set is a reference and must outlive the task.
Task<> AddPicture(std::string album, std::string name, std::set<const Sprite*>& pictures)
{
    const Sprite* picture = co_await AlbumSpriteCacheManager::Instance().GetSpriteAsync(name);
    EXPECT_TRUE(picture && pictures.insert(picture).second) << album << " has no picture of its own for " << name;
}

// Albums share their cards' rows, so only this test notices a forgotten name or picture.
TEST_F(AlbumContentTest, EachAlbumHasItsOwnNamesAndPictures)
{
    std::set<const Sprite*> pictures;
    std::set<int> names;
    std::map<int, std::string> albumOf; // by text
    ZQLanguageManager::Instance().Init();
    for (const AlbumInfo& album : Albums::All)
    {
        for (const int text : {album.titles[0], album.titles[1], album.about, album.endedTitle, album.ended,
                               album.phasesFinished[0], album.phasesFinished[1], album.nextPhase, album.aboutNextPhase})
        {
            EXPECT_FALSE(ZQLanguageManager::Instance().GetLanString(text).starts_with("Lan_"))
                << album.name << " " << text;
            // try_emplace keeps the first owner, so a text repeated within one album passes, while
            // one that a second album uses yields the first album's name and fails.
            EXPECT_EQ(albumOf.try_emplace(text, album.name).first->second, album.name) << text << " names an album";
        }
        // The lookups below aren't told which album is meant, so it has to be set first.
        TheAlbum().SetOpenedAlbumActivityName(album.name);
        std::vector<Task<>> searches;
        const auto addName = [&](int name, const char* kind, int id) {
            EXPECT_TRUE(name != 0 && names.insert(name).second)
                << "AlbumNameMap: " << album.name << " has no name of its own for " << kind << " " << id;
        };
        for (const AlbumCardConfig* card : TheAlbum().AllCardConfig())
        {
            addName(TheAlbum().GetCardName(card->id), "card", card->id);
            searches.push_back(AddPicture(album.name, std::to_string(card->id), pictures));
        }
        for (const AlbumSetConfig* set : TheAlbum().SetConfigs())
        {
            addName(TheAlbum().GetSetName(set->id), "set", set->id);
            searches.push_back(AddPicture(album.name, std::to_string(set->id) + "_icon", pictures));
        }
        // The searches have to end before the next turn sets another album, as a sprite is asked
        // for by its name alone.
        for (const Task<>& search : searches)
            while (!search.IsOver()) Run(0);
    }
    EXPECT_EQ(logged, Story{});
}
} // namespace
