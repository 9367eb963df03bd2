// The simulated phone's own pages, as screens for the gallery, and the back key while one is open.

#include "presentation/input/ZQInputController.h"
#include "services/AISupportManager.h"
#include "services/PelmarSDK.h"
#include "services/ZQAchievementManager.h"
#include "ui/registry/Screens.h"

namespace
{
// Sets steps on two achievements first, so that the page has some progress to show.
void ShowSampleAchievements()
{
    libmediation::ZQAchievementManager& achievements = libmediation::ZQAchievementManager::Instance();
    achievements.SetSteps("kitchen_hand", 10);
    achievements.SetSteps("sous_chef", 23);
    achievements.ShowAchievements();
}

// Wraps a plain function as the task that a screen expects. It completes as soon as the call
// returns; secondsToSettle allows for the page to appear.
Task<> ShowNow(void (*show)())
{
    show();
    co_return;
}

// All sheets are found and closed as a PhoneSheet, so `show` must open one. The hide step uses the
// result of Find directly and may run only while a sheet is there.
void AddSheet(std::string_view name, void (*show)())
{
    Screens::Add({.name = name,
                  .stage = Screens::Map,
                  .show = [show] { return ShowNow(show); },
                  .find = Screens::RootWith<PhoneSheet>,
                  .hide = [] { Scene::Current().Find<PhoneSheet>()->Close(); },
                  .secondsToSettle = 0.5f});
}
} // namespace

PLUG_IN(PhoneSheets)
{
    ZQInputController::isEscapeBlocked.Add("PhoneSheet", PhoneSheet::IsShown);
    AddSheet("AchievementsSheet", ShowSampleAchievements);
    AddSheet("HelpSheet", [] { libmediation::AISupportManager::Instance().showFaqSections("E001"); });
    AddSheet("PageSheet", [] { PhoneSheet::ShowPage("facebook"); });
    AddSheet("ExitSheet", [] { libmediation::PelmarSDK::Instance().showExit(); });
}
