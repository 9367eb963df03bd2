/*
 * Keeps the listeners of each event sorted by a sequence number that grows with every
 * registration. A dispatch holds no iterator but asks Last for the next lower number, so listeners
 * may add or remove others meanwhile.
 */
#include "framework/events/ZQEventObserver.h"

#include <algorithm>

void ZQEventObserver::Add(EventKey event, Listener listener)
{
    static std::uint64_t lastSequence = 0;
    Listeners& listeners = m_actions[event];
    // A dispatch drops those that are gone, but some events are hardly ever raised.
    std::erase_if(listeners, [](const Listener& known) { return known->IsGone(); });
    const auto isEqual = [&](const Listener& known) { return known->Equals(*listener); };
    // A repeated registration keeps its old place in the order.
    if (std::any_of(listeners.begin(), listeners.end(), isEqual)) return;
    listener->m_sequence = ++lastSequence;
    listeners.push_back(std::move(listener));
}

void ZQEventObserver::Remove(EventKey event, const EventListener& listener)
{
    const auto found = m_actions.find(event);
    if (found == m_actions.end()) return;
    // `listener` may be the very one erased here, so the caller must keep it alive.
    std::erase_if(found->second, [&](const Listener& known) { return known->Equals(listener); });
    if (found->second.empty()) m_actions.erase(found);
}

const ZQEventObserver::Listeners* ZQEventObserver::GetActions(EventKey event) const
{
    const auto found = m_actions.find(event);
    return found == m_actions.end() ? nullptr : &found->second;
}

ZQEventObserver::Listener ZQEventObserver::Last(EventKey event, const EventListener* other) const
{
    const Listeners* listeners = GetActions(event);
    if (!listeners) return nullptr;
    const auto isBefore = [other](const Listener& listener) {
        // Only numbers are compared, so `other` may already be removed: after 2, the list 1, 3
        // still yields 1.
        return !other || listener->m_sequence < other->m_sequence;
    };
    const auto found = std::find_if(listeners->rbegin(), listeners->rend(), isBefore);
    return found == listeners->rend() ? nullptr : *found;
}
