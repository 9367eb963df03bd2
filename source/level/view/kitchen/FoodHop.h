#pragma once

#include "engine/base/Geometry.h"
#include "engine/scene/ComponentClass.h"

#include <optional>

class SpriteRenderer;

// On the view of a slot. What a tap brings there is there at once, and this shows it on its way. Only the sprites travel: lessons,
// effects and flights to guests go by the nodes of the food. It removes itself when all have landed.
class FoodHop final : public Component
{
public:
    // What the slot doesn't show yet, but will at the end of this frame, comes from the place that is `away` from it.
    void Expect(Vec2 away);

    void LateUpdate() override;

private:
    struct Traveller
    {
        Ref<Node> node;
        std::string picture;
        Vec2 restAt;
        float restDepth = 0;
        Vec2 away;
        float way = 0; // from 0 to 1

        const Node* Shown() const { return node; } // null once it was built anew
        void Pose() const;
    };
    void FindTravellers();
    Traveller StartOf(const SpriteRenderer& sprite, const std::vector<Traveller>& earlier) const;

    std::vector<std::string> m_lying; // pictures of what doesn't travel
    std::vector<Traveller> m_travellers;
    std::optional<Vec2> m_expected;
};
