// The entry sequence: what MapMainUI does on each arrival at the world map.

#include "engine/scene/Scene.h"
#include "engine/system/Device.h"
#include "framework/core/Guarded.h"
#include "framework/core/Singletons.h"
#include "framework/core/ZQDebug.h"
#include "framework/events/ZQEventDispatcher.h"
#include "framework/scene/ZQGameUtil.h"
#include "map/floats/FloatItem.h"
#include "map/floats/FloatPanel.h"
#include "map/hub/MapMainUI.h"
#include "map/progress/MapDataManager.h"
#include "map/scene/GameMapScene.h"
#include "popups/currency/CurrencyBar.h"
#include "popups/schedule/PopupManager.h"
#include "popups/schedule/ScreenTurn.h"
#include "presentation/input/GlobalEventInterrupter.h"
#include "presentation/sound/Enum_CD11_Sounds.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"
#include "shop/products/ShopDataManager.h"
#include "shop/purchases/ZQIAPManager.h"

#include <algorithm>

namespace
{
constexpr float SecondsBeforeRestore = 1;

auto& LevelResult() { return MapDataManager::Instance().CurrentUserFightResultData; }

// To the next level, at once; in an earlier world, to its box.
void LocateToProgress(GameMapScene& map, GameMapScene::Locate howToTheBox)
{
    if (map.IsLatestWorldShown())
        map.LocateToBlueLevel({});
    else
        map.LocateToStageGiftBox(howToTheBox);
}

// The player has won the blue level, and the next one is in the same kitchen.
bool IsNextLevelDue(const GameMapScene& map)
{
    const auto& result = LevelResult();
    if (!result || !result->success || !result->isBlueLevel || !result->levelConfig) return false;
    const LevelPlace latest = MapDataManager::Instance().GetLatestPlace();
    return result->levelConfig->world_id == latest.world && result->levelConfig->kitchen == latest.kitchen &&
           map.IsLatestWorldShown() && map.CurrentWorldConfig()->FindBlueLevel();
}
} // namespace

// ---- the sequence

void MapMainUI::PrepareEntry()
{
    EndEntry();
    // After any other level the camera stays where the player left it.
    const auto& result = LevelResult();
    if (!result)
        LocateToProgress(*m_currentGameMapScene, {});
    else if (result->levelConfig && result->levelConfig->GetLevelString() == "1_1_1")
        m_currentGameMapScene->LocateToBlueLevel({});
    if (CurrencyBar* bar = CurrencyBar::Instance()) bar->StopThewUpdateAndAdjustThew();
}

void MapMainUI::ShowMainUIAndCheckMainProcess()
{
    EndEntry();
    m_entry = RunEntry();
}

void MapMainUI::EndEntry()
{
    if (m_entry.IsOver()) return;
    m_entry.End();
    EndStep();
    PopupManager::Instance().ClearAllPopup();
}

Task<> MapMainUI::RunEntry()
{
    m_currentGameMapScene->EnableEscapePress = false;
    UpdatePrivilegeView();
    if (const MapWorldConfig* world = m_currentGameMapScene->CurrentWorldConfig(); world && world->world_id == 1)
        ZQKitchenSoundsManager::PlayM(Enum_CD11_Sounds_gt::World1Map);
    for (const MapEntry::Step& step : MapEntry::steps.Members())
        co_await RunStep([this, run = step.run] { return run(*this); }, step.input);
    if (CurrencyBar* bar = CurrencyBar::Instance()) bar->SetTouchEnable(true);

    // A lesson above a dialog would lead away from it, into a level.
    while (ScreenTurn::IsCovered()) co_await NextFrame();
    if (const MapEntry::Ending* ending = FindDueEnding())
    {
        co_await RunStep([this, ending] { return ending->run(*this); });
        co_return OnMainProcessComplete();
    }
    co_await ProcessPopupAction();
    OnPopupActionComplete();
}

const MapEntry::Ending* MapMainUI::FindDueEnding()
{
    for (const MapEntry::Ending& ending : MapEntry::endings.Members())
    {
        bool isDue = false;
        Guarded([&] { isDue = ending.isDue(*this); });
        if (isDue) return &ending;
    }
    return nullptr;
}

Task<> MapMainUI::ProcessPopupAction()
{
    m_currentGameMapScene->EnableEscapePress = true;
    co_await ShowAutomaticPopups(PopupManager::Position::None);
}

void MapMainUI::OnPopupActionComplete()
{
    m_topFloatPanel->Show();
    if (!LevelResult()) LocateToProgress(*m_currentGameMapScene, {.needAnimation = true});
    if (IsNextLevelDue(*m_currentGameMapScene))
    {
        m_currentGameMapScene->LocateToBlueLevel({.needAnimation = true, .openLevelPopup = true});
        if (ShopDataManager::Instance().IsPaymentUnclear())
            ZQGameUtil::DelaySeconds(*this, SecondsBeforeRestore, {this, &MapMainUI::CheckRestore});
        return;
    }
    OnMainProcessComplete();
}

void MapMainUI::OnMainProcessComplete()
{
    LevelResult().reset();
    ZQGameUtil::DelaySeconds(*this, SecondsBeforeRestore, {this, &MapMainUI::CheckRestore});
    if (std::exchange(m_needSendPelmarLog, false)) ZQIAPManager::Instance().LogUserEnterMap();
}

// One try in each run of the app, also when the map is rebuilt meanwhile, and more after a purchase without a clear answer.
void MapMainUI::CheckRestore()
{
    struct Launch
    {
        bool isLaunchMode = true;
    };
    ShopDataManager& shop = ShopDataManager::Instance();
    const bool isFirst = std::exchange(Singletons::The<Launch>().isLaunchMode, false);
    if ((isFirst || shop.IsPaymentUnclear()) && Device::IsNetworkReachable())
        shop.RestorePurchase(/*needLoading=*/false);
}

// ---- its own steps

Task<> MapMainUI::CheckKeyAndActivityAnimation()
{
    Task<> key = m_currentGameMapScene->CheckKeyAnimation(), icons = CollectIntoFloats();
    co_await Guarded(std::move(key));
    co_await Guarded(std::move(icons));
}

Task<> MapMainUI::RefreshFloats()
{
    ZQEventDispatcher::DoEventAction(GameEvents::UpdateMapFloatData);
    co_await NextFrame(); // the icons have their places by then, for a guide to point at
}

Task<> MapMainUI::ShowLesson()
{
    constexpr float PauseBefore = 0.5f;
    {
        const InputBlock block;
        co_await Seconds(PauseBefore);
    }
    co_await m_currentGameMapScene->ShowUserGuide();
}

FloatItem* MapMainUI::FindFloatItemGuide() const
{
    const std::vector<FloatItem*> icons = Scene::Current().FindAll<FloatItem>();
    const auto found = std::ranges::find_if(icons, &FloatItem::NeedGuide);
    return found == icons.end() ? nullptr : *found;
}

Task<> MapMainUI::CheckFloatItemGuide()
{
    if (FloatItem* icon = FindFloatItemGuide()) co_await icon->ShowGuide();
}
