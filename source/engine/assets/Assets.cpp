/*
 * Finds the files behind "Assets/…" addresses and caches the templates parsed from them. FileOf
 * decides where an address leads, and Exists, Below and LoadText build on it. A pack's addresses
 * are looked up in that pack's folder alone, all others in the general folders in order.
 * LoadTemplate keeps its results until SetPacks brings different packs or ForgetUnused drops them.
 */
#include "engine/assets/Assets.h"

#include "engine/assets/Sprite.h"
#include "engine/base/Folders.h"
#include "engine/base/Log.h"
#include "engine/scene/Template.h"
#include "engine/system/Files.h"

#include <filesystem>

namespace Assets
{
namespace
{
// Authored files first, then the art build's output.
std::vector<std::string> folders{Folders::Game(), Folders::Art()};
std::vector<Pack> packs;
std::unordered_map<std::string, std::shared_ptr<const Template>> templates;

// "Assets/…" without "..", "." or empty segments.
bool IsAddress(std::string_view address)
{
    // A null character is refused because file functions would end the path there.
    if (!address.starts_with("Assets/") || address.find('\0') != address.npos) return false;
    for (const std::string_view part : SplitList(address, '/'))
        if (part == ".." || part == "." || part.empty()) return false;
    return true;
}

std::span<const std::string> FoldersFor(std::string_view address)
{
    const Pack* pack = PackOf(address);
    if (!pack) return folders;
    // A pack without a folder yields an empty span, so its addresses have no file, even if a
    // general folder holds one.
    return {&pack->folder, pack->folder.empty() ? 0u : 1u};
}
} // namespace

std::optional<std::string> FileOf(std::string_view address)
{
    if (!IsAddress(address)) return std::nullopt;
    for (const std::string& folder : FoldersFor(address))
    {
        std::string file = folder + "/" + std::string(address);
        // With an error code the check doesn't throw; a path that can't be examined counts as
        // absent.
        std::error_code error;
        if (std::filesystem::is_regular_file(file, error)) return file;
    }
    return std::nullopt;
}

bool Exists(std::string_view address) { return FileOf(address) || Sprite::Exists(address); }

std::vector<std::string> Below(std::string_view address)
{
    std::vector<std::string> found;
    if (!IsAddress(address)) return found;
    std::vector<std::string> everywhere = folders;
    for (const Pack& pack : packs)
        if (!pack.folder.empty()) everywhere.push_back(pack.folder);
    for (const std::string& folder : everywhere)
    {
        std::error_code error;
        // A folder without this address sets the error, and the loop is skipped.
        std::filesystem::recursive_directory_iterator file(folder + "/" + std::string(address), error), end;
        for (; !error && file != end; file.increment(error))
            if (file->is_regular_file(error)) found.push_back(file->path().string().substr(folder.size() + 1));
    }
    // Drops files that lie in some folder but whose address leads elsewhere, such as a pack's
    // address found only in a general folder.
    std::erase_if(found, [](const std::string& file) { return !FileOf(file); });
    // Unique removes neighbours only, so sorting must come first. An address present in two
    // folders is then listed once.
    std::ranges::sort(found);
    found.erase(std::ranges::unique(found).begin(), found.end());
    return found;
}

std::optional<std::string> LoadText(std::string_view address)
{
    const std::optional<std::string> file = FileOf(address);
    std::optional<std::string> text = file ? Files::Read(*file) : std::nullopt;
    if (text) return text;
    Log::Error("There is no asset " + std::string(address));
    onMissing(address);
    return std::nullopt;
}

std::shared_ptr<const Template> LoadTemplate(std::string_view address)
{
    const std::string key(address);
    // A known null is returned too, so a failed parse isn't repeated at each call. A missing text
    // isn't cached and is looked for again.
    if (const auto known = templates.find(key); known != templates.end()) return known->second;
    const std::optional<std::string> text = LoadText(address);
    if (!text) return nullptr;
    // Cached as none while it is parsed, so that a template that includes itself doesn't recurse for ever.
    templates[key] = nullptr;
    return templates[key] = Template::Parse(key, *text);
}

void SetPacks(std::vector<Pack> newPacks)
{
    if (newPacks == packs) return;
    packs = std::move(newPacks);
    templates.clear(); // also one outside the packs may use their sprites, sounds and templates
}

const Pack* PackOf(std::string_view address)
{
    // The first pack with a matching prefix wins, so order matters where prefixes overlap. The
    // pointer is valid until SetPacks replaces the list.
    for (const Pack& pack : packs)
        for (const std::string& bundle : pack.bundles)
            if (address.starts_with(bundle)) return &pack;
    return nullptr;
}

// Goes to the front, so its files win over those of the same address in the other general folders.
void AddOverlay(const std::string& folder) { folders.insert(folders.begin(), folder); }
void RemoveOverlay(const std::string& folder) { std::erase(folders, folder); }

void ForgetUnused()
{
    // A count of 1 means that only the cache holds the template. Null entries count 0 and go as
    // well, which lets them be tried again.
    std::erase_if(templates, [](const auto& entry) { return entry.second.use_count() <= 1; });
}
} // namespace Assets
