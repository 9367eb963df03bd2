// Registers the screens of ui/ that are no dialogs: toasts, the wait overlay and the loading screen.

#include "ui/language/ZQLanguageManager.h"
#include "ui/loading/SceneLoading.h"
#include "ui/registry/Screens.h"
#include "ui/tips/FloatTips.h"
#include "ui/tips/OperationLoading.h"

namespace
{
// Language ids. TextById looks the first one up, while the other two go to their overlays as
// numbers.
constexpr int ThatDidntWork = 9100026, OutOfEnergy = 9100115, OneMoment = 9200025;
// Replaces the 2.5 seconds that ScreenClass sets by default.
constexpr float ToastFadesIn = 0.5f;

std::string TextById(int id) { return ZQLanguageManager::Instance().GetLanString(id); }

void AddColoredToast(std::string_view name, ZQFloatTipsColor::TipsColor color)
{
    // The colour is captured by value, since the toast is shown long after this function has
    // returned. The text is looked up only then, in the language of that moment.
    Screens::Add({.name = name,
                  .stage = Screens::Map,
                  .show = [color] { return ZQFloatTipsColor::ShowTips(TextById(ThatDidntWork), {.color = color}); },
                  .find = Screens::RootWith<ZQFloatTipsColor>,
                  .secondsToSettle = ToastFadesIn});
}
} // namespace

// Nothing opens here: the block only stores functions that open, find or hide a screen later.
PLUG_IN(Overlays)
{
    Screens::Add({.name = "FloatTips",
                  .stage = Screens::Map,
                  .show = [] { return FloatTips::ShowTips(OutOfEnergy); },
                  .find = Screens::RootWith<FloatTips>,
                  .secondsToSettle = ToastFadesIn});
    const FloatTips::Options festive{.iconPath = "Assets/Duviriz/UI_Pub/Sprites/icon/heart_icon.png",
                                     .showParticle = true};
    // The options are copied into the function, as the local ones are gone when it runs. Both
    // FloatTips entries share one class, so their `find` returns the root of either.
    Screens::Add({.name = "FloatTips.Festive",
                  .stage = Screens::Map,
                  .show = [festive] { return FloatTips::ShowTips("+5", festive); },
                  .find = Screens::RootWith<FloatTips>,
                  .secondsToSettle = ToastFadesIn});
    // The black toast carries the bare class name, the other two are its variants.
    AddColoredToast("ZQFloatTipsColor", ZQFloatTipsColor::TipsColor::Black);
    AddColoredToast("ZQFloatTipsColor.Blue", ZQFloatTipsColor::TipsColor::Blue);
    AddColoredToast("ZQFloatTipsColor.Purple", ZQFloatTipsColor::TipsColor::Purple);

    constexpr int TimeoutSeconds = 5;
    // With no time of its own to settle, it gets the default.
    Screens::Add({.name = "OperationLoading",
                  .stage = Screens::Map,
                  .show = [] { return OperationLoading::Show(OneMoment, TimeoutSeconds); },
                  .find = Screens::RootWith<OperationLoading>});
    // It has no stage, as it needs no screen beneath it. `hide` starts HideAsync and returns
    // without awaiting it.
    Screens::Add({.name = "SceneLoading",
                  .show = [] { return SceneLoading::ShowAsync(); },
                  .find = Screens::RootWith<SceneLoading>,
                  .hide = [] { SceneLoading::HideAsync(); }});
}
