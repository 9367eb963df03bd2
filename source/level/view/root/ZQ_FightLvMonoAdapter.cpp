/*
 * Scales and places the parts of a kitchen for the current screen, taking the tablet value of each
 * pair on a tablet and the phone value otherwise. Init finds the nodes and requests a fit,
 * OnUpdateAdapter carries it out and records the screen size, and Update repeats it when that size
 * no longer matches. Init has to come first, because the node references are empty until then.
 */
#include "level/view/root/ZQ_FightLvMonoAdapter.h"

#include "engine/drawing/Screen.h"
#include "engine/scene/ComponentClass.h"
#include "level/engine/run/ZQ_FightScreen.h"

void ZQ_FightLvMonoAdapter::Describe(Description<ZQ_FightLvMonoAdapter>& is)
{
    using Self = ZQ_FightLvMonoAdapter;
    is.Field("map-scale", &Self::MapScale);
    is.Field("map-y", &Self::MapPosY);
    is.Field("scene-scale", &Self::SceneScale);
    is.Field("scene-y", &Self::ScenePosY);
    is.Field("background-scale", &Self::SceneBackgroundScale);
    is.Field("background-y", &Self::SceneBackgroundPosY);
    is.Field("customer-y", &Self::CustomerPosY);
    is.Field("pad-map-scale", &Self::PadMapScale);
    is.Field("pad-map-y", &Self::PadMapPosY);
    is.Field("pad-scene-scale", &Self::PadSceneScale);
    is.Field("pad-scene-y", &Self::PadScenePosY);
    is.Field("pad-background-scale", &Self::PadSceneBackgroundScale);
    is.Field("pad-background-y", &Self::PadSceneBackgroundPosY);
    is.Field("pad-customer-y", &Self::PadCustomerPosY);
}
REGISTER_COMPONENT(ZQ_FightLvMonoAdapter);

void ZQ_FightLvMonoAdapter::Bind(Binder& b)
{
    b.Optional("Map", Map);
    b.Optional("Scene", Scene);
    b.Optional("Scene/background", SceneBackground);
}

void ZQ_FightLvMonoAdapter::Init(Node* customerRoot)
{
    BindNode(*this, GetNode());
    CustomerRoot = customerRoot;
    NeedUpdateUI = true;
}

void ZQ_FightLvMonoAdapter::Update()
{
    // The exchange stands on the left so that the flag is cleared even if the size has changed
    // too; one fit then answers both.
    if (std::exchange(NeedUpdateUI, false) || m_fittedSize != Screen::Size()) OnUpdateAdapter();
}

void ZQ_FightLvMonoAdapter::OnUpdateAdapter()
{
    constexpr float BackgroundDepth = 2000, CustomerDepth = 500;
    const auto place = [](Node* node, float scale, float y, float depth = 0) {
        if (!node) return;
        node->SetScale(scale);
        node->SetLocalPosition({0, y, depth});
    };
    const bool isPad = ZQ_FightScreen::IsPad();
    place(Map, isPad ? PadMapScale : MapScale, isPad ? PadMapPosY : MapPosY);
    place(Scene, isPad ? PadSceneScale : SceneScale, isPad ? PadScenePosY : ScenePosY);
    // The background is a child of Scene, so both scales act on it: with the tablet defaults 0.9 *
    // 1.5 = 1.35.
    place(SceneBackground, isPad ? PadSceneBackgroundScale : SceneBackgroundScale,
          isPad ? PadSceneBackgroundPosY : SceneBackgroundPosY, BackgroundDepth);
    place(CustomerRoot, 1, isPad ? PadCustomerPosY : CustomerPosY, CustomerDepth);
    m_fittedSize = Screen::Size();
}
