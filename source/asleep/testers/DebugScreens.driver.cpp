// The testers' panels. The released game never opens them: `show` does, in the headless driver.

#include "asleep/testers/EnergySystem_Test.h"
#include "asleep/testers/GM_Goods.h"
#include "asleep/testers/GM_LogPanel.h"
#include "asleep/testers/ZQStatus.h"
#include "engine/base/Log.h"
#include "framework/assets/ZQAsyncLoader.h"
#include "ui/registry/Screens.h"

namespace
{
// Registers one panel as a screen of the map stage. Nothing is loaded until the screen is shown;
// prepare, if given, then runs on the active panel.
template <class Panel>
void AddPanel(const char* name, const char* prefab, void (*prepare)(Panel&) = nullptr)
{
    // Every instantiation of the template has its own root, which its three lambdas share without
    // a capture. Two panels of the same type would therefore overwrite each other's root.
    static Ref<Node> root;
    Screens::Add({.name = name,
                  .stage = Screens::Map,
                  .show = [prefab, prepare]() -> Task<> {
                      const auto panel = Assets::LoadTemplate(prefab);
                      root = &panel->Instantiate();
                      Panel* shown = root->GetBelow<Panel>(Node::Which::All);
                      shown->GetNode().SetActive(true); // some hide themselves
                      if (prepare) prepare(*shown);
                      return {};
                  },
                  .find = [] { return root.Get(); },
                  .hide = [] { root->Destroy(); },
                  .prefab = prefab});
}

// Logs two lines before ShowLogs and one after it, so the panel meets both lines that are already
// there and one that arrives later.
void FillLog(GM_LogPanel& panel)
{
    GMLogManager& log = GMLogManager::Instance();
    log.InitLogo();
    Log::Info("The oven is hot");
    Log::Warning("The oven is too hot");
    panel.ShowLogs();
    Log::Info("The oven is off");
}
} // namespace

PLUG_IN(DebugPanels)
{
    // The first argument is the name of the screen; only the log panel needs something prepared.
    AddPanel<ZQStatus>("ZQStatus", "Assets/Duviriz/Debug/Prefab/status.prefab");
    AddPanel<GM_LogPanel>("GM_LogPanel", "Assets/Duviriz/Debug/Prefab/log.prefab", FillLog);
    AddPanel<GM_PropsDebug>("GM_PropsDebug", "Assets/Duviriz/Debug/Prefab/props.prefab");
    AddPanel<GM_PiggyBank>("GM_PiggyBank", "Assets/Duviriz/Debug/Prefab/piggy_bank.prefab");
    AddPanel<EnergySystem_Test>("EnergySystem_Test", "Assets/Duviriz/Debug/Prefab/energy.prefab");
}
