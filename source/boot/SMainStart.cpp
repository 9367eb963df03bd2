#include "boot/SMainStart.h"

#include "config/AddressableAssetManager.h"
#include "config/CD0_GConfig_Helper.h"
#include "config/ZQPADManager.h"
#include "engine/animation/Figure.h"
#include "engine/base/Random.h"
#include "engine/time/Clock.h"
#include "framework/assets/ZQAsyncLoader.h"
#include "framework/core/ZQDebug.h"
#include "framework/scene/ZQGameUtil.h"
#include "framework/time/ZQTimeSystem.h"
#include "level/engine/run/LevelHooks.h"
#include "level/engine/run/ZQ_FightManager.h"
#include "map/progress/GUserMapData.h"
#include "map/scene/GameMapScene.h"
#include "player/stores/GUserGuideData.h"
#include "player/stores/ZQSaveManager.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"
#include "ui/binding/ZQUIButton.h"
#include "ui/language/ZQLanguageManager.h"
#include "ui/loading/SceneLoading.h"
#include "ui/sprites/ZQResourceLoader.h"
#include "ui/tips/AskToQuit.h"

namespace
{
// The title: plays its entry animation, then loops the idle one.
class SMainStartSkeleton final : public Component
{
public:
    void Started() override
    {
        Figure& figure = GetNode().GetOrAdd<Figure>();
        figure.SetAnimation("start", false);
        figure.AddAnimation("idle", true);
    }
};
REGISTER_COMPONENT(SMainStartSkeleton);
REGISTER_COMPONENT(SMainStart);

bool IsChristmas()
{
    const DateTime today = ZQTimeSystem::GetCurrentDateTime();
    return today.Month() == 12 || (today.Month() == 1 && today.Day() <= 5);
}
} // namespace

PLUG_IN(Boot) { LevelHooks::maps.Add("World", SMainStart::LoadingMainScene); }

void SMainStart::Bind(Binder& b)
{
    b.Node("Canvas", m_GameCanvas);
    b.Node("Canvas/btn_ani", m_ButtonGroup);
    b.Node("Canvas/btn_ani/btn_play", m_ButtonPlay);
    b.Button("Canvas/btn_ani/btn_play/btn_play", this, &SMainStart::OnStart);
    b.Node("Canvas/ProgressBar", m_ProgressBar);
    b.Node("Canvas/ProgressBar/text_progress", m_ProgressBarText);
    b.Node("Canvas/ProgressBar/bar_color", m_ProgressBarImage);
    b.Node("Canvas/skeleton", m_skeletonNormal);
    b.Node("Canvas/skeleton_christmas", m_skeletonChristmas);
}

void SMainStart::Started()
{
    constexpr int MenuFrameRate = 62;
    Clock::SetTargetFrameRate(MenuFrameRate);
    BindNodeAndEvent(*this, GetNode());
    UpdateHomeSkeleton();
    m_ButtonGroup->SetActive(false);
    m_ProgressBar->SetActive(true);
    ShowProgress(0);
    StartLoad();
}

void SMainStart::UpdateHomeSkeleton()
{
    const bool isChristmas = IsChristmas();
    m_skeletonNormal->SetActive(!isChristmas);
    m_skeletonChristmas->SetActive(isChristmas);
}

Task<> SMainStart::StartLoad()
{
    co_await Delay(1); // draw the first frame before loading anything
    ZQPADManager::Instance().Init();
    co_await ZQLanguageManager::Instance().Init();
    ZQInputController::AddEscapeListener(this); // so that the player can quit if a later step fails
    if (!co_await OnLoadCfgData()) co_return;
    ZQKitchenSoundsManager& sounds = ZQKitchenSoundsManager::Instance();
    if (!sounds.InitSoundsManager()) co_return;
    co_await ZQResourceLoader::Instance().LoadResourceAsync();
    ZQUIButton::SetSoundCallBack({&sounds, &ZQKitchenSoundsManager::PlayButtonSound});
    m_ResourceLoaded = true;
}

Task<bool> SMainStart::OnLoadCfgData()
{
    ZQDebug::Log("加载配置数据...");
    AddressableAssetManager& tables = AddressableAssetManager::Instance();
    co_await tables.LoadConfigs();
    const auto globalKeys = tables.GetAssets<CD0_GConfig>();
    if (!globalKeys)
    {
        // Without its defaults a new player would start with nothing, and the first write would make that permanent.
        ZQDebug::LogError("The game can't start without the table CD0_GConfig");
        co_return false;
    }
    CD0_GConfig_Helper::Instance().CacheGConfig(globalKeys);
    ZQDebug::Log("加载配置数据完成...");
    co_return true;
}

bool SMainStart::OnEscapePressed()
{
    AskToQuit();
    return true;
}

void SMainStart::Update()
{
    if (m_ProgressBar->IsActive())
    {
        // The bar advances by time, and waits at 99 % for the loading to finish.
        m_loadingProgress += Clock::Delta() * Random::visuals.Float(2, 8);
        ShowProgress(std::min(static_cast<int>(m_loadingProgress), m_ResourceLoaded ? 100 : 99));
    }
    if (m_ResourceLoaded && !m_CheckConditionComplete) OnCheckConditionComplete();
}

void SMainStart::ShowProgress(int percent)
{
    m_ProgressBarText->SetText(std::to_string(percent) + "%");
    m_ProgressBarImage->SetPercent(static_cast<float>(percent));
}

Task<> SMainStart::OnCheckConditionComplete()
{
    m_CheckConditionComplete = true;
    m_loadingProgress = 100;
    co_await Delay(100);
    m_ProgressBar->SetActive(false);
    m_ButtonGroup->SetActive(true);
    m_ButtonPlay->SetActive(true);
}

void SMainStart::OnStart()
{
    if (!std::exchange(m_Starting, true)) StartGame();
}

// ---- into the game

// A new player goes straight into the first level, a returning one to the map.
Task<> SMainStart::StartGame()
{
    co_await GUserGuideData::Instance().Init();
    const Action<> leave(this, &SMainStart::Leave);
    if (GUserMapData::Instance().GetLatestLevel() != LevelPlace())
    {
        LoadingMainScene(leave);
        co_return;
    }
    ZQ_FightChoices choices;
    choices.startLoading = leave;
    ZQ_FightManager::Instance().StartFight({}, choices);
}

Task<> SMainStart::LoadingMainScene(Action<> covered)
{
    constexpr const char* Map = "Assets/Duviriz/GameMap/base/Prefabs/SceneMain.prefab";
    ZQInputController::ClearBackSpaceListener();
    co_await SceneLoading::Show();
    covered();
    Assets::ForgetUnused(); // a kitchen's templates are large
    auto* map = ZQGameUtil::GetComponentInScene<GameMapScene>(Node::Which::All);
    if (!map)
    {
        const auto prefab = co_await ZQAsyncLoader::LoadAssetAsync<Template>(Map);
        if (prefab) map = prefab->Instantiate().Get<GameMapScene>();
    }
    if (map)
        co_await map->InitMapScene();
    else
        ZQDebug::LogError("smain is null");
    co_await SceneLoading::Hide();
    ZQSaveManager::CanUpdateExitTime = true;
}
