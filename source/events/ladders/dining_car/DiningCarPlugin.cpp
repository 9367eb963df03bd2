/*
 * Joins the dining car to the game: its icon and popup policy, its map, its win and lose popups,
 * the check before leaving a level, and the trimming of cloud data. The icon sees to it that a
 * kitchen is chosen and lists the packs of all worlds for download. The policy then holds the
 * invitation back until those packs are ready.
 */
#include "events/ladders/dining_car/DiningCarDataManager.h"
#include "events/ladders/dining_car/DiningCarLevelPopups.h"
#include "events/ladders/dining_car/DiningCarPopups.h"
#include "events/ladders/dining_car/ZQ_DiningCarFightManager.h"
#include "events/ladders/voyage/fight/VoyageLevels.h"
#include "events/ladders/voyage/map/VoyageSchedule.h"
#include "level/popups/win/LevelWin.h"
#include "map/progress/MapDataManager.h"
#include "player/PlayerHooks.h"
#include "player/stores/GUserData.h"

#include <map>

namespace
{
// The event's kitchens come from all worlds, and need their packs.
class DiningCarFloatItem final : public VoyageFloatItem
{
public:
    DiningCarFloatItem() : VoyageFloatItem(TheDiningCar()) {}
    void UpdateItem(PopupDataConfig& config) override
    {
        // Comes before the base update, so that whatever it shows finds a kitchen. A kitchen
        // chosen earlier is kept, so repeated updates do not change it.
        DiningCarKitchen().StartAct();
        VoyageFloatItem::UpdateItem(config);
    }

private:
    void ShowInvitation() override { DiningCarPopup::Show(); }
    std::vector<std::string> RemotePacks() const override
    {
        // Adds to the base's packs those of the worlds, each name once, since worlds may share a
        // pack. UpdateDownloadProgress divides by the length of this list, so a duplicate would
        // count double.
        std::vector<std::string> packs = VoyageFloatItem::RemotePacks();
        for (const MapWorldConfig& world : MapDataManager::Instance().WorldConfigs())
            if (!world.remotePackName.empty() && std::ranges::count(packs, world.remotePackName) == 0)
                packs.push_back(world.remotePackName);
        return packs;
    }
    void UpdateDownloadProgress(const std::string& packName, int percentage) override
    {
        // Each call brings the progress of one pack. It is remembered, because the icon shows one
        // number for all of them.
        _packDownloadPercentages[packName] = percentage;
        const std::vector<std::string> packs = RemotePacks();
        int sum = 0;
        // Adds up each pack's share of the whole. Four packs at 100, 50, 0 and 0 percent give 25 +
        // 12 + 0 + 0 = 37. A pack that has not reported yet counts as 0.
        for (const std::string& pack : packs)
            sum += _packDownloadPercentages[ZQPADManager::FullName(pack)] / static_cast<int>(packs.size());
        VoyageFloatItem::UpdateDownloadProgress(packName, sum);
    }

    std::map<std::string, int> _packDownloadPercentages; // by full name
};
REGISTER_COMPONENT(DiningCarFloatItem);

struct ZQDiningCarPopupPolicy final : VoyagePolicy<DiningCarDataManager, DiningCarPopup>
{
    // The popup waits for the packs that the icon downloads: who has been there must be able to go back.
    bool CanShowPopup(Row&) const override
    {
        // A single pack that is not ready holds the popup back, whichever kitchen was chosen.
        return std::ranges::all_of(MapDataManager::Instance().WorldConfigs(), &MapWorldConfig::IsPackReady);
    }
    // Deletes the wins and the popup's mark, so that the next showing begins at level 1.
    void OnFinishedStateReset(Row&) const override { TheDiningCar().ResetData(); }
};

using ZQ_ActFightConfirmCheck_DiningCar = VoyageCheck<DiningCarDataManager, ConfirmProgress_DiningCar>;
} // namespace

PLUG_IN(DiningCar)
{
    // Handed over as a function, so this line does not create the manager, whose Init settles an
    // unfinished level.
    constexpr auto voyage = []() -> Voyage& { return TheDiningCar(); };
    AddPopupPolicy<ZQDiningCarPopupPolicy>();
    AddVoyageMap("DiningCar",
                 {voyage, "加载小餐车场景...", "Assets/Duviriz/Act_DiningCar/map/Prefab/SceneDiningCar.prefab"});
    AddVoyageLevels(
        "DiningCar", LevelType::DiningCar, voyage,
        {.win = LevelWin::BookAndShow<ZQ_Popup_Win_DiningCar>, .lose = LosePopup::Show<ZQ_Popup_Lose_DiningCar>});
    LeaveChecks::Add<ZQ_ActFightConfirmCheck_DiningCar>("DiningCar");
    // The short prefix covers both spellings in use, KEY_DININGCAR_ and KEY_DINING_CAR_. The
    // guide's key begins differently, so it stays in the copy.
    PlayerHooks::trimCloudUser.Add("DiningCar",
                                   [](ZQKVDataBase& copy) { GUserData::DeleteKeyByPrefix(copy, "KEY_DINING"); });
}
