/*
 * Finds the look for a device or food by trying node names from the most specific to the plainest.
 * For foods, GetFoodAssetsList builds the names from levels, stack count and suffix patterns,
 * AddScriptedNames appends those from the visual configuration, and the first name with a node
 * wins. ShowPart runs this search for one part and copies the result below the given node. The
 * levels come from the data of the current run, so the same id can give another look in another
 * run.
 */
#include "level/view/root/ZQ_FightLvMono.h"

#include "engine/base/Format.h"
#include "engine/base/ReadWhole.h"
#include "engine/drawing/SpriteRenderer.h"
#include "framework/core/ZQDebug.h"
#include "level/engine/run/ZQ_FightManager.h"
#include "level/view/root/ZQ_FightMono.h"

void ZQ_FightLvMono::Describe(Description<ZQ_FightLvMono>& is)
{
    is.Field("world", &ZQ_FightLvMono::WorldId);
    is.Field("kitchen", &ZQ_FightLvMono::KitchenId);
    is.Field("devices", &ZQ_FightLvMono::m_ListDevice);
    is.Field("foods", &ZQ_FightLvMono::m_ListFood);
    is.Field("food-icons", &ZQ_FightLvMono::m_ListFoodUI);
}
REGISTER_COMPONENT(ZQ_FightLvMono);

const ZQ_FightLvMono* ZQ_FightLvMono::Current()
{
    const ZQ_FightMono* view = ZQ_FightMono::Current();
    return view ? view->Looks() : nullptr;
}

void ZQ_FightLvMono::InitDecorationItems() const
{
    // Goes first, so that sprites it adds below the map are sorted along with the rest.
    furnish(GetNode());
    const Node* map = GetNode().Child("Map");
    if (!map) return;
    for (SpriteRenderer* renderer : map->AllBelow<SpriteRenderer>(Node::Which::All))
    {
        renderer->sortingLayer = SortingLayer::Scene;
        renderer->order = 0;
    }
}

// ---- devices

const Node* ZQ_FightLvMono::GetDeviceByIdLv(int id, int lv) const
{
    // A scripted look goes before the device's own. A row counts only when its food is at exactly
    // the given level in this run, and a row whose look is not found gives way to the next one.
    if (const CF9::Helper* scripts = TheLevel().VisualConfig())
        for (const CF9* row : scripts->GetVisualDeviceRednerer(id))
            if (const auto [food, foodLv, lookLv] = row->Parameters<2, 4>();
                food > 0 && TheLevel().FightData()->GetFoodLvById(food) == foodLv)
                if (const Node* look = Find(m_ListDevice, Format("{0}_{1}", id, lookLv))) return look;
    // Device 3020 at level 3 tries 3020_3, 3020_2 and 3020_1. It stops at 1 because 3020_0 is the
    // locked look.
    for (int n = lv; n >= 1; n--)
        if (const Node* look = Find(m_ListDevice, Format("{0}_{1}", id, n))) return look;
    ZQDebug::LogError(Format("[{0}-{1}]设备ID:{2} 等级:{3} 未找到对应的预制体", WorldId, KitchenId, id, lv));
    return nullptr;
}

const Node* ZQ_FightLvMono::GetDeviceUnlock(int id) const
{
    if (const Node* look = Find(m_ListDevice, Format("{0}_0", id))) return look;
    ZQDebug::LogError(Format("[{0}-{1}]设备ID:{2} 未找到未解锁对应的预制体", WorldId, KitchenId, id));
    return nullptr;
}

// ---- foods

const Node* ZQ_FightLvMono::FindFirst(const Node* list, const std::vector<std::string>& names)
{
    for (const std::string& name : names)
        if (const Node* look = Find(list, name)) return look;
    return nullptr;
}

const Node* ZQ_FightLvMono::GetFoodByIdLv(int id, int lv, const CF4& cfg, int stackcount, const std::string& ex) const
{
    std::vector<std::string> names = GetFoodAssetsList(id, lv, cfg, stackcount, ex);
    // Appended behind the food's own names, so a scripted look is used only when none of those is
    // found.
    AddScriptedNames(names, id, lv, stackcount, Place::Kitchen);
    if (const Node* look = FindFirst(m_ListFood, names)) return look;
    std::string all;
    for (const std::string& name : names) all += (all.empty() ? "" : ",") + name;
    ZQDebug::LogError(Format("[{0}-{1}]食物ID:{2}, 等级:{3}, 特殊后缀:{4}, 未找到对应的预制体:[{5}]", WorldId,
                             KitchenId, id, lv, cfg.suffixes, all));
    return nullptr;
}

const Node* ZQ_FightLvMono::GetFoodUIByIdLv(int id, int lv, const CF4& cfg, int stackcount, const std::string& ex) const
{
    std::vector<std::string> names = GetFoodAssetsList(id, lv, cfg, stackcount, ex);
    AddScriptedNames(names, id, lv, stackcount, Place::Order);
    return FindFirst(m_ListFoodUI, names);
}

// Looks that depend on the level of a device or of another food, and looks borrowed from another food.
void ZQ_FightLvMono::AddScriptedNames(std::vector<std::string>& names, int id, int lv, int stackcount, Place place)
{
    constexpr int HighestLv = 3;
    const CF9::Helper* scripts = TheLevel().VisualConfig();
    const ZQ_FightDataManager* run = TheLevel().FightData();
    if (!scripts || !run) return;
    const auto add = [&](const std::string& name) {
        // Each name is followed by its variant for the stack count, so the plain one wins when
        // both exist.
        names.insert(names.end(), {name, Format("{0}_{1}", name, stackcount)});
    };
    const auto addByLevelOf = [&](int other, int otherLv) {
        // The level of the other item is the outer loop, so matching it counts for more than
        // matching the food's own. With food 4030 and device 3020 both at level 2, the order is
        // 4030_2_3020_2, 4030_1_3020_2, 4030_2_3020_1, 4030_1_3020_1.
        for (int d = otherLv; d >= 1; d--)
            for (int n = lv; n >= 1; n--) add(Format("{0}_{1}_{2}_{3}", id, n, other, d));
    };
    if (const CF9* row = scripts->GetVisualFoodRenderer_Lv_DId_DLV(id))
        addByLevelOf(row->Linked(), run->GetDeviceLvById(row->Linked()));
    if (const CF9* row = scripts->GetVisualFoodRenderer_Lv_FId_FLV(id))
        addByLevelOf(row->Linked(), run->GetFoodLvById(row->Linked()));
    // Dish icons do not borrow the looks of other foods.
    if (place == Place::Order) return;
    for (const CF9* row : scripts->GetVisualFoodRenderer_Lv_FId_DLV(id))
    {
        const auto [lender, lenderLv] = row->Parameters<3, 4>();
        if (lender < 1) continue;
        // Without a level in the row, the lender's look at this food's own level is tried first,
        // then its levels from 3 down. For a food at level 2 that gives 2, 3, 2, 1; the repeat
        // only costs a second lookup.
        if (lenderLv < 1) add(Format("{0}_{1}", lender, lv));
        for (int n = lenderLv < 1 ? HighestLv : lenderLv; n >= 1; n--) add(Format("{0}_{1}", lender, n));
    }
}

ZQ_FightLvMono::FoodTemplate ZQ_FightLvMono::GetFoodTemplate(int id, Place place) const
{
    const auto find = [&](int food) { return place == Place::Order ? GetFoodUIById(food) : GetFoodById(food); };
    const CF9::Helper* scripts = TheLevel().VisualConfig();
    // A lent template comes with the list of parts to show. If it is not found, the error is
    // logged and the food's own template is used, with an empty list.
    if (const CF9* row = scripts ? scripts->GetVisualFoodExtends(id) : nullptr; row && row->Linked() > 0)
    {
        if (const Node* lent = find(row->Linked()))
            return {lent, CF9::Helper::GetVisualFoodExtendList(id, *TheLevel().FightConfig())};
        ZQDebug::LogError(Format("[可视化配置][{0}-{1}]食物ID:{2}继承的{3} 未找到对应的预制体", WorldId, KitchenId, id,
                                 row->Linked()));
    }
    return {.node = find(id)};
}

Node* ZQ_FightLvMono::ShowPart(Node& node, const Part& part, Place place)
{
    // Done before the checks, so a null result leaves the node empty instead of showing the
    // previous look.
    node.DestroyChildren();
    const ZQ_FightManager& level = ZQ_FightManager::Instance();
    const ZQ_FightLvMono* looks = Current();
    if (part.id < 1 || !looks) return nullptr;

    const CF4* cfg = level.FightConfig()->GetFoodCfgById(part.id);
    if (!cfg)
    {
        ZQDebug::LogError(Format("ZQ_MonoFoodItem.Init, 无法找到食物ID:{0}的配置", part.id));
        return nullptr;
    }
    // At least 1, since the loops over levels count down to 1 and would yield no levelled names
    // for 0.
    const int lv = std::max(1, level.FightData()->GetFoodLvById(part.id));
    const Node* original = place == Place::Order ? looks->GetFoodUIByIdLv(part.id, lv, *cfg, part.stackCount, part.ex)
                                                 : looks->GetFoodByIdLv(part.id, lv, *cfg, part.stackCount, part.ex);
    if (!original) return nullptr;
    Node& look = original->Copy(&node);
    look.SetName(Format("{0}_{1}", part.id, lv));
    look.SetLocalPosition({});
    // The templates are inactive, so the copy has to be switched on.
    look.SetActive(true);
    return &look;
}

std::vector<std::string> ZQ_FightLvMono::GetFoodAssetsList(int id, int lv, const CF4& cfg, int stackcount,
                                                           const std::string& ex)
{
    std::vector<std::string> suffixes;
    const ZQ_FightDataManager* run = ZQ_FightManager::Instance().FightData();
    if (!run) ZQDebug::LogError("GetFoodByIdLv, ZQ_FightManager.Instance.FightData is null!");
    // Higher levels of the food come first. Without run data no suffix is made, and only the names
    // by level and stack count remain.
    for (int n = lv; run && n >= 1; n--)
    {
        const auto expand = [&](const std::string& pattern) {
            // The placeholders are filled in before DoRexList splits the pattern, so it sees
            // finished words.
            DoRexList(*run, suffixes, Format(pattern, n, stackcount));
        };
        if (!ex.empty())
        {
            if (!cfg.suffixes.empty()) expand(cfg.suffixes + "_" + ex);
            expand(ex);
            // The part's pattern is also taken as written. DoRexList adds nothing for a pattern
            // without a level word, so a plain word gets its suffix here.
            suffixes.push_back("_" + ex);
        }
        if (!cfg.suffixes.empty()) expand(cfg.suffixes);
    }

    std::vector<std::string> names;
    // For food 4030 at level 2, a stack of 1 and the suffix _a, the names are 4030_2_a, 4030_1_a,
    // 4030_a, 4030_2_1, 4030_1_1, 4030_2, 4030_1.
    for (const std::string& suffix : suffixes)
        for (int n = lv; n >= 1; n--) names.push_back(Format("{0}_{1}{2}", id, n, suffix));
    for (const std::string& suffix : suffixes) names.push_back(Format("{0}{1}", id, suffix));
    for (int n = lv; n >= 1; n--) names.push_back(Format("{0}_{1}_{2}", id, n, stackcount));
    for (int n = lv; n >= 1; n--) names.push_back(Format("{0}_{1}", id, n));
    return names;
}

void ZQ_FightLvMono::DoRexList(const ZQ_FightDataManager& run, std::vector<std::string>& rexList,
                               const std::string& exstr)
{
    std::string suffix, previous;
    for (const std::string_view part : SplitList(exstr, '_'))
    {
        int id = 0;
        const bool isLevel = part == "lv" || part == "LV" || part == "Lv" || part == "lV";
        // A level word counts as one only right after a number; otherwise it is kept in the suffix
        // like other words.
        if (!isLevel || !ReadWhole(previous, id))
        {
            suffix += "_" + std::string(part);
            previous = part;
            continue;
        }
        const int foodLv = run.GetFoodLvById(id);
        // The id is looked up as a food first, and as a device only when that gives no level above
        // 0. With device 3020 at level 1, the pattern 3020_lv yields _3020_1; at level 0 it yields
        // nothing.
        for (int k = foodLv > 0 ? foodLv : run.GetDeviceLvById(id); k > 0; k--)
        {
            suffix += "_" + std::to_string(k);
            rexList.push_back(suffix);
        }
        previous.clear();
    }
}
