/*
 * Builds the state of one run from the kitchen's tables and the player's stored upgrades, and then
 * answers for its devices, foods and customers. Init copies the level's row first, since the later
 * steps and their log messages read it. Progress, difficulty and devices can fail the run, while
 * missing prices or timings fall back to defaults. Levels of devices and foods are raised in
 * several passes that never lower them. ApplyDynamicDifficulty belongs after Init, which would
 * overwrite its changes to patience, burning and the clock.
 */
#include "level/engine/run/ZQ_FightDataManager.h"

#include "engine/base/Format.h"
#include "engine/base/Random.h"
#include "framework/core/ZQDebug.h"
#include "level/engine/run/ZQ_DynamicDifficultyData.h"
#include "level/engine/tables/CF0_6.h"
#include "level/engine/tables/CF0_7.h"
#include "player/stores/GUserFightData.h"
#include "presentation/sound/Enum_CD11_Sounds.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"

// ---- set-up

ZQ_FightDataStatus ZQ_FightDataManager::Init(std::shared_ptr<ZQ_FightConfig> config, int lv, int star,
                                             const ZQ_FightChoices& choices)
{
    m_config = std::move(config);
    m_LevelType = choices.type;
    // A level handed in with the choices takes precedence over the table. The pointer is needed
    // only until the row is copied below.
    const CF2_1* level = choices.level ? &*choices.level : m_config->GetLevelConfigByLevelStar(lv, star);
    if (!level)
    {
        ZQDebug::LogError(
            Format("[{0}-{1}-{2}-{3}],关卡配置数据未找到！", m_config->WorldId, m_config->KitchenId, lv, star));
        return ZQ_FightDataStatus::Failed;
    }
    m_LevelCfg = *level;
    // Stops at the first failure, which has already been logged by its step.
    if (!InitProgress() || !InitDifficulty() || !InitDevices()) return ZQ_FightDataStatus::Failed;
    InitPrices();
    InitFastServe();
    InitBurning();
    InitFoods();
    // The upgrades change only devices and foods that are already there, so they follow
    // InitDevices and InitFoods.
    if (m_LevelType == LevelType::Main || m_LevelType == LevelType::Pink) ApplyUpgrades();
    if (m_LevelType == LevelType::Yacht || m_LevelType == LevelType::Season) ApplyAdvisedUpgrades();
    ApplyMinimumLevels();
    m_boosters.InitUsingItemList(choices.boosters, m_LevelType);
    m_config->InitDynamicParam();
    Visual_OnInit();
    return ZQ_FightDataStatus::Success;
}

// Reads the config and the level's row, so it is of use only once Init has set both.
std::string ZQ_FightDataManager::WithLevel(std::string_view message) const
{
    return Format("[{0}-{1}-{2}],{3}", m_config->KitchenId, m_LevelCfg.lv, m_LevelCfg.s, message);
}

bool ZQ_FightDataManager::InitProgress()
{
    constexpr float UntilTheClockIsSeen = 0.8f;
    // Replaces the whole struct, so nothing of an earlier run remains, such as its number of
    // retries.
    m_progress = {.Target = m_LevelCfg.t1_Real};
    switch (m_LevelCfg.m)
    {
    case Enum_CF2_1_m::TimeMode:
        // A limit of 60 starts at 60.8, and the extra is used up before the clock falls below 60.
        m_progress.SecondsLeft = static_cast<float>(m_LevelCfg.m1_Real) + UntilTheClockIsSeen;
        return true;
    case Enum_CF2_1_m::CustomerMode: m_progress.GuestsToCome = m_progress.GuestsShown = m_LevelCfg.m1_Real; return true;
    }
    // Reached only with a value outside the enum, since both modes return above.
    ZQDebug::LogError(WithLevel(Format("配置模式数据错误！{0}", static_cast<int>(m_LevelCfg.m))));
    return false;
}

// The rows for patience and arrivals are required. Those for the first customer and the walking
// speed are optional, and without them the arrivals row and the speeds stay as they were.
bool ZQ_FightDataManager::InitDifficulty()
{
    const auto fail = [this](std::string_view message) {
        ZQDebug::LogError(WithLevel(message));
        return false;
    };
    const CF1::Helper& rows = m_config->m_CF1_Cfg;
    const CF1* patience = rows.GetParam1(m_LevelCfg.patienceKey);
    if (!patience) return fail("关卡耐心难度配置数据未找到！");
    m_CfgMode1 = *patience;
    // After the copy to m_CfgMode1, whose percentages this uses.
    SetPatienceSeconds(patience->PatienceSeconds());
    _PatienceOverflow = patience->PatienceMayOverflow();

    const CF1* arrivals = rows.GetParam2(m_LevelCfg.arrivalsKey);
    if (!arrivals) return fail("关卡顾客刷新难度配置数据未找到！");
    m_CfgMode2 = *arrivals; // a copy: levels that share the row differ in their first customer's delay
    if (const CF1* first = rows.GetFirstCustomer(m_LevelCfg.firstCustomerKey)) m_CfgMode2.TakeFirstDelay(*first);
    if (const CF1* speed = rows.GetCustomerSpeedCfg(m_LevelCfg.walkingSpeedKey))
    {
        _CustomerSpeedMin = speed->LeastSpeed();
        _CustomerSpeedMax = speed->MostSpeed();
    }

    m_CfgMode3 = rows.GetParam3(m_LevelCfg.fixedGroupsKey);
    m_CfgMode4 = rows.GetParam3(m_LevelCfg.randomGroupsKey);
    const bool namesGroups = m_LevelCfg.fixedGroupsKey > 0 || m_LevelCfg.randomGroupsKey > 0;
    // A level may name one kind of group or none at all. It fails only if it names some and
    // neither key finds rows.
    if (namesGroups && m_CfgMode3.empty() && m_CfgMode4.empty()) return fail("关卡顾客固定/随机池配置数据未找到！");
    return true;
}

// Keeps the two thresholds in proportion to the whole: 40 seconds with 50 and 25 percent give 20
// and 10. Call it for any change of patience, or they will still belong to the old value.
void ZQ_FightDataManager::SetPatienceSeconds(int seconds)
{
    _PatienceSeconds = seconds;
    _PatienceGoodSeconds = seconds * m_CfgMode1.LikePercent() / 100;
    _PatienceFoodSeconds = seconds * m_CfgMode1.DishPercent() / 100;
}

// Shifts the values of Init for one run. The table holds plain amounts and the band decides the
// sign: with 5 seconds of patience, 40 becomes 45 in an easier band and 35 in the harder one.
void ZQ_FightDataManager::ApplyDynamicDifficulty(const ZQ_DynamicDifficultyData& adjustment)
{
    constexpr int LeastSeconds = 1;
    const int sign = adjustment.IsEasier() ? 1 : -1;
    SetPatienceSeconds(_PatienceSeconds + sign * adjustment.Patience);
    // After SetPatienceSeconds, which computes this threshold anew and would drop the extra.
    _PatienceFoodSeconds += adjustment.PatienceAdd;
    if (const int least = std::max(adjustment.PatienceLimit, LeastSeconds); _PatienceSeconds < least)
        SetPatienceSeconds(least);
    // The highest of the three counts: 10 seconds less 4 with a limit of 7 gives 7. Without a
    // limit at least one second remains.
    _Cook2TimeSeconds =
        std::max({_Cook2TimeSeconds + sign * adjustment.CookTime, adjustment.CookTimeLimit, LeastSeconds});

    // Added without the sign, and only where there is a clock.
    if (IsTimeMode()) m_progress.SecondsLeft += static_cast<float>(adjustment.ModeTime);
    // The combo time and the extra coins matter only where coins are the goal, so other goals
    // leave them alone.
    if (m_LevelCfg.t != Enum_CF2_1_t::EarnCoins) return;
    m_comboSecondsAdd = adjustment.ComboTime;
    _cookPriceExAdd = adjustment.CoinAdd;
}

void ZQ_FightDataManager::InitPrices()
{
    // An amount of 0 or less in a table means that it sets no price, and the earlier one stays.
    const auto replace = [](int& price, int by) {
        if (by > 0) price = by;
    };
    if (const CF0_7* row = CF0_7::Helper::DataInstance().GetComboConfig(m_config->WorldId, m_config->KitchenId))
    {
        replace(Combo3Coin, row->Combo3);
        replace(Combo4Coin, row->Combo4);
        replace(Combo5Coin, row->Combo5);
        replace(_cookPriceFood, row->FoodPrice);
        replace(_cookPriceGood, row->GoodPrice);
    }
    // After the combo row, so that the kitchen's own dish prices override the general ones.
    if (const CF1* row = m_config->m_CF1_Cfg.GetCfg(Enum_CF1_p::DishPriceForDishGoal))
        replace(_cookPriceFood, row->Coins());
    if (const CF1* row = m_config->m_CF1_Cfg.GetCfg(Enum_CF1_p::DishPriceForLikeGoal))
        replace(_cookPriceGood, row->Coins());
}

// A missing row isn't an error here: the field keeps the value it had, and the warning names it,
// rounded to whole seconds.
void ZQ_FightDataManager::InitFastServe()
{
    const auto read = [this](float& seconds, Enum_CF1_p kind, std::string_view name) {
        if (const CF1* row = m_config->m_CF1_Cfg.GetCfg(kind))
            seconds = row->FastServeSeconds();
        else
            ZQDebug::LogWarning(WithLevel(Format("{0} - 配置数据未找到！使用默认值{1}", name, std::lround(seconds))));
    };
    read(_customerOrderTriggerCD, Enum_CF1_p::FastServeInterval, "顾客上菜手速间隔时间");
    read(_customerOrderTriggerPatience, Enum_CF1_p::FastServePatience, "顾客上菜触发手速效果耐心值");
}

void ZQ_FightDataManager::InitBurning()
{
    constexpr int DefaultSeconds = 10; // with 0, everything would burn at once
    const CF1* row = m_config->m_CF1_Cfg.GetOvercookParam(m_LevelCfg.burningKey);
    _Cook2TimeSeconds = row ? row->BurnSeconds() : DefaultSeconds;
    // The run goes on with the default, unlike the missing rows in InitDifficulty.
    if (!row) ZQDebug::LogError(WithLevel(Format("关卡烤糊难度星级{0}配置数据未找到！", m_LevelCfg.burningKey)));
}

// The kitchen's initial devices, which may be locked (level 0), and those that the levels up to this one unlock.
bool ZQ_FightDataManager::InitDevices()
{
    for (const CF1* row : m_config->m_CF1_Cfg.InitialDevices()) RaiseDevice(row->DeviceOrFood(), row->Level());
    for (const CF2_1& level : m_config->m_CF2_1_Level.data)
    {
        // Pairs compare the level first and then the star: in a run of 3-1, the rows 2-3 and 3-1
        // count, and 3-2 is skipped.
        if (std::pair(level.lv, level.s) > std::pair(m_LevelCfg.lv, m_LevelCfg.s)) continue;
        // Only the first star of a level marks its devices as new. OnCheckUpgradeEffect later
        // shows the effect and clears the mark.
        const bool isNew = level.lv == m_LevelCfg.lv && m_LevelCfg.s == 1;
        for (const int device : level.UnlockDeviceList)
        {
            // Unlocks a device at level 0 and adds one that isn't there yet, but leaves one at
            // level 2 as it is.
            RaiseDevice(device, 1);
            if (isNew) GUserFightData::Instance().SetUpgradeEffect(m_config->WorldId, m_config->KitchenId, device);
        }
    }
    for (const auto& device : m_DeviceList)
    {
        // Looked up after all the raising above, so that the row fits the final level. A locked
        // device needs a row too, for level 0.
        device->Cfg = m_config->m_CF3_Device.GetDeviceByIdLv(device->Id, device->Lv);
        if (device->Cfg) continue;
        ZQDebug::LogError(WithLevel(Format("设备配置数据未找到！{0}-{1}", device->Id, device->Lv)));
        return false;
    }
    return true;
}

void ZQ_FightDataManager::InitFoods()
{
    for (const CF1* row : m_config->m_CF1_Cfg.InitialFoods()) RaiseFood(row->DeviceOrFood(), row->Level());
    for (const CF4& food : m_config->m_CF4_Food.data)
        if (!GetFoodById(food.id)) RaiseFood(food.id, 1);
}

// An upgrade's stars are the level of its devices and foods. It never adds a device that the run doesn't have.
void ZQ_FightDataManager::ApplyUpgrades()
{
    constexpr int HighestLv = 3;
    const int world = m_config->WorldId, kitchen = m_config->KitchenId;
    GUserFightData& player = GUserFightData::Instance();
    for (const CF6& upgrade : m_config->GetUpgradeConfigList())
    {
        const int stars = player.GetUpgradeStar(world, kitchen, upgrade.id);
        for (const int id : upgrade.UpgradeIdList())
        {
            // The upgrade's own stars are what counts. A different number stored for one of its
            // devices or foods is brought into line with them.
            if (const int stored = player.GetUpgradeTargetStar(world, kitchen, id); stored != stars)
            {
                ZQDebug::Log(Format("餐厅[{0}][修正]升级:{1},{2}->{3}星", NameOf(m_LevelType), id, stored, stars));
                player.SetUpgradeTargetStar(world, kitchen, id, stars, /*effect=*/true);
            }
            // Checked first because SetDeviceLvById would add a missing device. The cap applies to
            // the run alone: 5 stars are stored as 5 but played as level 3.
            if (GetDeviceById(id)) SetDeviceLvById(id, std::min(stars, HighestLv));
            if (GetFoodById(id)) SetFoodLvById(id, std::min(stars, HighestLv));
        }
    }
}

// Kitchens of these events have no upgrade screen, and no stars to buy: they come with all that their levels so far would have
// recommended.
void ZQ_FightDataManager::ApplyAdvisedUpgrades()
{
    GUserFightData::Instance().ClearAllUpgradeStar(m_config->WorldId, m_config->KitchenId);
    for (const UpgradeTipOrderCfg& tip : m_config->m_CF2_1_Level.UpgradeTipOrderCfgList)
    {
        // Tips for later levels are skipped in the same way as tips whose upgrade isn't found.
        const CF6* upgrade = tip.Lv <= m_LevelCfg.lv ? m_config->GetUpgradeConfigById(tip.Id) : nullptr;
        if (!upgrade) continue;
        for (const int id : upgrade->UpgradeIdList())
        {
            ZQDebug::Log(Format("[活动关卡][{0}]升级:{1},{2}星", tip.Id, id, tip.Star + 1));
            // Stars count from 0 here and levels from 1, so a tip with star 2 gives level 3. As
            // levels only rise, the order of the tips doesn't matter.
            if (GetDeviceById(id)) SetDeviceLvById(id, tip.Star + 1);
            if (GetFoodById(id)) SetFoodLvById(id, tip.Star + 1);
        }
    }
}

// Both loops write to the list they walk. That works because each id is already in it, so a level
// changes in place and nothing is inserted.
void ZQ_FightDataManager::ApplyMinimumLevels()
{
    const CF1::Helper& rows = m_config->m_CF1_Cfg;
    for (const auto& device : m_DeviceList) SetDeviceLvById(device->Id, rows.GetDeviceMinLv(device->Id));
    for (const auto& [id, food] : m_Foods) SetFoodLvById(id, rows.GetFoodMinLv(id));
}

// ---- presets

const CF2_2::Helper::Rows& ZQ_FightDataManager::LevelCfgDetailList() const
{
    return m_config->m_CF2_2_LevelCfg.GetLvCfgList(m_LevelCfg.id);
}

// Puts a dish in place before the run starts. The search only makes sure that there is a free
// slot, and the slot that AddFood returns is the one whose state is set.
void ZQ_FightDataManager::OnInitFoodBeforeStartFight(int deviceId, int foodId)
{
    const ZQ_DeviceTool* empty = FindDeviceToolStorage(deviceId, /*empty=*/true);
    if (!empty) return ZQDebug::LogError(Format("OnInitFoodBeforeStartFight,设备{0}未找到", deviceId));
    ZQ_DeviceTool* slot = empty->Device().AddFood(foodId, 1);
    if (!slot) return;
    using Status = ZQ_DeviceTool_Status;
    // A food that can go on cooking starts in that second stage, and any other one is shown as
    // done.
    slot->SetStatus(slot->GetFood()->CanCooking2() ? Status::Cooking2 : Status::Cooking1_Done);
    slot->OnUpdate(0.01f); // so that the slot and its bar show that state during the intro
}

// ---- devices and foods

ZQ_Device* ZQ_FightDataManager::GetDeviceById(int id) const
{
    const auto found = std::ranges::find(m_DeviceList, id, &ZQ_Device::Id);
    return found == m_DeviceList.end() ? nullptr : found->get();
}

// Gives 0 both for a locked device and for one that the run doesn't have. Use GetDeviceById to
// tell them apart.
int ZQ_FightDataManager::GetDeviceLvById(int id) const
{
    const ZQ_Device* device = GetDeviceById(id);
    return device ? device->Lv : 0;
}

void ZQ_FightDataManager::SetDeviceLvById(int id, int lv)
{
    // Only a higher level has any effect, and the row is read again so that it matches. A device
    // that isn't there counts as 0, so a level of 1 or more adds it.
    if (lv > GetDeviceLvById(id)) RaiseDevice(id, lv).Cfg = m_config->m_CF3_Device.GetDeviceByIdLv(id, lv);
}

// Adds the device if needed and never lowers its level. It doesn't touch Cfg, which the caller has
// to set for the new level.
ZQ_Device& ZQ_FightDataManager::RaiseDevice(int id, int lv)
{
    ZQ_Device* device = GetDeviceById(id);
    if (!device) device = m_DeviceList.emplace_back(std::make_unique<ZQ_Device>(id)).get();
    device->Lv = std::max(device->Lv, lv);
    return *device;
}

const ZQ_FoodCfg* ZQ_FightDataManager::GetFoodById(int id) const
{
    const auto found = m_Foods.find(id);
    return found == m_Foods.end() ? nullptr : &found->second;
}

int ZQ_FightDataManager::GetFoodLvById(int id) const
{
    const ZQ_FoodCfg* food = GetFoodById(id);
    return food ? food->Lv : 0;
}

void ZQ_FightDataManager::SetFoodLvById(int id, int lv)
{
    // Level 0 is ignored, so a food without a minimum level isn't added or changed.
    if (lv > 0) RaiseFood(id, lv);
}

// A new food counts as level 0 and takes the given level, while a known one keeps the higher of
// the two.
void ZQ_FightDataManager::RaiseFood(int id, int lv) { m_Foods[id] = {id, std::max(GetFoodLvById(id), lv)}; }

ZQ_DeviceTool* ZQ_FightDataManager::FindDeviceTool(int id) const
{
    const ZQ_Device* device = GetDeviceById(id);
    return device && !device->Tools().empty() ? device->Tools().front().get() : nullptr;
}

// The first slot with storage. With empty set, it also has to be free, so null can mean either no
// such device or no room.
ZQ_DeviceTool* ZQ_FightDataManager::FindDeviceToolStorage(int id, bool empty) const
{
    const ZQ_Device* device = GetDeviceById(id);
    if (!device) return nullptr;
    for (const auto& slot : device->Tools())
        if (slot->HaveStorage() && !(empty && slot->HaveFood())) return slot.get();
    return nullptr;
}

std::vector<ZQ_DeviceTool*> ZQ_FightDataManager::GetDeviceToolsWhereHaveFood(int foodId) const
{
    std::vector<ZQ_DeviceTool*> slots;
    for (const auto& device : m_DeviceList)
        std::ranges::copy(device->FindToolsHaveFood(foodId), std::back_inserter(slots));
    return slots;
}

// Picks the dish that is furthest along. One that can cook on is returned at once, and otherwise
// the highest progress wins: of 0.2 and 0.7 it is 0.7, and of equal ones the first. Foods without
// an object are passed over.
ZQ_Food* ZQ_FightDataManager::FindFood(int id) const
{
    ZQ_Food* best = nullptr;
    for (const ZQ_DeviceTool* slot : GetDeviceToolsWhereHaveFood(id))
    {
        ZQ_Food* food = slot->GetFood();
        if (!food->FoodObject()) continue;
        if (food->CanCooking2()) return food;
        if (!best || food->Cooking2Progress() > best->Cooking2Progress()) best = food;
    }
    return best;
}

void ZQ_FightDataManager::PlayFoodSound(int foodId) const
{
    constexpr int FirstCookingSound = 8000;
    const CF4* food = m_config->GetFoodCfgById(foodId);
    // The table holds an offset from the first cooking sound, so 3 plays 8003, and 0 means no
    // sound.
    if (food && static_cast<int>(food->sound) > 0)
        ZQKitchenSoundsManager::Play(
            static_cast<Enum_CD11_Sounds_gt>(FirstCookingSound + static_cast<int>(food->sound)));
}

void ZQ_FightDataManager::OnCheckUpgradeEffect() const
{
    GUserFightData& player = GUserFightData::Instance();
    bool isAny = false;
    for (const auto& device : m_DeviceList)
    {
        if (!player.IfUpgradeEffect(m_config->WorldId, m_config->KitchenId, device->Id)) continue;
        // Cleared as it is shown, so that the effect doesn't come again in the next run.
        player.ClearUpgradeEffect(m_config->WorldId, m_config->KitchenId, device->Id);
        device->PlayerUpgradeEffect();
        isAny = true;
    }
    // One sound for all the devices together, however many show the effect.
    if (isAny) ZQKitchenSoundsManager::Play(Enum_CD11_Sounds_gt::DeviceUpgradeShow);
}

// ---- customers

const CF0_6* ZQ_FightDataManager::GetCustomerConfigById(int id)
{
    return CF0_6::Helper::DataInstance().GetConfigById(id);
}

// Draws a whole step between the level's bounds and maps it to the speed range: step 0 is
// MIN_SPEED, 5 is a quarter of the way up and 20 is MAX_SPEED. The bounds in the table should
// therefore lie between 0 and 20.
float ZQ_FightDataManager::RandomCustomerSpeed() const
{
    constexpr float Steps = 20;
    const auto step = static_cast<float>(Random::Int(_CustomerSpeedMin, _CustomerSpeedMax));
    return ZQ_Customer::MIN_SPEED + (ZQ_Customer::MAX_SPEED - ZQ_Customer::MIN_SPEED) * step / Steps;
}
