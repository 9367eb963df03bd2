#pragma once

#include "engine/scene/Node.h"

#include <string>

// What a screen says: its texts and pictures in their order, a line for each frame, without places and ornaments.
std::string WordsOf(Node& root);
// Fails unless these are the words that tests/screens/ keeps for the screen.
void CompareWords(const std::string& screen, const std::string& words);
