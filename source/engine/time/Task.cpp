/*
 * Runs coroutines across frames and decides when their frames are destroyed. A task that waits is
 * listed in `waits` until a pass of the frame loop, or a Completion, resumes it; when it finishes,
 * it resumes the task that awaits it. Cancelling goes the same way, from a task up to its
 * awaiters. A RunningTask lives inside its own coroutine frame, so after m_frame.destroy() no
 * member may be touched.
 */
#include "engine/time/Task.h"

#include "engine/base/Log.h"
#include "engine/time/Clock.h"

#include <algorithm>
#include <string>

std::function<void(std::exception_ptr)> RunningTask::unseenError;

namespace
{
void ReportUnseen(std::exception_ptr error)
{
    if (RunningTask::unseenError) return RunningTask::unseenError(error);
    try
    {
        std::rethrow_exception(error);
    }
    catch (const std::exception& e)
    {
        Log::Error(std::string("A task failed: ") + e.what());
    }
    catch (...)
    {
        Log::Error("A task failed");
    }
}

std::vector<Wait*> waits;   // in the order in which they began
std::vector<Wait*> resumed; // of the current pass
} // namespace

RunningTask::~RunningTask()
{
    LeaveOwner();
    // The holder is now empty and so counts as cancelled.
    if (m_holder) m_holder->m_task = nullptr;
}

void RunningTask::BelongTo(Object& owner)
{
    // Inside the promise's constructor the task counts as executing, so End only marks it, and its
    // first Suspend destroys it.
    if (owner.IsDestroyed()) return End(); // it has ended its tasks, and won't do so again
    m_owner = &owner;
    owner.m_tasks.push_back(this);
}

void RunningTask::Keep(std::shared_ptr<const void> object)
{
    if (!object) return End(); // it is being destroyed
    m_kept = std::move(object);
}

void RunningTask::LeaveOwner()
{
    if (m_owner) std::erase(m_owner->m_tasks, this);
    m_owner = nullptr;
}

void RunningTask::End()
{
    if (m_isCancelled || m_isDone) return;
    m_isCancelled = true;
    LeaveOwner();
    // Taken out before the frame, and this object with it, is destroyed.
    RunningTask* awaiter = std::exchange(m_awaiter, nullptr);
    // A running coroutine can't be destroyed under its own feet; Suspend does it later.
    if (!m_isExecuting) m_frame.destroy();
    if (awaiter) awaiter->End();
}

void RunningTask::Suspend()
{
    m_isExecuting = false;
    if (m_isCancelled) m_frame.destroy();
}

void RunningTask::Resume()
{
    m_isExecuting = true;
    m_frame.resume();
}

void RunningTask::Finish()
{
    m_isExecuting = false;
    m_isDone = true;
    LeaveOwner();
    RunningTask* awaiter = std::exchange(m_awaiter, nullptr);
    // May be the last owner of the object, which may own this task: so it is released last.
    const std::shared_ptr<const void> kept = std::move(m_kept);
    // Nobody can fetch the result or the error any more. With a holder, the frame stays until the
    // holder goes.
    if (!m_holder)
    {
        if (m_error) ReportUnseen(m_error);
        m_frame.destroy();
    }
    if (awaiter) awaiter->Resume();
}

TaskHolder::TaskHolder(TaskHolder&& other) noexcept : m_task(std::exchange(other.m_task, nullptr))
{
    // The task points back at its holder, so the pointer has to follow each move.
    if (m_task) m_task->m_holder = this;
}

TaskHolder& TaskHolder::operator=(TaskHolder&& other) noexcept
{
    if (this == &other) return *this;
    // Lets go of the old task as the destructor does: if it still runs, it goes on without a
    // holder.
    this->~TaskHolder();
    return *new (this) TaskHolder(std::move(other));
}

TaskHolder::~TaskHolder()
{
    if (!m_task) return;
    m_task->m_holder = nullptr;
    // The awaiter may be going away together with this holder, so it mustn't be resumed.
    m_task->m_awaiter = nullptr;
    if (!m_task->m_isDone) return; // it is still running
    if (m_task->m_error) ReportUnseen(m_task->m_error);
    m_task->m_frame.destroy();
}

void TaskHolder::End()
{
    if (m_task) m_task->End();
}

void TaskHolder::BelongTo(Object& owner)
{
    if (IsOver()) return;
    m_task->LeaveOwner();
    m_task->BelongTo(owner);
}

void TaskHolder::Continue(RunningTask& awaiter)
{
    // Awaiting an empty or cancelled task cancels the awaiter too. It is still executing here, so
    // End marks it and Suspend destroys it.
    if (m_task && !m_task->m_isCancelled)
        m_task->m_awaiter = &awaiter;
    else
        awaiter.End();
    awaiter.Suspend();
}

void TaskHolder::ThrowErrors()
{
    // Cleared while throwing, or the holder's destructor would report the same error again.
    if (m_task->m_error) std::rethrow_exception(std::exchange(m_task->m_error, nullptr));
}

Task<> AllOf(std::vector<Task<>> tasks)
{
    // The tasks already run side by side, so with waits of 3 s and 1 s this takes 3 s, not 4.
    for (Task<>& task : tasks) co_await task;
}

Wait::~Wait()
{
    // Still set only if the task is destroyed while it waits.
    if (!m_task) return;
    std::erase(waits, this);
    // Emptied rather than erased, because ResumeAll may be walking through this list by index.
    std::replace(resumed.begin(), resumed.end(), this, static_cast<Wait*>(nullptr));
}

void Wait::Start(RunningTask& task)
{
    m_task = &task;
    m_startFrame = Clock::Frame();
    // Turns a length into a moment: 3 s begun at 10 is due at 13.
    if (m_until == Until::RealTime) m_due += Clock::Now();
    if (m_until == Until::GameTime) m_due += Clock::GameNow();
    waits.push_back(this);
    task.Suspend();
}

void Wait::Resume()
{
    std::erase(waits, this);
    // Cleared first, so that the destructor has nothing left to remove.
    std::exchange(m_task, nullptr)->Resume();
}

void Wait::ResumeAll(bool (*isDue)(const Wait&))
{
    for (Wait* wait : waits)
        if (isDue(*wait)) resumed.push_back(wait);
    if (resumed.empty()) return;

    // Done before anything resumes, so waits that begin during the pass stay listed for a later
    // one.
    std::erase_if(waits, [isDue](const Wait* wait) { return isDue(*wait); });
    // In a slow frame, a wait due at 12.5 resumes before one due at 13 even if it began later.
    // Equal times keep their order.
    std::stable_sort(resumed.begin(), resumed.end(), [](const Wait* a, const Wait* b) { return a->m_due < b->m_due; });
    // A resumed task may end others, whose waits remove themselves from the list.
    for (std::size_t i = 0; i < resumed.size(); i++)
        if (Wait* wait = std::exchange(resumed[i], nullptr)) std::exchange(wait->m_task, nullptr)->Resume();
    resumed.clear();
}

void Wait::ResumeDue()
{
    ResumeAll([](const Wait& wait) {
        // Even Seconds(0) begun in frame 8 has to wait for frame 9.
        if (wait.m_startFrame >= Clock::Frame()) return false;
        switch (wait.m_until)
        {
        case Until::RealTime: return Clock::Now() >= wait.m_due;
        case Until::GameTime: return Clock::GameNow() >= wait.m_due;
        case Until::NextFrame: return true;
        case Until::EndOfFrame:
        case Until::Set: break;
        }
        return false;
    });
}

void Wait::ResumeEndOfFrame()
{
    ResumeAll([](const Wait& wait) { return wait.m_until == Until::EndOfFrame; });
}

// Ending a task destroys its frame and thereby its Wait, which shortens the list.
void Wait::EndAll()
{
    while (!waits.empty()) waits.back()->m_task->End();
}
