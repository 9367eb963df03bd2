/*
 * Turns an address or a short name into a sprite, using one Library for each folder that has been
 * asked for. A library reads its index when an address first leads to it, and then stays, with its
 * sprites, for the rest of the program. Find does the lookup for both Load and Exists: an address
 * must match exactly, while a name is searched near the template being read and then in the kit.
 * Only a single match counts as found. Textures aren't touched here until GetTexture asks the
 * sprite's page.
 */
#include "engine/assets/Sprite.h"

#include "engine/assets/Assets.h"
#include "engine/assets/AtlasPage.h"
#include "engine/base/Folders.h"
#include "engine/base/Log.h"
#include "engine/drawing/Texture.h"
#include "engine/system/Files.h"

#include <nlohmann/json.hpp>

#include <list>
#include <map>
#include <set>

namespace
{
constexpr std::string_view FeatureRoot = "Assets/Duviriz/", Kit = "Assets/Duviriz/UI_Pub/";
// Set by NameScope. It is only a view, so the template's address must outlive the scope.
std::string_view templateBeingRead;

// "Assets/Duviriz/Act_Album/" for all that lies below it.
std::string_view FeatureOf(std::string_view address)
{
    // Outside the feature root, the first two folders count as the feature. With fewer folders the
    // search gives npos, which + 1 turns into 0, so the result is empty.
    const std::size_t start = address.starts_with(FeatureRoot) ? FeatureRoot.size() : address.find('/') + 1;
    return address.substr(0, address.find('/', start) + 1);
}

// The length of the longest folder that holds both.
std::size_t SharedFolder(std::string_view a, std::string_view b)
{
    // The common start may end inside a folder's name, so it is cut after its last slash:
    // "UI_Pub/icon/a" and "UI_Pub/item/b" share "UI_Pub/i", which gives 7, the length of
    // "UI_Pub/".
    return a.substr(0, std::ranges::mismatch(a, b).in1 - a.begin()).rfind('/') + 1;
}
} // namespace

// The sprites of the game or of one asset pack, as the art build's index lists them.
struct Sprite::Library
{
    std::string folder;
    std::map<std::string, Sprite, std::less<>> byAddress;
    std::multimap<std::string_view, const Sprite*> byName;

    // A broken index is logged and doesn't stop the program; the sprites read before the error
    // stay usable.
    explicit Library(const std::string& from) : folder(from)
    {
        const std::optional<std::string> index = Files::Read(folder + "/sprites.json");
        try
        {
            if (index) Read(nlohmann::json::parse(*index));
        }
        catch (const std::exception& error)
        {
            Log::Error(folder + "/sprites.json is broken: " + error.what());
        }
    }

    void Read(const nlohmann::json& index)
    {
        std::vector<std::shared_ptr<AtlasPage>> pages;
        for (const nlohmann::json& page : index.at("pages"))
        {
            const std::string file = page.at("file");
            if (file.find("..") != file.npos) throw std::invalid_argument(file + " leaves its folder");
            const std::size_t pixels = page.at("width").get<std::size_t>() * page.at("height").get<std::size_t>();
            pages.push_back(std::make_shared<AtlasPage>(folder + "/" + file, pixels * sizeof(std::uint32_t),
                                                        page.value("resident", false)));
        }
        for (const auto& [address, row] : index.at("sprites").items())
        {
            // `slash` is where the file name starts, so "icon/key.png" gets the name "key".
            const std::size_t number = row.at("page"), slash = address.rfind('/') + 1;
            const nlohmann::json& page = index.at("pages").at(number);
            const Vec2 corner{row.at("x"), row.at("y")}, texels{row.at("w"), row.at("h")};
            const Vec2 unit{1 / page.at("width").get<float>(), 1 / page.at("height").get<float>()};
            Sprite sprite;
            sprite.m_address = address;
            sprite.m_name = address.substr(slash, address.rfind('.') - slash);
            // The size to draw at is listed apart from the texels in the page, and the two may
            // differ.
            sprite.m_size = {row.at("width"), row.at("height")};
            // On a page 1024 wide, a sprite at x 256 with 128 texels spans 0.25 to 0.375.
            sprite.m_uv = {corner * unit, (corner + texels) * unit};
            sprite.m_page = pages.at(number);
            if (const auto slice = row.find("slice"); slice != row.end())
                sprite.m_borders = {slice->at(0), slice->at(1), slice->at(2), slice->at(3)};
            // The nodes of a map don't move, so byName can point at the kept sprite and use a view
            // of its name as the key. Filling byName from the local sprite would leave both
            // dangling.
            const Sprite& kept = byAddress[address] = std::move(sprite);
            byName.emplace(kept.m_name, &kept);
        }
        // Faces come last, because a look may name a sprite from any row of the index.
        ReadFaces(index.at("sprites"));
    }

    // The other looks of a face are sprites of their own.
    void ReadFaces(const nlohmann::json& rows)
    {
        // Counts through the whole library, so each face gets a different start in its habit's
        // rhythm.
        int count = 0;
        for (const auto& [address, row] : rows.items())
            for (const nlohmann::json& face : row.value("faces", nlohmann::json::array()))
            {
                // Looks are placed in texels of the figure's picture; this scales them to the 0 to
                // 1 that Face expects.
                const Vec2 share{1 / row.at("w").get<float>(), 1 / row.at("h").get<float>()};
                const auto lookAt = [&](std::size_t i) {
                    const nlohmann::json& look = face.at("looks").at(i);
                    // A look without its sprite throws, as does an unknown habit, and the faces
                    // after it are not read.
                    const Sprite& eyes = byAddress.at(look.at("sprite").get<std::string>());
                    const Vec2 corner{look.at("x"), look.at("y")};
                    return Face::Look{{corner * share, (corner + eyes.m_size) * share}, &eyes};
                };
                const std::string habit = face.at("habit");
                byAddress.at(address).m_faces.emplace_back(habit, count++, lookAt(0), lookAt(1));
            }
    }

    // The library that serves this address: its pack's, else the game's.
    static const Library* For(std::string_view address)
    {
        // A list also keeps its elements in place when another library is added, which a vector
        // wouldn't.
        static std::list<Library> libraries; // never dropped, so no pointer to a sprite dangles
        static const std::string builtIn = Folders::Art();
        const Assets::Pack* pack = Assets::PackOf(address);
        const std::string& folder = pack ? pack->folder : builtIn;
        // A pack that isn't installed has no folder. Its addresses find nothing, even if the
        // game's own index lists them.
        if (folder.empty()) return nullptr;
        // Libraries are told apart by folder, so a pack that gets a folder later is read then, at
        // the first lookup.
        const auto known = std::ranges::find(libraries, folder, &Library::folder);
        return known != libraries.end() ? &*known : &libraries.emplace_back(folder);
    }

    static const Sprite* AtAddress(std::string_view address)
    {
        const Library* library = For(address);
        if (!library) return nullptr;
        const auto found = library->byAddress.find(address);
        return found == library->byAddress.end() ? nullptr : &found->second;
    }

    // The sprites of this name that lie closest to `place` in its feature.
    static std::vector<const Sprite*> Closest(std::string_view name, std::string_view place)
    {
        std::vector<const Sprite*> closest;
        // A match must share at least the whole feature folder, so sprites of other features never
        // count.
        std::size_t best = FeatureOf(place).size();
        // There is no feature when no template is being read; Find then turns to the kit.
        if (best == 0) return closest;
        // The set holds a library once even if it serves both, or each of its sprites would be
        // found twice and seem ambiguous.
        for (const Library* library : std::set{For(place), For(Kit)})
        {
            if (!library) continue;
            for (auto [next, end] = library->byName.equal_range(name); next != end; ++next)
            {
                const std::size_t shared = SharedFolder(next->second->m_address, place);
                // An index may list an address that another library serves; such a sprite is
                // skipped, so that a name leads to the same sprite as its address.
                if (shared < best || For(next->second->m_address) != library) continue;
                // A deeper shared folder discards the matches so far, while equally close ones
                // stay together. For a template in "Act_Album/Main/", a sprite in that folder
                // beats one directly in "Act_Album/".
                if (shared > std::exchange(best, shared)) closest.clear();
                closest.push_back(next->second);
            }
        }
        return closest;
    }

    static std::vector<const Sprite*> Find(std::string_view addressOrName)
    {
        if (addressOrName.find('/') != addressOrName.npos)
        {
            const Sprite* sprite = AtAddress(addressOrName);
            return sprite ? std::vector{sprite} : std::vector<const Sprite*>();
        }
        // Two equally close matches in the feature are returned as they are; the kit is asked only
        // when there are none. Within the kit all matches are equally close, so a name used twice
        // there is ambiguous.
        std::vector<const Sprite*> own = Closest(addressOrName, templateBeingRead);
        return own.empty() ? Closest(addressOrName, Kit) : own;
    }
};

// Keeps the outer scope's address, so that scopes can nest: a template read within another gets
// its own feature, and the outer one continues with its own afterwards.
Sprite::NameScope::NameScope(std::string_view templateAddress)
    : m_outer(std::exchange(templateBeingRead, templateAddress))
{
}

Sprite::NameScope::~NameScope() { templateBeingRead = m_outer; }

// An ambiguous name doesn't exist either, just as Load returns none for it. Nothing is logged
// here.
bool Sprite::Exists(std::string_view address) { return Library::Find(address).size() == 1; }

const Sprite* Sprite::Load(std::string_view address)
{
    const std::vector<const Sprite*> found = Library::Find(address);
    if (found.size() == 1) return found[0];
    if (found.empty())
    {
        Log::Error("There is no sprite " + std::string(address));
        // Called only when nothing was found, not for an ambiguous name.
        Assets::onMissing(address);
    }
    else
        Log::Error(std::string(address) + " could be " + found[0]->m_address + " or " + found[1]->m_address);
    return nullptr;
}

std::unique_ptr<Sprite> Sprite::Make(std::string name, std::shared_ptr<Texture> texture)
{
    auto sprite = std::make_unique<Sprite>();
    sprite->m_name = std::move(name);
    // The size must be read before the texture is moved into its page. The sprite has no address,
    // and its default UV covers the whole texture.
    sprite->m_size = {static_cast<float>(texture->Width()), static_cast<float>(texture->Height())};
    sprite->m_page = std::make_shared<AtlasPage>(std::move(texture));
    return sprite;
}

const Texture* Sprite::GetTexture() const { return m_page->GetTexture(); }
