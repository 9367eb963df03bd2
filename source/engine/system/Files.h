#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <vector>

// The phone's files. What goes wrong is false or none, and one line in the log.
namespace Files
{
std::optional<std::string> Read(const std::string& file);
// All or nothing: even when the phone dies meanwhile, the file holds either the old bytes or the new ones. That takes a
// disk some milliseconds; what is written often, and lies elsewhere too, need only outlive the game.
enum class Outlives { Phone, Game };
bool Write(const std::string& file, std::string_view bytes, Outlives what = Outlives::Phone);

bool Exists(const std::string& path);
std::vector<std::string> List(const std::string& folder); // names, sorted; a missing folder is an empty one
bool MakeFolder(const std::string& folder);               // and those above it
bool Remove(const std::string& path);                     // a folder with all in it; what is missing is removed
} // namespace Files
