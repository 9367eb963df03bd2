#pragma once

#include <cstdint>
#include <type_traits>
#include <vector>

class RunningTask;
template <class T>
class Ref;

// The base of nodes, components and singletons: a Ref can point to it, and its tasks end with it.
class Object
{
public:
    Object();
    virtual ~Object();
    Object(const Object&) = delete;
    Object& operator=(const Object&) = delete;

    // Never used again for another object.
    std::uint32_t InstanceId() const { return m_id; }
    bool IsDestroyed() const { return m_isDestroyed; }
    enum class Tasks { All, OnlyRoutines };
    // Cancels its member coroutines at their current wait, and destroys their locals.
    void EndTasks(Tasks which = Tasks::All);

protected:
    // From now on every Ref to it reads as none.
    void InvalidateRefs();

private:
    template <class T>
    friend class Ref;
    friend class RunningTask;

    struct Slot
    {
        Object* object = nullptr;
        std::uint32_t id = 0;
    };
    static std::vector<Slot>& Slots();

    std::uint32_t m_slot, m_id;
    bool m_isDestroyed = false;
    std::vector<RunningTask*> m_tasks;
};

// A weak reference: it reads as none as soon as the object is destroyed, even if its memory is reused.
template <class T>
class Ref
{
public:
    Ref() = default;
    Ref(std::nullptr_t) {}
    template <class U>
    requires std::is_convertible_v<U*, T*>
    Ref(U* object)
    {
        if (!object || object->IsDestroyed()) return;
        m_slot = object->m_slot;
        m_id = object->InstanceId();
    }
    template <class U>
    requires std::is_convertible_v<U*, T*>
    Ref(const Ref<U>& other) : Ref(other.Get())
    {
    }

    T* Get() const
    {
        if (m_id == 0) return nullptr;
        const Object::Slot& slot = Object::Slots()[m_slot];
        return slot.id == m_id ? static_cast<T*>(slot.object) : nullptr;
    }
    operator T*() const { return Get(); }
    T* operator->() const { return Get(); }
    T& operator*() const { return *Get(); }
    explicit operator bool() const { return Get() != nullptr; }
    friend bool operator==(const Ref& a, const Ref& b) { return a.Get() == b.Get(); }
    template <class U>
    requires std::is_convertible_v<U*, const T*>
    friend bool operator==(const Ref& a, U* b)
    {
        return a.Get() == b;
    }
    friend bool operator==(const Ref& a, std::nullptr_t) { return a.Get() == nullptr; }

private:
    std::uint32_t m_slot = 0, m_id = 0;
};
