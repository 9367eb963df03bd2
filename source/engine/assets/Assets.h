#pragma once

#include <functional>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

class Template;

// Everything that is loaded by address. The address is the path of a file below the game's folder, "Assets/Duviriz/…";
// it can't lead out of there. Downloaded asset packs are looked into first. Sprites have their own door: Sprite::Load.
namespace Assets
{
// The file behind an address; none when there is no such asset.
std::optional<std::string> FileOf(std::string_view address);
bool Exists(std::string_view address); // sprites too
// All files below an address, in alphabetical order.
std::vector<std::string> Below(std::string_view address);

// None, and one line in the log, when it is missing.
std::optional<std::string> LoadText(std::string_view address);
std::shared_ptr<const Template> LoadTemplate(std::string_view address);
// Hears of what was asked for in vain, for who knows why.
extern std::function<void(std::string_view address)> missing;

// Asset packs: folders that hold "Assets/…" once more. The newest comes first.
void AddPack(const std::string& folder);
void RemovePack(const std::string& folder);

void ForgetUnused();
} // namespace Assets
