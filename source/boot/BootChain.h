#pragma once

#include "engine/scene/ComponentClass.h"
#include "engine/time/Task.h"

#include <functional>
#include <string>

// The steps from the first frame until the game can be entered, one after the other. It shows nothing itself.
class BootChain final : public Component
{
public:
    // Completes when all steps have succeeded. After a failed step it awaits `offerRetry`, and tries that step again.
    Task<> StartLoad(std::function<Task<>()> offerRetry);

    bool CanResponseEscape() const { return m_CanResponseEscape; }
    Action<> onCloudSaveCompared;

private:
    using Step = Task<bool> (BootChain::*)();

    Task<bool> OpenSave();
    Task<bool> InitAssetPacks();
    Task<bool> LoadOnlineParam();
    Task<bool> LoadLanguage();
    Task<bool> LoadTables();
    Task<bool> CheckForUpdate();
    Task<bool> StartInit();
    Task<bool> AutoLogin();
    Task<bool> LoadSounds();
    Task<bool> LoadSharedSprites();

    std::string m_upgradeParam;
    bool m_CanResponseEscape = false;
};
