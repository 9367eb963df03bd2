/*
 * Loads a level, owns its run and its view, and hands frames and taps on to them. StartFight
 * clears whatever is there, then loads the tables, the run, the guests and the view; the state
 * stays Init until OnStart lets time pass. In play, OnUpdate looks now and then for an open dialog
 * and switches between Start and Pause. A tap on a food tries the guests first and the kitchen
 * after them. Leave takes everything down again, after a failed start too.
 */
#include "level/engine/ZQ_FightManager.h"

#include "config/Enum_CD11_Sounds.h"
#include "engine/base/Format.h"
#include "engine/time/Clock.h"
#include "framework/ZQAsyncLoader.h"
#include "framework/ZQDebug.h"
#include "level/engine/ZQ_FightDataLoader.h"
#include "level/view/ZQ_FightMono.h"
#include "level/view/ZQ_FightMonoRes.h"
#include "level/view/ZQ_MonoDeviceTool.h"
#include "presentation/ZQKitchenSoundsManager.h"
#include "ui/ZQUIDialogManager.h"

using Sound = Enum_CD11_Sounds_gt;

ZQ_FightMono* ZQ_FightManager::FightMono() const { return m_FightMono; }

void ZQ_FightManager::SetFightState(ZQ_FightState state)
{
    if (state == _FightState) return;
    _FightState = state;
    ZQDebug::Log(Format("战斗状态切换：{0}", NameOf(state)));
}

// ---- from the first table to the first frame

Task<bool> ZQ_FightManager::StartFight(Level level, ZQ_FightChoices choices)
{
    Leave();
    m_FightConfig =
        co_await ZQ_FightDataLoader::Instance().LoadKitchenData(level.worldId, level.kitchenId, choices.type);
    auto run = std::make_unique<ZQ_FightDataManager>();
    const bool isReady = run->Init(m_FightConfig, level.level, level.star, choices);
    // The run is installed even if Init failed, so Leave below can drop it; and before the guests
    // and the view are built, so FightData() finds it meanwhile.
    m_DataManager = std::move(run);
    if (isReady) co_await m_DataManager->InitCustomer();
    const bool isBuilt = isReady && co_await BuildView(level);
    if (isBuilt) co_return true;
    ZQDebug::LogError(Format("加载餐厅[{0}]{1}-{2}的数据失败2", NameOf(choices.type), level.worldId, level.kitchenId));
    Leave();
    // Must follow Leave, which sets the state to Init and would wipe out the error.
    SetFightState(ZQ_FightState::ErrorLoadData);
    co_return false;
}

Task<bool> ZQ_FightManager::BuildView(const Level& level)
{
    const std::string kitchen = ZQ_FightDataLoader::ParseKitchenAssetPath(level.worldId, level.kitchenId);
    const auto root = co_await ZQAsyncLoader::LoadAssetAsync<Template>("Assets/Duviriz/RidurovOzaze/Fight.prefab");
    const auto scene = co_await ZQAsyncLoader::LoadAssetAsync<Template>(kitchen + "/GameLv.prefab");
    if (!root || !scene) co_return false;

    Node& node = root->Instantiate();
    node.SetActive(false); // nobody sees how it is put together
    m_FightMono = &node.Add<ZQ_FightMono>();
    m_FightMono->Init(*scene);
    node.SetActive(true);
    co_return true;
}

void ZQ_FightManager::Leave()
{
    if (m_FightMono) m_FightMono->GetNode().Destroy();
    m_DataManager = nullptr;
    m_FightConfig = nullptr;
    SetFightState(ZQ_FightState::Init);
}

void ZQ_FightManager::OnStart()
{
    if (!m_DataManager) return;
    // A new run doesn't inherit the time counted in an earlier one.
    m_DialogCheckTick = 0;
    m_DataManager->OnCheckUpgradeEffect();
    SetFightState(ZQ_FightState::Start);
}

// ---- time

void ZQ_FightManager::OnUpdate(float seconds)
{
    constexpr float UntilPaused = 0.5f, UntilResumed = 0.3f;
    if (_FightState == ZQ_FightState::Start)
    {
        m_DataManager->OnUpdateFighting(seconds);
        // IsTimeToLook stands first because it also counts the time: behind the dialog check it
        // would miss frames.
        if (IsTimeToLook(UntilPaused) && ZQUIDialogManager::IsAnyDialogShow()) SetFightState(ZQ_FightState::Pause);
    }
    else if (_FightState == ZQ_FightState::End)
        m_DataManager->OnUpdateFighEnd(seconds);
    else if (_FightState == ZQ_FightState::Pause)
    {
        m_DataManager->OnUpdatePause(seconds);
        if (IsTimeToLook(UntilResumed) && !ZQUIDialogManager::IsAnyDialogShow()) SetFightState(ZQ_FightState::Start);
    }
}

// Adds up unscaled frame time and starts again from 0 once the sum is above the limit; the excess
// is dropped. With a limit of 0.5 and frames of 0.2 the sums are 0.2, 0.4 and 0.6, so the third
// call returns true.
bool ZQ_FightManager::IsTimeToLook(float seconds)
{
    m_DialogCheckTick += Clock::UnscaledDelta();
    if (m_DialogCheckTick <= seconds) return false;
    m_DialogCheckTick = 0;
    return true;
}

void ZQ_FightManager::OnTriggerPause()
{
    constexpr float UntilTheDialogIsThere = 1;
    SetFightState(ZQ_FightState::Pause);
    // Starting at -1, the count needs more than 1.3 real seconds to pass the 0.3 of UntilResumed.
    // With a start at 0, a dialog that is slow to open would be missed and play would resume.
    m_DialogCheckTick = -UntilTheDialogIsThere;
}

// ---- taps

bool ZQ_FightManager::OnTriggerFoodServe(ZQ_Food& food)
{
    // The touch action runs on every tap, even if the food can't be served.
    food.OnTouchAction();
    return food.CanServe() && ServeFood(food);
}

bool ZQ_FightManager::OnTriggerFoodCooking(const ZQ_DeviceTool* tapped, ZQ_Food& food)
{
    if (OnTriggerFoodServe(food)) return true;
    // OnGenerateFood does the move itself and returns null when the food has nowhere to go, so a
    // tap without effect makes no cooking sound.
    if (food.IsGone() || !m_DataManager || !m_DataManager->OnGenerateFood(tapped, food)) return false;
    ZQKitchenSoundsManager::Play(Sound::TapCookFood);
    return true;
}

bool ZQ_FightManager::ServeFood(ZQ_Food& food)
{
    if (!m_DataManager) return false;
    // A guest who wants the food's own id comes before one who wants its ServeFoodId; within a
    // list the first guest gets it.
    for (const int id : {food.Id(), food.ServeFoodId()})
        if (const auto guests = m_DataManager->GetCustomerListForServeFood(id); !guests.empty())
        {
            guests.front()->ServeFood(food);
            ZQKitchenSoundsManager::Play(Sound::TapServe);
            return true;
        }
    return false;
}

bool ZQ_FightManager::OnTriggerFoodDiscard(ZQ_Food* food)
{
    // The order matters: TriggerDiscard acts on the food, so it runs last, and the effect and
    // sound follow only if it succeeded.
    if (!food || !food->CanDiscard() || !food->TriggerDiscard()) return false;
    if (const ZQ_DeviceTool* slot = food->Slot(); slot && slot->View())
        ZQ_FightMonoRes::PlayEffectOnce("FoodTrashEffect", slot->View()->GetNode(), 0.6f);
    ZQKitchenSoundsManager::Play(Sound::FoodDiscard);
    return true;
}

void ZQ_FightManager::OnTriggerCombo(CustomerOrder& order)
{
    LevelTargetBar* bar = m_FightMono ? m_FightMono->TargetBar() : nullptr;
    if (!bar || !m_DataManager) return;
    const ZQ_FightDataManager::Prices& prices = m_DataManager->GetPrices();
    const int count = bar->AddCombo();
    const auto celebrate = [&](int coins, Sound sound) {
        m_DataManager->OnTriggerComboCoin(coins);
        order.ShowCombo(count, coins);
        ZQKitchenSoundsManager::Play(sound);
        IncreaseNumberOfTaskCompletions(Enum_DailyTaskConfig_TaskType::CombosDone);
    };
    // Each step from 3 to 5 pays its own price, so a combo that grows one by one to 5 has brought
    // Combo3, Combo4 and Combo5 together. Other counts pay nothing.
    if (count == 3) celebrate(prices.Combo3, Sound::Combo3);
    if (count == 4) celebrate(prices.Combo4, Sound::Combo4);
    if (count != 5) return;
    celebrate(prices.Combo5, Sound::Combo5);
    IncreaseNumberOfTaskCompletions(Enum_DailyTaskConfig_TaskType::FiveCombos);
}
