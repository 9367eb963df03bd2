/*
 * Records a whole frame and passes it on to the target only if it differs from the one before.
 * Begin empties the record, Draw appends to it, and End compares, then replays the calls.
 */
#include "engine/drawing/ChangedFrames.h"

#include "engine/drawing/Texture.h"

#include <cstring>

namespace
{
// Byte by byte, which is much faster than comparing the numbers.
template <class T>
bool HoldSameBytes(const std::vector<T>& a, const std::vector<T>& b)
{
    // The test for emptiness keeps memcmp from getting the null pointer that an empty vector may
    // return.
    return a.size() == b.size() && (a.empty() || std::memcmp(a.data(), b.data(), a.size() * sizeof(T)) == 0);
}
} // namespace

bool ChangedFrames::Frame::LooksLike(const Frame& other) const
{
    return width == other.width && height == other.height && background == other.background && calls == other.calls &&
           HoldSameBytes(vertices, other.vertices) && HoldSameBytes(indices, other.indices);
}

void ChangedFrames::Begin(int width, int height, Color background)
{
    m_frame.width = width;
    m_frame.height = height;
    m_frame.background = background;
    m_frame.calls.clear();
    m_frame.vertices.clear();
    m_frame.indices.clear();
}

void ChangedFrames::Draw(const Batch& batch)
{
    // The batch's data is copied, as it is needed at End and again for comparison with the next
    // frame. Id and version stay 0 until End.
    m_frame.calls.push_back(
        {batch.texture, 0, 0, batch.blend, batch.clip, batch.vertices.size(), batch.indices.size()});
    m_frame.vertices.insert(m_frame.vertices.end(), batch.vertices.begin(), batch.vertices.end());
    m_frame.indices.insert(m_frame.indices.end(), batch.indices.begin(), batch.indices.end());
}

void ChangedFrames::End()
{
    for (Call& call : m_frame.calls)
        if (call.texture) call.textureId = call.texture->Id(), call.textureVersion = call.texture->Version();
    // Now m_last is the new frame and m_frame the old one, whose vectors Begin clears and reuses.
    std::swap(m_frame, m_last);
    if (m_last.LooksLike(m_frame)) return;

    m_hasChanged = true;
    m_target->Begin(m_last.width, m_last.height, m_last.background);
    // Calls store only counts, so these pointers advance through the joined data: after a call
    // with 4 vertices, the next starts at vertex 4. Indices were stored unchanged, so each call
    // needs its own slice of vertices.
    const Vertex* vertices = m_last.vertices.data();
    const int* indices = m_last.indices.data();
    for (const Call& call : m_last.calls)
    {
        m_target->Draw({call.texture, call.blend, call.clip, {vertices, call.vertices}, {indices, call.indices}});
        vertices += call.vertices;
        indices += call.indices;
    }
    m_target->End();
}
