#pragma once

#include "ui/language/IZQLanguageManager.h"
#include "ui/language/ZQLanguageFontManager.h"

// Gives the Text beside it a font of its own in some languages: big decorated words, whose letters only some fonts have.
class ZQUILangSpriteFont final : public Component
{
public:
    static void Describe(Description<ZQUILangSpriteFont>& is);

    void OnUpdateLanguageFont();

    // Whose language is shown. All fonts follow at once.
    static void SetZQLanguageManager(IZQLanguageManager* manager);
    static void OnRefreshAllZQUILanSpriteFont(); // hidden ones too

    void Created() override { OnUpdateLanguageFont(); }

private:
    static inline Ref<IZQLanguageManager> s_manager;

    std::string m_DefaultSpriteFont;
    std::vector<CfgFont> m_LanSpriteFontList; // by language code
};
