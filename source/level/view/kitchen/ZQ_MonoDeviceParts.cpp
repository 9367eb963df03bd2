#include "level/view/kitchen/ZQ_MonoDeviceParts.h"

namespace
{
REGISTER_COMPONENT(ZQ_MonoDevice_Status_Idle);
REGISTER_COMPONENT(ZQ_MonoDevice_Status_Cooking);
REGISTER_COMPONENT(ZQ_MonoDevice_Status_Cooking2);
REGISTER_COMPONENT(ZQ_MonoDevice_Status_Cooking2Done);
REGISTER_COMPONENT(ZQ_MonoDevice_ShowFood);
REGISTER_COMPONENT(ZQ_MonoDevice_ShowNoFood);
REGISTER_COMPONENT(ZQ_MonoDevice_Storage);
REGISTER_COMPONENT(ZQ_MonoDevice_CookingProgressbar);
} // namespace

void ZQ_MonoDevice_CookingProgressbar::Describe(Description<ZQ_MonoDevice_CookingProgressbar>& is)
{
    is.Field("type", &ZQ_MonoDevice_CookingProgressbar::PType);
}
