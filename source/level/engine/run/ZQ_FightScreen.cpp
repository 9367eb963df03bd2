#include "level/engine/run/ZQ_FightScreen.h"

#include "engine/drawing/Screen.h"
#include "framework/core/Singletons.h"

namespace
{
constexpr ZQ_CustomerPosCfg Cfg_IPhone{
    .CInLeft = -11.7f,
    .CInRight = 10.2f,
    .CPos1_X = -3.85f,
    .CPos2_X = -1.45f,
    .CPos3_X = 0.95f,
    .CPos4_X = 3.35f,
    .CPos_Y = 0.8f,
    .OrderScale = {0.95f, 0.95f},
    .OrderOffX = 0.3f,
    .OrderY = 0.045f,
    .ItemRightY = -288,
    .ItemRightScale = 1,
};
constexpr ZQ_CustomerPosCfg Cfg_IPad{
    .CInLeft = -8.6f,
    .CInRight = 8,
    .CPos1_X = -3.579f,
    .CPos2_X = -1.577f,
    .CPos3_X = 0.428f,
    .CPos4_X = 2.44f,
    .CPos_Y = 0.8f,
    .OrderScale = {1.1f, 1.1f},
    .OrderOffX = 0.175f,
    .OrderY = 0.15f,
    .ItemRightY = -245,
    .ItemRightScale = 0.85f,
};

struct Layout
{
    const ZQ_CustomerPosCfg* chosen = &Cfg_IPhone;
};

std::string IconAddress(std::string_view name)
{
    return name.empty() ? "" : "Assets/Duviriz/RidurovOzaze/UI/Sprite/icon/" + std::string(name) + ".png";
}
} // namespace

bool ZQ_FightScreen::IsPad()
{
    constexpr float WidestPad = 1.61f;
    return Screen::Aspect() < WidestPad;
}

void ZQ_FightScreen::InitScreen() { Singletons::The<Layout>().chosen = IsPad() ? &Cfg_IPad : &Cfg_IPhone; }
const ZQ_CustomerPosCfg& ZQ_FightScreen::CustomerScaleConfig() { return *Singletons::The<Layout>().chosen; }

std::string ZQ_FightScreen::GetModeIconAddress(Enum_CF2_1_m mode)
{
    switch (mode)
    {
    case Enum_CF2_1_m::CustomerMode: return IconAddress("customers_icon");
    case Enum_CF2_1_m::TimeMode: return IconAddress("time_icon");
    }
    return "";
}

std::string ZQ_FightScreen::GetTargetIconAddress(Enum_CF2_1_t goal)
{
    switch (goal)
    {
    case Enum_CF2_1_t::EarnCoins: return IconAddress("coin_icon");
    case Enum_CF2_1_t::EarnLikes: return IconAddress("fabulous_icon");
    case Enum_CF2_1_t::ServeDishes: return IconAddress("plate_icon");
    }
    return "";
}

std::string ZQ_FightScreen::GetConditionIconAddress(Enum_CF2_1_lc condition)
{
    constexpr std::string_view Names[] = {"",
                                          "condition_guest",
                                          "condition_cook",
                                          "condition_dustbin",
                                          "condition_guest_cook",
                                          "condition_guest_dustbin",
                                          "condition_dustbin_cook",
                                          "condition_guest_dustbin_cook"};
    const auto index = static_cast<std::size_t>(condition);
    return index < std::size(Names) ? IconAddress(Names[index]) : "";
}

const Sprite* ZQ_FightScreen::GetFightCoinIcon(LevelType type)
{
    std::string address;
    switch (type)
    {
    case LevelType::Main:
    case LevelType::Pink: break;
    case LevelType::Yacht:
    case LevelType::DiningCar: address = "Assets/Duviriz/Act_Season/map/Sprites/coin_icon.png"; break;
    case LevelType::Season: address = "Assets/Duviriz/Act_Season/map/Sprites/icon_activity.png"; break;
    case LevelType::StarChefShow: address = "Assets/Duviriz/Act_EndlessChallenge/Fight/Sprites/icon/icon.png"; break;
    }
    return Sprite::Load(Sprite::Exists(address) ? address : IconAddress("coin_icon"));
}
