#pragma once

#include "engine/scene/ComponentClass.h"

struct CF4;
class ZQ_FightDataManager;

// What a kitchen's devices and foods look like. The looks lie switched off in the kitchen's template, and are found by their
// names: "3020_2" is device 3020 at level 2, "4030" a food that is put together from parts, "4030_2" such a part at level 2.
// What has no look for its level looks like the level below.
class ZQ_FightLvMono final : public Component
{
public:
    static void Describe(Description<ZQ_FightLvMono>& is);

    // None, and a line in the log, when there is no look.
    const Node* GetDeviceByIdLv(int id, int lv) const;
    const Node* GetDeviceUnlock(int id) const; // while the player doesn't have it
    const Node* GetFoodByIdLv(int id, int lv, const CF4& cfg, int stackcount, const std::string& ex) const;

    // None when there is none.
    const Node* GetFoodById(int id) const { return Find(m_ListFood, std::to_string(id)); }
    const Node* GetFoodUIById(int id) const { return Find(m_ListFoodUI, std::to_string(id)); }
    const Node* GetFoodUIByIdLv(int id, int lv, const CF4& cfg, int stackcount, const std::string& ex) const;

    // What a part of a food looks like at its level in this run, put below that part: as it lies in the kitchen, or as it is
    // drawn in orders. None, when there is no level or no look.
    struct Part
    {
        int id = 0;
        std::string ex; // what the names of its looks may end in
        int stackCount = 1;
    };
    enum class Place { Kitchen, Order };
    static Node* ShowPart(Node& node, const Part& part, Place place);

    // The names that a food may have, best first. Each kitchen may want more in them than the levels: the patterns of the
    // food's row (`ri`) and of the part (`ex`) are parts joined by "_", where "lv" stands for the level that the food or
    // device before it has in this run, {0} for a level of this food, and {1} for how many are stacked.
    static std::vector<std::string> GetFoodAssetsList(int id, int lv, const CF4& cfg, int stackcount,
                                                      const std::string& ex);
    // The endings that a pattern stands for.
    static void DoRexList(const ZQ_FightDataManager& run, std::vector<std::string>& rexList, const std::string& exstr);

private:
    static const Node* Find(const Node* list, const std::string& name) { return list ? list->Child(name) : nullptr; }
    static const Node* FindFirst(const Node* list, const std::vector<std::string>& names);

    int WorldId = 0, KitchenId = 0;                   // for the log
    Ref<Node> m_ListDevice, m_ListFood, m_ListFoodUI; // their children are the looks
};
