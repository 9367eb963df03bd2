/*
 * Walks a figure from point to point along linked road points, a little each frame. Update moves
 * it towards the current point, turns its picture to the walking direction and picks the next
 * point from the links once it is near. Both components expose their fields through Describe.
 */
#include "events/season/map/RoleMoveControllerTest.h"

#include "engine/base/Random.h"
#include "engine/time/Clock.h"

void RoleMoveRoadPointTest::Describe(Description<RoleMoveRoadPointTest>& is)
{
    is.Field("linked", &RoleMoveRoadPointTest::m_LinkedRouadPointList);
}
void RoleMoveControllerTest::Describe(Description<RoleMoveControllerTest>& is)
{
    is.Field("road", &RoleMoveControllerTest::m_RoadPoint);
    is.Field("speed", &RoleMoveControllerTest::speed);
}
REGISTER_COMPONENT(RoleMoveRoadPointTest);
REGISTER_COMPONENT(RoleMoveControllerTest);

void RoleMoveControllerTest::Update()
{
    constexpr float Reached = 0.2f;
    // The walk starts at m_RoadPoint, and starts there again if the current point is ever empty.
    if (!m_CurrentRoad) m_CurrentRoad = m_RoadPoint;
    if (!m_CurrentRoad) return;

    const Vec2 at = GetNode().Position().xy(), way = m_CurrentRoad->GetNode().Position().xy() - at;
    const float distance = way.Length();
    // The test avoids a division by zero, and the minimum keeps the step from overshooting. With
    // distance 5, speed 2 and a frame of 0.1 the step is 0.2; with distance 0.1 it is just 0.1.
    if (distance > 0) GetNode().SetPosition(at + way / distance * std::min(distance, speed * Clock::Delta()));
    GetNode().SetScale({way.x > 0 ? -1.0f : 1.0f, 1});
    // The distance is from before this step. Within 0.2 of the point the figure already turns to
    // the next one, so it needn't hit the point exactly.
    if (distance >= Reached) return;

    const auto& onward = m_CurrentRoad->m_LinkedRouadPointList;
    // A single link is taken even if it leads back. Without links the current point stays the
    // goal, and the figure comes to rest there.
    if (onward.size() == 1) m_CurrentRoad = onward.front();
    if (onward.size() > 1) m_CurrentRoad = onward[Random::visuals.Int(1, static_cast<int>(onward.size()))];
}
