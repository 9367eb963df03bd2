#pragma once

#include <string>
#include <vector>

// Checks every cell of every table against its column's rule. Returns a line for each fault: "Assets/…/CDRank.asset:3:
// ct is 7, wanted a row of CDRankC".
std::vector<std::string> CheckTables();
