#include "engine/base/Random.h"
#include "framework/scene/ZQAnimatorExt.h"

namespace
{
// Makes something glint now and then: plays its "light_mask", and after a while again.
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
            co_await Seconds(Random::Float(0.5f, 3.5f));
            hasPlayed = co_await ZQAnimatorExt::PlayAsync(*GetNode().Get<Animator>(), "light_mask");
        }
    }
};
REGISTER_COMPONENT(LightNode);
} // namespace
