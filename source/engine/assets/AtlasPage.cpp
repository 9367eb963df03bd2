#include "engine/assets/AtlasPage.h"

#include "engine/drawing/Texture.h"

#include <algorithm>
#include <vector>

namespace
{
std::uint64_t drawnFrame = 1;
std::vector<AtlasPage*> loadedPages; // pages with a file live as long as the program
std::vector<AtlasPage*> missingPages;
bool isCollecting = false; // the missing ones
} // namespace

const Texture* AtlasPage::GetTexture()
{
    if (!m_group) return m_texture.get();
    m_lastDrawn = m_group->lastDrawn = drawnFrame;
    if (m_texture || m_isBroken) return m_texture.get();

    if (isCollecting)
    {
        if (std::ranges::count(missingPages, this) == 0) missingPages.push_back(this);
        return nullptr;
    }
    Keep(Texture::Load(m_file));
    return m_texture.get();
}

void AtlasPage::Keep(std::shared_ptr<Texture> texture)
{
    m_texture = std::move(texture);
    m_isBroken = !m_texture;
    if (m_texture) loadedPages.push_back(this);
    KeepToBudget(drawnFrame - 1); // what the last frame showed may still come in this one
}

void AtlasPage::BeginFrame() { isCollecting = true; }

bool AtlasPage::LoadMissing()
{
    isCollecting = false;
    const std::vector<AtlasPage*> pages = std::exchange(missingPages, {});
    std::vector<std::string> files;
    for (const AtlasPage* page : pages) files.push_back(page->m_file);
    std::vector<std::shared_ptr<Texture>> textures = Texture::LoadAll(files);
    for (std::size_t i = 0; i < pages.size(); i++) pages[i]->Keep(std::move(textures[i]));
    return !pages.empty();
}

void AtlasPage::EndFrame()
{
    std::erase_if(loadedPages, [](AtlasPage* page) {
        const Group& group = *page->m_group;
        if (!group.isResident && drawnFrame - group.lastDrawn >= FramesUntilRelease) page->m_texture.reset();
        return !page->m_texture;
    });
    KeepToBudget(drawnFrame++);
}

void AtlasPage::KeepToBudget(std::uint64_t inUseSince)
{
    while (LoadedBytes() > budget)
    {
        const auto oldest = std::ranges::min_element(loadedPages, {}, &AtlasPage::m_lastDrawn);
        if ((*oldest)->m_lastDrawn >= inUseSince) return;
        (*oldest)->m_texture.reset();
        loadedPages.erase(oldest);
    }
}

std::size_t AtlasPage::LoadedBytes()
{
    std::size_t bytes = 0;
    for (const AtlasPage* page : loadedPages) bytes += page->m_texture->Bytes();
    return bytes;
}
