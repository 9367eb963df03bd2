#pragma once

#include "engine/scene/ComponentClass.h"
#include "engine/time/Task.h"

#include <optional>

// The Get button of a reward view and its hint. Both are on screen only while the view waits for them.
class CollectButton final : public Component
{
public:
    static void Describe(Description<CollectButton>& is);

    Task<> ShowUntilPressed();
    void Press(); // as the player would; nothing happens unless it waits

private:
    Ref<Node> m_continueObject;
    std::optional<Completion<bool>> m_pressed;
};
