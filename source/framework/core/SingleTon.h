#pragma once

#include "engine/base/Ref.h"
#include "framework/core/Singletons.h"

// A manager that exists once: `class RateUsManager : public SingleTon<RateUsManager>`, and from everywhere
// `RateUsManager::Instance()`. It sets itself up in Init; its constructor stays empty.
template <class T>
class SingleTon : public Object
{
public:
    static T& Instance()
    {
        return Singletons::The<T>([](T& made) { static_cast<SingleTon&>(made).Init(); });
    }

protected:
    SingleTon() = default;
    virtual void Init() {}
};
