// Gives levels their offers to play on.

#include "level/engine/run/LevelHooks.h"
#include "level/popups/continue/ZQ_Popup_Condition.h"
#include "level/popups/continue/ZQ_Popup_End.h"

namespace
{
// Shows one offer popup in its turn and reports whether there was a dialog at all. The two
// functions below turn a broken condition or a level's end into the shared answers and pick the
// popup type, and the plug-in adds them to the level's hooks.
template <class Popup>
Task<bool> ShowOffer(ContinueOffer::Data answers)
{
    co_return co_await ZQUIDialogManager::ShowDialog<Popup>(answers, ZQUIDialogManager::WhenBusy::WaitForTurn) !=
        nullptr;
}

Task<bool> OfferSecondChance(const BrokenCondition& broken)
{
    // ShowOffer takes this by value, so its coroutine keeps its own copy after this function has
    // returned.
    const ContinueOffer::Data answers{broken.useItem, broken.giveUp};
    switch (broken.type)
    {
    case Enum_CF2_1_lc::Angry: return ShowOffer<ZQ_Popup_Condition_Guest>(answers);
    case Enum_CF2_1_lc::Burnt: return ShowOffer<ZQ_Popup_Condition_Overcooked>(answers);
    // Any type other than Angry and Burnt gets the popup for trashed food.
    default: return ShowOffer<ZQ_Popup_Condition_Trashed>(answers);
    }
}

Task<bool> OfferExtension(const EndOffer& end)
{
    const ContinueOffer::Data answers{end.useItem, end.giveUp};
    // Only TimeMode sells more time; every other mode offers more customers.
    return end.mode == Enum_CF2_1_m::TimeMode ? ShowOffer<ZQ_Popup_End_Time>(answers)
                                              : ShowOffer<ZQ_Popup_End_Guest>(answers);
}
} // namespace

PLUG_IN(ContinueOffers)
{
    LevelHooks::conditionOffers.Add("Popup", OfferSecondChance);
    LevelHooks::endOffers.Add("Popup", OfferExtension);
}
