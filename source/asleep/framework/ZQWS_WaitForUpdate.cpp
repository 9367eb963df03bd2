/*
 * Moves a coroutine to the main thread: GetAwaiter queues Complete with the runner, and
 * OnCompleted leaves the continuation for it. The mutex settles which of the two comes first, so
 * the continuation is neither lost nor run twice.
 */
#include "asleep/framework/ZQWS_WaitForUpdate.h"

#include "asleep/framework/ZQWebSocketRunner.h"

bool MainThreadAwaiter::IsCompleted() const
{
    const std::lock_guard lock(m_state->mutex);
    return m_state->isCompleted;
}

// The main thread may have completed it before the other thread comes to wait.
void MainThreadAwaiter::OnCompleted(std::function<void()> continuation)
{
    {
        const std::lock_guard lock(m_state->mutex);
        if (!m_state->isCompleted)
        {
            m_state->continuation = std::move(continuation);
            return;
        }
    }
    ZQWebSocketRunner::Instance().Run(std::move(continuation));
}

void MainThreadAwaiter::Complete() const
{
    std::function<void()> continuation;
    {
        const std::lock_guard lock(m_state->mutex);
        m_state->isCompleted = true;
        continuation.swap(m_state->continuation);
    }
    // Called after the lock is released, so a continuation that uses this awaiter again can't
    // block on the mutex.
    if (continuation) continuation();
}

MainThreadAwaiter ZQWS_WaitForUpdate::GetAwaiter() const
{
    const MainThreadAwaiter awaiter;
    ZQWebSocketRunner::Instance().Run([awaiter] { awaiter.Complete(); });
    return awaiter;
}
