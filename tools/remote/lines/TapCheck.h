#pragma once

#include "engine/scene/Node.h"

#include <string>
#include <vector>

// The buttons of a screen whose tap changes nothing that a player can see or hear within a second.
std::vector<std::string> FindUnansweredTaps(Node& root);
