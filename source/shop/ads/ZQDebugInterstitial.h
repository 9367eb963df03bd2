#pragma once

#include "engine/base/Action.h"
#include "engine/scene/ComponentClass.h"
#include "ui/binding/Binder.h"
#include "ui/binding/ZQUIObject.h"

// The developers' stand-in for an interstitial: it stays until its button is tapped.
class ZQDebugInterstitial final : public Component, public ZQUIObject
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/CookRes/UI/Prefab/GM/ZQDebugInterstitial.prefab";
    // False when its template is missing. Does nothing while one is shown.
    static bool Show(Action<> adShowAction, Action<> adCloseAction);

    void Bind(Binder& b) override;
    void Created() override { BindNodeAndEvent(*this, GetNode()); }
    void Started() override { adShowCallback(); }

    Action<> adShowCallback, adCloseCallback;
};
