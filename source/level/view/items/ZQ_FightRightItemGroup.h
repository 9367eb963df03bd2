#pragma once

#include "engine/ui/Canvas.h"
#include "level/view/items/ZQ_FightRightItem.h"

#include <array>

// The props bar at the right edge of a level: a button for each prop that the player has unlocked.
class ZQ_FightRightItemGroup final : public Component, public ZQUIObject
{
public:
    void Bind(Binder& b) override;
    void Init(Node* btnPause, Canvas& canvas);
    void OnUpdateUI(); // after the stock has changed elsewhere

    ZQ_FightRightItem& Item1() const { return *m_props[0]; } // candy
    ZQ_FightRightItem& Item2() const { return *m_props[1]; } // cake
    ZQ_FightRightItem& Item3() const { return *m_props[2]; } // wand
    ZQ_FightRightItem& Item4() const { return *m_props[3]; } // hat
    Node* BtnPause() const { return m_BtnPause; }

    void Update() override;

private:
    void OnUpdateOrientation(); // places the bar and the pause button for the screen's shape

    Ref<Canvas> m_Canvas;
    Ref<Node> m_BtnPause, m_Ani;
    std::array<Ref<ZQ_FightRightItem>, 4> m_props;
    Vec2 m_screenSize; // of the last layout
};
