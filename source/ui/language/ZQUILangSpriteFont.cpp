#include "ui/language/ZQUILangSpriteFont.h"

#include "engine/scene/Scene.h"
#include "engine/ui/Text.h"

void ZQUILangSpriteFont::Describe(Description<ZQUILangSpriteFont>& is)
{
    is.Field("default", &ZQUILangSpriteFont::m_DefaultSpriteFont);
    is.Field("fonts", &ZQUILangSpriteFont::m_LanSpriteFontList);
}
REGISTER_COMPONENT(ZQUILangSpriteFont);

void ZQUILangSpriteFont::OnUpdateLanguageFont()
{
    Text* text = GetNode().Get<Text>();
    if (!text) return;
    const std::string language = s_manager ? s_manager->CurrentLan() : "";
    const auto own = std::ranges::find(m_LanSpriteFontList, language, &CfgFont::fontName);
    text->SetFont(own == m_LanSpriteFontList.end() ? m_DefaultSpriteFont : own->font);
}

void ZQUILangSpriteFont::SetZQLanguageManager(IZQLanguageManager* manager)
{
    s_manager = manager;
    OnRefreshAllZQUILanSpriteFont();
}

void ZQUILangSpriteFont::OnRefreshAllZQUILanSpriteFont()
{
    for (auto* font : Scene::Current().FindAll<ZQUILangSpriteFont>(Node::Which::All)) font->OnUpdateLanguageFont();
}
