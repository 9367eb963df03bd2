/*
 * Reads the authored pairs of font name and family, and finds the family for a name.
 */
#include "ui/language/ZQLanguageFontManager.h"

#include "engine/drawing/Fonts.h"

bool FieldValue<CfgFont>::Read(std::string_view text, CfgFont& value, const Node&)
{
    const std::vector<std::string_view> parts = SplitList(text, ':');
    // Both parts must be there, and no third: "a:b:c" is refused and leaves the value untouched.
    if (parts.size() != 2 || parts[0].empty() || parts[1].empty()) return false;
    value = {std::string(parts[0]), std::string(parts[1])};
    return true;
}

void ZQLanguageFontManager::Describe(Description<ZQLanguageFontManager>& is)
{
    is.Field("fonts", &ZQLanguageFontManager::m_LanguageFontList);
}
REGISTER_COMPONENT(ZQLanguageFontManager);

std::string ZQLanguageFontManager::GetLanguageFont(std::string_view fontname) const
{
    const auto found = std::ranges::find(m_LanguageFontList, fontname, &CfgFont::fontName);
    // The first entry with the name wins.
    return found == m_LanguageFontList.end() ? TextStyle{}.font : found->font;
}
