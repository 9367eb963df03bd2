#pragma once

#include "engine/base/PlugList.h"
#include "engine/scene/ComponentClass.h"

struct CF4;
class ZQ_FightDataManager;

// The registry of a kitchen's looks: the templates of its devices, foods and dish icons. They are inactive nodes of the
// kitchen's template, found by name: "3020_2" is device 3020 at level 2, "4030" a food made of parts, and "4030_2" such a
// part at level 2. A level without a look of its own falls back to the next lower one.
class ZQ_FightLvMono final : public Component
{
public:
    static void Describe(Description<ZQ_FightLvMono>& is);
    static const ZQ_FightLvMono* Current(); // null while no level is shown

    // Furnishes the kitchen, and sorts the sprites below "Map" behind it.
    void InitDecorationItems() const;
    static inline Hook<void(Node& kitchen)> furnish; // by the season, as its map is decorated so far

    // These log an error and return null when there is no look.
    const Node* GetDeviceByIdLv(int id, int lv) const;
    const Node* GetDeviceUnlock(int id) const; // the locked look
    const Node* GetFoodByIdLv(int id, int lv, const CF4& cfg, int stackcount, const std::string& ex) const;

    // These return null silently.
    const Node* GetFoodById(int id) const { return Find(m_ListFood, std::to_string(id)); }
    const Node* GetFoodUIById(int id) const { return Find(m_ListFoodUI, std::to_string(id)); }
    const Node* GetFoodUIByIdLv(int id, int lv, const CF4& cfg, int stackcount, const std::string& ex) const;

    // Replaces the node's children by the look of one part of a food, at that food's level in this run. Returns the look, or
    // null when there is none.
    struct Part
    {
        int id = 0;
        std::string ex; // suffix pattern
        int stackCount = 1;
    };
    enum class Place { Kitchen, Order };
    static Node* ShowPart(Node& node, const Part& part, Place place);

    // The template of a whole food. CF9 may lend it that of another food; then `partIds` are the parts to show.
    struct FoodTemplate
    {
        const Node* node = nullptr;
        std::vector<int> partIds;
    };
    FoodTemplate GetFoodTemplate(int id, Place place) const;

    // The candidate names of a food's look, best first. The suffix patterns of the food's row (`suffixes`) and of the part
    // (`ex`) are words joined by "_": "lv" stands for the level of the food or device whose id precedes it, {0} for a level
    // of this food, and {1} for the stack count.
    static std::vector<std::string> GetFoodAssetsList(int id, int lv, const CF4& cfg, int stackcount,
                                                      const std::string& ex);
    // Appends the suffixes that a pattern expands to.
    static void DoRexList(const ZQ_FightDataManager& run, std::vector<std::string>& rexList, const std::string& exstr);

private:
    static const Node* Find(const Node* list, const std::string& name) { return list ? list->Child(name) : nullptr; }
    static void AddScriptedNames(std::vector<std::string>& names, int id, int lv, int stackcount, Place place);
    static const Node* FindFirst(const Node* list, const std::vector<std::string>& names);

    int WorldId = 0, KitchenId = 0;                   // for error messages
    Ref<Node> m_ListDevice, m_ListFood, m_ListFoodUI; // their children are the looks
};
