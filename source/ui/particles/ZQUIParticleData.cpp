/*
 * Carries one particle through its life, from the random draws at birth to its motion, look and
 * trail in each step. Simulate first ages the particle, then gathers forces into m_velocity, moves
 * by it, and derives colour, size and rotation from the distance really covered. The trail comes
 * last because its strip uses the new position, size and colour.
 */
#include "ui/particles/ZQUIParticleData.h"

#include "engine/base/Random.h"
#include "ui/particles/ZQUIParticle.h"
#include "ui/particles/ZQUIParticleTrailRenderer.h"

void ZQUIParticleData::Initialize(const ZQUIParticle& emitter, const Start& start, float age,
                                  const UIParticleEmitter::Pose& pose)
{
    Begin(start, age, pose);
    // Drawn once per life and passed to each later Evaluate, so a particle keeps its own share of
    // a curve's spread instead of flickering between steps.
    for (float* lerp : {&m_attractorLerp, &m_gravityLerp, &m_vortexLerp, &m_velocityLerp, &m_attractorTargetPoint.x,
                        &m_attractorTargetPoint.y})
        *lerp = Random::visuals.Float();
    // Gravity adds up over a life, so a reused record would otherwise start with its last fall.
    m_gravityVelocity = {};

    // Before the early return, so that a reused record can't keep old points. With none,
    // UpdateTrail isn't called and m_hasTrail isn't read.
    m_trailPoints.clear();
    if (!emitter.trailsEnabled) return;
    constexpr std::size_t UsualTrailPoints = 128;
    m_trailPoints.reserve(UsualTrailPoints);
    m_trailPoints.push_back({start.position, 0});
    m_trailLastPos = m_lastTrailPoint = start.position;
    m_hasTrail = Random::visuals.Float() <= emitter.TrailRatio();
}

void ZQUIParticleData::Simulate(const Step& step)
{
    const Vec2 before = m_position;
    Age(step.deltaTime, step.emitter, step.pose);
    Accelerate(step);
    Move(step);
    UpdateLook(step, m_position - before);
    // Points are lost for good here: a particle gets its first one in Initialize, so it stays
    // without a trail when the module comes back on.
    if (!step.trails) m_trailPoints.clear();
    if (!m_trailPoints.empty()) UpdateTrail(step);
}

void ZQUIParticleData::Accelerate(const Step& step)
{
    const ZQUIParticle& emitter = step.emitter;
    if (emitter.velocityEnabled)
    {
        const Vec2 added = emitter.velocityOverLifetime.EvaluateXY(m_normalizedTime, m_velocityLerp);
        const bool isInWorld = emitter.velocitySpace == ZQUIParticleSimulation::World;
        // Turning by minus the emitter's angle cancels the emitter's own turn, so a world
        // direction holds however it is rotated.
        m_velocity += ParticleMath::RotateOnAngle(added, isInWorld ? -step.pose.angle : 0);
    }
    if (emitter.gravityEnabled)
    {
        const Vec2 pull{0, emitter.gravity.Evaluate(m_normalizedTime, m_gravityLerp)};
        // Only gravity is scaled by time and accumulated: a constant pull of -10 over three steps
        // of 0.1 s gives -3.
        m_gravityVelocity += ParticleMath::RotateOnAngle(pull, -step.pose.angle) * step.deltaTime;
    }
    if (emitter.noiseEnabled)
    {
        const bool isInWorld = emitter.space == ZQUIParticleSimulation::World;
        const Vec2 origin = isInWorld ? emitter.GetNode().LocalPosition().xy() : Vec2{};
        // The noise sets only the direction, a sample of 0.5 meaning 90 degrees; the push is
        // always noiseStrength long.
        const float angle = emitter.noise().At(origin + m_position + emitter.noiseOffset) * 180;
        m_velocity += ParticleMath::RotateOnAngle({emitter.noiseStrength, 0}, angle);
    }
    m_velocity += m_gravityVelocity;
}

void ZQUIParticleData::Move(const Step& step)
{
    const ZQUIParticle& emitter = step.emitter;
    const float scaledTime = step.deltaTime * ParticleMath::UnitsPerSpeed;
    m_modifiedPosition += m_velocity * scaledTime;
    if (emitter.vortexEnabled)
        m_modifiedPosition = ParticleMath::RotateOnAngle(
            m_modifiedPosition, emitter.vortexStrength.Evaluate(m_normalizedTime, m_vortexLerp) * scaledTime);

    // The attraction bends only m_position, while m_modifiedPosition keeps the free path. So a
    // lerp of 0.5 between x = 100 and a target at 200 gives 150 in each step, rather than creeping
    // on to 175.
    m_position = m_modifiedPosition;
    if (!step.target) return;
    const Vec2 target = step.target->min + step.target->Size() * m_attractorTargetPoint;
    m_position = Lerp(m_position, target, emitter.attractorLerp.Evaluate(m_normalizedTime, m_attractorLerp));
}

void ZQUIParticleData::UpdateLook(const Step& step, Vec2 moved)
{
    const ZQUIParticle& emitter = step.emitter;
    // Undoes the scaling of Move, so the speed compares with the emitter's ranges. It includes
    // vortex and attraction, and is 0 in a step without time.
    const float speed = step.deltaTime > 0 ? moved.Length() / (step.deltaTime * ParticleMath::UnitsPerSpeed) : 0;

    m_color = m_start.color * emitter.colorOverLifetime.Evaluate(m_normalizedTime, m_colorLerp) *
              emitter.colorBySpeed.Evaluate(emitter.colorSpeedRange.PartAt(speed));
    m_size = m_start.size * emitter.sizeOverLifetime.EvaluateXY(m_normalizedTime, m_sizeLerp) *
             emitter.sizeBySpeed.EvaluateXY(emitter.sizeSpeedRange.PartAt(speed), m_sizeLerp);

    const ZQUIParticleSeparatedMinMaxCurve& bySpeed = emitter.rotationBySpeed;
    const float part = emitter.rotationSpeedRange.PartAt(speed);
    m_rotation = m_start.rotation + TurnOverLifetime(emitter.rotationOverLifetime) +
                 (bySpeed.separated ? bySpeed.Evaluate(part, m_rotateLerp) : bySpeed.EvaluateZ(part, m_rotateLerp));
    if (!emitter.alignToDirection)
    {
        m_rotation.z -= step.pose.angle; // upright, however the emitter is turned
        return;
    }
    // A particle that hasn't moved faces along its velocity. Up {0, 1} gives 0 degrees and right
    // {1, 0} gives -90.
    const Vec2 direction = ParticleMath::Normalized(moved == Vec2{} ? m_velocity : moved);
    m_rotation.z += std::atan2(-direction.x, direction.y) / RadiansPerDegree;
}

void ZQUIParticleData::UpdateTrail(const Step& step)
{
    const float life = step.emitter.trailLifetime;
    const bool isAlive = m_time < Lifetime();
    // The newest point rides along with the living particle, so the trail reaches it between two
    // added points. After death it stays put and expires like the others.
    if (isAlive) m_trailPoints.back() = {m_position, m_time};
    if (m_trailPoints.size() >= 2)
    {
        // The oldest point glides to the next one, and arrives as it expires: so the tail shrinks smoothly.
        TrailPoint& oldest = m_trailPoints[0];
        const TrailPoint& next = m_trailPoints[1];
        // With a life of 1 and points from ages 2 and 2.5, left is -1 at age 2.5, -0.5 at 2.75 and
        // 0 at 3, when the oldest expires. The glide starts from m_lastTrailPoint, as oldest.point
        // is overwritten in each step.
        const float left = ZQUIParticleExtensions::Remap(m_time, oldest.time + life, next.time + life, 0, 1);
        oldest.point = Lerp(next.point, m_lastTrailPoint, std::min(std::abs(left), 1.0f));
    }
    AppendTrailStrip(step);

    if (m_time >= m_trailPoints.front().time + life)
    {
        m_trailPoints.erase(m_trailPoints.begin());
        if (!m_trailPoints.empty()) m_lastTrailPoint = m_trailPoints.front().point;
    }
    if (!isAlive || !m_hasTrail) return;
    if ((m_trailLastPos - m_position).Length() <= step.emitter.MinimumVertexDistance()) return;
    m_trailLastPos = m_position;
    m_trailPoints.push_back({m_position, m_time});
}

void ZQUIParticleData::AppendTrailStrip(const Step& step) const
{
    const ZQUIParticle& emitter = step.emitter;
    const Vec2 tail = m_trailPoints.front().point;
    const float length = (m_position - tail).Length();
    Color color = emitter.trailColorOverLifetime.Evaluate(m_normalizedTime, m_colorLerp);
    if (emitter.inheritParticleColor) color = color * m_color;

    step.trails->BeginStrip();
    for (std::size_t i = 0; i < m_trailPoints.size(); i++)
    {
        const Vec2 point = m_trailPoints[i].point;
        // The last point has none ahead and reuses the segment before it: of three points, the
        // pairs are 0-1, 1-2 and 1-2. Taking the maximum before subtracting keeps a single point
        // from wrapping below zero.
        const std::size_t ahead = std::min(i + 1, m_trailPoints.size() - 1),
                          behind = std::max<std::size_t>(ahead, 1) - 1;
        const Vec2 along = ParticleMath::Normalized(m_trailPoints[ahead].point - m_trailPoints[behind].point);
        // 1 at the tail and 0 at the particle, by straight distance: a point 30 from the tail of a
        // trail 40 long gets 0.25.
        const float toTail = i == 0 ? 1 : ZQUIParticleExtensions::Remap((point - tail).Length(), 0, length, 1, 0);
        const Vec2 side = Vec2{-along.y, along.x} * (m_size.x * emitter.trailWidth.Evaluate(toTail, m_sizeLerp) / 2);
        step.trails->AddToStrip(point - side, point + side,
                                emitter.trailColorOverTrail.Evaluate(toTail, m_colorLerp) * color);
    }
}
