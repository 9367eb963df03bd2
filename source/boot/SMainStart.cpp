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
#include "presentation/sound/ZQKitchenSoundsManager.h"
#include "ui/binding/ZQUIButton.h"
#include "ui/language/ZQLanguageManager.h"
#include "ui/loading/SceneLoading.h"
#include "ui/sprites/ZQResourceLoader.h"
#include "ui/tips/AskToQuit.h"

namespace
{
// The game's name, which drops in and then breathes.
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
    co_await Delay(1); // the first picture comes before all work
    co_await ZQLanguageManager::Instance().Init();
    AddressableAssetManager& tables = AddressableAssetManager::Instance();
    co_await tables.LoadConfigs();
    CD0_GConfig_Helper::Instance().CacheGConfig(tables.GetAssets<CD0_GConfig>());
    ZQPADManager::Instance().Init();
    ZQKitchenSoundsManager& sounds = ZQKitchenSoundsManager::Instance();
    if (!sounds.InitSoundsManager()) co_return;
    co_await ZQResourceLoader::Instance().LoadResourceAsync();
    ZQUIButton::SetSoundCallBack({&sounds, &ZQKitchenSoundsManager::PlayButtonSound});
    m_ResourceLoaded = true;
    ZQInputController::AddEscapeListener(this);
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
        // Never quite done before it is.
        m_loadingProgress += Clock::Delta() * Random::Float(2, 8);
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

// Who is new cooks first, and sees the map when he has won.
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

Task<> SMainStart::LoadingMainScene(Action<> left)
{
    constexpr const char* Map = "Assets/Duviriz/GameMap/base/Prefabs/SceneMain.prefab";
    ZQInputController::ClearBackSpaceListener();
    co_await SceneLoading::Show();
    left();
    Assets::ForgetUnused(); // a kitchen with all its looks is large
    auto* map = ZQGameUtil::GetComponentInScene<GameMapScene>(Node::Which::All);
    if (!map)
    {
        const auto made = co_await ZQAsyncLoader::LoadAssetAsync<Template>(Map);
        if (made) map = made->Instantiate().Get<GameMapScene>();
    }
    if (map)
        co_await map->InitMapScene();
    else
        ZQDebug::LogError("smain is null");
    co_await SceneLoading::Hide();
}
