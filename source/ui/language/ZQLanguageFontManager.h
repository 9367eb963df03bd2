#pragma once

#include "engine/scene/ComponentClass.h"

#include <string>
#include <string_view>
#include <vector>

// A name and the family of fonts that it stands for, written "Japanese: NotoJP".
struct CfgFont
{
    std::string fontName, font;
};

template <>
struct FieldValue<CfgFont> : PlainValue<CfgFont>
{
    static constexpr std::string_view Expected = "a name and a family of fonts: \"Japanese: NotoJP\"";
    static bool Read(std::string_view text, CfgFont& value, const Node&);
    static std::string Write(const CfgFont& value) { return value.fontName + ": " + value.font; }
};

// Which letters the languages are drawn with: a language table names its script, and the start scene says here what
// family of fonts that is.
class ZQLanguageFontManager final : public Component
{
public:
    static void Describe(Description<ZQLanguageFontManager>& is);

    static ZQLanguageFontManager* Instance() { return s_instance; } // the latest one
    std::string GetLanguageFont(std::string_view fontname) const;

    void Created() override { s_instance = this; }

private:
    static inline Ref<ZQLanguageFontManager> s_instance;

    std::vector<CfgFont> m_LanguageFontList;
};
