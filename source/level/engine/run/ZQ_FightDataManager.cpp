#include "level/engine/run/ZQ_FightDataManager.h"

#include "engine/base/Format.h"
#include "framework/core/ZQDebug.h"
#include "level/engine/tables/CF0_7.h"
#include "player/rewards/ZQPropHelper.h"
#include "player/stores/GUserFightData.h"
#include "presentation/sound/Enum_CD11_Sounds.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"

// ---- setting up

bool ZQ_FightDataManager::Init(std::shared_ptr<ZQ_FightConfig> config, int lv, int star, const ZQ_FightChoices& choices)
{
    m_config = std::move(config);
    m_LevelType = choices.type;
    m_ItemUsingList = choices.boosters;
    const CF2_1* level = choices.level ? choices.level : m_config->GetLevelConfigByLevelStar(lv, star);
    if (!level)
    {
        ZQDebug::LogError(
            Format("[{0}-{1}-{2}-{3}],关卡配置数据未找到！", m_config->WorldId, m_config->KitchenId, lv, star));
        return false;
    }
    m_LevelCfg = *level;
    InitPrices();
    if (!InitProgress() || !InitGuests()) return false;
    InitBurning();
    InitFoods();
    if (!InitDevices()) return false;
    ApplyUpgrades();
    return true;
}

void ZQ_FightDataManager::LogMissing(std::string_view what) const
{
    ZQDebug::LogError(Format("[{0}-{1}-{2}],{3}", m_config->KitchenId, m_LevelCfg.lv, m_LevelCfg.s, what));
}

void ZQ_FightDataManager::InitPrices()
{
    m_prices = {};
    const auto replace = [](int& price, int by) {
        if (by > 0) price = by;
    };
    if (const CF0_7* row = CF0_7::Helper::DataInstance().GetComboConfig(m_config->WorldId, m_config->KitchenId))
    {
        replace(m_prices.Combo3, row->Combo3());
        replace(m_prices.Combo4, row->Combo4());
        replace(m_prices.Combo5, row->Combo5());
        replace(m_prices.Food, row->FoodPrice());
        replace(m_prices.Good, row->GoodPrice());
    }
    if (const CF1* row = m_config->m_CF1_Cfg.GetCfg(Enum_CF1_p::DishPriceForDishGoal)) replace(m_prices.Food, row->p1);
    if (const CF1* row = m_config->m_CF1_Cfg.GetCfg(Enum_CF1_p::DishPriceForLikeGoal)) replace(m_prices.Good, row->p1);
}

bool ZQ_FightDataManager::InitProgress()
{
    constexpr float UntilTheClockIsSeen = 0.8f;
    m_progress = {.Target = m_LevelCfg.t1_Real};
    switch (m_LevelCfg.m)
    {
    case Enum_CF2_1_m::TimeMode:
        m_progress.SecondsLeft = static_cast<float>(m_LevelCfg.m1_Real) + UntilTheClockIsSeen;
        return true;
    case Enum_CF2_1_m::CustomerMode: m_progress.GuestsToCome = m_progress.GuestsShown = m_LevelCfg.m1_Real; return true;
    }
    LogMissing(Format("配置模式数据错误！{0}", static_cast<int>(m_LevelCfg.m)));
    return false;
}

bool ZQ_FightDataManager::InitGuests()
{
    const CF1::Helper& rows = m_config->m_CF1_Cfg;
    m_guests = {};
    const CF1* patience = rows.GetParam1(m_LevelCfg.h1);
    if (!patience) return LogMissing("关卡耐心难度配置数据未找到！"), false;
    m_guests.PatienceSeconds = patience->p2;
    m_guests.PatienceGoodSeconds = patience->p2 * patience->p3 / 100;
    m_guests.PatienceFoodSeconds = patience->p2 * patience->p4 / 100;
    m_guests.PatienceOverflow = patience->p5 == 1;

    const CF1* refresh = rows.GetParam2(m_LevelCfg.h2);
    if (!refresh) return LogMissing("关卡顾客刷新难度配置数据未找到！"), false;
    m_guests.refresh = *refresh; // the run's own: levels differ in when the first guest comes
    if (const CF1* first = rows.GetFirstCustomer(m_LevelCfg.h11)) m_guests.refresh.p10 = first->p2;
    if (const CF1* speed = rows.GetCustomerSpeedCfg(m_LevelCfg.h21))
    {
        m_guests.SpeedMin = speed->p2;
        m_guests.SpeedMax = speed->p3;
    }

    const auto seconds = [&](Enum_CF1_p kind, float otherwise) {
        const CF1* row = rows.GetCfg(kind);
        return row ? static_cast<float>(row->p1) / 1000 : otherwise;
    };
    m_guests.OrderTriggerCD = seconds(Enum_CF1_p::FastServeInterval, m_guests.OrderTriggerCD);
    m_guests.OrderTriggerPatience = seconds(Enum_CF1_p::FastServePatience, m_guests.OrderTriggerPatience);

    if (m_LevelCfg.h3 < 1 && m_LevelCfg.h4 < 1) return true;
    m_guests.fixed = &rows.GetParam3(m_LevelCfg.h3);
    m_guests.random = &rows.GetParam3(m_LevelCfg.h4);
    if (!m_guests.fixed->empty() || !m_guests.random->empty()) return true;
    return LogMissing("关卡顾客固定/随机池配置数据未找到！"), false;
}

void ZQ_FightDataManager::InitBurning()
{
    constexpr int Usual = 10;
    const CF1* row = m_config->m_CF1_Cfg.GetOvercookParam(m_LevelCfg.h1a);
    _Cook2TimeSeconds = row ? row->p2 : Usual; // without a time everything would burn at once
    if (!row) LogMissing(Format("关卡烤糊难度星级{0}配置数据未找到！", m_LevelCfg.h1a));
}

// What the kitchen begins with, and all that its levels have brought until now.
bool ZQ_FightDataManager::InitDevices()
{
    m_DeviceList.clear();
    for (const CF1* row : m_config->m_CF1_Cfg.InitialDevices()) SetDeviceLvById(row->p1, row->p2);
    for (const CF2_1& level : m_config->m_CF2_1_Level.data)
    {
        const bool isReached = level.lv < m_LevelCfg.lv || (level.lv == m_LevelCfg.lv && level.s <= m_LevelCfg.s);
        if (!isReached) continue;
        for (const int device : level.UnlockDeviceList) SetDeviceLvById(device, 1);
        const bool isNew = level.lv == m_LevelCfg.lv && m_LevelCfg.s == 1;
        for (const int device : level.UnlockDeviceList)
            if (isNew) GUserFightData::Instance().SetUpgradeEffect(m_config->WorldId, m_config->KitchenId, device);
    }
    return std::all_of(m_DeviceList.begin(), m_DeviceList.end(), [this](const auto& device) {
        if (device->Cfg) return true;
        LogMissing(Format("设备配置数据未找到！{0}-{1}", device->Id, device->Lv));
        return false;
    });
}

void ZQ_FightDataManager::InitFoods()
{
    m_Foods.clear();
    for (const CF1* row : m_config->m_CF1_Cfg.InitialFoods()) SetFoodLvById(row->p1, row->p2);
    for (const CF4& food : m_config->m_CF4_Food.data) SetFoodLvById(food.id, 1);
}

// A star is a level. What isn't in the kitchen yet stays away, however many stars it has.
void ZQ_FightDataManager::ApplyUpgrades()
{
    constexpr int Highest = 3;
    const int world = m_config->WorldId, kitchen = m_config->KitchenId;
    GUserFightData& player = GUserFightData::Instance();
    const auto starsOf = [&](int upgrade) { return player.GetUpgradeStar(world, kitchen, upgrade); };

    const bool isOfTheMap = m_LevelType == LevelType::Main || m_LevelType == LevelType::Pink;
    for (const CF6& upgrade : m_config->GetUpgradeConfigList())
    {
        const int stars = starsOf(upgrade.id);
        for (const int id : upgrade.UpgradeIdList())
        {
            if (!isOfTheMap || stars < 1) continue;
            if (player.GetUpgradeTargetStar(world, kitchen, id) != stars)
                player.SetUpgradeTargetStar(world, kitchen, id, stars, true);
            if (GetDeviceById(id)) SetDeviceLvById(id, std::min(stars, Highest));
            if (GetFoodLvById(id) > 0) SetFoodLvById(id, std::min(stars, Highest));
        }
    }
    for (const auto& device : m_DeviceList) SetDeviceLvById(device->Id, m_config->m_CF1_Cfg.GetDeviceMinLv(device->Id));
    for (const auto& [id, lv] : m_Foods) SetFoodLvById(id, m_config->m_CF1_Cfg.GetFoodMinLv(id));
    m_config->InitDynamicParam(starsOf);
}

void ZQ_FightDataManager::OnInitFoodBeforeStartFight(int deviceId, int foodId)
{
    ZQ_DeviceTool* slot = FindDeviceToolStorage(deviceId, true);
    if (!slot) return ZQDebug::LogError(Format("OnInitFoodBeforeStartFight,设备{0}未找到", deviceId));
    slot->Device().AddFood(foodId, 1);
}

// ---- devices and foods

ZQ_Device* ZQ_FightDataManager::GetDeviceById(int id) const
{
    for (const auto& device : m_DeviceList)
        if (device->Id == id) return device.get();
    return nullptr;
}

int ZQ_FightDataManager::GetDeviceLvById(int id) const
{
    const ZQ_Device* device = GetDeviceById(id);
    return device ? device->Lv : 0;
}

void ZQ_FightDataManager::SetDeviceLvById(int id, int lv)
{
    ZQ_Device* device = GetDeviceById(id);
    if (lv < 1 || (device && device->Lv >= lv)) return;
    if (!device) device = m_DeviceList.emplace_back(std::make_unique<ZQ_Device>(id)).get();
    device->Lv = lv;
    device->Cfg = m_config->m_CF3_Device.GetDeviceByIdLv(id, lv);
}

int ZQ_FightDataManager::GetFoodLvById(int id) const
{
    const auto found = m_Foods.find(id);
    return found == m_Foods.end() ? 0 : found->second;
}

void ZQ_FightDataManager::SetFoodLvById(int id, int lv)
{
    if (lv > 0) m_Foods[id] = std::max(m_Foods[id], lv);
}

ZQ_DeviceTool* ZQ_FightDataManager::FindDeviceToolStorage(int id, bool empty) const
{
    const ZQ_Device* device = GetDeviceById(id);
    if (!device) return nullptr;
    for (const auto& slot : device->Tools())
        if (slot->HaveStorage() && !(empty && slot->GetFood())) return slot.get();
    return nullptr;
}

void ZQ_FightDataManager::OnCheckUpgradeEffect() const
{
    GUserFightData& player = GUserFightData::Instance();
    bool isAny = false;
    for (const auto& device : m_DeviceList)
    {
        if (!player.IfUpgradeEffect(m_config->WorldId, m_config->KitchenId, device->Id)) continue;
        player.ClearUpgradeEffect(m_config->WorldId, m_config->KitchenId, device->Id);
        device->PlayerUpgradeEffect();
        isAny = true;
    }
    if (isAny) ZQKitchenSoundsManager::Play(Enum_CD11_Sounds_gt::DeviceUpgradeShow);
}

bool ZQ_FightDataManager::IsUsingItem(Item booster) const
{
    const ZQPropHelper::Booster* kinds = ZQPropHelper::FindBooster(booster);
    return std::ranges::any_of(m_ItemUsingList,
                               [kinds](Item used) { return ZQPropHelper::FindBooster(used) == kinds; });
}

// ---- time

void ZQ_FightDataManager::OnUpdateFighting(float seconds)
{
    OnUpdateMode(seconds);
    for (const auto& device : m_DeviceList) device->OnUpdate(seconds);
}

void ZQ_FightDataManager::OnUpdatePause(float seconds)
{
    for (const auto& device : m_DeviceList) device->OnUpdatePause(seconds);
}
