/*
 * Binds the HUD's nodes and buttons, fits the strips to the safe area and brings the HUD in and
 * out. Full-screen pages use ShowMainUI and HideMainUI, while the entry sequence uses
 * BringInMainUI, which leaves the top strip for later. Screens of other features are opened
 * through hooks, so the HUD needn't know them.
 */
#include "map/hub/MapMainUI.h"

#include "framework/scene/ZQAnimatorExt.h"
#include "framework/time/ZQTimeSystem.h"
#include "map/chooser/WorldChoosePage.h"
#include "map/floats/FloatPanel.h"
#include "map/hub/HubHooks.h"
#include "map/scene/GameMapScene.h"
#include "platform/ZQBaseSDKManager.h"
#include "player/ZQPrivilegeManager.h"
#include "popups/avatar/UserAvatarItem.h"
#include "popups/currency/CurrencyBar.h"
#include "popups/currency/CurrencyHooks.h"
#include "presentation/SceneInstance.h"
#include "ui/binding/Binder.h"
#include "ui/screen/ZQSafeArea.h"

REGISTER_COMPONENT(MapMainUI);

namespace
{
void ShowMapCurrencies()
{
    if (CurrencyBar* bar = CurrencyBar::Instance())
        bar->SetDefaultState(CurrencyType::ALL, CurrencyBar::BelowDialogs, Corner::MiddleLeft);
}
} // namespace

MapMainUI* MapMainUI::Instance()
{
    MapMainUI* const hud = SceneInstance<MapMainUI>();
    // An inactive HUD counts as none, so callers have only null to check.
    return hud && hud->IsActive() ? hud : nullptr;
}

GameMapScene& MapMainUI::CurrentGameMapScene() const { return *m_currentGameMapScene; }

// The settings and knapsack buttons belong to the folded menu.
void MapMainUI::Bind(Binder& b)
{
    b.Node("", m_rootAniamtor);
    b.Animation("", ComesIn);
    // The parent of the four strips: Started insets this one node, and the strips move with it.
    b.Node("content/menu", m_floatPanels);
    b.Node("content/menu/float_panel_left", m_leftFloatPanel);
    b.Node("content/menu/float_panel_right", m_rightFloatPanel);
    b.Node("content/menu/float_panel_top", m_topFloatPanel);
    b.Node("content/menu/float_panel_bottom", m_bottomFloatPanel);
    b.Node("content/btn_privilege", m_btnPrivilege);
    b.Node("content/btn_privilege/red_dot", m_privilegeReddot);
    // The hook is called at the tap and not while binding, so a feature may fill it later.
    b.Button("content/Avatar", [] { HubHooks::openAvatar(); });
    b.Button("content/btn_shop", [] { CurrencyHooks::openShop(); });
    b.Button("content/btn_map", this, &MapMainUI::OnBtnMap);
    b.Button("content/btn_privilege", this, &MapMainUI::OnPrivilegeClicked);
}

void MapMainUI::Created()
{
    SceneInstance<MapMainUI>() = this;
    // The scene is looked up among the parents, so the HUD must already lie below it when it is
    // created.
    m_currentGameMapScene = GetNode().GetInParents<GameMapScene>();
    BindNodeAndEvent(*this, GetNode());
}

// A notch lies in the middle of a side, where the strips are.
void MapMainUI::Started()
{
    const Canvas* canvas = Canvas::Around(GetNode());
    const float left = ZQSafeArea::GetPaddingLeft(canvas), right = ZQSafeArea::GetPaddingRight(canvas);
    // The width shrinks by both paddings, and the centre moves by half their difference. With 80
    // on the left and 20 on the right, it is 100 narrower and moves 30 to the right, which leaves
    // exactly 80 and 20 free.
    m_floatPanels->SetSizeDelta({-left - right, 0});
    m_floatPanels->SetAt({(left - right) / 2, 0});
}

// ---- coming and going

Task<> MapMainUI::ShowMainUI()
{
    m_topFloatPanel->Show();
    co_await BringInMainUI();
}

// The top strip isn't part of this: on an entry it waits for the end of the popup queue.
Task<> MapMainUI::BringInMainUI()
{
    m_rootAniamtor->SetBool(ANI_ID_SHOWUI, true);
    // The strips start together with the HUD's own animation, but only that animation is awaited.
    for (FloatPanel* panel : {m_leftFloatPanel, m_rightFloatPanel, m_bottomFloatPanel}) panel->Show();
    ShowMapCurrencies();
    UserAvatarItem::UpdateAll();
    co_await ZQAnimatorExt::WhilePlaying(m_rootAniamtor, ComesIn);
}

void MapMainUI::HideMainUI()
{
    for (const char* flag : {ANI_ID_SHOWUI, ANI_ID_TIPNEWTASK, ANI_ID_STARTLEVEL}) m_rootAniamtor->SetBool(flag, false);
    for (FloatPanel* panel : {m_leftFloatPanel, m_rightFloatPanel, m_topFloatPanel, m_bottomFloatPanel}) panel->Hide();
}

// ---- buttons

Task<> MapMainUI::OnBtnMap()
{
    // The chooser opens only if the gift check, which may take a while, ends with true.
    if (co_await m_currentGameMapScene->CheckFinalStageGift()) WorldChoosePage::Show();
}

// Only one store has a membership.
void MapMainUI::UpdatePrivilegeView()
{
    const bool isOffered =
        ZQBaseSDKManager::Instance().getChannelName() == "vivo" && ZQTimeSystem::IsNetworkTimeValid();
    m_btnPrivilege->SetActive(isOffered);
    // The dot lies inside the button, so it needs no update while the button is hidden.
    if (isOffered) m_privilegeReddot->SetActive(ZQPrivilegeManager::Instance().DailyAwardAvailable());
}

void MapMainUI::OnPrivilegeClicked()
{
    // Put out at the tap without asking whether the award was taken. UpdatePrivilegeView, which
    // each entry calls, works it out again.
    m_privilegeReddot->SetActive(false);
    HubHooks::openPrivilege();
}
