/*
 * Sets a text's font from a list by language code, with a default for languages that have no
 * entry. Each component does so when created, and again whenever the manager is set or the
 * language changes.
 */
#include "ui/language/ZQUILangSpriteFont.h"

#include "engine/scene/Scene.h"
#include "engine/ui/Text.h"

bool FieldValue<ZQUILanSpriteFontData>::Read(std::string_view text, ZQUILanSpriteFontData& value, const Node& root)
{
    CfgFont pair;
    // The notation is that of CfgFont, so its parser is reused; the pair's fontName then holds the
    // language code.
    if (!FieldValue<CfgFont>::Read(text, pair, root)) return false;
    value = {pair.fontName, pair.font};
    return true;
}

void ZQUILangSpriteFont::Describe(Description<ZQUILangSpriteFont>& is)
{
    is.Field("default", &ZQUILangSpriteFont::m_DefaultSpriteFont);
    is.Field("fonts", &ZQUILangSpriteFont::m_LanSpriteFontList);
}
REGISTER_COMPONENT(ZQUILangSpriteFont);

void ZQUILangSpriteFont::OnUpdateLanguageFont()
{
    const std::string language = s_manager ? s_manager->CurrentLan() : "";
    const auto own = std::ranges::find(m_LanSpriteFontList, language, &ZQUILanSpriteFontData::lan);
    UpdateSpriteFont(own == m_LanSpriteFontList.end() ? m_DefaultSpriteFont : own->font);
}

void ZQUILangSpriteFont::UpdateSpriteFont(const std::string& font)
{
    if (Text* text = GetNode().Get<Text>()) text->SetFont(font);
}

void ZQUILangSpriteFont::SetZQLanguageManager(IZQLanguageManager* manager)
{
    s_manager = manager;
    // Components created before the manager was set couldn't know the language, so they choose
    // again now.
    OnRefreshAllZQUILanSpriteFont();
}

void ZQUILangSpriteFont::OnRefreshAllZQUILanSpriteFont()
{
    for (auto* font : Scene::Current().FindAll<ZQUILangSpriteFont>(Node::Which::All)) font->OnUpdateLanguageFont();
}
