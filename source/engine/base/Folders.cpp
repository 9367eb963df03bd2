#include "engine/base/Folders.h"

#include <utility>

namespace
{
std::string player = ".", sharedCloud;
}

std::string Folders::Game(const char* file) { return std::string(GAME_FOLDER) + file; }
std::string Folders::Art(const char* file) { return std::string(ART_FOLDER) + file; }
std::string Folders::Player(const char* file) { return player + file; }
void Folders::SetPlayer(std::string folder) { player = std::move(folder); }
std::string Folders::Cloud() { return sharedCloud.empty() ? Player("/phone/cloud") : sharedCloud; }
void Folders::SetCloud(std::string folder) { sharedCloud = std::move(folder); }
