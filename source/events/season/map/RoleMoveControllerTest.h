#pragma once

#include "engine/scene/ComponentClass.h"

// A crossing of the paths on a season's map.
class RoleMoveRoadPointTest final : public Component
{
public:
    static void Describe(Description<RoleMoveRoadPointTest>& is);

    // Where one can go from here. With several, the first is only a way in: nobody turns back to it.
    std::vector<Ref<RoleMoveRoadPointTest>> m_LinkedRouadPointList;

    // asleep
    void AddLinkedPoint(RoleMoveRoadPointTest& point) { m_LinkedRouadPointList.emplace_back(&point); }
};

// A visitor who strolls along those paths for ever. Its pictures look to the left.
class RoleMoveControllerTest final : public Component
{
public:
    static void Describe(Description<RoleMoveControllerTest>& is);

    Ref<RoleMoveRoadPointTest> m_RoadPoint; // where the walk begins
    float speed = 0.01f;                    // world units a second

    void Update() override;

private:
    Ref<RoleMoveRoadPointTest> m_CurrentRoad; // where it is heading
};
