#pragma once

#include "engine/base/Ref.h"
#include "framework/core/Singletons.h"

// The base of a service or player store that exists once and is ready as soon as it is constructed.
template <class T>
class ZQSingleton : public Object
{
public:
    static T& Instance() { return Singletons::The<T>(); }

protected:
    ZQSingleton() = default;
};
