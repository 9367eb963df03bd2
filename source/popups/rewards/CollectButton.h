#pragma once

#include "engine/scene/ComponentClass.h"
#include "engine/time/Task.h"

#include <optional>

// The Get button of a reward view and its hint. It is there from the beginning, and ready only while the view waits for it.
class CollectButton final : public Component
{
public:
    static void Describe(Description<CollectButton>& is);
    void Created() override;

    Task<> WaitUntilPressed();
    void Press(); // as the player would; nothing happens unless it waits

private:
    void SetReady(bool ready);

    Ref<Node> m_continueObject;
    std::optional<Completion<bool>> m_pressed;
};
