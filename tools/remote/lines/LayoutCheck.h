#pragma once

#include "engine/scene/Node.h"

#include <string>
#include <vector>

enum class ReadBy { Players, Testers }; // testers read small texts too
// What is wrong with the shown texts and buttons of a screen, a sentence each. It draws nothing.
std::vector<std::string> FindLayoutFaults(Node& root, ReadBy readers);
