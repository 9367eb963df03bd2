#pragma once

#include "engine/base/Action.h"
#include "engine/time/Task.h"
#include "tutorial/overlay/ZQGuideCfg.h"

#include <memory>
#include <vector>

class ZQ_Guide;

// A step of a lesson, from its showing to the next step. Its table row says what the chef tells, how the target is marked,
// and which tap ends it; the class finds the target and names the next step. The README shows how to write one.
class ZQ_GuideCore : public Object, public std::enable_shared_from_this<ZQ_GuideCore>
{
public:
    using Guide = Enum_CD2_1_Guide_gt;
    using Mark = Enum_CD2_1_Guide_ht;

    explicit ZQ_GuideCore(Guide guide = Guide::None) : m_GuideType(guide) {}

    // Each class has its own OnInit, which takes the arguments of ZQ_Guide::ShowSync.
    void OnInit() {}

    // ---- what a step overrides, in the order in which the overlay calls it

    virtual void OnInitConfig();            // finds the row
    virtual Task<> Show(ZQ_Guide& guide);   // dims the screen
    virtual Task<> OnShow(ZQ_Guide& guide); // marks the targets, and lets the chef speak
    // Calls AddTarget. False: what it points at isn't there, or the step has hidden the overlay, which is no error.
    virtual bool FindTargets() { return true; }
    virtual void OnUpdate(float seconds) { (void)seconds; }
    virtual void Save(); // as done, if the row says so
    virtual Task<> OnHide();
    virtual int WaitMilliseconds() const { return 0; } // before OnNext
    // With the screen still dimmed and blocked: opens what the next step points at. It must end by itself.
    virtual Task<> OpenForNext() { co_return; }
    // Shows the next step, or does what the player was shown. Unless it shows one, the lesson ends.
    virtual void OnNext() {}

    // ---- taps. True goes on to the next step

    virtual bool OnTouchTarget_Down() { return false; }
    virtual bool OnTouchTarget_Up() { return false; }
    virtual bool OnTouchTarget_Long() { return false; }
    virtual bool OnTouchTarget_Double() { return false; }
    virtual bool OnTouchTarget() { return false; }
    virtual bool OnTouchBackground() { return false; }
    virtual bool OnTouchAny() { return false; }
    virtual bool OnTouchAuto() { return true; } // a tap that the row's rule lets go on

    // ---- for the overlay

    Guide GuideType() const { return m_GuideType; }
    const CD2_1_Guide* Row() const { return m_GuideData; }
    const std::vector<ZQGuideCfg>& Targets() const { return m_GuideCfgs; }
    bool HasFailed() const { return m_Error; }
    bool WantsNext() const { return DoNext; }
    bool IsOver() const; // its task is done, and the row waits for that
    bool KeepsHoles() const { return StopClearHighlightWhenHide; }
    void RunAction1(); // once

protected:
    // The lesson ends, and the game goes on. Logs the text, with the step's number for "{0}". Always false, so that
    // FindTargets can return it.
    bool ErrorStop(std::string_view why = {});
    void ClearTarget() { m_GuideCfgs.clear(); }
    // Marks the first node as the row says; further ones only get holes. The size is for things in the world; parts of
    // screens have their own.
    void AddTarget(Node* target, float width = 180, float height = 180, bool autoSize = true);
    void AddTarget(Node* target, ZQ_GuideTargetType shape, float width, float height, bool autoSize);
    // The same, in a circle of this diameter whatever the node's own size. Answers like FindTargets: false for null.
    bool PointAt(Node* target, float diameter);
    void SaveAsDone() const; // whatever the row says

    Guide m_GuideType;
    const CD2_1_Guide* m_GuideData = nullptr;
    bool Completed = false;                  // its task is done: it goes on if the row waits for that
    bool DoNext = false;                     // it goes on in the next frame, whatever the row says
    bool StopClearHighlightWhenHide = false; // the next step keeps its holes
    // What the game does after the lesson. It runs exactly once, also if a step fails or is closed, so a popup that waits
    // for it never waits in vain. Pass it to the next step with std::move.
    Action<> m_Action1;

private:
    std::vector<ZQGuideCfg> m_GuideCfgs;
    bool m_Error = false;
};

// A step in a running level, which waits or goes on as the row says.
class ZQ_GuideFight : public ZQ_GuideCore
{
public:
    using ZQ_GuideCore::ZQ_GuideCore;
    Task<> Show(ZQ_Guide& guide) override;
};
