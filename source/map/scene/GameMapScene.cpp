#include "map/scene/GameMapScene.h"

#include "level/engine/run/LevelHooks.h"
#include "level/popups/start/ZQ_Popup_Level.h"
#include "map/progress/MapDataManager.h"
#include "map/root/SceneSwitcher.h"
#include "map/scene/MapLevelItem.h"
#include "presentation/camera/ZQCameraController.h"
#include "presentation/input/ZQTouchAbleGameObject.h"
#include "ui/tips/AskToQuit.h"

void GameMapScene::Describe(Description<GameMapScene>& is)
{
    is.Field("levels", &GameMapScene::m_levels);
    is.Field("cook", &GameMapScene::m_cook);
}
REGISTER_COMPONENT(GameMapScene);

PLUG_IN(WorldMap)
{
    LevelHooks::maps.Add("World", [](Action<> covered) { return SceneSwitcher::LoadingMainScene(covered); });
}

Task<> GameMapScene::InitMapScene(int worldId)
{
    MapDataManager& map = MapDataManager::Instance();
    const MapWorldConfig* world = co_await map.GetMapWorldInfo(worldId);
    if (world)
    {
        map.SetCurrentMapWorldConfig(*world);
        ShowLevels(*world);
    }
    co_await NextFrame(); // until the camera has its bounds

    const MapLevelConfig* blue = world ? world->FindBlueLevel() : nullptr;
    const int level = blue ? blue->level : map.GetLatestGloablLevel();
    const Node* next = m_levels->Child(std::to_string(level));
    if (!next) co_return;
    const Vec2 place = next->Position().xy(), cookOffset{0, 0.17f};
    if (m_cook) m_cook->SetPosition(place + cookOffset);
    if (SceneCameraController* camera = SceneCameraController::Instance()) camera->SetCameraPosition(place);
}

bool GameMapScene::OnEscapePressed()
{
    AskToQuit();
    return true;
}

void GameMapScene::ShowLevels(const MapWorldConfig& world)
{
    const MapLevelConfig* blue = world.FindBlueLevel();
    for (const MapKitchenConfig& kitchen : world.KitchenConfigs())
        for (const MapLevelConfig& level : kitchen.LevelDictionary() | std::views::values)
        {
            const Node* node = m_levels->Child(std::to_string(level.level));
            auto* item = node ? node->Get<MapLevelItem>() : nullptr;
            if (!item) continue;
            const int stars = level.GetCurrentStarNum();
            const bool isOpen = !level.IsAfterLatestLevel() || &level == blue;
            item->Show(&level == blue ? MapLevelFace::Blue : isOpen ? MapLevelFace::Normal : MapLevelFace::Gray, stars);
            if (auto* touch = node->GetBelow<ZQTouchAbleGameObject>())
                touch->SetTouchedCallbackAction(isOpen ? Action<>([this, level] { Play(level); }) : Action<>());
        }
}

// Plays for the next star. With all three stars it is a pink replay level, played for coins.
void GameMapScene::Play(const MapLevelConfig& level)
{
    const LevelType type = level.GetCurrentStarNum() < 3 ? LevelType::Main : LevelType::Pink;
    ZQ_Popup_Level::Show(level, {.type = type, .isFlagLevel = MapDataManager::Instance().IsFlagLevel(&level)});
}
