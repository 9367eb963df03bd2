/*
 * Writes the text of an id, and the language's font, into the Text beside it. RefreshText does
 * this at once, while NeedRefresh leaves it to the next LateUpdate.
 */
#include "ui/language/ZQUILangText.h"

#include "engine/scene/Scene.h"
#include "engine/ui/Text.h"

void ZQUILangText::Describe(Description<ZQUILangText>& is)
{
    is.Field("id", &ZQUILangText::m_LanCfgId);
    is.Field("args", &ZQUILangText::text_args);
    is.Field("replace-font", &ZQUILangText::m_ReplaceFont);
}
REGISTER_COMPONENT(ZQUILangText);

void ZQUILangText::OnSetLanCfgId(int id)
{
    m_LanCfgId = id;
    // Only marks the text, so several changes before LateUpdate cost one refresh.
    NeedRefresh();
}

void ZQUILangText::LateUpdate()
{
    // The flag is cleared first, so a request made during the refresh is kept for the next
    // LateUpdate.
    if (std::exchange(m_NeedRefreshText, false)) RefreshText();
}

// The stored arguments stay, and a later RefreshText fills them in again.
void ZQUILangText::OnSetText() { Show({}); }
void ZQUILangText::RefreshText() { Show(text_args); }

void ZQUILangText::Show(const std::vector<std::string>& args)
{
    Text* text = GetNode().Get<Text>();
    if (!text || !s_manager) return;
    if (m_ReplaceFont) text->SetFamily(s_manager->GetLanFont());
    // The font is set before this check, so a literal text without an id follows the language's
    // font too.
    if (m_LanCfgId <= 0) return;
    const std::string pattern = s_manager->GetLanString(m_LanCfgId);
    if (args.empty())
        text->SetText(pattern);
    else if (const std::optional<std::string> formatted = FillIn(pattern, args))
        text->SetText(*formatted);
}

void ZQUILangText::SetText(const std::string& literal)
{
    Text* text = GetNode().Get<Text>();
    if (!text) return;
    if (m_ReplaceFont && s_manager) text->SetFamily(s_manager->GetLanFont());
    text->SetText(literal);
}

void ZQUILangText::SetZQLanguageManager(IZQLanguageManager* manager)
{
    s_manager = manager;
    OnRefreshAllZQUILanText();
}

void ZQUILangText::OnRefreshAllZQUILanText()
{
    for (ZQUILangText* text : Scene::Current().FindAll<ZQUILangText>(Node::Which::All)) text->RefreshText();
}
