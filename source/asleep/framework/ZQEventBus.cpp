#include "asleep/framework/ZQEventBus.h"

void ZQEventBus::Register(const std::string& eventName, int id, Callback callback, bool remove)
{
    if (remove) Remove(eventName, id);
    m_Events[eventName].push_back({id, std::move(callback)});
}

void ZQEventBus::RegisterCallback(const std::string& eventName, Callback callback)
{
    m_Events[eventName].push_back({0, std::move(callback)});
}

void ZQEventBus::Remove(const std::string& eventName, int id)
{
    const auto found = m_Events.find(eventName);
    if (found != m_Events.end()) std::erase_if(found->second, [id](const ZQEventItem& item) { return item.id == id; });
}

void ZQEventBus::RemoveEvent(const std::string& eventName) { m_Events.erase(eventName); }
void ZQEventBus::RemoveAll() { m_Events.clear(); }

void ZQEventBus::Dispatch(const std::string& eventName, const std::any& arg)
{
    for (std::size_t next = 0;; next++)
    {
        const auto found = m_Events.find(eventName); // anew each time, because a callback may have dropped the event
        if (found == m_Events.end() || next >= found->second.size()) return;
        const Callback callback = found->second[next].callback; // a copy, because it may remove itself
        callback(arg);
    }
}
