#pragma once

#include "engine/scene/ComponentClass.h"

// Fits a kitchen to the screen. On one that is nearly as high as wide the counter goes down a little, and the guests with
// it, and the wall behind them grows.
class ZQ_FightLvMonoAdapter final : public Component
{
public:
    void Init(Node* customerRoot);
    void Update() override;

private:
    void OnUpdateAdapter();

    Ref<Node> CustomerRoot;
    Vec2 m_fitted; // the screen's size
};
