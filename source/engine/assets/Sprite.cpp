#include "engine/assets/Sprite.h"

#include "engine/base/Folders.h"
#include "engine/base/Log.h"
#include "engine/drawing/Texture.h"

#include <nlohmann/json.hpp>

#include <fstream>

// What the art build has drawn, as its index tells.
struct Sprite::Library
{
    std::unordered_map<std::string, Sprite> byAddress;
    std::unordered_map<std::string, const Sprite*> byName; // none where several share the name

    Library()
    {
        std::ifstream file(Folders::Art("/sprites.json"));
        const nlohmann::json index = nlohmann::json::parse(file, nullptr, false);
        if (!index.is_object())
        {
            Log::Error("There are no pictures: build/art/sprites.json can't be read");
            return;
        }

        std::vector<std::shared_ptr<Page>> pages;
        for (const nlohmann::json& page : index.at("pages"))
            pages.push_back(std::make_shared<Page>(Page{Folders::Art("/") + page.at("file").get<std::string>(), {}}));
        for (const auto& [address, row] : index.at("sprites").items())
        {
            Sprite& sprite = byAddress[address];
            const std::size_t slash = address.rfind('/') + 1;
            sprite.m_address = address;
            sprite.m_name = address.substr(slash, address.rfind('.') - slash);
            sprite.m_size = {row.at("width"), row.at("height")};
            const Vec2 corner{row.at("x"), row.at("y")};
            sprite.m_place = {corner, corner + Vec2{row.at("w"), row.at("h")}};
            sprite.m_page = pages.at(row.at("page"));
            if (const auto slice = row.find("slice"); slice != row.end())
                sprite.m_borders = {slice->at(0), slice->at(1), slice->at(2), slice->at(3)};
            const auto [known, isNew] = byName.emplace(sprite.m_name, &sprite);
            if (!isNew) known->second = nullptr;
        }
    }

    const Sprite* Find(std::string_view address) const
    {
        const std::string key(address);
        if (const auto found = byAddress.find(key); found != byAddress.end()) return &found->second;
        const auto found = byName.find(key);
        return found == byName.end() ? nullptr : found->second;
    }
};

Sprite::Library& Sprite::TheLibrary()
{
    static Library library;
    return library;
}

bool Sprite::Exists(std::string_view address) { return TheLibrary().Find(address) != nullptr; }

const Sprite* Sprite::Load(std::string_view address)
{
    const Sprite* found = TheLibrary().Find(address);
    if (!found) Log::Error("There is no sprite " + std::string(address) + ", or several share that name");
    return found;
}

std::unique_ptr<Sprite> Sprite::Make(std::string name, std::shared_ptr<Texture> texture)
{
    auto sprite = std::make_unique<Sprite>();
    sprite->m_name = std::move(name);
    sprite->m_size = {static_cast<float>(texture->Width()), static_cast<float>(texture->Height())};
    sprite->m_place = {{0, 0}, sprite->m_size};
    sprite->m_page = std::make_shared<Page>(Page{"", std::move(texture), true});
    return sprite;
}

const Texture* Sprite::GetTexture() const
{
    if (!std::exchange(m_page->wasLoaded, true)) m_page->texture = Texture::Load(m_page->file);
    return m_page->texture.get();
}

Rect Sprite::Uv() const
{
    const Vec2 unit{1 / static_cast<float>(m_page->texture->Width()),
                    1 / static_cast<float>(m_page->texture->Height())};
    return {m_place.min * unit, m_place.max * unit};
}
