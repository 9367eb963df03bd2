/*
 * Runs one tutorial step at a time as a state machine in m_GuideStatus, which decides whether new
 * steps, taps and polling are accepted. Show brings a step in, Update asks for its marks and polls
 * it, taps go through NextIf, and HandOver takes it out and lets its OnNext show a successor.
 * OnHide and HideNow end a step early. The coroutines share m_CurrentGuide: ending a step clears
 * it, and a coroutine that resumes compares it with its own step to notice that. Without a
 * successor, the overlay ends in Close.
 */
#include "tutorial/overlay/ZQ_Guide.h"

#include "engine/base/Format.h"
#include "engine/drawing/Screen.h"
#include "engine/time/Clock.h"
#include "framework/core/Guarded.h"
#include "level/engine/run/ZQ_FightManager.h"
#include "presentation/SceneInstance.h"
#include "ui/screen/UIMainCamera.h"

REGISTER_COMPONENT(ZQ_Guide);

using EndsBy = Enum_CD2_1_Guide_c;

namespace
{
constexpr float EnableTouchTick = 0.2f; // a step must have been seen for so long
constexpr float UntilTheHint = 1.5f;    // "Tap to continue"
constexpr float LongestPatience = 20;   // for what may never come
constexpr float LongestBetweenSteps = 0.5f;

struct LessonSwitch
{
    // Kept outside the component, so that it can be set while the scene has no overlay.
    bool isOff = false;
};
} // namespace

// ---- access

ZQ_Guide* ZQ_Guide::Instance()
{
    auto* guide = FindSceneInstance<ZQ_Guide>();
    // OnInit binds just once, so calling it here lets callers use the bound nodes even before
    // Created has run.
    if (guide) guide->OnInit();
    return guide;
}

bool ZQ_Guide::Active()
{
    // Stays true between two steps after Close(false), when IsActive is already false.
    const ZQ_Guide* guide = SceneInstance<ZQ_Guide>();
    return guide && guide->GetNode().IsActive();
}

bool ZQ_Guide::IsActive()
{
    const ZQ_Guide* guide = SceneInstance<ZQ_Guide>();
    return guide && guide->m_GuideStatus != ZQ_GuideStatus::Hide && guide->m_GuideStatus != ZQ_GuideStatus::Hiding;
}

bool ZQ_Guide::Enable() { return !IsOff() && Instance(); }
bool ZQ_Guide::IsOff() { return Singletons::The<LessonSwitch>().isOff; }
void ZQ_Guide::SetOff(bool isOff) { Singletons::The<LessonSwitch>().isOff = isOff; }

void ZQ_Guide::OnRefresh()
{
    if (const ZQ_Guide* guide = Instance()) guide->m_ZQGuideMaskBg->OnRefresh();
}

const ZQ_GuideCore* ZQ_Guide::CurrentStep()
{
    // The pointer is lent: the overlay drops the step when it ends, so callers must not keep it.
    const ZQ_Guide* guide = SceneInstance<ZQ_Guide>();
    return guide && guide->m_GuideStatus == ZQ_GuideStatus::Show ? guide->m_CurrentGuide.get() : nullptr;
}

bool ZQ_Guide::TakesSteps() const { return m_GuideStatus == ZQ_GuideStatus::Hide && !IsOff(); }

void ZQ_Guide::OnInit()
{
    // The bound mask doubles as the sign that binding is done.
    if (m_ZQGuideMaskBg) return;
    BindNodeAndEvent(*this, GetNode());
    m_screen = Screen::Size();
}

void ZQ_Guide::Bind(Binder& b)
{
    b.Node("Image_Mask", m_ZQGuideMaskBg);
    b.Node("BlockButton", m_BlockButton);
    b.Node("Background", m_Background);
    b.Node("guide/btnTarget", m_BtnTarget);
    b.Node("guide/circle", m_CircleAni);
    b.Node("guide/circle/round", m_round);
    b.Node("guide/circle/oblong", m_oblong);
    b.Node("guide/htarget", m_HandTarget);
    b.Node("guide/htarget/hand", m_HandAnimator);
    b.Node("character", m_CharacterObj);
    b.Node("character/hint", m_aboveBubble);
    b.Node("Continue", m_continue);
    b.Button("guide/btnTarget", this, &ZQ_Guide::OnTargetTouchCallback);
    b.Button("Background", this, &ZQ_Guide::OnBackgroundTouchCallback);
    b.DoubleTouch("guide/btnTarget", {this, &ZQ_Guide::OnTargetTouchCallback_Double});
    b.LongTouch("guide/btnTarget", {this, &ZQ_Guide::OnTargetTouchCallback_Long}, 0.5f);
    b.TouchDown("guide/btnTarget", {this, &ZQ_Guide::OnTargetTouchCallback_Down});
    b.TouchUp("guide/btnTarget", {this, &ZQ_Guide::OnTargetTouchCallback_Up});
    b.Animation("guide/circle", "guide");
    b.Animation("guide/htarget/hand", "guide_hand");
    b.Animation("guide/htarget/hand", "guide_hand_d");
}

// ---- the flow of a step

Task<> ZQ_Guide::Show(std::shared_ptr<ZQ_GuideCore> step, std::vector<ZQGuideCfg> holes)
{
    m_GuideStatus = ZQ_GuideStatus::InitShow;
    m_CurrentGuide = step;
    m_ShowComplete = m_isMarked = false;
    // Close(true) switches off the overlay's node but not the mask's own. A successor shown in the
    // same frame therefore finds the mask still on and skips StartClear. After OnHide the mask
    // itself is off, so the next step starts clear.
    const bool hasJustEnded = m_closedIn == Clock::Frame() && m_ZQGuideMaskBg->GetNode().IsActiveSelf();
    if (!m_ZQGuideMaskBg->IsActive() && !hasJustEnded) m_ZQGuideMaskBg->StartClear(); // else it stays dark
    m_holes.clear();
    m_ZQGuideMaskBg->RemoveHoles(); // it stays as dark as the last step has left it
    HideMarks();
    m_BlockButton->SetActive(true);
    GetNode().SetActive(true);

    step->OnInitConfig();
    for (const ZQGuideCfg& hole : holes) AddHole(hole);
    m_GuideStatus = ZQ_GuideStatus::ShowAni;
    co_await Guarded(step->Show(*this));
    if (m_CurrentGuide != step) co_return; // it was closed meanwhile
    m_EnableTouchTick = 0;
    m_secondsShown = 0;
    m_Background->SetActive(true);
    m_GuideStatus = ZQ_GuideStatus::Show;
}

void ZQ_Guide::Update()
{
    m_secondsShown += Clock::Delta();
    const std::shared_ptr<ZQ_GuideCore> step = m_CurrentGuide; // which may be replaced meanwhile
    if (!step)
    {
        // After Close(false) the overlay is still on and blocks the screen without a step. If no
        // successor comes within half a second, it is closed. While OnHide is still waiting the
        // status is Hiding, and this limit doesn't apply.
        if (m_GuideStatus != ZQ_GuideStatus::Hide || m_secondsShown <= LongestBetweenSteps) return;
        ZQDebug::LogError("新手引导异常中断！0.5秒未出现！");
        Hide(true);
        return;
    }
    if (m_GuideStatus != ZQ_GuideStatus::Show) return;
    if (step->HasFailed()) return Abort("新手引导异常中断:{0}");
    if (step->WantsNext()) return OnNext();
    // The exchange makes this happen once per step. ShowMarks isn't awaited, so the step is polled
    // while its marks are still coming.
    if (!std::exchange(m_ShowComplete, true)) ShowMarks(step);
    if (!step->Row()) return Abort("新手引导异常中断[没有引导配置数据]:{0}");
    if (!Guarded([&] { step->OnUpdate(Clock::Delta()); })) return Abort("新手引导异常中断:{0}");
    if (step->IsOver()) return OnNext();
    // Unscaled, so taps become possible even if game time is slowed. The count stands still while
    // the chef comes in.
    if (!m_CharacterObj->IsComingIn()) m_EnableTouchTick += Clock::UnscaledDelta();
    if (m_EnableTouchTick > UntilTheHint && TakesAnyTap() && !m_continue->IsActiveSelf()) ShowContinue();
}

void ZQ_Guide::Abort(std::string_view why)
{
    // Must come before Hide, which clears m_CurrentGuide. The number of the guide type fills the
    // {0} in the text.
    ZQDebug::LogError(Format(why, static_cast<int>(m_CurrentGuide->GuideType())));
    Hide(true);
}

// The marks stay where they were put, unless the window changes its shape. The cameras have followed it by now, but some
// lists are laid out anew only later.
void ZQ_Guide::LateUpdate()
{
    constexpr float UntilListsAreLaidOut = 0.5f;
    // The exchange stores the new size and compares the old one. A further change starts the half
    // second again; at 60 frames a second the marks are placed about 30 times.
    if (std::exchange(m_screen, Screen::Size()) != Screen::Size()) m_secondsToFollow = UntilListsAreLaidOut;
    if (m_secondsToFollow <= 0) return;
    m_secondsToFollow -= Clock::UnscaledDelta();
    FollowTargets();
}

Task<> ZQ_Guide::ShowMarks(std::shared_ptr<ZQ_GuideCore> step)
{
    const bool isFine = co_await Guarded(step->OnShow(*this));
    if (m_CurrentGuide != step) co_return;
    // IsStuck waits for this, or a target button that isn't on yet would count as missing.
    m_isMarked = true;
    if (!isFine) Hide(true);
}

// The screen stays dimmed and blocked until the next step is there.
Task<> ZQ_Guide::HandOver(std::shared_ptr<ZQ_GuideCore> step)
{
    // From here on taps, polling and new steps are refused, so a second tap can't hand the same
    // step over twice.
    m_GuideStatus = ZQ_GuideStatus::Hiding;
    // Saved before the first wait, so that progress is kept even if the overlay is closed during
    // the waits below.
    Guarded([&] { step->Save(); });
    co_await Guarded(step->OnHide());
    if (m_CurrentGuide != step) co_return; // it was closed meanwhile
    if (!step->KeepsHoles()) ClearHighlight();
    if (step->Row()) SetBackgroundAlpha(Dimming(step->Row()->b));
    HideMarks();
    co_await m_CharacterObj->Leave();
    if (step->WaitMilliseconds() > 0) co_await Delay(step->WaitMilliseconds());
    co_await Guarded(step->OpenForNext());
    if (m_CurrentGuide != step) co_return;

    m_CurrentGuide = nullptr;
    // Has to precede OnNext: a step shown from there is accepted only in this status. If OnNext
    // shows one, the status is no longer Hide and the overlay stays open; otherwise it closes.
    m_GuideStatus = ZQ_GuideStatus::Hide;
    Guarded([&] { step->OnNext(); });
    if (m_GuideStatus == ZQ_GuideStatus::Hide && GetNode().IsActiveSelf()) Close(true);
    step->RunAction1();
}

Task<> ZQ_Guide::Hide(bool all, bool clearHighlight)
{
    if (ZQ_Guide* guide = Instance()) co_await guide->OnHide(all, clearHighlight);
}

Task<> ZQ_Guide::OnHide(bool all, bool clearHighlight)
{
    // A call without `all` ends just a fully shown step, and does nothing while one is coming in
    // or being handed over.
    if (!all && m_GuideStatus != ZQ_GuideStatus::Show) co_return;
    // A call that joins can widen a close in progress: if Hide(true) comes during Hide(false), the
    // first call ends with Close(true).
    m_hidesAll |= all;
    if (m_hidden)
    {
        // A copy, because Close empties m_hidden before it reports completion.
        const Completion<bool> hidden = *m_hidden;
        co_await hidden;
        co_return;
    }
    const Completion<bool> hidden = m_hidden.emplace();
    const bool wasShown = std::exchange(m_GuideStatus, ZQ_GuideStatus::Hiding) == ZQ_GuideStatus::Show;
    // Clearing the shared pointer tells a waiting Show, ShowMarks or HandOver that its step is
    // over.
    const std::shared_ptr<ZQ_GuideCore> step = std::exchange(m_CurrentGuide, nullptr);
    m_ZQGuideMaskBg->GetNode().SetActive(false);
    HideMarks();
    if (clearHighlight) ClearHighlight();
    // If HandOver was already running, it has saved the step and called its OnHide, so neither is
    // repeated here.
    if (wasShown)
    {
        Guarded([&] { step->Save(); });
        co_await Guarded(step->OnHide());
    }
    co_await m_CharacterObj->Leave();
    // HideNow may have closed the overlay during the waits. Closing again could then end a step
    // shown since.
    if (!hidden.IsSet()) Close(m_hidesAll);
    if (step) step->RunAction1();
}

// Skips the step's Save and OnHide as well as the animations. Close also releases callers still
// waiting in OnHide.
void ZQ_Guide::HideNow()
{
    ZQ_Guide* guide = Active() ? Instance() : nullptr;
    if (!guide) return;
    const std::shared_ptr<ZQ_GuideCore> step = std::exchange(guide->m_CurrentGuide, nullptr);
    guide->m_CharacterObj->GetNode().SetActive(false);
    guide->Close(true);
    if (step) step->RunAction1();
}

void ZQ_Guide::Close(bool all)
{
    m_hidesAll = false;
    m_secondsShown = 0;
    m_GuideStatus = ZQ_GuideStatus::Hide;
    // Without `all`, the node and the block button stay on for a successor, and the level isn't
    // told to continue.
    if (all)
    {
        m_closedIn = Clock::Frame();
        m_BlockButton->SetActive(false);
        GetNode().SetActive(false);
        TheLevel().OnGuideTriggerContinue();
    }
    // Emptied before it is set, so that a caller resumed by it can start a new Hide instead of
    // joining this finished one.
    if (const auto hidden = std::exchange(m_hidden, std::nullopt)) hidden->Set(true);
}

// ---- taps

bool ZQ_Guide::TakesTouches() const
{
    // In status Show m_CurrentGuide is set, so the tap handlers may use it without a test once
    // this returns true.
    return m_GuideStatus == ZQ_GuideStatus::Show && m_EnableTouchTick > EnableTouchTick;
}

bool ZQ_Guide::NextIf(bool (ZQ_GuideCore::*isDone)())
{
    if (!TakesTouches()) return false;
    const std::shared_ptr<ZQ_GuideCore> step = m_CurrentGuide;
    // The step's own handler may close or replace the step. The local pointer keeps it alive, and
    // the comparison prevents the successor from being skipped.
    if (!((*step).*isDone)() || m_CurrentGuide != step) return false;
    OnNext();
    return true;
}

void ZQ_Guide::OnTargetTouchCallback()
{
    if (!TakesTouches()) return;
    const CD2_1_Guide* row = m_CurrentGuide->Row();
    // Without a row the step's own handlers alone decide whether a tap counts.
    const EndsBy rule = row ? row->c : EndsBy::AutoNextWhenDone;
    if (rule == EndsBy::ClickAnywhereContinue || rule == EndsBy::ClickAreaContinue_AnywhereClose) return OnNext();
    if (IsStuck())
    {
        GoOnUnlessTappedAgain();
        return;
    }
    if (rule != EndsBy::AutoNextWhenDone && NextIf(&ZQ_GuideCore::OnTouchAuto)) return;
    // OnTouchAny is the fallback, asked only if the tap on the target didn't finish the step.
    if (!NextIf(&ZQ_GuideCore::OnTouchTarget)) NextIf(&ZQ_GuideCore::OnTouchAny);
}

void ZQ_Guide::OnBackgroundTouchCallback()
{
    if (!TakesTouches()) return;
    const CD2_1_Guide* row = m_CurrentGuide->Row();
    const EndsBy rule = row ? row->c : EndsBy::AutoNextWhenDone;
    // No wait for a second tap here, since double taps are bound to the target button only.
    if (rule == EndsBy::ClickAnywhereContinue || IsStuck()) return OnNext();
    if (rule == EndsBy::ClickAreaContinue_AnywhereClose)
    {
        // Closes the whole overlay without asking for a successor, though OnHide still saves the
        // step.
        Hide(true);
        return;
    }
    if (rule == EndsBy::PauseClickAnywhere && NextIf(&ZQ_GuideCore::OnTouchAuto)) return;
    if (!NextIf(&ZQ_GuideCore::OnTouchBackground)) NextIf(&ZQ_GuideCore::OnTouchAny);
}

bool ZQ_Guide::TakesAnyTap() const
{
    const CD2_1_Guide* row = m_CurrentGuide ? m_CurrentGuide->Row() : nullptr;
    return row && (row->c == EndsBy::ClickAnywhereContinue || row->c == EndsBy::PauseClickAnywhere);
}

// The tap may be the first of two quick ones, which can mean more.
Task<> ZQ_Guide::GoOnUnlessTappedAgain()
{
    constexpr int UntilASecondTap = 300; // milliseconds
    const std::shared_ptr<ZQ_GuideCore> step = m_CurrentGuide;
    co_await Delay(UntilASecondTap);
    // If a second tap after 150 ms completes the step as a double tap, HandOver has begun by 300
    // ms and nothing more happens.
    if (m_CurrentGuide == step && TakesTouches()) OnNext();
}

// A step that asks for a tap on its target, but has none to tap, goes on with any tap. After a while, so does one that waits
// for what may never come, whose target has gone, or that asks for a double tap, which not every hand can do.
bool ZQ_Guide::IsStuck() const
{
    const CD2_1_Guide* row = m_CurrentGuide->Row();
    if (!row || !m_isMarked) return false;
    const bool asksForTarget = row->c == EndsBy::ClickArea || row->c == EndsBy::PauseClickArea;
    if (asksForTarget && !m_BtnTarget->IsActiveSelf()) return true;
    // A step asking for a plain tap on a button within reach is never stuck, however long it
    // waits.
    return m_secondsShown > LongestPatience &&
           (row->c == EndsBy::AutoNextWhenDone || AsksForDoubleTap() || !IsTargetInReach());
}

bool ZQ_Guide::IsTargetInReach() const
{
    const std::vector<ZQGuideCfg>& targets = m_CurrentGuide->Targets();
    const Node* target = targets.empty() ? nullptr : targets.front().m_GObject.Get();
    const Camera* camera = UIMainCamera::UICamera();
    // The target may belong to another camera's world, so the button placed over it is tested
    // instead. A missing camera counts as out of reach.
    return target && target->IsActive() && camera && camera->WorldPart().Contains(m_BtnTarget->Position().xy());
}
