#pragma once

#include <string>
#include <vector>

// Reads every table of the game and looks whether each cell holds what its column promises. The answer has a line for
// each fault, "Assets/…/CDRank.asset:3: ct is 7, wanted a row of CDRankC"; none is what players should get.
std::vector<std::string> CheckTables();
