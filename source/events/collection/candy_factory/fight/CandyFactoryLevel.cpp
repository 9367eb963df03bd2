// What the candy factory adds to the levels and to the popups around them.

#include "events/collection/candy_factory/CDFDataManager.h"
#include "events/collection/candy_factory/map/CDFFloatItem.h"
#include "level/engine/run/ZQ_FightManager.h"
#include "level/popups/event_icons/ZQ_ActFightLeftIcon.h"
#include "level/popups/leave/LeaveChecks.h"
#include "level/popups/win/WinHooks.h"
#include "level/view/events/ZQ_FightOrderActIcon.h"
#include "level/view/events/ZQ_FightTopActBar.h"
#include "ui/dialogs/ZQUIDialogManager.h"

namespace
{
constexpr int CandyRowId = 1400046;
constexpr const char *EventName = "CandyFactory", *CandyPicture = "Assets/Duviriz/Act_CDF/map/Sprites/sweets_icon.png";

bool DropsCandies() { return TheLevel().LevelParams().isFlagLevel && TheCandies().IsActAvailable(); }

class ZQ_Popup_LeftIcon_CDF final : public ZQ_Popup_LeftIcon
{
    void OnActCallback(PopupDataConfig*) override
    {
        ZQUIDialogManager::OnCloseAllDialog();
        CDFFloatItem::SimulatedTouch();
    }
};

struct ZQ_ActFightConfirmCheck_CDF final : ZQ_ActFightConfirmCheck
{
    using ZQ_ActFightConfirmCheck::ZQ_ActFightConfirmCheck;
    LostItems OnCheckActConfirmLostItem() const override
    {
        const ZQ_FightDataManager* run = TheLevel().FightData();
        const int candies =
            run && TheLevel().LevelParams().isFlagLevel ? run->GetActDataCount(ZQ_FightActType::CandyFactory) : 0;
        if (candies < 1) return {};
        return {{.Icon = CandyPicture, .Count = candies}};
    }
};
} // namespace

PLUG_IN(CandyFactoryLevel)
{
    const auto isAvailable = [] { return TheCandies().IsActAvailable(); };
    LevelHooks::collections.Add(EventName, {.actType = ZQ_FightActType::CandyFactory,
                                            .countType = ZQEnum_ActCollectType::Candy,
                                            .isAvailable = isAvailable,
                                            .canDouble = true});
    LevelHooks::counters.Add(EventName, {.actType = ZQ_FightActType::CandyFactory,
                                         .prefab = "Assets/Duviriz/Act_CDF/Fight/Prefab/ActTopbarIcon.prefab"});
    LevelHooks::orderIcons.Add(EventName, {.prefab = "Assets/Duviriz/Act_CDF/Fight/Prefab/ActOrderIcon.prefab",
                                           .anchor = LevelHooks::OrderIcon::Anchor::P1,
                                           .isShownFor = [](const ZQ_Customer&) { return DropsCandies(); }});
    WinHooks::collections.Add(EventName, {.actType = ZQ_FightActType::CandyFactory,
                                          .icon = CandyPicture,
                                          .rewardType = ZQ_RewardType::CandyFactoryCandy,
                                          .credit = [](int candies) { TheCandies().IncreaseCandy(candies); }});
    ZQ_ActFightLeftIcon::events.Add(
        EventName, {.rowId = CandyRowId, .add = AddLeftIcon<ZQ_Popup_LeftIcon_CDF>, .isOffered = isAvailable});
    LeaveChecks::Add<ZQ_ActFightConfirmCheck_CDF>(CDFDataManager::RowName, CandyRowId);
}
