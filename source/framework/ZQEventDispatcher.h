#pragma once

#include "framework/ZQEventObserver.h"
#include "framework/ZQSingleton.h"

#include <array>

struct EventOptions
{
    bool removeAll = false; // first sends away all others who get as many values
};

// Tells of a change without knowing who cares:
//
//     ZQEventDispatcher::AddEventAction(Enum_CD0_GConfig_event::AddCoin, this, &CurrencyBar::OnCoins);
//     ZQEventDispatcher::DoEventAction(Enum_CD0_GConfig_event::AddCoin, -price);
//
// All who listen are called before DoEventAction returns, the last who came first. They get what was given, up to five
// plain values, and the EventKey before these if they want it. Whose values are of other types (a bool for an int) isn't
// called.
class ZQEventDispatcher final : public ZQSingleton<ZQEventDispatcher>
{
public:
    template <class T, class Class, class... Args>
    static void AddEventAction(EventKey event, T* object, void (Class::*listener)(Args...), EventOptions options = {})
    {
        ZQEventObserver& observer = Observer<Args...>();
        if (options.removeAll) observer.RemovAll(event);
        observer.Add(event, std::make_shared<EventListenerFor<Args...>>(Action<Args...>(object, listener)));
    }

    template <class T, class Class, class... Args>
    static void RemoveEventAction(EventKey event, T* object, void (Class::*listener)(Args...))
    {
        Observer<Args...>().Remove(event, EventListenerFor<Args...>({object, listener}));
    }

    static void RemoveAllEventAction(EventKey event)
    {
        for (ZQEventObserver& observer : Instance().m_observers) observer.RemovAll(event);
    }

    template <class... Args>
    static void DoEventAction(EventKey event, Args... args)
    {
        ZQEventObserver& observer = Observer<Args...>();
        for (auto next = observer.Last(event); next; next = observer.Last(event, next.get()))
            if (!Tell(*next, event, args...)) observer.Remove(event, *next);
    }

private:
    // False when it is gone.
    template <class... Args>
    static bool Tell(const EventListener& listener, EventKey event, const Args&... args)
    {
        if (const auto* plain = dynamic_cast<const EventListenerFor<Args...>*>(&listener))
            return plain->action.Call(args...);
        if (const auto* withKey = dynamic_cast<const EventListenerFor<EventKey, Args...>*>(&listener))
            return withKey->action.Call(event, args...);
        return true;
    }

    // Of those who get as many arguments.
    template <class... Args>
    static ZQEventObserver& Observer()
    {
        static_assert((std::same_as<Args, std::remove_cvref_t<Args>> && ...), "events carry plain values");
        constexpr std::size_t Count = (0 + ... + !std::same_as<Args, EventKey>);
        return std::get<Count>(Instance().m_observers);
    }

    std::array<ZQEventObserver, 6> m_observers;
};
