#pragma once

#include "engine/ui/Canvas.h"
#include "level/engine/run/LevelView.h"
#include "level/view/customers/ZQ_FightOrderList.h"
#include "level/view/hud/ZQ_FightTargetBar.h"
#include "level/view/items/ZQ_FightItemRetryItem.h"
#include "level/view/items/ZQ_FightRightItemGroup.h"
#include "level/view/items/ZQ_FightTopItemBufBar.h"
#include "level/view/root/ZQ_FightLvMono.h"
#include "level/view/root/ZQ_FightMonoRes.h"
#include "presentation/input/ZQInputController.h"
#include "ui/binding/Binder.h"

// The root of a running level's view: the kitchen and the HUD. It builds them, advances the level each frame, and pauses it
// on the pause button, the back key and any change of the app's focus.
class ZQ_FightMono final : public LevelView, public ZQUIObject, public ZQEscapeListener
{
public:
    static ZQ_FightMono* Current(); // null while no level is shown
    void Bind(Binder& b) override;

    // ---- in the order of a level's life

    bool Init(const Template& kitchen) override;
    void InitDevice();
    void Show() override;
    void InitDataBeforeFightStart();
    bool HasGoalPanel() const override { return m_TargetBar != nullptr; }
    void StartFight() override;
    void OnUpdateUI();
    void ClearScene(); // hides the pause button, before a retry
    void ShowWin() override;
    void HideHud(); // for a popup that has no use for it, at the end
    void OnShowItemTip(Enum_CD0_GConfig_data item) override;

    void OnBtn_Pause();
    bool OnEscapePressed() override;

    // ---- parts

    ZQ_FightMonoRes* Resources() const { return m_FightResource_Public; }
    ZQ_FightLvMono* Looks() const { return m_FightLvMono; }
    Node* CustomerRoot() const override { return m_CustomerRoot; }
    ZQ_FightOrderList* OrderList() const override { return m_OrderList; }
    ZQ_FightTopTargetBar* TargetBar() const override { return m_TopTargetBar; }
    ZQ_FightTopItemBufBar* BuffBar() const override { return m_TopItemBufBar; }
    ZQ_FightRightItemGroup* PropsBar() const { return m_ItemList; }
    Node* FlyAniContainer() const { return m_FlyAniContainer; }

    // ---- resources

    const Node* GetCustomerById(int id) const override { return Resources()->GetCustomerById(id); }
    const Node* GetRandomCustomer(int& id) const override { return Resources()->GetRandomCustomer(id); }
    FoodView* CreateFood(int foodId, Node& parent) const override;
    ProgressbarView* CreateProgressbar(std::string_view name) const override;
    Node* PlayEffect(std::string_view name, Node& parent) const override;
    void PlayEffectOnce(std::string_view name, Node& parent, float seconds) const override;
    void PlayEffectOnceAndFollow(std::string_view name, Node& target, float seconds) const override;
    Node& CreateComboEffect() const;

    void Started() override;
    void Update() override;
    void AppPaused(bool paused) override;
    void AppFocused(bool focused) override;

private:
    void InitHud();

    Ref<Node> m_Scene, m_CustomerRoot;
    Ref<ZQ_FightMonoRes> m_FightResource_Public;
    Ref<ZQ_FightLvMono> m_FightLvMono;

    Ref<Canvas> m_FightUICanvas;
    Ref<ZQ_FightTargetBar> m_TargetBar;
    Ref<ZQ_FightTopTargetBar> m_TopTargetBar;
    Ref<ZQ_FightOrderList> m_OrderList;
    Ref<ZQ_FightTopItemBufBar> m_TopItemBufBar;
    Ref<ZQ_FightTopItemBufBarAni> m_ItemBufAni;
    Ref<ZQ_FightRightItemGroup> m_ItemList;
    Ref<ZQ_FightItemRetryItem> m_UseItemAni;
    Ref<Node> m_CloseTarget, m_FlyAniContainer, m_ContainerProgressbar, m_ContainerCombo, m_ComboPrefab;
    Ref<Node> m_BtnPauseRoot, m_BtnPause, m_Eff_Win, m_GameDataModeTip;
    Ref<ZQUILangText> m_closeText;
    int m_UpdateFrame = 0;
};
