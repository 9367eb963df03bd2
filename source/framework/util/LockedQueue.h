/*
 * Hands values between threads through a deque, with the mutex held for the whole of each call.
 * Nothing waits for a value: an empty queue answers at once.
 */
#pragma once

#include <deque>
#include <mutex>
#include <optional>
#include <vector>

// A first-in, first-out queue between threads.
template <class T>
class LockedQueue
{
public:
    void Push(T value)
    {
        const std::lock_guard lock(m_mutex);
        m_values.push_back(std::move(value));
    }
    std::optional<T> Pop()
    {
        const std::lock_guard lock(m_mutex);
        if (m_values.empty()) return std::nullopt;
        T first = std::move(m_values.front());
        m_values.pop_front();
        return first;
    }
    // The default -1 wraps to the largest size, so Take() empties the queue; the minimum below
    // keeps the end within it.
    std::vector<T> Take(std::size_t atMost = -1)
    {
        const std::lock_guard lock(m_mutex);
        const auto end = m_values.begin() + static_cast<std::ptrdiff_t>(std::min(atMost, m_values.size()));
        std::vector<T> taken(std::make_move_iterator(m_values.begin()), std::make_move_iterator(end));
        m_values.erase(m_values.begin(), end);
        return taken;
    }
    // Another thread may change the answer before the caller uses it.
    bool IsEmpty() const
    {
        const std::lock_guard lock(m_mutex);
        return m_values.empty();
    }

private:
    mutable std::mutex m_mutex;
    std::deque<T> m_values;
};
