#include "framework/core/Singletons.h"

#include <vector>

namespace
{
std::vector<void (*)()> ends; // in the order in which they were made
}

void Singletons::Remember(void (*end)()) { ends.push_back(end); }

Singletons::~Singletons()
{
    // One by one, because the end of one may ask for another.
    while (!ends.empty())
    {
        void (*end)() = ends.back();
        ends.pop_back();
        end();
    }
}
