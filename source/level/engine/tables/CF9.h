#pragma once

#include "level/engine/tables/Enum_CF9_op.h"
#include "level/engine/tables/LevelTable.h"

#include <array>
#include <map>
#include <optional>
#include <set>
#include <span>

class ZQ_FightConfig;
class ZQ_FightDataManager;

// A row of a scripted kitchen: a setting, or a step of a script. A parameter of 0 or less is not set.
struct CF9
{
    static constexpr int NextRow = 1; // as a jump target: the row whose id follows that of the current step

    int id = 0;
    int enabled = 0; // of an entry row: 1 while its script may start. A script that fails clears it
    int s = 0;       // reserved
    Enum_CF9_op op{};
    int next = 0; // the row to go on with
    int p1 = 0, p2 = 0, p3 = 0, p4 = 0, p5 = 0, p6 = 0, p7 = 0, p8 = 0, p9 = 0, p10 = 0;

    bool IsSetting() const;

    int About() const { return p1; }  // the device or food that a setting is about; the device that a step names
    int Linked() const { return p2; } // the one that a setting links it to
    // Parameters by their numbers in the operation's name. The reader of a row names them:
    //     const auto [food, count] = row.Parameters<2, 3>(); // A509_DeviceP1_AddFoodP2_TimesP3
    template <int First, int Last = First>
    std::array<int, Last - First + 1> Parameters() const
    {
        const std::array all{p1, p2, p3, p4, p5, p6, p7, p8, p9, p10};
        std::array<int, Last - First + 1> some;
        std::copy_n(all.begin() + First - 1, some.size(), some.begin());
        return some;
    }

    void Describe(Columns& has);

    // The shelf time of a food in milliseconds, and the food that it then withers into.
    struct FoodDuration
    {
        int Duration = 0, WitherId = 0;
    };

    class Helper;
};

// Lookups return 0, null or no rows when nothing is set. Of several rows for one setting, the first counts.
class CF9::Helper final : public LevelTable<CF9>
{
public:
    using Rows = std::span<const CF9* const>;
    using Run = ZQ_FightDataManager;

    void CacheData() override;

    // ---- scripts

    const CF9* GetConfigById(int id) const; // never a setting
    const std::vector<CF9*>& ListAuto() const { return m_ListAuto; }
    const std::vector<CF9*>& ListTouch() const { return m_ListTouch; }

    // ---- devices

    bool IsVisualLogic(int deviceId) const;
    bool IsVisualDeviceTouchAll(int deviceId) const;  // it serves and discards from whichever slot can
    int GetVisualDeviceTouchLink(int deviceId) const; // the device that gets its unused taps
    int GetVisualDeviceTouchAnimationLink(int deviceId) const;

    // ---- stacks and shelf times

    int GetVisualFoodStackSize(int foodId, const Run& run) const;
    int GetVisualFoodDurationMaxById(int foodId, const Run& run) const;
    int GetVisualFoodDurationWitherIdById(int foodId, const Run& run) const;

    // ---- combining, serving and prices

    bool IsVisualFoodAutoCraft(int foodId) const;
    const CF9* GetVisualFoodSpecialMerge(int foodId) const;       // the side dishes that it takes
    Rows GetVisualSubFoodSpecialMerge(int foodId) const;          // the rows that list it as a side dish
    const CF9* GetVisualFoodSpecialMergeDevice(int foodId) const; // the devices without which it isn't asked for
    int GetVisualFoodServe(int foodId) const;
    // The sum of the unlocked foods that its row lists. Those in `seen` are paid already, and the others are added to it.
    std::optional<int> GetVisualSubFoodSpecialPrice(const Run& run, int foodId, std::set<int>& seen) const;

    // ---- looks

    const CF9* GetVisualFoodRenderer_Lv_DId_DLV(int foodId) const; // by the level of a device
    const CF9* GetVisualFoodRenderer_Lv_FId_FLV(int foodId) const; // by the level of another food
    Rows GetVisualFoodRenderer_Lv_FId_DLV(int foodId) const;       // with the looks of another food
    Rows GetVisualDeviceRednerer(int deviceId) const;
    const CF9* GetVisualFoodExtends(int foodId) const; // drawn with the template of another food
    static std::vector<int> GetVisualFoodExtendList(int foodId, const ZQ_FightConfig& config); // and these of its parts

    // asleep
    bool IsVisualDeviceEnableAll() const { return m_VisualDeviceEnableAll; }
    int GetVisualDeviceTouchLinkSource(int deviceId) const;
    bool IsVisualFoodStackEnable(int foodId) const;

private:
    using LevelOf = int (Run::*)(int) const;

    void AddSetting(const CF9& row);
    Rows RowsOf(Enum_CF9_op kind, int key) const;
    const CF9* First(Enum_CF9_op kind, int key) const;
    int LinkedTo(Enum_CF9_op kind, int key) const;
    static int StackSizeBySteps(Rows steps, const Run& run, LevelOf levelOf);
    int DurationField(int foodId, const Run& run, int FoodDuration::* field) const;
    static int GetFoodPrice(const Run& run, int foodId, std::set<int>& seen);

    std::map<int, const CF9*> m_Cfg;
    std::vector<CF9*> m_ListAuto, m_ListTouch;
    bool m_VisualDeviceEnableAll = false;
    std::map<std::pair<Enum_CF9_op, int>, std::vector<const CF9*>> m_settings; // by kind and `About`, in file order
    std::map<int, int> m_VisualDeviceTouchLinkSource;
    std::map<int, std::vector<const CF9*>> m_VisualSubFoodSpecialMerge;
};
