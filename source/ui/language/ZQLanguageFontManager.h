#pragma once

#include "engine/scene/ComponentClass.h"

#include <string>
#include <string_view>
#include <vector>

// A font name and the font family that it stands for, written "Japanese: NotoJP".
struct CfgFont
{
    std::string fontName, font;
};

template <>
struct FieldValue<CfgFont> : PlainValue<CfgFont>
{
    static constexpr std::string_view Expected = "a name and a font family: \"Japanese: NotoJP\"";
    static bool Read(std::string_view text, CfgFont& value, const Node&);
    static std::string Write(const CfgFont& value) { return value.fontName + ": " + value.font; }
};

// Maps the font name in a language table to a font family. The list is authored in the UI root's template.
class ZQLanguageFontManager final : public Component
{
public:
    static void Describe(Description<ZQLanguageFontManager>& is);

    static ZQLanguageFontManager* Instance() { return s_instance; } // the one created last
    std::string GetLanguageFont(std::string_view fontname) const;   // the default family for an unknown name

    void Created() override { s_instance = this; }

private:
    static inline Ref<ZQLanguageFontManager> s_instance;

    std::vector<CfgFont> m_LanguageFontList;
};
