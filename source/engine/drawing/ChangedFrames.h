#pragma once

#include "engine/drawing/Painter.h"

// Passes frames on to another painter, except for those that look like the one before. So a still screen costs next to
// nothing, whatever the other painter is.
class ChangedFrames final : public Painter
{
public:
    explicit ChangedFrames(Painter& target) : m_target(&target) {}

    void Begin(int width, int height, Color background) override;
    void Draw(const Batch& batch) override;
    void End() override;

    // Passes on the next frame in any case: the window has lost its picture.
    void Forget() { m_last = {}; }
    // Whether a frame was passed on since the last call.
    bool TakeChange() { return std::exchange(m_hasChanged, false); }

private:
    struct Call
    {
        const Texture* texture;
        std::uint32_t textureId, textureVersion; // as they are at the frame's end: letters are added while it is drawn
        Blend blend;
        Rect clip;
        std::size_t vertices, indices; // how many

        friend bool operator==(const Call&, const Call&) = default;
    };
    struct Frame
    {
        int width = 0, height = 0;
        Color background;
        std::vector<Call> calls;
        std::vector<Vertex> vertices; // of all calls
        std::vector<int> indices;

        bool LooksLike(const Frame& other) const;
    };

    Painter* m_target;
    Frame m_frame, m_last;
    bool m_hasChanged = false;
};
