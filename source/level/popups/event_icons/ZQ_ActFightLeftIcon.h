#pragma once

#include "engine/base/PlugList.h"
#include "level/popups/event_icons/ZQ_Popup_LeftIcon.h"
#include "level/popups/widgets/LevelSetup.h"

// The column of up to three icons at the left of a start popup: the live events that the level feeds, by the schedule's
// column `pt`. An event adds its row's icon:
//
//     ZQ_ActFightLeftIcon::events.Add("TennisMatch", {.rowId = 1400058, .add = AddLeftIcon<TennisIcon>, .isOffered = …});
class ZQ_ActFightLeftIcon final : public Component
{
public:
    using AddIcon = ZQ_Popup_LeftIcon& (*)(Node&);
    static constexpr int SeasonRows = 0; // as a rowId: every row whose icon is for season levels
    struct Event
    {
        int rowId = 0;
        AddIcon add = nullptr;
        std::function<bool()> isOffered; // beyond the row's own availability; none: always
    };
    static inline PlugList<Event> events;

    // Icons without a row, which fill the column of a season level.
    struct SeasonExtra
    {
        std::string prefab;
        AddIcon add = nullptr;
        std::function<bool()> isOffered;
    };
    static inline PlugList<SeasonExtra> seasonExtras{"SeasonStar", "SeasonPlacement"};

    void Init(std::weak_ptr<ZQUIDialog> dialog, const LevelSetup& level); // builds the column anew
    static bool CheckActAvailable(const PopupDataConfig& act, const ZQ_FightLevelParams& params);

private:
    Task<> Build(std::weak_ptr<ZQUIDialog> dialog, LevelSetup level);

    Task<> m_building;
};

template <std::derived_from<ZQ_Popup_LeftIcon> Icon>
ZQ_Popup_LeftIcon& AddLeftIcon(Node& node)
{
    return node.GetOrAdd<Icon>();
}
