#pragma once

#include "engine/base/Format.h"
#include "engine/scene/ComponentClass.h"
#include "ui/language/IZQLanguageManager.h"

#include <string>
#include <string_view>
#include <vector>

// Fills the Text beside it with a text of the language tables, in the language that the player has chosen:
//     <text ZQUILangText.id="9301022" style="title"/>
class ZQUILangText final : public Component
{
public:
    static void Describe(Description<ZQUILangText>& is);

    int LanCfgId() const { return m_LanCfgId; }
    void OnSetLanCfgId(int id); // shown from the next frame on; 0: what SetText says stays
    // A text that is no row of the tables. Where there is an id, the next refresh takes it away again.
    void SetText(const std::string& text);

    // The id's text with what belongs into its {0}, {1} …: level->OnSetText(7, 2).
    template <class... Args>
    requires(sizeof...(Args) > 0) void OnSetText(const Args&... args)
    {
        text_args = {AsText(args)...};
        RefreshText();
    }
    void RefreshText();
    void NeedRefresh() { m_NeedRefreshText = true; }

    // Whose language is shown. All texts follow at once.
    static void SetZQLanguageManager(IZQLanguageManager* manager);
    static void OnRefreshAllZQUILanText(); // hidden ones too

    void Created() override { RefreshText(); }
    void Update() override;

private:
    static inline Ref<IZQLanguageManager> s_manager;

    int m_LanCfgId = 0;
    bool m_ReplaceFont = true;
    bool m_NeedRefreshText = true;
    std::vector<std::string> text_args;
};
