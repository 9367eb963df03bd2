/*
 * Sorts the rows of a scripted kitchen into settings and script steps, and answers questions about
 * devices and foods from the settings. CacheData fills the indexes; lookups then go through
 * RowsOf, First or LinkedTo, or read a reverse index that starts from the linked device or side
 * dish. Levels come from the run passed in, so stack sizes, shelf times and prices follow its
 * current levels while the indexes stay as they are. The indexes point into the table, so
 * CacheData has to run again whenever the rows move.
 */
#include "level/engine/tables/CF9.h"

#include "engine/base/Format.h"
#include "engine/base/Log.h"
#include "level/engine/run/ZQ_FightDataManager.h"

using enum Enum_CF9_op;

namespace
{
bool IsSet(int parameter) { return parameter > 0; }
template <std::size_t Count>
bool AreSet(const std::array<int, Count>& parameters)
{
    return std::ranges::all_of(parameters, IsSet);
}

// A setting that lacks one of its parameters counts as absent.
bool IsCompleteSetting(const CF9& row)
{
    switch (row.op)
    {
    case E_DeviceP1_ProducesFoodP2:
    case E_FoodP1_StackByFoodP2Level:
    case E_FoodP1_StackByDeviceP2Level:
    case E_DeviceP1_RenderByFoodP2_FoodLevelP3_DeviceLevelP4:
    case E_FoodP1_ServeAsFoodP2OnTap:
    // Parameters beyond P2 may stay unset here: a fixed duration without P3, for example, still
    // counts and names no food to wither into.
    case E_FoodP1_FixedDurationP2Ms_WitherP3: return AreSet(row.Parameters<1, 2>());
    case E_FoodP1_StackByFoodP2_LevelP3_MaxP4:
    case E_FoodP1_StackByDeviceP2_LevelP3_MaxP4:
    case E_FoodP1_DurationByFoodP2_LevelP3_P4Ms_WitherP5:
    case E_FoodP1_DurationByDeviceP2_LevelP3_P4Ms_WitherP5: return AreSet(row.Parameters<1, 4>());
    case E_FoodP1_FreeSidesP2toP9: return IsSet(row.About()) && std::ranges::any_of(row.Parameters<2, 9>(), IsSet);
    default: return IsSet(row.About());
    }
}

void LogRepeatedRow(const CF9& row) { Log::Warning(Format("CF9 重复数据！ID:{0}", row.id)); }
} // namespace

bool CF9::IsSetting() const
{
    // Relies on the order of the enum: a kind placed outside these two bounds is taken for a
    // script row.
    return op >= E_DeviceP1_EnableVisualLogic && op <= E_FoodP1_DurationByDeviceP2_LevelP3_P4Ms_WitherP5;
}

// ---- indexes

void CF9::Helper::CacheData()
{
    m_Cfg.clear();
    m_ListAuto.clear();
    m_ListTouch.clear();
    m_settings.clear();
    m_VisualDeviceTouchLinkSource.clear();
    m_VisualSubFoodSpecialMerge.clear();
    // Looks at the operation alone, so the row counts even without a P1, which AddSetting would
    // insist on.
    m_VisualDeviceEnableAll = std::ranges::count(data, E_AllDevicesEnableVisualLogic, &CF9::op) > 0;
    for (CF9& row : data)
    {
        // A setting doesn't enter `m_Cfg`, so its id may equal that of a step without a warning. A
        // repeated step is dropped before it can reach the start lists, which keeps one id from
        // being listed there twice.
        if (row.IsSetting())
            AddSetting(row);
        else if (!m_Cfg.try_emplace(row.id, &row).second)
            LogRepeatedRow(row);
        else if (row.op == L_AutoStart_DeviceP1_LevelP2)
            m_ListAuto.push_back(&row);
        else if (row.op == L_Touch_DeviceP1_LevelP2)
            m_ListTouch.push_back(&row);
    }
}

void CF9::Helper::AddSetting(const CF9& row)
{
    if (!IsCompleteSetting(row)) return;
    std::vector<const CF9*>& rows = m_settings[{row.op, row.About()}];
    // For these two kinds a second row about the same food is reported and dropped; other kinds
    // keep their rows in file order, since some readers go through several.
    const bool isUnique = row.op == E_FoodP1_PriceByUnlockedSidesP2toP9 || row.op == E_FoodP1_UnlockDevicesP2toP6;
    if (isUnique && !rows.empty()) return LogRepeatedRow(row);
    rows.push_back(&row);

    // If two devices link to the same one, the first in the file stays its source.
    if (row.op == E_DeviceP1_TouchLinkP2) m_VisualDeviceTouchLinkSource.try_emplace(row.Linked(), row.About());
    if (row.op != E_FoodP1_FreeSidesP2toP9) return;
    for (const int side : row.Parameters<2, 9>())
        if (IsSet(side)) m_VisualSubFoodSpecialMerge[side].push_back(&row);
}

const CF9* CF9::Helper::GetConfigById(int id) const
{
    const auto found = m_Cfg.find(id);
    return found == m_Cfg.end() ? nullptr : found->second;
}

CF9::Helper::Rows CF9::Helper::RowsOf(Enum_CF9_op kind, int key) const
{
    // The result is a view of the index's own list, valid until the next CacheData.
    const auto found = m_settings.find({kind, key});
    return found == m_settings.end() ? Rows{} : found->second;
}

const CF9* CF9::Helper::First(Enum_CF9_op kind, int key) const
{
    const Rows rows = RowsOf(kind, key);
    return rows.empty() ? nullptr : rows.front();
}

int CF9::Helper::LinkedTo(Enum_CF9_op kind, int key) const
{
    const CF9* row = First(kind, key);
    return row ? row->Linked() : 0;
}

// ---- devices

bool CF9::Helper::IsVisualLogic(int deviceId) const
{
    return m_VisualDeviceEnableAll || First(E_DeviceP1_EnableVisualLogic, deviceId);
}

bool CF9::Helper::IsVisualDeviceTouchAll(int deviceId) const { return First(E_DeviceP1_TouchAll, deviceId); }
int CF9::Helper::GetVisualDeviceTouchLink(int deviceId) const { return LinkedTo(E_DeviceP1_TouchLinkP2, deviceId); }

int CF9::Helper::GetVisualDeviceTouchLinkSource(int deviceId) const
{
    const auto found = m_VisualDeviceTouchLinkSource.find(deviceId);
    return found == m_VisualDeviceTouchLinkSource.end() ? 0 : found->second;
}

int CF9::Helper::GetVisualDeviceTouchAnimationLink(int deviceId) const
{
    return LinkedTo(E_DeviceP1_TouchAnimationSyncP2, deviceId);
}

// ---- stacks and shelf times

bool CF9::Helper::IsVisualFoodStackEnable(int foodId) const
{
    return First(E_FoodP1_StackByFoodP2Level, foodId) || First(E_FoodP1_StackByDeviceP2Level, foodId) ||
           First(E_FoodP1_StackByFoodP2_LevelP3_MaxP4, foodId) || First(E_FoodP1_StackByDeviceP2_LevelP3_MaxP4, foodId);
}

int CF9::Helper::GetVisualFoodStackSize(int foodId, const Run& run) const
{
    // The first source that gives a size other than 0 wins: food level, device level, food steps,
    // then device steps. In the first two the level itself is the size, so level 3 means a stack
    // of 3.
    if (const int size = run.GetFoodLvById(LinkedTo(E_FoodP1_StackByFoodP2Level, foodId))) return size;
    if (const int size = run.GetDeviceLvById(LinkedTo(E_FoodP1_StackByDeviceP2Level, foodId))) return size;
    if (const int size =
            StackSizeBySteps(RowsOf(E_FoodP1_StackByFoodP2_LevelP3_MaxP4, foodId), run, &Run::GetFoodLvById))
        return size;
    return StackSizeBySteps(RowsOf(E_FoodP1_StackByDeviceP2_LevelP3_MaxP4, foodId), run, &Run::GetDeviceLvById);
}

// The highest step reached by the first linked food or device that has reached any.
int CF9::Helper::StackSizeBySteps(Rows steps, const Run& run, LevelOf levelOf)
{
    for (const CF9* link : steps)
    {
        const int reached = (run.*levelOf)(link->Linked());
        // With steps of size 2 at level 1 and size 4 at level 3, a linked level of 2 gives 2. A
        // `bestLevel` of 0 means that no step is reached, because IsCompleteSetting admits only
        // levels above 0.
        int bestLevel = 0, bestSize = 0;
        for (const CF9* step : steps)
            if (const auto [other, level, size] = step->Parameters<2, 4>();
                other == link->Linked() && level <= reached && level > bestLevel)
                bestLevel = level, bestSize = size;
        if (bestLevel > 0) return bestSize;
    }
    return 0;
}

int CF9::Helper::GetVisualFoodDurationMaxById(int foodId, const Run& run) const
{
    return DurationField(foodId, run, &FoodDuration::Duration);
}

int CF9::Helper::GetVisualFoodDurationWitherIdById(int foodId, const Run& run) const
{
    return DurationField(foodId, run, &FoodDuration::WitherId);
}

// Of the rows whose level is reached, the last in the file counts.
int CF9::Helper::DurationField(int foodId, const Run& run, int FoodDuration::* field) const
{
    // A fixed duration overrides the rows by level, even where the requested field is 0.
    if (const CF9* row = First(E_FoodP1_FixedDurationP2Ms_WitherP3, foodId))
    {
        const auto [milliseconds, withered] = row->Parameters<2, 3>();
        return FoodDuration{milliseconds, withered}.*field;
    }
    const auto byLevel = [&](Enum_CF9_op kind, LevelOf levelOf) {
        FoodDuration last;
        // Rows should rise in level: with 5000 ms at level 1 before 8000 ms at level 2, level 2
        // gives 8000; in the opposite order it gives 5000.
        for (const CF9* row : RowsOf(kind, foodId))
            if (const auto [linked, level, milliseconds, withered] = row->Parameters<2, 5>();
                (run.*levelOf)(linked) >= level)
                last = {milliseconds, withered};
        // A negative P5 counts as unset; turned into 0, it lets the device rows answer instead.
        return std::max(0, last.*field);
    };
    if (const int value = byLevel(E_FoodP1_DurationByFoodP2_LevelP3_P4Ms_WitherP5, &Run::GetFoodLvById)) return value;
    return byLevel(E_FoodP1_DurationByDeviceP2_LevelP3_P4Ms_WitherP5, &Run::GetDeviceLvById);
}

// ---- combining, serving and prices

bool CF9::Helper::IsVisualFoodAutoCraft(int foodId) const { return !First(E_FoodP1_NoAutoCombine, foodId); }
const CF9* CF9::Helper::GetVisualFoodSpecialMerge(int foodId) const { return First(E_FoodP1_FreeSidesP2toP9, foodId); }
int CF9::Helper::GetVisualFoodServe(int foodId) const { return LinkedTo(E_FoodP1_ServeAsFoodP2OnTap, foodId); }

CF9::Helper::Rows CF9::Helper::GetVisualSubFoodSpecialMerge(int foodId) const
{
    const auto found = m_VisualSubFoodSpecialMerge.find(foodId);
    return found == m_VisualSubFoodSpecialMerge.end() ? Rows{} : found->second;
}

const CF9* CF9::Helper::GetVisualFoodSpecialMergeDevice(int foodId) const
{
    return First(E_FoodP1_UnlockDevicesP2toP6, foodId);
}

std::optional<int> CF9::Helper::GetVisualSubFoodSpecialPrice(const Run& run, int foodId, std::set<int>& seen) const
{
    const CF9* row = First(E_FoodP1_PriceByUnlockedSidesP2toP9, foodId);
    // No value means that the food has no price of this kind; 0 can mean that it has one, but its
    // foods are locked or already paid.
    if (!row || std::ranges::none_of(row->Parameters<2, 9>(), IsSet)) return {};
    int price = 0;
    for (const int food : row->Parameters<2, 9>())
        if (IsSet(food)) price += GetFoodPrice(run, food, seen);
    return price;
}

int CF9::Helper::GetFoodPrice(const Run& run, int foodId, std::set<int>& seen)
{
    // The food is marked as seen before its level is checked, so it is paid once across the calls
    // that share the set, and a locked one is marked too.
    const CF4* food = seen.insert(foodId).second ? run.Config().GetFoodCfgById(foodId) : nullptr;
    if (!food) return 0;
    const int lv = run.GetFoodLvById(foodId);
    // PriceAt would answer level 0 with the first price, so levels outside 1 to 3 have to be
    // caught here.
    return lv >= 1 && lv <= 3 ? food->PriceAt(lv) : 0;
}

// ---- looks

const CF9* CF9::Helper::GetVisualFoodRenderer_Lv_DId_DLV(int foodId) const
{
    return First(E_FoodP1_RenderByLevelAndDeviceP2Level, foodId);
}

const CF9* CF9::Helper::GetVisualFoodRenderer_Lv_FId_FLV(int foodId) const
{
    return First(E_FoodP1_RenderByLevelAndFoodP2Level, foodId);
}

CF9::Helper::Rows CF9::Helper::GetVisualFoodRenderer_Lv_FId_DLV(int foodId) const
{
    return RowsOf(E_SideP1_RenderLevelP2_FoodP3_FoodLevelP4, foodId);
}

CF9::Helper::Rows CF9::Helper::GetVisualDeviceRednerer(int deviceId) const
{
    return RowsOf(E_DeviceP1_RenderByFoodP2_FoodLevelP3_DeviceLevelP4, deviceId);
}

const CF9* CF9::Helper::GetVisualFoodExtends(int foodId) const { return First(E_FoodP1_RenderAsFoodP2, foodId); }

std::vector<int> CF9::Helper::GetVisualFoodExtendList(int foodId, const ZQ_FightConfig& config)
{
    std::vector<int> parts;
    if (const CF4* food = config.GetFoodCfgById(foodId))
        std::ranges::copy_if(food->MergeFoodList, std::back_inserter(parts), IsSet);
    // A food that is unknown or has no parts stands for itself, so the list is never empty.
    return parts.empty() ? std::vector{foodId} : parts;
}
