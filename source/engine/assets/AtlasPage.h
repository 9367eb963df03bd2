#pragma once

#include <cstddef>
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

class Texture;

// One texture: a large sprite, or several small ones. It is read from disk when it is first drawn, and released when it has not
// been drawn for a while, or at once when all pages together outgrow their budget.
class AtlasPage
{
public:
    static constexpr std::uint64_t FramesUntilRelease = 600;
    static inline std::size_t budget = std::size_t{160} << 20; // bytes

    // `bytes` is its size in memory. A resident one is needed too often to be released while there is room.
    AtlasPage(std::string file, std::size_t bytes, bool isResident)
        : m_file(std::move(file)), m_bytes(bytes), m_isResident(isResident)
    {
    }
    explicit AtlasPage(std::shared_ptr<Texture> texture) : m_texture(std::move(texture)) {} // never released

    // Valid until the end of the frame. None when the file is missing or broken, which is logged once.
    const Texture* GetTexture();

    // From BeginFrame on, pages that must be read are none at first. LoadMissing reads them side by side, and tells
    // whether there were any, so that the frame must be drawn again.
    static void BeginFrame();
    static bool LoadMissing();
    static void EndFrame(); // after each drawn frame

    // While it lives, only some megabytes are read in a frame, and the other pages stay missing until the next: for loading
    // screens, which hide that. So their frames are short, and the old view's pages go before all of the new one's have come.
    struct FewPerFrame
    {
        FewPerFrame();
        ~FewPerFrame();
        FewPerFrame(const FewPerFrame&) = delete;
        FewPerFrame& operator=(const FewPerFrame&) = delete;
    };
    static std::size_t LoadedBytes();

private:
    static void Load(const std::vector<AtlasPage*>& pages);
    static void KeepToBudget(std::size_t coming = 0);

    std::string m_file;
    std::size_t m_bytes = 0;
    std::shared_ptr<Texture> m_texture;
    std::uint64_t m_lastDrawn = 0;
    bool m_isResident = false, m_isBroken = false;
};
