// Starts the download of a world's asset pack well before the player gets there, whenever the loading screen comes up.

#include "config/ZQPADManager.h"
#include "map/progress/GUserMapData.h"
#include "ui/loading/SceneLoading.h"

namespace
{
struct WorldPack
{
    const char* name;
    int world, kitchen, level; // the level whose win calls for it
};
constexpr WorldPack WorldPacks[] = {{"world2_5", 1, 3, 40}, {"world6_9", 5, 2, 40}, {"world10_19", 9, 2, 40}};

void DownloadWorldPacks()
{
    for (const WorldPack& pack : WorldPacks)
        if (GUserMapData::Instance().GetLevelStarNum(pack.world, pack.kitchen, pack.level) > 0)
            ZQPADManager::Instance().DownloadPack_Background(pack.name);
}
} // namespace

PLUG_IN(WorldPacks) { SceneLoading::onShow.Add("WorldPacks", DownloadWorldPacks); }
