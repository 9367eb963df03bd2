#pragma once

// Owns a game's singletons. Each is created on first use and destroyed with this object. Declare it before the scene,
// whose components still use singletons while they are destroyed.
class Singletons
{
public:
    Singletons() = default;
    ~Singletons(); // destroys them in reverse order of creation
    Singletons(const Singletons&) = delete;
    Singletons& operator=(const Singletons&) = delete;

    template <class T>
    static T& The(void (*setUp)(T&) = [](T&) {})
    {
        static T* instance = nullptr;
        if (instance) return *instance;
        const auto destroy = [] {
            delete instance;
            instance = nullptr;
        };
        instance = new T;
        try
        {
            setUp(*instance); // may call The<T> again
        }
        catch (...)
        {
            destroy(); // the next use tries again, rather than getting a half-built object
            throw;
        }
        AddDestructor(destroy);
        return *instance;
    }

private:
    static void AddDestructor(void (*destroy)());
};
