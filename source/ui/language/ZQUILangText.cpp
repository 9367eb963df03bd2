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
    NeedRefresh();
}

void ZQUILangText::Update()
{
    if (std::exchange(m_NeedRefreshText, false)) RefreshText();
}

void ZQUILangText::RefreshText()
{
    Text* text = GetNode().Get<Text>();
    if (!text || !s_manager) return;
    if (m_ReplaceFont) text->SetFamily(s_manager->GetLanFont());
    if (m_LanCfgId <= 0) return;
    std::string said = s_manager->GetLanString(m_LanCfgId);
    if (text_args.empty())
        text->SetText(std::move(said));
    else if (std::optional<std::string> formatted = FillIn(said, text_args))
        text->SetText(std::move(*formatted));
}

void ZQUILangText::SetText(const std::string& said)
{
    Text* text = GetNode().Get<Text>();
    if (!text) return;
    if (m_ReplaceFont && s_manager) text->SetFamily(s_manager->GetLanFont());
    text->SetText(said);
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
