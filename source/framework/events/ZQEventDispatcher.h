#pragma once

#include "framework/core/ZQSingleton.h"
#include "framework/events/GameEvents.h"

struct EventOptions
{
    bool removeAll = false; // first removes the event's other listeners
};

// The event dispatcher: raises typed events, so that senders need not know their listeners.
//
//     ZQEventDispatcher::AddEventAction(GameEvents::AddCoin, this, &CurrencyBar::OnCoins);
//     ZQEventDispatcher::DoEventAction(GameEvents::AddCoin, -price);
//
// Listeners run before DoEventAction returns, the last registered first. A listener takes exactly the event's argument
// types, with the EventKey in front if it serves several events; anything else doesn't compile.
class ZQEventDispatcher final : public ZQSingleton<ZQEventDispatcher>
{
public:
    template <class... Args, class T, class Class, class... Params>
    requires ListensTo<void(Params...), Args...>
    static void AddEventAction(GameEvent<Args...> event, T* object, void (Class::*listener)(Params...),
                               EventOptions options = {})
    {
        if (options.removeAll) RemoveAllEventAction(event);
        Observer().Add(event, std::make_shared<EventListenerFor<Params...>>(object, listener));
    }

    template <class... Args, class T, class Class, class... Params>
    requires ListensTo<void(Params...), Args...>
    static void RemoveEventAction(GameEvent<Args...> event, T* object, void (Class::*listener)(Params...))
    {
        Observer().Remove(event, EventListenerFor<Params...>(object, listener));
    }

    // The same for a free or static function.
    template <class... Args, class... Params>
    requires ListensTo<void(Params...), Args...>
    static void AddEventAction(GameEvent<Args...> event, void (*listener)(Params...), EventOptions options = {})
    {
        if (options.removeAll) RemoveAllEventAction(event);
        Observer().Add(event, std::make_shared<EventListenerFor<Params...>>(listener));
    }

    template <class... Args, class... Params>
    requires ListensTo<void(Params...), Args...>
    static void RemoveEventAction(GameEvent<Args...> event, void (*listener)(Params...))
    {
        Observer().Remove(event, EventListenerFor<Params...>(listener));
    }

    static void RemoveAllEventAction(EventKey event) { Observer().RemovAll(event); }

    template <class... Args>
    static void DoEventAction(GameEvent<Args...> event, std::type_identity_t<Args>... args)
    {
        ZQEventObserver& observer = Observer();
        for (auto next = observer.Last(event); next; next = observer.Last(event, next.get()))
            if (!Call(*next, event, args...)) observer.Remove(event, *next);
    }

private:
    // False when the listener's object is gone.
    template <class... Args>
    static bool Call(const EventListener& listener, EventKey event, const Args&... args)
    {
        if (const auto* plain = dynamic_cast<const EventListenerFor<Args...>*>(&listener))
            return plain->action.Call(args...);
        if (const auto* withKey = dynamic_cast<const EventListenerFor<EventKey, Args...>*>(&listener))
            return withKey->action.Call(event, args...);
        return true;
    }

    static ZQEventObserver& Observer() { return Instance().m_observer; }

    ZQEventObserver m_observer;
};
