#include "engine/base/Random.h"
#include "framework/scene/ZQAnimatorExt.h"

namespace
{
// Plays the twinkle animation "light_mask" at random intervals while its node is active.
class LightNode final : public Component
{
public:
    void Enabled() override
    {
        if (GetNode().Get<Animator>()) Twinkle();
    }

private:
    Routine Twinkle()
    {
        bool hasPlayed = true;
        while (hasPlayed)
        {
            co_await Seconds(Random::visuals.Float(0.5f, 3.5f));
            hasPlayed = co_await ZQAnimatorExt::PlayAsync(*GetNode().Get<Animator>(), "light_mask");
        }
    }
};
REGISTER_COMPONENT(LightNode);
} // namespace
