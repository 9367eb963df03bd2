/*
 * Lends particle records from the back of a list filled in advance, and allocates a new one when
 * the list is empty.
 */
#pragma once

#include "ui/particles/ZQUIParticleData.h"

#include <memory>
#include <vector>

// The spare particle records of one emitter, so that a steady effect allocates nothing.
class ZQUIParticlePool
{
public:
    explicit ZQUIParticlePool(int capacity) : m_particles(std::max(capacity, 0))
    {
        for (auto& particle : m_particles) particle = std::make_unique<ZQUIParticleData>();
    }

    std::unique_ptr<ZQUIParticleData> Get()
    {
        if (m_particles.empty()) return std::make_unique<ZQUIParticleData>();
        std::unique_ptr<ZQUIParticleData> particle = std::move(m_particles.back());
        m_particles.pop_back();
        return particle;
    }
    // Records made beyond the capacity are kept too. They return with their old state, which
    // Initialize has to reset.
    void Release(std::unique_ptr<ZQUIParticleData> particle) { m_particles.push_back(std::move(particle)); }

private:
    std::vector<std::unique_ptr<ZQUIParticleData>> m_particles;
};
