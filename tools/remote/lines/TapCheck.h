#pragma once

#include "engine/scene/Node.h"

#include <functional>
#include <string>
#include <vector>

// The buttons of a screen whose tap changes nothing that a player can see or hear within a second.
std::vector<std::string> FindUnansweredTaps(Node& root);
// What this brings in a copy of the game, which writes no files, and ends then.
std::string InACopy(const std::function<std::string()>& play);
