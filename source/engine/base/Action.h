#pragma once

#include "engine/base/Ref.h"

#include <array>
#include <concepts>
#include <cstdint>
#include <cstring>
#include <functional>
#include <memory>

// A callback. Made from an object and a member function, it compares equal to another made from the same two, so it can
// be unregistered, and it does nothing once the object is destroyed.
template <class... Args>
class Action
{
public:
    Action() = default;
    Action(std::nullptr_t) {}

    template <class T, class Result, class Class>
    Action(T* object, Result (Class::*method)(Args...)) : m_owner(reinterpret_cast<std::uintptr_t>(object))
    {
        static_assert(sizeof method <= sizeof m_method);
        std::memcpy(m_method.data(), &method, sizeof method);
        if constexpr (std::derived_from<T, Object>)
        {
            m_owner = object ? object->InstanceId() : 0; // an address could be reused by another object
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
    requires std::invocable<F&, Args...> && (!std::same_as<std::remove_cvref_t<F>, Action>)
    Action(F&& function)
    {
        if constexpr (requires { function == nullptr; })
            if (function == nullptr) return;
        Set([function = std::forward<F>(function)](Args... args) mutable {
            function(args...);
            return true;
        });
    }

    void operator()(Args... args) const { Call(args...); }
    // False when it is empty, or its object is gone.
    bool Call(Args... args) const
    {
        const auto call = m_call;
        return call && (*call)(args...);
    }
    explicit operator bool() const { return m_call != nullptr; }

    // Actions made from lambdas or free functions never compare equal.
    friend bool operator==(const Action& a, const Action& b)
    {
        return a.m_owner && a.m_owner == b.m_owner && a.m_method == b.m_method;
    }

private:
    using Function = std::function<bool(Args...)>;
    void Set(Function call) { m_call = std::make_shared<Function>(std::move(call)); }

    // Shared with a running call, because the callee may reassign this action.
    std::shared_ptr<Function> m_call;
    std::uintptr_t m_owner = 0;
    std::array<unsigned char, 2 * sizeof(void*)> m_method{};
};
