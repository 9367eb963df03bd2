/*
 * Plans which event icons suit the level, then loads and places them one by one until the column
 * is full. Init ends a build still under way and empties the column before it starts Build. Build
 * walks the list from PlanIcons, which filters and sorts the schedule's rows and pairs each with
 * its registered event. CheckActAvailable applies the same level test to a single row.
 */
#include "level/popups/event_icons/ZQ_ActFightLeftIcon.h"

#include "engine/base/Format.h"
#include "engine/scene/ComponentClass.h"
#include "engine/scene/Template.h"
#include "framework/assets/ZQAsyncLoader.h"
#include "framework/core/ZQDebug.h"
#include "popups/schedule/PopupManager.h"

namespace
{
using IconLevels = Enum_PopupDataConfig_pt11t;

struct PlannedIcon
{
    std::string prefab;
    ZQ_ActFightLeftIcon::AddIcon add;
    // Null for a season extra, which has no row behind it.
    PopupDataConfig* row;
};

const ZQ_ActFightLeftIcon::Event* EventOf(const PopupDataConfig& row)
{
    // Season rows share one event under SeasonRows, so a season row with id 1234 looks up 0, while
    // other rows look up their own id.
    const int id = row.LevelsWithIcon() == IconLevels::SeasonLevels ? ZQ_ActFightLeftIcon::SeasonRows : row.id;
    for (const ZQ_ActFightLeftIcon::Event& event : ZQ_ActFightLeftIcon::events.Members())
        if (event.rowId == id) return &event;
    return nullptr;
}

// A season level shows the season's rows only.
bool IsForLevel(const PopupDataConfig& row, const ZQ_FightLevelParams& params)
{
    if (params.type == LevelType::Season) return row.LevelsWithIcon() == IconLevels::SeasonLevels;
    switch (row.LevelsWithIcon())
    {
    case IconLevels::MainLevels: return params.type == LevelType::Main;
    case IconLevels::StarChefShow: return params.type == LevelType::StarChefShow;
    case IconLevels::SeasonLevels: return false;
    case IconLevels::BlueLevels: return params.isBlueLevel;
    case IconLevels::FlagLevels: return params.isFlagLevel;
    default: return true;
    }
}

// All that could be shown, in the column's order.
std::vector<PlannedIcon> PlanIcons(const ZQ_FightLevelParams& params)
{
    PopupManager::Rows rows = PopupManager::Instance().GetFightAvailablePopConfig();
    std::erase_if(rows, [&](PopupDataConfig* row) { return !row->HasLevelIcon() || !IsForLevel(*row, params); });
    // Stable, so rows of equal order keep the sequence the schedule gave them.
    std::ranges::stable_sort(rows, {}, &PopupDataConfig::LevelIconOrder);

    std::vector<PlannedIcon> icons;
    // Checked here because CheckActAvailable lets a row without an event pass, and there would be
    // no function to add its icon.
    for (PopupDataConfig* row : rows)
        if (const ZQ_ActFightLeftIcon::Event* event = EventOf(*row); !event)
            ZQDebug::LogWarning(Format("ZQ_ActFightLeftIcon: 未找到活动图标组件，act.id={0}, act.pt11={1}", row->id,
                                       row->LevelIconTemplate()));
        else if (ZQ_ActFightLeftIcon::CheckActAvailable(*row, params))
            icons.push_back({"Assets/Duviriz/" + row->LevelIconTemplate(), event->add, row});

    // Tests the rows rather than the icons: the extras still come when a season row exists but its
    // event isn't offered.
    if (params.type != LevelType::Season || rows.empty()) return icons;
    for (const ZQ_ActFightLeftIcon::SeasonExtra& extra : ZQ_ActFightLeftIcon::seasonExtras.Members())
        if (!extra.isOffered || extra.isOffered()) icons.push_back({extra.prefab, extra.add, nullptr});
    return icons;
}
} // namespace

REGISTER_COMPONENT(ZQ_ActFightLeftIcon);

bool ZQ_ActFightLeftIcon::CheckActAvailable(const PopupDataConfig& act, const ZQ_FightLevelParams& params)
{
    const Event* event = EventOf(act);
    return IsForLevel(act, params) && (!event || !event->isOffered || event->isOffered());
}

void ZQ_ActFightLeftIcon::Init(std::weak_ptr<ZQUIDialog> dialog, const LevelSetup& level)
{
    // Comes first, or a load that finishes later could put an old icon into the emptied column.
    m_building.End();
    GetNode().DestroyChildren();
    GetNode().SetActive(false);
    m_building = Build(std::move(dialog), level);
}

// Takes the level by value, because the coroutine outlasts the caller's reference.
Task<> ZQ_ActFightLeftIcon::Build(std::weak_ptr<ZQUIDialog> dialog, LevelSetup level)
{
    constexpr std::size_t MostIcons = 3;
    for (const PlannedIcon& icon : PlanIcons(level.params))
    {
        const auto prefab = co_await ZQAsyncLoader::LoadAssetAsync<Template>(icon.prefab);
        // A failed load takes no place: if the second of five fails, the first, third and fourth
        // fill the column.
        if (!prefab) continue;
        icon.add(prefab->Instantiate(&GetNode())).Init(dialog, icon.row, level);
        GetNode().SetActive(true);
        if (GetNode().Children().size() == MostIcons) break;
    }
}
