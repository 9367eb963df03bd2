/*
 * Blocks input by switching one scene node on and off: the node's active state is itself the
 * answer that IsEventInterrupted gives. Two independent causes keep it on, a started flag and a
 * list of InputBlock guards, and whatever alters either of them calls Refresh to work the state
 * out anew. Without an instance in the scene, the static calls and the guards do nothing.
 */
#include "presentation/input/GlobalEventInterrupter.h"

#include "engine/input/PointerInputModule.h"
#include "engine/time/Clock.h"
#include "engine/time/FramePace.h"
#include "presentation/SceneInstance.h"

REGISTER_COMPONENT(GlobalEventInterrupter);
REGISTER_COMPONENT(UIEventMask);
REGISTER_COMPONENT(ZQCanvasEvent);

GlobalEventInterrupter* GlobalEventInterrupter::Instance() { return SceneInstance<GlobalEventInterrupter>(); }

void GlobalEventInterrupter::Created()
{
    SceneInstance<GlobalEventInterrupter>() = this;
    GetNode().SetActive(false);
}

void GlobalEventInterrupter::StarInterruptEvent()
{
    if (Instance()) Instance()->SetStarted(true);
}

void GlobalEventInterrupter::StopInterruptEvent()
{
    if (Instance()) Instance()->SetStarted(false);
}

bool GlobalEventInterrupter::IsEventInterrupted() { return Instance() && Instance()->GetNode().IsActive(); }

void GlobalEventInterrupter::Update()
{
    // In game time, like the animations meanwhile: a long pause must not end a block before them.
    const double seconds = Clock::Delta();
    // The predicate also does the counting. An expired guard only leaves the list; its object
    // lives on, and its destructor then finds nothing to erase.
    if (std::erase_if(m_blocks, [=](InputBlock* block) { return (block->m_secondsLeft -= seconds) < 0; })) Refresh();
}

// ---- blocking

void GlobalEventInterrupter::SetStarted(bool started)
{
    m_isStarted = started;
    Refresh();
}

void GlobalEventInterrupter::Refresh()
{
    GetNode().SetActive(m_isStarted || !m_blocks.empty());
    FramePace::StaySmooth(); // something happens that the player shouldn't disturb
}

InputBlock::InputBlock() : m_blocker(GlobalEventInterrupter::Instance())
{
    if (!m_blocker) return;
    m_blocker->m_blocks.push_back(this);
    m_blocker->Refresh();
}

InputBlock::~InputBlock()
{
    if (!m_blocker) return;
    std::erase(m_blocker->m_blocks, this);
    m_blocker->Refresh();
}

void InputBlock::ReleaseAll()
{
    GlobalEventInterrupter* blocker = GlobalEventInterrupter::Instance();
    if (!blocker) return;
    // The started flag stays as it is, so the node may remain active after this.
    blocker->m_blocks.clear();
    blocker->Refresh();
}

void ZQCanvasEvent::Update() { m_isUIOverride = PointerInputModule::IsAnyOverCanvas(); }
