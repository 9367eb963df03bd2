#pragma once

#include "ui/language/IZQLanguageManager.h"
#include "ui/language/ZQLanguageFontManager.h"

// A language code and its font, written "jp: NotoJP-Heavy".
struct ZQUILanSpriteFontData
{
    std::string lan, font;
};

template <>
struct FieldValue<ZQUILanSpriteFontData> : PlainValue<ZQUILanSpriteFontData>
{
    static constexpr std::string_view Expected = "a language code and a font: \"jp: NotoJP-Heavy\"";
    static bool Read(std::string_view text, ZQUILanSpriteFontData& value, const Node& root);
    static std::string Write(const ZQUILanSpriteFontData& value) { return value.lan + ": " + value.font; }
};

// Chooses the font of the Text on its node by language, for display fonts that cover only some scripts.
class ZQUILangSpriteFont : public Component
{
public:
    static void Describe(Description<ZQUILangSpriteFont>& is);

    virtual void OnUpdateLanguageFont();
    virtual void UpdateSpriteFont(const std::string& font);

    static void SetZQLanguageManager(IZQLanguageManager* manager); // and refreshes them all
    static void OnRefreshAllZQUILanSpriteFont();                   // inactive ones too

    void Created() override { OnUpdateLanguageFont(); }

private:
    static inline Ref<IZQLanguageManager> s_manager;

    std::string m_DefaultSpriteFont;
    std::vector<ZQUILanSpriteFontData> m_LanSpriteFontList;
};
