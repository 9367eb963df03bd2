#include "engine/base/Ref.h"

#include "engine/time/Task.h"

#include <algorithm>

namespace
{
std::vector<std::uint32_t>& FreeSlots()
{
    static std::vector<std::uint32_t>& slots = *new std::vector<std::uint32_t>;
    return slots;
}
std::uint32_t lastId = 0;
} // namespace

std::vector<Object::Slot>& Object::Slots()
{
    // Never destroyed: cached templates hold objects until the program exits.
    static std::vector<Slot>& slots = *new std::vector<Slot>;
    return slots;
}

Object::Object() : m_id(++lastId)
{
    std::vector<Slot>& slots = Slots();
    if (FreeSlots().empty())
    {
        m_slot = static_cast<std::uint32_t>(slots.size());
        slots.emplace_back();
    }
    else
    {
        m_slot = FreeSlots().back();
        FreeSlots().pop_back();
    }
    slots[m_slot] = {this, m_id};
}

Object::~Object() { InvalidateRefs(); }

void Object::EndTasks(Tasks which)
{
    const auto ends = [which](const RunningTask* task) { return which == Tasks::All || task->IsRoutine(); };
    // Ending a task may end those that await it, so read the list again each time.
    for (;;)
    {
        const auto next = std::find_if(m_tasks.begin(), m_tasks.end(), ends);
        if (next == m_tasks.end()) return;
        (*next)->End();
    }
}

void Object::InvalidateRefs()
{
    if (std::exchange(m_isDestroyed, true)) return;
    Slots()[m_slot] = {};
    FreeSlots().push_back(m_slot);
    EndTasks();
}
