#pragma once

#include "presentation/sorting/ZQ2DSortEntity.h"

// Keeps a thing on a season's map at a fixed distance in depth from the entity that links it: a lantern in front of its
// arch, which stands on another branch of the tree.
class MapRendererLinkedEntity final : public Component
{
public:
    static void Describe(Description<MapRendererLinkedEntity>& is);

    float m_ZOffset = 0; // 5 to 10 is behind the entity, -5 to -10 in front of it
};

// A thing that stands on a season's map, which MapRendererSortManager gives its depth.
class MapRendererEntity final : public ZQ2DSortEntity
{
public:
    static void Describe(Description<MapRendererEntity>& is);

    std::vector<Ref<MapRendererLinkedEntity>> m_LinkedEntityList;

    void SetDepth(float z); // in the world
    void UpdateLinkedEntity();
};

// Flat ground. It lies behind everything that stands, whatever moves it.
class MapRendererEntityBackground final : public Component
{
public:
    static constexpr float BackgroundZLayer = 8000;

    void UpdateZ();

    void Created() override { UpdateZ(); }
    void LateUpdate() override { UpdateZ(); }
};
