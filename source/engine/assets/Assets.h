#pragma once

#include "engine/base/PlugList.h"

#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

class Template;

// Everything that is loaded by address. The address is the path of a file below the game's folder, "Assets/Duviriz/…";
// it can't lead out of there. Sprites are loaded with Sprite::Load.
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
inline Hook<void(std::string_view address)> onMissing; // lets a higher layer log the reason

// An asset pack serves the addresses below its bundles, and only those. Nothing else serves them, so they are missing
// until it is installed. Where two packs list an address, the first one has it.
struct Pack
{
    std::vector<std::string> bundles; // folders: "Assets/Duviriz/GameMap/world_2/"
    std::string folder;               // where it is installed, or empty

    bool operator==(const Pack&) const = default;
};
void SetPacks(std::vector<Pack> packs);
const Pack* PackOf(std::string_view address);

// For tests and benchmarks: a folder with "Assets/…" in it, whose files take the place of the game's.
void AddOverlay(const std::string& folder);
void RemoveOverlay(const std::string& folder);

void ForgetUnused(); // drops the cached templates that are not in use
} // namespace Assets
