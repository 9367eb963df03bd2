#pragma once

#include "engine/base/Action.h"
#include "framework/events/Enum_CD0_GConfig_event.h"

#include <compare>
#include <cstdint>
#include <functional>
#include <map>
#include <memory>
#include <string_view>
#include <vector>

// Identifies an event by id, or by a name such as "OnApplicationFocus".
struct EventKey
{
    constexpr EventKey(Enum_CD0_GConfig_event id) : id(id) {}
    consteval EventKey(const char* name) : name(name) {} // literals only, so the name needs no copy

    Enum_CD0_GConfig_event id{};
    std::string_view name;

    friend auto operator<=>(const EventKey&, const EventKey&) = default;
};

// An event and the types of its arguments, declared once for both senders and listeners.
template <class... Args>
struct GameEvent : EventKey
{
    static_assert((std::same_as<Args, std::remove_cvref_t<Args>> && ...), "events carry plain values");
    constexpr explicit GameEvent(EventKey key) : EventKey(key) {}
};

template <class Listener, class... Args>
concept ListensTo = std::same_as<Listener, void(Args...)> || std::same_as<Listener, void(EventKey, Args...)>;

// A listener with its argument types erased.
class EventListener
{
public:
    virtual ~EventListener() = default;
    virtual bool Equals(const EventListener& other) const = 0;
    bool IsGone() const { return m_isGone && m_isGone(); }

protected:
    std::function<bool()> m_isGone; // whether its object is; a free function has none

private:
    friend class ZQEventObserver;
    std::uint64_t m_sequence = 0; // increases in order of registration
};

template <class... Args>
class EventListenerFor final : public EventListener
{
public:
    template <class T, class Class>
    EventListenerFor(T* object, void (Class::*method)(Args...)) : action(object, method)
    {
        if constexpr (std::derived_from<T, Object>)
            m_isGone = [owner = Ref<const T>(object)] { return !owner; };
        else // such as most dialogs. What can't tell that it is gone can't listen
            m_isGone = [owner = object->weak_from_this()] { return owner.expired(); };
    }
    explicit EventListenerFor(void (*function)(Args...)) : action(function), m_function(function) {}
    bool Equals(const EventListener& other) const override
    {
        const auto* same = dynamic_cast<const EventListenerFor*>(&other);
        return same && (m_function ? same->m_function == m_function : same->action == action);
    }

    const Action<Args...> action;

private:
    void (*m_function)(Args...) = nullptr; // actions without an object never compare equal
};

// The listeners of each event, in order of registration.
class ZQEventObserver
{
public:
    using Listener = std::shared_ptr<EventListener>;
    using Listeners = std::vector<Listener>;

    void Add(EventKey event, Listener listener); // ignored if an equal one is registered
    void Remove(EventKey event, const EventListener& listener);
    void RemovAll(EventKey event) { m_actions.erase(event); }
    const Listeners* GetActions(EventKey event) const; // null when there are no listeners

    // The last listener, or the last one registered before `other`; null at the end. Iterating this way never skips or
    // repeats a listener, even if the list changes during a dispatch.
    Listener Last(EventKey event, const EventListener* other = nullptr) const;

private:
    std::map<EventKey, Listeners> m_actions;
};
