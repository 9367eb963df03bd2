/*
 * Registers the season's map with the scene switcher under the key "Season" and adds two sample
 * seasons to the screens. The switcher gets the addresses to load and a step that prepares the
 * decoration slots.
 */
#include "events/season/map/SeasonActivityMapScene.h"
#include "events/season/state/SeasonActivityDataManager.h"
#include "map/root/SceneSwitcher.h"
#include "ui/registry/Screens.h"

namespace
{
Task<> PrepareMap(Ref<Node> root)
{
    // An empty root, or one without the scene component, skips the preparation.
    if (auto* map = root ? root->Get<SeasonActivityMapScene>() : nullptr) co_await map->InitDecoration();
}

// For the gallery: after the story and the rules, and without the popup of the next level.
Task<> ShowSampleMap(std::string season)
{
    // The season has to be set before the loading starts, as the registered addresses are those of
    // the season in use.
    TheSeason().SetCurrentSeasonActivityName(season);
    TheSeason().SetSeasonChatCompleted(true);
    TheSeason().SetShowGuidePopup(false);
    const Task<> switching = SceneSwitcher::LoadingEventScene("Season");
    while (!switching.IsOver())
    {
        // The map comes into being only during the switch, so it is looked for in each frame until
        // the switch is over; a single try beforehand could miss it.
        if (auto* map = Scene::Current().Find<SeasonActivityMapScene>()) map->NeedAutoPopLevel = false;
        co_await NextFrame();
    }
}
} // namespace

PLUG_IN(SeasonMap)
{
    // The addresses are given as a function, so they are asked for when it is called and not when
    // the plug-in registers.
    SceneSwitcher::eventMaps.Add("Season", {.logText = "加载季节活动餐厅场景...",
                                            .addresses = [] { return TheSeason().MapAddresses(); },
                                            .prepare = PrepareMap});
    constexpr std::pair<const char*, const char*> Samples[] = {{"SeasonActivityMapScene", "Season_VelkoFair"},
                                                               {"SeasonActivityMapScene.Shwarma", "Season_Shwarma"}};
    for (const auto& [name, season] : Samples)
        Screens::Add({.name = name,
                      .stage = Screens::Map,
                      .show = [season] { return ShowSampleMap(season); },
                      .find = Screens::RootWith<SeasonActivityMapScene>,
                      .hide = [] { Scene::Current().Find<SeasonActivityMapScene>()->OnReturnClicked(); }});
}
