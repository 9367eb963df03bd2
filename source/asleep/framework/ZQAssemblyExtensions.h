#pragma once

#include "engine/scene/ComponentClass.h"

#include <vector>

// What derives from what, among the registered components.
namespace ZQAssemblyExtensions
{
template <class Base>
std::vector<const ComponentClass*> GetAllSubClasses()
{
    std::vector<const ComponentClass*> derived;
    for (const ComponentClass& one : ComponentClass::All())
    {
        const std::unique_ptr<Component> sample = one.make();
        if (dynamic_cast<const Base*>(sample.get()) && typeid(*sample) != typeid(Base)) derived.push_back(&one);
    }
    return derived;
}
} // namespace ZQAssemblyExtensions
