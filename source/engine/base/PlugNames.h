#pragma once

#include <source_location>
#include <string>
#include <string_view>
#include <vector>

// The names that the orders of all PlugLists mention, and that no member bears yet. A name that is misspelt, or was changed in
// one place alone, loses its rank without any other sign, so each build checks that none is left.
namespace PlugNames
{
using List = std::source_location; // where it is declared

void Expect(const List& list, std::string_view name);
void Found(const List& list, std::string_view name);
std::vector<std::string> Missing(); // a line for each: "MapEntry.h:23: no member is named Colections"
} // namespace PlugNames
