#pragma once

#include "engine/base/Format.h"
#include "engine/scene/ComponentClass.h"
#include "ui/language/IZQLanguageManager.h"

#include <string>
#include <string_view>
#include <vector>

// Fills the Text on its node from the language tables, in the current language:
//     <text ZQUILangText.id="9301022" style="title"/>
class ZQUILangText : public Component
{
public:
    static void Describe(Description<ZQUILangText>& is);

    int LanCfgId() const { return m_LanCfgId; }
    void OnSetLanCfgId(int id); // shown from the next drawing on; with 0, SetText's string stays
    // A literal string. If there is an id, the next refresh replaces it.
    void SetText(const std::string& text);

    // Shows the id's text with arguments for its {0}, {1} …, and keeps them for later refreshes: level->OnSetText(7, 2).
    template <class... Args>
    requires(sizeof...(Args) > 0)
    void OnSetText(const Args&... args)
    {
        text_args = {AsText(args)...};
        RefreshText();
    }
    virtual void OnSetText(); // the id's text as it stands in the table
    virtual void RefreshText();
    void NeedRefresh() { m_NeedRefreshText = true; }

    static void SetZQLanguageManager(IZQLanguageManager* manager); // and refreshes them all
    static void OnRefreshAllZQUILanText();                         // inactive ones too

    void Created() override { RefreshText(); }
    void LateUpdate() override;

    // asleep
    bool NeedRefreshText() const { return m_NeedRefreshText; }

protected:
    std::vector<std::string> text_args;

private:
    void Show(const std::vector<std::string>& args);

    static inline Ref<IZQLanguageManager> s_manager;

    int m_LanCfgId = 0;
    bool m_ReplaceFont = true;
    bool m_NeedRefreshText = true;
};
