// What the candy factory adds to the levels and to the popups around them.

#include "events/collection/candy_factory/CDFDataManager.h"
#include "events/collection/candy_factory/map/CDFFloatItem.h"
#include "level/engine/run/ZQ_FightManager.h"
#include "level/popups/event_icons/ZQ_ActFightLeftIcon.h"
#include "level/popups/leave/CollectionCheck.h"
#include "level/view/events/ZQ_FightOrderActIcon.h"
#include "ui/dialogs/ZQUIDialogManager.h"

namespace
{
constexpr int CandyRowId = 1400046;
constexpr const char* EventName = "CandyFactory";

// The level is asked first, so outside flag levels the schedule isn't consulted at all.
bool DropsCandies() { return TheLevel().LevelParams().isFlagLevel && TheCandies().IsActAvailable(); }

class ZQ_Popup_LeftIcon_CDF final : public ZQ_Popup_LeftIcon
{
    void OnActCallback(PopupDataConfig*) override
    {
        // Has to come before the touch, which opens a popup of its own that this call would
        // otherwise close as well.
        ZQUIDialogManager::OnCloseAllDialog();
        CDFFloatItem::SimulatedTouch();
    }
};

using ZQ_ActFightConfirmCheck_CDF = CollectionCheck<ZQ_FightActType::CandyFactory>;
} // namespace

// Hooks the event into the level in four places: the collected candies, the icon on the order
// bubbles, the left icon of the popups and the check on leaving. The callbacks read the event's
// state when they are asked, so joining or ending the event needs no new registration.
PLUG_IN(CandyFactoryLevel)
{
    const auto isAvailable = [] { return TheCandies().IsActAvailable(); };
    // Availability here means that the event runs and the player has joined; the flag level is
    // tested only for the order icon, in DropsCandies.
    LevelHooks::collections.Add(EventName, {.actType = ZQ_FightActType::CandyFactory,
                                            .countType = ZQEnum_ActCollectType::Candy,
                                            .isAvailable = isAvailable,
                                            .canDouble = true,
                                            .counter = "Assets/Duviriz/Act_CDF/Fight/Prefab/ActTopbarIcon.prefab",
                                            .icon = "Assets/Duviriz/Act_CDF/map/Sprites/sweets_icon.png",
                                            .rewardType = ZQ_RewardType::CandyFactoryCandy,
                                            .credit = [](int candies) {
                                                // Raises the total and the count for the map's icon
                                                // together, so the candies count towards milestones
                                                // at once and are shown on the map later.
                                                TheCandies().IncreaseCandy(candies);
                                                return true;
                                            }});
    // The customer isn't looked at: when DropsCandies holds, any order qualifies for the icon.
    LevelHooks::orderIcons.Add(EventName, {.prefab = "Assets/Duviriz/Act_CDF/Fight/Prefab/ActOrderIcon.prefab",
                                           .anchor = LevelHooks::OrderIcon::Anchor::P1,
                                           .isShownFor = [](const ZQ_Customer&) { return DropsCandies(); }});
    ZQ_ActFightLeftIcon::events.Add(
        EventName, {.rowId = CandyRowId, .add = AddLeftIcon<ZQ_Popup_LeftIcon_CDF>, .isOffered = isAvailable});
    // The left icon and this check use the same row id, so both follow when CandyRowId changes.
    LeaveChecks::Add<ZQ_ActFightConfirmCheck_CDF>(CDFDataManager::RowName, CandyRowId);
}
