#pragma once

#include <string>

// The root folders of the program's files.
namespace Folders
{
std::string Game(const char* file = "");   // the authored files, with Assets/ in it
std::string Art(const char* file = "");    // the art build's output
std::string Player(const char* file = ""); // the data folder: saves, settings, downloaded packs
void SetPlayer(std::string folder);
std::string Cloud(); // the simulated server's files: inside the data folder, unless several phones share a folder
void SetCloud(std::string folder);
} // namespace Folders
