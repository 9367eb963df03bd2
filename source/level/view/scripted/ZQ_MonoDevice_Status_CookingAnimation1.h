#pragma once

#include "engine/base/Geometry.h"
#include "engine/scene/ComponentClass.h"

#include <deque>

class ZQ_MonoDeviceTool;

// The travelling cook: a figure in one device's look that goes to the slots of others as they start cooking, works there,
// and returns to its parent node. It is only a show: foods cook whether it has arrived or not.
class ZQ_MonoDevice_Status_CookingAnimation1 final : public Component
{
public:
    static void Describe(Description<ZQ_MonoDevice_Status_CookingAnimation1>& is);

    bool EnableAnimation() const { return m_Status != Status::Init || !m_DeviceToolList.empty(); } // it is busy
    void AddTargetTool(ZQ_MonoDeviceTool& slotView); // unless that is queued already

    void Update() override;

private:
    enum class Status { Init = 0, MoveToTarget = 11, Cooking = 21, MoveToNextTarget = 31, End = 41 };

    void Enter(Status status, const std::string& animation);
    bool TakeNextTarget();
    void MoveOn();
    void UpdateMoveToTarget(float speed);
    void UpdateCooking();
    void UpdateEnd();
    bool MoveTowards(const Node& destination, float speed); // true on arrival

    // Animator states: on the way to the first slot, at work, on the way to a further one, and on the way home.
    std::string m_AniStart, m_AniStartLoop, m_AniStart2, m_AniEnd;
    float m_MoveToTargetSpeed = 1.5f, m_MoveToNextTargetSpeed = 2.6f, m_EndSpeed = 1.8f; // ways per second

    std::deque<Ref<ZQ_MonoDeviceTool>> m_DeviceToolList;
    Ref<ZQ_MonoDeviceTool> m_TargetTool;
    Ref<Node> m_TargetTransform;
    Status m_Status = Status::Init;
    Vec3 m_from;      // where the current move began
    float m_tick = 0; // the share of the way, or the seconds at work
};

// Where the travelling cook stands, in the look of a slot.
class ZQ_MonoDevice_Status_CookingAnimation1Target final : public Component
{
};
