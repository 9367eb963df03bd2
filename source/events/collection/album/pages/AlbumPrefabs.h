#pragma once

#include "events/collection/album/AlbumCollectionManager.h"

// The addresses of the album's templates. Those of a folder named like an album have a twin in each.
namespace AlbumPrefabs
{
constexpr std::string_view Folder = "Assets/Duviriz/Act_AlbumCollection/map/Prefab/";

inline std::string Of(std::string_view album, std::string_view screen)
{
    return std::string(Folder).append(album).append("/").append(screen).append(".prefab");
}
inline std::string OfOpened(std::string_view screen) { return Of(TheAlbum().CurrentActivityName(), screen); }
} // namespace AlbumPrefabs
