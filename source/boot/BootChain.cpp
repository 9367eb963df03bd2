#include "boot/BootChain.h"

#include "boot/NewPlayerWipe.h"
#include "config/OnLoadCfgData.h"
#include "config/ZQGameConfigManager.h"
#include "config/ZQPADManager.h"
#include "engine/base/Format.h"
#include "engine/system/Settings.h"
#include "engine/time/Clock.h"
#include "framework/core/Guarded.h"
#include "framework/core/ZQDebug.h"
#include "framework/net/ZQOnlineParam.h"
#include "framework/time/ClockHooks.h"
#include "framework/time/ZQTimeSystem.h"
#include "platform/BootHooks.h"
#include "platform/ZQBaseSDKManager.h"
#include "platform/update/ZQNewVersionDialog.h"
#include "platform/update/ZQUpdateCheck.h"
#include "player/stores/PlayerStore.h"
#include "player/stores/UserStore.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"
#include "ui/binding/ZQUIButton.h"
#include "ui/language/ZQLanguageManager.h"
#include "ui/sprites/ZQResourceLoader.h"
#include "ui/tips/AskToQuit.h"

namespace
{
constexpr const char* UserBlockKey = "userblock";

void LogUserBlock() { ZQDebug::Log(Format("[StoredSettings黑名单检查] Status:{0}", Settings::GetInt(UserBlockKey))); }

// The marks are never taken back here.
Task<> CheckBlackListSilent()
{
    for (const auto& isInBlacklist : BootHooks::isInBlacklist.Members())
    {
        ZQDebug::Log("[黑名单检查.静默]");
        if (!co_await isInBlacklist(ZQBaseSDKManager::Instance().GetNerixBid())) continue;
        UserStore().WriteBool(UserBlockKey, true);
        Settings::SetInt(UserBlockKey, 1);
        Settings::Save();
    }
}

Task<> LogIn(Action<> compared)
{
    for (const auto& logIn : BootHooks::autoLogin.Members()) co_await logIn(compared);
}
} // namespace

Task<> BootChain::StartLoad(std::function<Task<>()> offerRetry)
{
    // Texts and tables come before any dialog, and the wipe before any store is used for play.
    constexpr Step Steps[] = {&BootChain::OpenSave,         &BootChain::InitAssetPacks, &BootChain::LoadOnlineParam,
                              &BootChain::LoadLanguage,     &BootChain::LoadTables,     &BootChain::CheckForUpdate,
                              &BootChain::StartInit,        &BootChain::AutoLogin,      &BootChain::LoadSounds,
                              &BootChain::LoadSharedSprites};
    co_await Delay(1); // draw the first frame before loading anything
    for (const Step step : Steps)
        while (!co_await Guarded((this->*step)()))
        {
            m_CanResponseEscape = true; // so that the player can also give up
            co_await offerRetry();
        }
}

// A folder on the network may need a moment to wake up.
Task<bool> BootChain::OpenSave()
{
    constexpr float SecondsBetween = 0.25f;
    for (int tries = 4; !UserStore().IsOpen() && tries > 0; tries--)
    {
        co_await Seconds(SecondsBetween);
        PlayerStore::CloseAll();
    }
    co_return true;
}

Task<bool> BootChain::InitAssetPacks()
{
    ZQPADManager::Instance().Init();
    co_return true;
}

// A request that fails or times out gives the cached text, or an empty one.
Task<bool> BootChain::LoadOnlineParam()
{
    ZQOnlineParam& client = ZQOnlineParam::Instance();
    if (ZQGameConfigManager::IsDebugMode)
    {
        Settings::SetText("__onlineparam.json", ""); // expires the cache
        client.Init("com.velkomarun.game.debug", ZQOnlineParamChannel::InternalTest);
    }
    else
        client.Init("com.velkomarun.game", ZQOnlineParamChannel::Global);
    m_upgradeParam = (co_await client.OnLoadConfig("upgrade")).value_or("");
    co_return true;
}

Task<bool> BootChain::LoadLanguage()
{
    co_await ZQLanguageManager::Instance().Init();
    co_return true;
}

Task<bool> BootChain::LoadTables()
{
    if (!co_await OnLoadCfgData()) co_return false;
    BootHooks::onTablesLoaded();
    // Server time came before the rows that it judges.
    if (ZQTimeSystem::IsNetworkTimeValid()) ClockHooks::onServerTime();
    co_return true;
}

Task<bool> BootChain::CheckForUpdate()
{
    const ZQUpdateCheck::Verdict verdict = ZQUpdateCheck::Instance().CheckVersion(m_upgradeParam);
    if (verdict.needUpdate) co_await ZQNewVersionDialog::Show(verdict.forceUpdate);
    co_return true;
}

Task<bool> BootChain::StartInit()
{
    constexpr int UnreadableText = 9417702, Quit = 9301015;
    while (!UserStore().IsOpen()) co_await TellAndQuit(UnreadableText, Quit);
    LogUserBlock();
    NewPlayerWipe::Run();
    m_CanResponseEscape = true;
    co_return true;
}

// The game can be played without an account, so a login that throws is only logged.
Task<bool> BootChain::AutoLogin()
{
    constexpr double LongestWait = 10;
    const Task<bool> login = Guarded(LogIn([shown = onCloudSaveCompared] {
        shown();
        CheckBlackListSilent();
        LogUserBlock();
    }));
    for (const double end = Clock::Now() + LongestWait; !login.IsOver() && Clock::Now() < end;) co_await NextFrame();
    co_return true;
}

Task<bool> BootChain::LoadSounds() { co_return ZQKitchenSoundsManager::Instance().InitSoundsManager(); }

Task<bool> BootChain::LoadSharedSprites()
{
    co_await ZQResourceLoader::Instance().LoadResourceAsync();
    ZQUIButton::SetSoundCallBack({&ZQKitchenSoundsManager::Instance(), &ZQKitchenSoundsManager::PlayButtonSound});
    co_return true;
}
