#pragma once

#include "engine/system/MappedFile.h"

#include <SDL_ttf.h>

#include <map>
#include <memory>
#include <set>
#include <string>
#include <vector>

// The font families of a fonts.json, and the fonts that have been opened.
class FontFiles
{
public:
    using Family = std::vector<std::string>; // files, in the order in which they are asked for a character

    explicit FontFiles(const std::string& folder);
    bool IsEmpty() const { return m_families.empty(); }

    // For an unknown name this is any family, with an error the first time.
    const Family& Find(const std::string& family);
    const Family& FindBold(const std::string& family); // "…-Heavy", or the plain one

    TTF_Font* Open(const std::string& file, float size); // null when it can't be read
    void LogMissing(char32_t letter);                    // once for each

private:
    std::map<std::string, Family> m_families;
    std::map<std::string, MappedFile> m_files; // by path. The fonts read them until they are closed
    std::map<std::pair<std::string, float>, std::unique_ptr<TTF_Font, decltype(&TTF_CloseFont)>>
        m_fonts; // by size, too
    std::set<char32_t> m_missing;
};

// A font family at one size, in pixels. Each font is opened when a character first needs it.
class FontFace
{
public:
    FontFace(FontFiles& files, const FontFiles::Family& family, float size)
        : m_files(files), m_family(family), m_size(size), m_fonts(family.size())
    {
    }

    TTF_Font* Main() const { return m_fonts.empty() ? nullptr : FontAt(0); }
    // The first font that has the character; null when none does.
    TTF_Font* FontFor(char32_t code) const;

    // Chinese, Japanese and Korean glyphs fill their em square; Latin capitals take about two thirds of it.
    static bool HasTallGlyphs(TTF_Font* font)
    {
        return TTF_GlyphIsProvided32(font, U'一') || TTF_GlyphIsProvided32(font, U'가');
    }

private:
    TTF_Font* FontAt(std::size_t i) const;

    FontFiles& m_files;
    const FontFiles::Family& m_family;
    float m_size;
    mutable std::vector<TTF_Font*> m_fonts;
};
