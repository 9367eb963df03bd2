#pragma once

#include "engine/time/Task.h"
#include "tutorial/overlay/ZQ_GuideCharacter.h"
#include "tutorial/overlay/ZQ_GuideMaskImage.h"
#include "tutorial/steps/ZQ_GuideCore.h"
#include "ui/binding/Binder.h"

enum class ZQ_GuideStatus { Hide = 0, InitShow = 1, ShowAni = 11, Show = 12, Hiding = 21 };

// The overlay that shows lessons, above all screens of the scene: a dimmed screen with holes, a chalk circle, a pointing hand
// and the speaking chef. It shows one step at a time, and turns taps into the step's progress. While a lesson is shown it
// takes all touches, so every way out of a step leads on to the next one, or closes the overlay.
class ZQ_Guide final : public Component, public ZQUIObject
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/Guide/guide.prefab";
    static ZQ_Guide* Instance(); // of the current scene; null if that has none

    static bool Active();           // from the first step of a lesson until the overlay has gone
    static bool IsActive();         // a step is shown, or coming in
    static void SetOff(bool isOff); // for developers: no lesson at all is shown
    static bool IsOff();
    static bool Enable();                     // lessons are on, and the scene has an overlay for them
    static const ZQ_GuideCore* CurrentStep(); // null: no step is fully shown

    // Shows a step, whose OnInit gets the arguments. False if another one is shown: then the caller goes on by itself.
    template <std::derived_from<ZQ_GuideCore> Step, class... Args>
    static bool ShowSync(Args&&... args)
    {
        return ShowWithSync<Step>({}, std::forward<Args>(args)...);
    }
    // The same, with more holes than the step has.
    template <std::derived_from<ZQ_GuideCore> Step, class... Args>
    static bool ShowWithSync(const std::vector<ZQGuideCfg>& holes, Args&&... args)
    {
        ZQ_Guide* guide = Instance();
        if (!guide || !guide->TakesSteps()) return false;
        auto step = std::make_shared<Step>();
        step->OnInit(std::forward<Args>(args)...);
        guide->Show(std::move(step), holes);
        return true;
    }
    // Closes the step that is shown; with `all` the whole overlay, and the level goes on. While it closes, further calls
    // join in.
    static Task<> Hide(bool all, bool clearHighlight = true);
    static void HideNow(); // without animations: the view below is going away

    // ---- for steps

    static float Dimming(Enum_CD2_1_Guide_b background);
    void SetBackgroundAlpha(float alpha) { m_ZQGuideMaskBg->SetAlpha(alpha); }
    void ClearHighlight();
    void ShowTarget(const ZQ_GuideCore& step); // marks its targets, and lets the chef speak
    void SetHandDoubleTouch();
    bool AsksForDoubleTap() const;

    void Bind(Binder& b) override;
    void Created() override { OnInit(); }
    void Update() override;
    void LateUpdate() override;

    void SetCharacterPosition(float x, float y) { m_CharacterObj->GetNode().SetPosition(Vec2{x, y}); } // in the world

    // asleep
    static void OnRefresh();
    void SetCharacterText(int text) { m_CharacterObj->SetText(text); }

private:
    void OnInit();
    bool TakesSteps() const;
    Task<> Show(std::shared_ptr<ZQ_GuideCore> step, std::vector<ZQGuideCfg> holes);
    void OnNext() { HandOver(m_CurrentGuide); }
    Task<> HandOver(std::shared_ptr<ZQ_GuideCore> step);
    Task<> OnHide(bool all, bool clearHighlight);
    void Close(bool all);
    void Abort(std::string_view why);
    Task<> ShowMarks(std::shared_ptr<ZQ_GuideCore> step);
    void HideMarks();

    void OnTargetTouchCallback();
    void OnBackgroundTouchCallback();
    void OnTargetTouchCallback_Double() { NextIf(&ZQ_GuideCore::OnTouchTarget_Double); }
    void OnTargetTouchCallback_Long() { NextIf(&ZQ_GuideCore::OnTouchTarget_Long); }
    void OnTargetTouchCallback_Down() { NextIf(&ZQ_GuideCore::OnTouchTarget_Down); }
    void OnTargetTouchCallback_Up() { NextIf(&ZQ_GuideCore::OnTouchTarget_Up); }
    bool TakesTouches() const;
    bool NextIf(bool (ZQ_GuideCore::*isDone)());
    bool IsStuck() const;
    bool IsTargetInReach() const;
    Task<> GoOnUnlessTappedAgain();
    bool TakesAnyTap() const;
    void ShowContinue();

    void SetFirst(const ZQGuideCfg& target);
    void PlaceFirst(const ZQGuideCfg& target);
    void TurnHand(Vec2 place);
    void AddHole(const ZQGuideCfg& target);
    Rect PlaceOf(const ZQGuideCfg& target) const;
    void ShowCharacter(const ZQ_GuideCore& step);
    void PlaceCharacter(const ZQ_GuideCore& step);
    void FollowTargets();

    Ref<ZQ_GuideMaskImage> m_ZQGuideMaskBg;
    Ref<Node> m_continue;    // "Tap to continue"
    Ref<Node> m_aboveBubble; // where it stands while the chef talks
    Ref<Node> m_BlockButton, m_Background, m_BtnTarget, m_HandTarget;
    Ref<Animator> m_CircleAni, m_HandAnimator;
    Ref<Node> m_round, m_oblong; // the chalk circle's two pictures
    Ref<ZQ_GuideCharacter> m_CharacterObj;

    ZQ_GuideStatus m_GuideStatus = ZQ_GuideStatus::Hide;
    std::vector<ZQGuideCfg> m_holes;              // what the mask leaves light
    Vec2 m_screen;                                // when they were placed
    float m_secondsToFollow = 0;                  // the window has changed its shape, and lists are laid out anew
    std::shared_ptr<ZQ_GuideCore> m_CurrentGuide; // until its successor is asked for
    bool m_ShowComplete = false;                  // its marks have been asked for
    bool m_isMarked = false;                      // they are there, if it has any
    float m_EnableTouchTick = 0;                  // seconds since it was shown, or explained
    float m_secondsShown = 0;                     // or since the last step
    bool m_hidesAll = false;
    std::uint64_t m_closedIn = 0;             // the frame
    std::optional<Completion<bool>> m_hidden; // while it closes
};
