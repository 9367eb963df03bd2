/*
 * Registers the touch mask component and connects masks through the binder's mask-only pass.
 */
#include "ui/binding/ZQUITouchMask.h"

#include "ui/binding/Binder.h"

REGISTER_COMPONENT(ZQUITouchMask);

std::vector<Ref<ZQUITouchMask>> ZQUITouchMask::BindEvents(ZQUIObject& instance, Node& node)
{
    return Binder(instance, node, Binder::Pass::Masks).Run().Masks();
}
