#pragma once

#include "level/engine/customers/ZQ_CustomerViews.h"
#include "level/view/root/ZQ_FightLvMono.h"
#include "level/view/root/ZQ_FightMonoRes.h"
#include "presentation/input/ZQInputController.h"
#include "ui/binding/Binder.h"

class Template;

// The root of all that is seen of a running level: the kitchen, and the bars and signs before it. Once a frame it lets the
// level go on, and when the player looks away it stops it.
class ZQ_FightMono final : public Component, public ZQUIObject, public ZQEscapeListener
{
public:
    void Bind(Binder& b) override;

    void Init(const Template& kitchen); // builds the devices that the run has
    void Show();                        // with what already lies on them, and who is already there
    bool HasGoalPanel() const;          // which begins the level when it was read
    void StartFight();                  // play has begun
    void ShowWin();

    ZQ_FightMonoRes* Resources() const { return m_FightResource_Public; }
    ZQ_FightLvMono* Looks() const { return m_FightLvMono; }
    Node* CustomerRoot() const { return m_CustomerRoot; } // guests walk there
    CustomerOrderList* OrderList() const { return m_OrderList; }
    LevelTargetBar* TargetBar() const { return m_TopTargetBar; }
    Node* ContainerProgressbar() const { return m_ContainerProgressbar; }

    void Started() override;
    void Update() override;
    void AppPaused(bool paused) override;
    void AppFocused(bool focused) override;
    bool OnEscapePressed() override;

private:
    void OnBtn_Pause();
    void InitDevice();
    void InitDataBeforeFightStart();

    Ref<Node> m_Scene, m_CustomerRoot, m_ContainerProgressbar, m_BtnPause, m_Eff_Win;
    Ref<CustomerOrderList> m_OrderList;
    Ref<LevelTargetBar> m_TopTargetBar;
    Ref<ZQ_FightMonoRes> m_FightResource_Public;
    Ref<ZQ_FightLvMono> m_FightLvMono;
};
