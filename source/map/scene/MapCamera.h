#pragma once

#include "engine/base/Geometry.h"
#include "engine/time/Task.h"

class Node;

// Leads the view to a place of the world map.
class MapCamera
{
public:
    explicit MapCamera(const Node& scene) : m_scene(scene) {}

    void JumpTo(Vec2 place) const;
    Task<> GlideTo(Vec2 place) const; // completes on arrival; after some seconds also when another move has replaced it

private:
    const Node& m_scene;
};
