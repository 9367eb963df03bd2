#pragma once

#include "engine/base/Action.h"
#include "framework/events/Enum_CD0_GConfig_event.h"

#include <compare>
#include <cstdint>
#include <map>
#include <memory>
#include <string_view>
#include <vector>

// Which event: one of the game's, or a notice of the phone by its name, "OnApplicationFocus".
struct EventKey
{
    constexpr EventKey(Enum_CD0_GConfig_event id) : id(id) {}
    consteval EventKey(const char* name) : name(name) {} // only names that stand in the code, so nobody keeps a copy

    Enum_CD0_GConfig_event id{};
    std::string_view name;

    friend auto operator<=>(const EventKey&, const EventKey&) = default;
};

// An event and the types of its arguments, declared once for all who raise it or listen to it.
template <class... Args>
struct GameEvent : EventKey
{
    static_assert((std::same_as<Args, std::remove_cvref_t<Args>> && ...), "events carry plain values");
    constexpr explicit GameEvent(EventKey key) : EventKey(key) {}
};

template <class Listener, class... Args>
concept ListensTo = std::same_as<Listener, void(Args...)> || std::same_as<Listener, void(EventKey, Args...)>;

// Someone who wants to hear of an event, whatever comes with it.
class EventListener
{
public:
    virtual ~EventListener() = default;
    virtual bool Equals(const EventListener& other) const = 0;

private:
    friend class ZQEventObserver;
    std::uint64_t m_turn = 0; // the later they come, the higher
};

template <class... Args>
class EventListenerFor final : public EventListener
{
public:
    explicit EventListenerFor(Action<Args...> action) : action(std::move(action)) {}
    bool Equals(const EventListener& other) const override
    {
        const auto* same = dynamic_cast<const EventListenerFor*>(&other);
        return same && same->action == action;
    }

    const Action<Args...> action;
};

// Who listens to which event, in the order in which they came.
class ZQEventObserver
{
public:
    using Listener = std::shared_ptr<EventListener>;
    using Listeners = std::vector<Listener>;

    void Add(EventKey event, Listener listener); // once: an equal one keeps its place
    void Remove(EventKey event, const EventListener& listener);
    void RemovAll(EventKey event) { m_actions.erase(event); }
    const Listeners* GetActions(EventKey event) const; // none when nobody listens

    // The last one, or the last that came before `other`; none when there is no more. Going from one to the next like
    // this, nobody is skipped or met twice, whoever comes or leaves meanwhile.
    Listener Last(EventKey event, const EventListener* other = nullptr) const;

private:
    std::map<EventKey, Listeners> m_actions;
};
