/*
 * Makes the toggle's two colours available as described fields, in addition to those of
 * ToggleButton.
 */
#include "asleep/screens/ZQUISelectButtonDefault.h"

void ZQUISelectButtonDefault::Describe(Description<ZQUISelectButtonDefault>& is)
{
    is.Also<ToggleButton>();
    is.Field("normal", &ZQUISelectButtonDefault::NormalColor);
    is.Field("selected", &ZQUISelectButtonDefault::SelectColor);
}
REGISTER_COMPONENT(ZQUISelectButtonDefault);
