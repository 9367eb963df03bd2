#pragma once

#include "engine/base/Action.h"
#include "engine/base/PlugList.h"
#include "engine/time/Task.h"
#include "framework/core/Singletons.h"
#include "ui/language/CD_LanCfg.h"
#include "ui/language/IZQLanguageManager.h"

#include <functional>

// Speaks for the game. At the start it picks the language that the player chose last, else the device's; when the player
// chooses another one, all that is open follows at once.
class ZQLanguageManager final : public IZQLanguageManager
{
public:
    static ZQLanguageManager& Instance() { return Singletons::The<ZQLanguageManager>(); }

    Task<> Init();
    // When the language can't be loaded, the game goes on in the one that it spoke, and the player's choice stays too.
    Task<> SetLanguageAsync(std::string lan);
    Task<> SetLanguage(std::string lan, Action<> complete); // calls `complete` either way

    std::string GetLanString(int id) const override { return m_texts.GetStringById(id); }
    const CD_LanCfg* GetLanCfgByOldId(int oldid) const { return m_texts.FindByOldId(oldid); }
    std::string GetLanFont() const override;
    bool IsChinese() const override { return m_CurrentLanguage == "zhcn"; }
    const std::string& CurrentLan() const override { return m_CurrentLanguage; }
    static std::string GetPhoneLanguage();

    // For whoever has put words together, and must do so anew in another language.
    void AddLanguageChanged(Action<> changed) { m_delegates.push_back(std::move(changed)); }
    void RemoveLanguageChanged(const Action<>& changed) { std::erase(m_delegates, changed); }

    // The player's store keeps the chosen language.
    static inline Hook<std::string()> loadChoice;
    static inline Hook<void(const std::string& lan)> saveChoice;

    static constexpr std::string_view Languages[] = {"zhcn", "zhtw", "fr", "jp", "ko", "es", "ptbr", "ger", "th", "en"};

private:
    bool LoadLanData(const std::string& lan);

    std::string m_CurrentLanguage = "en";
    CD_LanCfg::Helper& m_texts = CD_LanCfg::Helper::DataInstance();
    std::vector<Action<>> m_delegates;
    bool m_Inited = false;
};
