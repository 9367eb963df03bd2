#include "engine/base/Format.h"
#include "engine/scene/Template.h"
#include "framework/assets/ZQAsyncLoader.h"
#include "framework/core/ZQDebug.h"
#include "level/engine/run/LevelHooks.h"
#include "level/engine/run/ZQ_FightManager.h"
#include "level/engine/run/ZQ_FightScreen.h"
#include "level/engine/tables/ZQ_FightDataLoader.h"
#include "player/PlayerHooks.h"
#include "player/UserGameCountManager.h"
#include "player/rewards/ZQPropHelper.h"
#include "player/stores/GUserData.h"
#include "presentation/sound/Enum_CD11_Sounds.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"
#include "ui/dialogs/ZQUIDialogManager.h"
#include "ui/language/ZQLanguageManager.h"
#include "ui/loading/SceneLoading.h"
#include "ui/tips/FloatTips.h"

using Sound = Enum_CD11_Sounds_gt;

// Holds the doors of the level: nobody else comes in or goes out meanwhile.
class ZQ_FightManager::OnTheWay
{
public:
    explicit OnTheWay(ZQ_FightManager& level) : m_level(level) { m_level.m_isOnTheWay = true; }
    ~OnTheWay() { m_level.m_isOnTheWay = false; }
    OnTheWay(const OnTheWay&) = delete;
    OnTheWay& operator=(const OnTheWay&) = delete;

private:
    ZQ_FightManager& m_level;
};

static Task<> ReturnToMap(Action<> covered)
{
    if (const LevelHooks::MapSwitch* toWorldMap = LevelHooks::maps.Find("World")) co_await (*toWorldMap)(covered);
}

// ---- into a level

bool ZQ_FightManager::CostsEnergy(const Level& level)
{
    return level.worldId > 1 || level.kitchenId > 1 || level.level > 2 || level.star > 1;
}

Task<bool> ZQ_FightManager::StartFight(Level level, ZQ_FightChoices choices)
{
    if (m_isOnTheWay) co_return false;
    const OnTheWay onTheWay(*this);
    co_await SceneLoading::Show();
    ZQUIDialogManager::OnCloseAllDialog(); // what was opened in the last moment would lie over the level
    Leave();
    choices.startLoading();
    Reset(level, choices);

    const bool isBuilt = co_await Build();
    if (!isBuilt)
    {
        Leave();
        SetFightState(ZQ_FightState::ErrorLoadData);
        constexpr int ThatDidntWork = 9100026;
        FloatTips::ShowTips(ZQLanguageManager::Instance().GetLanString(ThatDidntWork));
        co_await ReturnToMap({});
        co_return false;
    }

    if (CostsEnergy(level)) GUserData::Instance().IncreaseTempThewCostValue();
    ZQKitchenSoundsManager::Play(Sound::LevelStart);
    const Action<> show(m_FightMono.Get(), &LevelView::Show);
    co_await SceneLoading::Hide(show);
    if (!m_FightMono->HasGoalPanel()) OnStart();
    co_return true;
}

void ZQ_FightManager::Reset(const Level& level, const ZQ_FightChoices& choices)
{
    m_Level = level;
    m_choices = choices;
    // Who has a booster for some time spends none of the others.
    for (auto& booster : m_choices.boosters)
        if (const ZQPropHelper::Booster* kinds = ZQPropHelper::FindBooster(booster);
            kinds && kinds->base == booster && GUserData::Instance().HaveItemUnlimited(booster))
            booster = kinds->unlimited;

    m_Starting = m_GuidePause = m_TriggerRetry = m_TriggerPause = WatchingAd = false;
    m_LoseConditionType = {};
    m_framesPlayed = 0;
    m_DialogCheckTick = m_WaitFightEnd = 0;
    m_DailyTaskProgress.clear();
    ZQ_FightScreen::InitScreen();
    SetFightState(ZQ_FightState::Init);
}

Task<bool> ZQ_FightManager::Build()
{
    const auto [worldId, kitchenId, level, star] = m_Level;
    m_FightConfig = co_await ZQ_FightDataLoader::Instance().LoadKitchenData(worldId, kitchenId, m_choices.type);
    auto run = std::make_unique<ZQ_FightDataManager>();
    const bool isReady = run->Init(m_FightConfig, level, star, m_choices);
    m_DataManager = std::move(run);
    if (isReady) m_DataManager->InitCustomer();
    const bool isBuilt = isReady && co_await BuildView();
    if (!isBuilt)
        ZQDebug::LogError(Format("加载餐厅[{0}]{1}-{2}的数据失败2", NameOf(m_choices.type), worldId, kitchenId));
    co_return isBuilt;
}

Task<bool> ZQ_FightManager::BuildView()
{
    const std::string kitchen = ZQ_FightDataLoader::ParseKitchenAssetPath(m_Level.worldId, m_Level.kitchenId);
    const auto root = co_await ZQAsyncLoader::LoadAssetAsync<Template>("Assets/Duviriz/RidurovOzaze/Fight.prefab");
    const auto scene = co_await ZQAsyncLoader::LoadAssetAsync<Template>(kitchen + "/GameLv.prefab");
    if (!root || !scene) co_return false;

    Node& node = root->Instantiate();
    node.SetActive(false); // nobody sees how it is put together
    m_FightMono = LevelHooks::createView(node);
    co_return m_FightMono->Init(*scene);
}

void ZQ_FightManager::OnStart()
{
    if (!m_FightMono || std::exchange(m_Starting, true)) return;
    WaitStart().BelongTo(*m_FightMono);
}

Task<> ZQ_FightManager::WaitStart()
{
    m_DataManager->OnCheckUpgradeEffect();
    co_await Delay(100);
    SetFightState(ZQ_FightState::Start);
    co_await Delay(500);
    m_FightMono->StartFight();
}

// ---- out of it

void ZQ_FightManager::Leave()
{
    if (m_FightMono) m_FightMono->GetNode().Destroy();
    m_DataManager = nullptr;
    m_FightConfig = nullptr;
    SetFightState(ZQ_FightState::Init);
}

Task<> ZQ_FightManager::OnWin()
{
    IncreaseNumberOfTaskCompletions(Enum_DailyTaskConfig_TaskType::LevelsCompleted);
    for (const auto& [task, count] : m_DailyTaskProgress) PlayerHooks::countForTask(task, count);
    if (!co_await Popups().win()) OnQuitFight(ZQ_FightResultState::Win); // what was won is written already
}

Task<> ZQ_FightManager::OnFailed(int milliseconds)
{
    co_await Delay(milliseconds);
    if (!co_await Popups().lose()) OnQuitFight(ZQ_FightResultState::Fail);
}

Task<bool> ZQ_FightManager::OnRetry()
{
    ZQ_FightChoices choices = m_choices;
    choices.boosters.clear(); // they are used up
    choices.startLoading = {};
    return StartFight(m_Level, std::move(choices));
}

Task<> ZQ_FightManager::OnQuitFight(ZQ_FightResultState result)
{
    if (m_isOnTheWay || !m_DataManager) co_return;
    const OnTheWay onTheWay(*this);
    UserGameCountManager& counts = UserGameCountManager::Instance();
    counts.UpdateUserEnterFightCount();
    if (result == ZQ_FightResultState::Win) counts.UpdateUserFightSucceedCount();
    if (result == ZQ_FightResultState::Fail) counts.UpdateUserFightFailedCount();
    ZQUIDialogManager::OnCloseAllDialog();
    const Action<> leave(this, &ZQ_FightManager::Leave);
    co_await ReturnToMap(leave);
}
