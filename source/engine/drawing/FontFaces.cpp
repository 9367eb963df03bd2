/*
 * Finds and opens the fonts that can show a character. `FontFiles` reads the families from a list,
 * and owns the mapped files and the open fonts; a `FontFace` asks it for one family's fonts at one
 * size, and keeps plain pointers to them. So a face must not outlive its `FontFiles`.
 */
#include "engine/drawing/FontFaces.h"

#include "engine/base/Log.h"
#include "engine/base/Utf8.h"

#include <nlohmann/json.hpp>

#include <filesystem>
#include <fstream>

FontFiles::FontFiles(const std::string& folder)
{
    const auto list = std::filesystem::path(folder) / "fonts.json";
    try
    {
        const auto json = nlohmann::json::parse(std::ifstream(list));
        for (const auto& [name, fonts] : json.items())
            for (const std::string font : fonts) m_families[name].push_back(list.parent_path() / font);
    }
    catch (const std::exception& error)
    {
        Log::Error("No fonts: " + list.string() + ": " + error.what());
    }
}

const FontFiles::Family& FontFiles::Find(const std::string& family)
{
    if (const auto found = m_families.find(family); found != m_families.end()) return found->second;
    Log::Error("No such font: " + family);
    // Needs at least one family. The copy is made before the new name enters the map, where it
    // could itself come first, still empty. Being stored, it is found without an error next time.
    return m_families[family] = Family(m_families.begin()->second);
}

const FontFiles::Family& FontFiles::FindBold(const std::string& family)
{
    const auto bold = m_families.find(family + "-Heavy");
    return bold != m_families.end() ? bold->second : Find(family);
}

TTF_Font* FontFiles::Open(const std::string& file, float size)
{
    // The entry exists before the font is opened, so one that fails stays null, and is neither
    // tried nor logged again.
    const auto [found, isNew] = m_fonts.try_emplace({file, size}, nullptr, TTF_CloseFont);
    auto& font = found->second;
    if (!isNew) return font.get();

    // Each size reads the same file, a few bytes at a time.
    const std::string_view bytes = m_files.try_emplace(file, file).first->second.Bytes();
    // The bytes aren't copied. `m_files` is declared before `m_fonts` and thus destroyed after it,
    // when the fonts are closed.
    SDL_RWops* const reader = SDL_RWFromConstMem(bytes.data(), static_cast<int>(bytes.size()));
    // Only the resolution can have a part of a pixel: one point has as many as it says.
    constexpr float PointsPerInch = 72;
    // A size of 20.5 gives a resolution of 1476, at which one point is 1476 / 72 = 20.5 pixels.
    const auto resolution = static_cast<unsigned>(std::lround(size * PointsPerInch));
    font.reset(TTF_OpenFontDPIRW(reader, /*freesrc=*/1, /*ptsize=*/1, resolution, resolution));
    if (!font)
    {
        Log::Error("No font: " + file + ": " + TTF_GetError());
        return nullptr;
    }
    TTF_SetFontHinting(font.get(), TTF_HINTING_NONE);
    // Thai marks are only positioned correctly when the shaper knows the script.
    if (TTF_GlyphIsProvided32(font.get(), U'ก')) TTF_SetFontScriptName(font.get(), "Thai");
    return font.get();
}

void FontFiles::LogMissing(char32_t letter)
{
    if (!m_missing.insert(letter).second) return;
    std::string text;
    Utf8::Append(text, letter);
    Log::Warning("No font has the letter " + text);
}

TTF_Font* FontFace::FontFor(char32_t code) const
{
    for (std::size_t i = 0; i < m_fonts.size(); i++)
        if (TTF_Font* font = FontAt(i); font && TTF_GlyphIsProvided32(font, code)) return font;
    m_files.LogMissing(code);
    return nullptr;
}

TTF_Font* FontFace::FontAt(std::size_t i) const
{
    // Null also stands for a font that failed; `Open` then answers from its map.
    if (!m_fonts[i]) m_fonts[i] = m_files.Open(m_family[i], m_size);
    return m_fonts[i];
}
