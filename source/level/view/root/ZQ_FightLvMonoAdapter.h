#pragma once

#include "ui/binding/Binder.h"

// Fits a kitchen to the screen, with one set of values for phones and one for tablets. By default a tablet gets a smaller,
// lower counter and a larger wall behind it; a kitchen's template may override each value.
class ZQ_FightLvMonoAdapter final : public Component, public ZQUIObject
{
public:
    static void Describe(Description<ZQ_FightLvMonoAdapter>& is);
    void Bind(Binder& b) override;

    void Init(Node* customerRoot);
    void OnUpdateAdapter();

    void Update() override; // fits again when the screen's size has changed

private:
    float MapScale = 1, MapPosY = 0;
    float SceneScale = 1, ScenePosY = 0;
    float SceneBackgroundScale = 1, SceneBackgroundPosY = 1.8f;
    float CustomerPosY = 0.8f;

    float PadMapScale = 1, PadMapPosY = 0;
    float PadSceneScale = 0.9f, PadScenePosY = -0.5f;
    float PadSceneBackgroundScale = 1.5f, PadSceneBackgroundPosY = 2.3f;
    float PadCustomerPosY = 0.45f;

    bool NeedUpdateUI = false;
    Vec2 m_fittedSize;
    Ref<Node> CustomerRoot, Map, Scene, SceneBackground;
};
