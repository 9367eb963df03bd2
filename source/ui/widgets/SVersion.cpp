#include "engine/scene/ComponentClass.h"
#include "engine/system/Device.h"
#include "engine/ui/Text.h"

namespace
{
// Shows the app's version in the Text on its node.
class SVersion final : public Component
{
public:
    void Started() override
    {
        if (Text* text = GetNode().Get<Text>()) text->SetText(Device::AppVersion());
    }
};
REGISTER_COMPONENT(SVersion);
} // namespace
