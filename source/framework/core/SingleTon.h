#pragma once

#include "engine/base/Ref.h"
#include "framework/core/Singletons.h"

// The base of a feature's manager: `class RateUsManager : public SingleTon<RateUsManager>`, reached through
// `RateUsManager::Instance()`. Set-up goes into Init, not the constructor.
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
