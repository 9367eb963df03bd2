#pragma once

#include "engine/base/Action.h"
#include "engine/base/PlugList.h"
#include "engine/time/Task.h"
#include "framework/core/Singletons.h"
#include "ui/language/CD_LanCfg.h"
#include "ui/language/IZQLanguageManager.h"

// Looks up texts and fonts in the current language. It starts in the player's saved language, else in the device's. A
// change of language refreshes all text components at once.
class ZQLanguageManager final : public IZQLanguageManager
{
public:
    static ZQLanguageManager& Instance() { return Singletons::The<ZQLanguageManager>(); }

    Task<> Init();
    // When the table can't be loaded, the current language and the saved choice stay as they are.
    Task<> SetLanguageAsync(std::string lan);
    Task<> FollowSave(); // after another save was chosen

    std::string GetLanString(int id) const override { return m_texts.GetStringById(id); }
    std::string GetLanFont() const override;
    bool IsChinese() const override { return m_CurrentLanguage == "zhcn"; }
    const std::string& CurrentLan() const override { return m_CurrentLanguage; }
    static std::string GetPhoneLanguage();

    using LanguageChangedDelegate = Action<>;
    LanguageChangedDelegate Delegate; // called after a change to another language

    // The player's store keeps the chosen language.
    static inline Hook<std::string()> loadChoice;
    static inline Hook<void(const std::string& lan)> saveChoice;

    static constexpr std::string_view Languages[] = {"zhcn", "zhtw", "fr", "jp", "ko", "es", "ptbr", "ger", "th", "en"};

    // asleep
    const CD_LanCfg* GetLanCfgByOldId(int oldid) const { return m_texts.FindByOldId(oldid); }
    std::nullptr_t GetLanFontAsset() const { return nullptr; } // fonts go by family name: there are no font assets
    Task<> SetLanguage(std::string lan, Action<> complete);    // calls `complete` either way

private:
    bool LoadLanData(const std::string& lan);

    std::string m_CurrentLanguage = "en";
    CD_LanCfg::Helper& m_texts = CD_LanCfg::Helper::DataInstance();
    bool m_Inited = false;
};
