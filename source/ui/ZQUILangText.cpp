/*
 * Puts the text of a language id, and where asked the language's font, on the Text component of
 * the same node. A new id waits for the next Update, while a new language manager refreshes the
 * instances found in the current scene at once. The manager is shared by them all, and without one
 * a refresh changes nothing.
 */
#include "ui/ZQUILangText.h"

#include "engine/scene/Scene.h"
#include "engine/ui/Text.h"

#include <charconv>

void ZQUILangText::Describe(Description<ZQUILangText>& is)
{
    is.Field("id", &ZQUILangText::m_LanCfgId);
    is.Field("replace-font", &ZQUILangText::m_ReplaceFont);
}
static const RegisteredComponent<ZQUILangText> registered("ZQUILangText");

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
    // An id of 0 or less leaves the text alone, though the font has been switched by now.
    if (m_LanCfgId <= 0) return;
    std::string said = s_manager->GetLanString(m_LanCfgId);
    if (text_args.empty())
        text->SetText(std::move(said));
    else if (std::optional<std::string> formatted = Format(said, text_args))
        text->SetText(std::move(*formatted));
}

// Goes past the id, which stays set: a later RefreshText with a positive id overwrites this text.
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

// With the arguments "Ann" and "3", "{0}: {1}" gives "Ann: 3", and "{{0}}" gives "{0}". Malformed
// text or an index out of range gives nullopt, on which RefreshText keeps what is shown.
std::optional<std::string> ZQUILangText::Format(std::string_view text, const std::vector<std::string>& args)
{
    std::string formatted;
    while (!text.empty())
    {
        const char letter = text[0];
        if (letter != '{' && letter != '}')
        {
            const std::size_t end = std::min(text.find_first_of("{}"), text.size());
            formatted += text.substr(0, end);
            text.remove_prefix(end);
        }
        else if (text.size() > 1 && text[1] == letter) // doubled: the brace itself
        {
            formatted += letter;
            text.remove_prefix(2);
        }
        else
        {
            std::size_t index = 0;
            const char* end = text.data() + text.size();
            // Needs at least one digit, so "{}" and "{x}" fail here. For "{0" the number is read
            // but `after` is the end, which is tested before it is dereferenced.
            const auto [after, error] = std::from_chars(text.data() + 1, end, index);
            if (letter == '}' || error != std::errc() || after == end || *after != '}' || index >= args.size())
                return std::nullopt;
            formatted += args[index];
            text.remove_prefix(after + 1 - text.data());
        }
    }
    return formatted;
}
