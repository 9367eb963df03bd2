#pragma once

#include "level/engine/run/LevelView.h"
#include "level/view/root/ZQ_FightLvMono.h"
#include "level/view/root/ZQ_FightMonoRes.h"
#include "presentation/input/ZQInputController.h"
#include "ui/binding/Binder.h"

// The root of all that is seen of a running level: the kitchen, and the bars and signs before it. Once a frame it lets the
// level go on, and when the player looks away it stops it.
class ZQ_FightMono final : public LevelView, public ZQUIObject, public ZQEscapeListener
{
public:
    void Bind(Binder& b) override;

    bool Init(const Template& kitchen) override; // builds the devices that the run has
    void Show() override;                        // with what already lies on them, and who is already there
    bool HasGoalPanel() const override;          // which begins the level when it was read
    void StartFight() override;                  // play has begun
    void ShowWin() override;

    ZQ_FightMonoRes* Resources() const { return m_FightResource_Public; }
    ZQ_FightLvMono* Looks() const { return m_FightLvMono; }
    Node* CustomerRoot() const override { return m_CustomerRoot; } // guests walk there
    CustomerOrderList* OrderList() const override { return m_OrderList; }
    LevelTargetBar* TargetBar() const override { return m_TopTargetBar; }

    const Node* GetCustomerById(int id) const override { return Resources()->GetCustomerById(id); }
    const Node* GetRandomCustomer(int& id) const override { return Resources()->GetRandomCustomer(id); }
    FoodView* CreateFood(int foodId, Node& parent) const override;
    ProgressbarView* CreateProgressbar(std::string_view name) const override;
    Node* PlayEffect(std::string_view name, Node& parent) const override;
    void PlayEffectOnce(std::string_view name, Node& parent, float seconds) const override;
    void PlayEffectOnceAndFollow(std::string_view name, Node& target, float seconds) const override;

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
