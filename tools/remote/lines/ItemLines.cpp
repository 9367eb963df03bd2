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

// Takes the offer by value, so the coroutine keeps its own copy while it waits for the next frame.
// A reference could outlast the offer it points to.
template <class Offer>
Task<bool> Take(Offer offer)
{
    co_await NextFrame();
    offer.useItem(/*watchAd=*/false, /*diamonds=*/0);
    co_return true;
}

void TakeOffers(DriverLine&)
{
    // Clearing both lists first leaves "Driver" as the one entry in each, also when the line runs
    // twice. Nothing here puts the former entries back.
    LevelHooks::conditionOffers.Clear();
    LevelHooks::conditionOffers.Add("Driver", Take<BrokenCondition>);
    LevelHooks::endOffers.Clear();
    LevelHooks::endOffers.Add("Driver", Take<EndOffer>);
}
} // namespace

PLUG_IN(ItemLines)
{
    driverCommands.Add("ad-buff", {"WORLD KITCHEN LEVEL ITEM", GiveAdBuff});
    driverCommands.Add("take offers", {"", TakeOffers});
}
