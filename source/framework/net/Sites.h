#pragma once

#include <string>

namespace Sites
{
// The address of a site or a server from Assets/GameCfg/Resources/sites.json. An empty one doesn't exist, and isn't asked. Who enters
// a server there must see to it that the privacy policy names what it gets.
std::string AddressOf(const std::string& name);
} // namespace Sites
