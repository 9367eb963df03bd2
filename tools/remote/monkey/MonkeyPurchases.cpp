// How the monkey spends real money.

#include "Finger.h"
#include "View.h"
#include "account/login/UIPopup_AccountSync.h"
#include "boot/SMainStart.h"
#include "engine/base/Format.h"
#include "engine/scene/Scene.h"
#include "map/hub/MapMainUI.h"
#include "monkey/Monkey.h"
#include "presentation/input/GlobalEventInterrupter.h"
#include "services/InAppBillingManager.h"
#include "tutorial/overlay/ZQ_Guide.h"

namespace
{
using Lines = MonkeyMove::Lines;

// In the game, at whose beginning there is nothing to buy, and not below a question, a lesson or a loading screen, which cover all.
bool CanBuy()
{
    return !Scene::Current().Find<SMainStart>() && !ZQUIDialogManager::GetDialog<UIPopup_AccountSync>() &&
           !ZQ_Guide::Active() && !GlobalEventInterrupter::IsEventInterrupted() &&
           !libmediation::InAppBillingManager::Instance().isSheetOpen();
}

// On the page that is shown. Its answer is the test store's sheet, on which only two buttons can be tapped.
Lines TapAPrice(Dice& dice)
{
    std::vector<Node*> prices = Finger::Targets();
    std::erase_if(prices, [](const Node* target) { return target->Name().find("price") == std::string::npos; });
    return prices.empty() ? Lines{} : Lines{Monkey::TapLine(*dice.OneOf(prices))};
}

// Also what no page has shown yet.
Lines BuyAnything(Dice& dice)
{
    return CanBuy() ? Lines{Format("store buy-any {0}", dice.Between(0, 999)), "run 0.5"} : Lines{};
}

// On the map, where the settings are.
bool CanRestore() { return MapMainUI::Instance() && CanBuy(); }

Lines Restore(Dice&) { return CanRestore() ? Lines{"store restore"} : Lines{}; }

Lines RedeemACode(Dice& dice)
{
    constexpr const char* Codes[] = {"BONAPPETIT", "MAGICKITCHEN", "ONTHEHOUSE"};
    return CanRestore() ? Lines{Format("redeem {0}", dice.OneOf(Codes))} : Lines{};
}
} // namespace

PLUG_IN(MonkeyPurchases)
{
    monkeyMoves.Add("price", {4, TapAPrice});
    monkeyMoves.Add("buy", {3, BuyAnything});
    monkeyMoves.Add("restore", {1, Restore});
    monkeyMoves.Add("code", {1, RedeemACode});
}
