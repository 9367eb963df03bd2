#include "events/collection/album/AlbumCollectionManager.h"
#include "events/collection/album/AlbumSpriteCacheManager.h"
#include "player/PlayerTest.h"
#include "ui/language/ZQLanguageManager.h"

#include <set>

namespace
{
using AlbumContentTest = PlayerTest;

Task<> AddPicture(std::string name, std::set<const Sprite*>& pictures)
{
    pictures.insert(co_await AlbumSpriteCacheManager::Instance().GetSpriteAsync(name));
}

// They share their cards' rows, so nothing but this test notices a forgotten name or picture.
TEST_F(AlbumContentTest, EachAlbumHasItsOwnNamesAndPictures)
{
    std::set<const Sprite*> pictures;
    std::set<int> names;
    std::size_t expected = 0;
    ZQLanguageManager::Instance().Init();
    for (const AlbumInfo& album : Albums::All)
    {
        for (const int text : {album.titles[0], album.titles[1], album.about, album.endedTitle, album.ended,
                               album.phasesFinished[0], album.phasesFinished[1], album.nextPhase, album.aboutNextPhase})
            EXPECT_FALSE(ZQLanguageManager::Instance().GetLanString(text).starts_with("Lan_"))
                << album.name << " " << text;
        TheAlbum().SetOpenedAlbumActivityName(album.name);
        std::vector<Task<>> searches;
        for (const AlbumCardConfig* card : TheAlbum().AllCardConfig())
        {
            names.insert(TheAlbum().GetCardName(card->id));
            searches.push_back(AddPicture(std::to_string(card->id), pictures));
        }
        for (const AlbumSetConfig* set : TheAlbum().SetConfigs())
        {
            names.insert(TheAlbum().GetSetName(set->id));
            searches.push_back(AddPicture(std::to_string(set->id) + "_icon", pictures));
        }
        for (const Task<>& search : searches)
            while (!search.IsOver()) Run(0);
        expected += searches.size();
    }
    EXPECT_EQ(names.size(), expected);
    EXPECT_EQ(pictures.size(), expected);
    EXPECT_FALSE(names.contains(0) || pictures.contains(nullptr));
    EXPECT_EQ(logged, Story{});
}
} // namespace
