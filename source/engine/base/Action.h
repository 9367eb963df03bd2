#pragma once

#include "engine/base/Ref.h"

#include <array>
#include <concepts>
#include <cstdint>
#include <cstring>
#include <functional>
#include <memory>

// What to call when something happens. Made from an object and its member function, it can be registered and taken out
// again (two such actions are equal), and it does nothing once the object is gone.
template <class... Args>
class Action
{
public:
    Action() = default;
    Action(std::nullptr_t) {}

    template <class T, class Result, class Class>
    Action(T* object, Result (Class::*method)(Args...)) : m_whose(reinterpret_cast<std::uintptr_t>(object))
    {
        static_assert(sizeof method <= sizeof m_method);
        std::memcpy(m_method.data(), &method, sizeof method);
        if constexpr (std::derived_from<T, Object>)
        {
            m_whose = object ? object->InstanceId() : 0; // the place in memory may soon be another's
            Set([ref = Ref<T>(object), method](Args... args) {
                T* alive = ref;
                if (alive) (alive->*method)(args...);
                return alive != nullptr;
            });
        }
        else if constexpr (requires { object->weak_from_this(); })
            Set([weak = object->weak_from_this(), object, method](Args... args) {
                const auto alive = weak.lock();
                if (alive) (object->*method)(args...);
                return alive != nullptr;
            });
        else
            Set([object, method](Args... args) {
                (object->*method)(args...);
                return true;
            });
    }

    template <class F>
    requires std::invocable<F&, Args...> &&(!std::same_as<std::remove_cvref_t<F>, Action>)Action(F&& function)
    {
        if constexpr (requires { function == nullptr; })
            if (function == nullptr) return;
        Set([function = std::forward<F>(function)](Args... args) mutable {
            function(args...);
            return true;
        });
    }

    void operator()(Args... args) const { Call(args...); }
    // False when there is nobody to call, or nobody any more.
    bool Call(Args... args) const
    {
        const auto call = m_call;
        return call && (*call)(args...);
    }
    explicit operator bool() const { return m_call != nullptr; }

    // Two functions without an object are never equal: nobody could tell.
    friend bool operator==(const Action& a, const Action& b)
    {
        return a.m_whose && a.m_whose == b.m_whose && a.m_method == b.m_method;
    }

private:
    using Function = std::function<bool(Args...)>;
    void Set(Function call) { m_call = std::make_shared<Function>(std::move(call)); }

    // Held by whoever calls it too, because what is called may put another action in this one's place.
    std::shared_ptr<Function> m_call;
    std::uintptr_t m_whose = 0;
    std::array<unsigned char, 2 * sizeof(void*)> m_method{};
};
