#pragma once

#include "map/hub/MapArrival.h"
#include "ui/binding/ZQUIObject.h"

class Animator;
class FloatItem;
class FloatPanel;
class GameMapScene;

// The HUD of the world map: its buttons and the four strips of icons. It also runs the entry sequence of MapEntry.h. It lies
// below the GameMapScene's node.
class MapMainUI final : public MapArrival, public ZQUIObject
{
public:
    static MapMainUI* Instance(); // null while the world map isn't shown
    GameMapScene& CurrentGameMapScene() const;

    // For pages that take the whole screen.
    Task<> ShowMainUI(); // ends with its animation
    void HideMainUI();
    void UpdatePrivilegeView();

    // ---- the entry sequence (MapMainUIEntry.cpp)

    void PrepareEntry(); // while the loading screen still covers the map
    void ShowMainUIAndCheckMainProcess();

    // Its own members of MapEntry's lists.
    Task<> BringInMainUI();
    Task<> CheckKeyAndActivityAnimation();
    Task<> CheckThewAnimation() { return ChargeReservedEnergy(); }
    Task<> RefreshFloats();
    Task<> ShowLesson();
    FloatItem* FindFloatItemGuide() const; // the first icon that needs its guide
    Task<> CheckFloatItemGuide();

    void Bind(Binder& b) override;
    void Created() override;
    void Started() override;
    void Disabled() override { EndEntry(); }

    // asleep
    Node* CanvasContainer() const { return GetNode().Parent(); }

private:
    static constexpr const char *ANI_ID_SHOWUI = "ShowUI", *ANI_ID_TIPNEWTASK = "TipNewTask",
                                *ANI_ID_STARTLEVEL = "TipStartLevel", *ComesIn = "main_ui_in";

    Task<> OnBtnMap();
    void OnPrivilegeClicked();

    Task<> RunEntry();
    const MapEntry::Ending* FindDueEnding();
    Task<> ProcessPopupAction();
    void OnPopupActionComplete();
    void OnMainProcessComplete();
    void CheckRestore();
    void EndEntry();

    Ref<Node> m_floatPanels;
    Ref<FloatPanel> m_leftFloatPanel, m_rightFloatPanel, m_topFloatPanel, m_bottomFloatPanel;
    Ref<Node> m_btnPrivilege, m_privilegeReddot;
    Ref<Animator> m_rootAniamtor;
    Ref<GameMapScene> m_currentGameMapScene;
    Task<> m_entry;
    bool m_needSendPelmarLog = true;
};
