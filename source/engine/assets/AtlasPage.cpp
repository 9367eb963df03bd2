#include "engine/assets/AtlasPage.h"

#include "engine/drawing/SparePixels.h"
#include "engine/drawing/Texture.h"

#include <algorithm>

namespace
{
std::uint64_t drawnFrame = 1;
std::vector<AtlasPage*> loadedPages; // pages with a file live as long as the program
std::vector<AtlasPage*> missingPages;
bool isCollecting = false; // the missing ones
std::vector<AtlasPage*>* usedPages = nullptr;
} // namespace

const Texture* AtlasPage::GetTexture()
{
    if (!m_group) return m_texture.get();
    m_lastDrawn = m_group->lastDrawn = drawnFrame;
    if (usedPages && m_texture && std::ranges::count(*usedPages, this) == 0) usedPages->push_back(this);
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

void AtlasPage::BeginFrame()
{
    isCollecting = true;
    missingPages.clear();
}

bool AtlasPage::LoadMissing()
{
    isCollecting = missingPages.size() > s_mostPerFrame;
    std::vector<AtlasPage*> pages = std::exchange(missingPages, {});
    if (isCollecting) pages.erase(pages.begin(), pages.end() - s_mostPerFrame); // what lies on top comes first
    std::vector<std::string> files;
    std::size_t bytes = 0;
    for (const AtlasPage* page : pages) files.push_back(page->m_file), bytes += page->m_bytes;
    KeepToBudget(drawnFrame, bytes); // what this frame needs is known by now, and the others leave their memory
    std::vector<std::shared_ptr<Texture>> textures = Texture::LoadAll(files);
    for (std::size_t i = 0; i < pages.size(); i++) pages[i]->Keep(std::move(textures[i]));
    return !pages.empty();
}

AtlasPage::Used::Used(std::vector<AtlasPage*>& pages)
{
    BeginFrame();
    usedPages = &pages;
}

AtlasPage::Used::~Used()
{
    isCollecting = false;
    usedPages = nullptr;
}

void AtlasPage::EndFrame()
{
    isCollecting = false;
    std::erase_if(loadedPages, [](AtlasPage* page) {
        const Group& group = *page->m_group;
        if (!group.isResident && drawnFrame - group.lastDrawn >= FramesUntilRelease) page->m_texture.reset();
        return !page->m_texture;
    });
    KeepToBudget(drawnFrame++);
}

void AtlasPage::KeepToBudget(std::uint64_t inUseSince, std::size_t coming)
{
    std::size_t bytes = LoadedBytes();
    for (; bytes + coming > budget && !loadedPages.empty(); bytes = LoadedBytes())
    {
        const auto oldest = std::ranges::min_element(loadedPages, {}, &AtlasPage::m_lastDrawn);
        if ((*oldest)->m_lastDrawn >= inUseSince) break;
        (*oldest)->m_texture.reset();
        loadedPages.erase(oldest);
    }
    SparePixels::DropDownTo(budget - std::min(budget, bytes));
}

std::size_t AtlasPage::LoadedBytes()
{
    std::size_t bytes = 0;
    for (const AtlasPage* page : loadedPages) bytes += page->m_texture->Bytes();
    return bytes;
}
