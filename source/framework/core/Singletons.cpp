#include "framework/core/Singletons.h"

#include <vector>

namespace
{
std::vector<void (*)()> destructors; // in order of creation
}

void Singletons::AddDestructor(void (*destroy)()) { destructors.push_back(destroy); }

Singletons::~Singletons()
{
    // One by one, because a destructor may create another singleton.
    while (!destructors.empty())
    {
        void (*destroy)() = destructors.back();
        destructors.pop_back();
        destroy();
    }
}
