/*
 * Holds the look that a level start chooses, namely the seat layout and the currency icon, and
 * turns modes, goals and lose conditions into icon names. InitScreen and SetFightCoinIcon write to
 * one shared ScreenChoices, and the getters read from it until the next start writes again.
 */
#include "level/engine/run/ZQ_FightScreen.h"

#include "engine/drawing/Screen.h"
#include "framework/core/Singletons.h"
#include "level/engine/run/LevelHooks.h"
#include "popups/currency/CurrencyBar.h"

namespace
{
// What the last start of a level has chosen.
struct ScreenChoices
{
    // The default gives CustomerScaleConfig a valid layout even before the first InitScreen.
    const ZQ_CustomerPosCfg* layout = &ZQ_FightScreen::Cfg_IPhone;
    std::string eventCoinIcon; // empty in levels of the world map
};
ScreenChoices& Chosen() { return Singletons::The<ScreenChoices>(); }

std::string EventCoinIcon(LevelType type)
{
    switch (type)
    {
    case LevelType::Yacht:
    case LevelType::DiningCar: return "Assets/Duviriz/Act_Season/map/Sprites/coin_icon.png";
    case LevelType::Season: return LevelHooks::seasonCoinIcon();
    case LevelType::StarChefShow: return "Assets/Duviriz/Act_EndlessChallenge/Fight/Sprites/icon/icon.png";
    default: return {};
    }
}
} // namespace

bool ZQ_FightScreen::IsPad()
{
    constexpr float WidestPad = 1.61f;
    // A 4:3 screen has 1.33 and counts as a pad; a 16:9 screen has 1.78 and doesn't.
    return Screen::Aspect() < WidestPad;
}

void ZQ_FightScreen::InitScreen() { Chosen().layout = IsPad() ? &Cfg_IPad : &Cfg_IPhone; }
const ZQ_CustomerPosCfg& ZQ_FightScreen::CustomerScaleConfig() { return *Chosen().layout; }

// ---- icons

std::string ZQ_FightScreen::IconAddress(const std::string& name)
{
    // An empty name stays empty, so a value without an icon doesn't turn into a path that ends in
    // "/.png".
    return name.empty() ? "" : "Assets/Duviriz/RidurovOzaze/UI/Sprite/icon/" + name + ".png";
}

std::string ZQ_FightScreen::GetModeIconName(Enum_CF2_1_m mode)
{
    switch (mode)
    {
    case Enum_CF2_1_m::CustomerMode: return "customers_icon";
    case Enum_CF2_1_m::TimeMode: return "time_icon";
    }
    return "";
}

std::string ZQ_FightScreen::GetTargetIconName(Enum_CF2_1_t goal)
{
    switch (goal)
    {
    case Enum_CF2_1_t::EarnCoins: return "coin_icon";
    case Enum_CF2_1_t::EarnLikes: return "fabulous_icon";
    case Enum_CF2_1_t::ServeDishes: return "plate_icon";
    }
    return "";
}

std::string ZQ_FightScreen::GetConditionIconName(Enum_CF2_1_lc condition)
{
    // The names can't be put together from their parts, as the order varies: Burnt_Trash has the
    // dustbin before the cook.
    switch (condition)
    {
    case Enum_CF2_1_lc::Angry: return "condition_guest";
    case Enum_CF2_1_lc::Burnt: return "condition_cook";
    case Enum_CF2_1_lc::Trash: return "condition_dustbin";
    case Enum_CF2_1_lc::Angry_Burnt: return "condition_guest_cook";
    case Enum_CF2_1_lc::Angry_Trash: return "condition_guest_dustbin";
    case Enum_CF2_1_lc::Burnt_Trash: return "condition_dustbin_cook";
    case Enum_CF2_1_lc::Angry_Burnt_Trash: return "condition_guest_dustbin_cook";
    default: return "";
    }
}

void ZQ_FightScreen::SetFightCoinIcon(LevelType type) { Chosen().eventCoinIcon = EventCoinIcon(type); }
bool ZQ_FightScreen::ShowFightCoinIcon() { return Chosen().eventCoinIcon.empty(); }

const Sprite* ZQ_FightScreen::GetFightCoinIcon()
{
    const std::string& own = Chosen().eventCoinIcon;
    if (!own.empty()) return Sprite::Load(Sprite::Exists(own) ? own : IconAddress("coin_icon"));
    // In a level of the world map the currency bar knows the coin of the current world. If there
    // is no bar, or it has no icon, the general coin is loaded.
    const CurrencyBar* bar = CurrencyBar::Instance();
    const Sprite* coin = bar ? bar->GetCurrentWorldCoinIcon() : nullptr;
    return coin ? coin : Sprite::Load(IconAddress("coin_icon"));
}
