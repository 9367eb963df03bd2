/*
 * Puts up a test screen in place of a real interstitial and reports its start and end through two
 * callbacks. Show creates the screen from its template and stores the callbacks; the show callback
 * runs when the component starts, the close callback when the button is tapped. The screen is also
 * registered in Screens, which opens it with empty callbacks.
 */
#include "shop/ads/ZQDebugInterstitial.h"

#include "engine/assets/Assets.h"
#include "engine/drawing/Camera.h"
#include "engine/scene/Template.h"
#include "engine/ui/Canvas.h"
#include "framework/core/ZQDebug.h"
#include "ui/binding/ZQUIButton.h"
#include "ui/registry/Screens.h"

REGISTER_COMPONENT(ZQDebugInterstitial);

PLUG_IN(ZQDebugInterstitial)
{
    const auto show = []() -> Task<> {
        ZQDebugInterstitial::Show({}, {});
        co_return;
    };
    // Goes through the button, so that the close callback runs just as it does after a real tap.
    // The screen must be open, as the lookups aren't checked.
    const auto hide = [] {
        Screens::RootWith<ZQDebugInterstitial>()->Find("bg/btnClose")->Get<ZQUIButton>()->SimTouched();
    };
    Screens::Add({.name = "ZQDebugInterstitial",
                  .stage = Screens::Map,
                  .show = show,
                  .find = Screens::RootWith<ZQDebugInterstitial>,
                  .hide = hide,
                  .secondsToSettle = 0.2f});
}

bool ZQDebugInterstitial::Show(Action<> adShowAction, Action<> adCloseAction)
{
    // The callbacks passed in are dropped here, and those of the open screen stay in force.
    if (Scene::Current().Find<ZQDebugInterstitial>()) return true;
    const std::shared_ptr<const Template> screen = Assets::LoadTemplate(Prefab);
    if (!screen)
    {
        ZQDebug::LogError(std::string("资源加载失败=====>") + Prefab);
        return false;
    }
    Node& node = screen->Instantiate();
    node.Get<Canvas>()->SetCamera(Camera::Seeing(Layer::UI));
    ZQDebugInterstitial& shown = *node.Get<ZQDebugInterstitial>();
    // Both callbacks must be in place before Started runs, since it calls the first one.
    shown.adShowCallback = std::move(adShowAction);
    shown.adCloseCallback = std::move(adCloseAction);
    return true;
}

void ZQDebugInterstitial::Bind(Binder& b)
{
    b.Button("bg/btnClose", [this] {
        GetNode().Destroy();
        adCloseCallback();
    });
}
