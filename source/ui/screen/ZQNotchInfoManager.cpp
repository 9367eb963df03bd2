#include "ui/screen/ZQNotchInfoManager.h"

#include "engine/drawing/Screen.h"

float ZQNotchInfoManager::GetNotchHeight() const
{
    const float height = m_getNotchHeight ? m_getNotchHeight() : 0;
    return height > 0 ? height : Screen::SafeArea().min.x;
}
