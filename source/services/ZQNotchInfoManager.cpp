/*
 * Reads the notch's height once, at construction; without an entry it is 0.
 */
#include "services/ZQNotchInfoManager.h"

#include "services/Phone.h"

#include <map>

device::ZQNotchInfoManager::ZQNotchInfoManager()
    : m_notchHeight(Phone::LoadState<std::map<std::string, float>>("display")["notchHeight"])
{
}
