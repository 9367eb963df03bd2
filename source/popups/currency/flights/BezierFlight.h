#pragma once

#include "engine/scene/Node.h"

#include <optional>

// The motion that icons and gifts share: a cubic Bezier curve, whose parameter grows with the cube of the time.
class BezierFlight
{
public:
    enum class Scaling { WithPosition, WithTime };
    explicit BezierFlight(Scaling scaling) : m_scaling(scaling) {}

    // From where the node is. All points are in the world.
    void Start(const Node& node, Vec2 control1, Vec2 control2, Vec2 end, float delaySeconds);
    void Retarget(Vec2 end) { m_end = end; }
    void ScaleTo(const Node& node, float scale);

    // Moves the node by one frame. True once: in the frame after the node was drawn at the end.
    bool Advance(Node& node, float speed);

private:
    Scaling m_scaling;
    Vec2 m_start, m_control1, m_control2, m_end;
    float m_startScale = 1;
    std::optional<float> m_targetScale;
    float m_delay = 0;
    float m_time = 0; // from 0 to 1
    bool m_isRunning = false;
};
