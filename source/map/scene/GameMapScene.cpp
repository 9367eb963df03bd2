#include "map/scene/GameMapScene.h"

#include "level/popups/ZQ_FightHelper.h"
#include "map/progress/MapDataManager.h"
#include "map/scene/MapLevelItem.h"
#include "player/stores/GUserData.h"
#include "presentation/camera/ZQCameraController.h"
#include "presentation/input/ZQTouchAbleGameObject.h"
#include "ui/tips/AskToQuit.h"

void GameMapScene::Describe(Description<GameMapScene>& is)
{
    is.Field("levels", &GameMapScene::m_levels);
    is.Field("cook", &GameMapScene::m_cook);
}
REGISTER_COMPONENT(GameMapScene);

Task<> GameMapScene::InitMapScene()
{
    GetNode().SetActive(true);
    ZQInputController::AddEscapeListener(this);
    LoseReservedEnergy();
    ShowLevels();
    co_await NextFrame(); // until the camera knows how far the map reaches

    const MapDataManager& map = MapDataManager::Instance();
    const MapLevelConfig* blue = map.FindBlueLevel(); // none: he has come to the end of the road
    const int level = blue ? blue->level : static_cast<int>(map.Levels().size());
    const Node* next = m_levels->Child(std::to_string(level));
    if (!next) co_return;
    const Vec2 place = next->Position().xy(), behindIt{0, 0.17f};
    if (m_cook) m_cook->SetPosition(place + behindIt);
    if (SceneCameraController* camera = SceneCameraController::Instance()) camera->SetCameraPosition(place);
}

bool GameMapScene::OnEscapePressed()
{
    AskToQuit();
    return true;
}

// A level gives its energy back when it is won.
void GameMapScene::LoseReservedEnergy()
{
    GUserData& player = GUserData::Instance();
    if (const int lost = player.GetTempThewCostValue()) player.CostIthew(lost);
    player.ClearTempThewCostValue();
}

void GameMapScene::ShowLevels()
{
    const MapDataManager& map = MapDataManager::Instance();
    const MapLevelConfig* blue = map.FindBlueLevel();
    for (const MapLevelConfig& level : map.Levels())
    {
        const Node* place = m_levels->Child(std::to_string(level.level));
        auto* item = place ? place->Get<MapLevelItem>() : nullptr;
        if (!item) continue;
        const int stars = map.GetStarNum(level);
        const bool isOpen = stars > 0 || &level == blue;
        item->Show(&level == blue ? MapLevelFace::Blue : isOpen ? MapLevelFace::Normal : MapLevelFace::Gray, stars);
        if (auto* touch = place->GetBelow<ZQTouchAbleGameObject>())
            touch->SetTouchedCallbackAction(isOpen ? Action<>([this, level] { Play(level); }) : Action<>());
    }
}

// Each time for one star more. Who has all three plays for the coins.
void GameMapScene::Play(const MapLevelConfig& level)
{
    const int stars = MapDataManager::GetStarNum(level);
    const ZQ_FightManager::Level place{MapDataManager::World, level.kitchen, level.kitchen_level,
                                       std::min(stars + 1, 3)};
    if (!ZQ_FightHelper::CheckEnergy(place)) return;
    ZQ_FightChoices choices;
    choices.type = stars < 3 ? LevelType::Main : LevelType::Pink;
    choices.startLoading = {this, &GameMapScene::Leave};
    ZQ_FightManager::Instance().StartFight(place, choices);
}
