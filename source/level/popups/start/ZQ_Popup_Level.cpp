/*
 * Turns a level of the map into a start popup and draws what such a level has beyond the base.
 * Show works out the star, loads the kitchen's tables and opens the dialog only if a row is found.
 * From then on the overrides call the base first and add their own part from `data`: the title's
 * wording once in OnStart, the stars, marks and upgrade button at each update. The registrations
 * add the popup and two themed samples of it to the screens.
 */
#include "level/popups/start/ZQ_Popup_Level.h"

#include "config/Enum_CD0_GConfig_data.h"
#include "framework/core/ZQDebug.h"
#include "level/engine/items/FirstMagicHat.h"
#include "level/engine/run/ZQ_DynamicDifficulty.h"
#include "level/popups/upgrades/ZQ_Popup_Upgrade.h"
#include "level/popups/widgets/ZQ_Com_LevelStar.h"
#include "map/progress/MapDataManager.h"
#include "player/PlayerHooks.h"
#include "player/stores/UserItems.h"

namespace
{
// The level that unlocks the magic hat comes with one.
bool BringsMagicHat(const ZQ_FightManager::Level& level)
{
    // Only the first star counts, so playing the same level again for a later star brings no
    // second hat.
    const LevelPlace place{level.worldId, level.kitchenId, level.level};
    return place == UserItems::GetItemUnlockLevel(UserItems::Item::MagicHat) && level.star == 1;
}

// The sample in another theme.
Task<> ShowThemedSample(LevelType type, Enum_CF2_1_lt difficulty)
{
    ZQ_Popup_Level::Data sample = ZQ_Popup_Level::Sample();
    sample.level.params.type = type;
    sample.level.row.lt = difficulty;
    co_await ZQUIDialogManager::ShowDialog<ZQ_Popup_Level>(sample);
}

void AddTheme(std::string_view name, LevelType type, Enum_CF2_1_lt difficulty)
{
    // The popup's own entry must be registered by now, because it is copied here; only the name
    // and the way to show it differ.
    ScreenClass screen = *Screens::all.Find("ZQ_Popup_Level");
    screen.name = name;
    screen.show = [=] { return ShowThemedSample(type, difficulty); };
    Screens::Add(screen);
}
} // namespace

REGISTER_DIALOG(ZQ_Popup_Level);
PLUG_IN(StartPopupThemes)
{
    AddTheme("ZQ_Popup_Level.Hard", LevelType::Main, Enum_CF2_1_lt::MainHard);
    AddTheme("ZQ_Popup_Level.Pink", LevelType::Pink, Enum_CF2_1_lt::Main);
}

ZQ_Popup_Level::Data ZQ_Popup_Level::Sample()
{
    const CF2_1 row{.m = Enum_CF2_1_m::CustomerMode,
                    .t = Enum_CF2_1_t::EarnCoins,
                    .m1_Real = 13,
                    .t1_Real = 330,
                    .lc_Real = Enum_CF2_1_lc::Burnt};
    // The title gets 13 and 2 from this. World and kitchen keep their defaults.
    return {.level = {{.level = 13, .star = 2}, row}, .number = 13};
}

Task<std::shared_ptr<ZQ_Popup_Level>> ZQ_Popup_Level::Show(const MapLevelConfig& cfg, ZQ_FightLevelParams levelParams)
{
    if (cfg.IsAfterLatestLevel()) co_return nullptr;
    // With no star earned this offers star 1, with one earned star 2. A pink level skips the
    // count.
    const int star = levelParams.type == LevelType::Pink ? MapLevelConfig::MaxStars : cfg.GetCurrentStarNum() + 1;
    // The title uses the map's numbering, while the tables are searched by the level's number
    // within its kitchen.
    const int number = cfg.level;
    const ZQ_FightManager::Level place{cfg.world_id, cfg.kitchen, cfg.kitchen_level, star};
    levelParams.isBlueLevel = cfg.IsBlueLevel();
    ZQDebug::Log(Format("[{0}]{1}-{2}-{3}({4}) - {5}", NameOf(levelParams.type), place.worldId, place.kitchenId,
                        place.level, star, number));

    // Everything needed from `cfg` is read before this wait, so the reference needn't stay valid
    // beyond it.
    const auto kitchen = co_await LoadKitchen(place.worldId, place.kitchenId, levelParams.type);
    const CF2_1* row = kitchen->GetLevelConfigByLevelStar(place.level, star);
    if (!row)
    {
        ZQDebug::LogError(Format("关卡配置错误：wid={0}, kitchenId={1}, level={2}, star={3}", place.worldId,
                                 place.kitchenId, place.level, star));
        co_return nullptr;
    }
    // The row is copied into the popup's data, which therefore doesn't depend on `kitchen`,
    // released when this coroutine ends.
    co_return co_await ZQUIDialogManager::ShowDialog<ZQ_Popup_Level>({{place, *row, levelParams}, number});
}

const MapLevelConfig* ZQ_Popup_Level::MapLevel() const
{
    const ZQ_FightManager::Level& place = data.level.place;
    return MapDataManager::Instance().GetLevelCfg(place.worldId, place.kitchenId, place.level);
}

Node* ZQ_Popup_Level::Guide_StarKey2() const { return m_LevelStar->Guide_StarKey2(); }

void ZQ_Popup_Level::Bind(Binder& b)
{
    LevelStartPopup::Bind(b);
    b.Node("Bg/extra_icon", m_extra_icon);
    b.Node("Bg/diff", m_diff);
    b.Node("Bg/Star", m_LevelStar);
    // The base attaches the click to this same node; the reference is kept for the tutorial.
    b.Node("Bg/BtnGroup/btn_play", m_btn_play);
    b.Node("Bg/BtnGroup/btn_upgrade", m_btn_upgrade);
    b.Node("Bg/BtnGroup/btn_upgrade/hint_upgrade", m_pop_upgrade);
    b.Button("Bg/BtnGroup/btn_upgrade", this, &ZQ_Popup_Level::OnShowUpgrade);
}

void ZQ_Popup_Level::OnStart()
{
    constexpr int MainTitle = 9301001, PinkTitle = 9301029;
    LevelStartPopup::OnStart();
    m_text_level->OnSetLanCfgId(data.level.Type() == LevelType::Pink ? PinkTitle : MainTitle);
    m_LevelStar->Init();
}

void ZQ_Popup_Level::OnShow()
{
    LevelStartPopup::OnShow();
    ZQ_DynamicDifficulty::Instance().Init();
}

void ZQ_Popup_Level::OnUpdateUI()
{
    LevelStartPopup::OnUpdateUI();
    UpdateStars();
    UpdateUpgradeButton();
}

void ZQ_Popup_Level::UpdateStars()
{
    constexpr float StarsHeight = 172, StarsHeightUnderBadge = 158;
    // Pink wins over hard, so the two marks never appear together. Pink shows its icon and no
    // stars; hard shows its badge, with the stars lowered from 172 to 158.
    const bool isPink = data.level.Type() == LevelType::Pink, isHard = !isPink && data.level.IsHard();
    m_extra_icon->SetActive(isPink);
    m_diff->SetActive(isHard);
    m_LevelStar->GetNode().SetActive(!isPink);
    m_LevelStar->GetNode().SetAt({0, isHard ? StarsHeightUnderBadge : StarsHeight});
    m_LevelStar->OnUpdateUI(data.level.place.star, MapLevel());
}

// The first levels do without upgrades, until the player has come further in a kitchen.
void ZQ_Popup_Level::UpdateUpgradeButton()
{
    constexpr int LastWithout = 4;
    const ZQ_FightManager::Level& place = data.level.place;
    const bool isFirst = place.worldId == 1 && place.kitchenId == 1 && place.level <= LastWithout;
    const bool isBeginner = PlayerHooks::latestLevel().level <= LastWithout;
    // Hidden only when all three hold: a main level, one of 1-1-1 to 1-1-4, and a latest level
    // numbered 4 or less. Replaying 1-1-2 with 1-1-5 as the latest shows the button, since 5 is
    // past the limit.
    m_btn_upgrade->SetActive(data.level.Type() != LevelType::Main || !isFirst || !isBeginner);
    // The hint is a child of the button, so it stays unseen while the button is hidden, whatever
    // is set here.
    m_pop_upgrade->SetActive(KitchenUpgrades::IsAdvised(data.level.row, place.worldId, place.kitchenId));
}

void ZQ_Popup_Level::OnShowed()
{
    LevelStartPopup::OnShowed();
    // The steps get a reference to this popup, so they are asked only if it has survived until it
    // is fully shown.
    if (!IsDestory() && data.level.Type() == LevelType::Main && data.level.place.worldId == 1) guides(*this);
}

void ZQ_Popup_Level::OnPlay()
{
    if (BringsMagicHat(data.level.place)) GiveFirstMagicHat();
}

void ZQ_Popup_Level::OnShowUpgrade()
{
    ZQ_Popup_Upgrade::Show({.level = data.level.place, .levelType = data.level.Type()});
}
