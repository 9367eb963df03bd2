// Boosters and continues, without the popups that sell them.

#include "framework/driver/DriverLine.h"
#include "level/engine/items/ZQ_FightUserData.h"
#include "level/engine/run/ZQ_FightManager.h"

namespace
{
void GiveAdBuff(DriverLine& line)
{
    ZQ_FightUserData::Instance().AddUserFightLevelItem(LevelType::Main, line.Int(0), line.Int(1), line.Int(2),
                                                       static_cast<Enum_CD0_GConfig_data>(line.Int(3)),
                                                       ZQ_FightUserData::AdBufSeconds);
}

Task<bool> TakeConditionOffer(BrokenCondition broken)
{
    co_await NextFrame();
    broken.useItem(/*watchAd=*/false, /*diamonds=*/0);
    co_return true;
}

void TakeOffers(DriverLine&)
{
    LevelHooks::conditionOffers.Clear();
    LevelHooks::conditionOffers.Add("Driver", TakeConditionOffer);
    LevelHooks::showEndOffer.Clear();
    LevelHooks::showEndOffer.Add("Driver", [](const EndOffer& offer) {
        offer.useItem(/*watchAd=*/false, /*diamonds=*/0);
        return true;
    });
}
} // namespace

PLUG_IN(ItemLines)
{
    driverCommands.Add("ad-buff", {"WORLD KITCHEN LEVEL ITEM", GiveAdBuff});
    driverCommands.Add("take offers", {"", TakeOffers});
}
