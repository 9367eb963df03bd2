#pragma once

#include "engine/drawing/Painter.h"

// Draws on the player's graphics card. Textures are copied there when they are first drawn, what changes in them is
// copied again, and a copy goes when its texture is gone.
class ScreenPainter final : public Painter
{
public:
    // The renderer is SDL's, and must live longer than this.
    explicit ScreenPainter(void* renderer);
    ~ScreenPainter() override;

    // Whether the card can mix colours as this painter needs it.
    bool IsUsable() const;

    void Begin(int width, int height, Color background) override;
    void Draw(const Batch& batch) override;
    void End() override;

private:
    struct Card;
    std::unique_ptr<Card> m_card;
};
