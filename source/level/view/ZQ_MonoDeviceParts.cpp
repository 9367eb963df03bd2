/*
 * Registers the parts of a device by name, through constants built at program start, so nothing
 * has to call this code. The progress bar also describes a field, by which its kind can be set
 * from outside.
 */
#include "level/view/ZQ_MonoDeviceParts.h"

namespace
{
const RegisteredComponent<ZQ_MonoDevice_Status_Idle> idle("ZQ_MonoDevice_Status_Idle");
const RegisteredComponent<ZQ_MonoDevice_Status_Cooking> cooking("ZQ_MonoDevice_Status_Cooking");
const RegisteredComponent<ZQ_MonoDevice_Status_Cooking2> cooking2("ZQ_MonoDevice_Status_Cooking2");
const RegisteredComponent<ZQ_MonoDevice_Status_Cooking2Done> cooking2Done("ZQ_MonoDevice_Status_Cooking2Done");
const RegisteredComponent<ZQ_MonoDevice_ShowFood> showFood("ZQ_MonoDevice_ShowFood");
const RegisteredComponent<ZQ_MonoDevice_ShowNoFood> showNoFood("ZQ_MonoDevice_ShowNoFood");
const RegisteredComponent<ZQ_MonoDevice_Storage> storage("ZQ_MonoDevice_Storage");
const RegisteredComponent<ZQ_MonoDevice_CookingProgressbar> progressbar("ZQ_MonoDevice_CookingProgressbar");
} // namespace

void ZQ_MonoDevice_CookingProgressbar::Describe(Description<ZQ_MonoDevice_CookingProgressbar>& is)
{
    // The described name is "type" and the member is PType, so the member can be renamed without
    // changing the description.
    is.Field("type", &ZQ_MonoDevice_CookingProgressbar::PType);
}
