#pragma once

#include "level/popups/leave/ConfirmProgress_Act.h"

class Text;

// The cake's bar, which drains again and again to show what leaving would cost. Its boxes that the player has are ticked.
class ConfirmProgress_Cake final : public ConfirmProgress_Act
{
public:
    void Bind(Binder& b) override;
    void Init() override;

private:
    static constexpr float m_Width3 = 450; // of the bar, up to the third box

    struct Gift
    {
        Ref<Node> m_Icon, m_Tick;
        Ref<Text> m_Count;
    };
    void SetWidth(float width);
    Task<> Drain(float fullWidth);

    std::array<Gift, 3> m_gifts;
    Ref<Node> m_ProgressArea, m_Pos;
};

// The festival's stage, as its template shows it.
class ConfirmProgress_Music final : public ConfirmProgress_Act
{
};
