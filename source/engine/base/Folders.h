#pragma once

#include <string>

// Where files are.
namespace Folders
{
std::string Game(const char* file = "");   // what was authored, with Assets/ in it
std::string Art(const char* file = "");    // what the art build has made of it
std::string Player(const char* file = ""); // what the player has done, and what else lasts between starts
void SetPlayer(std::string folder);
} // namespace Folders
