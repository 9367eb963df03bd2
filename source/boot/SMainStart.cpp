/*
 * Two things run side by side here: Boot awaits the chain, while Update polls the consent and
 * moves the bar. They meet in OnCheckConditionComplete, which opens the menu once, whichever of
 * them calls it first. From there OnStart leads through StartGame, LoadComplete and EnterGame, and
 * the screen destroys itself only when the next scene's loading calls Leave. Steps that can be
 * reached repeatedly are guarded by flags that std::exchange sets and tests at once.
 */
#include "boot/SMainStart.h"

#include "boot/OldVersionBonus.h"
#include "config/ZQGameConfigManager.h"
#include "engine/animation/Figure.h"
#include "engine/base/Random.h"
#include "engine/system/Settings.h"
#include "engine/time/Clock.h"
#include "framework/core/ZQDebug.h"
#include "framework/time/ZQTimeSystem.h"
#include "level/engine/run/ZQ_FightManager.h"
#include "map/progress/MapDataManager.h"
#include "map/root/SceneSwitcher.h"
#include "platform/BootHooks.h"
#include "platform/ZQBaseSDKManager.h"
#include "platform/analytics/QTRPro_SGameEvent.h"
#include "platform/notifications/ZQLocalNotificationManager.h"
#include "platform/support/ZQAIHelper.h"
#include "player/stores/GUserGuideData.h"
#include "player/stores/UserSettings.h"
#include "ui/loading/SceneLoading.h"
#include "ui/tips/AskToQuit.h"

namespace
{
// The title: plays its entry animation, then loops the idle one.
class SMainStartSkeleton final : public Component
{
public:
    // The second call queues the loop behind the entry animation instead of replacing it.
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
    // From 1 December to 5 January: 31 December and 5 January count, 6 January doesn't.
    return today.Month() == 12 || (today.Month() == 1 && today.Day() <= 5);
}

// Chinese stores have their own ad consent and support.
bool IsChineseAndroidStore() { return ZQGameConfigManager::Instance().IsChineseAndroidStore(); }

// Once for each installation.
void SendDeviceId()
{
    constexpr const char* SentKey = "idfaSentFlag";
    if (Settings::GetInt(SentKey) != 0) return;
    // The flag is saved before the event is sent, so a launch that breaks off in between loses the
    // event rather than sending it twice.
    Settings::SetInt(SentKey, 1);
    Settings::Save();
    QTRPro_SGameEvent::SendUserEvent(QTRPro_SGameEvent::QTR_USER_EVENT::USER_SETONCE,
                                     QTRParam()
                                         .AddParam("is_debug", ZQGameConfigManager::IsDebugMode ? "debug" : "release")
                                         .AddParam("gaid_idfa", ZQBaseSDKManager::Instance().GetDeviceUniqueNumber()));
}
} // namespace

void SMainStart::Bind(Binder& b)
{
    b.Node("", m_chain);
    b.Node("Canvas/btn_ani", m_ButtonGroup);
    b.Node("Canvas/btn_ani/btn_connect", m_AccountNode);
    b.Node("Canvas/btn_service", m_Button_Service);
    b.Node("Canvas/ProgressBar", m_ZQProgressBar);
    b.Node("Canvas/ProgressBar/text_progress", m_ZQProgressBarText);
    b.Node("Canvas/ProgressBar/bar_color", m_ZQProgressBarImage);
    b.Node("Canvas/retry", m_retry);
    b.Node("Canvas/skeleton", skeleton_normal);
    b.Node("Canvas/skeleton_christmas", skeleton_christmas);
    b.Button("Canvas/btn_ani/btn_play/btn_play", this, &SMainStart::OnStart);
    b.Button("Canvas/btn_service", OnService);
    b.Button("Canvas/cn_info/ICP", OnICP, {.scale = false});
    b.Button("Canvas/cn_info/age", OnAgeTips);
}

void SMainStart::Started()
{
    constexpr int MenuFrameRate = 62;
    Clock::SetTargetFrameRate(MenuFrameRate);
    // Everything below works on the bound nodes, so this comes before the first use of any of
    // them.
    BindNodeAndEvent(*this, GetNode());
    BindNodeAndEvent(*m_AccountNode, m_AccountNode->GetNode()); // it is filled while it is still inactive
    QTRPro_SGameEvent::InitErrorMessageEvent();
    UpdateHomeSkeleton();
    ShowProgress(0);
    ZQInputController::AddEscapeListener(this);
    // Not awaited: Started returns while the chain is still loading, and Update takes over the
    // bar.
    Boot();
}

void SMainStart::UpdateHomeSkeleton()
{
    const bool isChristmas = !ZQGameConfigManager::Instance().IsChannelCN() && IsChristmas();
    skeleton_normal->SetActive(!isChristmas);
    skeleton_christmas->SetActive(isChristmas);
}

Task<> SMainStart::Boot()
{
    // Set before the load starts, so that a comparison which ends during the load finds its
    // listener.
    m_chain->onCloudSaveCompared = Action<>(&*m_AccountNode, &AccountArea::CheckLoginInfo);
    co_await m_chain->StartLoad([this] { return m_retry->Ask(m_ZQProgressBar); });
    ResourceLoaded = true;
    // With no answer yet, the gate is left to Update, which also knows the timeout.
    if (m_consent.IsAnswered()) OnCheckConditionComplete();
}

// The result is true in each case, even while the chain doesn't let the key do anything.
bool SMainStart::OnEscapePressed()
{
    if (!m_chain->CanResponseEscape()) return true;
    if (ZQGameConfigManager::Instance().IsAndroidCN())
        ZQBaseSDKManager::Instance().ExitApp();
    else
        AskToQuit();
    return true;
}

// ---- the gate

void SMainStart::Update()
{
    // Stands before the return below because the bar stays visible for a moment after the gate has
    // opened.
    if (m_ZQProgressBar->IsActive()) UpdateProgress();
    if (CheckConditionComplete) return;
    m_consent.Update(Clock::Delta());
    // A timeout replaces only the answer, never the resources: without them the gate stays shut
    // however long the consent takes.
    if (ResourceLoaded && (m_consent.IsAnswered() || m_consent.HasTimedOut())) OnCheckConditionComplete();
}

// The bar advances by time, and waits at 99 % for the gate.
void SMainStart::UpdateProgress()
{
    const int most = ResourceLoaded && m_consent.IsAnswered() ? 100 : 99;
    // The speed is drawn anew in each frame, which makes the bar move unevenly. The sum itself has
    // no cap, only what is shown: 57.9 shows as 57, and 130.4 as 99 while the gate is waiting,
    // then as 100.
    m_loadingProgress += Clock::Delta() * Random::visuals.Float(2, 8);
    ShowProgress(std::min(static_cast<int>(m_loadingProgress), most));
}

void SMainStart::ShowProgress(int percent)
{
    m_ZQProgressBarText->SetText(std::to_string(percent) + "%");
    m_ZQProgressBarImage->SetPercent(static_cast<float>(percent));
}

// Opens the gate: settles the ads, then swaps the bar for the buttons.
Task<> SMainStart::OnCheckConditionComplete()
{
    constexpr int SeenFullMilliseconds = 100;
    // Boot and Update can both get here, and Update could call again during the delay below; only
    // the first call passes.
    if (std::exchange(CheckConditionComplete, true)) co_return;
    if (m_consent.AllowsAds()) CheckAttAndLoadAds();
    // The ads are handed over as the callback, so they wait for the player's reply instead of
    // starting with the menu.
    if (m_consent.MustAskInGame()) BootHooks::askForPrivacy({this, &SMainStart::CheckAttAndLoadAds});
    m_AccountNode->Show();
    // Lifts the bar to its cap, however far time had brought it, and leaves it in view for 100 ms
    // before the buttons take its place.
    m_loadingProgress = 100;
    co_await Delay(SeenFullMilliseconds);

    m_ZQProgressBar->SetActive(false);
    m_ButtonGroup->SetActive(true);
    m_Button_Service->SetActive(!IsChineseAndroidStore());
    ZQUILangText::OnRefreshAllZQUILanText();
    // Comes last, so that its message finds the menu already in place. It isn't awaited, as
    // nothing here depends on it.
    OldVersionBonus::CheckOldVersionData();
}

void SMainStart::CheckAttAndLoadAds()
{
    // Called from the gate, from the privacy question and from Play, but the hook runs once at
    // most. The store is tested first, so in a Chinese store the flag stays false.
    if (!IsChineseAndroidStore() && !std::exchange(AttAndAdsChecked, true)) BootHooks::onPrivacyAccepted();
}

void SMainStart::OnService()
{
    ZQAIHelper::UpdateUserInfo("startpage");
    ZQAIHelper::ShowFaqSections(ZQAIHelper::GeneralEntrance);
}

void SMainStart::OnICP() { BootHooks::showIcpPage(); }
void SMainStart::OnAgeTips() { BootHooks::showAgeTips(); }

// ---- into the game

void SMainStart::OnStart()
{
    // The flag isn't reset, so a second press can't start another load on this screen.
    if (std::exchange(m_Starting, true)) return;
    // Where the game asks for consent itself, only the player's acceptance starts the ads.
    if (!m_consent.MustAskInGame()) CheckAttAndLoadAds();
    // Not awaited, so the notifications below are scheduled while the game is still loading.
    StartGame();
    if (ZQGameConfigManager::Instance().IsIOS()) ZQLocalNotificationManager::Instance().ScheduleNotifications();
}

Task<> SMainStart::StartGame()
{
    SendDeviceId();
    BootHooks::onPlay();
    // Starts before the loading, which then runs behind the film. Without a template this stays
    // null, and LoadComplete enters the game directly.
    if (!TheSettings().PlayedStartVideo()) m_StartVideo = StartVideo::LoadAndPlay();
    co_await SceneLoading::StartLoading();
    InitLimitedPack();
    // Lessons unlock most features, so the game isn't entered without their table.
    while (!co_await GUserGuideData::Instance().Init())
        if (!co_await SceneLoading::OfferRetry()) break;

    co_await MapDataManager::Instance().RecoverLatestPlace(); // it decides what is entered
    LoadComplete();
}

void SMainStart::InitLimitedPack()
{
    // With a valid time the offers can start now. The handler is set in either case and captures
    // nothing, so it still works after this screen is gone.
    if (ZQTimeSystem::IsNetworkTimeValid() || ZQGameConfigManager::IsDebugMode) BootHooks::startOfferStrategy();
    ZQBaseSDKManager::Instance().OnNetworkTimeValid = [] { BootHooks::startOfferStrategy(); };
}

// Everything is loaded by now. With a film, the game is entered when that ends or is skipped,
// otherwise at once.
void SMainStart::LoadComplete()
{
    QTRPro_SGameEvent::SendUserEvent(
        QTRPro_SGameEvent::QTR_USER_EVENT::USER_SET,
        QTRParam().AddParam("last_version", ZQBaseSDKManager::Instance().GetVersionName()));
    ZQDebug::Log("资源更新加载...完成");
    if (m_StartVideo)
        m_StartVideo->ShowSkip({this, &SMainStart::EnterGame});
    else
        EnterGame();
}

void SMainStart::EnterGame()
{
    // Passed on instead of called, so this screen covers the change until the next scene is ready
    // to replace it.
    const Action<> leave(this, &SMainStart::Leave);
    // A place equal to a default LevelPlace means that there is none to return to, which leads to
    // the first level.
    if (MapDataManager::Instance().GetLatestPlace() != LevelPlace())
    {
        SceneSwitcher::LoadingMainScene(leave);
        return;
    }
    StartFirstLevel(leave);
}

// Static, and with its own copy of the action, so nothing in it depends on this screen across the
// wait.
Task<> SMainStart::StartFirstLevel(Action<> leave)
{
    MapDataManager& map = MapDataManager::Instance();
    // If the world's row isn't found, the current world stays as it was and the fight starts all
    // the same.
    if (const MapWorldConfig* world = co_await map.GetMapWorldInfo(1)) map.SetCurrentMapWorldConfig(*world);
    ZQ_FightChoices choices;
    choices.startLoading = leave;
    ZQ_FightManager::Instance().StartFight({}, choices);
}
