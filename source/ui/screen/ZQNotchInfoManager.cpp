#include "ui/screen/ZQNotchInfoManager.h"

#include "engine/drawing/Screen.h"
#include "services/ZQNotchInfoManager.h"

float ZQNotchInfoManager::GetNotchHeight() const
{
    // A device value of zero or less counts as unknown and yields to the safe area.
    const float height = device::ZQNotchInfoManager::getInstance().getNotchHeight();
    return height > 0 ? height : Screen::SafeArea().min.x;
}
