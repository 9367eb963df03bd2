#pragma once

// What exists once in a game: managers, stores, services. Each is made when it is first asked for and lives to the end of
// the game. Whoever runs a game holds a Singletons above its scene, whose parts still ask for them while they go.
class Singletons
{
public:
    Singletons() = default;
    ~Singletons(); // ends them all, the last made first
    Singletons(const Singletons&) = delete;
    Singletons& operator=(const Singletons&) = delete;

    template <class T>
    static T& The(void (*setUp)(T&) = [](T&) {})
    {
        static T* one = nullptr;
        if (one) return *one;
        one = new T;
        setUp(*one); // it may lead back here
        Remember([] {
            delete one;
            one = nullptr;
        });
        return *one;
    }

private:
    static void Remember(void (*end)());
};
