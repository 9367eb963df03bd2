/*
 * Supplies the rules that check a decoration task's figure and effect against the map of its
 * season. Both share one check, which loads the map's template and looks for a node of that name
 * in the right container.
 */
#include "events/season/decoration/DecorationConfig.h"

#include "engine/assets/Assets.h"
#include "engine/scene/Node.h"
#include "engine/scene/Template.h"
#include "events/season/state/Seasons.h"

namespace
{
template <const char* Container>
bool IsOnMap(std::string_view cell, const Rule& season, const OtherTables&)
{
    const auto map = Assets::LoadTemplate(Seasons::PrefabOf(season.of, "SceneSeason") + ".prefab");
    // A map that can't be loaded fails the rule too. The container paths end in a slash, so a
    // figure "cook" is sought at "Scene/Map/roleContainer/cook".
    return map && map->Root().Find(std::string(Container).append(cell));
}
constexpr char Figures[] = "Scene/Map/roleContainer/", Effects[] = "Scene/Map/particleContainer/";
} // namespace

Rule DecorationConfig::FigureOf(std::string_view season)
{
    return {"a node of roleContainer on the map of {}", &IsOnMap<Figures>, season};
}
Rule DecorationConfig::EffectOf(std::string_view season)
{
    return {"a node of particleContainer on the map of {}", &IsOnMap<Effects>, season};
}
