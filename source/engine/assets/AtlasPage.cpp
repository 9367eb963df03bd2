/*
 * Keeps textures in memory only while drawing needs them, by stamping a page with the frame
 * counter whenever its texture is asked for. Between BeginFrame and LoadMissing a page without a
 * texture is queued instead of read, so one batch can fetch the whole queue. EndFrame then
 * releases pages by age and by budget, and advances the counter that those stamps are compared
 * with.
 */
#include "engine/assets/AtlasPage.h"

#include "engine/drawing/SparePixels.h"
#include "engine/drawing/Texture.h"

#include <algorithm>

namespace
{
// As an unsigned number, -1 is the largest size, so All sets no limit.
constexpr std::size_t All = -1, Few = 16 << 20; // bytes to read in a frame
std::size_t mostPerFrame = All;

std::uint64_t drawnFrame = 1, lastLoad = 0; // counted in drawn frames
std::vector<AtlasPage*> loadedPages;        // pages with a file live as long as the program
std::vector<AtlasPage*> missingPages;
bool isCollecting = false; // the missing ones
} // namespace

AtlasPage::FewPerFrame::FewPerFrame() { mostPerFrame = Few; }
AtlasPage::FewPerFrame::~FewPerFrame() { mostPerFrame = All; }

const Texture* AtlasPage::GetTexture()
{
    m_lastDrawn = drawnFrame;
    // A broken page returns here too, so its file isn't tried again in each frame.
    if (m_texture || m_isBroken) return m_texture.get();

    if (!isCollecting)
        Load({this});
    else if (std::ranges::count(missingPages, this) == 0)
        missingPages.push_back(this);
    return m_texture.get();
}

void AtlasPage::Load(const std::vector<AtlasPage*>& pages)
{
    std::vector<std::string> files;
    for (const AtlasPage* page : pages) files.push_back(page->m_file);
    std::vector<std::shared_ptr<Texture>> textures = Texture::LoadAll(files);
    for (std::size_t i = 0; i < pages.size(); i++)
    {
        pages[i]->m_texture = std::move(textures[i]);
        pages[i]->m_isBroken = !pages[i]->m_texture;
        if (pages[i]->m_texture) loadedPages.push_back(pages[i]);
    }
    lastLoad = drawnFrame;
}

void AtlasPage::BeginFrame()
{
    isCollecting = true;
    missingPages.clear();
}

bool AtlasPage::LoadMissing()
{
    std::vector<AtlasPage*> pages;
    std::size_t bytes = 0;
    // The first page is taken whatever its size, or one above the limit would never load. With 16
    // MB allowed, pages of 10 and 8 MB take two frames.
    while (!missingPages.empty() && (pages.empty() || bytes + missingPages.back()->m_bytes <= mostPerFrame))
    {
        pages.push_back(missingPages.back()); // what lies on top comes first
        bytes += pages.back()->m_bytes;
        missingPages.pop_back();
    }
    // Once the queue is empty, a page first met in the redraw is read at once; otherwise the rest
    // stay none.
    isCollecting = !missingPages.empty();
    if (pages.empty()) return false;
    KeepToBudget(bytes); // what this frame needs is known by now, and the others leave their memory
    Load(pages);
    return true;
}

void AtlasPage::EndFrame()
{
    constexpr std::uint64_t FramesUntilCalm = 300;  // without a new page
    constexpr std::size_t SpareWhenCalm = 12 << 20; // bytes
    isCollecting = false;
    std::erase_if(loadedPages, [](AtlasPage* page) {
        // Being resident protects a page only from this release by age, not from KeepToBudget.
        if (!page->m_isResident && drawnFrame - page->m_lastDrawn >= FramesUntilRelease) page->m_texture.reset();
        return !page->m_texture;
    });
    KeepToBudget();
    if (drawnFrame - lastLoad >= FramesUntilCalm) SparePixels::DropDownTo(SpareWhenCalm);
    drawnFrame++;
}

void AtlasPage::KeepToBudget(std::size_t coming)
{
    std::size_t bytes = LoadedBytes();
    for (; bytes + coming > budget && !loadedPages.empty(); bytes = LoadedBytes())
    {
        const auto oldest = std::ranges::min_element(loadedPages, {}, &AtlasPage::m_lastDrawn);
        // If even the oldest was drawn in this frame, all were, and their textures may be in use.
        // The budget is exceeded rather than that.
        if ((*oldest)->m_lastDrawn == drawnFrame) break;
        (*oldest)->m_texture.reset();
        loadedPages.erase(oldest);
    }
    // The spare pixels get what the loaded pages leave of the budget; min keeps the unsigned
    // difference from wrapping when they exceed it.
    SparePixels::DropDownTo(budget - std::min(budget, bytes));
}

std::size_t AtlasPage::LoadedBytes()
{
    std::size_t bytes = 0;
    for (const AtlasPage* page : loadedPages) bytes += page->m_texture->Bytes();
    return bytes;
}
