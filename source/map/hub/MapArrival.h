#pragma once

#include "engine/scene/ComponentClass.h"
#include "engine/time/Task.h"
#include "map/hub/MapEntry.h"
#include "popups/schedule/PopupManager.h"

// The base of what leads through an arrival at a map, the events' maps included: it runs one step after another, and no step
// can hold the player.
class MapArrival : public Component
{
protected:
    // Ends with the step, also with one that throws or is cancelled, or that blocks the input for too long.
    Task<> RunStep(std::function<Task<>()> step, MapEntry::Input input = MapEntry::Input::Free);
    void EndStep() { m_step.End(); }

    // ---- steps that all maps have. They end with the map

    // Charges the energy that the last level has reserved, and breaks the heart. A won level has released it already.
    Task<> ChargeReservedEnergy();
    // The icons at the edges take in what the last level has brought.
    Task<> CollectIntoFloats();
    // Ends when the last one was dismissed. A popup that leads to a level clears the queue, and then this never ends.
    Task<> ShowAutomaticPopups(PopupManager::Position position);

private:
    Task<> m_step;
};
