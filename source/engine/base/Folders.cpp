#include "engine/base/Folders.h"

std::string Folders::Game(const char* file) { return std::string(GAME_FOLDER) + file; }
std::string Folders::Art(const char* file) { return std::string(ART_FOLDER) + file; }
