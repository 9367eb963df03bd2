#pragma once

#include <string>

// Where the game's own files are: what was authored (with Assets/ in it), and what the art build has made of it.
namespace Folders
{
std::string Game(const char* file = "");
std::string Art(const char* file = "");
} // namespace Folders
